/*
 * Switches the wallet between its overview, deposit, withdraw and accounts pages. Tab buttons,
 * openers and the wallet scene come through ApplyTab, which shows the matching sub-panel, tells
 * the V3 controller which page is active and repaints the tabs. activeTab is the page in view,
 * tabBehind the one that back leads to, and tabApplied tells whether activeTab has been put on
 * screen since the last close. The header's back button first closes what lies over the page, then
 * steps through the tabs, then leaves the wallet.
 */
namespace LudoMivel.Game;

/// <summary>The wallet's four tabs, and the buttons that lead to them and away.</summary>
[Single]
public sealed class LudoMivelAAAWalletPanelController : Component, IOpenedPanel, ILudoMivelAAAPanelBackHandler
{
    public const string TabOverview = "overview", TabDeposit = "deposit", TabWithdraw = "withdraw";
    public const string TabAccounts = "accounts";

    /// <summary>
    /// Used to build node names such as "WalletDepositSubPanel" and "WalletTabDepositButton", so
    /// these words must match the layout.
    /// </summary>
    static readonly string[] Pages = ["Overview", "Deposit", "Withdraw", "Accounts"];

    string activeTab = TabOverview, tabBehind = TabOverview;
    LudoMivelAAAHomeController? home;
    bool bakedWalletSceneMode, wired, tabApplied;

    LudoMivelAAAWalletFunctionalController? Functional => Get<LudoMivelAAAWalletFunctionalController>();

    LudoMivelAAAWalletV3Controller? Screen => Get<LudoMivelAAAWalletV3Controller>();

    /// <summary>
    /// Keeps the controller once found and searches again, inactive ones included, when it is gone.
    /// </summary>
    LudoMivelAAAHomeController? Home => home = home.OrNull() ?? Find.First<LudoMivelAAAHomeController>(inactive: true);

    public void ShowTab(string? tab)
    {
        // An ordinary tab change makes back lead to the overview; ShowAccounts sets another target
        // afterwards.
        tabBehind = TabOverview;
        ApplyTab(tab, refreshLayout: true);
    }

    /// <summary>Back leads to the page from which they were asked for.</summary>
    public void ShowAccounts()
    {
        // Read before ShowTab, which overwrites activeTab and tabBehind. Opened from withdraw,
        // back leads to withdraw, the next back to the overview, and a further one is left to the
        // caller.
        var from = activeTab;
        ShowTab(TabAccounts);
        tabBehind = from;
    }

    /// <summary>The page checks the amount like a typed one.</summary>
    public void ShowDepositOffer(string? minDeposit, string? currencyCode)
    {
        ShowTab(TabDeposit);
        // An amount that is no number still opens the deposit tab but leaves the field and summary
        // untouched.
        if (!WalletAmountInput.TryParse(minDeposit, out var least)) return;
        Node.Maybe<InputField>("WalletDepositAmountInput")?.Text = least.Short();
        Node.WriteAll(("WalletDepositSummaryAmount", $"{currencyCode?.Trim()} {least.Short()}".Trim()));
    }

    void IOpenedPanel.AfterOpen(PanelWish wish)
    {
        // An amount in the wish outranks its tab and leads to the deposit page.
        if (!wish.Amount.IsBlank()) ShowDepositOffer(wish.Amount, wish.CurrencyCode);
        else ShowTab(wish.Tab);
        Get<LudoMivelWalletPanelBackendBinder>()?.Refresh();
        Functional?.RefreshSelectedVisuals();
    }

    /// <summary>
    /// Sets the baked mode, in which ApplyTab leaves out EnsureWalletLayoutVisible. A blank tab in
    /// the state keeps the current one.
    /// </summary>
    public void InitializeForWalletScene(LudoMivelAAAHomeController? owner, LudoMivelWalletSceneState state)
    {
        (bakedWalletSceneMode, home) = (true, owner);
        Wire();
        ApplyTab(state.ActiveTab.Or(activeTab), refreshLayout: false);
    }

    public void OnWalletSceneOpened(LudoMivelWalletSceneState state)
    {
        ApplyTab(state.ActiveTab.Or(activeTab), refreshLayout: false);
        Functional?.RefreshSelectedVisuals();
    }

    public void ApplyWalletSceneTabIfChanged(LudoMivelWalletSceneState state)
    {
        // A tab that is already on screen is not applied again, as that would run the page's
        // activation once more and ask for its payment methods anew.
        if (!state.ActiveTab.IsBlank() && !(tabApplied && state.ActiveTab.Word() == activeTab))
            OnWalletSceneOpened(state);
    }

    public LudoMivelWalletSceneState CaptureWalletSceneState() => new() { ActiveTab = activeTab, ScrollPosition = 1 };

    public bool TryHandleWalletSceneBack()
    {
        if (activeTab == TabOverview) return false;
        ShowTab(tabBehind);
        return true;
    }

    /// <summary>
    /// Forgets that the page is on screen, so the next ApplyTab shows its panels again even for the
    /// same tab.
    /// </summary>
    public void PrepareForWalletSceneClose() => tabApplied = false;

