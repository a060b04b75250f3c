/*
 * Enabling finds the parts, makes sure of the black cover, caches the base transforms and only
 * then starts the chain, which moves and scales those parts. The chain yields each stage's fade,
 * so the next stage waits for it, while slides and the logo's pop run beside the fade. Every later
 * stage opens with the same gap.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Reveals the crest's splash stage by stage, each after the last has ended. <see cref="SplashPrototypeView"/>
/// replaced it; shown in "Legacy.Splash.Strict".
/// </summary>
public sealed class LudoMivelSplashStrictSequence : CrestReveal
{
    [MayBeEmpty] public Box? LoadingRoot;
    public float BlackHoldTime = 0.35f, BlackFadeDuration = 0.45f, BackgroundRevealTime = 0.35f, GlowFadeTime = 0.4f;
    public float LogoFadeTime = 0.32f, BrandFadeTime = 0.28f, TaglineFadeTime = 0.28f, PublisherFadeTime = 0.25f;
    public float VersionFadeTime = 0.25f, LoadingFadeTime = 0.35f, GapBetweenStages = 0.12f;
    public float LogoStartScale = 0.82f, LogoOvershootScale = 1.08f, TextSlideOffsetY = 18;
    public bool PopLogoOnReveal = true, SlideTextOnReveal = true;

    Routine? chain;

    public LudoMivelSplashStrictSequence() => RingSoftWobble = false;

    /// <summary>Keeps the sparks that the scene gave it.</summary>
    public override void AutoFind()
    {
        // The base search may replace Sparks, so the given list is held here and put back unless
        // it was empty.
        var given = Sparks;
        base.AutoFind();
        if (given.Count > 0) Sparks = given;
        // The words are tried in order, so a part that mentions the first word wins over one that
        // mentions only the second.
        LoadingRoot ??= LoadingWords.SelectMany(word => Parts(Node, name => Mentions(name, word))).FirstOrDefault();
        // Its own box is left out even when the name matches, or the background's fade would take
        // in the whole splash.
        if (BackgroundObjects.Count == 0)
            BackgroundObjects = Parts(Node, name => BackgroundNames.Any(word => Mentions(name, word)))
                .FindAll(box => box != Box);
    }

    public void PlaySequence()
    {
        Stop(chain);
        chain = Run(Chain());
    }

    protected override void OnEnable()
    {
        if (AutoFindOnAwake) AutoFind();
        EnsureBlackFade();
        CacheBaseTransforms();
        PlaySequence();
    }

    IEnumerator Chain()
    {
        Conceal([.. Glows, .. Rings, LoadingRoot]);
        Sound(MivelGrowl, MivelGrowlVolume);
        yield return Over(BlackHoldTime, null);
        // Not yielded, so the background appears while the cover lifts. By default it needs 0.35 s
        // of the cover's 0.45 s, and so is done before the glows start.
        Run(FadeIn(BackgroundRevealTime, BackgroundObjects));
        yield return Uncover(BlackFadeDuration);

        yield return Over(GapBetweenStages, null);
        Sound(GlowWhoosh, GlowWhooshVolume);
        yield return FadeIn(GlowFadeTime, Glows.Concat(Rings).Concat(Sparks));

        yield return Over(GapBetweenStages, null);
        if (PopLogoOnReveal) Run(Pop(LogoStartScale, LogoOvershootScale, 0.55f, LogoFadeTime));
        Sound(LogoPop, LogoPopVolume);
        yield return FadeIn(LogoFadeTime, LogoRoot);

        yield return Line(BrandText, BrandFadeTime);
        yield return Line(TaglineText, TaglineFadeTime, TextChime, TextChimeVolume);
        yield return Line(PublisherText, PublisherFadeTime);
        yield return Line(VersionText, VersionFadeTime);
        yield return Line(LoadingRoot, LoadingFadeTime, LoadingTick, LoadingTickVolume);
    }

    /// <summary>
    /// The slide gets the same seconds as the fade, so both end together. By default the five lines
    /// take five gaps of 0.12 s and 1.41 s of fades, about 2 s in all.
    /// </summary>
    IEnumerator Line(Box? line, float seconds, SoundClip? cue = null, float volume = 0)
    {
        yield return Over(GapBetweenStages, null);
        if (SlideTextOnReveal) Run(SlideUp(line, TextSlideOffsetY, seconds));
        Sound(cue, volume);
        yield return FadeIn(seconds, line);
    }
}
