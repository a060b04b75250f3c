namespace LudoMivel.Game;

/// <summary>The player's own standing in an event, as a reply's player block tells it.</summary>
public sealed class LocalCupPlayerStateDto
{
    /// <summary>Without it nothing here may override the event's own values.</summary>
    public bool has_authoritative_data;

    public bool user_joined, has_unused_entry;
    public string? primary_action;

    public bool has_entry_payment_state;
    public string? effective_entry_label, entry_payment_source;
    public int launch_free_entries_remaining, referral_free_entries_remaining, free_entries_remaining;
    public bool next_entry_is_free;

    public int runs_played_count, max_attempts, attempts_used, attempts_remaining;
    public bool has_attempts_used, has_attempts_remaining;
    public string? attempts_label;

    public int rank, leaderboard_rank, local_rank;
    public string? rank_label, leaderboard_rank_label, local_rank_label;
    public bool entry_limit_reached;
    public int best_score;
}
