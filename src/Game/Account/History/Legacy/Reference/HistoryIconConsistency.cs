/*
 * Draws line icons over the history header's buttons, the timeline's visible rows and the
 * receipt's status badge, and sets the size and colour of the texts. Header and search field are
 * done on enabling. Rows and badge are done again in each late update, which catches rows that
 * were added or changed since. The steps therefore have to give the same result when repeated.
 * Nothing is touched where ActivityPrototypeLayout owns the node.
 */
using static LudoMivel.Game.Legacy.ReceiptWords;
using Kind = LudoMivel.Game.HistoryLineIcon.Kind;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Gives header, rows and receipt one kind of icon, and the rows their type. The prototype layout replaced it; shown
/// in "Legacy.History.Comfort".
/// </summary>
[Single, Order(35200)]
public sealed class HistoryIconConsistency : Component
{
    const string IconName = "ConsistentLineIcon";

    /// <summary>
    /// The callers supply what stands when no rule fits: Dice for a title, and Check or Info for a
    /// status, depending on whether it is settled.
    /// </summary>
    static readonly WordRules<Kind>
        TitleIcons = new(
            ("refund", Kind.Refund), ("withdraw", Kind.Withdrawal), ("deposit", Kind.Deposit),
            ("reward|cup", Kind.Trophy), ("global|combat", Kind.Globe)),
        StatusIcons = new(("refund", Kind.Refund), ("pend|process", Kind.Clock), ("fail|cancel", Kind.Close));

    /// <summary>Without a colour a text keeps its own; without a height, too.</summary>
    static readonly (string Name, float Size, Color? Color, float Height)[] Texts =
    [
        ("Title", 40, Color.White, 48), ("Subtitle", 30, Muted, 38), ("Amount", 38, null, 48), ("Date", 26, Muted, 36),
        ("Status", 28, null, 0),
    ];

    Node? timeline;

    protected override void OnEnable()
    {
        if (ActivityPrototypeLayout.Owns(Node)) return;
        timeline = Node.MaybeBelow("HistoryTimeline");
        Header("HistoryCenterPanelBackButton", Kind.Back);
        Header("HistoryRefreshButton", Kind.Refresh);
        Header("HistoryFilterButton", Kind.Filter);
        // Leaves the method when there is no search field, so a step that does not concern the
        // field belongs above this line.
        if (Node.Maybe<InputField>("HistorySearchInput") is not { } search) return;
        Style(search.Label as Label, 27, Color.White);
        Style(search.Placeholder as Label, 27, Muted);
    }

    protected override void OnLateUpdate()
    {
        if (ActivityPrototypeLayout.Owns(Node)) return;
        if (timeline != null)
            foreach (var row in timeline.Children)
                if (row.Active && row.Name.StartsWith("HistoryVisible_", StringComparison.Ordinal)) Card(row);
        ReceiptBadge();
    }

    static void Icon(Node parent, Kind kind, Color color, float inset)
    {
        // The inset is a share of the parent on each side: 0.22 leaves the middle 0.56 for the
        // icon. EnsureChild finds the node of an earlier call again, so the calls made in each
        // frame do not pile up icons.
        var node = parent.EnsureChild(IconName).Spanning(inset, inset, 1 - inset, 1 - inset);
        var icon = node.GetOrAdd<HistoryLineIcon>();
        (icon.Shows, icon.Color, icon.TakesHits, icon.Enabled, node.Active) = (kind, color, false, true, true);
        // Last among its siblings, so that it is drawn over them.
        node.MoveLast();
    }

    static void Column(Node? node, float spacing, Alignment align)
    {
        if (node?.Get<ColumnGroup>() is { } column)
            (column.Spacing, column.Padding, column.ChildAlignment) = (spacing, default, align);
    }

    void Style(Label? text, float size, Color? color) =>
        text?.Themed(Get<HistoryReferenceTheme>(), size, color ?? text.Color, least: 0.9f);

    void Header(string name, Kind kind)
    {
        if (Node.MaybeBelow(name) is not { } button) return;
        // Turns off what the button showed before, apart from its own graphic and its
        // HomeReferenceSurface. Icon has to follow the loop: it sets Enabled itself, so an icon
        // left from an earlier enabling shows even if the loop has just turned it off.
        foreach (var graphic in button.AllBelow<Graphic>(inactive: true))
            if (graphic.Node != button && graphic is not HomeReferenceSurface) graphic.Enabled = false;
        Icon(button, kind, Gold, inset: 0.22f);
    }

    void Card(Node row)
    {
        ActivityRaisedFace.Attach(row, follow: false);
        row.HideGradients();
        row.Get<Picture>()?.Color = Navy;
        if (row.MaybeBelow("Copy") is { } copy)
        {
            Column(copy, 6, Alignment.Left);
            if (copy.Get<ColumnGroup>() is { } column) (column.ControlHeight, column.ExpandHeight) = (true, false);
            // Title goes to index 0 before Subtitle takes index 1, which puts the two on top of
            // the column in this order.
            row.MaybeBelow("Title")?.MoveFirst();
            row.MaybeBelow("Subtitle")?.SiblingIndex = 1;
        }
        var side = row.MaybeBelow("Side");
        side?.Get<LayoutHint>()?.Node.Wide(260, least: 220, flexible: 0);
        Column(side, 10, Alignment.Right);
        foreach (var (name, size, color, height) in Texts)
        {
            Style(row.Maybe<Label>(name), size, color);
            if (height > 0) row.MaybeBelow(name)?.FixedHeight(height);
        }
        row.Maybe<Label>("Amount")?.Align = TextAlign.Right;

        if (row.MaybeBelow("EntryIcon")?.FixedSize(104, 104) is not { } entry) return;
        // The old glyph is disabled but not removed, so later frames still find it by its name and
        // take its colour for the new icon. Gold serves a row that has no glyph.
        var glyph = entry.Maybe<Graphic>("Icon");
        glyph?.Enabled = false;
        Icon(entry, TitleIcons.Of(row.Maybe<Label>("Title")?.Text, Kind.Dice), glyph?.Color ?? Gold, inset: 0.18f);
    }

    void ReceiptBadge()
    {
        // Needs a badge that is showing, the presenter on this same node and a receipt from it;
        // otherwise the badge stays as it is.
        if (Node.MaybeBelow("PremiumStatusBadge") is not { IsActive: true } badge
            || Get<LudoMivelAAAHistoryCenterV3Controller>() is not { } presenter
            || !presenter.TryGetPremiumReceipt(out var record)) return;
        // The badge's own symbol is switched off, or it would show beneath the line icon.
        badge.Get<ReceiptPremiumGraphic>()?.Badge = false;
        // A status that meets no rule is Check if settled, such as "paid", and Info if not.
        var kind = StatusIcons.Of(record.Status, IsSettled(record.Status) ? Kind.Check : Kind.Info);
        Icon(badge, kind, Color.White, inset: 0.17f);
    }
}
