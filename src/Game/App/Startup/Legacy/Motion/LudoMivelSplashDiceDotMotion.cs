/*
 * Enabling records where the boxes rest and which pictures belong to them. Each update then works
 * out one angle from the clock and sets position, scale and alpha from it. All are set relative to
 * the recorded rest, so nothing adds up from frame to frame.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>A dice dot that floats and breathes, with what is linked to it; shown in "Legacy.Splash.Motion".</summary>
[Single]
public sealed class LudoMivelSplashDiceDotMotion : Component
{
    public bool UseUnscaledTime = true, AnimateChildImages = true, MoveLinkedTargets = true;
    public float StartDelay, FloatAmountY = 34, DriftAmountX = 10, CycleDuration = 3.2f, ScalePulse = 0.22f;
    public float MinAlpha = 0.28f, MaxAlpha = 0.88f;
    [MayBeEmpty] public List<Box> LinkedTargets = [];

    readonly RestingPlaces rests = new();
    Box[] cachedTargets = [];
    (Picture Image, float Ceiling)[] images = [];

    public void ResetBaseFromCurrent()
    {
        // Its own box comes first, and Distinct keeps it from being listed twice when it is also
        // linked.
        cachedTargets = MoveLinkedTargets ? [.. LinkedTargets.Prepend(Box).Distinct()] : [Box];
        rests.Record(cachedTargets);
        // A picture's alpha becomes its ceiling: one resting at 0.5 stays at or below 0.5 though
        // MaxAlpha is 0.88. One that is all but invisible gets 1, or it could not show.
        images =
        [
            .. cachedTargets.SelectMany(target => target.Node.AllBelow<Picture>(inactive: true)
                    .Where(image => AnimateChildImages || target != Box || image.Node == Node))
                .Select(image => (image, image.Color.A <= 0.01f ? 1 : image.Color.A)),
        ];
    }

    protected override void OnEnable() => ResetBaseFromCurrent();

    protected override void OnUpdate()
    {
        // StartDelay shifts the phase and does not wait: 1.6 s in a 3.2 s cycle starts half a turn
        // ahead.
        var angle = ((UseUnscaledTime ? RealNow : GameNow) + StartDelay) / Math.Max(CycleDuration, 0.1f) * MathF.Tau;
        foreach (var target in cachedTargets)
        {
            rests.Shift(target, DriftAmountX * MathF.Sin(0.72f * angle + 1.35f), FloatAmountY * MathF.Sin(angle));
            rests.Grow(target, 1 + ScalePulse * Swell(angle));
        }
        foreach (var (image, ceiling) in images)
            SetAlpha(image, Math.Min(ceiling, float.Lerp(MinAlpha, MaxAlpha, Swell(angle))));
    }
}
