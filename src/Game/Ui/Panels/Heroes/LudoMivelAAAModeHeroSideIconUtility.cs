using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>The small badge in the upper right corner of a paid mode's hero.</summary>
public static class LudoMivelAAAModeHeroSideIconUtility
{
    public const float SizeCss = 54, RightCss = 20, TopCss = 22, GlyphSizeCss = 25, CornerRadiusCss = 18;

    static readonly (ModeAccent Mode, string Glyph, Color Color, float RimAlpha)[] Modes =
    [
        // An "X" would read as a button that closes.
        (ModeAccent.Duel, "VS", Color.Bytes(255, 214, 0), 0.32f),
        (ModeAccent.Arena, "A", Color.Bytes(66, 165, 255), 0.32f),
        (ModeAccent.Cup, "C", Color.Bytes(255, 122, 47), 0.30f),
        (ModeAccent.Combat, "D", Color.Bytes(184, 92, 255), 0.30f),
    ];

    /// <summary>Tells how many badges were placed.</summary>
    public static int EnsureUnderRoot(Node? root) => root == null ? 0 : Modes.Sum(row =>
        EnsureOnHero(root.MaybeBelow($"{row.Mode}ModeHero"), $"{row.Mode}HeroSideIcon", row.Glyph, row.Mode));

    public static int EnsureOnHero(Node? hero, string? iconName, string? glyph, ModeAccent accent)
    {
        if (hero == null || string.IsNullOrEmpty(iconName)) return 0;
        var (_, _, color, rimAlpha) = Modes[Enum.IsDefined(accent) ? (int)accent : 0];

        var icon = hero.Nearest(iconName) ?? new Node(iconName, hero);
        icon.GetOrAdd<LayoutHint>().Ignore = true;
        icon.Box.At(Vector2.One, new(-Scaled(RightCss), -Scaled(TopCss)), new(Scaled(SizeCss)));
        var face = icon.GetOrAdd<Picture>();
        face.Sprite = LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(CornerRadiusCss);
        (face.Mode, face.Color, face.TakesHits) = (PictureMode.Sliced, color.WithAlpha(0.22f), false);
        icon.GetOrAdd<Outline>().MakeHairline(color.WithAlpha(rimAlpha));

        var label = (icon.MaybeChild("Label") ?? new Node("Label", icon).Box.Stretch().Node).GetOrAdd<Label>();
        HeroGlyph.Write(label, LudoMivelAAATextEmojiSupport.ResolveGlyphIcon(glyph), Scaled(GlyphSizeCss));
        label.Color = Color.White;
        icon.MoveLast();
        return 1;
    }
}
