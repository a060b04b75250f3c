namespace LudoMivel.Game;

/// <summary>The event's card under the hero, its schedule drawer, and the rows that lead to further pages.</summary>
public abstract class CupEventBlock(CupKind kind) : CupComponent(kind)
{
    const string Unknown = "Loads from server";

    Routine? deferred;

    /// <summary>For an event that is upcoming, has ended or is running, and the word after a lone count.</summary>
    protected abstract (string Upcoming, string Ended, string Running, string Counted) Words { get; }

    CupEventTabs? Tabs => Get<CupEventTabs>();

    LocalCupEventDto? ShownEvent =>
        Tabs is { IsShowingUpcomingPreview: true } tabs ? tabs.Upcoming : Binder?.CurrentEvent;

    public void RefreshPresentation()
    {
        Part("EventBlock")?.Active = ShownEvent is not null;
        if (ShownEvent is not { } shown) return;
        var (status, (joined, places)) = (shown.status.Word(), CupTexts.Capacity(shown));
        Write("EventTitleText", TitleOf(shown));
        Write("EventDescriptionText",
            // Only the current event can be joined early.
            status.Contains("upcoming") && shown == Binder?.CurrentEvent ? Words.Upcoming
            : shown.HasEnded ? Words.Ended
            : Words.Running);
        Write("EventSeasonText", shown.status.Or("Current Event").ToUpperInvariant());
        Write("FirstPrizeText",
            (shown.prize_tiers?.FirstOrDefault()?.amount_label).Or(CupTexts.Clean(shown.prize_pool_label)));
        Write("CapacityText", $"{Grouped(joined)} {(places < 1 ? Words.Counted : "/ " + Grouped(places))}");
        Part("ParticipantProgressFill")?.Box.AnchorMax = new(places < 1 ? 0 : (float)joined / places, 1);
        ApplyScheduleCopy();
        var hasBegun = Tabs?.IsShowingUpcomingPreview != true;
        Part("V5EventLeaderboardButton")?.Active = hasBegun;
        if (hasBegun) Present(shown);
    }

    public void OpenSchedule()
    {
        if (Part("V5ScheduleDrawer") is not { } drawer) return;
        ApplyScheduleCopy();
        drawer.Active = true;
        drawer.MoveLast();
    }

    public void CloseSchedule() => Part("V5ScheduleDrawer")?.Active = false;

    public bool TryCloseSchedule()
    {
        var wasOpen = Part("V5ScheduleDrawer") is { Active: true };
        CloseSchedule();
        return wasOpen;
    }

    protected abstract string TitleOf(LocalCupEventDto contest);

    /// <summary>Writes what belongs to the current event alone.</summary>
    protected abstract void Present(LocalCupEventDto contest);

    protected override void OnWake()
    {
        BindHeader(() => Binder?.Refresh(), "Refresh");
        Bind(() => Kind.OpenContestCentre("leaderboard"), "V5EventLeaderboardButton", "V5LeaderboardButton");
        Bind(() => Kind.OpenContestCentre("tiers"), "V5PrizeTiersButton");
        Bind(OpenRules, "V5RulesButton");
        Bind(Kind.OpenHistory, "V5RunsButton");
        Bind(OpenSchedule, "EventSeasonPill");
        Bind(CloseSchedule, "V5ScheduleCloseButton", "V5ScheduleBackdropButton");
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        OnDataChanged();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Stop(deferred);
        CloseSchedule();
    }

    protected override void OnDataChanged()
    {
        RefreshPresentation();
        Stop(deferred);
        if (IsActiveAndEnabled) deferred = Run(PresentAgain());
    }

    // French devices group digits by a narrow space, which not every font has.
    static string Grouped(int count) => $"{count:N0}".Replace('\u202F', '\u00A0');

    // The binder goes on writing after it has told of a change.
    IEnumerator PresentAgain()
    {
        yield return Frames.Pass(2);
        RefreshPresentation();
    }

    void OpenRules()
    {
        if (Get<CupPanelController>() is { } panel) panel.OpenRulesFromNav();
        else LudoMivelHomePanelRouter.OpenSatelliteIfPresent(Kind["RulesPanel"]);
    }

    void ApplyScheduleCopy()
    {
        SetRow("Registration", "Open while event is available");
        SetRow("Eventstarts", CupTexts.Stamp(ShownEvent?.starts_at, "MMM d · HH:mm", Unknown));
        SetRow("Eventends", CupTexts.Stamp(ShownEvent?.ends_at, "MMM d · HH:mm", Unknown));

        void SetRow(string row, string value) =>
            Part("ScheduleRow_" + row)?.MaybeChild("Value")?.Get<Label>()?.Text = value;
    }
}
