/*
 * Fills a list of wallet or game records below the panel's root and keeps its summary and empty
 * state in line with the rows. Objects are found by names that contain the kind, and are looked up
 * at each use, so a panel that lacks one simply goes without it. A row comes from the grid's
 * template through ConfigureRow or, where that returns false, from Draw as a plain one.
 * FinalizeGridLayout belongs after the rows, because the empty state depends on how many are
 * active. Row keys have to begin with "HistoryTxnRow_" or "HistoryGameRow_", or the rows are not
 * counted or cleared.
 */
using System.Globalization;
using static LudoMivel.Game.HistoryFormats;
using static LudoMivel.Game.Words;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// One of the two lists of the tabbed panel: its rows, its summary boxes and its empty state. The timeline replaced
/// it, and has none of these objects; shown in "Legacy.History.Tabs".
/// </summary>
/// <param name="kind">"Txn" or "Game", as in the names of its objects.</param>
sealed class HistoryListPanel(Node root, string kind)
{
    const string Fallback = "_EmptyFallback";

    static readonly Color AmountGreen = Color.Hex("#37EE97"), AmountRed = Color.Hex("#FF7F8B");
    static readonly Color AmountNeutral = Color.Hex("#F2EAD0"), Faint = Color.Hex("#CBBE9A");

    static readonly (Color Fill, Color Ink)
        PillWin = (new(0.13f, 0.88f, 0.51f, 0.13f), Color.Hex("#44F1A0")),
        PillLoss = (new(1, 0.43f, 0.49f, 0.13f), Color.Hex("#FF8794")),
        PillPending = (new(1, 0.82f, 0, 0.13f), Color.Hex("#FFDD58"));

    /// <summary>
    /// A status that meets no rule gets PillWin in ConfigureRow, so "completed" is green.
    /// </summary>
    static readonly WordRules<(Color Fill, Color Ink)>
        StatusPills = new(("pending|processing", PillPending), ("loss|failed|reject", PillLoss)),
        GamePills = new(("pending|live|active", PillPending), ("loss|lost", PillLoss));

    /// <summary>
    /// Applied to a row's name, title and line joined together, so a word in any of the three can
    /// decide; "all" is the answer when none does.
    /// </summary>
    static readonly WordRules<string> AuthoredKinds = new(
        ("refund|arena", "refund"), ("coin|purchase|pack", "purchases"), ("reward|bonus", "rewards"),
        ("deposit", "deposit"), ("withdraw", "withdraw"), ("duel", "duel"), ("cup|dalasi", "localcup"),
        ("combat", "combat"));

    Node? Grid => Part("Grid");

    public void Clear(string message)
    {
        // Hidden first: a destroyed row stays until the frame ends, and would count against the message.
        foreach (var row in Rows()) row.Hidden().Destroy();
        // Names the boxes of both kinds; those that this list does not have are passed over.
        foreach (var box in (string[])["In", "Out", "Pending", "Played", "Wins", "Best"]) SetSummaryBox(box, EmDash);
        ShowEmpty(message);
    }

    /// <summary>Fills a copy of the grid's row template; false when it has none, and plain rows must do.</summary>
    public bool ConfigureRow(string key, LudoMivelAAAHistoryDetailRecord record, Action open)
    {
        // The template itself stays in the grid for the next copy, which is why the copy has to be
        // given its own name and be activated.
        if (Grid?.MaybeChild($"History{kind}RowTemplate")?.Clone(Grid) is not { } row) return false;
        (row.Name, row.Active) = (key, true);
        row.GetOrAdd<Button>().Wire(open);
        // Wins colour games alone: a transaction's amount gets its colour from its sign.
        var isWin = !record.IsTransaction && record.Status.HoldsAny("win");
        var (fill, ink) = (record.IsTransaction ? StatusPills : GamePills).Of(record.Status, PillWin);
        SetText("RowIcon/Icon", record.Icon);
        SetText("Copy/Title", record.Title);
        SetText("Copy/Sub", record.Subtitle)?.Sense = record.Opponents;
        // "-50" is red and "+50" green. A bare "50" is green for a won game and neutral otherwise.
        SetText("Side/Amount", record.Amount)?.Color = record.Amount.StartsWith('-') ? AmountRed
            : record.Amount.StartsWith('+') || isWin ? AmountGreen
            : AmountNeutral;
        SetText("Side/StatusPill/Label", record.Status.ToUpperInvariant())?.Color = ink;
        row.Maybe<Picture>("StatusPill")?.Color = fill;
        return true;

        // Returns null when the row has no such label, so the callers' colour is skipped along
        // with the text. Markup is off, so that signs in names and titles are shown as they are.
        Label? SetText(string path, string text)
        {
            if (row.Find(path)?.Get<Label>() is not { } label) return null;
            (label.Text, label.Markup) = (text, false);
            return label;
        }
    }

