/*
 * Enabling notes the start time, builds a list of timed lines and hides every box that they will
 * show. Each update fires the lines whose time has come and drops them from the list, so each
 * fires once. The optional logo and text motion runs from the same update, before the base class's
 * own.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Switches the crest's ornaments on by the clock and keeps them moving. <see cref="SplashPrototypeView"/> replaced
/// it; shown in "Legacy.Splash.Effects".
/// </summary>
public sealed class LudoMivelSplashVfxMotion : CrestEffects
{
    public bool AnimateLogo, AnimateText, UseTimeline = true;
    public float RingShowTime = 0.1f, GlowShowTime = 0.25f, LogoPopSoundTime = 0.35f, IntroVfxShowTime = 0.4f;
    public float SparkShowTime = 0.55f, LateRevealShowTime = 0.85f, LoadingSoundTime = 0.95f;
    [MayBeEmpty] public List<Box> IntroVfxObjects = [], LateRevealObjects = [];
    [MayBeEmpty] public SoundClip? IntroWhoosh, LogoPop, SparkleChime, LoadingTick;
    public float IntroWhooshVolume = 0.55f, LogoPopVolume = 0.65f, SparkleChimeVolume = 0.45f, LoadingTickVolume = 0.3f;

    /// <summary>The lines of the timeline that have not fired yet.</summary>
    List<Line> waiting = [];
    float startTime;

    /// <summary>
    /// The lines take times, cues and lists as they are now; a time or cue changed later counts
    /// only after the next reset.
    /// </summary>
    public void ResetTimelineFlags() => waiting =
    [
        new(0, [], IntroWhoosh, IntroWhooshVolume),
        new(RingShowTime, Rings),
        new(GlowShowTime, Glows),
        new(LogoPopSoundTime, [], LogoPop, LogoPopVolume),
        new(IntroVfxShowTime, IntroVfxObjects),
        new(SparkShowTime, Sparks, SparkleChime, SparkleChimeVolume),
        new(LateRevealShowTime, LateRevealObjects),
        new(LoadingSoundTime, [], LoadingTick, LoadingTickVolume),
    ];

    protected override void OnEnable()
    {
        startTime = RealNow;
        ResetTimelineFlags();
        CacheBaseTransforms();
        if (!UseTimeline) return;
        // Reads the new lines, so the reset must come first.
        foreach (var box in waiting.SelectMany(line => line.Shows)) box?.Node.Active = false;
    }

    protected override void OnUpdate()
    {
        if (UseTimeline) RunTimeline(RealNow - startTime);
        if (AnimateLogo) BobLogo(RealNow);
        if (AnimateText) BreatheTexts(RealNow);
        base.OnUpdate();
    }

    /// <summary>
    /// Every waiting line is checked, so the times need not be in order. A first frame at 0.3 s
    /// fires the lines for 0, 0.1 and 0.25 s together.
    /// </summary>
    void RunTimeline(float elapsed)
    {
        for (var i = 0; i < waiting.Count; i++)
        {
            if (waiting[i] is var line && elapsed < line.Time) continue;
            // Steps back because the next line has moved into this index and would otherwise be
            // passed over.
            waiting.RemoveAt(i--);
            foreach (var box in line.Shows) box?.Node.Active = true;
            Sound(line.Cue, line.Volume);
        }
    }

    sealed record Line(float Time, IEnumerable<Box?> Shows, SoundClip? Cue = null, float Volume = 0);
}
