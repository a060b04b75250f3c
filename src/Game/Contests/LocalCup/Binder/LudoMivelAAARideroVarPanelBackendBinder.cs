using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game;

/// <summary>Brings the Local Cup to its panel: the current event, or a preview of the one that follows it.</summary>
[Single]
public sealed partial class LudoMivelAAARideroVarPanelBackendBinder : ContestBinder, IContestBinder
{
    /// <summary>It outlives the panel, but not the player's sign-in.</summary>
    static readonly PerRun<(int User, LocalCupEventDto? Cup)> LastApplied = new(() => default);

    readonly CupCard card;
    readonly EventSwitcher switcher;
    LudoMivelLocalCupEventService? eventService;
    LudoMivelLocalCupActionService? actionService;
    LudoMivelSceneFlowRouter? sceneFlowRouter;
    LocalCupEventDto? currentSlotEvent, upcomingSlotEvent;
    string? lastPresentationKey;

    public LudoMivelAAARideroVarPanelBackendBinder() : base(CupKind.LocalCup, BinderTraits.LocalCup) =>
        (card, switcher) = (new(this), new(this));

    public event Action? CupDataChanged { add => DataChanged += value; remove => DataChanged -= value; }

    public bool IsShowingUpcomingEvent { get; private set; }

    public override LocalCupEventDto? UpcomingEvent =>
        upcomingSlotEvent.IsUsableLobbyEvent ? upcomingSlotEvent : base.UpcomingEvent;

    public LocalCupEventDto? DisplayEvent =>
        IsShowingUpcomingEvent && UpcomingEvent.IsUsableLobbyEvent ? UpcomingEvent : CurrentEvent;

    public override LocalCupEventDto? SettledResultEvent => LudoMivelTournamentLifecycleCache.GetLocalCupSettledEvent();
    public override bool HasSettledResultEvent => LudoMivelTournamentLifecycleCache.HasLocalCupSettledEvent;

    public override bool HasUpcomingEvent => UpcomingEvent.IsUsableLobbyEvent || LifecycleStage == Upcoming;
    public override string LeaderboardEventId => DisplayEvent.Id;

    internal override ContestActionService? Actions => actionService.OrNull();
    protected override ContestEventService? Events => eventService.OrNull();
    protected override bool KeepsButtonInSceneRefresh => CurrentEvent is { HasId: true, has_player_state: true };

    protected override LocalCupEventDto? LastAppliedEvent
    {
        get => LastApplied.Value.User == LudoMivelSession.UserId ? LastApplied.Value.Cup : null;
        set => LastApplied.Value = (LudoMivelSession.UserId, value);
    }

    LocalCupEventDto? CurrentSlot => currentSlotEvent.IsUsableLobbyEvent ? currentSlotEvent : CurrentEvent;

    public void SetServices(LudoMivelBackendClient? client, LudoMivelLocalCupEventService? events,
        LudoMivelLocalCupActionService? actions, LudoMivelSceneFlowRouter? router) =>
        (Client, eventService, actionService, sceneFlowRouter) = (client, events, actions, router);

    public void WireActionButtons()
    {
        WireButton("MainButton", HandlePrimaryAction);
        WireButton("LeaderboardButton", OpenLeaderboardFromPanel);
        WireButton("EventTabLive", SelectCurrentLobbySlot);
        WireButton("EventTabUpcoming", SelectUpcomingLobbySlot);
    }

    /// <summary>Offered to panels with more rules than cards: the row of that number, which a tap unfolds.</summary>
    public Node? EnsureRuleRow(int index) =>
        Page.First("InfoRulesPanel") is { } rules ? CupRuleRow.Ensure(rules, index) : null;

    public void SelectCurrentLobbySlot()
    {
        if (CurrentSlot is not { IsUsableLobbyEvent: true } cup) return;
        (IsShowingUpcomingEvent, lastPresentationKey) = (false, null);
        Apply(cup);
    }

    public void SelectUpcomingLobbySlot()
    {
        if (UpcomingEvent is not { IsUsableLobbyEvent: true } next) return;
        IsShowingUpcomingEvent = true;
        ApplyUpcomingSlotPreview(next);
    }

    protected override void WireServices()
    {
        eventService = Wired(eventService);
        actionService = Wired(actionService);
        sceneFlowRouter = Wired(sceneFlowRouter);
        eventService?.SetActiveEventEndpoint("local-cup/get-active-event.php");
        actionService?.ConfigureEndpoints(
            "local-cup/join.php", "local-cup/start-run.php", "local-cup/get-leaderboard.php");

        static T? Wired<T>(T? known) where T : Component => known.OrNull()
            ?? LudoMivelHomeSystem.FindSafeAreaRoot()?.MaybeChild(LudoMivelHomeSystem.BackendBridgeName)?.Get<T>()
            ?? Find.First<T>(inactive: true);
    }

