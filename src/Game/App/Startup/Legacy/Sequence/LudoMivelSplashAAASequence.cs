/*
 * Enabling sets the pieces up and starts Sequence, which resets them, plays the intro, runs a
 * loading stage, holds and then marks the transition as started. Update runs beside it, moving the
 * idle parts and collecting skips. The flags are shared by all parts of the class: skipRequested
 * cuts short the waits, loadingComplete brightens the bar, and splashManagerOwnsLoading picks the
 * loading routine. Resting places are the base of every slide and pop, so a replay starts from the
 * same spot.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The splash's staged intro and its loading stage; it never leaves the scene. <see cref="SplashPrototypeView"/>
/// replaced it; shown in "Legacy.Splash.Sequence" and, with its own timed bar, "Legacy.Splash.SequenceBar".
/// </summary>
[Single]
public sealed partial class LudoMivelSplashAAASequence : Component
{
    /// <summary>
    /// The logo starts LogoDrop below its rest and is at its largest when PopPeak of its intro has
    /// passed.
    /// </summary>
    const float LogoDrop = 28, PopPeak = 0.72f;

    public bool AutoFindOnAwake = true, PlayOnEnable = true, UseUnscaledTime = true, AllowTapToSkip = true;
    public bool DeferLoadingToSplashManager = true, PlaySplashAudio = true;
    /// <summary>
    /// MinimumSplashTime counts from the start of the sequence. By default the intro with all four
    /// groups takes about 3.8 s and the timed bar 3.35 s, so it is felt only if these are
    /// shortened.
    /// </summary>
    public float MinimumSplashTime = 4.25f, LoadingDuration = 3.35f, HoldAtOneHundred = 0.22f;
    public float BlackHoldTime = 0.18f, BlackFadeDuration = 0.42f, GlowIntroDuration = 0.45f, StageGap = 0.08f;
    public float LogoIntroDuration = 0.78f, BrandIntroDuration = 0.45f, TaglineIntroDuration = 0.38f;
    public float LoadingIntroDuration = 0.44f, BottomIntroDuration = 0.42f;
    public float LogoStartScale = 0.78f, LogoOvershootScale = 1.075f, TextSlideDistance = 34;
    public float LogoRevealVolume = 0.38f, LoadingCompleteVolume = 0.32f;
    [MayBeEmpty] public SoundClip? LogoRevealSound, LoadingCompleteSound;

    readonly RestingPlaces rests = new();
    Routine? routine;
    bool skipRequested, loadingComplete, splashManagerOwnsLoading;

    public bool TransitionStarted { get; private set; }

    float Now => UseUnscaledTime ? RealNow : GameNow;

    float Step => UseUnscaledTime ? App.Clock.UnscaledStep : App.Clock.Step;

    /// <summary>
    /// Does nothing while inactive. The old routine is stopped first, or two would write the same
    /// pieces.
    /// </summary>
    public void Play()
    {
        if (!IsActiveAndEnabled) return;
        Stop(routine);
        routine = Run(Sequence());
    }

    protected override void OnWake() => SetUp();

    protected override void OnEnable()
    {
        if (!PlayOnEnable) return;
        SetUp();
        Play();
    }

    protected override void OnUpdate()
    {
        Idle(Now);
        // Once set, the request stays until the next sequence clears it, so one tap carries
        // through all the remaining stages. After the transition has started, input no longer
        // counts.
        if (AllowTapToSkip && !TransitionStarted)
            skipRequested |=
                App.Input.Touches.Count > 0 || App.Input.WentDown(Key.Space) || App.Input.WentDown(Key.Enter);
    }

    /// <summary>
    /// A layout group sets the positions of what is below it, so Slide only fades such a box.
    /// </summary>
    static bool IsLaidOut(Box box) => box.Node.GetAbove<LayoutGroup>(inactive: true) is not null;

    IEnumerator Sequence()
    {
        // Cleared first, or a skip from the last run would cut this one short.
        skipRequested = loadingComplete = TransitionStarted = false;
        var startTime = Now;
        PrepareInitialState();
        yield return Intro();
        // Ownership was settled at set-up; the first routine waits for the real start, the second
        // for its own clock.
        yield return splashManagerOwnsLoading ? SyncRealAppLoadingProgress() : RunLoadingToEnd();
        CompleteLoading();
        yield return Tween(HoldAtOneHundred);
        while (!splashManagerOwnsLoading && !skipRequested && Now - startTime < MinimumSplashTime) yield return null;
        TransitionStarted = true;
        // Under the manager the dots go on, since the real start may still be under way.
        if (splashManagerOwnsLoading) LoadingDots?.Play();
        else LoadingDots?.Stop();
        BlackFadeGroup?.Alpha = 0;
    }

    void PrepareInitialState()
    {
        ApplyRuntimeVersion();
        ShowLogo(0);
        foreach (var group in new[] { BrandGroup, TaglineGroup, LoadingGroup, BottomMetaGroup }.OfType<FadeGroup>())
        {
            group.SetTouchable(false);
            // With no distance this hides the group and puts it back at its rest; the next line
            // does the same for its scale.
            Slide(group, shown: 0, distance: 0);
            rests.Grow(group.Box, 1);
        }
        SetAlpha(GlowOrbImage, 0);
        PrepareLoadingLayout();
        // Comes after the layout, which finds the fill and measures the bar.
        SetLoadingProgress(0);
        ShowMessage(0);
        LoadingDots?.Play();
        // Siblings may have been added or moved since set-up, and the cover has to lie over them.
        BlackFadeGroup?.Node.MoveLast();
        BlackFadeGroup?.SetTouchable(false);
        BlackFadeGroup?.Alpha = 1;
    }

    IEnumerator Intro()
    {
        yield return Tween(BlackHoldTime);
        // Not yielded: the next line waits for only 52% of it, about 0.22 s of 0.42 s, so the glow
        // begins while the cover is still lifting.
        Run(Tween(BlackFadeDuration, share => BlackFadeGroup?.Alpha = 1 - EaseInOutCubic(share)));
        yield return Tween(0.52f * BlackFadeDuration);
        yield return Tween(GlowIntroDuration, Bloom);
        yield return Tween(StageGap);
        PlayClip(LogoRevealSound, LogoRevealVolume);
        yield return Tween(LogoIntroDuration, ShowLogo);
        (float Gap, FadeGroup? Group, float Seconds, float Distance)[] lines =
        [
            (StageGap, BrandGroup, BrandIntroDuration, TextSlideDistance),
            (StageGap, TaglineGroup, TaglineIntroDuration, 0.55f * TextSlideDistance),
            (StageGap + 0.04f, LoadingGroup, LoadingIntroDuration, 0.6f * TextSlideDistance),
            (StageGap, BottomMetaGroup, BottomIntroDuration, 18),
        ];
        foreach (var (gap, group, seconds, distance) in lines)
        {
            yield return Tween(gap);
            // A missing group costs its gap but not its fade.
            if (group is not null) yield return Tween(seconds, share => Slide(group, Ease.Out(share), distance));
        }
    }

    /// <summary>
    /// Hands the clock in use and the skip test to Over, so all stages obey both.
    /// </summary>
    IEnumerator Tween(float seconds, Action<float>? show = null) =>
        Over(seconds, show, UseUnscaledTime, () => skipRequested);

    /// <summary>
    /// The scale is clamped, so the orb grows from 0.82 to 1 without overshooting. Idle writes the
    /// same scale in each frame.
    /// </summary>
    void Bloom(float share)
    {
        if (GlowOrbImage is null) return;
        SetAlpha(GlowOrbImage, 0.22f * Ease.Out(share));
        GlowOrb?.Scale = new(0.82f + 0.18f * Clamp01(EaseOutBack(Ease.Out(share))));
    }

    /// <summary>
    /// A share of 0 is the hidden start that PrepareInitialState asks for, and 1 is the rest.
    /// </summary>
    void ShowLogo(float share)
    {
        foreach (var piece in LogoStageObjects) piece.Node.GetOrAdd<FadeGroup>().Alpha = Ease.Out(share);
        rests.Shift(LogoPopRoot, 0, -LogoDrop * (1 - Ease.Out(share)));
        // Two parts that meet at LogoOvershootScale. By default the scale goes from 0.78 to 1.075
        // up to a share of 0.72, then back to 1: at 0.86 the second part is half done and gives
        // 1.0375.
        rests.Grow(LogoPopRoot, share < PopPeak
            ? float.Lerp(LogoStartScale, LogoOvershootScale, Clamp01(EaseOutBack(share / PopPeak)))
            : float.Lerp(LogoOvershootScale, 1, EaseInOutCubic((share - PopPeak) / (1 - PopPeak))));
    }

    void Slide(FadeGroup group, float shown, float distance)
    {
        group.Alpha = shown;
        // Starts below and rises to its rest: with a distance of 34, half shown means 17 below.
        if (!IsLaidOut(group.Box)) rests.Shift(group.Box, 0, -distance * (1 - shown));
    }

    /// <summary>
    /// The source is fetched at each clip, so one is there even if set-up made none.
    /// </summary>
    void PlayClip(SoundClip? clip, float volume)
    {
        if (PlaySplashAudio && clip is not null) EnsureAudioSource().PlayOnce(clip, Clamp01(volume));
    }
}
