/*
 * Puts right what would hide a slide's background or icon, and builds the icon badge where there
 * is none. When a slide is shown, the background is made visible first, since the gradient step
 * looks at it to decide whether the scripted gradients may go. The icon comes last and is moved to
 * the front. Values that are plainly visible are left as authored.
 */
namespace LudoMivel.Game;

/// <summary>Keeps a slide's picture at the back and its icon at the front, and both to be seen.</summary>
public static partial class LudoMivelAAAHomeHeroAuthoredSlideUtility
{
    static readonly string[] GradientLayers =
    [
        "SlideGradientWarmBase", "SlideGradientCyanMid", "HeroGradientWarmBase", "HeroGradientCyanMid",
        "HeroGradientFill",
    ];

    public static bool HasAuthoredBackgroundSprite(Node? slide) =>
        slide.OrNull()?.Nearest(SlideBackgroundName)?.Get<Picture>()
            is { Sprite: not null, Enabled: true, Color.A: > 0.05f };

    /// <summary>
    /// The background is moved to be the first child, so that its siblings draw over it. Only a
    /// colour with alpha under 0.05 is replaced by white; a tint of alpha 0.3 stays.
    /// </summary>
    public static void EnsureSlideBackgroundVisible(Node? slide)
    {
        if (slide.OrNull()?.Nearest(SlideBackgroundName) is not { } background) return;
        background.Active = true;
        background.MoveFirst();
        if (background.Get<Picture>() is not { } picture) return;
        picture.Enabled = true;
        if (picture.Color.A < 0.05f) picture.Color = Color.White;
    }

    public static void DisableScriptedGradientsOnSlide(Node? slide)
    {
        // Without a visible background picture the gradients stay on, as they may be all that
        // fills the slide.
        if (!HasAuthoredBackgroundSprite(slide)) return;
        foreach (var name in GradientLayers) slide!.Nearest(name)?.Active = false;
        foreach (var graphic in slide!.EachBelow<Graphic>(inactive: true))
        {
            if (graphic is not (LudoMivelAAAHomeVerticalGradient or LudoMivelAAAHomeMultiStopAngularGradient)
                || graphic.Node.Name is SlideBackgroundName or SlideIconName) continue;
            graphic.Enabled = false;
            // A gradient on the slide's own node is only disabled, because deactivating that node
            // would hide the whole slide.
            if (graphic.Node != slide) graphic.Node.Active = false;
        }
    }

    public static void EnsureSlideIconVisible(Node? slide)
    {
        if (slide.OrNull()?.Nearest(SlideIconName) is not { } icon) return;
        icon.Active = true;
        icon.MoveLast();
        // The icon lies in front of the other children, so it must not take the touches meant for
        // them.
        icon.Get<FadeGroup>()?.Alpha = 1;
        icon.Get<FadeGroup>()?.SetTouchable(false);
        if (icon.Get<Picture>() is { Color.A: < 0.05f } face) face.Color = face.Color.WithAlpha(1);
        if (icon.GetBelow<Label>(inactive: true) is not { } glyph) return;
        glyph.Node.Active = true;
        if (glyph.Color.A < 0.2f) glyph.Color = glyph.Color.WithAlpha(1);
    }

    /// <summary>Makes the round badge of a slide that has no icon, or completes the one it has.</summary>
    public static Node EnsureSlideIcon(Node slide, string? glyph, Color fill)
    {
        // Remembered before the node is made, because a new badge takes the given fill and glyph
        // while an authored one keeps what can be seen.
        var authored = slide.Nearest(SlideIconName);
        var icon = (authored ?? slide.Item(SlideIconName)).Loose();
        (icon.Active, icon.Box.Scale) = (true, Vector2.One);
        icon.Box.At(Anchor.BottomRight, new(-Hpx(SlideIconRightCss), Hpx(SlideIconBottomCss)),
            new(Hpx(SlideIconSizeCss)));
        icon.MoveLast();

        var face = icon.GetOrAdd<Picture>();
        if (face.Sprite is null)
            (face.Sprite, face.Mode) = (LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(), PictureMode.Sliced);
        // An authored colour of alpha 0.5 keeps its hue and becomes opaque, and one of 0.9 is
        // untouched. A new or nearly clear face takes the fill.
        if (authored is null || IsNearClear(face.Color)) face.Color = fill;
        else if (face.Color.A < 0.85f) face.Color = face.Color.WithAlpha(1);
        face.TakesHits = false;
        var rim = icon.GetOrAdd<Outline>();
        (rim.Color, rim.Distance) = (Color.Black.WithAlpha(0.28f), new(2, -2));

        var label = (icon.MaybeChild(SlideIconLabelName) ?? icon.Filled(SlideIconLabelName)).GetOrAdd<Label>();
        var isFresh = authored is null || label.Color.A < 0.2f;
        if (isFresh) label.Color = Hex("#06120B");
        // A label that already says something other than the bullet keeps its text, unless the
        // badge is new or the label too faint to read.
        if (isFresh || label.Text.Or(NoGlyph) == NoGlyph)
            label.Text = LudoMivelAAATextEmojiSupport.ResolveGlyphIcon(glyph.Or(NoGlyph));
        (label.Size, label.Font, label.Align) = (Hpx(28), Font.Bold, TextAlign.Center);
        (label.Wrap, label.Overflow, label.TakesHits) = (false, default, false);
        LudoMivelAAATextEmojiSupport.Apply(label);
        return icon;
    }
}
