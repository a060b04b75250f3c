/*
 * Creates the node tree of a history panel in code, filled with sample rows. Build checks the
 * panel, empties its chrome and content, then adds header, chips, activity card and some hidden
 * nodes in that order, and finishes by making the content a column that fits its height. The small
 * helpers at the end give faces, pills, rows and texts one look.
 * LudoMivelAAAHistoryCenterPanelLayoutUtility later finds these nodes by name and sizes them, so
 * names and shared measures must agree between the two classes.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAHistoryCenterPanelLayoutUtility;
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Builds a header, five chips and one card of rows. The timeline replaced it; shown in "Legacy.History.Built".
/// </summary>
public static class LudoMivelAAAHistoryCenterFunctionalUiBuilder
{
    /// <summary>
    /// Shared by the visible chips and the hidden legacy ones, so "All" becomes
    /// "HistoryTxnFilter_All" and "Deposit" becomes "HistoryTxnFilter_Deposit".
    /// </summary>
    const string Chip = "HistoryTxnFilter_";

    static readonly Color CardFill = Color.Hex("#12121A"), CardStroke = new(1, 1, 1, 0.085f);
    static readonly Color Muted = Color.Hex("#BDB5A6"), AmountGreen = Color.Hex("#37EE97");
    static readonly Color AmountRed = Color.Hex("#FF7F8B"), AmountNeutral = Color.Hex("#F2EAD0");

    static readonly (Color Fill, Color Border, Color Text)
        ChipActive = (Color.Hex("#FFD600"), new(1, 0.84f, 0, 0.7f), Color.Hex("#09090D")),
        ChipIdle = (new(1, 1, 1, 0.055f), new(1, 1, 1, 0.08f), Color.Hex("#BDB6C3"));

    /// <summary>
    /// Name becomes the end of the node's name, as in "HistoryTxnRow_Duel". The layout utility
    /// reserves room for four rows through its own SeedRowCount, so a shorter list here leaves a
    /// gap in the card unless that constant follows.
    /// </summary>
    static readonly (string Name, string Icon, string Title, string Line, string Amount, Color Ink)[] SeedRows =
    [
        ("Duel", "⚔️", "Duel Victory", "Won against Opponent · 5 minutes ago.", "+D90", AmountGreen),
        ("Arena", "💸", "Arena refund", "Match failed to start after 45s.", "+D50", AmountGreen),
        ("Coins", "🪙", "Coin pack bought", "1,250 WC pack.", "-D200", AmountRed),
        ("Cup", "🏆", "Ridero Var run", "Score 428 · Rank #4.", "Score", AmountNeutral),
    ];

    public static void Build(Node? panelRoot, string? panelRootName)
    {
        // Every check comes before the first change, so a panel without "Inner" or "Content" is
        // left exactly as it was.
        if (panelRoot == null || panelRootName.IsBlank() || panelRoot.MaybeBelow("Inner") is not { } inner
            || panelRoot.MaybeBelow("Content") is not { } content) return;
        BuildHeader(Emptied(inner.EnsureChild(Chrome)));
        // Content is emptied here, as the argument of the first call that fills it. The two calls
        // below add to the same node, so they must stay after this one.
        BuildFilterPills(Emptied(content));
        BuildActivityCard(content);
        BuildHiddenCompatNodes(content);
        (panelRoot.MaybeBelow(Marker) ?? content.Item(Marker)).Hidden();
        content.GetOrAdd<ColumnGroup>();
        content.Stacking(Scaled(ContentSpacing));
        content.GetOrAdd<FitContent>().FitHeightOnly();
    }

    // At once: until the frame's end the old objects would be found before the new ones of their names.
    static Node Emptied(Node parent)
    {
        // The array is a snapshot, because destroying children changes the collection being
        // walked. The marker is spared, and Build takes it up again instead of making a second
        // one.
        foreach (var child in parent.Children.Where(child => child.Name != Marker).ToArray()) child.DestroyNow();
        return parent;
    }

    static void BuildHeader(Node chrome)
    {
        var header = chrome.Item(HeaderName).Row(Scaled(12), Alignment.Left).FixedHeight(Scaled(58));
        IconButton(header.Item("HistoryCenterPanelBackButton"), "←");
        var titles = header.Item("HistoryCenterPanelTitleWrap").Column(Scaled(2), Alignment.Left).Wide(flexible: 1);
        // The French table knows this word only as a verb.
        Text(titles, "HistoryCenterPanelKicker", "Records", 10, Muted).Verbatim = true;
        Text(titles, "HistoryCenterPanelTitleText", "History", 25, Color.White).CharacterSpacing = -0.7f;
        IconButton(header.Item("HistoryCenterPanelSearchButton"), "🔎");
        // Keeps the row from stretching its children to its height of 58, so that the buttons stay
        // 42 square.
        header.Get<RowGroup>()!.ExpandHeight = false;
    }

    static void BuildFilterPills(Node content)
    {
        var row = content.Item("HistoryTxnFilters").Row(Scaled(8), Alignment.Left).FixedHeight(Scaled(FilterHeight));
        foreach (var name in (string[])["All", "Games", "Wallet", "Refunds", "Rewards"])
            Pill(row.Item(Chip + name), name, isActive: name == "All");
    }

    static void BuildActivityCard(Node content)
    {
        var card = Face(content.Item(Card), CardFill, CardStroke).Column(Scaled(8)).Padded(CardPad).Fitted();
        Text(card, "HistoryActivityLabel", "RECENT ACTIVITY", 10, Muted).CharacterSpacing = 0.8f;
        // Grid returns the inner node, so the sample rows become children of "HistoryTxnGrid" and
        // not of the panel around it.
        var transactions = Grid(card.Item("HistoryCenterTransactionsPanel").Carrying<FadeGroup>(), "HistoryTxnGrid");
        foreach (var (name, icon, title, line, amount, ink) in SeedRows)
            Row(transactions.Item("HistoryTxnRow_" + name), icon, title, line, amount, ink).Hide("StatusPill");
        // Added after the sample rows, so the empty text and the template stand behind them among
        // the grid's children.
        EndList(transactions, "HistoryTxn", "No transactions yet.");
        EndList(Grid(card.Item("HistoryCenterGamesPanel").Hidden(), "HistoryGameGrid"), "HistoryGame",
            "No game history yet.");

        static Node Grid(Node holder, string name) =>
            holder.Column(Scaled(RowGap)).Item(name).Column(Scaled(RowGap)).Fitted();

        // Both nodes start hidden, and the layout utility counts active children only, so neither
        // takes up height in the card. The stem "HistoryTxn" gives "HistoryTxnEmptyState" and
        // "HistoryTxnRowTemplate".
        static void EndList(Node grid, string stem, string empty)
        {
            Text(grid.Item(stem + "EmptyState").Hidden(), "Label", empty, 12, Muted, TextAlign.Center);
            Row(grid.Item(stem + "RowTemplate").Hidden(), "•", "—", "—", "—", AmountNeutral);
        }
    }

    /// <summary>What the controller of the three tabs looks for.</summary>
    static void BuildHiddenCompatNodes(Node content)
    {
        var chips = content.Item("HistoryTxnLegacyFilters").Hidden();
        foreach (var name in (string[])["Deposit", "Withdraw", "Purchases"]) Pill(chips.Item(Chip + name), name);
        var tabs = content.Item("HistoryCenterTabs").Hidden().Row();
        Pill(tabs.Item("HistoryCenterTab_Transactions"), "Transactions", isActive: true);
        Pill(tabs.Item("HistoryCenterTab_Games"), "Game History");
        foreach (var name in (string[])["HistoryGameFilters", "HistoryTxnSummaryRow", "HistoryGameSummaryRow"])
            content.Item(name).Hidden().FixedHeight(0);
    }

    /// <summary>
    /// The child names are a contract with ResetRow in the layout utility: it looks for "Copy",
    /// "RowIcon" and "Side", and sizes the texts "Title", "Sub", "Amount" and "Icon". A renamed
    /// child is skipped there without any error.
    /// </summary>
    static Node Row(Node row, string icon, string title, string line, string amount, Color ink)
    {
        Face(row, new(1, 1, 1, 0.035f), new(1, 1, 1, 0.075f)).Pressable().FixedHeight(Scaled(RowHeight))
            .EnsureRow(Scaled(10), Alignment.Left, new(RowPad));
        var tile = row.Item("RowIcon").FixedSize(Scaled(IconSize), Scaled(IconSize)).Tint(new(1, 0.82f, 0, 0.12f));
        Text(tile.Node, "Icon", icon, 18, Color.White, TextAlign.Center);
        var copy = row.Item("Copy").Column(Scaled(4)).Share(1);
        Text(copy, "Title", title, 13, Color.White).CutToOneLine();
        Text(copy, "Sub", line, 11, Muted).CutToOneLine();
        // The side column prefers 72, may shrink to 56 and takes no spare width, which leaves the
        // rest of the row to "Copy".
        var side = row.Item("Side").Column(Scaled(4), Alignment.TopRight).Wide(Scaled(72), Scaled(56), 0);
        Text(side, "Amount", amount, 12, ink, TextAlign.Right);
        var pill = side.Item("StatusPill").High(Scaled(22)).Tint(new(0.13f, 0.88f, 0.51f, 0.13f));
        Text(pill.Node, "Label", "—", 10, AmountGreen, TextAlign.Center);
        return row;
    }

    static void IconButton(Node node, string glyph)
    {
        Face(node, new(1, 1, 1, 0.07f), CardStroke).Pressable().FixedSize(Scaled(42), Scaled(42));
        Text(node, "Label", glyph, 18, Color.White, TextAlign.Center);
    }

    static void Pill(Node node, string label, bool isActive = false)
    {
        var (fill, border, ink) = isActive ? ChipActive : ChipIdle;
        // Eight units a letter plus 24, but at least 56: "All" comes to 48 and is raised to 56,
        // while "Purchases" gets 96.
        Face(node, fill, border).Pressable().FixedHeight(Scaled(FilterHeight))
            .Wide(Scaled(Math.Max(56, 8 * label.Length + 24)));
        // Its width follows the English word, so a longer translation shrinks.
        Text(node, "Label", label, 11, ink, TextAlign.Center).SizedBetween(Scaled(8), Scaled(11))
            .Box.Stretch(left: 10, right: 10);
    }

    static Node Face(Node node, Color fill, Color rim)
    {
        // Add makes a new outline on each call, so this expects a node that has not been given a
        // face before.
        node.Tint(fill).Node.Add<Outline>().MakeHairline(rim);
        return node;
    }

    /// <summary>
    /// The extra 4 is added after scaling, so the room above and below the letters does not grow
    /// with the screen.
    /// </summary>
    static Label Text(Node parent, string name, string text, float size, Color ink, TextAlign align = TextAlign.Left) =>
        parent.Filled(name).High(Scaled(size) + 4).Write(text, Scaled(size), Font.Bold, ink, align);
}
