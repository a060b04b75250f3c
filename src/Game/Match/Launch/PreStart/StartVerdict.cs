/*
 * Turns a backend reply into the next step and a reason for the logs and routes, without acting on
 * it. BackendStartGate asks for a verdict after each poll or accepted ready report and carries it
 * out in Follow.
 */
namespace LudoMivel.Game;

/// <summary>What follows from the backend's word on a match that has not begun on this device.</summary>
public sealed record StartVerdict(StartVerdict.Way Next, string Reason = "")
{
    /// <summary>
    /// AskAgain leaves the gate waiting. HomeCancelled is treated as refunded, while
    /// HomeUnconfirmed leaves the outcome open.
    /// </summary>
    public enum Way { AskAgain, Live, HomeCancelled, HomeUnconfirmed, Result }

    /// <summary>
    /// The first matching arm wins, so order matters. The payload check stands before IsLive: a
    /// live match with incomplete data goes home unconfirmed and does not start.
    /// </summary>
    public static StartVerdict OfPoll(SessionReply reply) => reply switch
    {
        { IsCancelledUnstarted: true } => new(Way.HomeCancelled, "backend_prestart_terminal_" + reply.Code),
        { IsGranted: false, IsTerminalBackendSessionFailure: false } => new(Way.AskAgain),
        { IsGranted: false } and ({ Body: null } or { HasStarted: true }) =>
            new(Way.Result, "backend_session_terminal_after_start_" + reply.Code),
        { IsGranted: false } => new(Way.HomeCancelled, "backend_session_terminal_" + reply.Code),
        { Body.data: { } match } when match.GetAuthoritativePayloadFailureReason() != "" =>
            new(Way.HomeUnconfirmed, "authoritative_payload_incomplete_backend_start_poll"),
        { AsksHomeUnstarted: true } => new(Way.HomeCancelled, "backend_next_action_return_home_" + reply.Code),
        { IsLive: true } => new(Way.Live),
        { IsPreStart: true } => new(Way.AskAgain),
        _ => new(Way.HomeUnconfirmed, "unsupported_backend_session_lifecycle_" + reply.Body!.NormalizedLifecycleState),
    };

    /// <summary>A refusal is left to the poll.</summary>
    public static StartVerdict OfPlayerReady(SessionReply reply) => reply switch
    {
        { IsGranted: false } => new(Way.AskAgain),
        { IsCancelledUnstarted: true } or { AsksHomeUnstarted: true } =>
            new(Way.HomeCancelled, "player_ready_backend_terminal"),
        _ => new(reply.IsLive ? Way.Live : Way.AskAgain),
    };
}
