namespace LudoMivel.Game;

/// <summary>
/// What the navigator talks to: shows and hides the services, and keeps their tab, method and scroll.
/// </summary>
[Single, Order(10840)]
public sealed class MivelPaySceneController : Component, IRouteScene<LudoMivelMivelPaySceneState>
{
    LudoMivelSceneNavigator? navigator;
    LudoMivelMivelPaySceneState state = new();
    Routine? refreshRoutine;
    bool initialized;

    Node Root => Node.FindBelow("MivelPayRoot")!;

    LudoMivelMivelPayPanelController Page => field ??= Node.GetBelow<LudoMivelMivelPayPanelController>(inactive: true)!;

    public bool Initialize(LudoMivelSceneNavigator navigator, HomeLobby home, LudoMivelMivelPaySceneState state,
        float tapTime)
    {
        this.navigator = navigator;
        return FocusMivelPay(state, tapTime);
    }

    public void PreloadForCache(LudoMivelSceneNavigator navigator, HomeLobby home, LudoMivelMivelPaySceneState state)
    {
        (this.navigator, this.state, initialized) = (navigator, state, true);
        HideMivelPayForCache();
    }

    public bool FocusMivelPay(LudoMivelMivelPaySceneState state, float tapTime)
    {
        var (canvas, wasTab) = (Get<Canvas>()!, Page.Tabs.ActiveTab);
        (this.state, initialized, Root.Active) = (state, true, true);
        (canvas.HasOwnOrder, canvas.Order) = (true,
            state.ParentRoute == LudoMivelMivelPayParentRoute.Wallet ? CanvasOrders.MivelPayOverWallet
                : CanvasOrders.Route);
        LudoMivelAdditiveSceneCacheVisibility.ApplyFocusShow(canvas, Root.Get<FadeGroup>(), Root);
        Page.OnMivelPaySceneOpened(state);
        if (state.ScrollPosition > 0 && Page.Tabs.ActiveTab == wasTab)
            Page.Tabs.ActiveScroll?.VerticalPosition = Math.Min(state.ScrollPosition, 1);
        Stop(refreshRoutine);
        refreshRoutine = Run(Page.RefreshMivelPayDataDeferred());
        LudoMivelDirectPaymentController.EnsureInstance().ResumeQuietPollingIfPending();
        return true;
    }

    public void HideMivelPayForCache()
    {
        Stop(refreshRoutine);
        Page.Get<LudoMivelAAAMivelPayReviewModalController>()?.Hide();
        Page.Get<LudoMivelReloadlyGiftCardPanelController>()?.CloseCodeReveal();
        LudoMivelAdditiveSceneCacheVisibility.ApplyCachedHide(Get<Canvas>(), null);
    }

    public void PrepareForUnload() => HideMivelPayForCache();

    public LudoMivelMivelPaySceneState CaptureState() =>
        Page.CaptureMivelPaySceneState(state) with { ScrollPosition = Page.Tabs.ActiveScroll?.VerticalPosition ?? 0 };

    public bool TryHandleMivelPayBack() => Page.Tabs.TryHandleBack();

    public void RequestClose() => navigator.OrNull()?.CloseMivelPay();

    bool IRouteScene<LudoMivelMivelPaySceneState>.Focus(LudoMivelMivelPaySceneState state, float tapTime) =>
        FocusMivelPay(state, tapTime);

    void IRouteScene.HideForCache() => HideMivelPayForCache();

    bool IRouteScene.TryHandleBack() => TryHandleMivelPayBack();

    protected override void OnWake() => Page.InitializeForMivelPayScene();

    protected override void OnStart() => Run(ShowIfAlone());

    IEnumerator ShowIfAlone()
    {
        yield return null;
        if (initialized || LudoMivelSceneNavigator.Active is not null) yield break;
        Stage.InputIfMissing();
        FocusMivelPay(new(), 0);
    }
}
