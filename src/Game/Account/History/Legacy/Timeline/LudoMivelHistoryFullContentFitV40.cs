/*
 * Widens the blocks of the timeline's scroll and sets the size ranges of their texts. ApplyNow
 * finds the scroll content, pads its column, makes the listed blocks flexible and then repairs the
 * hero, tabs and section head, each if present. Layout is settled and rebuilt at the end, when the
 * widths and text ranges it depends on are in place. MakeFlexibleWidth and ConfigureText accept
 * null, so lookups can be passed to them unchecked.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Gives the blocks in the timeline's scroll its whole width. The prototype layout replaced it; shown in
/// "Legacy.History.Guarded".
/// </summary>
[Single, Order(160)]
public sealed class LudoMivelHistoryFullContentFitV40 : OpeningRepair
{
    const int MainSidePadding = 48;

    static readonly string[] Blocks =
    [
        "HistoryTopbar", "HistoryHero", "HistorySearchRow", "HistoryTabs", "HistorySectionHead", "HistoryTimeline",
        "HistoryPager", "HistoryEmptyState", "HistoryLoadMoreButton", "HistoryBottomSpacer",
    ];

    public override void ApplyNow()
    {
        // The whole path must exist; if one link is missing, nothing is changed.
        if (Node.MaybeBelow("SheetCard")?.MaybeAt("HistoryMainScroll/Viewport/Content") is not { } content) return;
        content.HangKeepingHeight();
        if (content.Get<ColumnGroup>() is { } column)
        {
            // Only the two sides are replaced; top and bottom padding stay as the column had them.
            column.Padding = column.Padding with { Left = MainSidePadding, Right = MainSidePadding };
            column.SizeAsStack();
        }
        // Blocks are sought among the direct children, since a flexible width matters to the
        // column that holds them.
        foreach (var name in Blocks) MakeFlexibleWidth(content.MaybeChild(name));
        if (content.MaybeBelow("HistoryHero") is { } hero) RepairHero(hero);
        if (content.MaybeBelow("HistoryTabs") is { } tabs) RepairTabs(tabs);
        if (content.MaybeBelow("HistorySectionHead") is { } head) RepairSectionHead(head);
        Layout.Settle();
        Layout.Rebuild(content.Box);
    }

    static void RepairHero(Node hero)
    {
        ConfigureText(hero.Maybe<Label>("HistoryHeroTitle"), 42, 60, TextAlign.Left);
        ConfigureText(hero.Maybe<Label>("HistoryHeroDescription"), 21, 29, TextAlign.Left, wrap: true);
        ConfigureText(hero.Maybe<Label>("HistoryMonthLabel"), 19, 27, TextAlign.Center);
        if (hero.MaybeBelow("HistoryHeroStats") is not { } stats) return;
        stats.SizingRow(expand: true);
        foreach (var tile in stats.EachNamed(
            "HistoryStat_HistoryMatchCount", "HistoryStat_HistoryNetWinning", "HistoryStat_HistoryEventCount"))
        {
            MakeFlexibleWidth(tile);
            // The tile's direct "Label" child is its caption and gets the small range; other
            // texts, such as the figure, get the large one and keep their alignment. A tile
            // without that child has its texts sized as figures.
            foreach (var text in tile.AllBelow<Label>(inactive: true))
                if (text.Node == tile.MaybeChild("Label")) ConfigureText(text, 16, 24, TextAlign.Left);
                else ConfigureText(text, 23, 38, text.Align);
        }
    }

    static void RepairTabs(Node tabs)
    {
        tabs.SizingRow(expand: true);
        foreach (var tab in tabs.Children)
        {
            MakeFlexibleWidth(tab);
            // The upper bound is raised to at least 24 but not lowered: a maximum of 20 becomes
            // 24, and one of 30 stays 30.
            foreach (var text in tab.AllBelow<Label>(inactive: true))
                ConfigureText(text, 18, Math.Max(text.MaxSize, 24), text.Align);
        }
    }

    static void RepairSectionHead(Node head)
    {
        head.SizingRow();
        MakeFlexibleWidth(head.MaybeBelow("HistorySectionCopy"));
        ConfigureText(head.Maybe<Label>("HistorySectionHeading"), 20, 28, TextAlign.Left);
        ConfigureText(head.Maybe<Label>("HistoryResultCount"), 15, 22, TextAlign.Left);
    }

    /// <summary>
    /// A least width of 0 lets a long text shrink instead of pushing its neighbours out, and equal
    /// shares of 1 divide the spare room evenly.
    /// </summary>
    static void MakeFlexibleWidth(Node? node) => node?.Wide(least: 0, flexible: 1);

    /// <summary>
    /// Wrapping is switched off unless asked for, so a single line has to fit by shrinking within
    /// its range.
    /// </summary>
    static void ConfigureText(Label? text, float least, float most, TextAlign align, bool wrap = false)
    {
        if (text?.SizedBetween(least, most) is not null)
            (text.Wrap, text.Overflow, text.Align) = (wrap, TextOverflow.Free, align);
    }
}
