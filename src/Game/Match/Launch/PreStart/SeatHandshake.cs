/*
 * Brings the local player onto a seat and reports it ready by sending requests and then reading
 * the match state to see whether they took effect. TryRegisterSeat has to succeed first, since
 * TryReportLocalReady does nothing until IsRegistered is true. Both let TryAdoptAuthoritativeSeat
 * correct the seat before they act, and that can undo the registration while the match has not
 * started. Sending an RPC never sets a flag by itself; the flags follow the match state, or
 * MarkReclaimed.
 */
namespace LudoMivel.Game;

/// <summary>Claims the local seat in the room's match and says that it is ready, until the match shows both.</summary>
public sealed class SeatHandshake(GameplaySessionLauncher launcher)
{
    string displayName = "";
    /// <summary>
    /// The first two follow the game clock, and Reset clears them. The warning time follows the
    /// unscaled clock and survives Reset.
    /// </summary>
    double nextRegistrationAt, nextReadyAt, nextWarningAt;

    /// <summary>The seat holds this player.</summary>
    public bool IsRegistered { get; private set; }

    /// <summary>
    /// Also set when the match has already started or ended, since there is nothing left to report
    /// then.
    /// </summary>
    public bool IsReady { get; private set; }

    /// <summary>Outlasts the connection.</summary>
    public bool WasEverReady { get; private set; }

    /// <summary>
    /// Seats count from 1, and a lower value means that none is known. For Player, 0 means that no
    /// connection is running.
    /// </summary>
    int Seat => launcher.LocalLogicalSeat;
    int Player => launcher.Connection.Running?.LocalPlayer ?? 0;

    public void ResolveLocalSeatFromGameplaySession() => launcher.LocalLogicalSeat = LocalIdentity.ResolveSeat();

    /// <summary>Both are sent again at once.</summary>
    public void Reset() =>
        (IsRegistered, IsReady, nextRegistrationAt, nextReadyAt, displayName) = (false, false, 0, 0, "");

    /// <summary>The seat is this player's again: nothing more is sent.</summary>
    public void MarkReclaimed() => IsRegistered = IsReady = true;

    public void TryRegisterSeat()
    {
        if (Player == 0 || Seat < 1 || FindBoard() is not { } match) return;
        // Goes first because it may change Seat, which the check and the request below both use.
        TryAdoptAuthoritativeSeat(match, "before_register");
        if (IsHeld(match)) IsRegistered = true;
        else if (App.Clock.Time >= nextRegistrationAt)
        {
            // Resolved once and kept for the retries until Reset empties it.
            if (displayName == "") displayName = LocalIdentity.ResolvePlayerName();
            match.RPC_RegisterSeatPresence(Seat, Player, displayName,
                GameplaySessionLauncher.ResolveStableBackendUserId());
            nextRegistrationAt = App.Clock.Time + launcher.Settings.SeatRegistrationRetryIntervalSeconds;
        }
    }

    public void TryReportLocalReady()
    {
        var settings = launcher.Settings;
        if (!settings.AutoReportSeatReady || Player == 0 || IsReady || !IsRegistered || Seat < 1) return;
        // Gives a new connection the configured time before the first ready report.
        if (launcher.Connection.ConnectedElapsed < settings.ReadyReportDelaySeconds) return;
        if (FindBoard() is not { } match) return;
        TryAdoptAuthoritativeSeat(match, "before_ready");
        // Seat is read afresh here, as the adoption above may have moved it. The match's own state
        // confirms the report, so requests repeat at the set interval until it shows.
        if (match.IsSeatReady(Seat) || match.MatchStarted == 1 || match.MatchEnded == 1) IsReady = WasEverReady = true;
        else if (match.GetSeatNetworkPlayerId(Seat) != Player) Warn("The seat holds another player.");
        else if (IsHeld(match) && App.Clock.Time >= nextReadyAt)
        {
            match.RPC_ReportSeatReady(Seat, Player, GameplaySessionLauncher.ResolveStableBackendUserId());
            nextReadyAt = App.Clock.Time + settings.ReadyReportRetryIntervalSeconds;
            launcher.Status = "Reported local seat ready for synchronized start.";
        }
    }

    /// <summary>The backend's seat holds, whatever the room says. Before the start it is claimed every frame.</summary>
    void TryAdoptAuthoritativeSeat(LudoMatchState match, string reason)
    {
        // Zero means that the backend has given no seat, and then the current one stays.
        var given = LocalIdentity.ResolveBackendAuthoritativeLocalSeat();
        if (given == 0) return;
        var isPreStart = match is { MatchStarted: 0, MatchEnded: 0 };
        var isMoved = given != Seat;
        if (isMoved)
        {
            launcher.LocalLogicalSeat = given;
            GameplaySessionData.OverrideLocalSeatNo(given,
                (isPreStart ? "backend_authority_" : "backend_live_authority_") + reason);
        }
        var isElsewhere = match.GetSeatForNetworkPlayerId(Player) is > 0 and var registered && registered != given;
        if (isElsewhere) Warn("The room has this player on another seat than the backend.");
        // Once the match has started or ended only the seat number is corrected; the registration
        // is left as it is.
        if (!isPreStart) return;
        // Example: the backend gives seat 2 while Seat is 1. Seat becomes 2, both flags fall and
        // both times go to 0, so TryRegisterSeat can claim seat 2 in the same call.
        if (isMoved || isElsewhere || match.GetSeatNetworkPlayerId(given) != Player)
            (IsRegistered, IsReady, nextRegistrationAt, nextReadyAt) = (false, false, 0, 0);
        else IsRegistered = IsHeld(match);
    }

    /// <summary>
    /// A seat marked as disconnected does not count as held even with the right player on it, so it
    /// is registered again.
    /// </summary>
    bool IsHeld(LudoMatchState match) =>
        match.GetSeatNetworkPlayerId(Seat) == Player && !match.IsSeatDisconnected(Seat);

    LudoMatchState? FindBoard()
    {
        if (LaunchedMatch.Board is null) Warn("The room has no match yet.");
        return LaunchedMatch.Board;
    }

    /// <summary>
    /// One time serves all warnings: after any of them the others also stay silent for the
    /// interval, which is at least half a second.
    /// </summary>
    void Warn(string what)
    {
        if (App.Clock.UnscaledTime < nextWarningAt) return;
        nextWarningAt = App.Clock.UnscaledTime + Math.Max(0.5f, launcher.Settings.MissingMatchStateLogIntervalSeconds);
        Log.Warning($"[SeatSync] {what} seat={Seat} player={Player} match={GameplaySessionData.MatchId}");
    }
}
