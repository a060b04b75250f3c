/*
 * Shows a stage of a mode on the match-flow sheet and wires its cancel buttons. Present is the way
 * in: it refuses late stages, then tries to show the sheet, and if that is not ready it starts a
 * routine on the home controller that tries again each frame. Now.Pending holds the latest
 * presentation asked for, and every retry reads it anew, so the newest one wins. A cancel goes
 * through HandleCancel to the handler or home method of the mode's queue.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Host = LudoMivel.Game.LudoMivelAAAMatchFlowSceneRuntime;

namespace LudoMivel.Game;

// Brings a stage onto the sheet, now or when its scene has loaded, and leads its cancel to the flow that owns it.
public static partial class LudoMivelAAAMatchFlowPresenter
{
    /// <summary>
    /// Seconds of real time, shared with the wait for a solo run.
    /// </summary>
    const double LongestWait = 2.5;

    static Node? ReadyPanel =>
        Host.FindPanel() is { } panel && LudoMivelAAAMatchFlowViewBinder.HasPrototypeLayout(panel) ? panel : null;

    public static bool ReapplyLatestDirectPresentation(string source)
    {
        if (Now.Pending is not { } pending || ReadyPanel is null) return false;
        Log.Info($"[MatchFlowReplay] {pending.Mode} {pending.Stage}. source={source}");
        return TryShowMatchFlowPanel(pending);
    }

    static void Present(Presentation asked, string source)
    {
        // While reopening is suppressed, a late Found or Sync must not bring the sheet back. Only
        // Search gets past, and it lifts the suppression below.
        if (Host.TerminalPreStartReopenSuppressed && asked.Stage != StageId.Search)
        {
            Log.Warning($"[MatchFlowTerminal] {asked.Mode} {asked.Stage} is refused before a fresh Search.");
            return;
        }
        Host.ReleaseTerminalPreStartReopenSuppression($"{source}_{asked.Mode}");
        Now.ActiveMode = ToMode(asked.Mode);
        HideOlderOverlays();
        // One routine is enough: it reads Now.Pending each frame and so also shows what was asked
        // for after it started.
        if (!TryShowMatchFlowPanel(asked) && Now.Replay is not { Done: false })
            Now.Replay = Home?.Run(ReplayDirectPresentationWhenReady());
    }

    static bool TryShowMatchFlowPanel(Presentation asked)
    {
        // Stored before anything can fail, so a retry finds it. It stays set after success, which
        // lets ReapplyLatestDirectPresentation show it again.
        var (mode, home) = ((Now.Pending = asked).Mode, Home);
        Host.PrimeSeatCount(mode);
        var stage = LudoMivelAAAMatchFlowLiveRoster.SanitizeStage(mode, asked.Stage);
        var copy = Resolve(mode, stage, asked.EntryLabel);
        if (home is null) Host.EnsureLoaded();
        else home.OpenMatchFlowPanel();
        // Checked only after the opening above, which may be what makes the sheet ready.
        if (ReadyPanel is not { } panel) return false;
        panel.GetOrAdd<LudoMivelAAAMatchFlowPanelController>();
        home?.EnterMatchFlowChrome();
        LudoMivelAAAMatchFlowViewBinder.Apply(panel, mode, copy, asked.Status);
        SheetPrize.ApplyExactMatchFlowPrize(panel, mode);
        WireCancelButtons(panel, mode);
        return true;
    }

    static IEnumerator ReplayDirectPresentationWhenReady()
    {
        for (var deadline = App.Clock.RealTime + LongestWait; App.Clock.RealTime < deadline;)
        {
            yield return null;
            // Pending becomes null when, for example, a solo run takes over; the wait then ends
            // without a warning.
            if (Now.Pending is not { } pending || TryShowMatchFlowPanel(pending)) yield break;
        }
        Log.Warning("[MatchFlowReplay] The sheet did not become ready in time.");
    }

    static void WireCancelButtons(Node panel, FlowMode mode)
    {
        // Global Combat shows its stages itself.
        if (mode == FlowMode.Combat) panel.GetOrAdd<LudoMivelAAAMatchFlowPanelController>().AwaitRun(mode);
        string[] names =
            [mode.IsArena ? "ArenaMatchFlowCloseButton" : "DuelMatchFlowCloseButton", "MatchFlowHelpButton"];
        foreach (var button in panel.EachBelow<Button>(inactive: true))
        {
            // Compares only the start of the name, so a button with a suffix is wired too.
            if (!names.Any(name => button.Node.Name.StartsWith(name, StringComparison.Ordinal))) continue;
            // This runs at each presentation; without the removal one click would cancel several
            // times.
            button.Clicked.RemoveAll();
            button.Clicked.Add(() => HandleCancel(ToMode(mode)));
        }
    }

    static void HandleCancel(Mode mode)
    {
        // A registered handler comes first, then the home's own cancel for the queue. Without a
        // home the sheet is only hidden, and a mode without a queue closes it with no matchmaking
        // to cancel.
        var queue = QueueOf(mode);
        if (queue is { } kind && Now.CancelHandlers.GetValueOrDefault(kind) is { } handler) handler();
        else if (Home is not { } home) Hide(mode);
        else if (queue == QueueKind.Duel) home.CancelDuelMatchFlow();
        else if (queue == QueueKind.Arena) home.CancelArenaMatchFlow();
        else if (queue == QueueKind.Elite) home.CancelEliteMatchFlow();
        else home.CloseMatchFlowPanel(cancelMatchmaking: false);
    }

    /// <summary>
    /// Both elite modes share one queue, so they also share a cancel handler.
    /// </summary>
    static QueueKind? QueueOf(Mode mode) => mode switch
    {
        Mode.Duel => QueueKind.Duel,
        Mode.Arena => QueueKind.Arena,
        Mode.EliteDuel or Mode.EliteArena => QueueKind.Elite,
        _ => null,
    };

    sealed record Presentation(FlowMode Mode, StageId Stage, string EntryLabel, string Status);
}
