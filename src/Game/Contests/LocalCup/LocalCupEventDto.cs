namespace LudoMivel.Game;

/// <summary>What the lobby knows about an event of either contest, and about the player's place in it.</summary>
public sealed class LocalCupEventDto
{
    public string? event_id, title, status, entry_label, prize_pool_label;
    public bool user_joined, has_unused_entry;
    public string? primary_action;
    public int allowed_moves, best_score, max_attempts, attempts_used, attempts_remaining;
    public string? attempts_label;
    public bool has_player_state;
    public string? counting_rule;
    public LocalCupPrizeTierDto?[]? prize_tiers;
    public LocalCupRuleDto?[]? rules;
}
