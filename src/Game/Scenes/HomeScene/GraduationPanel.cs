/*
 * Lays out the graduation panel from top to bottom: a card with the result, a card with the offer,
 * and two rows of buttons. Figures and Pair turn short lists of names and captions into evenly
 * shared rows for these parts. Captions are written here, and the texts that vary are left empty
 * under names starting with Own. The controller joins the panel after the page is filled, so the
 * named nodes are there when it arrives.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Game;

/// <summary>Home's sheet for a graduate of the academy. Its controller writes the figures and the offer.</summary>
static class GraduationPanel
{
    /// <summary>
    /// Starts the names of the panel's texts, buttons and cards, so changing it renames them
    /// together. The boxes made by Figures and the rows made by Pair go without it.
    /// </summary>
    const string Own = "PracticeGraduation";

    static readonly SurfaceLook Hero =
        SurfaceLook.Navy with { Top = Color.Hex("#17503A"), Rim = PlayFreePalette.Green };

    public static void Build(Node layer)
    {
        var panel = layer.Panel(Own + "Panel", "Practice Academy");
        panel.HeaderButton(Own + "PanelHistoryButton", HomeIcon.Kind.Clock);
        // Renames the wrap that the panel helper has made, so this must follow the call to Panel;
        // a wrap that is not found throws here.
        panel.FindBelow(Own + "PanelTitleWrap")!.Name = Own + "PanelHeaderTitleWrap";
        panel.Item(Own + "FunctionalRoot");
        panel.Holding(page =>
        {
            Result(page.Card(Own + "Hero").Padded(44));
            Offer(page.Card(Own + "Offer").Padded(44));
            Pair(page, ("PlayDuelButton", "Play Duel"), ("PlayArenaButton", "Play Arena"));
            Pair(page, ("PanelPlayFreeButton", "My academy"), ("MaybeLaterButton", "Maybe later"));
        }).Add<LudoMivelPracticeGraduationPanelController>();
    }

    static void Result(Node card)
    {
        // Card hands back the inner node that holds the content, while the surface sits on its
        // parent. The green look is therefore set one step up.
        card.Parent!.Get<HomeReferenceSurface>()!.Look = Hero;
        card.Prose(Own + "ProgressStatusText", "", 76, Font.Bold, Text);
        card.Prose(Own + "RewardStatusText", "", 36, Font.Regular, Muted);
        card.Prose(Own + "ProgressValueText", "", 38, Font.Bold, PlayFreePalette.GreenSoft);
        // The fill's left and right bounds are both 0, so the bar starts with no width. Progress
        // is a matter of its right bound: at 0.4, two fifths of the track would be green.
        card.Item(Own + "ProgressTrack").FixedHeight(18).RoundFace(PanelTools.White(0.1f), 99)
            .Between(Own + "ProgressFill", 0, 0, 0, 1).RoundFace(PlayFreePalette.Green, 99);
        Figures(card, ("WINS", "WinsText"), ("EARNED", "EarnedText"), ("SKILL", "SkillText"));
    }

    static void Offer(Node card)
    {
        var head = card.Item("Head").EnsureRow(20);
        head.EnsureLine(Own + "OfferTitleText", "", 46, Text).Node.Share(width: 1);
        // Makes one badge for each state, such as "PracticeGraduationBonusClaimedBadge". Both
        // start hidden, so neither state is claimed before it is known.
        foreach (var state in (string[])["Unlocked", "Claimed"])
            head.Item($"{Own}Bonus{state}Badge").Hidden().FixedSize(210, 60).RoundFace(PlayFreePalette.Green, 99)
                .Filled("Label", 16, 0, 16).Lettered(state, 28, PlayFreePalette.GreenInk);
        card.Prose(Own + "OfferBonusText", "", 54, Font.Bold, GoldRim);
        card.Paragraph(Own + "OfferCopyText", "");
        Figures(card, ("DEPOSIT", "OfferDepositValue"), ("OFFER", "OfferMiniOfferText"),
            ("BONUS", "OfferMiniBonusText"), ("NEXT", "OfferNextValue"));
        card.Item(Own + "DepositOfferButton").FixedHeight(132).Button(SurfaceLook.GoldButton, "Deposit Now", size: 44);
    }

    /// <summary>
    /// Adds a row of boxes of equal width, each with a fixed caption over an empty value. The
    /// value's text carries the Own prefix, while its box is named without it, as in "WinsTextBox".
    /// </summary>
    static void Figures(Node card, params (string Caption, string Value)[] figures)
    {
        var row = card.Item("Figures").EnsureRow(14);
        foreach (var (caption, value) in figures)
        {
            var box = row.Item(value + "Box").FixedHeight(140).Share(width: 1).RoundFace(PanelTools.White(0.06f), 28)
                .EnsureColumn(6, Alignment.Center, new(10));
            box.EnsureLine("Caption", caption, 24, Muted, TextAlign.Center, 2);
            // More than three boxes leave less width for each, so the value's size drops: the
            // three of the result get 46, the four of the offer get 30.
            box.EnsureLine(Own + value, "", figures.Length > 3 ? 30 : 46, Text, TextAlign.Center);
        }
    }

    /// <summary>
    /// Needs at least one button, since the row is named after the first: "PlayDuelButton" gives
    /// "PlayDuelButtonRow".
    /// </summary>
    static void Pair(Node page, params (string Name, string Text)[] buttons)
    {
        var row = page.Item(buttons[0].Name + "Row").EnsureRow(24);
        foreach (var (name, text) in buttons)
            row.Item(Own + name).FixedHeight(124).Share(width: 1).Button(SurfaceLook.NavyButton, text);
    }
}
