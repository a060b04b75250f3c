/*
 * Shows the history as a panel with three tabs, in four variants. Tabs builds the panel node by
 * node; Polished and Repaired start from it and add a pass of styling or the mode in which panels
 * are built from code. Built makes only the bare panel and lets the runtime pass fill it. Tabs and
 * Built both end in Open, which adds the detail drawer, ties up the back key and shows the panel,
 * so the controller must be on the panel before that call.
 */
using static LudoMivel.Gallery.HistoryGallery;
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The history as a panel of home: with three tabs, or built in code.</summary>
static class TabbedHistory
{
    /// <summary>
    /// Stems for the names of many nodes, such as HistoryCenterPanelBackButton and
    /// HistoryCenterDetailOverlay; a change here renames them together.
    /// </summary>
    const string Name = "HistoryCenterPanel", Detail = "HistoryCenterDetail";

    static readonly Color Yellow = Color.Hex("#FFD52A"), Dark = Color.Hex("#171100");

    public static Node Tabs(Node canvas)
    {
        var panel = canvas.Panel(Name, "").Holding(Page);
        // The panel's own chrome makes way for the bar built next. It goes at once, not at the end
        // of the frame, and must exist under this name.
        panel.FindBelow(Name + "Chrome")!.DestroyNow();
        var bar = panel.Find("SheetCard/Inner")!.Topped(Name + "TopBar", 150, down: 48, sides: 42).EnsureRow(24);
        Key(bar, Name + "BackButton");
        bar.Item(Name + "BrandLogo").FixedSize(70, 70).Tint(Yellow, corner: 20).Node.Filled("Label")
            .Write("", 30, Font.Bold, Dark);
        bar.Item(Name + "BrandTitle").Share(1).Write("", 30, Font.Bold, Text, TextAlign.Left);
        Key(bar, Name + "MenuButton");
        // The controller must be on before Open, which fetches it without a check for null.
        panel.Carrying<SampleHistory>().Carrying<LudoMivelAAAFullHistoryV2Controller>()
            .Add<LudoMivelAAAHistoryCenterPanelController>();
        return Open(panel);
    }

    public static void Polished(Node canvas)
    {
        var panel = Tabs(canvas);
        // Tabs has already shown the panel, and SampleHistory adds a binder on waking, so the
        // existing one is taken if there is one. The polish runs again whenever the items change,
        // as new rows come without it.
        panel.GetOrAdd<LudoMivelAAAHistoryCenterPanelBackendBinder>().ItemsChanged +=
            () => LudoMivelAAAHistoryCenterPanelAuthoredPolish.ApplyVisualPolish(panel);
    }

    /// <summary>
    /// The argument is evaluated first, so the canvas carries PanelsFromCode before Tabs adds the
    /// panel.
    /// </summary>
    public static void Repaired(Node canvas) => Tabs(canvas.Carrying<PanelsFromCode>());

    public static void Built(Node canvas)
    {
        // Joined before the panel is made and the runtime pass starts.
        LudoMivelAAAHistoryCenterPanelLayoutUtility.Join();
        var panel = canvas.Panel(Name, "").Carrying<SampleHistory>();
        // The flag is static and so holds for the whole app: it is off only while Ensure builds
        // the panel, and back on before Open.
        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = false;
        LudoMivelAAAHistoryCenterFunctionalRuntimeEnsure.Ensure(panel, Name);
        LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = true;
        Open(panel);
    }

    static Node Open(Node panel)
    {
        // The drawer is made before the panel is switched on, and is itself hidden until an entry
        // is opened.
        Drawer(panel.Filled(Detail + "Overlay").Hidden());
        var controller = panel.Get<LudoMivelAAAHistoryCenterPanelController>()!;
        App.Back.Add(controller, BackRanks.UtilityScene, controller.TryHandleBack);
        // The button may be missing, as the variants differ in who builds the bar; it presses the
        // same back key that leads to the controller.
        panel.Maybe<Button>(Name + "BackButton").Wire(() => App.Back.Press());
        panel.Active = true;
        return panel;
    }

    static void Key(Node bar, string name) => Chip(bar, name, "", 34).FixedSize(110, 110);

