using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

/// <summary>What the navigator talks to: hands the scene's moments on to the wallet, and decides on Back.</summary>
public sealed class WalletSceneController : Component, IWalletScene
{
    static readonly Color Backdrop = Color.Hex("#070706");
    static readonly string[] MoneyEntries = ["DepositReferencePage", "WithdrawReferencePage"];

    static readonly HomePanelId[] OwnPanels =
        [HomePanelId.MivelPay, HomePanelId.MivelShop, HomePanelId.History, HomePanelId.Deposit, HomePanelId.Withdraw];

    Canvas? walletCanvas;
    Node? walletRoot, overlayRoot;
    LudoMivelAAAWalletPanelController? walletPanel;
    ScrollView? mainScroll;
    Button? backButton, historyButton;
    LudoMivelSceneNavigator? navigator;
    LudoMivelAAAHomeController? home;
    LudoMivelWalletSceneState restoredState = new();
    int generation;
    bool initialized, hierarchyWarmed;

    LudoMivelWalletPanelBackendBinder? Balances => walletPanel?.Get<LudoMivelWalletPanelBackendBinder>();

    LudoMivelAAAWalletFunctionalController? Functional => walletPanel?.Get<LudoMivelAAAWalletFunctionalController>();

    LudoMivelAAAWalletV3Controller? Screen => walletPanel?.Get<LudoMivelAAAWalletV3Controller>();

    /// <summary>The deposit and the withdraw page lead straight home, not to the overview.</summary>
    public static bool ShowsMoneyEntry(Node? panel) =>
        Array.Exists(MoneyEntries, name => panel?.MaybeBelow(name) is { IsActive: true });

    public bool Initialize(LudoMivelSceneNavigator navigator, HomeLobby home, LudoMivelWalletSceneState state,
        float tapTime)
    {
        Open(navigator, home, state);
        return true;
    }

    public void PreloadForCache(LudoMivelSceneNavigator navigator, HomeLobby home, LudoMivelWalletSceneState state)
    {
        Prepare(navigator, home, state);
        HideWalletForCache();
    }

    public void FocusWallet(LudoMivelWalletSceneState state, float tapTime)
    {
        restoredState = state;
        generation++;
        var wasWarmed = hierarchyWarmed;
        if (!wasWarmed) Furnish();
        Warm();
        overlayRoot?.Active = true;
        if (wasWarmed) walletPanel?.ApplyWalletSceneTabIfChanged(state);
        else walletPanel?.OnWalletSceneOpened(state);
        Functional?.RefreshSelectedVisuals();
        if (!wasWarmed) Screen?.InitializeForWalletScene();
        Balances?.ApplyCachedWalletForWalletScene();
        Screen?.OnWalletSceneFocused();
        LudoMivelAdditiveSceneCacheVisibility.ApplyFocusShow(walletCanvas, walletRoot?.Get<FadeGroup>(), walletRoot);
        if (state.HasScrollPosition) ScrollTo(state.ScrollPosition);
        Run(FirstFrames(generation));
    }

    public void HideWalletForCache()
    {
        generation++;
        Screen?.PrepareForWalletSceneClose();
        overlayRoot?.Active = false;
        LudoMivelAdditiveSceneCacheVisibility.ApplyCachedHide(walletCanvas, null);
        if (!hierarchyWarmed) walletRoot?.Active = false;
    }

    /// <summary>A money page is not kept: it leads home, so the overview could never be reached again.</summary>
    public LudoMivelWalletSceneState CaptureState()
    {
        var state = walletPanel?.CaptureWalletSceneState() ?? restoredState;
        if (ShowsMoneyEntry(walletPanel?.Node))
            state = state with { ActiveTab = LudoMivelAAAWalletPanelController.TabOverview };
        return mainScroll is null
            ? state
            : state with { ScrollPosition = mainScroll.VerticalPosition, HasScrollPosition = true };
    }

    public void PrepareForUnload()
    {
        hierarchyWarmed = false;
        generation++;
        walletPanel?.PrepareForWalletSceneClose();
        Balances?.PrepareForWalletSceneClose();
        Screen?.PrepareForWalletSceneClose();
        backButton?.Clicked.Remove(RequestClose);
        historyButton?.Clicked.Remove(OpenHistory);
    }

    public void ApplyDepositOffer(int offerId, string minDeposit, string currencyCode) =>
        walletPanel?.ShowDepositOffer(minDeposit, currencyCode);

    public bool TryHandleWalletBack()
    {
        if (Screen?.TryHandleBack() == true || TryCloseOwnPanel()) return true;
        if (ShowsMoneyEntry(walletPanel?.Node) || walletPanel?.TryHandleWalletSceneBack() != true) RequestClose();
        return true;
    }

    public void ReturnToHomeFromMoneyEntry() => RequestClose();

    public void RequestClose()
    {
        if (Screen?.TryBlockSceneClose() != true) navigator.OrNull()?.CloseWallet();
    }

    public void OpenHistory() => home.OrNull()?.OpenTransactionHistory();

    bool IRouteScene<LudoMivelWalletSceneState>.Focus(LudoMivelWalletSceneState state, float tapTime)
    {
        FocusWallet(state, tapTime);
        return true;
    }

    void IRouteScene.HideForCache() => HideWalletForCache();

    bool IRouteScene.TryHandleBack() => TryHandleWalletBack();