    public void RefreshSelectedVisuals()
    {
        if (LudoMivelAAAWalletPanelLayoutUtility.HasWalletV3Layout(Node)) return;
        foreach (var page in Pages) WalletTabLook.Paint(Node.Maybe<Button>($"WalletTab{page}Button"), IsActive(page));
    }

    /// <summary>Closes what is open over its page. Only the header's button leads back through the tabs.</summary>
    public bool TryHandleBack() =>
        (Screen?.TryHandleBack() ?? Get<LudoMivelAAAWalletSavedAccountsController>()?.TryHandleBack()) == true;

    public void HandleTopBarBack()
    {
        // The order matters: a sheet or picker over the page closes before the tabs step back. On
        // the overview with nothing open both answer false, and the wallet is left.
        if (TryHandleBack() || TryHandleWalletSceneBack()) return;
        var navigator = LudoMivelSceneNavigator.Active ?? Find.First<LudoMivelSceneNavigator>(inactive: true);
        if (navigator is not null && (navigator.WalletOwnsBack || Node.Scene?.Name == SceneNames.Wallet))
            navigator.CloseWallet();
        else Home?.HandlePanelBack();
    }

    public void OpenMivelShopFromWallet() => Home?.OpenMivelShopFromWallet();

    public void OpenMivelPayFromWallet() => Home?.OpenMivelPay();

    public void OpenHistory() => Home?.OpenTransactionHistory();

    public void ContinueDeposit() => Functional?.ContinueDeposit();

    public void RequestWithdrawal() => Functional?.RequestWithdrawal();

    protected override void OnEnable()
    {
        Wire();
        ApplyTab(activeTab, refreshLayout: false);
    }

    /// <summary>
    /// Page names and tab constants differ in their capitals: "Deposit" has to match "deposit".
    /// </summary>
    bool IsActive(string page) => page.SameAs(activeTab);

    void ApplyTab(string? tab, bool refreshLayout)
    {
        // A null or blank tab means the overview.
        var wanted = tab.Or(TabOverview).Word();
        // True when the panels already show this tab and no new layout is asked for. Switching and
        // repainting are then skipped.
        var isShown = tabApplied && wanted == activeTab && !refreshLayout;
        // Compared before activeTab changes, so a wait is given up only on a real change of page.
        if (wanted != activeTab) PageWait.GiveUp();
        activeTab = wanted;
        if (!isShown)
            foreach (var page in Pages) Node.MaybeBelow($"Wallet{page}SubPanel")?.Active = IsActive(page);
        if (refreshLayout && !bakedWalletSceneMode)
            LudoMivelAAAWalletPanelLayoutUtility.EnsureWalletLayoutVisible(Node, scrollToTop: true);
        // Runs even when the tab is already shown, and after the panels are switched, because the
        // screen rebuilds the page that is now active.
        Screen?.OnWalletPageActivated(activeTab, refreshLayout);
        if (!isShown) RefreshSelectedVisuals();
        tabApplied = true;
    }

    void Wire()
    {
        // Both OnEnable and InitializeForWalletScene come here, in either order; the flag keeps
        // the buttons from being bound twice.
        if (wired) return;
        wired = true;
        Bind(() => ShowTab(TabOverview), "WalletTabOverviewButton");
        Bind(() => ShowTab(TabDeposit), "WalletTabDepositButton", "WalletListDepositButton", "WalletDepositCard");
        Bind(() => ShowTab(TabWithdraw), "WalletTabWithdrawButton", "WalletListWithdrawButton", "WalletWithdrawCard");
        Bind(() => ShowTab(TabAccounts), "WalletTabAccountsButton");
        Bind(OpenMivelShopFromWallet, "WalletListMivelShopButton");
        Bind(OpenMivelPayFromWallet, "WalletListMivelPayButton");
        Bind(OpenHistory, "WalletPanelHistoryButton", "WalletHistoryViewAllButton", "WalletTransactionHistoryButton",
            "WalletListHistoryButton");
        Bind(ContinueDeposit, "WalletDepositContinueButton");
        Bind(RequestWithdrawal, "WalletWithdrawRequestButton");
        Bind(() => AddAccount(accounts => accounts.OpenAddBank()),
            "WalletAddBankButton", "WalletAccountsAddBankButton");
        Bind(() => AddAccount(accounts => accounts.OpenAddMobile()),
            "WalletAddMobileButton", "WalletAccountsAddMobileButton");
    }

    void Bind(Action action, params string[] buttons)
    {
        foreach (var name in buttons) Node.Maybe<Button>(name).Wire(action);
    }

    void AddAccount(Action<LudoMivelAAAWalletSavedAccountsController> open)
    {
        // Without a saved-accounts controller the button leads to the home screen's withdrawal
        // instead.
        if (Get<LudoMivelAAAWalletSavedAccountsController>() is { } accounts) open(accounts);
        else Home?.OpenWithdraw();
    }
}