    /// <summary>
    /// Lays out the blocks of all tabs below one another: filters and summaries for both kinds of
    /// record, then one card with a panel for each tab. Nothing is hidden here, so the choice of
    /// tab must be made by what runs the page.
    /// </summary>
    static void Page(Node page)
    {
        var head = page.Item(Name + "Head").FixedHeight(170).Tint(Yellow, corner: 32).Node;
        head.Topped("HeadKicker", 40, down: 24, sides: 36)
            .Write("Recent activity", 26, Font.Bold, Dark, TextAlign.Left);
        head.Footed("BalanceValue", 80, up: 24, sides: 36)
            .Say("Every move, on record", 52, Font.Bold, Dark, TextAlign.Left);
        Chips(page.Item("HistoryCenterTabs").FixedHeight(96).Row(12), "HistoryCenterTab_",
            ["Overview", "Transactions", "Games"]);
        Filters("Txn", "All", "Deposit", "Withdraw", "Entries", "Winnings", "Refunds", "MivelPay", "MivelShop");
        Filters("Game", "All", "Duel", "Arena", "Elite", "LocalCup", "Combat", "Practice");
        Summary("Txn", "In", "Out", "Pending");
        Summary("Game", "Played", "Wins", "Best");
        var card = page.Item("HistoryMainCard").Column();
        Overview(card.Item("HistoryCenterOverviewPanel").Column(14));
        // Tab and kind name the same thing differently: the panel is
        // HistoryCenterTransactionsPanel, but the parts inside it use Txn, as in HistoryTxnGrid.
        foreach (var (tab, kind) in new[] { ("Transactions", "Txn"), ("Games", "Game") })
            card.Item($"HistoryCenter{tab}Panel").Column().High(1000).With(list =>
            {
                list.Item($"History{kind}EmptyState").High(120).Say("", 34, Font.Regular, Muted);
                list.Item($"History{kind}ListScroll").Share(height: 1).Scrolling()
                    .Item($"History{kind}Grid").Column(12);
            });
        // Looked up because the grid was made inside the loop above; "Game" gave it the name
        // HistoryGameGrid.
        RowTemplate(card.FindBelow("HistoryGameGrid")!.Item("HistoryGameRowTemplate").Hidden());

        // A strip that scrolls sideways. The content starts with no width and is fitted to its
        // chips, which needs them at a fixed size instead of a share: the eight of Txn take 8 ×
        // 180 + 7 × 12 = 1524.
        void Filters(string kind, params string[] names)
        {
            var strip = page.Item($"History{kind}Filters").FixedHeight(84);
            var viewport = strip.Filled("Viewport").Clipped();
            var row = viewport.Hung("Content", Anchor.Left, Vector2.Zero, new(0, 84)).Row(12, Alignment.Left);
            row.Add<FitContent>().Width = Fit.Preferred;
            strip.Add<ScrollView>(view =>
                (view.Viewport, view.Content, view.Vertical) = (viewport.Box, row.Box, false));
            Chips(row, $"History{kind}Filter_", names);
            foreach (var chip in row.Children) chip.FixedSize(180, 84);
        }

        // Each card has its own name, such as HistoryTxnSummaryIn, and its value is simply called
        // "Value" inside it.
        void Summary(string kind, params string[] boxes)
        {
            var row = page.Item($"History{kind}SummaryRow").FixedHeight(150).Row(12);
            foreach (var box in boxes)
                ComfortHistory.Figure(row, $"History{kind}Summary{box}", box, "Value").High(150);
        }
    }

    /// <summary>
    /// Only captions are reworded: the node HistoryGameFilter_LocalCup reads "Local Cup" and
    /// HistoryGameFilter_Practice reads "Play Free".
    /// </summary>
    static void Chips(Node row, string prefix, string[] names)
    {
        foreach (var name in names)
            Chip(row, prefix + name, name.Replace("LocalCup", "Local Cup").Replace("Practice", "Play Free"), 28)
                .High(84).Edged(Color.Clear);
    }

    static void Overview(Node page)
    {
        var stats = page.Item("HistoryOverviewHeroStats").Column(14);
        Figures(("MoneyIn", "Money in"), ("MoneyOut", "Money out"), ("NetWinnings", "Net winnings"));
        Figures(("GamesPlayed", "Played"), ("WinRate", "Win rate"), ("BestStreak", "Best streak"),
            ("TopMode", "Top mode"));
        // An overview of no games at all still lists the modes with keys and titles, so the rows
        // are there before any record is loaded.
        foreach (var (key, title) in new GameOverview([]).Modes)
        {
            var row = page.Item("HistoryOverviewMode_" + key).High(120).Tint(NavyTop, corner: 24).Node;
            row.Between("ModeTitle", 0.04f, 0.5f, 0.7f, 0.9f).Say(title, 34, Font.Bold, Text, TextAlign.Left);
            row.Between("ModeSubtitle", 0.04f, 0.1f, 0.7f, 0.5f).Say("", 26, Font.Regular, Muted, TextAlign.Left);
            row.Between("ModeMetric", 0.7f, 0.42f, 0.96f, 0.9f).Say("", 40, Font.Bold, Yellow, TextAlign.Right);
            row.Between("ModeMetricLabel", 0.7f, 0.1f, 0.96f, 0.42f).Say("", 20, Font.Bold, Muted, TextAlign.Right);
        }

        // Here the value carries the full name: the card MoneyIn holds
        // HistoryOverviewMoneyInValue. Both rows of cards are called "Figures", so look for the
        // cards, not the row.
        void Figures(params (string Name, string Caption)[] figures)
        {
            var row = stats.Item("Figures").FixedHeight(150).Row(12);
            foreach (var (name, caption) in figures)
                ComfortHistory.Figure(row, name, caption, $"HistoryOverview{name}Value").High(150);
        }
    }

