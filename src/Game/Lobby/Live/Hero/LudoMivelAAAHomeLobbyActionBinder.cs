/*
 * Draws the hero's slides in turn and sends presses on the hero and the mode cards to lobby
 * actions. On waking it finds the home controller, turns off the components that would also move
 * the hero, builds the view and binds the buttons. Each frame then checks whether the contests are
 * due for a fetch and whether the slide's time is up. A fetch runs as a routine through two
 * requests, puts what it learns into the content shared with the view, and shows the slides anew.
 * The view exists only from OnWake on, so calls that draw must come after it.
 */
namespace LudoMivel.Game;

/// <summary>Turns the hero's slides, and makes its buttons and the play buttons of the mode cards lead on.</summary>
[Single]
public sealed class LudoMivelAAAHomeLobbyActionBinder : Component, IHeroSlider
{
    public const string ServiceName = "LudoMivelAAAHomeLobbyActionBinder_Service";

    const float BackendRefreshThrottleSeconds = 15, RefreshSeconds = 60, ShortestStay = 1.5f;

    /// <summary>What else would move the hero.</summary>
    static readonly string[] Rivals = ["LudoMivelAAAHomeBannerPanelRotator", "LudoMivelAAAHomeHeroSliderController"];

    readonly HeroContent content = new();
    LudoMivelAAAHomeController? home;
    HeroView view = null!;
    ContestSpotlightResponse? spotlights;
    Routine? backendLoadRoutine;
    /// <summary>
    /// The first is unscaled time, the second scaled time, so they must not be compared. Starting
    /// at -1000 lets the first fetch through even at clock zero: 0 + 1000 is over the 15 seconds.
    /// </summary>
    double lastBackendLoadStartedAt = -1000, turnAt;
    bool wasOnShow;

    public float heroAutoSeconds = 3.8f;

    public int HeroIndex { get; private set; }

    public static void AutoInstall() => TryInstall(App.Scenes.Active);

    /// <summary>
    /// Adds the binder at most once, looking among inactive objects too. It prefers the
    /// controller's own node, where OnWake looks first for home, then an active node of the
    /// service's name, then a new one.
    /// </summary>
    public static void TryInstall(Scene? scene)
    {
        if (scene is not { Name: SceneNames.Home, IsLoaded: true }
            || Find.First<LudoMivelAAAHomeLobbyActionBinder>(inactive: true) is not null) return;
        var host = Find.First<LudoMivelAAAHomeController>(inactive: true)?.Node;
        if (host is null)
            Log.Warning("[LudoMivel] LudoMivelAAAHomeController not found — hero/mode taps need HomeController on "
                + "AAAHomeRoot.");
        (host ?? Find.Active(ServiceName) ?? new Node(ServiceName)).Add<LudoMivelAAAHomeLobbyActionBinder>();
    }

    public void OpenClassic() => Perform("classic");
    public void OpenElite() => Perform("elite");
    public void OpenArena() => Perform("arena");
    public void OpenDuel() => home.OrNull()?.OpenDuel();
    public void OpenRideroVar() => Perform("cup");
    public void OpenGlobalCombat() => Perform("combat");
    public void OpenNotifications() => Perform("notifications");

    /// <summary>Offered to buttons, as are the next four; slides name these actions by their words.</summary>
    public void OpenCupResults() => Perform("cup_results");
    public void OpenCupLeaderboard() => Perform("cup_leaderboard");
    public void OpenCombatResults() => Perform("combat_results");
    public void OpenCombatLeaderboard() => Perform("combat_leaderboard");
    public void OpenCombatPrizeTiers() => Perform("combat_prize_tiers");

    public void TriggerHeroPrimary() => Perform(view.SlideAt(HeroIndex).primaryAction);
    public void TriggerHeroSecondary() => Perform(view.SlideAt(HeroIndex).secondaryAction);
    public void TriggerCurrentAction() => TriggerHeroPrimary();
    /// <summary>
    /// Can only put the next turn off, not bring it forward: with the turn due at 10 and the clock
    /// at 8, a pause of 1 leaves 10 and a pause of 5 makes it 13.
    /// </summary>
    public void PauseForSeconds(float seconds) => turnAt = Math.Max(turnAt, App.Clock.Time + seconds);

