/*
 * Plays the reveal from a table of times, all measured in real seconds from one start. Enabling
 * the component calls RestartSequence, which clears the old run, hides the pieces and starts
 * Timetable; disabling it stops the routines. Timetable waits for each time in turn and starts the
 * fades as routines of their own, so they overlap. Each cue sounds at most once per run.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Reveals the crest's splash by the clock. <see cref="SplashPrototypeView"/> replaced it; shown in
/// "Legacy.Splash.Timetable".
/// </summary>
public sealed class LudoMivelSplashSequenceVfxSound : CrestReveal
{
    const float FadeSeconds = 0.28f, SlideSeconds = 0.3f;

    [MayBeEmpty] public List<Box> GlowObjects = [], LoadingObjects = [];
    /// <summary>
    /// These have to rise in the order in which Timetable waits for them. A BrandShowTime of 0.5
    /// would still wait behind the logo at 0.68.
    /// </summary>
    public float BackgroundShowTime = 0.12f, GlowShowTime = 0.28f, BlackFadeOutStartTime = 0.38f, LogoShowTime = 0.68f;
    public float BrandShowTime = 0.9f, TaglineShowTime = 1.08f, PublisherShowTime = 1.34f, VersionShowTime = 1.5f;
    public float LoadingShowTime = 1.76f;
    public float BackgroundFadeDuration = 0.35f, GlowFadeDuration = 0.42f, BlackFadeOutDuration = 0.55f;
    public float LoadingFadeDuration = 0.35f, LogoPopScale = 1.1f, LogoPopDuration = 0.3f;
    public bool UseLogoPop;

    readonly HashSet<string> played = [];

    public override void AutoFind()
    {
        base.AutoFind();
        // Lists filled in the scene are kept; only empty ones are searched for.
        if (BackgroundObjects.Count == 0) BackgroundObjects = Parts(Node, BackgroundNames.Contains);
        if (GlowObjects.Count == 0) GlowObjects = [.. Glows.Concat(Rings).OfType<Box>()];
        if (LoadingObjects.Count == 0)
            LoadingObjects = Parts(Node, name => LoadingWords.Any(word => Mentions(name, word)));
    }

    public void RestartSequence()
    {
        // Old routines must stop before Conceal, or a running fade would make its piece visible
        // again. The cover must exist by then too, and the new timetable comes last.
        ResetSoundFlags();
        StopAllRoutines();
        CacheBaseTransforms();
        EnsureBlackFade();
        Conceal([.. GlowObjects, .. LoadingObjects]);
        Run(Timetable(RealNow));
    }

    public void ResetSoundFlags() => played.Clear();

    protected override void OnEnable() => RestartSequence();

    protected override void OnDisable() => StopAllRoutines();

    IEnumerator Timetable(float start)
    {
        PlayOnce(nameof(MivelGrowl), MivelGrowl, MivelGrowlVolume);
        yield return Until(BackgroundShowTime);
        Run(FadeIn(BackgroundFadeDuration, BackgroundObjects));

        yield return Until(GlowShowTime);
        Run(FadeIn(GlowFadeDuration, GlowObjects.Concat(Sparks)));
        PlayOnce(nameof(GlowWhoosh), GlowWhoosh, GlowWhooshVolume);

        yield return Until(BlackFadeOutStartTime);
        // The cover opens from 0.38 to 0.93 s, so the logo at 0.68 and the brand at 0.9 begin to
        // show while it is still clearing.
        Run(Uncover(BlackFadeOutDuration));

        yield return Until(LogoShowTime);
        Run(FadeIn(FadeSeconds, LogoRoot));
        if (UseLogoPop) Run(Pop(0.84f, LogoPopScale, 0.5f, LogoPopDuration));
        PlayOnce(nameof(LogoPop), LogoPop, LogoPopVolume);

        yield return Until(BrandShowTime);
        Run(FadeIn(FadeSeconds, BrandText));
        Run(SlideUp(BrandText, 14, SlideSeconds));

        yield return Until(TaglineShowTime);
        Run(FadeIn(FadeSeconds, TaglineText));
        Run(SlideUp(TaglineText, 10, SlideSeconds));
        PlayOnce(nameof(TextChime), TextChime, TextChimeVolume);

        yield return Until(PublisherShowTime);
        Run(FadeIn(FadeSeconds, PublisherText));

        yield return Until(VersionShowTime);
        Run(FadeIn(FadeSeconds, VersionText));

        yield return Until(LoadingShowTime);
        Run(FadeIn(LoadingFadeDuration, LoadingObjects));
        PlayOnce(nameof(LoadingTick), LoadingTick, LoadingTickVolume);

        // Compares with the common start, so delays do not add up: after a hitch of 0.5 s, the
        // steps for 0.12, 0.28 and 0.38 all find their time past.
        IEnumerator Until(float time)
        {
            while (RealNow - start < time) yield return null;
        }
    }

    void PlayOnce(string cue, SoundClip? clip, float volume)
    {
        // Add is false for a cue already noted. A cue without a clip is noted too and stays
        // silent.
        if (played.Add(cue)) Sound(clip, volume);
    }
}
