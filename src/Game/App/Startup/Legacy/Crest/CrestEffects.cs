/*
 * Keeps the crest's rings, glows and sparks moving in each frame, and gives derived classes a way
 * to play cues. Each pose is worked out from the real time, not added to the last one, so frame
 * rate does not matter and no error builds up. Scales go through the resting places kept by the
 * base, while ring angles are set directly.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>Rings, glows and sparks that never rest, and cues that do not ask the player's sound switch.</summary>
public abstract class CrestEffects : CrestMotion
{
    public bool AnimateRings = true, RingBreathingScale = true, RingSoftWobble = true;
    public bool AnimateGlows = true, AnimateSparks = true;
    public float RingOuterDegreesPerSecond = 9, RingOuterScaleAmount = 0.025f, RingOuterScaleSpeed = 1.2f;
    public float RingInnerDegreesPerSecond = -15, RingInnerScaleAmount = 0.035f, RingInnerScaleSpeed = 1.55f;
    public float RingOuterWobbleDegrees = 2.5f, RingOuterWobbleSpeed = 0.85f;
    public float RingInnerWobbleDegrees = 3.5f, RingInnerWobbleSpeed = 1.05f;
    [MayBeEmpty] public SoundSource? AudioSource;

    protected override void OnWake()
    {
        base.OnWake();
        AudioSource ??= Get<SoundSource>();
    }

    protected override void OnUpdate()
    {
        var t = RealNow;
        if (AnimateRings) TurnRings(t);
        if (AnimateGlows) PulseGlows(t);
        if (AnimateSparks) FloatSparks(t);
    }

    protected void Sound(SoundClip? clip, float volume)
    {
        if (clip is not null) AudioSource?.PlayOnce(clip, volume);
    }

    void TurnRings(float t)
    {
        var wobble = RingSoftWobble ? 1 : 0;
        // Steady turn plus a small swing: at 9 degrees per second a round takes 40 s, and the
        // wobble leads or lags it by 2.5 degrees at most.
        RingOuter?.Turn =
            RingOuterDegreesPerSecond * t + wobble * RingOuterWobbleDegrees * MathF.Sin(RingOuterWobbleSpeed * t);
        // The negative speed turns it against the outer ring, and the offset of 0.7 keeps the two
        // wobbles out of step.
        RingInner?.Turn = RingInnerDegreesPerSecond * t
            + wobble * RingInnerWobbleDegrees * MathF.Sin(RingInnerWobbleSpeed * t + 0.7f);
        if (!RingBreathingScale) return;
        Rests.Grow(RingOuter, 1 + RingOuterScaleAmount * MathF.Sin(RingOuterScaleSpeed * t));
        Rests.Grow(RingInner, 1 + RingInnerScaleAmount * MathF.Sin(RingInnerScaleSpeed * t + 0.9f));
    }
}
