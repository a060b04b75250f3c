/*
 * Starts a solo run on the match-flow sheet, or without the sheet when it cannot be shown in time.
 * ShowSoloRun leaves the run in Now.WaitingRun and tries at once; if that fails, a routine on the
 * home controller tries again each frame until LongestWait is over. Whoever takes the waiting run
 * clears it first, so it is not begun twice.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Host = LudoMivel.Game.LudoMivelAAAMatchFlowSceneRuntime;

namespace LudoMivel.Game;

// A solo run takes the sheet over, whatever it shows. A sheet that cannot appear never holds a run back.
public static partial class LudoMivelAAAMatchFlowPresenter
{
    public static void ShowSoloRun(FlowMode mode, Action? onGameplayReady, string? entryLabel)
    {
        (Now.SoloOwner, Now.ActiveMode, Now.Pending) = (mode, ToMode(mode), null);
        // Must be set before the first try, which takes the run from here.
        Now.WaitingRun = new(mode, onGameplayReady, entryLabel);
        Host.PrimeSeatCount(mode);
        HideOlderOverlays();
        if (TryBeginWaitingRun()) return;
        // Without an active home there is nothing to carry the routine, so the run starts at once.
        // A routine already under way is kept, as it picks up the newest waiting run.
        if (Home is not { IsActiveAndEnabled: true } home) StartWithoutSheet();
        else if (Now.SoloWarmup is not { Done: false }) Now.SoloWarmup = home.Run(WaitForSoloDirectPanel());
    }

    /// <summary>The sheet's controller has hidden it already.</summary>
    public static void HideAfterSoloCancel(Mode mode) => Leave(mode);

    /// <summary>The run's scene has replaced the sheet; without this no other mode could ever show again.</summary>
    internal static void ForgetSoloRun()
    {
        // A waiting run means that a new one was asked for while the old sheet went away; its
        // owner must stay.
        if (Now.SoloOwner is null || Now.WaitingRun is not null) return;
        (Now.SoloOwner, Now.ActiveMode, Now.Pending) = (null, Mode.Generic, null);
    }

    static IEnumerator WaitForSoloDirectPanel()
    {
        for (var deadline = App.Clock.RealTime + LongestWait; App.Clock.RealTime < deadline;)
        {
            yield return null;
            // No waiting run means it has been begun or dropped elsewhere.
            if (Now.WaitingRun is null || TryBeginWaitingRun()) yield break;
        }
        StartWithoutSheet();
    }

    static bool TryBeginWaitingRun()
    {
        Home?.OpenMatchFlowPanel();
        if (Now.WaitingRun is not { } run || ReadyPanel is not { } panel) return false;
        // An inactive parent would keep the panel hidden even when it is switched on.
        for (var above = panel.Parent; above is not null; above = above.Parent) above.Active = true;
        panel.Switch(true);
        var controller = panel.GetOrAdd<LudoMivelAAAMatchFlowPanelController>();
        (controller.Enabled, Now.WaitingRun) = (true, null);
        controller.RunSoloFlow(run.Mode, run.OnGameplayReady, run.EntryLabel);
        return true;
    }

    static void StartWithoutSheet()
    {
        Log.Warning("[MatchFlow] The sheet cannot be shown; the run starts without it.");
        // Taken and cleared before the callback, so that a new run asked for from within it is not
        // wiped.
        var run = Now.WaitingRun;
        (Now.SoloOwner, Now.WaitingRun) = (null, null);
        run?.OnGameplayReady?.Invoke();
    }

    sealed record SoloRun(FlowMode Mode, Action? OnGameplayReady, string? EntryLabel);
}
