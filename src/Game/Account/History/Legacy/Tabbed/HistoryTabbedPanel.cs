/*
 * Drives the history panel in one of two layouts: authored tabs with a chip row for each list, or
 * a single chip row over both lists. Open wires the buttons, starts the load and sets tab, chips
 * and scroll; later clicks enter through SelectTab or SelectFilterChip. The active tab and chip
 * fields hold the player's choice, and the Show and Paint passes derive visibility and colours
 * from them. The binder holds the filters and decides which rows match, so OnBackendItemsChanged
 * has to run after the rows change to apply them again.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAHistoryCenterPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Tabs and chips of the history as a panel of home: three authored tabs, or one row of chips built in code.
/// <see cref="LudoMivelAAAHistoryCenterV3Controller"/> replaced it; shown in "Legacy.History.Tabs".
/// </summary>
sealed partial class HistoryTabbedPanel(Component owner, LudoMivelAAAHistoryCenterPanelBackendBinder binder)
{
    const string TxnChip = "HistoryTxnFilter_", GameChip = "HistoryGameFilter_";

    /// <summary>
    /// Each name is also the end of a node name: "Deposit" is looked for as
    /// "HistoryTxnFilter_Deposit". A chip's name is passed to the binder as its filter too, so
    /// renaming one means changing the scene, the binder and the toast texts together.
    /// </summary>
    static readonly string[]
        Tabs = ["Overview", "Transactions", "Games"],
        FunctionalChips = ["All", "Games", "Wallet", "Refunds", "Rewards"],
        TxnChips = ["All", "Deposit", "Withdraw", "Entries", "Winnings", "Refunds", "MivelPay", "MivelShop"],
        GameChips = ["All", "Duel", "Arena", "Elite", "LocalCup", "Combat", "Practice"];

    /// <summary>
    /// The active tab's border has zero alpha, so its outline disappears, while an active chip
    /// keeps a visible one.
    /// </summary>
    static readonly Look
        ChipIdle = new(new(1, 1, 1, 0.055f), new(1, 1, 1, 0.08f), Color.Hex("#BDB6C3")),
        ChipActive = new(Color.Hex("#FFD52A"), new(1, 0.88f, 0.3f, 0.72f), Color.Hex("#141414")),
        TabIdle = ChipIdle with { Text = Color.Hex("#C9C3CC") },
        TabActive = new(Color.Hex("#FFDF4A"), new(1, 0.82f, 0, 0), Color.Hex("#141414"));

    string activeTabId = "overview", activeTxnChip = "All", activeGameChip = "All";
    Routine? tabStateRoutine;

    public HistoryDetailOverlay Detail { get; } = new(owner, binder);

    /// <summary>The tab that the player chose last.</summary>
    public string? ChosenTab { get; set; }

    Node Panel => owner.Node;

    /// <summary>
    /// Either of the two authored nodes is enough to choose the tabbed layout, whatever
    /// HasFunctionalHistoryLayout would say. The answer is worked out again at each read.
    /// </summary>
    bool UseLegacyFunctionalHistoryLayout =>
        Panel.FirstBelow("FullHistoryV2Root", "HistoryCenterOverviewPanel") is null
            && HasFunctionalHistoryLayout(Panel);

    /// <summary>
    /// Chips without a case use their own name, so "Wallet" gives "Wallet selected". "Rewards" and
    /// "Winnings" both end up as "Winnings selected".
    /// </summary>
    public static string GetTransactionChipToast(string chip) => chip switch
    {
        "All" => "All activity",
        "Deposit" => "Deposits selected",
        "Withdraw" => "Withdrawals selected",
        "Entries" => "Game entries selected",
        "Rewards" => "Winnings selected",
        _ => chip + " selected",
    };

    public static string GetGameChipToast(string chip) => chip switch
    {
        "All" => "All game modes",
        "LocalCup" => "Local Cup selected",
        "Combat" => "Global Combat selected",
        "Practice" => "Play Free selected",
        _ => chip + " selected",
    };

    /// <summary>Wires the panel, shows a tab from its top and loads what it lists.</summary>
    public void Open(string tab, string? gameMode)
    {
        Detail.ForceDismissDetailOverlayImmediate();
        Wire();
        if (UseLegacyFunctionalHistoryLayout)
        {
            DisableLegacyLayout(Panel);
            ConfigureFunctionalTabState(tab, gameMode);
            // ChosenTab was set by the line above, so the two must stay in this order. Only an
            // opening on the games loads their history here.
            binder.Refresh(loadGameHistory: ChosenTab != "transactions");
        }
        else
        {
            // First, or the tab would load its games alone and hold the transactions off.
            binder.Refresh(LudoMivelAAAHistoryCenterPanelController.NormalizeFullHistoryTabId(tab) != "transactions");
            SelectTab(tab, scrollToTop: true);
            // Takes the same path as a click on the chip, toast included.
            if (gameMode is not null) SelectFilterChip(gameMode, isTransaction: false);
        }
        RefreshScrollLayout(scrollToTop: true);
    }

    public void SelectTab(string? tab, bool scrollToTop)
    {
        ChosenTab = activeTabId = LudoMivelAAAHistoryCenterPanelController.NormalizeFullHistoryTabId(tab);
        // The overview needs the games as well, since its figures are worked out from their
        // records.
        if (activeTabId != "transactions") binder.EnsureGameHistoryLoaded();
        LudoMivelAAAHistoryCenterPanelLayout.RepairScrollStructure(Panel);
        ReassertActiveTabState();
        RefreshScrollLayout(scrollToTop);
    }

    /// <summary>Now, and once more after whatever else touches the tabs in the next frame.</summary>
    public void ReassertActiveTabState()
    {
        if (UseLegacyFunctionalHistoryLayout) return;
        ApplyAuthoritativeTabState();
        // A pass still waiting is dropped, so repeated calls leave one late pass rather than
        // several.
        owner.Stop(tabStateRoutine);
        if (owner.IsActiveAndEnabled) tabStateRoutine = owner.Run(Later());

        IEnumerator Later()
        {
            // Waits for the next frame and then for its end, so that this pass comes after that
            // frame's other updates.
            yield return null;
            yield return Wait.EndOfFrame;
            ApplyAuthoritativeTabState();
        }
    }

    public void OnBackendItemsChanged()
    {
        ApplyRowFilters();
        RefreshScrollLayout(scrollToTop: false);
        ReassertActiveTabState();
    }

    /// <summary>
    /// Closes one layer for each call, the search before the detail. False tells the caller that
    /// neither was open.
    /// </summary>
    public bool TryHandleBack()
    {
        if (IsSearchOpen) CloseHistorySearch();
        else if (Detail.IsOpen) Detail.CloseDetailOverlay();
        else return false;
        return true;
    }

    void Wire()
    {
        foreach (var tab in Tabs) Bind("HistoryCenterTab_" + tab, () => SelectTab(tab, scrollToTop: true));
        foreach (var chip in UseLegacyFunctionalHistoryLayout ? FunctionalChips : TxnChips)
            Bind(TxnChip + chip, () => SelectFilterChip(chip, isTransaction: true));
        foreach (var chip in GameChips) Bind(GameChip + chip, () => SelectFilterChip(chip, isTransaction: false));
        EnsureHistoryHeaderButtons(Panel);
        Bind("HistoryCenterPanelSearchButton", OpenHistorySearch);
        Detail.EnsureDetailDrawer();
        Panel.GetOrAdd<LudoMivelAAAHistoryCenterPanelInteractions>().Install();
    }

    void Bind(string name, Action action)
    {
        // A name that the present layout lacks is skipped, so the same lists of names can be tried
        // on either layout.
        if (Panel.MaybeBelow(name) is not { } node) return;
        node.Get<Graphic>()?.TakesHits = true;
        node.GetOrAdd<Button>().Interactable = true;
        node.Get<Button>().Wire(action);
    }

    void ApplyAuthoritativeTabState()
    {
        foreach (var tab in Tabs)
        {
            Show($"HistoryCenter{tab}Panel", tab.SameAs(activeTabId));
            Paint(Panel.Maybe<Button>("HistoryCenterTab_" + tab), tab.SameAs(activeTabId) ? TabActive : TabIdle);
        }
        foreach (var (kind, tab) in new[] { ("Txn", "transactions"), ("Game", "games") })
        {
            Show($"History{kind}Filters", tab == activeTabId);
            // The summary row gives way to an active empty state. If there is no empty state node
            // at all, the row is shown with its tab.
            Show($"History{kind}SummaryRow",
                tab == activeTabId && Panel.MaybeBelow($"History{kind}EmptyState") is not { Active: true });
        }
        ApplyChipGroups();
    }

    void ConfigureFunctionalTabState(string tab, string? gameMode)
    {
        // Both lists stay visible together here; the single chip row decides which of their rows
        // can be seen.
        foreach (var name in (string[])["CenterTransactionsPanel", "CenterGamesPanel", "TxnFilters"])
            Show("History" + name, true);
        foreach (var name in (string[])["GameFilters", "TxnSummaryRow", "GameSummaryRow"])
            Show("History" + name, false);
        var isGames = tab.SameAs("games");
        ChosenTab = isGames ? "games" : "transactions";
        // Opening on the games forces the "Games" chip. Opening elsewhere resets a leftover
        // "Games" to "All" but keeps another choice, such as "Refunds".
        if (isGames || activeTxnChip.SameAs("Games")) activeTxnChip = isGames ? "Games" : "All";
        // A game mode counts only when the panel opens on the games.
        if (isGames && gameMode is not null) binder.SetGameFilter(activeGameChip = gameMode);
        binder.SetTransactionFilter(activeTxnChip);
        ApplyChipGroups();
    }

    void SelectFilterChip(string chip, bool isTransaction)
    {
        if (isTransaction) binder.SetTransactionFilter(activeTxnChip = chip);
        else binder.SetGameFilter(activeGameChip = chip);
        // An opening on the transactions leaves the game history out, so choosing the "Games" chip
        // of the single row has to load it.
        if (chip == "Games") binder.EnsureGameHistoryLoaded();
        ApplyChipGroups();
        Find.First<LudoMivelAAAHomeController>(inactive: true)
            ?.ShowToast(isTransaction ? GetTransactionChipToast(chip) : GetGameChipToast(chip));
    }

    void ApplyChipGroups()
    {
        // Inactive buttons are painted too, so a hidden chip row already has the right colours
        // when its tab is shown.
        foreach (var button in Panel.AllBelow<Button>(inactive: true))
            if (button.Node.Name is var name && (name.StartsWith(TxnChip) || name.StartsWith(GameChip)))
                Paint(button, name == TxnChip + activeTxnChip || name == GameChip + activeGameChip
                    ? ChipActive : ChipIdle);
    }

    void ApplyRowFilters()
    {
        // In the single-row layout one filter judges both kinds of row; in the tabbed layout each
        // kind answers to its own.
        var isFunctional = UseLegacyFunctionalHistoryLayout;
        foreach (var key in binder.GetTransactionRowKeys().Concat(binder.GetGameRowKeys()))
            // A row of the last load may still be there under the same name, until the frame ends.
            Panel.MaybeBelow(key)?.Parent!.Children.Last(row => row.Name == key).Active =
                isFunctional ? binder.RowMatchesFunctionalFilter(key)
                : binder.IsTransactionRowKey(key) ? binder.RowMatchesTransactionFilter(key)
                : binder.RowMatchesGameFilter(key);
        // The empty state depends on there being no game rows at all. A search that merely hides
        // them all does not bring it up.
        if (isFunctional) Show("HistoryGameEmptyState", activeTxnChip == "Games" && !binder.GetGameRowKeys().Any());
        else LudoMivelAAAHistoryCenterPanelLayout.RepairScrollStructure(Panel);
    }

    void RefreshScrollLayout(bool scrollToTop)
    {
        // The tabbed layout has nothing to do here unless the scroll must go to the top.
        if (UseLegacyFunctionalHistoryLayout) ApplyHistoryLayout(Panel, scrollToTop);
        else if (scrollToTop && ShownScroll() is { } scroll)
        {
            // The layout is settled first so that the position applies to the final height, and
            // movement is stopped so that it cannot carry the list away again. A position of 1 is
            // the top.
            Layout.Settle();
            scroll.Stop();
            scroll.VerticalPosition = 1;
        }
    }

    /// <summary>
    /// The overview's scroll has no fixed name here, so the first one whose name does not end in
    /// "ListScroll" is taken.
    /// </summary>
    ScrollView? ShownScroll() => activeTabId switch
    {
        "games" => Panel.Maybe<ScrollView>("HistoryGameListScroll"),
        "transactions" => Panel.Maybe<ScrollView>("HistoryTxnListScroll"),
        _ => Panel.AllBelow<ScrollView>().Find(scroll => !scroll.Node.Name.EndsInAny("ListScroll")),
    };

    void Show(string name, bool isShown) => Panel.MaybeBelow(name)?.Active = isShown;

    /// <summary>
    /// The fill goes to the button's target graphic if that is a Picture, otherwise to a Picture on
    /// the button itself. A missing outline or caption is skipped.
    /// </summary>
    static void Paint(Button? button, Look look)
    {
        if (button is null) return;
        (button.Interactable, button.ShowsState) = (true, false);
        (button.TargetGraphic as Picture ?? button.Get<Picture>())?.Color = look.Fill;
        button.Get<Outline>()?.Color = look.Border;
        button.Caption()?.Color = look.Text;
    }

    sealed record Look(Color Fill, Color Border, Color Text);
}