    static void RowTemplate(Node row)
    {
        row.High(150).Tint(NavyTop, corner: 24).Node.Tappable();
        row.Hung("RowIcon", Anchor.Left, new(20, 0), new(90)).Filled("Icon").Say("", 48, Font.Bold, GoldRim);
        row.Hung("Side", Anchor.Right, new(-24, 0), new(240, 100)).With(side =>
        {
            side.Topped("Amount", 56).Say("", 36, Font.Bold, Text);
            side.Footed("StatusPill", 44).Tint(Color.White, corner: 16).Node.Filled("Label")
                .Say("", 24, Font.Bold, Text);
        });
        // The insets keep the text clear of its neighbours: the icon ends at 20 + 90 = 110 and the
        // copy starts at 130; the side takes 24 + 240 = 264 from the right and the copy stops at
        // 280.
        var copy = row.Filled("Copy", 130, 14, 280, 14);
        copy.Between("Title", 0, 0.45f, 1, 1).Say("", 38, Font.Bold, Text, TextAlign.Left);
        copy.Between("Sub", 0, 0, 1, 0.45f).Say("", 28, Font.Regular, Muted, TextAlign.Left);
    }

    /// <summary>
    /// Builds the details of one entry over the panel: a dimmed background that can be tapped, and
    /// a card with head, two figures, four lines, a note and three actions. Texts are empty except
    /// for fixed captions, and wait for the chosen entry.
    /// </summary>
    static void Drawer(Node overlay)
    {
        overlay.Carrying<SelfStyled>().Carrying<FadeGroup>().Tint(Color.Black);
        overlay.Filled(Detail + "OverlayDimButton").Tappable();
        var inner = overlay.Item(Detail + "Card").Column().Fitted().Surface(SurfaceLook.Navy, takesHits: true).Node
            .Item("Inner").Column(20).Padded(36);
        inner.Item("DetailHead").EnsureRow(20).With(head =>
        {
            head.Item(Detail + "Icon").FixedSize(96, 96).Tint(Yellow, corner: 24).Node.Filled("Icon")
                .Say("", 40, Font.Bold, Dark);
            var titles = head.Item("DetailTitleWrap").Column(4).Share(1);
            titles.Prose(Detail + "Title", "", 42, Font.Bold, Text);
            titles.Paragraph(Detail + "Sub", "", 28);
            Chip(head, Detail + "OverlayCloseButton", "×", 44).FixedSize(84, 84);
        });
        var figures = inner.Item("DetailFigures").FixedHeight(150).Row(16);
        foreach (var name in (string[])["Amount", "Status"])
            ComfortHistory.Figure(figures, $"{Detail}{name}Box", name, "Value");
        var grid = inner.Item(Detail + "Grid").Column();
        // Counted from 1, as the number is part of the name: HistoryCenterDetailBox1 to
        // HistoryCenterDetailBox4.
        for (var i = 1; i <= 4; i++)
        {
            var box = grid.Item($"{Detail}Box{i}").FixedHeight(60);
            box.Between("Label", 0, 0, 0.42f, 1).Say("", 28, Font.Regular, Muted, TextAlign.Left);
            box.Between("Value", 0.42f, 0, 1, 1).Say("", 28, Font.Bold, Text, TextAlign.Right);
        }
        inner.Paragraph(Detail + "Note", "", 28);
        var actions = inner.Item(Detail + "Actions").FixedHeight(100).Row(14);
        foreach (var name in (string[])["Receipt", "Help", "Done"]) Chip(actions, $"{Detail}{name}Button", "", 26);
        // The first child is the receipt chip only because "Receipt" leads the list above; it is
        // set off in yellow with dark text.
        var copy = actions.Child(0);
        (copy.Get<Picture>()!.Color, copy.FirstText!.Color) = (Yellow, Dark);
    }

    /// <summary>While it is on, the passes that build and repair panels run; in the app they never do.</summary>
    sealed class PanelsFromCode : Component
    {
        /// <summary>
        /// Tied to the node's life, so that leaving the scene turns the static flag back and later
        /// scenes do not inherit it.
        /// </summary>
        protected override void OnEnable() => LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = false;

        protected override void OnDisable() => LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly = true;
    }
}
