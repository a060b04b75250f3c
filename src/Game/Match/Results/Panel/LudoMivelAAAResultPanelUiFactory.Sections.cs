/*
 * Builds the nodes of a result panel under a given node and fills them with sample words and
 * figures. BuildSections runs one builder per section; each makes its container with Part and
 * hangs named texts, tiles and buttons in it. Sizes pass through S or Si, which turn units of a
 * 390-wide design into reference units. The run card and the two row templates are left switched
 * off, so a fresh panel shows the money card and no sample rows.
 */
namespace LudoMivel.Game;

// A panel from nothing: its sections, from the top down, with words that any result replaces.
public static partial class LudoMivelAAAResultPanelUiFactory
{
    static readonly Color GoldRim = new(1, 0.84f, 0, 0.28f);

    static void BuildSections(Node panel)
    {
        BuildPanelTop(panel);
        BuildHero(panel);
        BuildMoneyCard(panel);
        BuildRunCard(panel);
        BuildSummary(panel);
        BuildRankingCard(panel);
        // S scales by 1080 / 390, so this row of 44 units becomes about 121.8 high.
        var actions = Part(panel, "Actions").FixedHeight(S(44)).Row(S(9), expand: true);
        CreateActionButton(actions, "HomeButton", "Home", isPrimary: false);
        CreateActionButton(actions, "PrimaryButton", "Play Again", isPrimary: true);
        // The particle layer covers the whole panel. Ignore takes it out of the panel's layout;
        // otherwise it would claim a place of its own after the buttons.
        Part(panel, "Particles").Spanning(0, 0, 1, 1).GetOrAdd<LayoutHint>().Ignore = true;
    }

    static void BuildPanelTop(Node panel)
    {
        var top = Part(panel, "PanelTop").FixedHeight(S(42)).Row(S(9));
        CreateIconButton(top, "BackButton", "<");
        // With a flexible width of 1 the title takes what the two icon buttons leave, but asks for
        // at least 210 units.
        var title = Part(top, "TopTitle").Wide(least: S(210), flexible: 1).Column(S(3), Alignment.Center);
        AddText(title, "Kicker", "Duel Result", 9, TextMuted, TextAlign.Center);
        AddText(title, "Title", "Match", 16, TextMain, TextAlign.Center).High(S(20));
        CreateIconButton(top, "ShareButton", "SH");
    }

    static void BuildHero(Node panel)
    {
        var hero = Part(panel, "Hero", Gold, GoldRim).High(S(176));
        ApplyShadow(hero, GoldGlow, 0, -S(8));
        // Needed because the tilted stripes, the shine (up to 1.02 and 1.04) and the lowered stage
        // all reach past the hero's edges.
        hero.Add<ClipRect>();
        // Must come before the copy and the stage: later siblings are drawn over earlier ones.
        BuildHeroAccents(hero);
        // The copy keeps to the left 64 percent, which leaves the right side to the stage. The
        // offsets below inset it by 16 units at the left, bottom and top, and by nothing at the
        // right.
        var copy = Part(hero, "HeroCopy").Spanning(0, 0, 0.64f, 1).Column(S(8));
        (copy.Box.OffsetMin, copy.Box.OffsetMax) = (new(S(16)), new(0, -S(16)));
        var eyebrow = Part(copy, "Eyebrow", Color.Black.WithAlpha(0.2f), Color.Clear).High(S(22));
        AddText(eyebrow, "Text", "Winner Takes All", 10, Color.Black.WithAlpha(0.74f), TextAlign.Center)
            .Spanning(0, 0, 1, 1);
        var title = AddText(copy, "HeroTitle", "You Win", 38, Color.Hex("060609"), TextAlign.Left).High(S(45));
        title.Get<Label>()!.CharacterSpacing = -0.5f;
        AddText(copy, "HeroSub", "You won the Duel.", 12, Color.Black.WithAlpha(0.66f), TextAlign.TopLeft,
            isOneLine: false);
        var stage = Part(hero, "MivelStage", Color.Clear, Color.Clear);
        stage.Box.At(new(1, 0), new(-S(8), -S(6)), new(S(132), S(146)));
        AddText(stage, "Mivel", "LM", 54, Color.White, TextAlign.Center).Spanning(0, 0, 1, 1);
    }

    /// <summary>Stripes of light behind everything on the hero.</summary>
    static void BuildHeroAccents(Node hero)
    {
        // Each stripe is 0.06 of the width and starts 0.18 after its neighbour. Stripe 0 spans
        // -0.08 to -0.02 and stripe 6 spans 1.00 to 1.06, so only the tilt can bring those two
        // into view.
        for (var i = 6; i >= 0; i--)
            Part(hero, $"HeroStripe_{i}", Color.White.WithAlpha(0.045f))
                .Spanning(i * 0.18f - 0.08f, 0, i * 0.18f - 0.02f, 1).Box.Turn = -22;
        Part(hero, "HeroShine", Color.White.WithAlpha(0.15f)).Spanning(0.62f, 0.58f, 1.02f, 1.04f);
        // Comes after the stripes and the shine, so it dims them but not the words, which are
        // added later.
        Part(hero, "HeroShade", Color.Black.WithAlpha(0.1f)).Spanning(0, 0, 1, 1);
    }

