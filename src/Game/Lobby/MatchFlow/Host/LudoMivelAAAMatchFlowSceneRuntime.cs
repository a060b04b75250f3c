/*
 * Holds the one panel in use and its progress in a single State that all methods share.
 * PrimeSeatCount stores the row count, EnsureLoaded starts an additive load and returns null, and
 * a later call finds the panel through FindPanel, prepares it and raises it.
 * PersistAcrossGameplayLoad then turns it into the hand-off panel, which wins over scene panels
 * while active, and UnloadIfLoaded ends it all. After SuppressTerminalPreStartReopen the finding,
 * loading, priming, raising and persisting calls do nothing until the suppression is released.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>Keeps one match-flow sheet alive and in front, from its scene's load until the board takes over.</summary>
public static class LudoMivelAAAMatchFlowSceneRuntime
{
    public const string SceneName = SceneNames.MatchFlow, PanelName = "MatchFlowPanel";
    public const int MinimumSortingOrder = CanvasOrders.MatchFlow;

    const double LoadPatience = 4;

    static readonly Color BareSheet = Color.Hex("#07070A");
    static readonly PerRun<State> Run = new(() => new());

    static State Now => Run.Value;

    /// <summary>Whether the app has the sheet at all.</summary>
    public static bool IsAvailable => App.Scenes.CanLoad(SceneName);

    /// <summary>A start has failed for good, and the sheet may not open again before a fresh search.</summary>
    public static bool TerminalPreStartReopenSuppressed => Now.TerminalReason != "";

    /// <summary>The sheet has left its scene and covers home until the board is there.</summary>
    public static bool IsBoardLoading => Now.HandoffPanel.OrNull() is { IsActive: true };

    public static bool IsScenePanel(Node? node) => node != null
        && (node == Now.HandoffPanel || node.Scene is { IsValid: true, IsLoaded: true, Name: SceneName });

    /// <summary>
    /// Stricter than IsScenePanel about the name, but it does not ask that the scene has finished
    /// loading, so it accepts a panel while IsScenePanel still refuses it.
    /// </summary>
    public static bool IsAuthoredDirectPanel(Node? node) => node != null && node.Name == PanelName
        && (node == Now.HandoffPanel || node.Scene is { IsValid: true, Name: SceneName });

    /// <summary>
    /// More than a lookup: each call that finds a panel also ends the wait for a load, puts away
    /// doubles, stretches the panel and applies the pending seat count. It does not switch the
    /// panel on; EnsureLoaded does that.
    /// </summary>
    public static Node? FindPanel()
    {
        if (IsBlocked(nameof(FindPanel))) return null;
        var panel = Now.CanonicalPanel = Now.HandoffPanel.OrNull() is { IsActive: true } kept ? kept : PickPanel();
        if (panel is null) return null;
        Now.LoadRequestedAt = null;
        NormalizePanelRoot(panel);
        ApplyPendingSeatCount(panel);
        return panel;
    }

    /// <summary>The panel, shown and in front; none while its scene has yet to load.</summary>
    public static Node? EnsureLoaded()
    {
        if (IsBlocked(nameof(EnsureLoaded))) return null;
        if (FindPanel() is { } panel) return Raise(panel);
        // Without an earlier request the sum is null and the comparison false, so a load may
        // start. A request made at 10 s holds back the next until 14 s, and a scene that is
        // already listed holds it back beyond that, so repeated calls do not stack up sheets.
        if (App.Clock.RealTime < Now.LoadRequestedAt + LoadPatience || App.Scenes.Find(SceneName) is not null)
            return null;
        Now.LoadRequestedAt = App.Scenes.Load(SceneName, SceneMode.Additive) is null ? null : App.Clock.RealTime;
        if (Now.LoadRequestedAt is null)
            Log.Error($"[MatchFlowScene] Failed to load additive scene '{SceneName}': the load did not start.");
        return null;
    }

    /// <summary>So that a panel that comes later has the right rows in its first frame.</summary>
    public static void PrimeSeatCount(FlowMode mode)
    {
        if (IsBlocked(nameof(PrimeSeatCount))) return;
        Now.PendingSeatCount = mode.Seats;
        FindPanel();
    }

    /// <summary>
    /// Only ever raises the order: a canvas already above MinimumSortingOrder keeps its own. Nodes
    /// that are not the sheet's are ignored.
    /// </summary>
    public static void BringToFront(Node? panel)
    {
        if (IsBlocked(nameof(BringToFront)) || panel == null || !IsScenePanel(panel)) return;
        var canvas = panel.GetOrAdd<Canvas>();
        (canvas.Enabled, canvas.HasOwnOrder, canvas.Order) = (true, true, Math.Max(canvas.Order, MinimumSortingOrder));
        EnsureFullScreenOcclusion(panel);
        panel.MoveLast();
    }

    /// <summary>To be asked before the board's scene is loaded, which would take the sheet with it.</summary>
    public static bool PersistAcrossGameplayLoad()
    {
        if (IsBlocked(nameof(PersistAcrossGameplayLoad))) return false;
        if (FindPanel() is not { } panel)
        {
            Log.Warning("[MatchFlowAuthority] Could not persist MatchFlow panel for GameplayClean handoff because no "
                + "direct panel is ready.");
            return false;
        }
        panel.SetParent(null);
        panel.KeepAcrossLoads();
        // HandoffPanel is set before Raise runs, because BringToFront refuses a panel that is
        // neither the hand-off nor in the match-flow scene, and this one has just been taken out
        // of its parent.
        Raise(Now.HandoffPanel = panel);
        return true;
    }

    /// <summary>
    /// The pending seat count and a terminal reason outlive this, so the next panel still gets its
    /// rows and a suppression stays in force.
    /// </summary>
    public static void UnloadIfLoaded()
    {
        Now.HandoffPanel.OrNull()?.Destroy();
        (Now.HandoffPanel, Now.CanonicalPanel, Now.WithPlaceholders, Now.LoadRequestedAt) = (null, null, null, null);
        foreach (var scene in App.Scenes.All.Where(scene => scene.Name == SceneName)) App.Scenes.Unload(scene);
    }

    /// <summary>
    /// The panels are switched off but not destroyed. The reason doubles as the flag, since
    /// suppression means a reason that is not empty; hence the fallback text.
    /// </summary>
    public static void SuppressTerminalPreStartReopen(string? reason)
    {
        (Now.TerminalReason, Now.LoadRequestedAt) = (reason.Or("prestart_terminal"), null);
        Now.HandoffPanel.OrNull()?.Switch(false);
        Now.CanonicalPanel.OrNull()?.Switch(false);
        Log.Warning($"[MatchFlowTerminal] Reopen suppressed until a fresh Search. reason={Now.TerminalReason}");
    }

    public static void ReleaseTerminalPreStartReopenSuppression(string? source)
    {
        if (!TerminalPreStartReopenSuppressed) return;
        Log.Info($"[MatchFlowTerminal] Released. source={source.Or("unknown")} previousReason={Now.TerminalReason}");
        (Now.TerminalReason, Now.NextBlockedLogAt) = ("", 0);
    }

    /// <summary>
    /// The log is limited to one line a second for all callers together, so a second caller blocked
    /// within that second is turned away without a trace. Releasing the suppression resets the
    /// limit.
    /// </summary>
    static bool IsBlocked(string caller)
    {
        if (!TerminalPreStartReopenSuppressed) return false;
        if (App.Clock.RealTime < Now.NextBlockedLogAt) return true;
        Now.NextBlockedLogAt = App.Clock.RealTime + 1;
        Log.Warning($"[MatchFlowTerminal] {caller} is blocked. reason={Now.TerminalReason}");
        return true;
    }

    /// <summary>The one in use, else that of the oldest scene. Its doubles go, and their scenes.</summary>
    static Node? PickPanel()
    {
        var candidates = Find.Named(PanelName, inactive: true).Where(IsScenePanel).ToList();
        var kept = IsScenePanel(Now.CanonicalPanel) ? Now.CanonicalPanel : candidates.FirstOrDefault();
        foreach (var other in candidates.Where(candidate => candidate != kept))
        {
            Log.Warning($"[MatchFlowAuthority] A second panel is put away. scene={other.Scene}");
            other.Switch(false);
            // A double in the same scene as the kept panel is only switched off, because unloading
            // that scene would take the kept panel with it. The loop has a candidate only if one
            // was kept, so kept is not null here.
            if (other.Scene is { } scene && scene != kept!.Scene) App.Scenes.Unload(scene);
        }
        return kept;
    }

    static Node Raise(Node panel)
    {
        panel.Switch(true);
        BringToFront(panel);
        return panel;
    }

    static void ApplyPendingSeatCount(Node panel)
    {
        if (Now.PendingSeatCount is not { } count) return;
        LudoMivelAAAMatchFlowSeatActivationGuard.Ensure(panel, count);
        // The seat guard above runs on every find, but placeholders are written once per panel, so
        // later finds do not overwrite real players. A count below 2 has no opponents to stand in
        // for.
        if (count < 2 || Now.WithPlaceholders == panel) return;
        Now.WithPlaceholders = panel;
        SheetSeat.WritePlaceholders(panel, count);
    }

    static void NormalizePanelRoot(Node panel)
    {
        // A panel that is itself a root canvas keeps its own box; any other is stretched over its
        // parent.
        if (panel.Get<Canvas>() is not { IsRoot: true }) FillParent(panel);
        EnsureFullScreenOcclusion(panel);
    }

    /// <summary>Nothing behind the sheet shows through or can be touched.</summary>
    static void EnsureFullScreenOcclusion(Node panel)
    {
        var (card, dim) = (panel.MaybeBelow("SheetCard"), panel.MaybeBelow("PanelDim"));
        FillParent(card);
        FillParent(dim);
        // The card's own colour is kept but made opaque, so alpha 0.88 becomes 1, and the dim
        // behind it takes the same colour. Without a picture on the card, BareSheet is used.
        var color = card?.Get<Picture>()?.Color.WithAlpha(1) ?? BareSheet;
        card?.Get<Picture>()?.Color = color;
        dim?.Active = true;
        if (dim?.Get<Picture>() is { } cover) (cover.Color, cover.TakesHits) = (color, true);
    }

    static void FillParent(Node? node)
    {
        if (node is null) return;
        (node.Box.Scale, node.Box.Pivot) = (Vector2.One, Anchor.Middle);
        node.Box.Stretch();
    }

    sealed class State
    {
        public Node? CanonicalPanel, HandoffPanel, WithPlaceholders;
        public int? PendingSeatCount;
        public double? LoadRequestedAt;
        public string TerminalReason = "";
        public double NextBlockedLogAt;
    }
}
