/*
 * Gives the hero its press, hover and shine effects, and the mascot its float. Install takes the
 * slides from the first place that has any: the authored host, the inner node, then the hero
 * itself. With slides, neither they nor the hero lift or shrink; without them, the hero does both.
 */
namespace LudoMivel.Game;

/// <summary>The hero's press, its shine and its mascot.</summary>
static class HeroMotion
{
    public static void Install(Node hero)
    {
        hero.Get<LudoMivelAAAHomeHeroBreath>()?.Enabled = false;
        var inner = hero.MaybeChild("HeroBreathInner");
        var slides = ((Node?[])[LudoMivelAAAHomeHeroAuthoredSlidesHost.FindHost(hero), inner, hero])
            .Select(host => host?.Children.Where(LudoMivelAAAHomeHeroAuthoredSlidesHost.IsSlide).ToArray() ?? [])
            .FirstOrDefault(found => found.Length > 0) ?? [];
        foreach (var slide in slides)
            Configure(LudoMivelAAAHomeLobbyInteractions.RemoveGenericEffects(slide, panelEffectToo: true),
                moves: false);
        // Configure switches polling off, so it has to be switched on after the call; of these
        // effects only the hero's polls.
        Configure(hero, moves: slides.Length == 0).PollHoverFromRect = true;
        // Either the effect on the inner node or a "HeroShine" child shows that a shine exists, so
        // a second install adds none.
        if (inner is not null && inner.Get<LudoMivelAAAHomeHeroShine>() is null
            && inner.MaybeChild("HeroShine") is null)
            AddShine(inner);
    }

    public static void InstallMascot(Node stage)
    {
        if (stage.MaybeChild("MascotGlow") is null)
            stage.Filled("MascotGlow", 13, 13, 13, 13).Tint(Color.Black.WithAlpha(0.17f)).Node.MoveFirst();
        stage.MaybeChild("HeroMivelHead")?.GetOrAdd<LudoMivelAAAHomeMascotFloatFx>();
    }

    static LudoMivelAAAHomeHeroPressFX Configure(Node node, bool moves)
    {
        // A node that moves lifts by 3 × 980 / 390, about 7.5 units; one that doesn't gets a lift
        // of 0 and a scale of 1.
        var effect = node.GetOrAdd<LudoMivelAAAHomeHeroPressFX>();
        (effect.PressTarget, effect.HoverRect, effect.PollHoverFromRect) = (node.Box, node.Box, false);
        (effect.HoverLiftY, effect.PressedScale) = moves ? (HomeDesign.HoverLift, HomeDesign.PressedScale) : (0, 1);
        return effect;
    }

    /// <summary>It wakes before it has a parent, and so sweeps a fixed width.</summary>
    static void AddShine(Node inner)
    {
        var shine = new Node("HeroShine").Carrying<LudoMivelAAAHomeHeroShine>();
        // Without a sprite, so that no still is made for each place on its way.
        shine.Add<Picture>(band => (band.Color, band.TakesHits) = (Color.White.WithAlpha(0), false));
        shine.SetParent(inner);
        shine.Box.Stretch(-360, -40, -360, -40).Turn = -12;
    }
}