    /// <summary>
    /// Takes height and spacing in design units and scales them itself: 150 becomes about 415.4. A
    /// caller that passes S(150) would scale twice.
    /// </summary>
    static Node BuildCard(Node panel, string name, float height, float spacing)
    {
        var card = Part(panel, name, Color.White.WithAlpha(0.035f), new(1, 0.84f, 0, 0.23f)).High(S(height))
            .Column(S(spacing)).Padded(Si(16));
        ApplyShadow(card, Color.Black.WithAlpha(0.2f), 0, -S(5));
        return card;
    }

    static void BuildMoneyCard(Node panel)
    {
        var card = BuildCard(panel, "MoneyCard", 150, 8);
        AddText(card, "MoneyLabel", "Amount Won", 10, TextMuted, TextAlign.Left);
        var main = Part(card, "MoneyMain").FixedHeight(S(48)).Row(S(9), Alignment.Left);
        // Without this the row would stretch the pill, 30 units high, to the row's full 48.
        main.Get<RowGroup>()!.ExpandHeight = false;
        AddText(main, "MoneyValue", "D180", 42, Gold, TextAlign.Left).Wide(flexible: 1);
        var pill = Part(main, "StatusPill", new(1, 0.84f, 0, 0.08f), new(1, 0.84f, 0, 0.22f))
            .High(S(30)).Wide(S(120), S(120));
        AddText(pill, "Text", "Credited", 10, Color.Hex("FFE7AE"), TextAlign.Center).Spanning(0, 0, 1, 1);
        AddText(card, "MoneyNote", "Prize credited.", 11.5f, TextSoft, TextAlign.TopLeft, isOneLine: false);
    }

    static void BuildRunCard(Node panel)
    {
        var card = BuildCard(panel, "RunCard", 280, 9);
        AddText(card, "RunLabel", "Tournament Run Submitted", 10, TextMuted, TextAlign.Left);
        var tiles = Part(card, "RunMain").High(S(180));
        // Two columns of 146 with a gap of 9 need 301 units across; four tiles make two rows, 2 *
        // 82 + 9 = 173 high, which fits the 180 of RunMain.
        tiles.Add<GridGroup>(grid => (grid.Limit, grid.Count, grid.Spacing, grid.CellSize) =
            (GridLimit.Columns, 2, new(S(9)), new(S(146), S(82))));
        CreateRunTile(tiles, "Runs", "Attempts", "-", Gold);
        CreateRunTile(tiles, "Score", "Score", "870", Green);
        CreateRunTile(tiles, "Rank", "Ranking", "#3", Blue);
        CreateRunTile(tiles, "Status", "Status", "Live", Gold);
        AddText(card, "RunNote", "Run submitted.", 11.5f, TextSoft, TextAlign.TopLeft, isOneLine: false);
        // Built off, because the money card is the one that starts visible. Whoever writes a run
        // onto the panel has to switch this card on.
        card.Active = false;
    }

    static void BuildSummary(Node panel)
    {
        var summary = Part(panel, "Summary").Column(S(9));
        var row = Part(summary, "SummaryRowTemplate", RowFill, RowBorder).High(S(54))
            .Row(0, expand: true).Padded(Si(12), Si(10), Si(12), Si(10));
        AddText(row, "Label", "Mode", 10, TextMuted, TextAlign.Left).Wide(S(112), S(112));
        AddText(row, "Value", "Duel", 15, TextMain, TextAlign.Right).Wide(least: S(170), flexible: 1);
        // Off, so that the sample "Mode" and "Duel" are not seen as a row of the result.
        row.Active = false;
    }

    /// <summary>
    /// Unlike the cards from BuildCard this one gets no height of its own, so the column can grow
    /// with the rows in RankList.
    /// </summary>
    static void BuildRankingCard(Node panel)
    {
        var card = Part(panel, "RankingCard", RowFill, Color.White.WithAlpha(0.08f)).Column(S(8)).Padded(Si(13));
        ApplyShadow(card, Color.Black.WithAlpha(0.18f), 0, -S(4));
        var head = Part(card, "SectionHead").FixedHeight(S(28)).Row(S(9));
        AddText(head, "Title", "Final Standings", 14, TextMain, TextAlign.Left).Wide(flexible: 1);
        var tag = Part(head, "Tag", new(1, 0.84f, 0, 0.1f), new(1, 0.84f, 0, 0.16f)).High(S(24)).Wide(S(110), S(110));
        AddText(tag, "Text", "Settled", 9, Gold, TextAlign.Center).Spanning(0, 0, 1, 1);

        var list = Part(card, "RankList").Column(S(8));
        var row = Part(list, "RankRowTemplate", RowFill, Color.White.WithAlpha(0.055f)).FixedHeight(S(58))
            .Row(S(8), Alignment.Left).Padded(Si(10));
        var badge = Part(row, "Rank", new(1, 0.84f, 0, 0.12f)).Wide(S(32), S(32));
        AddText(badge, "Text", "1", 12, Gold, TextAlign.Center).Spanning(0, 0, 1, 1);
        // The badge (32) and the score (72) have set widths, and the name column between them
        // takes the rest of the row.
        var info = Part(row, "Info").Wide(flexible: 1).Column(S(2), Alignment.Left);
        AddText(info, "Name", "Player", 13, TextMain, TextAlign.Left);
        AddText(info, "Sub", "Winner", 10.5f, TextMuted, TextAlign.Left);
        AddText(row, "Score", "152", 12, Gold, TextAlign.Right).Wide(S(72), S(72));
        row.Active = false;
    }
}
