/*
 * Each enabling restarts one routine that resets the pieces, reveals the logo, shows the loading
 * group, holds, and covers the screen. Its steps are yielded one after another, so the scene, if
 * one is to load, is asked for only after the fade. Disabling stops the routine, and with it that
 * load.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// A logo, a chime and a fade to black, after which it may load a scene without asking the start.
/// <see cref="SplashManager"/> replaced it; shown in "Legacy.Splash.Cinematic".
/// </summary>
public sealed class LudoMivelSplashCinematicController : Component
{
    [MayBeEmpty] public FadeGroup? LogoGroup, LoadingGroup;
    [MayBeEmpty] public Box? LogoRoot;
    [MayBeEmpty] public Picture? GlowImage, FadeOverlay;
    [MayBeEmpty] public SoundSource? AudioSource;
    [MayBeEmpty] public SoundClip? IntroWhoosh, LogoChime, TransitionWhoosh;
    public float IntroDelay = 0.15f, LogoRevealSeconds = 0.65f, HoldSeconds = 1.1f, FadeSeconds = 0.45f;
    public bool AutoLoadNextScene;
    public string NextSceneName = SceneNames.Home;

    public void PlayAgain()
    {
        StopAllRoutines();
        Run(Cinematic());
    }

    protected override void OnEnable() => PlayAgain();

    protected override void OnDisable() => StopAllRoutines();

    IEnumerator Cinematic()
    {
        // A replay starts from wherever the last run stopped, so logo, loading group and cover are
        // all set back before the first wait.
        ShowLogo(0);
        LoadingGroup?.Alpha = 0;
        FadeOverlay?.Color = Color.Clear;
        yield return Wait.RealSeconds(IntroDelay);
        Play(IntroWhoosh, 0.65f);
        if (LogoRevealSeconds > 0) yield return Over(LogoRevealSeconds, share => ShowLogo(EaseOutBack(share)));
        Play(LogoChime, 0.8f);
        // Without a loading group its 0.35 s are left out, and the hold begins at once.
        if (LoadingGroup is { } loading) yield return Over(0.35f, share => loading.Alpha = share);
        yield return Wait.RealSeconds(HoldSeconds);
        Play(TransitionWhoosh, 0.75f);
        if (FadeOverlay is { } cover && FadeSeconds > 0)
            yield return Over(FadeSeconds, share => SetAlpha(cover, share));
        if (AutoLoadNextScene && !NextSceneName.IsBlank()) App.Scenes.Load(NextSceneName);
    }

    /// <summary>
    /// The back ease can pass 1: an eased value of 1.1 gives a scale of 1.028, which then settles
    /// to 1. The alphas are clamped, so the glow stays between 0.05 and 0.34.
    /// </summary>
    void ShowLogo(float eased)
    {
        LogoGroup?.Alpha = Clamp01(eased);
        LogoRoot?.Scale = new(0.72f + 0.28f * eased);
        GlowImage?.Color = new(1, 0.78f, 0.1f, 0.05f + 0.29f * Clamp01(eased));
    }

    void Play(SoundClip? clip, float volume)
    {
        if (clip is not null) AudioSource?.PlayOnce(clip, volume);
    }
}
