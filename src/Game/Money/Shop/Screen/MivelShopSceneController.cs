namespace LudoMivel.Game;

/// <summary>What the navigator talks to: shows and hides the shop, applies each request, and decides on Back.</summary>
[Single]
public sealed class MivelShopSceneController : Component, IMivelShopScene
{
    internal static readonly string[] BackButtons =
        ["MivelShopHighVisPanelClosePanelButton", "MivelShopPanelClosePanelButton", "MivelShopHighVisPanelBackButton"];

    Parts? parts;
    LudoMivelSceneNavigator? navigator;
    LudoMivelAAAHomeController? home;
    LudoMivelMivelShopSceneState restoredState = new();
    LifecycleState lifecycle;
    int generation;
    bool referenceErrorLogged;

    /// <summary>Ready is both the shop on show and the one hidden in the cache.</summary>
    public enum LifecycleState { Dormant, Configuring, Ready, Closing, Destroyed }

    sealed record Parts(Canvas Canvas, FadeGroup Root, Graphic Blocker, MivelShopLocalPanelHost Host,
        LudoMivelAAAMivelShopPanelController Panel, LudoMivelAAAMivelShopPanelBackendBinder Binder, Button Back)
    {
        public Button? History => Panel.Node.Maybe<Button>("MivelShopHistoryButton");

        public ScrollView? Scroll => Panel.Node.GetBelow<ScrollView>(inactive: true);
    }

    public bool IsReady => lifecycle == LifecycleState.Ready;

    /// <summary>Offered: whether a pack is being bought.</summary>
    public bool IsPurchaseInProgress => parts?.Binder.IsBuying == true;

    public bool Initialize(LudoMivelSceneNavigator? opener, HomeLobby? lobby, LudoMivelMivelShopSceneState state,
        float tapTime)
    {
        if (Configure(opener, lobby, state) is not { } shop) return false;
        generation++;
        shop.Panel.OnMivelShopSceneOpened();
        SetSceneInputEnabled(true);
        LudoMivelAdditiveSceneCacheVisibility.ApplyFocusShow(shop.Canvas, shop.Root, shop.Root.Node);
        shop.Panel.Get<LudoMivelAAAMivelShopPanelMotion>()?.Replay();
        RestoreScroll();
        Run(FirstFrames(shop, generation));
        return true;
    }

    public void PreloadForCache(LudoMivelSceneNavigator opener, HomeLobby lobby, LudoMivelMivelShopSceneState state)
    {
        if (Configure(opener, lobby, state) is not null) HideMivelShopForCache();
    }

    public bool FocusMivelShop(LudoMivelMivelShopSceneState state, float tapTime) =>
        Initialize(navigator, home, state, tapTime);

    public void HideMivelShopForCache()
    {
        if (parts is null || lifecycle == LifecycleState.Destroyed) return;
        generation++;
        parts.Host.CloseAll();
        SetSceneInputEnabled(false);
        LudoMivelAdditiveSceneCacheVisibility.ApplyCachedHide(parts.Canvas, parts.Root, dimRootGroup: true);
        if (!IsReady) parts.Root.Node.Active = false;
    }

    public LudoMivelMivelShopSceneState CaptureState()
    {
        var state = (parts?.Panel.CaptureMivelShopSceneState() ?? restoredState)
            with
        { ParentRoute = restoredState.ParentRoute };
        return parts?.Scroll is { } scroll
            ? state with { ScrollPosition = scroll.VerticalPosition, HasScrollPosition = true } : state;
    }

    public void PrepareForUnload()
    {
        if (lifecycle >= LifecycleState.Closing || !CanCloseMivelShop(notifyPlayer: false)) return;
        (lifecycle, generation) = (LifecycleState.Closing, generation + 1);
        parts?.Host.CloseAll();
        parts?.Panel.PrepareForMivelShopSceneClose();
        parts?.Back.Clicked.Remove(RequestClose);
        parts?.History?.Clicked.Remove(OpenHistory);
        parts?.Root.SetShown(false);
    }

    public bool CanCloseMivelShop(bool notifyPlayer)
    {
        if (parts?.Binder.HoldsPlayer != true) return true;
        if (notifyPlayer) HomeLobby.Tell(ShopWords.PleaseWait);
        return false;
    }

    /// <summary>A shop that is hidden in the cache leaves Back to others.</summary>
    public bool TryHandleMivelShopBack()
    {
        if (lifecycle >= LifecycleState.Closing) return true;
        if (parts is not { Canvas.Enabled: true }) return false;
        if (!TryCloseMivelShopChildUi() && !parts.Host.TryHandleBack() && !parts.Panel.TryHandleMivelShopSceneBack())
            navigator.OrNull()?.CloseMivelShop();
        return true;
    }

    public bool TryCloseMivelShopChildUi() => home.OrNull()?.TryCloseMivelShopChildUi() == true;

    public void RequestClose() => TryHandleMivelShopBack();

    public void OpenHistory() => home.OrNull()?.OpenTransactionHistory();

