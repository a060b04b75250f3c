/*
 * Attaches motion effects to named nodes below the lobby's root, in one pass that can run again.
 * Install sees to the hero, the mascot, the online dot and the badges, then gives the cards their
 * effect and palette, and last styles a glow for each wallet card. Cards and Plain also serve
 * LudoMivelAAAHomeLobbyInteractions, which clears the generic effects from the same cards before
 * it calls Install.
 */
using static LudoMivel.Game.HomeDesign;

namespace LudoMivel.Game;

/// <summary>Sets the card lobby in motion: the hero, the mascot, the dots, the badges and the cards.</summary>
public static class LudoMivelAAAHomeHtmlLobbyMotionEnsure
{
    const string CornerGlow = "WalletCornerGlow";

    /// <summary>
    /// Paired by position with WalletCardNames. Zip stops at the shorter list, so a further name
    /// needs a further colour here.
    /// </summary>
    static readonly Color[] WalletGlows = [new(1, 0.84f, 0, 0.1f), Color.Hex("#08E7C9").WithAlpha(0.1f)];

    public static void Install(Node? homeRoot)
    {
        if (homeRoot == null) return;
        if (homeRoot.MaybeBelow("HeroSlider") is { } hero) HeroMotion.Install(hero);
        if (homeRoot.MaybeBelow("MascotStage") is { } stage) HeroMotion.InstallMascot(stage);
        LudoMivelAAAHomePulseRingFx.TryAdd(homeRoot.MaybeBelow("OnlineNowDot"));
        LudoMivelAAAHomeModeBadgePillUtility.WireAllModeBadgePills(homeRoot);
        Plain(homeRoot, HeroActions.Primary)?.GetOrAdd<LudoMivelAAAHomeHeroActionPressFx>();
        Plain(homeRoot, HeroActions.Secondary)?.GetOrAdd<LudoMivelAAAHomeHeroActionPressFx>();
        foreach (var (card, palette) in Cards(homeRoot))
        {
            var effect = card.GetOrAdd<LudoMivelAAAHomeCardButtonFX>();
            effect.ConfigureGameCardPrototypeMotion();
            // Wallet cards come without a palette and get only the motion.
            if (palette is { } mode) effect.ApplyModePalette(mode);
        }
        foreach (var (name, color) in WalletCardNames.Zip(WalletGlows))
            if (homeRoot.MaybeBelow(name) is { } wallet && FindGlow(homeRoot, wallet) is { } glow)
                StyleGlow(glow, color);
    }

    /// <summary>The button of that name, unless it is a pressed-depth control, which draws its own states.</summary>
    internal static Node? Plain(Node root, string name) =>
        root.MaybeBelow(name) is { } button && button.Get<LudoMivelHomeControl3D>() is null ? button : null;

    internal static IEnumerable<(Node Card, LudoMivelAAAHomeModeCardFxPalette? Palette)> Cards(Node root)
    {
        // Names are looked up as the caller's loop reaches them, and a card that is absent or
        // refused by Plain is left out.
        foreach (var (name, recipe) in ModeCardRecipe.Cards)
            if (Plain(root, name) is { } card) yield return (card, recipe.Palette);
        foreach (var name in WalletCardNames)
            if (Plain(root, name) is { } card) yield return (card, null);
    }

    static Node? FindGlow(Node root, Node wallet)
    {
        // Looks in the wallet card first, then beside it, and only then in the hero or the wallet
        // panel.
        var glow = wallet.MaybeBelow(CornerGlow) ?? wallet.Parent?.MaybeChild(CornerGlow)
            ?? Shared("Hero") ?? Shared("WalletPanel");
        // In hierarchy-only mode nothing is created, so the result can be null and the caller then
        // skips the styling.
        if (glow is not null || LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly) return glow;
        glow = wallet.Centred(CornerGlow, 0, 0).Carrying<Picture>();
        glow.MoveFirst();
        return glow;

        // A glow inside one of the wallet cards belongs to that card and is not lent to the other.
        Node? Shared(string host) => root.MaybeBelow(host)?.MaybeBelow(CornerGlow) is { } found
            && !found.SelfAndAbove().Any(above => WalletCardNames.Contains(above.Name)) ? found : null;
    }

    static void StyleGlow(Node glow, Color color)
    {
        // A size under 1 unit counts as not yet placed. Such a glow becomes about 241 units
        // square, moved some 88 right and 113 down from the corner; a larger one keeps its place.
        if (glow.Box.Size.LengthSquared() < 1) glow.Box.At(Anchor.BottomRight, new(Hpx(35), -Hpx(45)), new(Hpx(96)));
        if (glow.Get<Picture>() is not { } picture) return;
        picture.Sprite ??= LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
        (picture.Mode, picture.Color, picture.TakesHits) = (PictureMode.Simple, color, false);
        glow.GetOrAdd<LudoMivelAAAHomeSoftGlow>();
    }
}
