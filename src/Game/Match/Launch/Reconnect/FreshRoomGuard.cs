namespace LudoMivel.Game;

/// <summary>
/// A relay that has forgotten a room opens a blank one in its place. The peer that holds it fetches the backend's copy
/// of the match, and the others wait for that.
/// </summary>
sealed class FreshRoomGuard(GameplaySessionLauncher launcher)
{
    const string Reason = "recreated_dead_shared_mode_session";
    const float SignOfPlayPatience = 2;

    public bool IsRecovering { get; private set; }

    /// <summary>Every frame in a room whose match has not started.</summary>
    public void GuardRecreatedDeadSharedModeSessionAfterConnect(LudoMatchState match)
    {
        if (IsRecovering || launcher.Connection.ConnectedElapsed < SignOfPlayPatience) return;
        if (match is not { MatchEnded: 0, CountdownActive: 0, CurrentTurnSeat: 0, DiceValue: 0 }) return;
        var matchId = GameplaySessionData.MatchId.Trim();
        if (matchId == "" || !LaunchedMatch.BackendSessionProgressSuggestsMatchAlreadyStarted()) return;
        Log.Warning($"[Guards] The room is blank, but the match has begun. match={matchId}");
        ModeEntryGameplayHandoff.Consume();
        launcher.Run(RecoverFreshSharedModeSnapshotRoutine(match, matchId));
    }

    IEnumerator RecoverFreshSharedModeSnapshotRoutine(LudoMatchState match, string matchId)
    {
        IsRecovering = true;
        try
        {
            GameplaySessionLauncher.ShowBanner("Restoring saved match state...");
            if (!match.IsHolder) yield return WaitForHolder(match);
            if (launcher.Reconnect.IsLeaving) yield break;
            if (!match.IsValid) RouteSnapshotRecoveryBackToHome(matchId, "snapshot_state_lost_");
            else if (IsRestored(match)) PlayOn(matchId);
            else if (!match.IsHolder) RouteSnapshotRecoveryBackToHome(matchId, "snapshot_authority_wait_timeout_");
            else
                yield return ClassicEliteReconnectSnapshotService.Ensure(launcher.Node)
                    .RecoverFreshRoom(match, (ok, code, terminal) => Fetched(matchId, ok, code, terminal));
        }
        finally
        {
            IsRecovering = false;
        }
    }

    IEnumerator WaitForHolder(LudoMatchState match)
    {
        GameplaySessionLauncher.ShowBanner("Waiting for match state restoration...");
        var until = App.Clock.RealTime + Math.Max(2, launcher.Settings.ClassicEliteSnapshotAuthorityWaitSeconds);
        while (match is { IsValid: true, IsHolder: false } && !IsRestored(match) && App.Clock.RealTime < until)
            yield return null;
    }

    static bool IsRestored(LudoMatchState match) =>
        match is { MatchEnded: 1 } or { MatchStarted: 1, ReconnectHydrationReady: 1 };

    void Fetched(string matchId, bool ok, string code, bool terminal)
    {
        if (launcher.Reconnect.IsLeaving) return;
        if (ok)
        {
            PlayOn(matchId);
            launcher.Run(SayRestored());
        }
        else if (terminal) launcher.Reconnect.Departure.ShowResult($"{Reason}_{code}", matchId);
        else
        {
            // Everybody was lost before the first turn, and nobody may start anew: the backend can call it off.
            if (code == "RECOVERY_SNAPSHOT_NOT_FOUND") launcher.Run(launcher.Exit.Report("no_saved_board"));
            RouteSnapshotRecoveryBackToHome(matchId, "snapshot_unavailable_");
        }
    }

    /// <summary>The marks go only now: until here they kept the blank board from starting the match anew.</summary>
    void PlayOn(string matchId)
    {
        Log.Info($"[Guards] The match is back. match={matchId}");
        LiveMarkers.ClearResumeAlreadyStartedMarkersForMatch(matchId);
        launcher.Gate.ConfirmLive(matchId);
        launcher.Seat.Reset();
        GameplaySessionLauncher.HideBanner();
    }

    IEnumerator SayRestored()
    {
        GameplaySessionLauncher.ShowBanner("Match restored.");
        yield return Wait.RealSeconds(0.35f);
        if (!launcher.Reconnect.IsLeaving) GameplaySessionLauncher.HideBanner();
    }

    void RouteSnapshotRecoveryBackToHome(string matchId, string why) => launcher.Reconnect.Departure.ResumeViaHome(
        matchId, why + Reason, "Saved match state is not available yet. Returning to lobby...", 0.75f);
}
