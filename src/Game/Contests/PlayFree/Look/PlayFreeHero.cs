using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;
using static LudoMivel.Game.PanelTools;
using static LudoMivel.Game.PlayFreePalette;

namespace LudoMivel.Game;

/// <summary>The green card: badge and country, the facts, title and emblem, three figures, the progress.</summary>
static class PlayFreeHero
{
    public const float ProgressHeight = 168;

    const string V3 = "PlayFreeAcademyV3";
    const float Pill = 222.75f;

    static readonly (string Box, string Label, string Value, string Blank)[] Figures =
    [
        ("EntryStat", "ENTRY FEE", "PlayFreeEntryFeeValueText", "Free"),
        ("GamesStat", "GAMES LEFT", "PlayFreeGamesLeftText", "—"),
        ("EarnedStat", "REWARD / WIN", "PlayFreeV3HeroEarnedText", "—"),
    ];

    public static void RebuildHeroStack(Node panel)
    {
        var hero = PlayFreeFrame.Overview(panel).Renew(panel, V3 + "Hero")
            .RoundFace(HeroFill, 54).Edged(Green.WithAlpha(0.16f), 1.2f)
            .EnsureColumn(24.75f, padding: new(34));
        ConfigureTopRow(hero.EnsureChild(V3 + "HeroTop").EnsureRow(22.5f));
        var facts = hero.EnsureChild(V3 + "HeroMetaRow").EnsureRow(18, Alignment.Left);
        EnsureMetaPill(facts, "PlayFreeHeroMetaOne", "2 Players", GetPlayersIconSprite());
        EnsureMetaPill(facts, "PlayFreeHeroMetaTwo", $"{MatchClocks.DuelMinutes} Mins", GetClockIconSprite());
        EnsureMetaPill(facts, "PlayFreeHeroMetaThree", $"{MatchClocks.Turn} Sec", GetBoltIconSprite());
        ConfigureMainRow(hero.EnsureChild(V3 + "HeroMain").EnsureRow(31.5f));
    }

    public static void PolishHeroStats(Node panel)
    {
        var strip = Of(panel).Renew(panel, V3 + "HeroStats").EnsureRow(18);
        foreach (var (at, figure) in Figures.Index())
        {
            var box = strip.EnsureChild(V3 + figure.Box).FixedHeight(148.5f).Share(width: 1)
                .Veiled(White(0.045f), HeroFill, 33.75f).EnsureColumn(8, Alignment.Center, new(14));
            box.EnsureLine(box.Name + "Label", figure.Label, 23, Soft, TextAlign.Center, 2.7f);
            box.EnsureLine(figure.Value, figure.Blank, 42, at == 0 ? GreenSoft : TextWhite, TextAlign.Center);
        }
    }

    public static void NestProgressInsideHero(Node panel)
    {
        var card = Of(panel).Renew(panel, V3 + "ProgressCard").FixedHeight(ProgressHeight)
            .Veiled(White(0.035f), HeroFill, 36).EnsureFilled("Inner").EnsureColumn(20.25f, padding: new(25));
        var head = card.EnsureChild(V3 + "ProgressHead").FixedHeight(80).EnsureRow(27);
        var copy = head.EnsureChild("Copy").Share(width: 1).EnsureColumn(6);
        copy.EnsureLine(V3 + "ProgressLabel", "PRACTICE ACADEMY", 22, Muted, spacing: 2.475f);
        copy.EnsureLine("PlayFreeV3ProgressTitle", "0 games completed", 31, White(0.86f));
        head.EnsureChild("PlayFreeV3ProgressPercent").FixedSize(126, 63).Lettered("0%", 36, GreenSoft, TextAlign.Right);
        card.EnsureChild("PlayFreeV3ProgressShell").FixedHeight(15.75f).RoundFace(White(0.08f), Pill)
            .EnsureChild("PlayFreeProgressFill").Spanning(0, 0, 0, 1).RoundFace(Green, Pill);
    }

    static Node Of(Node panel) => PlayFreeFrame.Overview(panel).EnsureChild(V3 + "Hero");

    static void ConfigureTopRow(Node row)
    {
        var badge = row.EnsureChild(V3 + "FreePill").FixedSize(380, 65.25f)
            .Veiled(Green.WithAlpha(0.08f), HeroFill, Pill, Green.WithAlpha(0.22f))
            .EnsureRow(15.75f, padding: new(26, 22, 0, 0));
        badge.EnsureChild("PlayFreeModeBadgeDot").FixedSize(13.5f, 13.5f).IconFace(GetAuthoredCircleSprite(), Green);
        badge.EnsureLine("Label", "PRACTICE DUEL", 25, GreenSoft, spacing: 2.475f).Node.Share(width: 1);
        row.EnsureChild("PlayFreeHeroCountryPill").FixedHeight(65.25f).Share(width: 1)
            .Veiled(White(0.035f), HeroFill, Pill).EnsureFilled("PlayFreeHeroCountryText", 28, 0, 28)
            .Lettered("The Gambia", 25, White(0.68f), TextAlign.Right);
    }

    static void EnsureMetaPill(Node row, string name, string text, Sprite? icon)
    {
        var pill = row.EnsureChild(name + "Pill").FixedSize(243, 67.5f)
            .Veiled(Green.WithAlpha(0.05f), HeroFill, Pill, Green.WithAlpha(0.13f))
            .EnsureRow(15.75f, Alignment.Left, new(18, 25, 0, 0));
        pill.IconTile(pill.Name + "Well", 40.5f, Green.WithAlpha(0.12f), "Icon", icon, GreenSoft);
        pill.EnsureLine(name, text, 26, White(0.74f)).Node.Share(width: 1);
    }

    static void ConfigureMainRow(Node row)
    {
        var copy = row.EnsureChild("PlayFreeHeroCopy").Share(width: 1).EnsureColumn(12);
        copy.EnsureLine(V3 + "HeroTitle", "Play <color=#35E08A>Free</color>", 81, TextWhite, spacing: -2.7f)
            .Markup = true;
        copy.EnsureChild(V3 + "HeroSubtitle").FixedHeight(150).Worded("Learn the rules, sharpen your strategy and "
            + "complete your Practice Academy journey without paying an entry fee.", 29, Soft);
        var emblem = row.EnsureChild("PlayFreeModeArt").FixedSize(243, 243)
            .RoundFace(Hex("#173124"), 72).Edged(Green.WithAlpha(0.18f), 1.2f)
            .IconTile("PlayFreePlayEmblem", 166.5f, Green, "PlayFreePlayEmblemGlyph", GetPlayIconSprite(), GreenInk);
        emblem.Box.At(Anchor.Middle, Vector2.Zero, new(166.5f));
        emblem.Box.Turn = -7;
    }
}
