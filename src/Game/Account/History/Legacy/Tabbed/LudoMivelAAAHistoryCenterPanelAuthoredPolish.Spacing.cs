/*
 * Tidies the spacing, padding and sizes of an authored history panel in separate passes for filter
 * chips, headers, tabs and list blocks, and scroll contents. The passes find nodes by name and
 * skip those that are missing. Line sets up row groups and Space column groups; both return the
 * group, or null if the node has none, so that a caller can adjust it further.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

// Nearly every measure is a floor, so the pass can be run again.
public static partial class LudoMivelAAAHistoryCenterPanelAuthoredPolish
{
    const string Stem = "HistoryCenterPanel";

    static int Whole(float pixels) => (int)MathF.Round(Scaled(pixels));

    /// <summary>
    /// The exact path is tried first, then a node named "Content" at any depth.
    /// </summary>
    static Node? ContentOf(Node holder) => holder.MaybeAt("Viewport/Content") ?? holder.MaybeBelow("Content");

    /// <summary>An expansion that is not given stays as it is.</summary>
    static RowGroup? Line(Node? node, Alignment align, float leastSpacing, bool controlWidth, bool? expand = null)
    {
        // Height control, alignment and width control are overwritten at each call; only the
        // spacing keeps a larger authored value.
        if (node?.Get<RowGroup>() is not { } row) return null;
        (row.ControlHeight, row.ExpandHeight, row.ChildAlignment) = (true, false, align);
        (row.ControlWidth, row.ExpandWidth) = (controlWidth, expand ?? row.ExpandWidth);
        row.Spacing = Math.Max(row.Spacing, Scaled(leastSpacing));
        return row;
    }

    static void PolishFilterChipLayout(Node panel)
    {
        // Chips may sit in a scroll's content or directly in the row, so the group to adjust is
        // whichever holds them.
        foreach (var chips in panel.EachNamed(FilterRows).Select(row => ContentOf(row) ?? row))
        {
            // Only the sides are raised; top and bottom padding stay as authored. The right floor
            // is three times the left one.
            if (Line(chips, Alignment.Left, 10, controlWidth: false, expand: false) is { Padding: var own } row)
                row.Padding =
                    own with { Left = Math.Max(own.Left, Whole(4)), Right = Math.Max(own.Right, 3 * Whole(4)) };
            // The strip becomes as wide as its chips need, while its height is left to others.
            var fit = chips.GetOrAdd<FitContent>();
            (fit.Width, fit.Height) = (Fit.Preferred, Fit.Off);
            foreach (var chip in chips.Children.Where(IsChip))
                RunPolishStep($"Filter chip '{chip.Name}' polish", () => PolishOneFilterChip(chip, Scaled(16)));
        }
    }

    static void PolishOneFilterChip(Node chip, float padX)
    {
        var label = LabelOf(chip);
        PaintChip(chip, label);
        if (label is not null)
        {
            (label.Wrap, label.Overflow, label.Align) = (false, TextOverflow.Free, TextAlign.Center);
            // With a padding of 16, the label is inset by 6.4 on each side.
            label.Box.FillParent().Stretch(left: 0.4f * padX, right: 0.4f * padX);
        }
        // A chip without a label is measured by its node name at size 19.
        var (size, text) = label is null ? (19, chip.Name) : (Math.Max(label.Size, 12), label.Text);
        // Estimates the text's width in multiples of the font size, with floors for the long mode
        // names. "Deposit" gives 0.62 * 7 = 4.34, so at size 20 with a padding of 16 the chip
        // needs 32 + 86.8 = 118.8. "Local Cup" gives 5.58 and is raised to 7.2.
        var letters = Math.Max(0.62f * text.Length,
            text.HoldsAny("Global") ? 9.2f : text.HoldsAny("Local", "Play Free") ? 7.2f : 0);
        var hint = chip.GetOrAdd<LayoutHint>();
        // The hint's present width is among the floors, so a chip that asked for more keeps it.
        // The label's own preferred width wins when it exceeds the estimate.
        var width = Math.Max(Math.Max(Scaled(72), hint.PreferredWidth),
            2 * padX + Math.Max(size * letters, label?.PreferredWidth ?? 0));
        chip.FixedSize(width, Math.Max(Math.Max(hint.PreferredHeight, hint.MinHeight), 54));
        hint.FlexibleWidth = hint.FlexibleHeight = -1;
        // The row no longer sets widths, so the hint alone would not widen the chip.
        chip.Box.SetWidth(width);
    }

    static void PolishHistoryHeaders(Node panel)
    {
        foreach (var header in panel.EachNamed(Stem + "TopBar", Stem + "Header", "DetailHead"))
        {
            // Here spacing has a ceiling instead of a floor. If Scaled(12) is 12, the limit is
            // 19.2: a spacing of 24 drops to 12, while 18 stays. The result lies under the limit,
            // so another run leaves it alone.
            if (Line(header, Alignment.Left, 0, controlWidth: true, expand: false) is { } row
                && row.Spacing > 1.6f * Scaled(12)) row.Spacing = Scaled(12);
            if (header.Get<LayoutHint>() is { } hint)
            {
                (hint.MinHeight, hint.FlexibleHeight) = (Math.Max(hint.MinHeight, Scaled(58)), 0);
                // A preferred height that is not set, zero or less, is left so; one in use must
                // not fall below the minimum.
                if (hint.PreferredHeight > 0) hint.PreferredHeight = Math.Max(hint.PreferredHeight, hint.MinHeight);
            }
            FixFunctionalHeaderIconButtons(header, Scaled(42));
            EnsureFunctionalHeaderIconButton(header.MaybeBelow(Stem + "BackButton")?.Box, Scaled(42));
            // The button may still be called "MenuButton", as the overview controller renames it
            // only when it refreshes.
            EnsureFunctionalHeaderIconButton(
                header.FirstBelow(Stem + "SearchButton", Stem + "MenuButton")?.Box, Scaled(42));
            FixFunctionalHeaderTitleWrap(
                header.Children.FirstOrDefault(child => child.Name.Contains("TitleWrap"))?.Box, Scaled(80));
        }
    }

    static void PolishListAndTabSpacing(Node panel)
    {
        if (panel.MaybeBelow("HistoryCenterTabs") is { } tabs)
        {
            Line(tabs, Alignment.Center, 10, controlWidth: true, expand: true);
            // With no flexible height, the bar and its tabs claim no share of spare vertical room.
            foreach (var node in tabs.Children.Append(tabs)) node.Get<LayoutHint>()?.FlexibleHeight = 0;
        }
        foreach (var row in panel.EachNamed(FilterRows))
        {
            Line(row, Alignment.Left, 10, controlWidth: false);
            // The outer row keeps its own width expansion, while the content inside it is told not
            // to expand.
            Line(ContentOf(row), Alignment.Left, 10, controlWidth: false, expand: false);
            row.Get<LayoutHint>()?.FlexibleHeight = 0;
        }
        foreach (var block in panel.EachNamed("HistoryTxnGrid", "HistoryGameGrid", "HistoryActivityCard",
            "HistoryOverviewHeroStats", "HistoryTxnSummaryRow", "HistoryGameSummaryRow"))
        {
            // A block may be a column or a row. Space and Line each ignore a block without their
            // kind of group, so both can be called on it.
            Space(block, Scaled(9));
            Line(block, Alignment.Center, 10, controlWidth: true);
            foreach (var child in block.Children)
            {
                child.SizingRow()?.ChildAlignment = Alignment.Left;
                child.Get<LayoutHint>()?.FlexibleHeight = 0;
            }
        }
    }

    static void PolishContentSpacing(Node panel)
    {
        // The content is the top bar's parent if there is one, then the outer scroll's content,
        // and last a "Content" node beside the overview root or under the panel.
        ApplyContentPadding(panel.MaybeBelow(Stem + "TopBar")?.Parent ?? ResolveOuterPanelScroll(panel)?.Content?.Node
            ?? (panel.MaybeBelow("FullHistoryV2Root")?.Parent ?? panel).MaybeBelow("Content"), Scaled(12));
        foreach (var list in panel.EachNamed("HistoryTxnListScroll", "HistoryGameListScroll"))
            ApplyContentPadding(list.Get<ScrollView>()?.Content?.Node ?? ContentOf(list), Scaled(6));
    }

    static void ApplyContentPadding(Node? content, float gap)
    {
        if (Space(content, gap) is not { Padding: var own } column) return;
        // If scaling changes nothing, a padding of 10 left and 0 elsewhere becomes 10 left, 6
        // right, 8 top and 24 bottom.
        column.Padding = new(Math.Max(own.Left, Whole(6)), Math.Max(own.Right, Whole(6)),
            Math.Max(own.Top, Whole(8)), Math.Max(own.Bottom, Whole(24)));
    }

    static ColumnGroup? Space(Node? node, float least)
    {
        var column = node?.Get<ColumnGroup>();
        column?.SizeAsStack();
        column?.Spacing = Math.Max(column.Spacing, least);
        return column;
    }
}
