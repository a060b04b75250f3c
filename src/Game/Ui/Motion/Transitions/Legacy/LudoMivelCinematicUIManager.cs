/*
 * Fades a full overlay in and out, loads scenes behind it and plays its own clips. OnWake decides
 * which of two managers survives and whether it outlives the scene. Fades go through StartFade,
 * which replaces the running one, and transitionRunning tells the frame callbacks to leave a
 * covering overlay alone. ForceOverlayOpen is the common way back to a clear overlay that lets
 * touches through.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A scene's fade overlay with sounds of its own. Once it is clear it never swallows a touch.</summary>
public sealed class LudoMivelCinematicUIManager : Component
{
    const float Clear = 0.01f;

    Routine? fadeRoutine, loadRoutine;
    /// <summary>
    /// Set when covering begins and cleared when a fade to clear ends or the overlay is forced
    /// clear. It stays set after FadeIn has finished, so the cover holds until something uncovers
    /// it.
    /// </summary>
    bool transitionRunning;

    public static LudoMivelCinematicUIManager? Instance { get => field.OrNull(); private set; }

    [MayBeEmpty] public FadeGroup? FadeGroup { get => field.OrNull(); set; }
    [MayBeEmpty] public Picture? FadeImage { get => field.OrNull(); set; }
    [MayBeEmpty] public SoundSource? AudioSource { get => field.OrNull(); set; }

    // These play whatever the player's sound switch says; scenes leave them unset.
    public SoundClip? ClickSound { get; set; }
    public SoundClip? PanelOpenSound { get; set; }
    public SoundClip? PanelCloseSound { get; set; }
    public SoundClip? TransitionSound { get; set; }
    public SoundClip? SuccessSound { get; set; }
    public SoundClip? ErrorSound { get; set; }

    public float SceneFadeSeconds { get; set; } = 0.28f;

    public bool ResetOverlayOnAwake { get; set; } = true;

    public bool NeverBlockWhenTransparent { get; set; } = true;

    bool HoldsHomeUi => Node.Children.Any(child => child.FirstBelow("SafeAreaRoot", "LudoMivelAAAHomeRoot") != null);

    public void PlayClick() => AudioSource?.PlayOnce(ClickSound, 0.75f);

    public void PlayPanelOpen() => AudioSource?.PlayOnce(PanelOpenSound, 0.7f);

    public void PlayPanelClose() => AudioSource?.PlayOnce(PanelCloseSound, 0.6f);

    public void PlayTransition() => AudioSource?.PlayOnce(TransitionSound, 0.72f);

    /// <summary>Offered: scenes may end a task with it.</summary>
    public void PlaySuccess() => AudioSource?.PlayOnce(SuccessSound, 0.75f);

    public void PlayError() => AudioSource?.PlayOnce(ErrorSound, 0.75f);

    /// <summary>Covers the screen.</summary>
    public void FadeIn()
    {
        transitionRunning = true;
        StartFade(1);
    }

    /// <summary>Uncovers the screen; touches get through at once.</summary>
    public void FadeOut() => StartFade(0);

    public void LoadSceneCinematic(string? sceneName)
    {
        // A second request is dropped while a load is still running.
        if (string.IsNullOrWhiteSpace(sceneName) || loadRoutine is { Done: false }) return;
        loadRoutine = Run(LoadBehindFade(sceneName));
    }

    public void ForceOverlayOpen()
    {
        // A stopped fade never reaches the line that clears transitionRunning, so that is done
        // here.
        Stop(fadeRoutine);
        transitionRunning = false;
        FadeGroup?.Alpha = 0;
        // The picture itself stays opaque; the group's alpha alone hides it.
        if (FadeImage is { } image) image.Color = image.Color.WithAlpha(1);
        SetBlocking(false);
    }

    protected override void OnWake()
    {
        // Standalone means that no home interface lies below this node and the active scene is not
        // the home scene.
        var standalone = !HoldsHomeUi
            && !SceneNames.Home.Equals(App.Scenes.Active?.Name, StringComparison.OrdinalIgnoreCase);
        // The newcomer gives way if it is standalone or the present manager holds the home
        // interface. Otherwise it replaces the present one, as when the home scene opens while a
        // standalone overlay is still alive.
        if (Instance is { } other && (standalone || other.HoldsHomeUi))
        {
            Node.Destroy();
            return;
        }
        Instance?.Node.Destroy();
        Instance = this;
        if (standalone) Node.KeepAcrossLoads();
        Log.Info(standalone
            ? "[CinematicUI] Standalone cinematic overlay marked persistent."
            : "[CinematicUI] HomeScene UI detected; not marking persistent.");
        SetUpSound();
        if (ResetOverlayOnAwake) ForceOverlayOpen();
    }

    protected override void OnEnable()
    {
        SetUpSound();
        // Enabling again clears a stale overlay, unless a transition is running.
        OnStart();
    }

    protected override void OnStart()
    {
        if (!transitionRunning) ForceOverlayOpen();
    }

    protected override void OnLateUpdate()
    {
        if (NeverBlockWhenTransparent && !transitionRunning && FadeGroup is { Alpha: <= Clear }) SetBlocking(false);
    }

    void SetUpSound()
    {
        var source = AudioSource ??= Node.GetOrAdd<SoundSource>();
        (source.PlayOnEnable, source.Mute, source.Loop, source.Enabled) = (false, false, false, true);
        source.Volume = Math.Max(source.Volume, 1);
    }

    IEnumerator LoadBehindFade(string sceneName)
    {
        transitionRunning = true;
        PlayTransition();
        // Waits for the full cover, so the change of scene is not seen.
        yield return StartFade(1);
        App.Scenes.Load(sceneName);
        yield return null;
        yield return StartFade(0);
        // Needed without a fade group too: Fade then ends at once and would leave
        // transitionRunning set.
        ForceOverlayOpen();
    }

    Routine StartFade(float target)
    {
        // Two fades at once would both write the group's alpha.
        Stop(fadeRoutine);
        return fadeRoutine = Run(Fade(target));
    }

    IEnumerator Fade(float target)
    {
        // Starting from the present alpha lets a fade turn back midway without a jump.
        if (FadeGroup is not { Alpha: var start } group) yield break;
        // Set before the tween, so a covering fade blocks touches from its start and not just at
        // its end.
        SetBlocking(target > Clear);
        yield return UIEase.Tween(
            group, SceneFadeSeconds, share => group.Alpha = float.Lerp(start, target, share), Ease.InOut);
        if (target <= Clear) transitionRunning = false;
    }

    void SetBlocking(bool blocks)
    {
        FadeGroup?.SetTouchable(blocks);
        FadeImage?.TakesHits = blocks;
    }
}
