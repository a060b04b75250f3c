/*
 * Builds the wallet panel as a tree of named nodes, once, from Build. What surrounds the page
 * comes first: the binders, the header, the balance card, the tabs and the hidden account sheet;
 * then the page receives its overview, deposit, withdraw and accounts sub-panels. Figures start as
 * dashes, and rows for pending requests and saved accounts are built ahead as hidden slots. The
 * helpers share no state beyond two read-only tables, so the names are what links this tree to
 * code that fills or places it.
 */
using static LudoMivel.Gallery.OlderWalletWords;
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Gallery;

/// <summary>The wallet as a panel of home: objects only, which its layout passes then place.</summary>
static class OlderWalletPanel
{
    /// <summary>
    /// Name is the middle of the button's name, so "DepositBonus" gives
    /// WalletListDepositBonusButton. The order here is the order on the page.
    /// </summary>
    static readonly (string Name, string Title, string Line)[] QuickActions =
    [
        ("Deposit", "Deposit", "Add money to play"), ("Withdraw", "Withdraw", "Take out your winnings"),
        ("History", "Transaction History", "Everything that came and went"),
        ("DepositBonus", "Daily deposit bonus", "+10% bonus"),
    ];

    /// <summary>
    /// One Name yields three nodes: "BankName" gives BankNameLine, WalletDepositBankNameValue and
    /// WalletCopyBankNameButton. Renaming an entry therefore renames the value and its copy button
    /// too.
    /// </summary>
    static readonly (string Name, string Caption, string Value)[] BankDetails =
    [
        ("BankName", "Bank", "Trust Bank"), ("BankAccountName", "Account name", "LudoMivel"),
        ("BankAccountNumber", "Account number", "0012447890"), ("BankReference", "Reference", "-"),
    ];

    public static Node Build(Node layer) => layer.Panel("WalletPanel", "Wallet").With(panel =>
    {
        panel.Carrying<LudoMivelAAADepositPanelBackendBinder>().Carrying<LudoMivelAAAWithdrawPanelBackendBinder>();
        panel.Item("WalletFunctionalRoot");
        panel.HeaderButton("WalletPanelHistoryButton", HomeIcon.Kind.Clock);
        // Relies on the panel having made its title wrap with a column group already; neither
        // lookup is checked.
        panel.FindBelow("WalletPanelTitleWrap")!.Get<ColumnGroup>()!.ChildAlignment = Alignment.Left;
        var chrome = panel.FindBelow("WalletPanelChrome")!;
        Hero(Flat(chrome.Item("WalletWideBalanceCard"), Gold));
        Flat(chrome.Item("WalletTabRow"), Night).Row().With(tabs =>
        {
            // The words match those in the sub-panels' names, Overview with WalletOverviewSubPanel
            // for example. No tab is drawn as chosen here.
            foreach (var tab in (string[])["Overview", "Deposit", "Withdraw", "Accounts"])
                Chip(tabs, $"WalletTab{tab}Button", tab);
        });
        // Added to the panel after the chrome, so it lies over it when shown.
        AccountSheet(panel.Filled("WalletAccountSheetOverlay").Hidden().Carrying<FadeGroup>());
    }).Holding(page =>
    {
        // The overview gets the bare sub-panel because it makes two cards of its own; the other
        // three are handed the inside of a single card.
        Overview(page.Item("WalletOverviewSubPanel"));
        Deposit(Card(page.Item("WalletDepositSubPanel"), "WalletDepositCard"));
        Withdraw(Card(page.Item("WalletWithdrawSubPanel"), "WalletWithdrawCard"));
        Accounts(Card(page.Item("WalletAccountsSubPanel"), "WalletAccountsCard"));
    });

    /// <summary>Without a group of its own: the passes give it its height.</summary>
    static Node Card(Node parent, string name) =>
        Flat(parent.Item(name), Night).Item("Inner").Column().Padded(24, 8, 24, 20).Fitted();