    protected override void OnWake()
    {
        AutoWire();
        if (!initialized) walletRoot?.Active = false;
    }

    protected override void OnEnable() => Run(ShowIfAlone());

    /// <summary>Opened by itself, the scene has no navigator that would show it.</summary>
    IEnumerator ShowIfAlone()
    {
        yield return null;
        if (initialized || LudoMivelSceneNavigator.Active is not null) yield break;
        if (walletRoot is null)
        {
            Log.Error("[WalletSceneNav] Standalone preview cannot show Wallet because WalletRoot was not found.");
            yield break;
        }
        Stage.InputIfMissing();
        Open(null, null, new());
    }

    void Open(LudoMivelSceneNavigator? opener, HomeLobby? lobby, LudoMivelWalletSceneState state)
    {
        Prepare(opener, lobby, state);
        walletCanvas?.Enabled = true;
        walletPanel?.OnWalletSceneOpened(state);
        ScrollTo(state.HasScrollPosition ? state.ScrollPosition : 1);
        Run(FirstFrames(generation));
    }

    void Prepare(LudoMivelSceneNavigator? opener, HomeLobby? lobby, LudoMivelWalletSceneState state)
    {
        (navigator, home, restoredState, initialized) = (opener, lobby as LudoMivelAAAHomeController, state, true);
        generation++;
        AutoWire();
        Warm();
        ConfigureBakedWalletInstance();
        Furnish();
    }

    void Warm()
    {
        walletRoot?.Active = true;
        hierarchyWarmed = true;
    }

    void AutoWire()
    {
        walletCanvas ??= Node.GetBelow<Canvas>(inactive: true) ?? Named("WalletCanvas")?.Get<Canvas>();
        walletRoot ??= Named("WalletRoot");
        overlayRoot ??= Node.MaybeBelow("WalletOverlayRoot");
        walletPanel ??= Node.GetBelow<LudoMivelAAAWalletPanelController>(inactive: true)
            ?? Named("WalletPanel")?.Get<LudoMivelAAAWalletPanelController>();
        if (walletPanel?.Node is not { } panel) return;
        backButton ??= panel.Maybe<Button>("WalletPanelBackButton");
        historyButton ??= panel.Maybe<Button>("WalletPanelHistoryButton")
            ?? panel.Maybe<Button>("WalletListHistoryButton");
        mainScroll ??= panel.GetBelow<ScrollView>(inactive: true);
    }

    Node? Named(string name) => Node.MaybeBelow(name) ?? Find.In(Node.Scene!, name);

    void ConfigureBakedWalletInstance()
    {
        if (walletPanel?.Node is not { } panel) return;
        walletPanel.InitializeForWalletScene(home, restoredState);
        Balances?.InitializeForWalletScene(panel.Maybe<Label>("BalanceValue"),
            panel.Maybe<Label>("WalletPlayBalanceValue"), panel.Maybe<Label>("WalletWithdrawableBalanceValue"),
            panel.Maybe<Label>("WalletMivelCoinBalanceValue"), panel.MaybeBelow("WalletPendingList"));
        Functional?.RefreshSelectedVisuals();
        Screen?.InitializeForWalletScene();
        panel.Get<LudoMivelAAAWalletPanelLayoutDriver>()?.ConfigureBakedWalletSceneMode(true);
    }

    /// <summary>The frame over the lobby, the ground that hides it, and the scene's two buttons.</summary>
    void Furnish()
    {
        if (walletCanvas is not null)
        {
            (walletCanvas.Order, walletCanvas.HasOwnOrder) = (CanvasOrders.Route, true);
            if (!walletCanvas.IsRoot) LudoMivelAAAWalletPanelLayoutUtility.StretchFull(walletCanvas.Box);
        }
        var parent = walletRoot ?? walletCanvas?.Node ?? Node;
        var ground = Named("WalletSceneBackground") ?? parent.Item("WalletSceneBackground");
        ground.SetParent(parent);
        ground.MoveFirst();
        var picture = ground.GetOrAdd<Picture>();
        (ground.Active, picture.Color, picture.TakesHits) = (true, Backdrop, false);
        foreach (var node in (Node?[])[walletRoot, walletPanel?.Node, ground])
            if (node is not null) LudoMivelAAAWalletPanelLayoutUtility.StretchFull(node.Box);

        backButton?.Clicked.AddOnce(RequestClose);
        // In place of the panel's own handler, or one tap would open the history twice.
        historyButton.Wire(OpenHistory);
    }

    void ScrollTo(float position) => mainScroll?.VerticalPosition = Math.Clamp(position, 0, 1);

    IEnumerator FirstFrames(int started)
    {
        yield return null;
        if (started != generation) yield break;
        LudoMivelAdditiveSceneCacheVisibility.ForceRebuildLayout(walletRoot ?? walletCanvas?.Node);
        yield return null;
        if (started != generation) yield break;
        Balances?.ApplyCachedWalletForWalletScene();
        Balances?.RefreshForWalletScene(null);
    }

    bool TryCloseOwnPanel()
    {
        var loader = home.OrNull()?.Node.GetBelow<HomePanelLoader>(inactive: true)
            ?? Find.First<HomePanelLoader>(inactive: true);
        if (loader is null || OwnPanels.Where(loader.IsOpen).ToArray() is not [var open, ..]) return false;
        loader.ClosePanel(open);
        return true;
    }
}
