/*
 * Finds hero cards by name below a root and gives them rounded corners, clipping and a hairline
 * rim, plus a tinted sheen for mode heroes. ApplyUnderRoot runs through the table and counts the
 * cards dressed; ApplyRoundHeroCard does one card and can also be called on its own. It fetches or
 * adds the components it needs and reuses the sheen child, so a repeated call updates a card
 * rather than stacking parts.
 */
namespace LudoMivel.Game;

/// <summary>Dresses the large card at the top of a panel: corners, clipping, a rim and a mode's sheen.</summary>
public static class LudoMivelAAAHomePanelHeroChromeUtility
{
    public const float ModeHeroCornerRadiusCss = 31, ShortHeroCornerRadiusCss = 25, MatchFlowHeroCornerRadiusCss = 25;

    const string SheenName = "ModeHeroSheen";

    static readonly (PanelHeroKind Kind, float Radius, string[] Names)[] KnownHeroCards =
    [
        (PanelHeroKind.Mode, ModeHeroCornerRadiusCss,
            ["DuelModeHero", "ArenaModeHero", "CupModeHero", "CombatModeHero", "PlayFreeModeHero"]),
        (PanelHeroKind.Short, ShortHeroCornerRadiusCss,
            ["RewardsSummaryHero", "RewardsReferSummaryHero", "ReferEarnSummaryHero", "SupportPanelSummaryHero"]),
        (PanelHeroKind.Prize, ShortHeroCornerRadiusCss, ["CupPrizeHero", "CombatPrizeHero"]),
        (PanelHeroKind.Rules, ModeHeroCornerRadiusCss,
            ["CupPrizeTiersHero", "CombatPrizeTiersHero", "DuelRulesHero", "ArenaRulesHero"]),
        (PanelHeroKind.MivelPay, ModeHeroCornerRadiusCss, ["MivelPayHero"]),
        (PanelHeroKind.MatchFlow, MatchFlowHeroCornerRadiusCss, ["MatchFlowHero"]),
    ];

    /// <summary>
    /// The first word found in the hero's name wins. The empty word is in any name, so it must stay
    /// last: it serves "DuelModeHero" and keeps First from failing.
    /// </summary>
    static readonly (string Word, Color Accent)[] Sheens =
    [
        ("Arena", Color.Bytes(66, 165, 255)), ("Cup", Color.Bytes(255, 122, 47)),
        ("Combat", Color.Bytes(57, 201, 255)), ("PlayFree", Color.Bytes(8, 231, 201)), ("", Color.Bytes(255, 214, 0)),
    ];

    /// <summary>Tells how many heroes were dressed.</summary>
    public static int ApplyUnderRoot(Node? root) => root == null ? 0 : KnownHeroCards.Sum(known =>
        known.Names.Sum(name => ApplyRoundHeroCard(root.MaybeBelow(name), known.Radius, known.Kind)));

    public static int ApplyRoundHeroCard(Node? hero, float cornerRadiusCss, PanelHeroKind kind = PanelHeroKind.Default)
    {
        // A hero that is missing or has no picture is left alone and counts as zero.
        if (hero == null || hero.Get<Picture>() is not { } face) return 0;
        // The 31 of mode heroes takes the first sprite source, the 25 of short ones the second.
        face.Sprite = cornerRadiusCss >= 30
            ? LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(cornerRadiusCss)
            : LudoMivelAAAHomeUiSpriteUtility.GetHomeRoundSlicedSprite(cornerRadiusCss);
        (face.Mode, face.IsMasked) = (PictureMode.Sliced, true);
        hero.Get<ClipShape>()?.Destroy();
        hero.GetOrAdd<ClipRect>();
        var outline = hero.GetOrAdd<Outline>();
        // The outline's present colour is passed in, because kinds without a fixed rim keep it
        // unless its alpha is below 0.01.
        outline.MakeHairline(RimOf(kind, outline.Color));
        if (kind == PanelHeroKind.Mode) EnsureModeHeroSheen(hero, face.Sprite);
        return 1;
    }

    static Color RimOf(PanelHeroKind kind, Color own) => kind switch
    {
        PanelHeroKind.Mode or PanelHeroKind.Rules => Color.White.WithAlpha(0.11f),
        PanelHeroKind.Prize => new Color(1, 0.84f, 0, 0.22f),
        PanelHeroKind.MivelPay => new Color(0.03f, 0.91f, 0.79f, 0.18f),
        _ => own.A < 0.01f ? Color.White.WithAlpha(0.085f) : own,
    };

    /// <summary>It has the card's shape: the clip is square, so a plain sheen would show outside the corners.</summary>
    static void EnsureModeHeroSheen(Node hero, Sprite shape)
    {
        var sheen = hero.MaybeChild(SheenName) ?? new Node(SheenName, hero);
        sheen.MoveFirst();
        // Keeps a layout group on the hero from giving the sheen a slot, so Stretch decides its
        // size.
        sheen.GetOrAdd<LayoutHint>().Ignore = true;
        sheen.Box.Stretch();
        var picture = sheen.GetOrAdd<Picture>();
        (picture.Sprite, picture.Mode, picture.TakesHits) = (shape, PictureMode.Sliced, false);
        picture.Color = Sheens.First(mode => hero.Name.Contains(mode.Word)).Accent.WithAlpha(0.14f);
        var group = sheen.GetOrAdd<FadeGroup>();
        (group.Alpha, group.TakesHits, group.Interactable) = (0.82f, false, false);
    }
}
