namespace LudoMivel.Game;

/// <summary>The match in the backend's result.</summary>
public sealed record BackendResultMatch(
    int match_id, string room_code, string mode_key, string elite_mode_key, string match_variant, int max_players,
    string reward_currency_code);
