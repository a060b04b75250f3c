/*
 * Gathers the four named slides from wherever they lie in the stack into one row inside the hero,
 * destroys the hero's other children and hands the slider controller its track and slide width.
 * The slides must be moved before that clean-up, or those still lying directly under the hero
 * would go with the rest.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Puts the four slides of the repaired older lobby on one track, with the first showing.</summary>
static class OlderHeroLook
{
    const float Width = LudoMivelAAAHomeLobbyTopbarSliderScrollFix.ContentWidth, Height = 401;
    const float NarrowestText = 300, TextWidth = 551;

    static readonly string[] HeroSlideOrder =
        ["HeroSlide_Reward", "HeroSlide_Offers", "HeroSlide_Refer", "HeroSlide_Live"];

    public static void Apply(Node stack)
    {
        if (stack.MaybeBelow("HeroSlider") is not { } hero) return;
        hero.Held(Height, flexible: 1).Box.SizeDelta = new(Width, Height);
        var inner = hero.MaybeBelow("HeroBreathInner") ?? hero.Item("HeroBreathInner");
        // The node may have been found deeper down. The clean-up below spares only this one child
        // of the hero, so it has to be a direct one.
        inner.SetParent(hero);
        inner.Box.Stretch().Node.MoveFirst();
        var track = inner.MaybeChild("HeroTrack") ?? inner.Filled("HeroTrack").Row(align: Alignment.TopLeft);

        foreach (var (index, name) in HeroSlideOrder.Index())
        {
            if ((track.MaybeChild(name) ?? stack.MaybeBelow(name)) is not { } slide) continue;
            // Indices don't close up after a missing slide, hence the clamp below: without
            // "HeroSlide_Offers", "HeroSlide_Refer" has index 2 in a track of two children and
            // takes place 1.
            slide.SetParent(track);
            (slide.SiblingIndex, slide.Active) = (Math.Min(index, track.ChildCount - 1), index == 0);
            slide.Held(Height, Width).Box.Stretch().SizeDelta = new(Width, Height);
            slide.AllBelow<Label>(inactive: true).ForEach(FitText);
        }
        foreach (var rest in hero.Children.Where(child => child != inner).ToArray()) rest.Destroy();

        LudoMivelAAAHomeHeroSliderChromeUtility.ApplyRoundEdges(hero);
        if (hero.Get<LudoMivelAAAHomeHeroSliderController>() is { } slider)
            (slider.track, slider.slideWidth) = (track.Box, Width);
    }

    /// <summary>
    /// A title larger than 85 drops to 70, while 85 stays; the other branch turns sizes over 35
    /// into 28 and cuts after two lines. Only a box narrower than 300 is resized.
    /// </summary>
    static void FitText(Label text)
    {
        var (box, isTitle) = (text.Box, text.Node.Name.EndsInAny("Title"));
        if (!isTitle && !text.Node.Name.EndsInAny("Subtitle")) return;
        (text.Wrap, text.Align) = (true, TextAlign.TopLeft);
        if (isTitle) (text.Overflow, text.Size) = (TextOverflow.Free, text.Size > 85 ? 70 : text.Size);
        else (text.Overflow, text.MaxLines, text.Size) = (TextOverflow.Ellipsis, 2, text.Size > 35 ? 28 : text.Size);
        box.Span(Anchor.TopLeft, Anchor.TopLeft, Anchor.TopLeft);
        if (box.SizeDelta.X < NarrowestText)
            box.SizeDelta = new(TextWidth, isTitle ? Math.Max(180, box.SizeDelta.Y) : 90);
    }
}
