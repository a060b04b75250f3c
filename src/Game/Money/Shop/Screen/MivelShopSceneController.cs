/*
 * Ties the shop's panel to the route navigation: it finds the scene's parts, opens and hides the
 * shop, restores its scroll position and decides who takes a back tap. The base class drives it
 * through the overrides, with CanShow gathering the parts that the later steps rely on. The
 * lifecycle runs from Dormant through Configuring to Ready, and unloading moves it to Closing.
 * While the binder holds the player, closing is refused and the back button is disabled.
 */
namespace LudoMivel.Game;

/// <summary>What the navigator talks to in the shop, which a running purchase holds open.</summary>
[Single]
public sealed class MivelShopSceneController()
    : RouteSceneController<LudoMivelAAAMivelShopPanelController, LudoMivelMivelShopSceneState>("MivelShop"),
        IMivelShopScene
{
    /// <summary>
    /// In order of preference: FindParts takes the first of these that the panel has.
    /// </summary>
    internal static readonly string[] BackButtons =
        ["MivelShopHighVisPanelClosePanelButton", "MivelShopPanelClosePanelButton", "MivelShopHighVisPanelBackButton"];

    /// <summary>
    /// Stays null until every required part is found; the history button and the scroll view may be
    /// missing.
    /// </summary>
    Parts? parts;
    /// <summary>
    /// Compared by order as well as by equality, so Closing and Destroyed must stay the last values
    /// of the enum.
    /// </summary>
    LifecycleState lifecycle;
    bool referenceErrorLogged;

    /// <summary>Ready is both the shop on show and the one hidden in the cache.</summary>
    public enum LifecycleState { Dormant, Configuring, Ready, Closing, Destroyed }

    sealed record Parts(Canvas Canvas, FadeGroup Root, Graphic Blocker, MivelShopLocalPanelHost Host,
        LudoMivelAAAMivelShopPanelBackendBinder Binder, Button Back, Button? History, ScrollView? Scroll);

    public bool IsReady => lifecycle == LifecycleState.Ready;

    /// <summary>Offered: whether a pack is being bought.</summary>
    public bool IsPurchaseInProgress => parts?.Binder.IsBuying == true;

    protected override string PanelName => LudoMivelAAAMivelShopPanelLocator.HighVisPanelName;

    protected override bool OwnsHeader => false;

    /// <summary>
    /// A search that failed on waking is repeated here, until the parts are found. From Closing on
    /// the shop can't be shown.
    /// </summary>
    protected override bool CanShow => lifecycle < LifecycleState.Closing && (parts ??= FindParts()) is not null;

    LudoMivelAAAHomeController? Lobby => Home as LudoMivelAAAHomeController;

    public bool FocusMivelShop(LudoMivelMivelShopSceneState state, float tapTime) => Focus(state, tapTime);

    public void HideMivelShopForCache() => HideForCache();

    public bool TryHandleMivelShopBack() => TryHandleBack();

    public bool TryCloseMivelShopChildUi() => Lobby?.TryCloseMivelShopChildUi() == true;

    public override void OpenHistory() => Lobby?.OpenTransactionHistory();

    public override void PrepareForUnload()
    {
        // A repeated call does nothing, nor does one during a purchase that holds the player; no
        // message is shown here.
        if (lifecycle >= LifecycleState.Closing || !CanCloseMivelShop(notifyPlayer: false)) return;
        lifecycle = LifecycleState.Closing;
        base.PrepareForUnload();
        Panel?.PrepareForMivelShopSceneClose();
        parts?.Back.Clicked.Remove(HandleHeaderBack);
        parts?.History?.Clicked.Remove(OpenHistory);
    }

    public bool CanCloseMivelShop(bool notifyPlayer)
    {
        // Without parts there is no binder to hold the player, so closing is allowed.
        if (parts?.Binder.HoldsPlayer != true) return true;
        if (notifyPlayer) HomeLobby.Tell(ShopWords.PleaseWait);
        return false;
    }

    protected override int OrderFor(LudoMivelMivelShopSceneState state) => CanvasOrders.MivelShop;

    protected override void PrimePanel(
        LudoMivelAAAMivelShopPanelController panel, LudoMivelMivelShopSceneState state) =>
        panel.ConfigureForBakedMivelShopScene(Lobby, state);

    protected override void InitializePanel(
        LudoMivelAAAMivelShopPanelController panel, LudoMivelMivelShopSceneState state)
    {
        lifecycle = LifecycleState.Configuring;
        var (canvas, root, blocker, host, _, back, history, _) = parts!;
        // The order matters: the host is moved to the end after the root, so that where they share
        // a parent the sheets come after the page.
        blocker.Node.MoveFirst();
        root.Node.MoveLast();
        host.Node.MoveLast();
        canvas.Get<HitTester>()?.Enabled = true;
        LudoMivelEventSystemUtility.EnsureSingle("EventSystem");
        // Named methods rather than lambdas, so that PrepareForUnload can remove the same
        // handlers.
        back.Clicked.AddOnce(HandleHeaderBack);
        history?.Clicked.AddOnce(OpenHistory);
        lifecycle = LifecycleState.Ready;
    }

    protected override void OpenPanel(
        LudoMivelAAAMivelShopPanelController panel, LudoMivelMivelShopSceneState state, bool hierarchyPrepared)
    {
        // The panel gets the lobby and state before it is told that it has opened; input comes on
        // after that, and the scroll position is set last.
        panel.ConfigureForBakedMivelShopScene(Lobby, state);
        panel.OnMivelShopSceneOpened();
        SetSceneInputEnabled(true);
        panel.Get<LudoMivelAAAMivelShopPanelMotion>()?.Replay();
        RestoreScroll();
    }

    protected override void RepairPanelLayout(LudoMivelAAAMivelShopPanelController panel) => RestoreScroll();

    /// <summary>Every visit reads the shop anew: the balance decides between buying and topping up.</summary>
    protected override void RefreshPanelData(LudoMivelAAAMivelShopPanelController panel) =>
        parts!.Binder.RefreshForMivelShopScene(WhileHere(() => OpenRequestedPurchaseReview(panel)));

    protected override void PreparePanelForClose(LudoMivelAAAMivelShopPanelController panel)
    {
        // The sheets are closed here, so a shop that is shown again starts without them.
        parts?.Host.CloseAll();
        SetSceneInputEnabled(false);
    }

    /// <summary>
    /// The first to take the tap ends the chain: a closing shop swallows it, then come the lobby's
    /// child UI, the top sheet and the panel itself.
    /// </summary>
    protected override bool PanelTakesBack(LudoMivelAAAMivelShopPanelController panel) =>
        lifecycle >= LifecycleState.Closing || TryCloseMivelShopChildUi() || parts?.Host.TryHandleBack() == true
        || panel.TryHandleMivelShopSceneBack();

    protected override LudoMivelMivelShopSceneState CapturePanel(LudoMivelAAAMivelShopPanelController panel)
    {
        // The parent route comes from the restored state, replacing whatever the panel captured.
        var state = panel.CaptureMivelShopSceneState() with { ParentRoute = RestoredState.ParentRoute };
        // The position is marked as present only when there is a scroll view to read it from.
        return parts?.Scroll is { } scroll
            ? state with { ScrollPosition = scroll.VerticalPosition, HasScrollPosition = true } : state;
    }

    protected override void CloseRoute(LudoMivelSceneNavigator navigator) => navigator.CloseMivelShop();

    protected override void OnWake()
    {
        base.OnWake();
        parts = FindParts();
        // Input stays off until OpenPanel turns it on.
        SetSceneInputEnabled(false);
    }

    protected override void OnUpdate()
    {
        if (parts is not { Canvas.Enabled: true }) return;
        // Set anew each frame, so the button follows the start and end of a purchase without an
        // event.
        parts.Back.Interactable = IsReady && !parts.Binder.HoldsPlayer;
        // Who has opened another sheet meanwhile has gone on.
        if (RestoredState.ReopenPurchaseReview && parts.Host.HasOpenPanel) ForgetRequestedReview();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        lifecycle = LifecycleState.Destroyed;
    }

    void HandleHeaderBack() => TryHandleBack();

    Parts? FindParts()
    {
        var (canvas, root) = (Named<Canvas>("MivelShopCanvas"), Named<FadeGroup>("MivelShopRoot"));
        var (blocker, host) =
            (Named<Graphic>("MivelShopInputBlocker"), Named<MivelShopLocalPanelHost>("MivelShopLocalPanelHost"));
        var (panel, binder) = (Panel?.Node, Panel?.Get<LudoMivelAAAMivelShopPanelBackendBinder>());
        var back = BackButtons.Select(name => panel?.Maybe<Button>(name)).FirstOrDefault(button => button is not null);
        // The binder was read from the panel, so a binder that is present proves the panel is too.
        if (canvas != null && root != null && blocker != null && host != null && binder != null && back != null)
            return new(canvas, root, blocker, host, binder, back, panel!.Maybe<Button>("MivelShopHistoryButton"),
                panel!.GetBelow<ScrollView>(inactive: true));
        // CanShow may search again and again, so the error is logged once.
        if (!referenceErrorLogged)
            Log.Error($"[MivelShopScene] Missing required references. canvas={canvas != null} root={root != null} "
                + $"blocker={blocker != null} localHost={host != null} panel={panel != null} binder={binder != null} "
                + $"back={back != null}");
        referenceErrorLogged = true;
        return null;
    }

    T? Named<T>(string name) where T : Component => Find.In(Node.Scene!, name)?.Get<T>();

    /// <summary>
    /// The root and the blocker are switched together; without parts nothing happens.
    /// </summary>
    void SetSceneInputEnabled(bool enabled)
    {
        if (parts is null) return;
        parts.Root.SetShown(enabled);
        parts.Blocker.Node.Active = parts.Blocker.TakesHits = enabled;
    }

    void RestoreScroll()
    {
        // A saved position is forced into 0 to 1, so 1.3 becomes 1. Without one the scroll view is
        // left where it is.
        if (RestoredState.HasScrollPosition)
            parts!.Scroll?.VerticalPosition = Math.Clamp(RestoredState.ScrollPosition, 0, 1);
    }

    void ForgetRequestedReview() => RestoredState = RestoredState with { ReopenPurchaseReview = false };

    void OpenRequestedPurchaseReview(LudoMivelAAAMivelShopPanelController panel)
    {
        if (!RestoredState.ReopenPurchaseReview || RestoredState.SelectedPackId.IsBlank()) return;
        // Cleared before opening, so that the next refresh doesn't open the sheet again. The pack
        // id survives, as only the flag is changed.
        ForgetRequestedReview();
        if (panel.Get<LudoMivelMivelShopFreshViewController>() is { } view)
            view.OpenPurchase(RestoredState.SelectedPackId);
        else Log.Warning("[MivelShop] Cannot resume purchase review because FreshViewController is missing.");
    }
}
