/*
 * Reads a matchmaking reply and answers questions about it: whether the match has begun, failed or
 * been cancelled, how long is left, and whether the board can open. Read fills the fields from
 * JSON, and the properties work out their answers from them afresh at each call. Status words are
 * compared through Word(), and facts about the match come from EffectiveData, so either name of
 * the match record serves. Asking IsLaunchReady also changes the reply, because it runs
 * NormalizeLegacyPayload, which sets data and may fill in missing names.
 */
namespace LudoMivel.Game;

/// <summary>
/// The one reply of all matchmaking endpoints: where the player stands in a queue or a match, and the match itself.
/// </summary>
public sealed class MatchmakingResponse
{
    public bool success;
    public string message = "", code = "", state = "";
    public bool terminal, reconnectable;
    public string lifecycle_state = "", next_action = "";
    public bool started, cancelled, refunded;
    public string match_status = "", settlement_status = "", match_id = "", match_ref = "", room_code = "",
        started_at = "", ready_deadline_at = "";
    public int ready_players, required_players, players_waiting, players_needed, max_players;
    public List<MatchmakingPlayerData> players = [], waiting_players = [], queued_players = [], queue_players = [],
        participants = [];
    public int seconds_left;
    public MatchmakingQueueData? queue;
    public MatchmakingResponseData? data;

    /// <summary>The older name of <see cref="data"/>.</summary>
    public MatchmakingResponseData? match;

    /// <summary>The reply in a body, or null when there is none.</summary>
    public static MatchmakingResponse? Read(string? body) => Json.Read<MatchmakingResponse>(body);

    /// <summary>
    /// When both names are sent, data wins and match is ignored.
    /// </summary>
    public MatchmakingResponseData? EffectiveData => data ?? match;
    public string NormalizedState => state.Word();
    public string NormalizedLifecycleState => lifecycle_state.Word();
    public string NormalizedNextAction => next_action.Word();

    /// <summary>
    /// One sign is enough, whether a flag, a start time or a status, on the reply or in its match
    /// record. "ended" and "settled" count too, so this stays true after the match is over.
    /// </summary>
    public bool HasActuallyStarted =>
        started || !started_at.IsBlank()
        || EffectiveData is { } found && (found.match_started || found.already_started || !found.started_at.IsBlank())
        || match_status.Word() is "live" or "ended" or "settled"
        || MatchStatus is "live" or "ended" or "settled";

    public bool IsBackendPreStart => !terminal && !HasActuallyStarted
        && NormalizedLifecycleState is "prestart_connect" or "prestart_waiting_ready" or "prestart_countdown";

    public bool BackendRequestsReturnHome => NormalizedNextAction == "return_home"
        || NormalizedLifecycleState is "cancelled_refunded" or "prestart_blocked" or "live_blocked";

    /// <summary>
    /// Readiness counts only while no preparation state is sent. With state "ready" and preparation
    /// "countdown" the match is not live, unless the lifecycle word says so.
    /// </summary>
    public bool IsLive => NormalizedLifecycleState == "live"
        || Preparation is "live" or "roll" or "move"
        || Preparation == "" && IsReady;

    public bool BackendAllowsReconnect => reconnectable && !terminal && HasActuallyStarted && IsLive;

    public bool IsFailed => NormalizedState is "failed" or "error" or "rejected"
        || MatchStatus is "failed" or "error" or "rejected";

    /// <summary>Says nothing about whether the match had begun; see <see cref="HasActuallyStarted"/>.</summary>
    public bool IsCancelledBeforeStart => cancelled || refunded
        || match_status.Word() is "cancelled" or "canceled" or "expired"
        || settlement_status.Word() == "refunded"
        || IsCancelWord(NormalizedState) || IsCancelWord(MatchStatus)
        || code.Word() is "match_cancelled_before_start" or "match_refunded" or "match_cancelled" or "match_expired"
            or "match_not_active" or "match_has_no_players" or "queue_cancelled" or "queue_expired";

    /// <summary>
    /// The three words form one pattern, so the session data is required for each of them, not just
    /// for "in_match".
    /// </summary>
    public bool IsReady => NormalizedState is "ready" or "matched" or "in_match" && HasReadySessionData;

