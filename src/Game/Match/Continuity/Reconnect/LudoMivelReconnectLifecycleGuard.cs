/*
 * Pause, lost focus and quitting lead to CaptureCurrent; resuming and regained focus lead to
 * RequestRecoveryIfNeeded. The first writes the reconnect record, the ticket of a match and the
 * mark of a solo run; the second either drops the record, when the launcher is still connected, or
 * sends the launcher into its reconnect loop. One interruption may raise both pause and focus
 * events, so both methods must bear being called twice.
 */
namespace LudoMivel.Game;

/// <summary>
/// Notes where the player was whenever the app is interrupted, and looks for the way back when it returns. A match that
/// is still connected needs none.
/// </summary>
public sealed class LudoMivelReconnectLifecycleGuard : Component
{
    const int ShortestGrace = 60;

    public static void Bootstrap() => EnsureInstalled();

    public static LudoMivelReconnectLifecycleGuard EnsureInstalled() =>
        Resident.Ensure<LudoMivelReconnectLifecycleGuard>(nameof(LudoMivelReconnectLifecycleGuard));

    /// <summary>Stores the way back into the match or run on the screen. One that is over has none.</summary>
    public static void CaptureCurrent(string reason)
    {
        var run = SoloRun.Current;
        // Away from the board, or while a run is being quit, an earlier record stays as it is.
        if (!GameplayScene.IsActive || run is { IsBeingQuit: true }) return;
        var match = LudoMatchState.Instance;
        if (match is { MatchEnded: 1 } || EndedMatch.IsCurrentMatchKnownEnded)
        {
            LudoMivelReconnectContext.Clear();
            return;
        }
        var scene = App.Scenes.Active!.Name;
        // A started match with 240 seconds left gives 240, one with 20 gives 60. The record cuts
        // 1200 to 900, while the ticket below is handed the full 1200.
        var grace = Math.Max(ShortestGrace, match is { MatchStarted: 1 } ? match.GetLongestTimeLeftSeconds() : 0);
        var runId = run?.RunId ?? 0;
        // The run's id also serves as the attempt id; both are 0 without a run.
        LudoMivelReconnectContext.Capture(ResolveMode(run), scene, GameplaySessionData.MatchId,
            GameplaySessionData.NetworkSessionName, GameplaySessionData.LocalSeatNo, runId, runId,
            App.Settings.GetInt("LM_FIRST_MOVE_MADE") == 1, grace, ResolveProtocolVersion());
        if (!GameplaySessionData.MatchId.IsBlank())
            GameplayResumeState.MarkPending(scene, GameplaySessionData.MatchId, GameplaySessionData.LocalSeatNo, grace);
        run?.MarkResumable(scene);
        Log.Info($"[Reconnect] Way back stored: {reason}. match={GameplaySessionData.MatchId} run={runId} {grace}s");
    }

    public static void RequestRecoveryIfNeeded(string reason)
    {
        var run = SoloRun.Current;
        if (run is { IsBeingQuit: true }) return;
        // Asked before the launcher is looked for, since the call also deletes a late record, even
        // where there is no launcher.
        var isInTime = LudoMivelReconnectContext.CanResumeNow();
        if (Find.First<GameplaySessionLauncher>(inactive: true) is not { } launcher) return;
        // The connection outlived the interruption, so the record is dropped even if it has time
        // left.
        if (launcher.IsConnected && launcher.IsCurrentRunnerConnectedToServer())
        {
            LudoMivelReconnectContext.Clear();
            run?.ForgetResumable();
        }
        else if (isInTime && launcher is { IsReconnecting: false, IsStarting: false })
            launcher.EnterReconnectLoop(reason);
    }

    protected override void OnAppPause(bool paused)
    {
        if (paused) CaptureCurrent("application_pause");
        else RequestRecoveryIfNeeded("application_resume");
    }

    /// <summary>
    /// The flag runs opposite to that of a pause: true means that the player is back.
    /// </summary>
    protected override void OnAppFocus(bool focused)
    {
        if (focused) RequestRecoveryIfNeeded("focus_restored");
        else CaptureCurrent("focus_lost");
    }

    protected override void OnAppQuit() => CaptureCurrent("application_quit");

    static string ResolveMode(SoloRun? run) => Words.FirstNonEmpty(GameplaySessionData.Mode,
        run?.Mode, App.Settings.GetText("CurrentMatchModeKey"), App.Settings.GetText("SelectedModeKey")).Word();

    /// <summary>
    /// The version from the backend config counts only when none of the three settings has one.
    /// </summary>
    static string ResolveProtocolVersion() => Words.FirstNonEmpty(
        App.Settings.GetText("LudoMivel.ProtocolVersion"), App.Settings.GetText("NetworkProtocolVersion"),
        App.Settings.GetText("protocol_version"), LudoMivelBackendConfig.Load().appVersion);
}