    static void Hero(Node card)
    {
        // The inset of 10 on each side leaves a rim of the gold card showing round the gradient.
        card.Filled("WalletHeroGradient", 10, 10, 10, 10).Add<LudoMivelAAAHomeMultiStopAngularGradient>();
        var inner = card.Filled("Inner");
        inner.Item("WalletMascotStage").Show("Brand/mivel");
        var copy = inner.Item("WalletHeroCopy").Column();
        Line(copy, "WalletTopPill", "Total balance", 30, Dark);
        // The balance itself is a child of the inner node, not of this column, so an empty item as
        // high as Wf(42) keeps its place between the caption and the line below.
        copy.Item("RoomForBalance").High(Wf(42));
        // Up is positive, so the negative second figure moves the balance down from its anchor.
        Line(inner, "BalanceValue", "—").Box.Position = new(Wf(18), -Wf(36));
        Line(copy, "WalletHeroSub", "Add money to play");
        var minis = inner.Item("WalletHeroMiniRow").Row();
        Mini("WalletHeroCashMini", "Withdrawable", "WalletWithdrawableBalanceValue", HomeIcon.Kind.Wallet);
        Mini("WalletHeroCoinsMini", "Coins", "WalletMivelCoinBalanceValue", HomeIcon.Kind.Trophy);

        // A local function, so that it can reach the row above without being handed it. Each call
        // takes an equal share of that row, and its figure starts as a dash under the name given
        // as value.
        void Mini(string name, string caption, string value, HomeIcon.Kind icon)
        {
            var mini = Flat(minis.Item(name).Share(1), Plate).Row();
            Flat(mini.Item("WalletMiniIcon").High(1), Plate).Filled("Sign", 18, 18, 18, 18)
                .Add<HomeReferenceIcon>(sign => (sign.Shows, sign.Color) = (icon, Dark));
            var texts = mini.Item("Texts").Column(0, Alignment.Left).Share(1);
            Line(texts, "WalletMiniLabel", caption);
            Line(texts, value, "—");
        }
    }

    static void Overview(Node page)
    {
        var actions = Card(page, "WalletQuickActionsCard").Item("WalletQuickActionsList").Column();
        // The chevron goes into a line of its own, "LiSide", and it is that line, not the row,
        // that Line returns and the last call aligns.
        foreach (var (name, title, line) in QuickActions)
            Line(ListRow(actions, $"WalletList{name}Button", title, line).Tappable().Node, "LiSide", "›", 50, Gold)
                .Align = TextAlign.Right;
        var pending = Card(page, "WalletPendingCard");
        Line(pending, "WalletPendingTitleLabel", "Pending requests", 36);
        pending.Paragraph("WalletPendingEmptyText", "No pending requests", 30);
        var list = pending.Item("WalletPendingList").Column();
        // Three slots, WalletPendingRow_0 to WalletPendingRow_2, all hidden and blank, so the page
        // opens with the text for no requests. A fourth request has no slot here.
        for (var i = 0; i < 3; i++)
            Line(ListRow(list, $"WalletPendingRow_{i}", "").FixedHeight(Wf(68)).Hidden(), "Amount", "");
    }

    static void Deposit(Node form)
    {
        Input(form, "WalletDepositAmountInput", "Amount", "100");
        // Makes a row WalletDepositAmountChips with chips such as WalletDepositAmountChip_250; the
        // underscore and the amount are what other code looks them up by.
        AmountChips(form, "WalletDepositAmountChip", "100", "250", "500", "1000");
        Chips(form, "WalletDepositMethodRow", "WalletDepositMethod",
            "MobileButton:Mobile Money", "BankButton:Bank", "CardButton:Card");
        // The fields of all three methods are built one below the other and none is hidden, so
        // showing only the chosen one is left to other code.
        var mobile = form.Item("WalletDepositMobileFields").Column();
        Choice(mobile, "WalletDepositOperatorDropdown", "Provider");
        Input(mobile, "WalletDepositPhoneInput", "Phone");
        Bank(form.Item("WalletDepositBankFields").Column());
        // This is the overload with one argument: it fills the fields and makes no card, unlike
        // the one that takes a name.
        Card(form.Item("WalletDepositCardFields").Column());
        Summary(form, "WalletDepositSummary", "Amount:Amount");
        Chip(form, "WalletDepositContinueButton", "Continue", gold: true);
    }

