/*
 * Adjusts an existing Duel panel by running a fixed list of steps over it. ApplyVisualPolish hands
 * each step to the runner under its name; the steps look nodes up by name and change only the
 * components they find, so a panel that lacks some parts is still handled. DuelPanelColors
 * supplies the steps for colour, and the methods here those for sizes, spacing and padding. Most
 * measures are raised to a minimum, so a second run does not keep enlarging them.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Restyles what an older Duel panel holds, and makes nothing. <see cref="HeadToHeadLayout"/> replaced it; shown in
/// "Legacy.Duel.Polished".
/// </summary>
public static class LudoMivelAAADuelPanelAuthoredPolish
{
    static readonly PolishRunner Runner = new("DuelAuthoredPolish");

    static readonly (string Name, Action<Node> Polish)[] Steps =
    [
        ("YellowCtaContrast", DuelPanelColors.PolishYellowCtaContrast), ("DuelHeaders", PolishDuelHeaders),
        ("ActionAndMetaRows", PolishActionAndMetaRows),
        ("SectionAndBodyContrast", DuelPanelColors.Texts.PolishSectionAndBodyContrast),
        ("EmptyAndNotes", DuelPanelColors.Texts.PolishEmptyAndNotes), ("ContentSpacing", PolishContentSpacing),
        ("HideMisplacedWalletChrome", PanelTools.HideMisplacedWalletChrome),
    ];

    public static void ApplyVisualPolish(Node? panel)
    {
        if (panel == null) return;
        foreach (var (name, polish) in Steps) Runner.RunPolishStep(name, () => polish(panel));
    }

    /// <summary>At least this high, and never stretched.</summary>
    internal static void RaiseHeight(this LayoutHint hint, float least) =>
        (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight) =
        (Math.Max(hint.MinHeight, least), Math.Max(hint.PreferredHeight, least), 0);

    static void PolishDuelHeaders(Node panel)
    {
        foreach (var header in panel.EachNamed("DuelPanelHeader", "SheetHead"))
        {
            if (header.Get<RowGroup>() is { } row)
            {
                // The children are sized by the row, and ExpandWidth is then turned off here
                // because SizeChildren leaves it alone.
                SizeChildren(row);
                (row.ExpandWidth, row.ChildAlignment) = (false, Alignment.Left);
                // Only clearly excessive spacing is pulled in. If Scaled(12) is 12, the limit is
                // 19.2: a spacing of 20 becomes 12, while 19 stays.
                if (row.Spacing > 1.6f * Scaled(12)) row.Spacing = Scaled(12);
            }
            // Passing the larger value also lifts the preferred height to the minimum: with a
            // minimum of 70 and a preferred 60, and Scaled(58) below 70, both end at 70.
            if (header.Get<LayoutHint>() is { } hint) hint.RaiseHeight(Math.Max(hint.MinHeight, Scaled(58)));
            FixFunctionalHeaderIconButtons(header, Scaled(42));
            FixFunctionalHeaderTitleWrap(
                header.Children.FirstOrDefault(child => child.Name.Contains("TitleWrap"))?.Box, Scaled(80));
        }
    }

    static void PolishActionAndMetaRows(Node panel)
    {
        foreach (var node in panel.EachNamed(
            "DuelLivePill", "DuelHeroMeta", "PrizeHead", "DuelPrizeStats", "DuelRulesSheetLivePill"))
        {
            if (node.Get<LineGroup>() is { } group) SizeChildren(group);
            // Centring and the least spacing are for rows alone; the sizing above applies to any
            // LineGroup.
            if (node.Get<RowGroup>() is { } row)
                (row.ChildAlignment, row.Spacing) = (Alignment.Center, Math.Max(row.Spacing, Scaled(10)));
            node.Get<LayoutHint>()?.FlexibleHeight = 0;
        }
    }

    static void PolishContentSpacing(Node panel)
    {
        // Prefers the content of the outer scroll and falls back on a node named "Content". A
        // column that is switched off here stays off, unlike those in the rules sheet below.
        ApplyContentPadding(ResolveOuterPanelScroll(panel)?.Content?.Node ?? panel.MaybeBelow("Content"), false);
        foreach (var scroll in panel.MaybeBelow("DuelRulesSheet")?.AllBelow<ScrollView>(inactive: true) ?? [])
            ApplyContentPadding(scroll.Content?.Node, enableLayout: true);
    }

    static void ApplyContentPadding(Node? content, bool enableLayout)
    {
        if (content?.Get<ColumnGroup>() is not { } column) return;
        var (left, right, top, bottom) = column.Padding;
        // Can only switch the column on: false leaves it as it was.
        column.Enabled |= enableLayout;
        column.Spacing = Math.Max(column.Spacing, Scaled(12));
        // These are minimums for each side: a left padding of 20 becomes 37, while a right one of
        // 40 stays.
        column.Padding = new(Math.Max(left, 37), Math.Max(right, 37), Math.Max(top, 21), Math.Max(bottom, 63));
        column.SizeAsStack();
    }

    /// <summary>
    /// Leaves ExpandWidth untouched, so a caller that needs it set must do so itself.
    /// </summary>
    static void SizeChildren(LineGroup group) =>
        (group.ControlWidth, group.ControlHeight, group.ExpandHeight) = (true, true, false);
}
