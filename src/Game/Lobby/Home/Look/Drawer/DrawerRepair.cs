/*
 * Mends a drawer in place, whatever it lacks: lookups for nodes pass over those that are missing,
 * so what is there still gets its place and words. LudoMivelAAAHomeDrawerLayout.Apply calls Repair
 * for a drawer it does not judge whole, and the names and measures come from that class. The head
 * is set first, then the list, and the drawer's own box last, because its height depends on the
 * rows that the list repair leaves.
 */
using static LudoMivel.Game.LudoMivelAAAHomeDrawerLayout;

namespace LudoMivel.Game;

/// <summary>Brings a drawer that is not whole into the usual order, words and measures.</summary>
static class DrawerRepair
{
    const string Refer = "HomeDrawerReferEarnButton", OlderRefer = "HomeDrawerReferButton";

    /// <summary>The lobby shows these elsewhere.</summary>
    static readonly string[] RemovedDuplicateItems =
    [
        "HomeDrawerProfileButton", "HomeDrawerNotificationsButton", "HomeDrawerWalletButton",
        "HomeDrawerMivelShopButton", "HomeDrawerResponsiblePlayButton",
    ];

    /// <summary>
    /// Eight rows need 8 * (112 + 14) - 14 = 994, and with 122 + 26 + 108 for pads and head the
    /// height is 1250. Seven rows give exactly the minimum of 1124, so fewer do not shrink the
    /// drawer.
    /// </summary>
    public static void Repair(Node drawer)
    {
        drawer.MaybeChild("Inner")?.Box.Stretch();
        RepairHead(drawer);
        var height = DrawerMinHeight;
        if (drawer.MaybeBelow(ListName) is { } list)
        {
            RepairList(list);
            var shown = list.Children.Count(row => row.Active);
            // With no row active, all children are counted instead, so a list whose rows are still
            // switched off gets room for them.
            var rows = shown > 0 ? shown : list.ChildCount;
            height = Math.Max(height,
                rows * (ItemHeight + ItemSpacing) - ItemSpacing + ListTopPad + ListBottomPad + DrawerHeadReserve);
        }
        Layout.Rebuild(drawer.Box.At(Anchor.Bottom, new(0, DrawerBottomInset), new(DrawerWidth, height)));
    }

    static void RepairHead(Node drawer)
    {
        if (drawer.MaybeBelow("HomeDrawerHead")?.Box is { } head)
        {
            (head.AnchorMin, head.AnchorMax, head.Pivot) = (Anchor.TopLeft, Anchor.TopRight, Anchor.Top);
            (head.Position, head.SizeDelta) = (new(0, -30), new(0, 78));
        }
        var title = drawer.MaybeBelow("HomeDrawerTitle");
        title?.Box.At(Anchor.Left, new(8, 0), new(720, 64));
        // The size was set just above, so a least size of zero leaves it alone.
        if (OneLine(title, Vector2.Zero) is { } text) (text.Text, text.Align) = (Title, TextAlign.MidlineLeft);
        drawer.MaybeBelow("HomeDrawerCloseButton")?.FirstText?.Text = "×";
    }

    static void RepairList(Node list)
    {
        // These go before Repair counts the rows, so they add no height.
        foreach (var name in RemovedDuplicateItems) list.Nearest(name)?.DestroyNow();
        // An older row takes the current name only where no current one exists; otherwise it would
        // be a second copy. This must come before the loop, which finds rows by their current
        // names.
        if (list.MaybeChild(Refer) is null) list.MaybeChild(OlderRefer)?.Name = Refer;
        else list.MaybeChild(OlderRefer)?.DestroyNow();
        // Each row is moved to the front, so the walk goes from the last to the first: Legal moves
        // first and Play Free last, which leaves Play Free on top. Direct children that ItemCopy
        // does not name end up after these.
        foreach (var copy in ItemCopy.AsEnumerable().Reverse())
        {
            list.MaybeChild(copy.Name)?.MoveFirst();
            if (list.Nearest(copy.Name) is not { } row) continue;
            row.MaybeBelow("HubTitle")?.Get<Label>()?.Text = copy.Title;
            row.MaybeBelow("HubSubtitle")?.Get<Label>()?.Text = copy.Subtitle;
            (row.FirstBelow("IconText", "HubIconText")?.Get<Label>() ?? row.MaybeBelow("HubIcon")?.FirstText)?.Text =
                copy.Icon;
        }
        list.Box.Stretch(ListSidePad, ListBottomPad, ListSidePad, ListTopPad);
        if (list.Get<ColumnGroup>() is { } column) column.StackFromTop(ItemSpacing);
        foreach (var row in list.Children.Where(row => row.Active)) RepairRow(row);
    }

    static void RepairRow(Node row)
    {
        // The hint is read without a null check, so FixedHeight must leave a LayoutHint on the
        // row.
        row.FixedHeight(ItemHeight).Get<LayoutHint>()!.FlexibleWidth = 1;
        OneLine(row.MaybeBelow("HubTitle"), new(480, 36));
        OneLine(row.MaybeBelow("HubSubtitle"), new(480, 28));
        var chevron = row.MaybeBelow("HubChevron");
        chevron?.Box.At(Anchor.Right, new(-28, 0), new(40, ItemHeight));
        if (chevron?.Get<Label>() is { } text)
            (text.Text, text.Size, text.Align, text.Wrap, text.TakesHits) =
                ("›", 42, TextAlign.MidlineRight, false, false);
    }

    /// <summary>
    /// Raises each side of the box to the least size and never lowers it: 300 by 40 with a least of
    /// 480 by 36 becomes 480 by 40. The box grows even when the node has no label; the result is
    /// then null.
    /// </summary>
    static Label? OneLine(Node? node, Vector2 least)
    {
        node?.Box.SizeDelta = Vector2.Max(node.Box.SizeDelta, least);
        if (node?.Get<Label>() is not { } text) return null;
        (text.Wrap, text.Overflow) = (false, TextOverflow.Ellipsis);
        return text;
    }
}
