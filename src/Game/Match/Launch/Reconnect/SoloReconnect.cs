namespace LudoMivel.Game;

/// <summary>Restarts a solo run's runner on the spot, and lets the player choose when that keeps failing.</summary>
public sealed class SoloReconnect(GameplaySessionLauncher launcher)
{
    const string Reconnecting = "Reconnecting...";

    static string SoloContestModeName =>
        SoloContest.Of(SoloRun.Current?.Mode ?? SoloRun.GlobalCombat).Name;

    /// <summary>None while its quit handler settles it.</summary>
    static SoloRun? OpenRun => SoloRun.Current is { IsBeingQuit: false, IsGraceOver: false } run ? run : null;

    ReconnectWindow Window => launcher.Reconnect.Window;

    public void BeginSoloContestReconnectInGameplay(string reason)
    {
        if (!launcher.Settings.AutoReconnectOnDisconnect) return;
        Window.Open(launcher.Settings.ReconnectRetryDelay);
        launcher.NoteEvent("Solo contest disconnect: " + reason);
        GameplaySessionLauncher.ShowBanner("Connection lost. Reconnecting...");
        launcher.Status = Reconnecting;
    }

    /// <summary>Every frame while the window is open.</summary>
    public void HandleSoloContestReconnect()
    {
        var settings = launcher.Settings;
        Window.PassFrame();
        launcher.Status = Reconnecting;
        if (launcher.IsStarting) return;
        if (launcher.IsConnected) CarryOn();
        else if (Window.Elapsed >= settings.ReconnectTimeout) GiveUp();
        else if (Window.IsAttemptDue)
        {
            Window.CountAttempt(settings.ReconnectRetryInterval);
            var most = MathF.Round(settings.ReconnectTimeout / settings.ReconnectRetryInterval);
            GameplaySessionLauncher.ShowBanner($"{Reconnecting} ({Window.Attempts}/{most})");
            launcher.NoteEvent($"Solo contest reconnect attempt {Window.Attempts}");
            launcher.Connection.StartSharedSession();
        }
    }

    /// <summary>The run has its runner.</summary>
    public void CarryOn()
    {
        SoloRun.Current?.ForgetResumable();
        launcher.Reconnect.ResetReconnectState();
        GameplaySessionLauncher.HideBanner();
        LocalCupTransitionOverlay.Hide();
    }

    public void TryReconnectSoloContestFromPause()
    {
        if (TryPreserveLiveGlobalCombatSingleRunner(nameof(TryReconnectSoloContestFromPause))) return;
        if (OpenRun is null || LaunchedMatch.Board is { MatchEnded: 1 }) return;
        if (launcher.IsConnected) CarryOn();
        else if (!launcher.IsStarting && !launcher.IsReconnecting) launcher.EnterReconnectLoop("App resumed");
    }

    /// <summary>True when this launcher or another still has the run's runner: no second one is started.</summary>
    public bool TryPreserveLiveGlobalCombatSingleRunner(string source)
    {
        if (OpenRun is not { IsLocalCup: false } run || LaunchedMatch.Board is not { MatchEnded: not 1 }) return false;
        var owner = launcher.IsConnected
            ? launcher
            : Find.All<GameplaySessionLauncher>(inactive: true).FindLast(other => other.IsConnected);
        if (owner is null) return false;
        owner.Reconnect.ResetReconnectState();
        CarryOn();
        LudoMivelReconnectContext.Clear();
        Log.Info($"[SoloReconnect] Run {run.RunId} keeps its runner. source={source} owner={owner}");
        return true;
    }

    public void ShowGlobalCombatRecoveryOverlay(string reason)
    {
        var text = reason.Or(SoloContestModeName + " could not start.");
        Log.Warning($"[SoloReconnect] {text}");
        if (Find.First<SoloRunController>() is { } controller) controller.ShowConnectionRecovery(text);
        else
            GlobalCombatTransitionOverlay.ShowRecovery(SoloContestModeName + " could not start",
                text + "\nYour entry is safe. Please try again or return Home.", RetryGlobalCombatConnection,
                ReturnHomeFromGlobalCombatFailure);
    }

    void GiveUp()
    {
        GameplaySessionLauncher.HideBanner();
        launcher.Disconnect();
        SoloRun.Current?.MarkResumable(App.Scenes.Active?.Name ?? "");
        ShowGlobalCombatRecoveryOverlay(
            $"Could not reconnect to {SoloContestModeName} within {MathF.Round(launcher.Settings.ReconnectTimeout)}s.");
    }

    void RetryGlobalCombatConnection()
    {
        launcher.Disconnect();
        if (App.Scenes.Active is { } scene) App.Scenes.Load(scene.Name);
    }

    void ReturnHomeFromGlobalCombatFailure()
    {
        launcher.Disconnect();
        GlobalCombatTransitionOverlay.MarkHomeNoticeAndLoadHome(SoloContestModeName + " not started",
            $"Your entry is safe. You can try again from the {SoloContestModeName} card.",
            launcher.Settings.FallbackScene);
    }
}