    static void Bank(Node fields)
    {
        // The card itself has no layout group; the padding, the column and the fitting to content
        // belong to its Inner node.
        var gateway = Flat(fields.Item("WalletDepositBankGatewayCard"), Plate).Item("Inner").Column()
            .Padded(24, 0, 24, 8).Fitted();
        foreach (var (name, caption, value) in BankDetails)
        {
            var line = gateway.Item(name + "Line").Row(12);
            Line(line, "Caption", caption, 28, Dim);
            Line(line, $"WalletDeposit{name}Value", value, 28).Align = TextAlign.Right;
            // Least and preferred width are both 150 with no flexible share, so the copy buttons
            // line up from row to row whatever the length of the value.
            var copy = line.Item($"WalletCopy{name}Button").Wide(150, 150, 0);
            copy.Write("Copy", 28, Font.Bold, Gold, TextAlign.Right);
            copy.Tappable();
        }
        Input(fields, "WalletDepositBankNumber", "Reference");
    }

    /// <summary>The card itself is only ever typed on the provider's page.</summary>
    static void Card(Node fields)
    {
        var two = fields.Item("WalletDepositCardTwoCol").Row();
        // The caption also names the nodes: "Card" gives CardField, CardLabel and the plate Card.
        // The plates hold plain text, not inputs, so no card number can be typed here.
        foreach (var (caption, value) in ((string, string)[])[("Card", "Visa / Mastercard"), ("Security", "3D Secure")])
        {
            var column = two.Item(caption + "Field").Column(Wf(6)).Share(1);
            Line(column, caption + "Label", caption, 27, Dim);
            Flat(column.Item(caption), Plate).Filled("Text", 20, 0, 20).Write(value, 30, Font.Bold, Color.White);
        }
        fields.Paragraph("WalletDepositCardAdvice",
            "Card details are entered only on the payment provider's secure page.", 28);
    }

    static void Withdraw(Node form)
    {
        Input(form, "WalletWithdrawAmountInput", "Amount", "500");
        // "max:Max" gives a chip whose name ends in "max" and not in a number, so code that reads
        // the amount from the name has to treat it apart.
        AmountChips(form, "WalletWithdrawAmountChip", "100", "250", "500", "max:Max");
        Choice(form, "WalletWithdrawDestinationDropdown", "Destination");
        // The prefix runs straight into the ids, which makes WalletAddBankButton and
        // WalletAddMobileButton.
        Chips(form, "WalletWithdrawTwoActions", "WalletAdd", "BankButton:+ Bank", "MobileButton:+ Mobile Money");
        Summary(form, "WalletWithdrawSummary", "Amount:Amount", "Fee:Withdrawal Fee", "Net:Total");
        form.Paragraph("WalletWithdrawStatusText", "", 28);
        Chip(form, "WalletWithdrawRequestButton", "Request Withdrawal", gold: true);
    }

    static void AmountChips(Node form, string name, params string[] chips)
    {
        // Chips returns the row, and its children are the chips just made. Each look is changed by
        // a "with" copy, so only the card colour differs and the rest of the look stays.
        foreach (var chip in Chips(form, name + "s", name + "_", chips).Children)
            chip.Add<LudoMivelWalletAmountChip3D>(look =>
            {
                (look.Normal, look.Hover) = (look.Normal with { Card = Plate }, look.Hover with { Card = Plate });
                // The chosen amount is written in black.
                look.Pressed = look.Pressed with { Card = Gold };
            });
    }

