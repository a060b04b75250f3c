using static LudoMivel.Game.ClassicPalette;
using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>The card that presents one sub-mode: badge and country, its facts, title and board, its prizes.</summary>
static class ClassicHero
{
    static readonly (string Suffix, string Label)[] Prizes =
        [("One", "PRIZE POOL"), ("Two", "1ST WINNER"), ("Three", "2ND WINNER")];

    public static void Build(Node hero, ClassicModeLook mode)
    {
        hero.RoundFace(mode.Hero, 54).Edged(mode.HeroEdge, 1.2f).EnsureColumn(24.75f, padding: new(34));
        TopRow(hero.EnsureChild("ClassicHeroTopRow").EnsureRow(22.5f), mode);
        var facts = hero.EnsureChild("ClassicHeroMetaRow").EnsureRow(18, Alignment.Left);
        Fact(facts, mode, "One", mode.Players, GetPlayersIconSprite(), Hex("#B794F6"), Hex("#8B5CF6"));
        Fact(facts, mode, "Two", mode.Minutes, GetClockIconSprite(), Hex("#7DD3FC"), Hex("#55BFF9"));
        Fact(facts, mode, "Three", "12 Sec", GetBoltIconSprite(), Hex("#FBBF24"), Hex("#FBBF24"));
        MainRow(hero.EnsureChild("ClassicHeroMainRow").EnsureRow(27), mode);
        var prizes = hero.EnsureChild("ClassicPrizeCard").FixedHeight(148.5f)
            .EnsureFilled("ClassicPrizeRow").EnsureRow(18);
        foreach (var (suffix, label) in Prizes)
        {
            var box = prizes.EnsureChild("ClassicPrizeBox" + suffix).FixedHeight(148.5f).Share(width: 1)
                .RoundFace(White(0.045f), 33.75f).Edged(White(0.07f));
            box.EnsureFilled("ClassicPrizeLabel" + suffix, 13.5f, 86, 13.5f, 20)
                .Lettered(label, 23, White(0.6f), spacing: 2.7f);
            box.EnsureFilled("ClassicPrizeValue" + suffix, 13.5f, 20, 13.5f, 66)
                .Lettered("—", 40, suffix == "One" ? mode.Prize : Text);
        }
        hero.Active = mode.IsDuel;
    }

    static void TopRow(Node row, ClassicModeLook mode)
    {
        row.EnsureChild("ClassicHeroBadgePill").FixedSize(297, 65.25f)
            .RoundFace(mode.Accent.WithAlpha(0.08f), P(99)).Edged(mode.Accent.WithAlpha(0.2f))
            .EnsureFilled("ClassicHeroBadge", 22.5f, 9, 22.5f, 9)
            .Lettered("CLASSIC MODE", 25, mode.Badge, spacing: 2.475f);

        // No country is right for every market, so the panel's controller writes it.
        row.EnsureChild("ClassicHeroCountryPill").FixedHeight(65.25f).Share(width: 1)
            .RoundFace(mode.Pill, P(99)).Edged(mode.PillEdge)
            .EnsureFilled("ClassicHeroCountryText", 28, 0, 28).Lettered("", 25, White(0.68f), TextAlign.Right);
    }

    static void Fact(Node row, ClassicModeLook mode, string suffix, string text, Sprite? icon, Color ink, Color well)
    {
        var pill = row.EnsureChild($"ClassicHeroMeta{suffix}Pill").FixedSize(suffix == "One" ? 243 : 216, 67.5f)
            .RoundFace(mode.Pill, P(99)).Edged(mode.PillEdge).EnsureRow(15.75f, Alignment.Left, new(18, 25, 11, 11));
        pill.EnsureChild("ClassicHeroMetaIconWell").FixedSize(40.5f, 40.5f)
            .IconFace(GetAuthoredCircleSprite(), well.Blend(ArenaBlue, mode.IsDuel ? 0 : 0.15f).WithAlpha(0.2f))
            .EnsureFilled("ClassicHeroMetaIcon", 7.875f, 7.875f, 7.875f, 7.875f).IconFace(icon, ink);
        pill.EnsureChild("ClassicHeroMeta" + suffix).FixedHeight(40.5f).Share(width: 1)
            .Lettered(text, 26, White(0.74f), TextAlign.Left);
    }

    static void MainRow(Node row, ClassicModeLook mode)
    {
        var copy = row.EnsureChild("ClassicHeroCopy").Share(width: 1).EnsureColumn(12);
        var title = copy.EnsureChild("ClassicHeroTitle").FixedHeight(185)
            .Lettered(mode.Title, 81, Text, TextAlign.TopLeft, -2.7f);
        (title.Markup, title.LineSpacing) = (true, -18);
        copy.EnsureChild("ClassicHeroSubtitle").FixedHeight(108).Worded(mode.Subtitle, 29, White(0.6f));

        var board = row.EnsureChild("ClassicHeroArt").FixedSize(234, 234)
            .RoundFace(mode.Hero.Blend(mode.Accent, 0.06f), 69.75f).Edged(mode.Accent.WithAlpha(0.16f), 1.1f)
            .EnsureChild("ClassicHeroBoard").RoundFace(Hex("#F7F7F2"), 27);
        board.Box.At(Anchor.Middle, Vector2.Zero, new(157.5f)).Turn = -7;
        if (board.Get<GridGroup>() == null) board.Grid(new(40.5f), new(6.75f), columns: 3).Padded(11);
        for (var cell = 0; cell < 9; cell++)
            board.EnsureChild($"Cell{cell}").RoundFace(cell % 2 == 0 ? mode.Accent : Hex("#151515"), 13.5f);
    }
}