    /// <summary>
    /// Redraws only when the first slide is the current one; otherwise the content just keeps the
    /// override.
    /// </summary>
    public void ApplyPracticeHeroOverride(PracticeHeroOverride practice)
    {
        content.Practice = practice;
        if (HeroIndex == 0) ApplyHeroSlide(0, animate: false);
    }

    public void ClearPracticeHeroOverride() => ApplyPracticeHeroOverride(default);

    public HeroSlide GetActiveSlide(int position) => content.GetActiveSlide(position);

    /// <summary>
    /// The index may run past the last slide, as the timer's HeroIndex + 1 does, because it is
    /// wrapped by the view's count before it is stored.
    /// </summary>
    public void SetHeroSlide(int position) =>
        ApplyHeroSlide(HeroIndex = HeroContent.Wrap(position, view.Count), animate: true);

    /// <summary>
    /// Draws without changing HeroIndex, so the timer goes on from the slide it had; SetHeroSlide
    /// is the way to move.
    /// </summary>
    public void ApplyHeroSlide(int position, bool animate) => view.Draw(position, animate);

    /// <summary>
    /// Counts a whole stay from now. A heroAutoSeconds of 0.5 still gives 1.5 seconds.
    /// </summary>
    public void StartHeroLoop() => turnAt = App.Clock.Time + Math.Max(heroAutoSeconds, ShortestStay);

    /// <summary>
    /// Refuses while disabled, while a fetch is running, or within 15 seconds of the last start, so
    /// callers may ask freely.
    /// </summary>
    public void RefreshBackendHeroSlides()
    {
        if (!IsActiveAndEnabled || backendLoadRoutine is { Done: false }
            || App.Clock.UnscaledTime - lastBackendLoadStartedAt < BackendRefreshThrottleSeconds) return;
        // Noted before the client is looked for, so an attempt that finds no client also waits out
        // the 15 seconds.
        lastBackendLoadStartedAt = App.Clock.UnscaledTime;
        if (LudoMivelBackendClient.ResolveActive() is { } client) backendLoadRoutine = Run(Load(client));
    }

    /// <summary>Shows the contests as they stand, and announces their champions.</summary>
    public void ApplySpotlights(ContestSpotlightResponse? reply)
    {
        // A missing or failed reply keeps the last good one, and the steps below then run again
        // with that.
        if (reply is { success: true }) spotlights = reply;
        content.Take(spotlights);
        ContestWinners.QueuePublicWinnerAnnouncements(spotlights);
        ContestWinners.EnsureWinnerShowcaseCards(view.Hero);
        // Slides are collected after the showcase step has had the hero, so the index that comes
        // back fits the slides as they are now.
        SetHeroSlide(view.CacheAuthoredSlides(HeroIndex));
        StartHeroLoop();
    }

    protected override void OnWake()
    {
        home = Get<LudoMivelAAAHomeController>() ?? Find.First<LudoMivelAAAHomeController>(inactive: true);
        // Inactive rivals are switched off as well, or one activated later would turn the slides
        // against this timer.
        foreach (var rival in Find.ByClassName(Rivals.Contains, inactive: true)) rival.Enabled = false;
        view = new(Node, content);
        view.Hero?.Get<LudoMivelAAAHomeHeroBreath>()?.Enabled = false;
        view.ArrangeHeroSliderLayout();
        Wire();
        ApplyHeroSlide(HeroIndex, animate: false);
    }

    protected override void OnEnable()
    {
        RefreshBackendHeroSlides();
        StartHeroLoop();
    }

    protected override void OnStart() => RefreshBackendHeroSlides();

    protected override void OnDisable() => backendLoadRoutine?.Stop();

