namespace LudoMivel.Game;

/// <summary>What the navigator talks to: hands the scene's moments on to the wallet, and decides on Back.</summary>
public sealed class WalletSceneController()
    : RouteSceneController<LudoMivelAAAWalletPanelController, LudoMivelWalletSceneState>("Wallet"), IWalletScene
{
    static readonly string[] MoneyEntries = ["DepositReferencePage", "WithdrawReferencePage"];

    static readonly HomePanelId[] OwnPanels =
        [HomePanelId.MivelPay, HomePanelId.MivelShop, HomePanelId.History, HomePanelId.Deposit, HomePanelId.Withdraw];

    LudoMivelAAAHomeController? Lobby => Home as LudoMivelAAAHomeController;

    LudoMivelWalletPanelBackendBinder? Balances => Panel?.Get<LudoMivelWalletPanelBackendBinder>();

    LudoMivelAAAWalletFunctionalController? Functional => Panel?.Get<LudoMivelAAAWalletFunctionalController>();

    LudoMivelAAAWalletV3Controller? Screen => Panel?.Get<LudoMivelAAAWalletV3Controller>();

    Node? Overlays => Node.MaybeBelow("WalletOverlayRoot");

    public string? MoneyPage =>
        Panel is { } panel && ShowsMoneyEntry(panel.Node) ? panel.CaptureWalletSceneState().ActiveTab : null;

    /// <summary>The deposit and the withdraw page lead straight home, not to the overview.</summary>
    public static bool ShowsMoneyEntry(Node? panel) =>
        Array.Exists(MoneyEntries, name => panel?.MaybeBelow(name) is { IsActive: true });

    public override void PrepareForUnload()
    {
        base.PrepareForUnload();
        Panel?.PrepareForWalletSceneClose();
        Balances?.PrepareForWalletSceneClose();
    }

    public void ApplyDepositOffer(int offerId, string minDeposit, string currencyCode) =>
        Panel?.ShowDepositOffer(minDeposit, currencyCode);

    public bool TryHandleWalletBack() => TryHandleBack();

    public void ReturnToHomeFromMoneyEntry() => RequestClose();

    public override void RequestClose()
    {
        if (Screen?.TryBlockSceneClose() != true) base.RequestClose();
    }

    public override void OpenHistory() => Lobby?.OpenTransactionHistory();

    protected override void InitializePanel(LudoMivelAAAWalletPanelController panel, LudoMivelWalletSceneState state)
    {
        var page = panel.Node;
        panel.InitializeForWalletScene(Lobby, state);
        Balances?.InitializeForWalletScene(page.Maybe<Label>("BalanceValue"),
            page.Maybe<Label>("WalletPlayBalanceValue"), page.Maybe<Label>("WalletWithdrawableBalanceValue"),
            page.Maybe<Label>("WalletMivelCoinBalanceValue"), page.MaybeBelow("WalletPendingList"));
        Functional?.RefreshSelectedVisuals();
        Screen?.InitializeForWalletScene();
        LudoMivelAAAWalletPanelLayoutUtility.RestOlderLayout(page);
    }

    protected override void OpenPanel(
        LudoMivelAAAWalletPanelController panel, LudoMivelWalletSceneState state, bool hierarchyPrepared)
    {
        Overlays?.Active = true;
        if (hierarchyPrepared)
        {
            panel.ApplyWalletSceneTabIfChanged(state);
            Functional?.RefreshSelectedVisuals();
            Balances?.ApplyCachedWalletForWalletScene();
            Screen?.OnWalletSceneFocused();
        }
        else panel.OnWalletSceneOpened(state);
        if (state.HasScrollPosition || !hierarchyPrepared)
            MainScroll(panel)?.VerticalPosition =
                state.HasScrollPosition ? Math.Clamp(state.ScrollPosition, 0, 1) : 1;
    }

    protected override void RefreshPanelData(LudoMivelAAAWalletPanelController panel)
    {
        Balances?.ApplyCachedWalletForWalletScene();
        Balances?.RefreshForWalletScene(null);
    }

    protected override void PreparePanelForClose(LudoMivelAAAWalletPanelController panel)
    {
        Screen?.PrepareForWalletSceneClose();
        Overlays?.Active = false;
    }

    protected override bool PanelTakesBack(LudoMivelAAAWalletPanelController panel) =>
        Screen?.TryHandleBack() == true || TryCloseOwnPanel()
        || (!ShowsMoneyEntry(panel.Node) && panel.TryHandleWalletSceneBack());

    /// <summary>A money page is not kept: it leads home, so the overview could never be reached again.</summary>
    protected override LudoMivelWalletSceneState CapturePanel(LudoMivelAAAWalletPanelController panel)
    {
        var state = panel.CaptureWalletSceneState();
        if (ShowsMoneyEntry(panel.Node))
            state = state with { ActiveTab = LudoMivelAAAWalletPanelController.TabOverview };
        return MainScroll(panel) is { } scroll
            ? state with { ScrollPosition = scroll.VerticalPosition, HasScrollPosition = true }
            : state;
    }

    protected override void CloseRoute(LudoMivelSceneNavigator navigator) => navigator.CloseWallet();

    static ScrollView? MainScroll(Component panel) => panel.Node.GetBelow<ScrollView>(inactive: true);

    bool TryCloseOwnPanel()
    {
        var loader = Lobby?.Node.GetBelow<HomePanelLoader>(inactive: true)
            ?? Find.First<HomePanelLoader>(inactive: true);
        if (loader is null || OwnPanels.Where(loader.IsOpen).ToArray() is not [var open, ..]) return false;
        loader.ClosePanel(open);
        return true;
    }
}
