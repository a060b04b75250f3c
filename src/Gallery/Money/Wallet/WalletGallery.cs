/*
 * Lists scenes that bring up the older wallet, deposit and withdrawal screens, some inside the
 * real home and some on a bare canvas. Entries made with WithPanel build a panel in home's layer,
 * and their callback runs once home has presented it. The others start from Bare, build their
 * nodes by name, and only then add the controller or connector that is to work on them. Shown
 * gives a lone panel a way out and a way back in. WithoutHomeSystem sets a shared gate for as long
 * as its canvas lives.
 */
using static LudoMivel.Gallery.OlderWalletWords;
using static LudoMivel.Gallery.RealHome;

namespace LudoMivel.Gallery;

/// <summary>The older generations of the wallet, of deposits and of withdrawals.</summary>
public static class WalletGallery
{
    /// <summary>
    /// The order must be that of WalletSubPage.All, because TitleOf takes the place of a name here
    /// as its index there: "Deposit" is at 0 and gets the title of All[0]. A name that is not in
    /// the list gives -1 and fails.
    /// </summary>
    static readonly string[] Pages = ["Deposit", "Withdraw", "AirtimeData", "GiftCard", "History"];

    public static readonly SceneEntry[] Entries =
    [
        WithPanel("Legacy.Wallet.Panel", OlderWalletPanel.Build, (_, panel) => panel
            .Maybe<Button>("WalletPanelBackButton")
            .Wire(panel.Get<LudoMivelAAAWalletPanelController>()!.HandleTopBarBack)),
        WithPanel("Legacy.Wallet.Accounts", OlderWalletPanel.Build, (_, panel) => panel
            .Carrying<LudoMivelWalletAddAccountBlackScreenGuard>()
            .Carrying<LudoMivelWalletAddAccountDropdownAuditRepair>()
            .With(ShowAccounts)),
        WithPanel("Legacy.Wallet.Drawer", OlderWalletPanel.Build, (_, panel) =>
        {
            // Runs in WithPanel's callback, when the panel has already been presented, and so
            // before the form is asked for on the next line.
            LudoMivelWalletDrawerPremiumV3.AutoInstall();
            panel.Get<LudoMivelAAAWalletSavedAccountsController>()!.Sheet.ShowForm(AccountSheetMode.Mobile);
        }),
        new("Legacy.Wallet.MoneyPages", OlderMoneyPages.Build),
        new("Legacy.Wallet.Summary", _ =>
            Shown(OlderMoneySheets.Summary(Bare().Carrying<LudoMivelWalletDrawerPremiumV3>()))),
        new("Legacy.Wallet.Frame", _ => Frame(Bare().Filled("WalletPanel").Carrying<OnlyALook>())),
        new("Legacy.Wallet.Steps",
            _ => Steps<LudoMivelWalletPanelUIControllerStep2, LudoMivelWalletToastButtonStep2>(Bare())),
        new("Legacy.Wallet.StepsB",
            _ => Steps<LudoMivelWalletPanelUIControllerStep2B, LudoMivelWalletToastButtonStep2B>(Bare())),
        new("Legacy.Wallet.Connector", _ => Connected(Bare().Carrying<WithoutHomeSystem>())),
        WithPanel("Legacy.Deposit.Sheet", OlderMoneySheets.Deposit, (home, panel) =>
            panel.Maybe<Button>("DepositReviewButton").Wire(home.PreviewDepositPurchase)),
        new("Legacy.Deposit.Connector", _ => Shown(OlderMoneySheets.Unwired(Bare())).Parent!
            .Add<LudoMivelAAAWalletOldDepositFlowConnector>()),
        WithPanel("Legacy.Withdraw.Sheet", OlderMoneySheets.Withdraw, (home, panel) =>
            panel.Maybe<Button>("WithdrawSubmitButton").Wire(home.PreviewWithdrawPurchase)),
        new("Legacy.Withdraw.Connector", _ => WithdrawConnectors(Bare().Carrying<WithoutHomeSystem>())),
        new("Legacy.Withdraw.Effects", _ => Effects(Middle(Bare(), "Effects").Carrying<OnlyALook>())),
    ];

