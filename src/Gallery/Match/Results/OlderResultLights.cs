/*
 * Builds the glow pictures that the older result chrome animates and hands them to that component.
 * Add looks up named nodes on a finished panel, so Hero, HeroTitle, MivelStage, MoneyCard and
 * PrimaryButton must exist below it. The older result scenes call it while preparing the panel,
 * before the result is shown.
 */
namespace LudoMivel.Gallery;

/// <summary>Puts the lights on a result panel that its older chrome lets breathe.</summary>
static class OlderResultLights
{
    const int RayCount = 8, RingPixels = 256;

    public static void Add(Node panel)
    {
        var (hero, stage) = (panel.FindBelow("Hero")!, panel.FindBelow("MivelStage")!);
        var ring = Light(stage.Centred("AuraRing", 300, 300), new Sprite(Texture.Paint(RingPixels, RingPixels, Ring)));
        var rays = stage.Centred("Rays", 340, 340);
        var soft = Light(stage.Centred("AuraSoft", 400, 400), LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite());
        // Each node moves to the front of the child list in turn, so the last one ends up first:
        // soft glow, then rays, then ring, all behind the stage's other content.
        foreach (var behind in (Node[])[ring.Node, rays, soft.Node]) behind.MoveFirst();

        var prize = Light(panel.FindBelow("MoneyCard")!.Filled("PrizeGlow"),
            LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite());
        // Keeps the card's layout from giving the glow a slot among its contents.
        prize.Node.GetOrAdd<LayoutHint>().Ignore = true;
        prize.Node.MoveFirst();

        hero.Add<LudoMivelAAAResultCinematicChromeV1>(chrome =>
        {
            chrome.StageBackground = stage.Get<Picture>();
            chrome.HeroTitle = hero.FindBelow("HeroTitle")!.Get<Label>();
            (chrome.AuraSoft, chrome.AuraRing, chrome.RaysRoot, chrome.PrizeGlow) = (soft, ring, rays.Box, prize);
            chrome.Rays = [.. Enumerable.Range(0, RayCount).Select(i => Ray(rays, i))];
            chrome.HeroEdgeGlow = Light(hero.Footed("HeroEdgeGlow", 6));
            chrome.ButtonShine = Light(panel.FindBelow("PrimaryButton")!.Between("ButtonShine", 0, 0.5f, 1, 1));
        });
    }

    /// <summary>A bar through the middle, which shines to both sides.</summary>
    static Picture Ray(Node rays, int index)
    {
        var ray = rays.Centred($"Ray{index}", 16, 340);
        // A bar covers two opposite directions, so 8 bars share 180 degrees: steps of 22.5, from 0
        // to 157.5.
        ray.Box.Turn = 180f / RayCount * index;
        return Light(ray);
    }

    static Picture Light(Node node, Sprite? shape = null) =>
        node.Add<Picture>(light => (light.Sprite, light.TakesHits) = (shape, false));

    static Color Ring(int x, int y)
    {
        // With 256 pixels the middle is 127.5 and the radius 121.5. Alpha is 1 on the circle, 0.5
        // at 2 pixels off and 0 from 4 on, so the ring fades out before the texture's edge.
        const float Middle = (RingPixels - 1) / 2f, Radius = Middle - 6;
        var away = MathF.Abs(new Vector2(x - Middle, y - Middle).Length() - Radius);
        return Color.White.WithAlpha(Math.Clamp(1 - away / 4, 0, 1));
    }
}
