using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game;

/// <summary>The Live, Upcoming and Result tabs of a contest's panel, and the preview of its next event.</summary>
public abstract partial class CupEventTabs(CupKind kind) : CupComponent(kind)
{
    readonly TextCover cover = new();
    readonly Dictionary<Graphic, Color> liveColors = [];
    (Color Face, Color Label)[]? tabColors;
    double nextClockUpdate;
    bool isPreviewing, isHeld, hasHeard;
    bool? liveInteractable;

    /// <summary>Our own look at an event that stands where it did brings nothing new.</summary>
    (string? Event, LudoMivelTournamentLifecycleStage Stage) followed;

    public bool IsShowingUpcomingPreview => IsActiveAndEnabled && isPreviewing;

    /// <summary>The current event while it has not begun, else the one that follows it.</summary>
    public LocalCupEventDto? Upcoming => Stage == LudoMivelTournamentLifecycleStage.Upcoming
        ? Binder?.CurrentEvent
        : Binder?.UpcomingEvent is { } next && !next.event_id.IsBlank() ? next : null;

    protected LudoMivelTournamentLifecycleStage Stage => Binder?.LifecycleStage ?? None;

    protected bool IsUpcomingStage => Stage == LudoMivelTournamentLifecycleStage.Upcoming;

    protected bool HasEvent => !(Binder?.CurrentEvent?.event_id).IsBlank();

    protected Button? MainButton => field = field.OrNull() ?? Part<Button>("MainButton");

    /// <summary>Whether the preview stays when new data comes for the current event.</summary>
    protected abstract bool KeepsPreview { get; }

    protected abstract string NoUpcoming { get; }

    protected abstract (string Part, Color Color)[] PreviewColors { get; }

    public void HandleLiveTab()
    {
        if (!HasEvent) ShowToast($"No {Kind.Name} event is available.");
        else if (Stage is not (Live or Ended or Settled)) ShowToast($"No current {Kind.Name} event is available.");
        else
        {
            ChooseView(upcoming: false);
            OnLiveChosen();
        }
    }

    public void HandleUpcomingTab()
    {
        if (Binder is { HasUpcomingEvent: true }) ChooseView(upcoming: true);
        else
        {
            RefreshTabs();
            ShowToast(NoUpcoming);
        }
    }

    public void HandleResultsTab()
    {
        if (Binder is not { } binder) ShowToast($"{Kind.Name} result is unavailable.");
        else if (Stage is Ended or Settled && HasEvent) Kind.OpenContestCentre("leaderboard");
        else if (binder.HasResultEvent)
            Kind.OpenContestCentre("leaderboard", binder.SettledResultEvent?.event_id);
        else ShowToast($"No {Kind.Name} ranking result is available.");
    }

    /// <summary>The preview's texts by the parts that show them.</summary>
    protected abstract IEnumerable<(string Part, string Text)> Preview(
        LocalCupEventDto? next, bool isPublished, bool isJoinable);

    protected abstract string FormatRemaining(TimeSpan left);

    protected virtual void OnLiveChosen() { }

    protected virtual void BindButtons()
    {
        Bind(HandleLiveTab, "EventTabLive");
        Bind(HandleUpcomingTab, "EventTabUpcoming");
        Bind(HandleResultsTab, "EventTabEnded");
        Bind(OpenPrizeTiers, "V5PrizeTiersButton");
        Bind(OpenLeaderboard, "V5LeaderboardButton");
        Bind(OpenRules, "V5RulesButton");
        Bind(CloseInformationPanels, "PrizeTiersPanelCloseButton", "LeaderboardPanelCloseButton",
            "RulesPanelCloseButton");
    }

    protected override void OnWake()
    {
        tabColors = [ColorsOf(Part("EventTabEnded") ?? Part("EventTabUpcoming")), ColorsOf(Part("EventTabLive"))];
        CloseInformationPanelsInstant();
        BindButtons();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        isPreviewing = IsUpcomingStage;
        RefreshTabs();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StandaloneEventSystem?.Active = false;
        CloseInformationPanelsInstant();
    }

    protected override void OnDataChanged()
    {
        hasHeard |= Binder is { IsLoading: false };
        // An event that was watched until it began is live now; only a look ahead at the next one stays.
        var (before, now) = (followed, (Binder?.CurrentEvent?.event_id, Stage));
        followed = now;
        ShowView(IsUpcomingStage || (isHeld && (KeepsPreview || now == before) && Binder!.HasUpcomingEvent));
        if (Binder is { IsLoading: true }) cover.ForgetBeneath();
    }

    protected override void OnLateUpdate()
    {
        AuditInput();
        if (!isPreviewing || !Node.IsShown) return;
        if (App.Clock.UnscaledTime >= nextClockUpdate) ApplyUpcomingClock();
        if (!isHeld) return;

        // The binder's countdown and balance checks go on for the current event, which must not be bought from here.
        cover.Hold();
        if (MainButton is { Interactable: true } button) (liveInteractable, button.Interactable) = (true, false);
    }

