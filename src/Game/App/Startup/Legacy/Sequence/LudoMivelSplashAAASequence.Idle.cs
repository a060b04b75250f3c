/*
 * Each update calls Idle with the current time, and every value is worked out from that time
 * alone, apart from the recorded rests and star alphas. Glow, dots and stars move throughout; the
 * bar shimmers only when no loading dots stand in for it. The logo is left to the intro until the
 * sequence has ended.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

// What moves in every frame. The sequence runs later in the frame, so an intro's values win.
public sealed partial class LudoMivelSplashAAASequence
{
    public bool AnimateDotsInSequence = true;
    /// <summary>
    /// A dot past the end of this list gets 0.4 s times its index.
    /// </summary>
    public float[] DotDelays = [0, 1, 1.8f, 0.6f];
    public float DotFloatAmount = 50, GlowPulseScale = 0.16f, LogoIdleBob = 5, LogoIdleBreath = 0.012f;
    public float StarTwinkleSpeed = 2.35f, StarTwinkleAmount = 0.42f;

    readonly Dictionary<Picture, float> starBaseAlpha = [];

    void Idle(float t)
    {
        GlowOrb?.Scale = new(1 + GlowPulseScale * Swell(2.1f * t));
        if (LoadingDots is null) Shimmer(t);
        if (AnimateDotsInSequence) FloatDots(t);
        // True when no sequence has run yet as well as when the last one is done.
        if (routine is not { Done: false })
        {
            rests.Shift(LogoPopRoot, 0, LogoIdleBob * MathF.Sin(1.35f * t));
            rests.Grow(LogoPopRoot, 1 + LogoIdleBreath * MathF.Sin(1.6f * t));
        }
        Twinkle(t);
    }

    void Shimmer(float t)
    {
        // Once loading is complete, the glow and the track shine brighter.
        var (glint, track) = (Swell(5.5f * t), Swell(3.2f * t));
        LoadingFillGlow?.Scale = new(loadingComplete ? 0.92f + 0.16f * glint : 0.96f + 0.08f * glint);
        SetAlpha(LoadingFillGlow?.Node.Get<Picture>(), loadingComplete ? 0.28f + 0.27f * glint : 0.22f + 0.2f * glint);
        SetAlpha(LoadingBarBg, loadingComplete ? 0.92f + 0.08f * track : 0.88f + 0.12f * track);
    }

    void FloatDots(float t)
    {
        for (var i = 0; i < Dots.Count; i++)
        {
            // From -1 to 1, so by default a dot moves 25 up and down. It grows only above its
            // rest, up to 1.25, while its alpha runs from 0.35 to 0.9.
            var rise = MathF.Sin(1.25f * (t + (i < DotDelays.Length ? DotDelays[i] : 0.4f * i)));
            rests.Shift(Dots[i], 0, rise * DotFloatAmount / 2);
            Dots[i].Scale = new(1 + 0.25f * Math.Max(rise, 0));
            SetAlpha(Dots[i].Node.Get<Picture>(), 0.35f + 0.55f * (rise + 1) / 2);
        }
    }

    void Twinkle(float t)
    {
        for (var i = 0; i < TwinkleStars.Count; i++)
        {
            var (star, angle) = (TwinkleStars[i], 0.73f * i + StarTwinkleSpeed * t);
            // Two sines of different speed keep the twinkle from looking regular; the sum stays
            // within 0 and 1.
            var light = 0.5f + 0.25f * (MathF.Sin(angle) + MathF.Sin(1.7f * angle + 0.4f));
            // The alpha is kept at first sight, because the next line overwrites it and the star
            // would otherwise dim further with each frame.
            starBaseAlpha.TryAdd(star, star.Color.A);
            SetAlpha(star, starBaseAlpha[star] * float.Lerp(1 - StarTwinkleAmount, 1, light));
            if (i % 3 == 0) star.Box.Scale = new(1 + 0.18f * (light - 0.5f));
        }
    }
}
