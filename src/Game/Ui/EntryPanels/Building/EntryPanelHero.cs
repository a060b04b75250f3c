using static LudoMivel.Game.EntryPanelLook;
using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>The card that presents one sub-mode: badge and country, its facts, title and art, its prizes.</summary>
sealed class EntryPanelHero(EntryPanelLook look)
{
    static readonly (string Suffix, string Label)[] Prizes =
        [("One", "PRIZE POOL"), ("Two", "1ST WINNER"), ("Three", "2ND WINNER")];

    public void RebuildHeroStack(Node hero, EntryModeLook mode)
    {
        hero.RoundFace(mode.Hero, 54).Edged(mode.HeroEdge, 1.2f).EnsureColumn(24.75f, padding: new(34));
        ConfigureTopRow(hero.EnsureChild(look["HeroTopRow"]).EnsureRow(22.5f), mode);
        var facts = hero.EnsureChild(look["HeroMetaRow"]).EnsureRow(18, Alignment.Left);
        EnsureMetaPill(facts, mode, "One", mode.Players, GetPlayersIconSprite(), Hex("#B794F6"), Hex("#8B5CF6"));
        EnsureMetaPill(facts, mode, "Two", mode.Minutes, GetClockIconSprite(), Hex("#7DD3FC"), Hex("#55BFF9"));
        EnsureMetaPill(facts, mode, "Three", $"{MatchClocks.Turn} Sec",
            GetBoltIconSprite(), Hex("#FBBF24"), Hex("#FBBF24"));
        ConfigureMainRow(hero.EnsureChild(look["HeroMainRow"]).EnsureRow(27), mode);
        EnsurePrizeBoxes(hero.EnsureChild(look["PrizeCard"]).FixedHeight(148.5f).EnsureFilled(look["PrizeRow"]), mode);
        hero.Active = mode.IsDuel;
    }

    public void EnsurePrizeBoxes(Node row, EntryModeLook mode)
    {
        row.EnsureRow(18);
        foreach (var (suffix, label) in Prizes)
        {
            var box = row.EnsureChild($"{look.Name}PrizeBox{suffix}").FixedHeight(148.5f).Share(width: 1)
                .RoundFace(White(0.045f), 33.75f).Edged(White(0.07f));
            box.EnsureFilled($"{look.Name}PrizeLabel{suffix}", 13.5f, 86, 13.5f, 20)
                .Lettered(label, 23, White(0.6f), spacing: 2.7f);
            box.EnsureFilled($"{look.Name}PrizeValue{suffix}", 13.5f, 20, 13.5f, 66)
                .Lettered("—", 40, suffix == "One" ? mode.Prize : Text);
        }
    }

    void ConfigureTopRow(Node row, EntryModeLook mode)
    {
        row.EnsureChild(look["HeroBadgePill"]).FixedSize(297, 65.25f)
            .RoundFace(mode.Accent.WithAlpha(0.08f), P(99)).Edged(mode.Accent.WithAlpha(0.2f))
            .EnsureFilled(look["HeroBadge"], 22.5f, 9, 22.5f, 9)
            .Lettered(look.Badge, 25, mode.Badge, spacing: 2.475f);

        // No country is right for every market, so the panel's controller writes it.
        row.EnsureChild(look["HeroCountryPill"]).FixedHeight(65.25f).Share(width: 1)
            .RoundFace(mode.Pill, P(99)).Edged(mode.PillEdge)
            .EnsureFilled(look["HeroCountryText"], 28, 0, 28).Lettered("", 25, White(0.68f), TextAlign.Right);
    }

    void EnsureMetaPill(Node row, EntryModeLook mode, string suffix, string text, Sprite? icon, Color ink, Color well)
    {
        var pill = row.EnsureChild($"{look.Name}HeroMeta{suffix}Pill").FixedSize(suffix == "One" ? 243 : 216, 67.5f)
            .RoundFace(mode.Pill, P(99)).Edged(mode.PillEdge).EnsureRow(15.75f, Alignment.Left, new(18, 25, 11, 11));
        pill.EnsureChild(look["HeroMetaIconWell"]).FixedSize(40.5f, 40.5f)
            .IconFace(GetAuthoredCircleSprite(), well.Blend(mode.Accent, mode.IsDuel ? 0 : 0.15f).WithAlpha(0.2f))
            .EnsureFilled(look["HeroMetaIcon"], 7.875f, 7.875f, 7.875f, 7.875f).IconFace(icon, ink);
        pill.EnsureChild($"{look.Name}HeroMeta{suffix}").FixedHeight(40.5f).Share(width: 1)
            .Lettered(text, 26, White(0.74f), TextAlign.Left);
    }

    void ConfigureMainRow(Node row, EntryModeLook mode)
    {
        var copy = row.EnsureChild(look["HeroCopy"]).Share(width: 1).EnsureColumn(12);
        var title = copy.EnsureChild(look["HeroTitle"]).FixedHeight(185)
            .Lettered(mode.Title, 81, Text, TextAlign.TopLeft, -2.7f);
        (title.Markup, title.LineSpacing) = (true, -18);
        copy.EnsureChild(look["HeroSubtitle"]).FixedHeight(108).Worded(mode.Subtitle, 29, White(0.6f));

        look.Art(row.EnsureChild(look["HeroArt"]).FixedSize(234, 234)
            .RoundFace(mode.Hero.Blend(mode.Accent, 0.06f), 69.75f).Edged(mode.Accent.WithAlpha(0.16f), 1.1f), mode);
    }
}
