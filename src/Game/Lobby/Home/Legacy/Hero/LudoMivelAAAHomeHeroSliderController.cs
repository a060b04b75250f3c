/*
 * Keeps a slide index, an autoplay flag and a pause flag for callers to set and read, and passes
 * taps on. Waking removes the gradient child and looks up the home controller, unless the
 * prototype marker switches the component off. TriggerCurrentAction looks for the click bridge
 * anew on each tap and falls back to the home controller.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Holds the older hero's position and pause, and turns a tap into its banner's action; it moves nothing.
/// <see cref="LudoMivelAAAHomeLobbyActionBinder"/> replaced it; shown in "Legacy.Home.Repaired".
/// </summary>
[Single, Order(-500)]
public sealed class LudoMivelAAAHomeHeroSliderController : Component, IHeroSlider
{
    const float ShortestPause = 0.05f;

    [MayBeEmpty] public LudoMivelAAAHomeController? home;
    [MayBeEmpty] public Box? track;
    public float slideWidth = 1016, autoPlaySeconds = 4.5f;
    public bool autoPlay = true;

    /// <summary>
    /// The setter stops at 0 but knows no upper end: Previous at 0 stays at 0, while Next keeps
    /// counting.
    /// </summary>
    public int CurrentIndex { get; private set => field = Math.Max(0, value); }

    public bool IsPaused { get; private set; }

    public static void StripGradients() =>
        Find.All<LudoMivelAAAHomeHeroSliderController>(inactive: true).ForEach(slider => slider.StripGradient());

    public void Play() => (autoPlay, IsPaused) = (true, false);

    public void Stop() => (autoPlay, IsPaused) = (false, true);

    public void PauseForSeconds(float seconds)
    {
        // Ends a pause that is still running, so the new one lasts its full length instead of
        // being cut off by the old one's end. On an inactive node no new pause is started.
        StopAllRoutines();
        if (Node.IsActive) Run(Pause(seconds));
    }

    public void Next() => CurrentIndex++;

    public void Previous() => CurrentIndex--;

    public void SetSlide(int index) => CurrentIndex = index;

    public void GoTo(int index) => SetSlide(index);

    /// <summary>Offered; nothing here asks for it.</summary>
    public void JumpTo(int index) => SetSlide(index);

    public void Refresh() => EnsureRuntimeReady();

    /// <summary>
    /// A controller that is already set is kept; the search runs just when there is none.
    /// </summary>
    public void EnsureRuntimeReady() => home = home.OrNull() ?? Find.First<LudoMivelAAAHomeController>(inactive: true);

    /// <summary>
    /// Tries the bridge first, then the home's daily reward, and logs a warning when neither is
    /// found.
    /// </summary>
    public void TriggerCurrentAction()
    {
        EnsureRuntimeReady();
        if (Find.First<LudoMivelAAAHomeBannerPanelClickBridge>(inactive: true) is { } bridge)
            bridge.TriggerActiveBannerAction();
        else if (home is not null) home.OpenDailyReward();
        else Log.Warning("[HomeHeroSliderController] No banner action target found.");
    }

    protected override void OnWake()
    {
        if (LudoMivelAAAFinalPrototypeHomeMarker.ShouldSkipLegacyHeroPanelRotator())
        {
            // Returns before the gradient is touched, so a skipped slider leaves its node as it
            // was.
            Enabled = false;
            return;
        }
        StripGradient();
        EnsureRuntimeReady();
    }

    protected override void OnStart() => EnsureRuntimeReady();

    void StripGradient() => Node.MaybeChild("HeroGradient")?.Hidden().Destroy();

    IEnumerator Pause(float seconds)
    {
        IsPaused = true;
        // Zero or negative seconds still pause for 0.05.
        yield return Wait.Seconds(Math.Max(ShortestPause, seconds));
        IsPaused = false;
    }
}
