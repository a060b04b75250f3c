/*
 * A single routine waits out the gaps between the three cues and plays each in turn. Starting
 * again stops the old schedule first, so cues do not double, and disabling stops those still to
 * come. The player's sound setting is read when a cue falls due, not when the schedule starts.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Plays the splash's three cues by the clock, through the app's effects and only while the player wants sound; heard
/// in "Legacy.Splash.Overlay".
/// </summary>
public sealed class LudoMivelSplashAudioBridge : Component
{
    [MayBeEmpty] public SoundClip? LogoRevealSound, LoadingCompleteSound, TransitionWhooshSound;
    public bool PlayOnEnable = true;

    /// <summary>Seconds from the start.</summary>
    public float LogoRevealDelay = 0.35f, LoadingCompleteDelay = 3.45f, TransitionDelay = 4.25f;

    public float LogoVolume = 0.55f, LoadingVolume = 0.55f, TransitionVolume = 0.65f;

    public void PlaySplashAudio()
    {
        StopAllRoutines();
        Run(Schedule());
    }

    /// <summary>
    /// Takes the first clip that is set, at full volume.
    /// </summary>
    public void PlayTestSound() => Play(LogoRevealSound ?? LoadingCompleteSound ?? TransitionWhooshSound, 1);

    protected override void OnEnable()
    {
        if (PlayOnEnable) PlaySplashAudio();
    }

    protected override void OnDisable() => StopAllRoutines();

    static void Play(SoundClip? clip, float volume)
    {
        if (clip is not null && AudioManager.Instance is { } audio && audio.IsSoundEnabled())
            audio.SfxSource?.PlayOnce(clip, Math.Clamp(volume, 0, 1));
    }

    IEnumerator Schedule()
    {
        yield return Wait.RealSeconds(Math.Max(LogoRevealDelay, 0));
        Play(LogoRevealSound, LogoVolume);
        // The delays count from the start, so only the difference is waited: 0.35 s, then 3.1 s,
        // then 0.8 s. A delay shorter than the one before gives no wait, and the cues keep their
        // order.
        yield return Wait.RealSeconds(Math.Max(LoadingCompleteDelay - LogoRevealDelay, 0));
        Play(LoadingCompleteSound, LoadingVolume);
        yield return Wait.RealSeconds(Math.Max(TransitionDelay - LoadingCompleteDelay, 0));
        Play(TransitionWhooshSound, TransitionVolume);
    }
}