    protected override void OnWake()
    {
        base.OnWake();
        switcher.CaptureAuthoredSwitcherPalette();
        card.KeepAuthoredSubtitle();
        card.ShowTitle(CupTexts.LocalCupTitle(null));
    }

    protected override void OnEnable()
    {
        WireActionButtons();
        base.OnEnable();
    }

    protected override void FillInfo() => CupInfoSheet.ApplyCupInfo(Page, DisplayEvent);

    protected override void EnsureScrollGridVisible() =>
        LudoMivelAAARideroVarPanelLayoutUtility.EnsureRideroVarScrollGridVisible(Node, scrollToTop: false);

    protected override void ApplyLoadingState()
    {
        lastPresentationKey = null;
        card.ShowLoading();
        ShowOnMainButton("Loading...", enabled: false);
    }

    protected override void Apply(LocalCupEventDto cup, LocalCupActionResultDto? action = null)
    {
        Remember(cup, action);
        // Once it is announced it is the current event, and can be joined.
        if (IsShowingUpcomingEvent && action is null && upcomingSlotEvent is { } next && next.Id != cup.Id)
        {
            ApplyUpcomingSlotPreview(next);
            CompleteSceneRefreshCallbacks();
            return;
        }
        IsShowingUpcomingEvent = false;
        (var shownKey, lastPresentationKey) = (lastPresentationKey, CupCard.PresentationKey(cup));
        if (TryApplyUnavailableState(cup, card.ShowUnavailable)) return;

        card.ApplyAttemptsPresentation(cup);
        RestartCountdown(cup);
        ApplyMainButtonPresentation(cup);
        SetMainButtonInteractable(ShouldEnableMainButton(cup));
        if (shownKey == lastPresentationKey) CompleteSceneRefreshCallbacks();
        else Present(cup);
    }

    void Remember(LocalCupEventDto cup, LocalCupActionResultDto? action)
    {
        // An event that has followed meanwhile knows nothing of the action.
        if (cup.HasId && cup.event_id == CurrentEvent?.event_id)
        {
            LudoMivelLocalCupPlayerStateParser.ApplyToEvent(cup, action?.player_state);
            CupPlayerState.PreserveKnownPlayerStateIfMissing(cup, CurrentEvent!);
        }
        LudoMivelLocalCupQuitHandler.Instance.ApplyRequireRejoinOverlay(cup);
        CurrentEvent = currentSlotEvent = cup;
        if (cup.upcoming_event.IsUsableLobbyEvent) upcomingSlotEvent = cup.upcoming_event;
        else if (!cup.has_upcoming_event) upcomingSlotEvent = null;
        if (cup.HasId) LastAppliedEvent = cup;
        LudoMivelTournamentLifecycleCache.ObserveLocalCup(cup);
    }

    void Present(LocalCupEventDto cup)
    {
        ApplyInfo();
        card.Show(cup);
        switcher.Show(LifecycleStage, UpcomingEvent.IsUsableLobbyEvent);
        WireActionButtons();
        Note($"Applied event: {lastPresentationKey}");
        if (cup is { HasId: true, has_player_state: false })
            Log.Warning($"{Tag} Backend response missing player block for event {cup.event_id}.");
        CupPlayerState.CacheLocalCupAttemptState(cup);
        FinishPresentation();
        var mayBeRanked = cup.user_joined || cup.best_score > 0 || cup.attempts_used > 0;
        if (cup.HasId && mayBeRanked && ContestFormats.FormatBackendRank(cup) == "") LoadLeaderboard();
    }

    void ApplyUpcomingSlotPreview(LocalCupEventDto next)
    {
        lastPresentationKey = null;
        ApplyInfo();
        card.ShowPreview(next);
        switcher.ShowPreview(LudoMivelTournamentLifecycleCache.Resolve(CurrentSlot));
        RestartCountdown(next);
        ShowOnMainButton("Upcoming", enabled: false);
        Page.Write("MainButtonSubText", "This event has not started yet");
        PublishChanged();
    }

    void WireButton(string part, Action action)
    {
        if (Page.First(part)?.Get<Button>() is not { } button) return;
        button.Clicked.AddOnce(action);
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnButton(button);
        button.Get<LudoMivelAAAPanelInteractiveFX>()?.RehookClick();
    }
}
