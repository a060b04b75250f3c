namespace LudoMivel.Game;

/// <summary>A match as the backend made it.</summary>
public sealed class MatchmakingResponseData
{
    public string match_id = "", match_ref = "", fusion_session_name = "", room_name = "", room_code = "";
    public bool shared_mode;

    /// <summary>Admits this player to the room, for a short while. A secret.</summary>
    public string join_ticket = "";

    public string match_code = "", mode = "", match_variant = "", queue_scope = "";

    public int entry_fee;
    public string entry_fee_amount = "", currency = "";
    public int prize_pool;
    public string prize_pool_amount = "";
    public int platform_fee;

    public int turn_time_seconds, match_time_seconds, countdown_seconds, countdown_time_left_seconds, max_players,
        winner_count;

    public bool match_started, already_started;
    public string match_status = "", started_at = "", match_start_time = "", settlement_status = "",
        ready_deadline_at = "";

    /// <summary>-1 when not sent.</summary>
    public int seconds_left = -1;

    public bool terminal, cancelled, refunded;
    public string local_player_id = "", local_user_id = "";
    public int local_seat_no;
    public string country_code = "", created_at = "";
    public bool all_players_ready;
    public double launch_at_epoch;
    public List<MatchmakingPlayerData> players = [];
    public MatchmakingRulesData? rules;
    public MatchmakingEdgegapData? edgegap;
    public MatchmakingSettlementData? settlement;
    public MatchmakingTransportData? transport;
    public MatchmakingPreparationData? preparation;

    /// <summary>A paid Duel or Arena: the backend seats everybody, and the record must be complete.</summary>
    public bool RequiresAuthoritativePlayerPayload => shared_mode && mode.Word() is ("duel" or "arena");

    /// <summary>The first thing wrong with the record of a paid match; empty when it can be played.</summary>
    public string GetAuthoritativePayloadFailureReason() =>
        RequiresAuthoritativePlayerPayload ? PlayerPayload.FirstFailure(this) : "";
}
