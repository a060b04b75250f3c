namespace LudoMivel.Game;

/// <summary>What follows from the backend's word on a match that this device has lost hold of.</summary>
/// <param name="Reason">For the diagnostics, or for the way out that is taken.</param>
public sealed record ReconnectVerdict(ReconnectVerdict.Way Next, string Reason = "")
{
    public enum Way
    {
        /// <summary>Nothing is decided; the ticket stays.</summary>
        Unknown,
        Live,
        PreStart,
        Cancelled,

        /// <summary>Live, but the match that came along cannot be played.</summary>
        Unconfirmed,
        Over,

        /// <summary>No way back, and no result either.</summary>
        Refused,
        Removed,
        RemovedForSkips,
        SignedOut,
    }

    /// <summary>Before every restart of the runner.</summary>
    public static ReconnectVerdict OfPoll(SessionReply reply) => reply switch
    {
        { IsUnauthorized: true } => new(Way.SignedOut, "Reconnect validation returned 401"),
        { IsPreStartTerminal: true } => new(Way.Cancelled, "reconnect_prestart_terminal_" + reply.Code),
        { Body: null, WasTransferred: false } => new(Way.Unknown, "Reconnect validation transport error"),
        { Body: null } => new(Way.Unknown, "Reconnect validation parse failed"),
        { IsGranted: true, IsLocalRowRemoved: true } =>
            new(Way.Removed, "Reconnect aborted by player join_status: " + reply.LocalJoinStatus),
        { IsLive: true } => LiveIfPlayable(reply, "authoritative_payload_incomplete_reconnect_validation"),
        { IsPreStart: true } => new(Way.PreStart, "live_reconnect_validation_returned_prestart"),
        { IsGranted: true } => new(reply.HasStarted ? Way.Over : Way.Refused,
            "Reconnect aborted because backend did not authorize live reconnect"),
        { HasMatchOverCode: true } => new(Way.Over, "Reconnect aborted by backend: " + reply.Code),
        { HasSeatRemovedCode: true } =>
            new(Way.RemovedForSkips, "Reconnect aborted by backend seat state: " + reply.Code),
        _ => new(Way.Unknown, "Reconnect validation failed: " + reply.Code),
    };

    /// <summary>The last question, when the time for restarts is used up.</summary>
    public static ReconnectVerdict OfExhaustedWindow(SessionReply reply) => reply switch
    {
        { IsCancelledUnstarted: true } => new(Way.Cancelled, "reconnect_prestart_terminal_" + reply.Code),
        { IsLive: true } =>
            LiveIfPlayable(reply, reply.Code.Or("authoritative_payload_incomplete_reconnect_exhausted")),
        { IsPreStart: true } => new(Way.PreStart, "reconnect_exhausted_backend_returned_prestart"),
        { IsTerminalBackendSessionFailure: true } => new(Way.Over, "max_reconnect_terminal_" + reply.Code),
        _ => new(Way.Unknown, "max_reconnect_unknown_prestart"),
    };

    /// <summary>In a room whose match does not show up.</summary>
    public static ReconnectVerdict OfMissingMatch(SessionReply reply) => reply switch
    {
        { IsPreStartTerminal: true } => new(Way.Cancelled, "missing_ludo_match_state_prestart_terminal_" + reply.Code),
        { IsPreStart: true } => new(Way.PreStart, "missing_ludo_match_state_prestart"),
        { IsLive: true } => LiveIfPlayable(reply, "authoritative_payload_incomplete_missing_state_recovery"),
        { IsTerminalBackendSessionFailure: true } => new(Way.Over, "missing_ludo_match_state_terminal_" + reply.Code),
        _ => new(Way.Unknown),
    };

    /// <summary>Takes the ways that all three readers share; false for any other.</summary>
    public bool TryLeaveUnstarted(GameplaySessionLauncher launcher, SessionReply reply)
    {
        if (Next is not (Way.Cancelled or Way.Unconfirmed or Way.PreStart)) return false;
        launcher.Disconnect();
        if (launcher.Exit.TryRouteBackendPreStartTerminalFromResponse(reply, Reason)) return true;
        if (Next == Way.Unconfirmed) launcher.Exit.RouteBackendPreStartUnknownToHome(Reason);
        else launcher.Reconnect.GiveUpPreStart(Reason);
        return true;
    }

    /// <summary>Stores the live match of a reply as the one that this launcher comes back into.</summary>
    public static void TakeUpLiveMatch(GameplaySessionLauncher launcher, SessionReply reply)
    {
        if (reply.Body?.data is null || !reply.TryStoreMatch()) return;
        launcher.Gate.MarkAlreadyLiveResume();
        launcher.Connection.TakeRoomFromMatch();
        launcher.Seat.ResolveLocalSeatFromGameplaySession();
    }

    static ReconnectVerdict LiveIfPlayable(SessionReply reply, string otherwise) =>
        reply.Body!.data?.GetAuthoritativePayloadFailureReason() is null or ""
            ? new(Way.Live)
            : new(Way.Unconfirmed, otherwise);
}
