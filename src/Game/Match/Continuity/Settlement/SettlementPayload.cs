namespace LudoMivel.Game;

/// <summary>
/// The end of a match as this device saw it, for the backend. Prizes in it are for show: the backend pays its own.
/// </summary>
public sealed record SettlementPayload(
    int match_id, string match_ref, string match_mode, string fusion_room_name, string room_code, string ended_by,
    string reported_at_utc, bool refund_recommended, bool is_practice_match, int practice_winner_reward_amount,
    string practice_reward_wallet_type, string history_source, IReadOnlyList<SettlementPlayer> players);
