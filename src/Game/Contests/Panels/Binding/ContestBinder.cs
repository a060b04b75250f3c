using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game;

/// <summary>
/// Holds a contest's event for its panel: fetches it, has it shown, and answers what the panel's controllers ask.
/// </summary>
public abstract partial class ContestBinder : Component, IContestBinder, IAutoWired, IShowsMoney
{
    readonly ContestCountdown countdown;
    Routine? gridRepair;
    bool refreshOnEnable = true;

    private protected ContestBinder(CupKind kind, BinderTraits traits)
    {
        (Kind, Traits) = (kind, traits);
        Page = new(this);
        countdown = new(this);
        Leaderboard = new(this);
    }

    public event Action? DataChanged;

    public CupKind Kind { get; }
    public bool LogBinding { get; set; }

    /// <summary>The panel lives in its own scene, which says when to refresh.</summary>
    public bool IsBaked { get; private set; }

    public LocalCupEventDto? CurrentEvent { get; protected set; }
    public virtual LocalCupEventDto? UpcomingEvent => CurrentEvent?.upcoming_event;
    public abstract LocalCupEventDto? SettledResultEvent { get; }
    public abstract bool HasUpcomingEvent { get; }
    public abstract string LeaderboardEventId { get; }
    public LudoMivelTournamentLifecycleStage LifecycleStage => LudoMivelTournamentLifecycleCache.Resolve(CurrentEvent);
    public abstract bool HasSettledResultEvent { get; }
    public bool HasAccessibleSettledResultEvent => SettledResultEvent.IsSettledFinalPublic;
    public bool CanViewCurrentEventLeaderboard => CurrentEvent.ShowsLeaderboard;

    public bool CanViewResultEvent => LifecycleStage switch
    {
        Settled => true,
        Ended => CurrentEvent!.runs_played_count > 0,
        _ => HasAccessibleSettledResultEvent,
    };

    public bool HasResultEvent => CanViewResultEvent
        && (CurrentEvent is { has_result_event: true } || LifecycleStage is Ended or Settled
            || HasAccessibleSettledResultEvent);

    internal BinderTraits Traits { get; }
    internal BinderPage Page { get; }
    internal LeaderboardSheet Leaderboard { get; }
    internal LudoMivelBackendClient? Client { get => field.OrNull(); private protected set; }
    internal bool IsPanelUnavailable => this == null || !Node.IsActive;
    internal CupPanelController? Controller => this == null ? null : Get<CupPanelController>();

    internal abstract ContestActionService? Actions { get; }
    protected abstract ContestEventService? Events { get; }

    /// <summary>The last one that had an id.</summary>
    protected abstract LocalCupEventDto? LastAppliedEvent { get; set; }

    protected string Tag => $"[{Kind.Panel}]";

    public void AutoWire()
    {
        LudoMivelHomeSystem.EnsureBackendBridgeInScene();
        Client ??= LudoMivelBackendClient.Instance ?? Find.First<LudoMivelBackendClient>(inactive: true);
        WireServices();
        if (Client is null) return;
        Events?.SetClient(Client);
        Actions?.SetClient(Client);
    }

    public void SetBakedSceneMode(bool baked) => (IsBaked, refreshOnEnable) = (baked, refreshOnEnable && !baked);

    public void PublishChanged() => DataChanged?.Invoke();

    public void ApplyInfo()
    {
        FillInfo();
        Controller?.RefreshInfoTab();
    }

    internal void Note(string line)
    {
        if (LogBinding) Log.Info($"{Tag} {line}");
    }

    protected abstract void WireServices();

    protected abstract void FillInfo();

    protected abstract void EnsureScrollGridVisible();

    protected abstract void ApplyLoadingState();

    /// <param name="action">The reply that has led to this refresh.</param>
    protected abstract void Apply(LocalCupEventDto contest, LocalCupActionResultDto? action = null);

    protected void RestartCountdown(LocalCupEventDto contest) => countdown.Restart(contest);

    /// <summary>True when the record only says why there is no event; the panel is then emptied.</summary>
    protected bool TryApplyUnavailableState(LocalCupEventDto contest, Action writeOwnTexts)
    {
        if (!contest.IsBackendUnavailable) return false;
        CurrentEvent = null;
        countdown.AwaitNext();
        ContestCard.ShowUnavailable(Page);
        writeOwnTexts();
        ShowOnMainButton("Unavailable", enabled: false);
        Leaderboard.RenderLeaderboardEmpty("Leaderboard unavailable.");
        FinishPresentation();
        return true;
    }

    protected void FinishPresentation()
    {
        PublishChanged();
        ScheduleDeferredScrollGridRepair();
        CompleteSceneRefreshCallbacks();
    }

    protected override void OnWake() => AutoWire();

    protected override void OnEnable()
    {
        AutoWire();
        if (IsBaked) return;
        PrepareHomePanel();
        ApplyLoadingState();
        if (refreshOnEnable) Refresh();
    }

    protected override void OnDisable() => InvalidateAsyncCallbacks();

    protected override void OnDestroy() => Leaderboard.Release();

    void PrepareHomePanel()
    {
        if (IsBaked) return;
        Leaderboard.PrepareRows();
        ScheduleDeferredScrollGridRepair();
    }

    // Home's layout passes move the grid after the binder has written, so it is brought back a frame later too.
    void ScheduleDeferredScrollGridRepair()
    {
        if (IsBaked) return;
        EnsureScrollGridVisible();
        if (IsActiveAndEnabled && gridRepair is not { Done: false }) gridRepair = Run(DeferredScrollGridRepair());
    }

    IEnumerator DeferredScrollGridRepair()
    {
        yield return null;
        Leaderboard.PrepareRows();
        EnsureScrollGridVisible();
    }
}
