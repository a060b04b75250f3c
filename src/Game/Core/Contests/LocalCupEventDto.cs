namespace LudoMivel.Game;

/// <summary>
/// What the lobby knows about an event of either contest, and about the player's place in it. It is stored as it is.
/// </summary>
public sealed class LocalCupEventDto
{
    public string? event_id, title, sponsor_name, sponsor_logo_url, status;
    public bool has_upcoming_event, has_result_event;
    public LocalCupEventDto? upcoming_event, result_event;

    public string? entry_label, configured_entry_label, effective_entry_label, entry_payment_source;
    public bool has_entry_payment_state;
    public int launch_free_entries_remaining, referral_free_entries_remaining, free_entries_remaining;
    public bool next_entry_is_free;

    public string? prize_pool_label;
    public int joined_count, remaining_count;
    public string? joined_label, left_label;
    public bool user_joined, has_unused_entry;
    public string? primary_action, starts_at, ends_at;
    public int allowed_moves, best_score, runs_played_count, max_attempts, attempts_used, attempts_remaining;
    public string? attempts_label;

    public bool has_global_launch_referral_attempt_state;
    public int global_launch_attempts_total, global_launch_attempts_used, global_launch_attempts_remaining;
    public bool global_referral_attempts_enabled;
    public int global_referral_attempts_cap, global_referral_attempts_used_this_event;
    public int global_referral_attempts_available, global_referral_credit_balance;
    public string? global_next_entry_source;

    public int rank, leaderboard_rank, local_rank;
    public string? rank_label, leaderboard_rank_label, local_rank_label;
    public bool entry_limit_reached, has_player_state;

    public string? event_icon_url, counting_rule, prize_tier_note;
    public LocalCupPrizeTierDto?[]? prize_tiers;
    public LocalCupRuleDto?[]? rules;

    /// <summary>The entry in hand; 0 where the reply names none. It is not stored.</summary>
    internal int EntryId { get; set; }
}
