/*
 * Finds an existing row of three stat cards below a panel and writes captions and values into its
 * labels. Ensure looks for the row, puts this component on it and remembers the result by panel.
 * Binding runs once for each component: by card names, then by the first children that hold
 * labels, and at last by the order of all labels. SetCard writes only when all three values are
 * bound, while a caption may be missing.
 */
using System.Runtime.CompilerServices;

namespace LudoMivel.Game;

/// <summary>Writes into a panel's row of three stat cards, each a caption over a value. It builds nothing.</summary>
[Single]
public sealed class LudoMivelAAAStatCardRow : Component
{
    public const string PhysicalGameplayStatsRowName = "GameplayStatsRow", Missing = "—";

    const int Cards = 3;

    static readonly string[] RowNames =
    [
        "StatsRow", "ModeStatsRow", "StatCardsRow", "StatsCardsRow", "DuelPrizeStats", "ArenaPrizeStats",
        "CupThreeCol", "CombatThreeCol",
    ];

    static readonly string[][] CardNames =
    [
        ["PrizePoolCard", "PrizeCard", "StatCard1", "Card1"],
        ["MatchTimeCard", "MovesCard", "TimeCard", "StatCard2", "Card2"],
        ["RoomIdCard", "BestScoreCard", "AttemptsCard", "AttemptsLeftCard", "EntryCard", "StatCard3", "Card3"],
    ];

    static readonly string[] CaptionWords = ["label", "title", "caption", "header"];
    static readonly string[] ValueWords = ["value", "amount", "number", "score", "time", "id", "text"];

    /// <summary>By panel; null for one that has no row, which is said only once.</summary>
    static readonly ConditionalWeakTable<Node, LudoMivelAAAStatCardRow?> ResolvedRows = [];

    readonly Label?[] labels = new Label?[Cards], values = new Label?[Cards];
    bool attemptedBind;

    bool IsBound => Array.TrueForAll(values, value => value != null);

    /// <summary>
    /// A remembered null is returned without a new search; a remembered row that was destroyed is
    /// looked for again. A row that was found but could not be bound is not remembered, yet its
    /// component does not search its labels twice.
    /// </summary>
    public static LudoMivelAAAStatCardRow? Ensure(
        Node? panelRoot, string? rowName, params string[] preferredAnchorNames)
    {
        if (panelRoot == null) return null;
        if (ResolvedRows.TryGetValue(panelRoot, out var known) && known is not { IsDestroyed: true }) return known;
        if (FindRow(panelRoot, rowName, preferredAnchorNames) is not { } found)
        {
            ResolvedRows.AddOrUpdate(panelRoot, null);
            Log.Warning($"[ModeStats] Physical GameplayStatsRow/stat row not found under {panelRoot.Name}. "
                + "Runtime stat-card creation is disabled; no UI was created.");
            return null;
        }

        var row = found.GetOrAdd<LudoMivelAAAStatCardRow>();
        row.BindExistingLabelsAndValues();
        if (!row.IsBound) return null;
        ResolvedRows.AddOrUpdate(panelRoot, row);
        return row;
    }

    /// <summary>Offered to panels with older cards; none has any more, so there is nothing to hide.</summary>
    public static void HideLegacyCardsContaining(Node? panelRoot, params string[] textObjectNames) { }

    public void SetCards(string? label1, string? value1, string? label2, string? value2, string? label3, string? value3)
    {
        SetCard(0, label1, value1);
        SetCard(1, label2, value2);
        SetCard(2, label3, value3);
    }

    public void SetCard(int index, string? label, string? value)
    {
        BindExistingLabelsAndValues();
        // One missing value keeps the whole row unwritten, so a panel never shows new text beside
        // old.
        if (index is < 0 or >= Cards || !IsBound) return;
        // " wins " is written as "WINS"; a blank caption becomes "STAT" and a blank value a dash.
        labels[index]?.Text = string.IsNullOrWhiteSpace(label) ? "STAT" : label.Trim().ToUpperInvariant();
        values[index]!.Text = string.IsNullOrWhiteSpace(value) ? Missing : value.Trim();
    }

    protected override void OnWake() => BindExistingLabelsAndValues();

    /// <summary>
    /// Known row names go first. Otherwise each anchor offers its children, then itself and its
    /// parents up to but not including the panel, and the first whose name fits is taken.
    /// </summary>
    static Node? FindRow(Node panel, string? rowName, string[] anchors) =>
        panel.FirstBelow([PhysicalGameplayStatsRowName, rowName ?? PhysicalGameplayStatsRowName, .. RowNames])
        ?? anchors.Select(panel.MaybeBelow).OfType<Node>()
            .SelectMany(anchor => anchor.Children.Concat(anchor.SelfAndAbove().TakeWhile(above => above != panel)))
            .FirstOrDefault(node => node.Name.HoldsAny("row", "stats", "threecol"));

    void BindExistingLabelsAndValues()
    {
        if (attemptedBind) return;
        // Set before the search, so that a failure is final for this component and is logged only
        // once.
        attemptedBind = true;

        var cards = Array.ConvertAll(CardNames, names => Node.FirstBelow(names));
        // Position counts only when no card was found by name; with one or two found, the others
        // stay empty here and are left to BindInOrder.
        if (Array.TrueForAll(cards, card => card is null))
            cards = [.. Node.Children.Where(child => child.GetBelow<Label>(inactive: true) is not null).Take(Cards)];
        // The card's place in the list is its index for SetCard, whatever name it was found by.
        foreach (var (index, card) in cards.Index()) BindCardText(index, card?.AllBelow<Label>(inactive: true) ?? []);

        if (!IsBound) BindInOrder(Node.AllBelow<Label>(inactive: true));
        if (!IsBound)
            Log.Warning($"[ModeStats] {Node.Name}: three existing value texts were not bound; no UI was created.");
    }

    /// <summary>
    /// Picks a card's caption and value by name. Without a name that fits a value, labels "A" and
    /// "B" become caption and value, and a lone "A" becomes the value with no caption.
    /// </summary>
    void BindCardText(int index, List<Label> texts)
    {
        if (texts.Count == 0) return;
        var caption = texts.Find(text => text.Node.Name.HoldsAny(CaptionWords));
        var value = texts.Find(text => text.Node.Name.HoldsAny(ValueWords));
        if (value is null) (caption, value) = (caption ?? texts[0], texts[Math.Min(1, texts.Count - 1)]);
        (labels[index], values[index]) = (caption == value ? null : caption, value);
    }

    /// <summary>
    /// Six labels or more are read as pairs, 0 and 1, 2 and 3, 4 and 5. With three to five the
    /// first three are values, and with fewer nothing is bound.
    /// </summary>
    void BindInOrder(List<Label> texts)
    {
        for (var i = 0; i < Cards && texts.Count >= Cards; i++)
        {
            if (texts.Count >= 2 * Cards) (labels[i], values[i]) = (texts[2 * i], texts[2 * i + 1]);
            else values[i] = texts[i];
        }
    }
}