    static (Color Face, Color Label) ColorsOf(Node? tab) =>
        (tab?.Get<Picture>()?.Color ?? Color.Clear, tab?.GetBelow<Label>(inactive: true)?.Color ?? Color.White);

    void ChooseView(bool upcoming)
    {
        CloseInformationPanelsInstant();
        SelectSlot(upcoming);
        Get<CupPanelController>()?.MainScroll?.VerticalPosition = 1;
    }

    void SelectSlot(bool upcoming)
    {
        ShowView(upcoming);

        // An event that has not begun is the current one, and only that can be joined.
        if (upcoming && !IsUpcomingStage) Binder?.SelectUpcomingLobbySlot();
        else Binder?.SelectCurrentLobbySlot();
        ShowView(upcoming);
    }

    void ShowView(bool upcoming)
    {
        isPreviewing = upcoming;
        if (upcoming) ApplyUpcomingMainView();
        else RestoreLiveMainView();
        RefreshTabs();

        // It would read the count of places as attempts.
        Part("ProgressBox")?.Active = !upcoming;
        Get<CupEventBlock>()?.RefreshPresentation();
    }

    void ApplyUpcomingMainView()
    {
        var next = Upcoming;
        var isPublished = (next?.status).Word().Contains("upcoming") && !next!.event_id.IsBlank();
        isHeld = !IsUpcomingStage;
        foreach (var (part, text) in Preview(next, isPublished, IsUpcomingStage))
            cover.Lay((Part(part) ?? Node.MaybeBelow(part))?.Get<Label>(), text);
        foreach (var (part, color) in PreviewColors)
        {
            if (Part<Graphic>(part) is not { } graphic) continue;
            liveColors.TryAdd(graphic, graphic.Color);
            graphic.Color = color;
        }
        if (isHeld) liveInteractable ??= MainButton?.Interactable;
        MainButton?.Interactable = isPublished && IsUpcomingStage && !next!.user_joined
            && Binder is { IsLoading: false };
        ApplyUpcomingClock();
    }

    void RestoreLiveMainView()
    {
        cover.Lift();
        foreach (var (graphic, color) in liveColors) graphic.Color = color;
        liveColors.Clear();
        if (liveInteractable is { } was && Binder is not { IsLoading: true })
            MainButton?.Interactable = was && HasEvent;
        (liveInteractable, isHeld) = (null, false);
    }

    void ApplyUpcomingClock()
    {
        var next = Upcoming;
        var left = (next?.status).Word().Contains("upcoming")
            ? CupTexts.Parse(next!.starts_at) - App.Clock.UtcNow
            : null;
        var hasBegun = left <= TimeSpan.Zero;
        var wasDue = App.Clock.UnscaledTime >= nextClockUpdate;
        if (wasDue) nextClockUpdate = App.Clock.UnscaledTime + (hasBegun ? 10 : 1);
        cover.Lay(Part<Label>("TimerText"),
            left is null ? CupTexts.Missing : hasBegun ? "Starting" : FormatRemaining(left.Value));
        if (hasBegun && wasDue && Binder is { IsLoading: false } binder) binder.Refresh();
    }

    void RefreshTabs()
    {
        if (informationView == View.Leaderboard && !CanViewSelectedLeaderboard) CloseInformationPanelsInstant();
        var hasNext = Binder is { HasUpcomingEvent: true };
        var isAnyShown =
            ShowTab("Live", Stage is Ended or Settled ? $"{Stage}" : "Live", Stage is Live or Ended or Settled,
                !isPreviewing)
            | ShowTab("Upcoming", "Upcoming", hasNext, hasNext && isPreviewing)
            | ShowTab("Ended", "Result", Binder is { CanViewResultEvent: true }, chosen: false);

        // It keeps its place while the first event loads, so that the page does not jump.
        Part("EventSwitcher")?.Active = isAnyShown || !hasHeard;
        Offer(Part("V5LeaderboardButton"), CanViewSelectedLeaderboard);
    }

    bool ShowTab(string name, string text, bool available, bool chosen)
    {
        if (Part("EventTab" + name) is not { } tab) return false;
        Offer(tab, available);
        var label = tab.GetBelow<Label>(inactive: true);
        label?.Text = text;
        if (tab.Get<ICupTab>() is { } painter) painter.SetActiveState(chosen);
        else if (tabColors?[chosen ? 1 : 0] is var (face, ink))
        {
            PanelTools.Recolor(tab, face);
            label?.Color = ink;
        }
        return available;
    }

    static void Offer(Node? button, bool available)
    {
        button?.Active = available;
        button?.Get<Button>()?.Interactable = available;
    }
}
