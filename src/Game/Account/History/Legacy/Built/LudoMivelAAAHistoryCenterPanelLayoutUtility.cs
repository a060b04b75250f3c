/*
 * Sizes and orders the nodes of the code-built history panel, which it finds by name. Join
 * registers ApplyHistoryLayout for the panel with HasFunctionalHistoryLayout as its condition, and
 * LudoMivelAAAHistoryCenterPanelLayoutDriver is given the same pair. Each pass settles the chrome,
 * then the stacking of the content, then the card and its rows, and only then rebuilds the outer
 * scroll, since that rebuild needs the heights set before it. The constants are unscaled and go
 * through Scaled where they are used.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays out the history that is built in code. The timeline replaced it; shown in "Legacy.History.Built".
/// </summary>
public static class LudoMivelAAAHistoryCenterPanelLayoutUtility
{
    internal const string Chrome = "HistoryCenterPanelChrome", HeaderName = "HistoryCenterPanelHeader";
    internal const string Marker = "HistoryFunctionalRoot", Card = "HistoryActivityCard";
    internal const float ContentSpacing = 12, FilterHeight = 34, RowHeight = 68, RowGap = 9, IconSize = 38;
    internal const int CardPad = 37, RowPad = 29;
    /// <summary>
    /// The least number of transaction rows to make room for while no game row is active.
    /// </summary>
    const int SeedRowCount = 4;

    static readonly OnePass Pass = new();

    /// <summary>
    /// Unscaled text size and row height by node name. ResetRow leaves labels with other names
    /// alone, such as the "Label" in a status pill.
    /// </summary>
    static readonly Dictionary<string, (float Size, float Height)> RowTexts = new()
    {
        ["Title"] = (13, 16),
        ["Sub"] = (11, 16),
        ["Amount"] = (12, 18),
        ["Icon"] = (18, IconSize),
    };

    public static void Join() => PanelHooks.Current.Layouts["HistoryCenterPanel"] =
        new(ApplyHistoryLayout) { When = HasFunctionalHistoryLayout };

    /// <summary>
    /// All three nodes must be there. LayOut counts on this when it takes the card without a null
    /// check.
    /// </summary>
    public static bool HasFunctionalHistoryLayout(Node? panelRoot) =>
        panelRoot != null && Array.TrueForAll([Marker, Chrome, Card], name => panelRoot.MaybeBelow(name) is not null);

    public static void ApplyHistoryLayout(Node? panelRoot, bool scrollToTop)
    {
        if (HasFunctionalHistoryLayout(panelRoot)) Pass.Run(() => LayOut(panelRoot!, scrollToTop));
    }

    public static void EnsureHistoryHeaderButtons(Node panelRoot)
    {
        FixFunctionalHeaderIconButtons(panelRoot.MaybeBelow(HeaderName), Scaled(42));
        EnsureFunctionalHeaderIconButton(panelRoot.MaybeBelow("HistoryCenterPanelSearchButton")?.Box, Scaled(42));
    }

    public static void DisableLegacyLayout(Node panelRoot) =>
        panelRoot.Get<LudoMivelAAAHistoryCenterPanelLayout>()?.DisableRuntimeApply();

    static void LayOut(Node panel, bool scrollToTop)
    {
        // The older layout component is switched off before any size is set, so that it does not
        // apply its own over these.
        DisableLegacyLayout(panel);
        LayoutChromeAndScrollViewport(panel, Chrome, HeaderName, PadTop, PadBottom, PadX, ChromeScrollGap);
        FixFunctionalHeaderTitleWrap(panel.MaybeBelow(HeaderName + "TitleWrap")?.Box, Scaled(180));
        FixFunctionalHeaderIconButtons(panel.MaybeBelow(HeaderName), Scaled(42));

        FlattenNestedListScroll(panel, "HistoryTxnListScroll", "HistoryTxnGrid");
        FlattenNestedListScroll(panel, "HistoryGameListScroll", "HistoryGameGrid");
        NormalizeContentStackChildren(panel);
        StackHistoryPrototypeContent(panel);
        ConfigureActivityCard(panel.MaybeBelow(Card)!);
        // The target on the left is evaluated first, so GetOrAdd has made the hint by the time Get
        // reads it on the right.
        if (panel.MaybeBelow("HistoryTxnListScroll") is { Active: true } list)
            list.GetOrAdd<LayoutHint>().FlexibleHeight = list.Get<LayoutHint>()!.MinHeight = 0;

        if (ResolveOuterPanelScroll(panel) is { Content: { } content } scroll)
        {
            // The reset and the rebuild can move the content, so its position is kept and put back
            // afterwards. Scrolling to the top comes last and therefore wins over the kept
            // position.
            var position = content.Position;
            ResetScrollContentRoot(content, Scaled(ContentSpacing));
            content.Node.Get<ColumnGroup>()?.SizeAsStack();
            Layout.Rebuild(content);
            content.Position = position;
            if (scrollToTop) SafeScrollToTop(scroll);
        }
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(panel);
        LudoMivelScrollRectEnsureUtility.EnsurePanelScrollsOnOpen(panel);
    }

    static void StackHistoryPrototypeContent(Node panel)
    {
        // Place only advances for direct children of "Content". Without a search bar the chips get
        // index 0 and the card 1, and everything else moves behind them.
        var (content, place) = (panel.MaybeBelow("Content"), 0);
        foreach (var block in panel.EachNamed("HistoryCenterSearchBar", "HistoryTxnFilters", Card))
        {
            if (block.Parent != content) continue;
            block.SiblingIndex = place++;
            // The search bar keeps the state it is in, while chips and card are always switched
            // on.
            if (block.Name != "HistoryCenterSearchBar") block.Active = true;
        }
        panel.MaybeBelow("HistoryTxnFilters")?.Box.AskForRow(Scaled(FilterHeight));
    }

    /// <summary>It has room for four rows, or for all there are: else the last could not be reached.</summary>
    static void ConfigureActivityCard(Node card)
    {
        (card.MaybeChild("Inner") ?? card).Stacking(Scaled(8))?.Padding = new(CardPad);
        card.MaybeBelow("HistoryActivityLabel")?.Box.AskForRow(Scaled(14));
        var games = Rows("HistoryGameGrid").Count();
        // With no games, two transactions still get room for four rows. With three games and no
        // transactions the count is 0, and Block hides the transactions panel.
        var transactions = Math.Max(Rows("HistoryTxnGrid").Count(), games == 0 ? SeedRowCount : 0);
        var height = Block("HistoryCenterTransactionsPanel", "HistoryTxnGrid", transactions)
            + Block("HistoryCenterGamesPanel", "HistoryGameGrid", games);
        // Four transactions and no games give 42 + 8 + 299 = 349 before scaling.
        card.Box.AskForRow(Scaled(2 * 14 + 14) + height);

        IEnumerable<Node> Rows(string grid) => card.MaybeBelow(grid)?.Children.Where(row => row.Active) ?? [];

        float Block(string holder, string grid, int rows)
        {
            card.MaybeBelow(holder)?.Active = rows > 0;
            if (rows == 0) return 0;
            // There is one gap fewer than there are rows: 4 * (68 + 9) - 9 = 299.
            var block = Scaled(rows * (RowHeight + RowGap) - RowGap);
            foreach (var node in card.EachNamed(holder, grid)) node.Box.AskForRow(block);
            NormalizeGridChildren(card.MaybeBelow(grid));
            card.MaybeBelow(grid)?.Stacking(Scaled(RowGap));
            foreach (var row in Rows(grid)) ResetRow(row);
            // The 8 is the spacing that the card's own stack puts before the block.
            return Scaled(8) + block;
        }
    }

    static void ResetRow(Node row)
    {
        row.Box.AskForRow(Scaled(RowHeight));
        if (row.SizingRow() is { } group)
        {
            (group.Spacing, group.Padding) = (Scaled(10), new(RowPad));
            row.MaybeChild("Copy")?.TakingRest(Scaled(120));
            row.MaybeChild("RowIcon")?.FixedSize(Scaled(IconSize), Scaled(IconSize));
            row.MaybeChild("Side")?.Wide(Scaled(72), least: Scaled(56), flexible: 0);
        }
        foreach (var text in row.AllBelow<Label>(inactive: true))
        {
            if (!RowTexts.TryGetValue(text.Node.Name, out var type) || text.Get<LayoutHint>() is not { } hint) continue;
            // A label that should stretch but has collapsed to nothing gets a height first. This
            // reads the hint's old preferred height, so it must run before the lines below replace
            // it.
            if (hint.FlexibleWidth > 0 && text.Box is { Width: <= 0.01f, Height: <= 0.01f })
                text.Box.SetHeight(hint.PreferredHeight);
            text.Size = Scaled(type.Size);
            hint.PreferredHeight = hint.MinHeight = Scaled(type.Height);
        }
    }
}
