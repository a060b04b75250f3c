/*
 * Builds the Duel and Arena panels with one routine, so a change to the private Build shows in
 * both. The modes differ in name, player count, button caption and one summary line that only
 * Arena has. Each page is filled from top to bottom: hero, entry fees, prizes, statistics, rules
 * and the button that finds a match. Values that are not known yet show "..." or nothing, and the
 * entry grid starts without cells.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Game;

/// <summary>Home's Duel and Arena panels. Their layout adds the heights, their binder the entries.</summary>
static class HeadToHeadPanels
{
    public static void Build(Node layer)
    {
        Build(layer, HeadToHeadMode.Duel, "2 Players", "Find Duel Match");
        Build(layer, HeadToHeadMode.Arena, "4 Players", "Find Arena Match");
    }

    static void Build(Node layer, HeadToHeadMode mode, string players, string action)
    {
        // Serves both as text on the panel and as the start of node names, which keeps the two
        // panels' parts apart. A mode named Duel gives "DuelPanel" and "DuelRulesRowButton".
        var name = mode.Name;
        var panel = layer.Panel($"{name}Panel", name, players).Holding(page =>
        {
            Hero(page.Item($"{name}ModeHero"), name);
            ChooseEntry(page.Card($"{name}ChooseEntryCard", spacing: 18).Padded(30, 24, 30, 30), name);
            Prizes(page.Card($"{name}PrizeCard"), mode);
            page.StatRow();
            // The whole row is the button. The title stops 120 from the right, which leaves room
            // for the arrow.
            page.Item($"{name}RulesRowButton").Button(SurfaceLook.NavyButton).With(row =>
            {
                row.Filled("RowTitle", left: 40, right: 120)
                    .Write($"{name} Rules", 40, Font.Bold, Text, TextAlign.Left);
                row.Filled("RowArrow", right: 44).Write("›", 56, Font.Bold, Muted, TextAlign.Right);
            });
            page.Card($"{name}RulesNote").Paragraph("Body", "", 32);
            page.MainButton($"{name}FindMatchButton", action);
        });
        // Holding gives back the panel and not the page, so this button goes into the panel's
        // header.
        panel.HeaderButton($"{name}PanelHistoryButton", HomeIcon.Kind.Clock);
    }

    /// <summary>
    /// The upper parts are placed from the top and end at 286 + 110 = 396, while the figures stand
    /// on the foot and reach 48 + 150 = 198 up. The hero must be at least 594 high to keep them
    /// apart.
    /// </summary>
    static void Hero(Node hero, string name)
    {
        hero.Tint(Color.Hex("#14233C"));
        hero.Placed($"{name}LivePill", 52, 58, 330, 72).With(pill =>
        {
            pill.Tint(Color.Black.WithAlpha(0.35f), corner: 36);
            pill.Filled("Label", 20, 8, 20, 8).Say("...", 30, Font.Bold, GoldRim);
        });
        hero.Placed("HeroTitle", 52, 150, 700, 130).Write(name, 112, Font.Bold, Text, TextAlign.Left);
        hero.Placed("HeroSub", 52, 286, 760, 110).Say("", 36, Font.Regular, Text.WithAlpha(0.8f), TextAlign.TopLeft);
        hero.Footed($"{name}HeroMeta", 150, up: 48, sides: 52).Row(20).With(meta =>
        {
            Figure(meta.Item($"{name}HeroStat_MatchTime"), "MATCH TIME", "Value");
            Figure(meta.Item($"{name}HeroStat_TurnTimer"), "TURN TIMER", "Value");
        });
    }

    static void ChooseEntry(Node card, string name)
    {
        card.Item($"{name}ChooseEntryLabel").High(74).Write("Choose entry fee", 42, Font.Bold, Text, TextAlign.Left);
        // Three columns of 285 with two gaps of 18 take a width of 891, so the card's inner width
        // must not fall below that.
        card.Item($"{name}EntryGrid").Grid(new(285, 160), new(18), columns: 3);
        // Loose keeps this text out of the card's column, so it lies over the grid's place and
        // takes no height of its own.
        card.Filled($"{name}EntryEmptyText", 40, 40, 40, 120).Loose().Say("", 38, Font.Regular, Muted);
    }

    static void Prizes(Node card, HeadToHeadMode mode)
    {
        var name = mode.Name;
        card.Item("PrizeHead").Row(20).With(head =>
        {
            head.Item("PrizeCopy").Column(4).With(copy =>
            {
                copy.Item("PrizePreviewTitle").Write("", 42, Font.Bold, Text, TextAlign.Left);
                copy.Paragraph("PrizePreviewSub", "", 30);
            });
            head.Item($"{name}RulesButton").Button(SurfaceLook.NavyButton, "Rules", size: 32);
        });
        // The figures take the height that the head, and in Arena the summary line, leave over.
        card.Item("PrizeFigures").Row(16).Share(height: 1).With(row =>
        {
            Figure(row.Item("Pool"), "PRIZE POOL", $"{name}PrizePoolText");
            Figure(row.Item("First"), "1ST WINNER", $"{name}FirstPrizeText");
            Figure(row.Item("Second"), "2ND WINNER", $"{name}SecondPrizeText");
        });
        // Duel has no such node, so code that looks it up must allow for its absence.
        if (mode.IsArena) card.Item("ArenaPrizeSummaryText").High(76).Say("", 28, Font.Regular, Muted);
    }

    /// <summary>
    /// Bounds are fractions of the box, so a figure fits both the hero and the prize card. The
    /// value's name is a parameter: in the hero the boxes have names of their own and "Value" will
    /// do, while the prize texts are named by mode.
    /// </summary>
    static void Figure(Node box, string caption, string valueName)
    {
        box.Share(1).Tint(Color.Black.WithAlpha(0.3f), corner: 28);
        box.Between("Caption", 0.05f, 0.58f, 0.95f, 0.88f).Say(caption, 26, Font.Bold, Muted);
        box.Between(valueName, 0.05f, 0.12f, 0.95f, 0.6f).Say("...", 48, Font.Bold, GoldRim);
    }
}