    /// <summary>The rows that a scene has put into the grid itself, as their texts tell them.</summary>
    public IEnumerable<(string Key, LudoMivelAAAHistoryDetailRecord Record, string Kind)> AuthoredRows()
    {
        // The texts are read while the caller steps through the result, so it has to be used up
        // before the rows are cleared.
        foreach (var row in Rows().Where(row => row.Active))
        {
            var (title, line, amount) = (TextAt("Copy/Title"), TextAt("Copy/Sub"), TextAt("Side/Amount"));
            var status = TextAt("Side/StatusPill/Label").Or(EmDash);
            var meta = HistoryRecords.BuildMetaRows(
                ("Title", title), ("Subtitle", line), ("Amount", amount), ("Status", status));
            yield return (row.Name,
                new(TextAt("RowIcon/Icon"), title, line, amount, status, line, kind == "Txn", row.Name, "", meta),
                AuthoredKinds.Of($"{row.Name} {title} {line}", "all"));

            string TextAt(string path) => row.Find(path)?.Get<Label>()?.Text ?? "";
        }
    }

    /// <summary>
    /// The first text that is not empty wins, so the order of the arguments is the order of
    /// preference; the relative time is the last resort for the second line.
    /// </summary>
    public void Draw(string key, WalletHistoryItem item, Action open) => CreateSimpleHistoryRow(key, open,
        FirstNonEmpty(item.title, item.label, item.type, "Transaction"),
        FirstNonEmpty(item.subtitle, item.description, FormatRelativeTime(item.CreatedAt)),
        item.Amount, item.status.Or(""), item.IsPositive ? AmountGreen : AmountRed);

    /// <summary>
    /// The amount keeps the neutral colour whatever the result, unlike in a row made from the
    /// template.
    /// </summary>
    public void Draw(string key, GameHistoryItem item, Action open) => CreateSimpleHistoryRow(key, open,
        FirstNonEmpty(item.title, item.gameName, item.mode_name, item.modeName, item.mode, "Game"),
        FirstNonEmpty(item.result_label, item.resultLabel, item.outcome, item.status, item.summary),
        FormatGameNetAmount(item), FirstNonEmpty(item.status, item.result), AmountNeutral);

    public void FinalizeGridLayout(string whenEmpty)
    {
        var what = kind == "Txn" ? "transaction" : "game history";
        // Without a grid there are no rows, so the message is sure to be shown. With rows,
        // ShowEmpty hides it again.
        ShowEmpty(Grid is null ? $"Could not build {what} list." : whenEmpty);
        if (Grid is null) return;
        LudoMivelAAAHistoryCenterPanelLayout.Apply(root);
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(root);
    }

    /// <summary>A list that has rows shows them, and its summary, instead.</summary>
    public void ShowEmpty(string message)
    {
        var isEmpty = !Rows().Exists(row => row.Active);
        Part("EmptyState")?.Active = isEmpty;
        Part("EmptyState")?.FirstText?.Text = message;
        // An empty list hides the summary. A filled one brings it back only while the filters are
        // active, and otherwise leaves it as it was.
        if (isEmpty || Part("Filters") is { Active: true }) Part("SummaryRow")?.Active = !isEmpty;
        if (Grid is not { } grid) return;
        // The fallback text is for a grid with nothing else to show: no rows, no EmptyState object
        // and no other active child. It leaves itself out of that check, or it would switch itself
        // off at the next call.
        var needsFallback = isEmpty && Part("EmptyState") is null
            && !grid.Children.Any(child => child.Active && child.Name != Fallback);
        if (needsFallback) grid.EnsureChild(Fallback).FixedHeight(96).Worded(message, 26, Faint, TextAlign.Center);
        // Also runs when no fallback is needed, which hides one left from an earlier call.
        grid.MaybeChild(Fallback)?.Active = needsFallback;
    }

    public void ApplyTransactionSummary(WalletHistoryItem?[] items)
    {
        // Drops the null entries, which the steps below could not read.
        var present = items.OfType<WalletHistoryItem>().ToList();
        var amounts = present.ConvertAll(Signed);
        // The first item with an amount other than zero sets the symbol for both sums; nothing is
        // converted.
        var symbol = Symbol(present.Find(item => Signed(item) != 0)?.CurrencyCode);
        // Amounts of 100, -30 and -20 show 100 as In and 50 as Out. A sum of zero shows a dash,
        // while Pending shows "0".
        SetSummaryBox("In", Sum(amounts.Where(amount => amount > 0).Sum()));
        SetSummaryBox("Out", Sum(-amounts.Where(amount => amount < 0).Sum()));
        SetSummaryBox("Pending", $"{present.Count(item => item.status.Or("").HoldsAny("pending", "processing"))}");

        string Sum(decimal amount) => amount > 0 ? FormatMoney(amount, symbol) : EmDash;
    }