    /// <summary>A canvas and a line to the operator, without home.</summary>
    internal static Node Bare()
    {
        Stage.Input();
        new Node("Backend").Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        return Stage.Canvas("WalletCanvas").Carrying<FitWholePage>().Carrying<OwnColours>().Backed();
    }

    static void ShowAccounts(Node panel)
    {
        // The accounts tab is opened first. From then on each change of the accounts lays the
        // wallet out again, with scrollToTop off so that the reader's place in the list is kept.
        panel.Get<LudoMivelAAAWalletPanelController>()!.ShowTab(LudoMivelAAAWalletPanelController.TabAccounts);
        panel.Get<LudoMivelAAAWalletSavedAccountsController>()!.AccountsChanged +=
            () => LudoMivelAAAWalletPanelLayoutUtility.EnsureWalletLayoutVisible(panel, scrollToTop: false);
    }

    static Node Middle(Node parent, string name) => parent.Filled(name, 70, 70, 70, 70).Column(24, Alignment.Center);

    /// <summary>Back shuts it, onto a button that opens it again.</summary>
    internal static Node Shown(Node panel, string opener = "OpenButton")
    {
        // The opener stands in a sibling of the panel, not inside it, so it can still be tapped
        // while the panel is hidden. The panel therefore needs a parent before it comes here.
        var open = Chip(Middle(panel.Parent!, "Behind"), opener, "Open").Calling(panel.BringForward);
        open.Node.FirstText!.Sense = "button";
        // WayOut looks for a button by name. A panel called WalletPanel must hold a
        // WalletPanelBackButton or an OverlayDimButton, or there is nothing to wire.
        WayOut(panel).Calling(() => panel.Hidden());
        // The same call as the opener makes, so the scene starts with the panel open and in front,
        // although "Behind" joined the parent after it.
        panel.BringForward();
        return panel;
    }

    /// <summary>The button that leaves a panel, and that Back now presses.</summary>
    static Button WayOut(Node panel) =>
        panel.FirstBelow(panel.Name + "BackButton", "OverlayDimButton")!.Carrying<BackCloses>().Get<Button>()!;

    static void WithdrawConnectors(Node canvas)
    {
        Shown(OlderMoneySheets.Withdraw(canvas), "WalletWithdrawButton").Add<LudoMivelAAAWithdrawPanelController>();
        // Declared ahead of its value because the dismiss action captures it. The action runs only
        // on a tap, when the next line has long since filled it.
        LudoMivelAAAPurchaseSummaryOverlay summary = null!;
        summary = canvas.PurchaseSummary(dismiss: () => summary.Node.Hidden());
        summary.Node.Add<BackCloses>();
        // Opener calls Show in its OnStart, so the summary is filled after the binders have been
        // added. The rows come from a new withdrawal form in which nothing has been entered.
        canvas.Item("Services").Carrying<LudoMivelAAAWithdrawPurchaseSummaryConnector>()
            .Carrying<LudoMivelAAAWithdrawAmountChipBinder>().Carrying<LudoMivelAAAWithdrawBalanceRuntimeBinder>()
            .Add<Opener>().Show = _ => summary.Configure(new()
            {
                Eyebrow = "Withdrawal Summary",
                Rows = new LudoMivelAAAWithdrawForm().ToSummaryRows(),
            });
    }

    static void Effects(Node column)
    {
        // No caption has a colon here, so the chips are named Amount100, Amount250 and Amount500.
        foreach (var chip in Chips(column, "Amounts", "Amount", "100", "250", "500").Children)
            chip.Add<LudoMivelAAAWithdrawChipButtonFX>();
        Input(column, "AmountInput", "Amount").Node.Add<LudoMivelAAAWithdrawFieldFX>();
        // Say is wired by hand. OnlyALook, which the column carries, passes over buttons that
        // already have a click added, so one tap does not bring the message twice.
        Chip(column, "Submit", "Request Withdrawal", gold: true).Calling(OnlyALook.Say).Node
            .Add<LudoMivelAAAWithdrawSubmitButtonFX>();
    }