    /// <summary>
    /// Each line is "suffix:caption". With the prefix WalletWithdrawSummary, "Net:Total" gives the
    /// caption "Total" and the figure WalletWithdrawSummaryNet. The colon is required, since the
    /// second piece is read unchecked. The rows all share the name SummaryLine, so a figure has to
    /// be found by its own name.
    /// </summary>
    static void Summary(Node form, string prefix, params string[] lines)
    {
        var box = Flat(form.Item(prefix + "Box"), Plate).Item("Inner").Column().Padded(24, 0, 24, 8).Fitted();
        foreach (var line in lines.Select(line => line.Split(':')))
        {
            var row = box.Item("SummaryLine").Row();
            Line(row, "Caption", line[1], 30, Dim);
            Line(row, prefix + line[0], "—").Align = TextAlign.Right;
        }
    }

    static void Accounts(Node card)
    {
        card.Paragraph("WalletSavedAccountsEmptyText", "No saved accounts yet.", 30);
        var list = card.Item("WalletSavedAccountsList").Column();
        // Four hidden slots, WalletSavedAccountCard_0 to WalletSavedAccountCard_3, so the card
        // opens with the text for no accounts. The empty prefix replaces the row's usual one, and
        // each slot gets a blank "Label" to be written into.
        for (var i = 0; i < 4; i++)
            Line(ListRow(list, $"WalletSavedAccountCard_{i}", "", prefix: "").Hidden().Tappable().Node, "Label", "");
        Chips(card, "WalletAccountsTwoActions", "WalletAccountsAdd", "BankButton:Bank", "MobileButton:Mobile Money");
    }

    /// <summary>
    /// One sheet serves three uses, with a body each for a bank account, a mobile account and the
    /// managing of a saved one. All three are left active, and only the overlay around them is
    /// hidden, by Build, so whoever opens the sheet has to pick the body.
    /// </summary>
    static void AccountSheet(Node overlay)
    {
        const string Part = "WalletAccountSheet";
        // Comes before the sheet, so it lies beneath it and does not take the taps meant for the
        // fields.
        overlay.Filled(Part + "Scrim").Tappable();
        var inner = Flat(overlay.Footed("WalletAccountActionSheet", 1200), Night).Filled("Inner").Column().Padded(40);
        inner.Item(Part + "Grabber").Centred(Part + "GrabberPill", 140, 12).Tint(Dim);
        Line(inner.Item(Part + "Head").Row(), Part + "Title", "", 46);
        var bank = inner.Item(Part + "Body_Bank").Column();
        // Where the backend lists the banks, the saved accounts put a drop-down in its place.
        Input(bank, "WalletDrawerBankNameInput", "Bank", "Bank name");
        Input(bank, "WalletDrawerAccountNameInput", "Account name", "Name on the account");
        Input(bank, "WalletDrawerAccountNumberInput", "Account number", "Account number");
        var mobile = inner.Item(Part + "Body_Mobile").Column();
        Choice(mobile, "WalletDrawerMobileOperatorDropdown", "Network", "Wave");
        Input(mobile, "WalletDrawerMobileNameInput", "Account name", "Name on the account");
        Input(mobile, "WalletDrawerMobileNumberInput", "Mobile number");
        var manage = inner.Item(Part + "Body_Manage").Column();
        Line(manage, "WalletManageAccountTitle", "", 38);
        manage.Paragraph("WalletManageAccountSub", "", 30);
        // Nothing follows the colon, so these buttons start without a caption, and so do the two
        // below; the names, such as WalletAccountSheetDeleteButton, are complete all the same.
        Chips(manage, Part + "ManageActions", Part, "MakeDefaultButton:", "DeleteButton:");
        Chips(inner, Part + "Actions", Part, "CancelButton:", "SaveButton:");
    }
}
