/*
 * Makes the hero's own picture the rounded mask for what is below it and adds a faint gold edge.
 */
namespace LudoMivel.Game;

/// <summary>Clips the hero and all in it to a rounded card.</summary>
public static class LudoMivelAAAHomeHeroSliderChromeUtility
{
    public const float HeroCornerRadiusCss = 31;

    public static void ApplyRoundEdges(Node? heroSlider)
    {
        if (heroSlider == null) return;
        var face = heroSlider.GetOrAdd<Picture>();
        face.Sprite = LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(HeroCornerRadiusCss);
        (face.Mode, face.Color, face.TakesHits, face.IsMasked) = (PictureMode.Sliced, Color.White, true, true);
        // The rectangular clip gives way to the shape, which uses the opaque picture as its mask
        // without showing it.
        heroSlider.Remove<ClipRect>();
        heroSlider.GetOrAdd<ClipShape>().ShowsGraphic = false;
        heroSlider.Edged(new(1, 0.84f, 0, 0.32f)).Get<Outline>()!.FollowsAlpha = true;
    }
}