    bool IRouteScene<LudoMivelMivelShopSceneState>.Focus(LudoMivelMivelShopSceneState state, float tapTime) =>
        FocusMivelShop(state, tapTime);

    void IRouteScene.HideForCache() => HideMivelShopForCache();

    bool IRouteScene.TryHandleBack() => TryHandleMivelShopBack();

    protected override void OnWake()
    {
        parts = FindParts();
        HideMivelShopForCache();
    }

    protected override void OnStart()
    {
        // Opened by itself, the scene has no navigator that would show it.
        if (lifecycle == LifecycleState.Dormant && LudoMivelSceneNavigator.Active is null)
            Initialize(null, null, new(), 0);
    }

    protected override void OnUpdate()
    {
        if (parts is { Canvas.Enabled: true }) parts.Back.Interactable = IsReady && !parts.Binder.HoldsPlayer;
    }

    protected override void OnDestroy() => (lifecycle, generation) = (LifecycleState.Destroyed, generation + 1);

    Parts? Configure(LudoMivelSceneNavigator? opener, HomeLobby? lobby, LudoMivelMivelShopSceneState state)
    {
        (navigator, home, restoredState) = (opener, lobby as LudoMivelAAAHomeController, state);
        if (lifecycle is not (LifecycleState.Dormant or LifecycleState.Ready)
            || (parts ??= FindParts()) is not { } shop)
            return null;
        lifecycle = LifecycleState.Configuring;
        (shop.Canvas.Order, shop.Canvas.HasOwnOrder, shop.Canvas.Box.Scale) =
            (CanvasOrders.MivelShop, true, Vector2.One);
        shop.Panel.ConfigureForBakedMivelShopScene(home, state);
        shop.Blocker.Node.MoveFirst();
        shop.Root.Node.MoveLast();
        shop.Host.Node.MoveLast();
        shop.Canvas.Get<HitTester>()?.Enabled = true;
        LudoMivelEventSystemUtility.EnsureSingle("EventSystem");
        shop.Root.Node.Active = true;
        shop.Back.Clicked.AddOnce(RequestClose);
        shop.History?.Clicked.AddOnce(OpenHistory);
        lifecycle = LifecycleState.Ready;
        return shop;
    }

    Parts? FindParts()
    {
        var panel = Named<LudoMivelAAAMivelShopPanelController>(LudoMivelAAAMivelShopPanelLocator.HighVisPanelName);
        var (canvas, root) = (Named<Canvas>("MivelShopCanvas"), Named<FadeGroup>("MivelShopRoot"));
        var (blocker, host) =
            (Named<Graphic>("MivelShopInputBlocker"), Named<MivelShopLocalPanelHost>("MivelShopLocalPanelHost"));
        var binder = panel?.Get<LudoMivelAAAMivelShopPanelBackendBinder>();
        var back =
            BackButtons.Select(name => panel?.Node.Maybe<Button>(name)).FirstOrDefault(button => button is not null);
        if (canvas != null && root != null && blocker != null && host != null && panel != null && binder != null
            && back != null)
            return new(canvas, root, blocker, host, panel, binder, back);
        if (!referenceErrorLogged)
            Log.Error($"[MivelShopScene] Missing required references. canvas={canvas != null} root={root != null} "
                + $"blocker={blocker != null} localHost={host != null} panel={panel != null} binder={binder != null} "
                + $"back={back != null}");
        referenceErrorLogged = true;
        return null;
    }

    T? Named<T>(string name) where T : Component => Find.In(Node.Scene!, name)?.Get<T>();

    void SetSceneInputEnabled(bool enabled)
    {
        parts!.Root.SetShown(enabled);
        parts.Blocker.Node.Active = parts.Blocker.TakesHits = enabled;
    }

    void RestoreScroll()
    {
        if (restoredState.HasScrollPosition)
            parts!.Scroll?.VerticalPosition = Math.Clamp(restoredState.ScrollPosition, 0, 1);
    }

    /// <summary>Every visit reads the shop anew: the balance decides between buying and topping up.</summary>
    IEnumerator FirstFrames(Parts shop, int started)
    {
        yield return null;
        if (started != generation) yield break;
        LudoMivelAdditiveSceneCacheVisibility.ForceRebuildLayout(shop.Root.Node);
        RestoreScroll();
        yield return null;
        if (started != generation) yield break;
        shop.Binder.RefreshForMivelShopScene(() =>
        {
            if (started == generation) OpenRequestedPurchaseReview(shop);
        });
    }

    void OpenRequestedPurchaseReview(Parts shop)
    {
        if (!restoredState.ReopenPurchaseReview || restoredState.SelectedPackId.IsBlank()) return;
        restoredState = restoredState with { ReopenPurchaseReview = false };
        if (shop.Panel.Get<LudoMivelMivelShopFreshViewController>() is { } view)
            view.OpenPurchase(restoredState.SelectedPackId);
        else Log.Warning("[MivelShop] Cannot resume purchase review because FreshViewController is missing.");
    }
}