    /// <summary>A match with a name and, where it is paid, with everybody in it.</summary>
    public bool HasReadySessionData => success && EffectiveData is { } found
        && !(found.room_name.IsBlank() && found.room_code.IsBlank() && found.fusion_session_name.IsBlank()
            && found.match_id.IsBlank())
        && found.GetAuthoritativePayloadFailureReason() == "";

    /// <summary>Whether the board can be opened now. Older payloads are brought into shape on the way.</summary>
    public bool IsLaunchReady
    {
        get
        {
            // Must come first: the next lines read data, which is still null when the reply used
            // only the older name.
            NormalizeLegacyPayload();
            return success && data is { } found && IsUnderWay(found)
                && found.GetAuthoritativePayloadFailureReason() == "" && CanBeFound(found);
        }
    }

    string MatchStatus => EffectiveData?.match_status.Word() ?? "";

    /// <summary>
    /// Empty both for a missing record and for a blank state; IsLive relies on that to fall back on
    /// IsReady.
    /// </summary>
    string Preparation => EffectiveData?.preparation?.state.Word() ?? "";

    public string GetCancelledBeforeStartMessage() =>
        message.IsBlank() ? "Match cancelled. Your entry fee has been refunded." : message;

    /// <summary>The seconds the backend grants, or the fallback when it says nothing about an open queue.</summary>
    public int GetAuthoritativeSecondsLeft(int fallback)
    {
        // An open queue decides even with 0 seconds. After it come the preparation and then the
        // match, where -1 means not sent and falls through to the next.
        if (queue is not null) return Math.Max(0, queue.seconds_left);
        if (EffectiveData?.preparation is { seconds_left: >= 0 and var preparing }) return preparing;
        if (EffectiveData is { seconds_left: >= 0 and var left }) return left;
        // This field has no -1 to mark it as unsent, so 0 in an open reply is taken as silence.
        // With a fallback of 30, a 0 gives 30 while the reply is open, but 0 once it is terminal,
        // cancelled or refunded.
        return seconds_left < 1 && !terminal && !cancelled && !refunded ? fallback : Math.Max(0, seconds_left);
    }

    /// <summary>Fills the gaps of older payloads. The record of a paid match is used exactly as sent.</summary>
    public void NormalizeLegacyPayload()
    {
        data ??= match;
        // Paid records leave before the gaps are filled; a made-up session name would otherwise
        // get past the check for a missing one.
        if (data is null || data.RequiresAuthoritativePlayerPayload) return;
        if (data.room_name.IsBlank() && !data.room_code.IsBlank()) data.room_name = data.room_code;
        if (data.match_code.IsBlank() && !data.room_code.IsBlank()) data.match_code = data.room_code;
        // A match_id of "42" gives "match_42".
        if (data.fusion_session_name.IsBlank() && !data.match_id.IsBlank())
            data.fusion_session_name = $"match_{data.match_id.Trim()}";
    }

    /// <summary>
    /// A countdown counts only when everybody is ready, by the match's own flag or the
    /// preparation's; the other words and flags suffice alone.
    /// </summary>
    bool IsUnderWay(MatchmakingResponseData found) =>
        NormalizedState is "ready" or "in_match" or "live" or "started" or "gameplay"
        || MatchStatus is "ready" or "in_match" or "live" or "started"
        || found.match_started || found.already_started
        || Preparation is "live" or "roll" or "move"
        || (NormalizedState == "countdown" || MatchStatus == "countdown" || Preparation == "countdown")
            && (found.all_players_ready || found.preparation is { all_players_ready: true });

    /// <summary>
    /// One name of the match is enough, or else a transport with an address or a port above 0.
    /// </summary>
    static bool CanBeFound(MatchmakingResponseData found) =>
        !(found.match_id.IsBlank() && found.room_name.IsBlank() && found.room_code.IsBlank()
            && found.match_code.IsBlank() && found.fusion_session_name.IsBlank())
        || found.transport is { } line && (!line.address.IsBlank() || line.port > 0);

    static bool IsCancelWord(string word) =>
        word is "cancelled" or "canceled" or "refunded" or "expired" or "abandoned";
}
