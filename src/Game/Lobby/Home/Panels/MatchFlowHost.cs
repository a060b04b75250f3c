/*
 * Brings up the match-flow sheet and later leads back to where the player came from. Start picks a
 * queue with a chosen entry, calls Open and then starts the entry. Open activates the sheet at
 * once if its scene is ready, or else lets OpenWhenReady look for it until the time runs out.
 * Close stops that wait, lets the queues leave if asked, hides the sheet and returns to the
 * remembered panel or the lobby. The fields for return panel, closing and open state tie these
 * steps together.
 */
namespace LudoMivel.Game;

/// <summary>Holds the match-flow sheet over the lobby from a paid entry until the board, or the way back.</summary>
sealed class MatchFlowHost(LudoMivelAAAHomeController home)
{
    /// <summary>
    /// Measured on the real-time clock in seconds; the warning in OpenWhenReady spells out the same
    /// 2.5, so change both together.
    /// </summary>
    const float LongestWait = 2.5f;

    static readonly string[] ReturnCandidates =
        ["ClassicPanel", "ElitePanel", "DuelPanel", "ArenaPanel", "RideroVarPanel", "GlobalCombatPanel"];

    readonly List<ScrollView> locked = [];
    Node? returnPanel, wired;
    Routine? waiting;
    bool closing, isOpen;

    public bool IsChromeEntered { get; private set; }

    /// <summary>
    /// Counts as up while still waiting for the scene, before any sheet is visible.
    /// </summary>
    public bool IsUp => waiting is { Done: false } || home.Panels.CurrentSheet?.Name == HomeNames.MatchFlow;

    public static void Cancel(QueueKind kind)
    {
        foreach (var queue in Find.All<IMatchQueue>(inactive: true))
            if (queue.Kind == kind) queue.CancelActiveMatchmaking();
    }

    public void Start(QueueKind kind)
    {
        // Several queues may share a kind. True ranks above false, so MaxBy prefers one with a
        // selected entry, and gives null if there is no queue.
        var queue = Find.All<IMatchQueue>(inactive: true).Where(queue => queue.Kind == kind)
            .MaxBy(queue => queue.HasSelectedEntry);
        if (queue is null) home.SayMissing($"The {kind} queue");
        else if (!queue.HasSelectedEntry) home.ShowToast("Choose an entry first.");
        else
        {
            home.HideToastInstant();
            Open();
            queue.StartSelectedEntry();
        }
    }

    public void Open()
    {
        home.Objects.Find("MatchmakingOverlay")?.Switch(false);
        home.Objects.Find(HomeNames.MatchFlow)?.Switch(false);
        // Kept if already set, so a second Open during the same flow doesn't lose the first way
        // back.
        returnPanel ??= home.Objects.FirstActive(ReturnCandidates);
        isOpen = true;
        if (LudoMivelAAAMatchFlowSceneRuntime.EnsureLoaded() is { } panel)
        {
            waiting?.Stop();
            Activate(panel);
        }
        else if (waiting is not { Done: false }) waiting = home.Run(OpenWhenReady());
    }

    /// <summary>The presenter calls back while it is hidden; that call is ignored.</summary>
    public void Close(bool cancel = false, bool hidePresenter = true, bool toLobby = false)
    {
        // The board would open over whatever the player went back to.
        if (cancel && Find.All<IMatchQueue>(inactive: true).Exists(queue => queue.IsTooLateToCancel)) return;
        waiting?.Stop();
        // Presenting a panel or the lobby below can also lead back here, and the flag stays set
        // until that is done.
        if (closing) return;
        // What ends after its sheet was left leads nowhere, whatever page is open by then.
        var (back, leads) = (toLobby ? null : returnPanel.OrNull(), toLobby || isOpen);
        (closing, returnPanel) = (true, null);
        try
        {
            if (cancel) Find.All<IMatchQueue>(inactive: true).ForEach(queue => queue.Leave());
            if (hidePresenter) LudoMivelAAAMatchFlowPresenter.Hide();
        }
        finally
        {
            // In the finally block, so the sheet goes and scrolling returns even if a queue or the
            // presenter throws.
            LudoMivelAAAMatchFlowSceneRuntime.FindPanel()?.Switch(false);
            SetChrome(false);
            if (back is not null) home.Panels.Present(back);
            else if (leads) home.ShowLobby();
            (closing, isOpen, returnPanel) = (false, false, null);
        }
    }

    public void SetChrome(bool entered)
    {
        IsChromeEntered = entered;
        // Earlier locks are undone before new ones are taken. Only scroll views enabled at that
        // moment are noted, so one that was already off is not switched on when the chrome leaves.
        foreach (var scroll in locked) scroll.OrNull()?.Enabled = true;
        locked.Clear();
        if (entered) locked.AddRange(home.Node.AllBelow<ScrollView>().Where(scroll => scroll.Enabled));
        foreach (var scroll in locked) (scroll.Enabled, scroll.Velocity) = (false, Vector2.Zero);
        home.Layers.GiveInput();
    }

    IEnumerator OpenWhenReady()
    {
        for (var deadline = App.Clock.RealTime + LongestWait; App.Clock.RealTime < deadline;)
        {
            // Waits before each look, since Open has just found the panel not ready.
            yield return null;
            if (LudoMivelAAAMatchFlowSceneRuntime.FindPanel() is not { } panel) continue;
            Activate(panel);
            yield break;
        }
        returnPanel = null;
        Log.Warning("[MatchFlowAuthority] Direct MatchFlowScene panel did not become ready within 2.5s.");
    }

    void Activate(Node panel)
    {
        panel.GetOrAdd<LudoMivelAAAMatchFlowPanelController>();
        LudoMivelAAAMatchFlowSceneRuntime.BringToFront(panel);
        // Each parent must be active as well, or the panel would stay unseen.
        for (var host = panel.Parent; host is not null; host = host.Parent) host.Active = true;
        panel.Switch(true);
        // Noted as the current sheet so that HomePanels closes it like any other, and IsUp
        // recognises it.
        home.Panels.CurrentSheet = panel;
        home.Layers.SetHomeLobbyVisible(false);
        // The node is stored in the same call, so its buttons are wired only when a different
        // panel node arrives.
        if (wired != panel) PanelChrome.WireRuntimePanelChrome(home, wired = panel, HomeNames.MatchFlow);
        SetChrome(true);
    }
}
