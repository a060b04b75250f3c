namespace LudoMivel.Game;

/// <summary>
/// What the launcher does when the app is put away, comes back or ends. Only a minimised or suspended app is in the
/// background: a look at another window stores the way back, and forfeits nothing.
/// </summary>
public sealed class LauncherLifecycle(GameplaySessionLauncher launcher)
{
    bool leftInRun;

    bool IsForfeited => leftInRun && SoloRun.Current is null or { IsGraceOver: true };

    public void HandlePause(bool paused)
    {
        if (SoloRun.Current is { IsBeingQuit: true }) return;
        if (paused)
        {
            StoreWayBack("launcher_pause");
            leftInRun = LaunchedMatch.IsSoloRun;
            SoloRun.Current?.Quits.HandleAppPauseChanged(true);
            return;
        }
        SoloRun.Current?.Quits.HandleAppPauseChanged(false);
        // The quit handler settles the run wherever the player is, and its board will never move again.
        if (IsForfeited && !launcher.Reconnect.IsLeaving)
        {
            launcher.Reconnect.Departure.LeaveWithoutMatch();
            return;
        }
        leftInRun = false;
        Return();
    }

    /// <summary>The board goes. Who was away when the run was closed finds the reason at home.</summary>
    public void HandleEnd()
    {
        if (IsForfeited) LeftMatchHomeNotice.MarkPending("This run was closed after leaving the app.");
    }

    public void HandleFocus(bool focused)
    {
        if (focused) Return();
        else StoreWayBack("launcher_focus_lost");
    }

    /// <summary>A run is only stamped; the next start decides whether it was away for too long.</summary>
    public void HandleQuit()
    {
        StoreWayBack("launcher_quit");
        SoloRun.Current?.Quits.TryForfeitOnAppQuit();
    }

    void StoreWayBack(string reason)
    {
        if (launcher.Reconnect.IsLeaving) return;
        LudoMivelReconnectLifecycleGuard.CaptureCurrent(reason);
        launcher.Reconnect.TryWriteLiveMatchTicket();
    }

    void Return()
    {
        var hasLaunched = launcher.Connection.ActiveStartAttemptId > 0;
        if (!hasLaunched || launcher.Reconnect.IsLeaving) return;
        if (SoloRun.Current is not { } run) TryResumeMultiplayerConnectionIfNeeded();
        else if (run is { IsBeingQuit: false, IsGraceOver: false }) NotifySoloContestAppResumed();
    }

    void NotifySoloContestAppResumed()
    {
        if (!launcher.IsReconnecting) GameplaySessionLauncher.HideBanner();
        LocalCupTransitionOverlay.Hide();
        Find.First<LocalCupSoloGameplayController>(inactive: true)?.DismissLivePlayOverlay();
        launcher.Reconnect.Solo.TryReconnectSoloContestFromPause();
    }

    void TryResumeMultiplayerConnectionIfNeeded()
    {
        if (!GameplaySessionData.HasData || LaunchedMatch.Board is { MatchEnded: 1 } || launcher.IsStarting) return;
        if (launcher.IsCurrentRunnerConnectedToServer())
        {
            launcher.Reconnect.ResetReconnectState();
            if (!launcher.Guards.IsRecovering) GameplaySessionLauncher.HideBanner();
        }
        else if (launcher.IsConnected) Rejoin("App resumed with stale disconnected runner");
        else if (!launcher.IsReconnecting) Rejoin("App resumed without an active network session");
    }

    void Rejoin(string reason)
    {
        Log.Warning($"[Reconnect] {reason}. match={GameplaySessionData.MatchId}");
        if (launcher.IsLocalPreStartSharedMatch) launcher.EnterReconnectLoop(reason);
        else launcher.Reconnect.Departure.MoveReconnectFlowToHome(reason);
    }
}
