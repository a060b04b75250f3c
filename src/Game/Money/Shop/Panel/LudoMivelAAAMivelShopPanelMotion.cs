/*
 * Plays the entrance of the shop's two blocks at each enable or Replay, and lets its glows swell
 * and fade in every frame while shown. OnWake collects the glows once with their authored scale
 * and colour, and OnUpdate reckons from those, so the changes never pile up.
 */
namespace LudoMivel.Game;

/// <summary>The shop's head and main card come in one shortly after the other, and its glows breathe.</summary>
[Single]
public sealed class LudoMivelAAAMivelShopPanelMotion : Component
{
    static readonly string[] Blocks = ["MivelShopPanelHead", "MivelShopMainCard"];

    static readonly string[] GlowNames =
    [
        "WalletTopGoldGlow", "WalletBottomGoldGlow", "MivelShopHeroSheen", "MivelShopTopGoldGlow",
        "MivelShopMidGoldGlow", "MivelShopBottomGoldGlow", "MivelShopFormAreaGlow", "MivelShopHeadGlow", "FeaturedGlow",
    ];

    (Picture Picture, Vector2 Scale, Color Color)[] glows = [];

    Entrance Intro => field ??= new(this);

    /// <summary>A cached shop is never disabled, so its scene asks for this at each visit.</summary>
    public void Replay()
    {
        // Blocks that are not found are left out, so a panel with only one of them still plays.
        Intro.Take(Blocks.Select(name => Node.MaybeBelow(name)?.Box).Where(block => block is not null));
        Intro.Play(new(Vector2.Zero, 0.97f, Seconds: 0.22f, Stagger: 0.03f, Ease.Out));
    }

    protected override void OnWake() => glows =
    [
        .. from name in GlowNames
           from picture in Node.AllBelow<Picture>(inactive: true)
           where picture.Node.Name == name
           select (picture, picture.Box.Scale, picture.Color),
    ];

    protected override void OnEnable() => Replay();

    /// <summary>
    /// Empties the entrance, so that it holds no blocks while the panel is off.
    /// </summary>
    protected override void OnDisable() => Intro.Take([]);

    protected override void OnUpdate()
    {
        if (glows is [] || !Node.IsShown) return;
        for (var i = 0; i < glows.Length; i++)
        {
            var (picture, scale, color) = glows[i];
            if (picture == null) continue;
            // Runs between 0 and 1, with each glow shifted and slightly faster than the one
            // before, so they do not breathe in step. At 0.5 the scale is 1.035 of rest and the
            // alpha 0.85 of it.
            var swell = (float)(Math.Sin(0.85 * i + (0.72 + 0.07 * i) * App.Clock.RealTime) + 1) / 2;
            picture.Box.Scale = scale * (1 + 0.07f * swell);
            picture.Color = color.WithAlpha(color.A * float.Lerp(0.62f, 1.08f, swell));
        }
    }
}
