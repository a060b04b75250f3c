/*
 * Sizes what lies inside the cards of the tabbed rewards centre, once the layout utility has given
 * the cards their outer heights. The utility calls Apply, and then Hero and HardenClaimButton
 * while it cleans the heroes. Across and List size rows and their cells, Line gives a text a fixed
 * height, and Fit lets a text shrink within limits. Nodes that are missing are skipped.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAARewardsCenterPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>The sizes inside the cards of the tabbed rewards centre.</summary>
static class RewardsCardRepairs
{
    const float RowHeight = 68, RowSpacing = 9, ActionHeight = 48;

    /// <summary>
    /// Sizes are unscaled and the names lack the "RewardsCenterV3" prefix, which Apply adds. More
    /// than one line also turns wrapping on in Fit.
    /// </summary>
    static readonly (string Name, float Largest, float Smallest, int Lines)[] Fitted =
    [
        ("HeroTitle", 30, 20, 2), ("HeroSubtitle", 12, 8.5f, 2), ("ReadyPillText", 8.5f, 7, 1),
        ("WeekPillText", 8.5f, 7, 1), ("DailyTitle", 16, 12, 2), ("DailySubtitle", 10.5f, 8, 2),
        ("DailyStatusText", 9.5f, 7.5f, 1),
    ];

    /// <summary>
    /// StretchTexts touches a label if its name is listed here; a new text inside a card needs its
    /// name added to be sized.
    /// </summary>
    static readonly string[] Stretched =
    [
        "LiTitle", "LiSub", "RewardsTodayAmount", "RewardsTodayNote", "Value", "PanelSummaryTitle", "PanelSummarySub",
        "Eyebrow", "Label", "RewardsCenterReferCodeText", "RewardsReferCodeNote", "HowTitle", "HowSub",
    ];

    public static void Apply(Node panel)
    {
        foreach (var (name, largest, smallest, lines) in Fitted)
            Fit(panel.MaybeBelow("RewardsCenterV3" + name), largest, smallest, lines);
        foreach (var action in Across(panel.MaybeBelow("RewardsCenterV3DailyActions"), ActionHeight, widestGap: 10))
            Fit(action.Box.AskForRow(Rf(ActionHeight)).Node.MaybeChild("Label"), 10, 7.5f, 1);
        // Both rows go through the same steps; they differ in the height passed to Across.
        foreach (var box in Across(panel.MaybeBelow("RewardsNextClaimStats"), 78)
            .Concat(Across(panel.MaybeBelow("RewardsReferSummaryRow"), 70)))
        {
            box.AtLeast(Rf(70));
            box.Stacking();
            StretchTexts(box);
        }
        foreach (var day in Across(panel.MaybeBelow("RewardsDayTrack"), 58)) Day(day);
        List(panel.MaybeBelow("RewardsTaskList"), rows: 3);
        List(panel.MaybeBelow("RewardsRecentList"), rows: 2);
        StretchTexts(panel.MaybeBelow("RewardsCenterReferCodeText")?.Parent);
        panel.TextAt("RewardsReferCodeNote")?.Wrap = true;
        foreach (var step in panel.MaybeBelow("RewardsReferHowCard")?.Children.ToArray() ?? [])
        {
            // Steps are recognised by their prefix, so their number is free; other children of the
            // card are left alone.
            if (!step.Name.StartsWith("RewardsReferHowStep_", StringComparison.Ordinal)) continue;
            Block(step, Rf(56));
            StretchTexts(step.MaybeChild("Copy"));
        }
    }

    public static void Hero(Node? hero)
    {
        if (hero == null) return;
        Across(hero.MaybeBelow("RewardsCenterV3HeroStats"), 58, widestGap: 8);
        // The column may sit on an "Inner" child or on the hero itself.
        if ((hero.MaybeChild("Inner") ?? hero).Stacking() is not { Padding: var own } column) return;
        var most = (int)MathF.Round(Rf(18));
        // Spacing and padding are only reduced: at scale 1 a padding of 24 becomes 18, while one
        // of 10 stays.
        column.Spacing = Math.Min(column.Spacing, Rf(8));
        column.Node.Padded(Math.Min(own.Left, most), Math.Min(own.Bottom, most), Math.Min(own.Right, most),
            Math.Min(own.Top, most));
    }

    /// <summary>Plain gold, without glow, rim or shadow.</summary>
    public static void HardenClaimButton(Node? button)
    {
        if (button == null) return;
        foreach (var child in button.Children)
            if (child.Name.HoldsAny("Glow", "Shine", "Sheen", "Flare", "Bloom", "Radial", "TapCue"))
                child.Hidden().Destroy();
        // The effects are switched off and not removed, unlike the glow children above.
        foreach (var effect in button.All<Shadow>()) effect.Enabled = false;
        button.RoundFace(Color.Hex("#FFD21E")).Pressable().Box.AskForRow(Rf(ActionHeight));
        Fit(button.MaybeChild("Label")?.Box.Stretch().Node, 10, 7.5f, 1);
    }

    /// <summary>Makes a row of this height; what comes back are its cells.</summary>
    static Node[] Across(Node? row, float height, float widestGap = 100)
    {
        if (row == null) return [];
        Block(row, Rf(height));
        if (row.Get<RowGroup>() is { } group)
        {
            group.SizeAsStack();
            // Narrows a wide gap and leaves a smaller one; the default of 100 is for rows whose
            // gap hardly needs a limit.
            group.Spacing = Math.Min(group.Spacing, Rf(widestGap));
        }
        return [.. row.Children];
    }

    static void Day(Node cell)
    {
        cell.Wide(Rf(28), Rf(28), 1).Stacking();
        foreach (var (name, height) in ((string, float)[])[("Label", 12), ("Amount", 14)])
            if (cell.MaybeChild(name)?.Get<Label>() is { } text) Line(text, height).Align = TextAlign.Center;
    }

    static void List(Node? list, int rows)
    {
        if (list == null) return;
        // The height follows the rows asked for, not the children present: three rows give 68 × 3
        // + 9 × 2 = 222, two give 145, before scaling.
        Block(list, Rf((RowHeight * rows) + (RowSpacing * (rows - 1))));
        list.Stacking(Rf(RowSpacing));
        foreach (var row in list.Children)
        {
            Block(row, Rf(RowHeight));
            // With the group's own widening off, spare width goes to the cell with a flexible
            // share, LiMain, and not to the side cell.
            row.Get<RowGroup>()?.ExpandWidth = false;
            row.MaybeChild("LiMain")?.Wide(least: Rf(180), flexible: 1);
            row.MaybeChild("LiSide")?.Wide(Rf(56), Rf(46), 0);
            StretchTexts(row);
        }
    }

    static void StretchTexts(Node? root)
    {
        foreach (var text in root?.AllBelow<Label>(inactive: true).Where(text => Stretched.Contains(text.Node.Name))
            ?? [])
        {
            // Line turns wrapping off and lets text overflow, so the exceptions for the note and
            // LiSub must be set after it.
            Line(text, 16).Wrap = text.Node.Name is "RewardsTodayNote" or "LiSub";
            if (text.Node.Name == "LiSub") text.Overflow = TextOverflow.Ellipsis;
        }
    }

    static Label Line(Label text, float height)
    {
        // A preferred height already on the label wins over the one passed in, so a repeated
        // layout keeps it.
        Block(text.Node, text.Get<LayoutHint>() is { PreferredHeight: > 0.01f } own ? own.PreferredHeight : Rf(height));
        (text.Wrap, text.Overflow) = (false, TextOverflow.Free);
        return text;
    }

    static void Fit(Node? node, float largest, float smallest, int lines)
    {
        if (node?.Get<Label>() is not { } text) return;
        (text.AutoSize, text.MinSize, text.MaxSize) = (true, Rf(smallest), Rf(largest));
        (text.Wrap, text.MaxLines, text.Overflow) = (lines > 1, lines, TextOverflow.Ellipsis);
        // Equal anchors mean the box has a height of its own, which is set to 1.18 times the
        // largest size per line: size 30 on two lines gives 70.8 before scaling. A box stretched
        // between anchors takes its height from its parent and is left alone.
        if (node.Box.AnchorMin.Y == node.Box.AnchorMax.Y)
            node.Box.SetHeight(node.Box.AskForRow(Rf(largest) * 1.18f * lines).MinHeight);
    }
}