    static void Frame(Node panel)
    {
        var page = panel.Item("WalletDepositSubPanel");
        Flat(page.Item("WalletDepositHeader"), Night);
        Chip(page, "WalletDepositBackButton", "‹");
        Chip(page, "WalletDepositRefreshButton", "↻");
        page.Item("WalletDepositHeaderTitleWrap").Write("Deposit", 52, Font.Bold, Color.White);
        var content = page.Item("WalletDepositScroll").Scrolling();
        // The hero is hung with a default size, which is zero. The picture inside is inset by 40
        // on each side, so it has room only once the hero has been given a size.
        var hero = Flat(content.Hung("WalletDepositHero", Anchor.TopLeft, new(0, -275), default).Loose(), Night);
        hero.Filled("Picture", 40, 40, 40, 40).Show("Brand/mivel");
        Chip(page, "WalletDepositReviewButton", "Continue", gold: true);
        // Added after the header, buttons, scroll and hero, so that the whole tree stands by the
        // time this component arrives.
        panel.Add<LudoMivelWalletMivelPaySafeAreaV1>();
    }

    static void Steps<TSwitcher, TToast>(Node canvas)
        where TSwitcher : WalletPanelSwitcher, new() where TToast : LudoMivelWalletToastButtonStep2, new()
    {
        var steps = canvas.Carrying<LudoMivelAAAWalletAirtimeDirectHomeRoute>().Add<TSwitcher>();
        // The menu has to exist before the first Step, which puts its chip into it. The switcher
        // comes earlier still, because its own Open methods are handed to those chips.
        var menu = steps.walletPanel = Middle(canvas, "Menu");
        steps.depositPanel = Step("Deposit", steps.OpenDeposit);
        steps.withdrawalPanel = Step("Withdraw", steps.OpenWithdrawal);
        steps.buyAirtimeDataPanel = Step("AirtimeData", steps.OpenAirtimeData);
        steps.buyGiftCardPanel = Step("GiftCard", steps.OpenGiftCard);
        steps.transactionHistoryPanel = Step("History", steps.OpenHistory);

        // For "Deposit" this makes the menu chip WalletDepositButton and the panel DepositStep.
        // The panel's way out leads to OpenWallet, and its single action shows the toast of the
        // generation being sampled.
        Node Step(string name, Action open)
        {
            Chip(menu, $"Wallet{name}Button", TitleOf(name)).Calling(open);
            return canvas.Panel(name + "Step", TitleOf(name)).With(step => WayOut(step).Calling(steps.OpenWallet))
                .Holding(page => Chip(page, "Act", "Continue", gold: true)
                    .Calling(page.Add<TToast>().ShowToast));
        }
    }

    static void Connected(Node canvas)
    {
        Shown(canvas.Panel("WalletPanel", "Wallet"), "OpenWalletButton").Holding(page =>
        {
            // The button and panel names are both derived from the page: "Deposit" gives
            // DepositButton and WalletDepositPanel. The panels start hidden, so at first only the
            // chips are seen.
            foreach (var name in Pages) Chip(page, name + "Button", TitleOf(name));
            foreach (var name in Pages)
                Line(Board(page.Item($"Wallet{name}Panel").Column().Hidden(), "Card"), "Title", TitleOf(name), 48);
        });
        // The node takes its name from the connector's own constant, and is added last, when the
        // buttons and panels are in place.
        canvas.Item(LudoMivelAAAWalletPanelRuntimeConnector.ServiceName).Add<LudoMivelAAAWalletPanelRuntimeConnector>();
    }

    static string TitleOf(string page) => WalletSubPage.All[Array.IndexOf(Pages, page)].Title;

    /// <summary>The connectors would stand down otherwise.</summary>
    internal sealed class WithoutHomeSystem : Component
    {
        /// <summary>
        /// Both scenes that use this put it on the canvas before they add their connectors, so the
        /// mark comes first.
        /// </summary>
        protected override void OnWake() => LudoMivelHomeSystemGate.MarkAbsent();

        /// <summary>
        /// The gate is static and outlives the scene. Without the reset, a scene opened afterwards
        /// would still be told that home is absent.
        /// </summary>
        protected override void OnDestroy() => LudoMivelHomeSystemGate.ResetCache();
    }
}