    protected override void OnUpdate()
    {
        // A slide whose time is up while the hero is pressed keeps its place, and turns on the
        // first frame after release because turnAt is left in the past. When the hero is not on
        // show the stay is still counted anew, so turns do not pile up.
        view.Pulse();
        FollowContests();
        if (App.Clock.Time < turnAt || IsPressed) return;
        StartHeroLoop();
        if (view.IsOnShow) SetHeroSlide(HeroIndex + 1);
    }

    /// <summary>Home stays loaded while contests begin and end.</summary>
    void FollowContests()
    {
        // Asks on the frame the hero comes on show, and again 60 seconds after the last start. The
        // first request still meets the 15-second throttle: with a fetch begun at 100, a hero
        // returning at 110 is refused, and the next request comes at 160.
        var isOnShow = view.IsOnShow;
        if (isOnShow && (!wasOnShow || App.Clock.UnscaledTime - lastBackendLoadStartedAt >= RefreshSeconds))
            RefreshBackendHeroSlides();
        wasOnShow = isOnShow;
    }

    /// <summary>What was pressed is what opens, however long it is held.</summary>
    bool IsPressed => view.Hero is { } hero && HeroActions.IsPressed(hero);

    void Perform(string key) => LobbyActions.Perform(key, home);

    /// <summary>
    /// Go by the table and not by the names: the duel card opens classic and the arena card opens
    /// elite. The hero's buttons read HeroIndex when pressed, so one binding serves whichever slide
    /// is up.
    /// </summary>
    void Wire()
    {
        // Only older cards have a play button of their own.
        Dictionary<string, Action> actions = new()
        {
            ["ClassicCardButtonPlayButton"] = OpenClassic,
            ["DuelCardButtonPlayButton"] = OpenClassic,
            ["EliteCardButtonPlayButton"] = OpenElite,
            ["ArenaCardButtonPlayButton"] = OpenElite,
            ["DalasiCardButtonPlayButton"] = OpenRideroVar,
            ["GlobalCombatCardButtonPlayButton"] = OpenGlobalCombat,
            ["HeroActionJoinCupButton"] = TriggerHeroPrimary,
            ["HeroPrimaryVisualButton"] = TriggerHeroPrimary,
            ["HeroActionMivelPayButton"] = TriggerHeroSecondary,
            ["HeroSecondaryVisualButton"] = TriggerHeroSecondary,
        };
        foreach (var node in Node.AllNamed([.. actions.Keys]))
        {
            var button = node.Bind(actions[node.Name]);
            (button.ShowsState, button.Interactable) = (false, true);
        }
    }

    /// <summary>
    /// Makes the requests one after the other, yielding each frame until the callback has filled
    /// the local. A failed slider reply does not stop the contests from being fetched.
    /// </summary>
    IEnumerator Load(LudoMivelBackendClient client)
    {
        LudoMivelBackendResult? slider = null, contests = null;
        client.Get(LiveWords.InCountry("home/get-home-hero-slider.php"), result => slider = result);
        while (slider is null) yield return null;
        // An empty prize falls back to the label already held. It is set before ApplySpotlights,
        // whose redraw can then show it.
        if (slider.Success)
            content.RideroVarPrizeLabel = CupPrize.In(Read<BackendHeroResponse>(slider, "Hero slider"), slider.Body)
                .Or(content.RideroVarPrizeLabel);
        client.Get(LiveWords.InCountry("home/get-home-contest-spotlights.php"), result => contests = result);
        while (contests is null) yield return null;
        ApplySpotlights(Read<ContestSpotlightResponse>(contests, "Contest spotlight"));
    }

    /// <summary>
    /// Gives null for a failed or unreadable reply, which ApplySpotlights takes as a sign to keep
    /// what it has.
    /// </summary>
    static T? Read<T>(LudoMivelBackendResult result, string what) where T : class =>
        result.Read<T>($"[HomeLobbyActionBinder] {what} JSON parse failed: ");
}
