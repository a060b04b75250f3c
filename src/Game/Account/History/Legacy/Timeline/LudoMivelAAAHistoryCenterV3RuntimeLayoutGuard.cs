/*
 * Brings the timeline to the front when it opens and sets the sizes of its rows, buttons and
 * texts. OnEnable first hides the home screen's top bar and then hands over to the base class;
 * OnDisable gives the bar back. ApplyNow has two halves: raising the panel is done in each case,
 * while the repair of its inside is left out when a prototype layout owns the node. The tables at
 * the top hold the names and sizes that the second half applies.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Raises the timeline over home and repairs its rows. The history's own scene replaced it; shown in
/// "Legacy.History.Guarded".
/// </summary>
[Single, Order(110)]
public sealed class LudoMivelAAAHistoryCenterV3RuntimeLayoutGuard : OpeningRepair
{
    const int HistorySortingOrder = 32000;

    static readonly string[] Rows =
    [
        "HistoryTopbar", "HistorySearchRow", "HistorySectionHead", "HistoryDateDividerTemplate",
        "HistoryActivityRowTemplate", "HistoryDetailRowTemplate", "HistoryTxnRowTemplate", "HistoryGameRowTemplate",
    ];

    static readonly (string Name, float Width)[] Buttons =
    [
        ("HistoryCenterPanelBackButton", 96), ("HistoryRefreshButton", 96), ("HistoryFilterButton", 104),
        ("HistoryClearButton", 120),
    ];

    static readonly (string Name, float Least, float Most, TextAlign Align, TextOverflow Overflow)[] Headings =
    [
        ("HistoryTitle", 38, 48, TextAlign.Center, TextOverflow.Ellipsis),
        ("HistorySectionHeading", 22, 28, TextAlign.Left, TextOverflow.Ellipsis),
        ("HistoryResultCount", 17, 21, TextAlign.Left, TextOverflow.Ellipsis),
        ("HistorySearchIcon", 26, 36, TextAlign.Center, TextOverflow.Free),
    ];

    static readonly (string Name, float Size, TextAlign Align)[] RowTexts =
    [
        ("Title", 30, TextAlign.Left), ("Subtitle", 24, TextAlign.Left), ("Amount", 28, TextAlign.Right),
        ("Date", 22, TextAlign.Right),
    ];

    /// <summary>
    /// Holds the bar only if this component switched it off, and is null otherwise, so OnDisable
    /// cannot switch on a bar that was already off.
    /// </summary>
    Node? hiddenTopBar;

    public void ApplyLayoutNow() => ApplyNow();

    public override void ApplyNow()
    {
        Node.FillUpright();
        Node.MoveLast();
        // An order of its own lets the canvas be sorted apart from its parent, and the hit tester
        // added next lets it receive presses itself.
        var canvas = Node.GetOrAdd<Canvas>();
        (canvas.HasOwnOrder, canvas.Order) = (true, HistorySortingOrder);
        Node.GetOrAdd<HitTester>().Enabled = true;
        Get<FadeGroup>()?.SetShown(true);
        // From here on the sizes would compete with those of the prototype layout, so the method
        // ends once the panel is raised and visible.
        if (ActivityPrototypeLayout.Owns(Node)) return;

        foreach (var row in Node.EachNamed(Rows)) row.SizingRow();
        foreach (var wrap in Node.EachNamed("HistoryTitleWrap", "HistorySearchWrap", "HistorySectionCopy"))
            wrap.Wide(least: 0, flexible: 1);
        // The same number is given as both widths and the flexible share is 0, so a button neither
        // shrinks nor stretches with its row.
        foreach (var (name, width) in Buttons) Node.MaybeBelow(name)?.Wide(width, width, flexible: 0);
        Node.Maybe<ColumnGroup>("HistoryTimeline")?.SizeAsStack();
        // Inactive rows are included, so a row that is shown later has its sizes already.
        foreach (var view in Node.AllBelow<LudoMivelAAAHistoryCenterV3RowView>(inactive: true))
            RepairActivityRow(view.Node);
        foreach (var (name, least, most, align, overflow) in Headings)
            if (Node.Maybe<Label>(name)?.SizedBetween(least, most) is { } text)
                (text.Align, text.Overflow) = (align, overflow);
        Layout.Settle();
        Layout.Rebuild(Box);
    }

    protected override void OnEnable()
    {
        var bar = Node.Scene?.Roots.Select(root => root.MaybeBelow("HomeTopBar")).FirstOrDefault(it => it is not null);
        // A bar inside this panel is left alone, since hiding it would take away part of the
        // timeline itself.
        if (bar is { Active: true } && !bar.IsBelow(Node)) hiddenTopBar = bar.Hidden();
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        hiddenTopBar.OrNull()?.Active = true;
        // Forgetting the bar keeps a later disable from switching it on again after others have
        // hidden it.
        hiddenTopBar = null;
    }

    static void RepairActivityRow(Node row)
    {
        row.SizingRow();
        row.MaybeBelow("Copy")?.Wide(least: 0, flexible: 1);
        // The side column and the icon have flexible 0, so the spare width of the row goes to
        // "Copy", which may also shrink to 0.
        row.MaybeBelow("Side")?.Wide(220, least: 185, flexible: 0);
        row.MaybeBelow("EntryIcon")?.Wide(96, least: 88, flexible: 0);
        foreach (var (name, size, align) in RowTexts)
        {
            if (row.Maybe<Label>(name) is not { } text) continue;
            (text.Size, text.AutoSize, text.Align) = (size, false, align);
            text.CutToOneLine();
        }
    }
}
