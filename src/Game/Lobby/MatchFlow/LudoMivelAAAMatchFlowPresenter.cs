using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using Host = LudoMivel.Game.LudoMivelAAAMatchFlowSceneRuntime;

namespace LudoMivel.Game;

/// <summary>The one door through which a flow shows, advances and hides the sheet between entry and board.</summary>
public static partial class LudoMivelAAAMatchFlowPresenter
{
    /// <summary>The flow modes, and <see cref="Generic"/> for none.</summary>
    public enum Mode { Duel, Arena, EliteDuel, EliteArena, Cup, Combat, Generic }

    static readonly PerRun<State> Run = new(() => new());

    static State Now => Run.Value;

    static LudoMivelAAAHomeController? Home => Find.First<LudoMivelAAAHomeController>(inactive: true);

    public static Mode ToMode(FlowMode mode) => Enum.IsDefined(mode) ? (Mode)mode : Mode.Duel;

    public static FlowMode? ToFlowMode(Mode mode) => Enum.IsDefined((FlowMode)mode) ? (FlowMode)mode : null;

    /// <summary>For callers that have only words: the stage is guessed from title and status.</summary>
    public static void Show(Mode mode, string? title, string? subtitle, string? status)
    {
        if (IsRefused(mode)) return;
        var message = status.Or(subtitle.Or(title.Or("Match flow update.")));
        if ($"{title} {subtitle} {status}".HoldsAny("sign in", "backend missing", "select entry", "not ready"))
            ShowError(message);
        else if (ToFlowMode(mode) is { } flow)
            Present(new(flow, InferStage(flow, title, status), subtitle ?? "", status ?? ""), nameof(Show));
        else if (Host.TerminalPreStartReopenSuppressed) Log.Warning("[MatchFlowTerminal] A notice is refused.");
        else
        {
            Now.ActiveMode = mode;
            HideOlderOverlays();
            Home?.EnterMatchFlowChrome();
            HomeLobby.Tell(message);
        }
    }

    /// <summary>The status is shown when it is a countdown, or tells of a cancel, a refund or a retry.</summary>
    public static void ShowStage(FlowMode mode, StageId stage, string? entryLabel, string? status)
    {
        if (!IsRefused(ToMode(mode))) Present(new(mode, stage, entryLabel ?? "", status ?? ""), nameof(ShowStage));
    }

    /// <summary>With a mode, only while that mode has the sheet.</summary>
    public static void Hide(Mode? mode = null)
    {
        Now.Pending = null;
        Leave(mode, () =>
        {
            HideNamed(Host.PanelName);
            Home?.SyncMatchFlowClosedFromPresenter();
        });
    }

    public static void ShowError(string? message)
    {
        Hide();
        HomeLobby.Tell(message.Or("Could not start match."));
    }

    /// <summary>Ends the sheet; only a fresh search opens it again.</summary>
    public static void TerminatePreStartFlow(string? reason)
    {
        Now.Pending = null;
        Now.Replay?.Stop();
        Host.SuppressTerminalPreStartReopen(reason);
        HideNamed(Host.PanelName);
        BecomeIdle();
    }

    /// <summary>The two Elite modes share one handler; a solo run has none.</summary>
    public static void SetCancelHandler(Mode mode, Action? handler)
    {
        if (QueueOf(mode) is { } queue) Now.CancelHandlers[queue] = handler;
    }

    /// <summary>One mode at a time: a late answer of a search that was given up must not bring it back.</summary>
    public static void SuppressTemporaryReopen(Mode mode, float seconds) =>
        (Now.SuppressedMode, Now.SuppressedUntil) = (mode, App.Clock.RealTime + Math.Max(seconds, 0));

    public static void ClearTemporaryReopenSuppression(Mode mode)
    {
        if (Now.SuppressedMode == mode) Now.SuppressedMode = null;
    }

    static bool IsRefused(Mode mode)
    {
        var reason = mode == Now.SuppressedMode && App.Clock.RealTime < Now.SuppressedUntil ? "suppressed"
            : Now.SoloOwner is { } owner && ToMode(owner) != mode ? $"the sheet belongs to {owner}"
            : null;
        if (reason is not null) Log.Info($"[MatchFlow] {mode} is not shown: {reason}.");
        return reason is not null;
    }

    /// <summary>Home calls back while the sheet is hidden; that call is ignored.</summary>
    static void Leave(Mode? mode, Action? afterwards = null)
    {
        Log.Info($"[MatchFlow] Hide. mode={mode} active={Now.ActiveMode} nested={Now.IsHiding}");
        if (Now.IsHiding || (mode is not null && Now.ActiveMode != Mode.Generic && Now.ActiveMode != mode)) return;
        Now.IsHiding = true;
        try
        {
            BecomeIdle();
            afterwards?.Invoke();
        }
        finally
        {
            Now.IsHiding = false;
        }
    }

    static void BecomeIdle()
    {
        (Now.ActiveMode, Now.SoloOwner, Now.WaitingRun) = (Mode.Generic, null, null);
        HideOlderOverlays();
        Home?.ExitMatchFlowChrome();
    }

    static void HideOlderOverlays()
    {
        HideNamed("DuelMatchFlowOverlay");
        HideNamed("ArenaMatchFlowOverlay");
        HideNamed("MatchmakingOverlay");
    }

    static void HideNamed(string name)
    {
        foreach (var node in Find.Named(name, inactive: true))
        {
            if (node.Get<MatchmakingOverlayController>() is { } overlay) overlay.Hide();
            else node.Switch(false);
        }
    }

    sealed class State
    {
        public readonly Dictionary<QueueKind, Action?> CancelHandlers = [];
        public Mode ActiveMode = Mode.Generic;
        public Mode? SuppressedMode;
        public double SuppressedUntil;
        public bool IsHiding;
        public FlowMode? SoloOwner;

        /// <summary>The latest request. It stays after it was shown, for a sheet that has just loaded.</summary>
        public Presentation? Pending;

        /// <summary>The solo run that waits for the sheet's scene.</summary>
        public SoloRun? WaitingRun;

        public Routine? Replay, SoloWarmup;
    }
}