    public void ApplyGameSummary(GameHistorySummary? summary, GameHistoryItem?[] items)
    {
        var games = items.OfType<GameHistoryItem>().ToList();
        var wins = games.Count(game => FirstNonEmpty(game.result, game.result_label).HoldsAny("win", "won"));
        // DefaultIfEmpty puts in a zero when there are no games, since Max would throw on an empty
        // list; Count then shows it as a dash.
        var best = games.Select(game => Math.Max(game.score, game.best_score)).DefaultIfEmpty().Max();
        SetSummaryBox("Played", Count(summary?.GamesPlayed ?? items.Length, EmDash));
        SetSummaryBox("Wins", Count(summary?.TotalWins ?? wins, EmDash));
        // With a summary, its label goes before its number. The best score counted from the items
        // serves when there is no summary.
        SetSummaryBox("Best", summary?.BestScoreLabel.Or(Count(summary.BestScore, "")) ?? Count(best, EmDash));

        // A count of 1234 reads "1,234" when a summary is given and "1234" when it was counted
        // here; below 1 the text for none is used.
        string Count(int count, string none) =>
            count < 1 ? none : count.ToString(summary is null ? "0" : "N0", CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Gives the amount a sign, since a debit may come as a bare number: "50" with direction
    /// "debit" becomes -50. IsPositive outranks both the direction and a minus, so "-50" on a
    /// positive item counts as 50.
    /// </summary>
    static decimal Signed(WalletHistoryItem item)
    {
        var amount = ParseMoney(item.amount.Or(item.Amount));
        var isDebit = amount < 0 || FirstNonEmpty(item.direction, item.debit_credit, item.debitCredit).SameAs("debit");
        return Math.Abs(amount) * (isDebit && !item.IsPositive ? -1 : 1);
    }

    void CreateSimpleHistoryRow(
        string key, Action open, string title, string subtitle, string amount, string status, Color amountColor)
    {
        if (Grid is not { } grid) return;
        var row = grid.Item(key).FixedHeight(112).Wide(flexible: 1).Row(12).Padded(18, 12, 18, 12);
        row.Tint(new(0.08f, 0.06f, 0.035f, 0.92f)).Node.Tappable().Calling(open);
        // The left column takes the spare width and keeps at least 420; the right one wants 210
        // and gives way down to 190.
        var (left, right) = (row.Item("Texts").Column(2).Wide(-1, 420, 1), row.Item("Right").Column(2).Wide(210, 190));
        CreateSimpleText(left.Item("Title"), title, 31, Font.Bold, Color.Hex("#FFF5D0"), TextAlign.Left);
        CreateSimpleText(left.Item("Subtitle"), subtitle, 23, Font.Regular, Faint, TextAlign.Left);
        CreateSimpleText(right.Item("Amount"), amount, 28, Font.Bold, amountColor, TextAlign.Right);
        CreateSimpleText(right.Item("Status"), status, 21, Font.Regular, Color.Hex("#FFDD58"), TextAlign.Right);
    }

    static void CreateSimpleText(Node node, string text, float size, Font font, Color color, TextAlign align)
    {
        // High comes first because it provides the LayoutHint that is read below without a null
        // check. A text of 31 gets a height of 43 and a least height of 41.
        var label = node.High(size + 12).Write(text, size, font, color, align);
        (label.Overflow, label.Markup, node.Get<LayoutHint>()!.MinHeight) = (TextOverflow.Ellipsis, false, size + 10);
    }

    void SetSummaryBox(string box, string value) =>
        Part("Summary" + box)?.MaybeChild("Value")?.Get<Label>()?.Text = value;

    /// <summary>
    /// Gives a fresh list, so Clear can destroy rows while it goes through them. Other children of
    /// the grid, such as the fallback text, do not have the prefix and are left out.
    /// </summary>
    List<Node> Rows() =>
    [
        .. Grid?.Children.Where(row =>
            row.Name.StartsWith($"History{kind}Row_") && !row.Name.EndsInAny("Template")) ?? [],
    ];

    /// <summary>
    /// For the kind "Txn", "SummaryIn" finds "HistoryTxnSummaryIn".
    /// </summary>
    Node? Part(string name) => root.MaybeBelow($"History{kind}{name}");
}
