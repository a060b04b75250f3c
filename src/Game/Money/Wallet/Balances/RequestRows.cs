using static LudoMivel.Game.Words;

namespace LudoMivel.Game;

/// <summary>The wallet's three latest transactions, and its slots for requests that are still open.</summary>
sealed class RequestRows(Node panel)
{
    const string Slot = "WalletPendingRow_";

    const string MissingPendingSlotsMessage =
        "Pending slots missing — run Tools → LudoMivel → Home System → Ensure Wallet Pending/Account Slots.";

    static readonly Color In = Color.Hex("#37EE97"), Out = Color.Hex("#FF7F8B"), Held = Color.Hex("#FFD600");

    readonly Node?[] latest =
        [.. Enumerable.Range(1, 3).Select(i => BalanceTexts.Inside(panel, $"WalletHistoryRow{i}"))];
    readonly Node? empty = panel.MaybeBelow("WalletPendingEmptyText");
    readonly Node? noHistory = panel.MaybeBelow("WalletHistoryEmptyText");

    public Node? PendingList { get; set; } = panel.MaybeBelow("WalletPendingList");

    Node[] Slots => PendingList is null ? [] :
    [
        .. PendingList.Children.Where(child => child.Name.StartsWith(Slot, StringComparison.Ordinal)
            && !child.Name.EndsInAny("EmptyText", "EmptyState", "Template")),
    ];

    public void Show(WalletHistoryItem[] items)
    {
        foreach (var (row, item) in latest.Zip(items))
            if (row is not null) BindLatest(row, item);
        noHistory?.Active = items.Length == 0;
        noHistory?.Get<Label>()?.Text = "Your transactions will appear here.";
        if (PendingList is null) return;

        var (slots, open) = (Slots, Array.FindAll(items, item => item.IsOpenRequest()));
        if (slots.Length == 0) Log.Warning("[WalletPanel] Hierarchy-only: no authored WalletPendingRow_* slots.");
        if (slots.Length == 0 || open.Length == 0)
        {
            ShowEmpty(slots.Length == 0 ? MissingPendingSlotsMessage : "No pending requests");
            return;
        }
        empty?.Active = false;
        for (var i = 0; i < slots.Length; i++)
            if (slots[i].Active = i < open.Length) BindSlot(slots[i], open[i], i);
    }

    public void ShowEmpty(string message)
    {
        foreach (var slot in Slots) slot.Active = false;
        empty?.Active = true;
        empty?.Get<Label>()?.Text = message;
    }

    static void BindLatest(Node row, WalletHistoryItem item)
    {
        var line = row.MaybeChild("Row") ?? row;
        var column = line.MaybeChild("TextCol") ?? row;
        row.Active = true;
        Write(column.MaybeChild("Title"), FirstNonEmpty(item.title, item.type, item.label, "Transaction"), 13);
        Write(column.MaybeChild("Subtitle"), item.Line, 10.5f, wraps: true);
        Write(line.MaybeChild("Amount"), item.Amount, 0)?.Color =
            item.IsPositive ? In : item.IsOpenRequest() ? Held : Out;
    }

    static void BindSlot(Node slot, WalletHistoryItem item, int index)
    {
        Node? Part(string path) => slot.MaybeBelow(path) ?? slot.MaybeBelow(path.Split('/')[^1]);

        slot.Name = Slot + string.Concat(item.Key.Or($"{index}").Select(c => char.IsLetterOrDigit(c) ? c : '_'));
        Part("LiIcon/Label")?.Get<Label>()?.Text = item.Glyph;
        Widen(Write(Part("LiMain/LiTitle"), FirstNonEmpty(item.title, item.label, item.type, "Wallet request"), 13));
        Widen(Write(Part("LiMain/LiSub"), item.Line, 10.5f, wraps: true));
        Widen(Write(Part("LiSide/Amount"), item.Amount, 12))?.Color = item.IsPositive ? In : Held;
        if (slot.Get<LayoutHint>() is { } hint) hint.MinHeight = hint.PreferredHeight = item.Line == "" ? 68 : 78;
    }

    public static Label? Write(Node? node, string text, float leastSize, bool wraps = false)
    {
        if (node?.Get<Label>() is not { } label) return null;
        (label.Text, label.Markup, label.TakesHits, label.Size) = (text, false, false, Math.Max(label.Size, leastSize));
        (label.Wrap, label.Overflow) = (wraps, wraps ? TextOverflow.Cut : TextOverflow.Ellipsis);
        return label;
    }

    /// <summary>A text that was given no width lies across the top of its parent.</summary>
    public static Label? Widen(Label? label)
    {
        if (label is { Box.Width: < 8 })
            label.Box.HangFromTop().SizeDelta = new(0, Math.Max(label.Box.Height, label.Size + 4));
        return label;
    }
}
