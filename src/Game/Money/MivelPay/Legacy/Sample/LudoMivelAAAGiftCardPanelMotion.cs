/*
 * Drives two independent animations of the panel from the real-time clock. Enabling the component
 * starts a routine that brings three blocks in one at a time, and disabling it stops that routine.
 * Waking records the scale and alpha each glow was laid out with, and every update computes the
 * current look from those stored values, so rounding and repeated factors never pile up.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Fades the sample panel's blocks in, one after the other, and lets its glows breathe.</summary>
[Single]
public sealed class LudoMivelAAAGiftCardPanelMotion : Component
{
    const float IntroSeconds = 0.22f;

    static readonly string[] GlowNames =
    [
        "WalletTopGoldGlow", "WalletBottomGoldGlow", "GiftCardHeroSheen", "GiftCardTopGoldGlow", "GiftCardMidGoldGlow",
        "GiftCardBottomGoldGlow", "GiftCardFormAreaGlow", "GiftCardHeadGlow", "GiftCardHeadAura", "GiftCardSummaryGlow",
    ];

    (Picture Glow, Vector2 Scale, float Alpha)[] glows = [];
    (Picture? Picture, float Alpha) highlight;
    Routine? intro;

    public IEnumerator PlayContentIntro()
    {
        foreach (var block in Node.EachNamed("GiftCardPanelHead", "GiftCardBalanceGrid", "GiftCardFormCard"))
        {
            var fade = block.GetOrAdd<FadeGroup>();
            for (var start = App.Clock.RealTime; ;)
            {
                // At eased 0 a block is clear at 97% size, at 0.5 it is at 98.5%, and at 1 it is
                // full.
                var eased = Ease.OutWithin((float)(App.Clock.RealTime - start) / IntroSeconds);
                (fade.Alpha, block.Box.Scale) = (eased, new(0.97f + (0.03f * eased)));
                if (eased >= 1) break;
                yield return null;
            }
            yield return Wait.RealSeconds(0.04f);
        }
    }

    protected override void OnWake()
    {
        // One name may match several nodes, and those without a picture drop out. The positions
        // here also set each glow's rhythm.
        glows =
        [
            .. GlowNames.SelectMany(name => Node.AllNamed(name)).Select(glow => glow.Get<Picture>()).OfType<Picture>()
                .Select(glow => (glow, glow.Box.Scale, glow.Color.A)),
        ];
        if (Node.MaybeBelow("GiftCardFormHighlight")?.Get<Picture>() is { } picture)
            highlight = (picture, picture.Color.A);
    }

    protected override void OnEnable() => intro = Run(PlayContentIntro());

    protected override void OnDisable() => Stop(intro);

    protected override void OnUpdate()
    {
        var time = (float)App.Clock.RealTime;
        for (var i = 0; i < glows.Length; i++)
        {
            var (glow, scale, alpha) = glows[i];
            // Glow 0 turns at 0.72 radians a second, about 8.7 seconds a breath, and glow 9 at
            // 1.35, about 4.7.
            var breath = Wave((0.85f * i) + ((0.72f + (0.07f * i)) * time));
            glow.Box.Scale = scale * (1 + (0.07f * breath));
            glow.Color = glow.Color with { A = alpha * float.Lerp(0.62f, 1.08f, breath) };
        }
        if (highlight.Picture is { } lit)
            lit.Color = lit.Color with { A = highlight.Alpha * float.Lerp(0.7f, 1.15f, Wave(0.9f * time)) };
    }

    static float Wave(float angle) => (MathF.Sin(angle) + 1) / 2;
}
