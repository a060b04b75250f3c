/*
 * Builds a mode's panel from fixed texts and keeps its stat cards in step with the chosen fee.
 * Build lays out the page from top to bottom, and a choice in Fees comes back through its callback
 * to ShowStats. What works on the finished panel, the hero icons, the summary row and the first
 * numbers, waits for an Opener.
 */
namespace LudoMivel.Gallery;

/// <summary>A mode's panel: heroes, stat cards, fee chips, and a main button that moves to the footer.</summary>
static class ModePanelSample
{
    const string Rules = "Every player has the same number of moves. A token that comes home scores fifty, a capture "
        + "twenty, and each step one. Whoever leads when the moves run out takes the pool.";

    /// <summary>
    /// Each prize is 1.8 times the entry, as in ShowStats: 25 gives 45 and 250 gives 450. A tier
    /// that breaks this would promise one prize on its chip and another on the stat card.
    /// </summary>
    static readonly FeeTierOption[] Tiers =
    [
        new(25, "D25", "Win D45"), new(50, "D50", "Win D90", IsDefault: true),
        new(100, "D100", "Win D180", IsHot: true), new(250, "D250", "Win D450"),
    ];

    public static Node Build(Node layer)
    {
        var panel = layer.Panel("SamplePanel", "Local Cup", "One run, one score");
        panel.HeaderButton("SamplePanelHistoryButton", HomeIcon.Kind.Clock);
        panel.Holding(page =>
        {
            ModeHero(page.Item("CupModeHero").High(300));
            page.StatRow();
            Fees(page.Card("EntryFeeCard"), amount => ShowStats(panel, amount));
            ShortHero(page.Item("ReferEarnSummaryHero").Column());
            for (var i = 1; i <= 3; i++) page.Card($"RulesCard{i}").Paragraph("RulesBodyText", Rules);
            page.MainButton("CupMainButton", "Join the cup").With(button =>
            {
                // With the pivot in the middle, the 90 runs from the button's edge to the icon's
                // centre. This icon covers 42 to 138 from the left, and the arrow 50 to 130 from
                // the right.
                Icon(button.Hung("CupMainButtonIcon", Anchor.Left, new(90, 0), new(96), Anchor.Middle),
                    HomeIcon.Kind.Dice);
                Icon(button.Hung("CupMainButtonArrow", Anchor.Right, new(-90, 0), new(80), Anchor.Middle),
                    HomeIcon.Kind.Arrow);
            });
        });
        panel.Carrying<OnlyALook>().Add<Opener>().Show = _ =>
        {
            LudoMivelAAAModeHeroSideIconUtility.EnsureUnderRoot(panel);
            LudoMivelAAAFinalPrototypeLayoutCommon.RepairHeroSummaryRow(panel.FindBelow("ReferEarnSummaryHero"));
            // The 50 is the tier marked as default, so the cards agree with the chips before
            // anything is chosen. Change both together.
            ShowStats(panel, 50);
        };
        return panel;
    }

    /// <summary>
    /// Runs again at each choice, with Ensure giving the row to fill. The product comes before the
    /// division because these are whole numbers: 25 * 18 / 10 is 45, while 18 / 10 alone would be
    /// cut to 1. The moves stay at 24 whatever the entry.
    /// </summary>
    static void ShowStats(Node panel, int entry) => LudoMivelAAAStatCardRow.Ensure(panel, null)!
        .SetCards("Prize pool", $"D{entry * 18 / 10}", "Moves", "24", "Entry", $"D{entry}");

    static void ModeHero(Node hero)
    {
        hero.Tint(AppVisualPalette.NavyTop);
        // The 13 is half of the dot's 26. The pivot is in the middle so that a change of scale
        // keeps the dot's centre in place.
        hero.Placed("LiveDot", 56, 62, 26, 26).Tint(Color.Hex("#FF5A5A"), 13).Node.Carrying<LivePulse>()
            .Box.Pivot = Anchor.Middle;
        hero.Placed("HeroLive", 88, 40, 400, 44).Write("LIVE NOW", 30, Font.Bold, Color.White, TextAlign.Left);
        hero.Placed("HeroName", 44, 100, 700, 90).Write("Tonight's cup", 72, Font.Bold, Color.White, TextAlign.Left);
        hero.Placed("HeroSub", 44, 200, 860, 50)
            .Write("128 players, ends at nine", 36, Font.Regular, AppVisualPalette.Muted, TextAlign.Left);
    }

    static void Fees(Node card, Action<int> chosen)
    {
        card.Paragraph("EntryFeeCaption", "Choose your entry");
        // A hidden pattern for the chips, complete before the selector gets it. Its texts are
        // empty because amount and prize differ from tier to tier.
        var chip = card.Item("FeeChip").Share(1).Hidden();
        chip.Tint(Color.White, 24).Node.Tappable();
        var template = chip.Add<FeeTierChip>(fee =>
        {
            (fee.NormalColor, fee.HotColor) = (Color.Hex("#CDD9E9"), Color.Hex("#F2C9A0"));
            fee.AmountText = chip.Topped("Amount", 64, down: 24).Write("", 46, Font.Bold, AppVisualPalette.Ink);
            fee.PrizeText = chip.Footed("Prize", 40, up: 22).Write("", 28, Font.Regular, AppVisualPalette.Ink);
            fee.HotBadge = chip.Hung("HotBadge", Anchor.TopRight, new(8, 12), new(28))
                .Tint(Color.Hex("#FF5A5A"), 14).Node;
        });
        // In the height of 156 the amount ends 88 from the top and the prize begins at 94, so
        // there are only 6 to spare. The callback is added after the selector is set up; the first
        // numbers come from Build's Opener and do not depend on it.
        card.Item("FeeChips").Row(16).High(156)
            .Add<FeeTierSelector>(fees => (fees.InlineTiers, fees.ChipTemplate) = (Tiers, template))
            .OnFeeSelected.Add(chosen);
    }

    /// <summary>
    /// The three lines of text are 154 high together. The copy and the icon get no size here; Build
    /// finds this hero by name once the panel opens, and has its row repaired.
    /// </summary>
    static void ShortHero(Node hero) => hero.Tint(Color.White).Node.Item("PanelSummaryRow").Row().With(row =>
    {
        row.Item("PanelSummaryCopy").Column().With(copy =>
        {
            copy.Item("Eyebrow").High(40).Write("REFER AND EARN", 28, Font.Bold, Color.White, TextAlign.Left);
            copy.Item("PanelSummaryTitle").High(66).Write("Bring a friend", 52, Font.Bold, Color.White, TextAlign.Left);
            copy.Item("PanelSummarySub").High(48)
                .Write("You both get D25", 34, Font.Regular, Color.White, TextAlign.Left);
        });
        row.Item("PanelSummaryIcon").Tint(Color.White);
    });

    /// <summary>
    /// Takes no hits, so that a tap on the icon counts for the button under it.
    /// </summary>
    static void Icon(Node node, HomeIcon.Kind kind) => node.Add<HomeReferenceIcon>(icon =>
        (icon.Shows, icon.Color, icon.TakesHits) = (kind, AppVisualPalette.Ink, false));
}
