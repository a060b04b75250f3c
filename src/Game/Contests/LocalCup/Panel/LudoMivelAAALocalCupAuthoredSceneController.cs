namespace LudoMivel.Game;

/// <summary>The Local Cup's event tabs, which also have the last word on its main button.</summary>
[Single]
public sealed class LudoMivelAAALocalCupAuthoredSceneController() : CupEventTabs(CupKind.LocalCup)
{
    Routine? rebinding;

    protected override bool KeepsPreview => true;

    protected override string NoUpcoming => "No upcoming Local Cup is available.";

    protected override (string Part, Color Color)[] PreviewColors =>
        [("StatePill", Color.Hex("#FFD400").WithAlpha(0.11f))];

    protected override bool CanViewSelectedLeaderboard =>
        IsShowingUpcomingPreview
            ? Binder?.UpcomingEvent is { runs_played_count: > 0 }
            : base.CanViewSelectedLeaderboard;

    public void HandleMainAction()
    {
        if (IsUpcomingStage && !HasEvent) ShowToast("Upcoming Local Cup registration is not open yet.");
        else if (!IsUpcomingStage && IsShowingUpcomingPreview)
            ShowToast("Upcoming Local Cup is not open for entry yet.");
        else if (Stage is LudoMivelTournamentLifecycleStage.Ended or LudoMivelTournamentLifecycleStage.Settled)
            Kind.OpenContestCentre("leaderboard");
        else Binder?.HandlePrimaryAction();
    }

    protected override IEnumerable<(string Part, string Text)> Preview(
        LocalCupEventDto? next, bool isPublished, bool isJoinable)
    {
        var (title, pool) = (CupTexts.LocalCupTitle(next?.title), CupTexts.Clean(next?.prize_pool_label));
        var (entry, hasJoined) = (CupTexts.Clean(next?.entry_label), next is { user_joined: true });
        var start = CupTexts.Stamp(next?.starts_at, "MMM d · h:mm tt", "Schedule pending");
        var (joined, places) = CupTexts.Capacity(next);
        return
        [
            ("StatePillText", isPublished ? "UPCOMING CUP" : "SCHEDULE PENDING"),
            ("TitleText", title), ("RideroVarPanelHeaderTitleText", title),
            ("PrizePoolValueText", pool), ("PoolText", pool), ("EntryText", entry),
            ("JoinedText", CupTexts.Count(joined)),
            ("TimerLabelText", isPublished ? "STARTS" : "STATUS"), ("ScheduleText", start),
            ("BestScoreText", CupTexts.Missing), ("RankText", CupTexts.Missing),
            ("AttemptsRemainingText", places > 0 ? $"{CupTexts.Count(joined)} / {CupTexts.Count(places)}" : "-"),
            ("AttemptsCardLabel", "PARTICIPANTS"),
            ("AttemptDescriptionText", isPublished
                ? "Join before the event starts. Only your highest valid score will count."
                : "The schedule will appear here as soon as the Local Cup is published."),
            ("AttemptPillText", !isPublished ? "Pending" : hasJoined ? "Joined" : "Open"),
            ("LeaderboardNavTitle", "Upcoming entries"),
            ("LeaderboardNavSubtitle", "Registered players will appear when the event opens"),
            ("MainButtonText", !isPublished ? "Schedule Pending"
                : !isJoinable ? "Opens Soon" : hasJoined ? "Joined" : "Join Upcoming Cup"),
            ("MainButtonSubText", !isPublished ? "No upcoming Local Cup has been published"
                : hasJoined ? "Your place is reserved" : $"Entry {entry} · Starts {start}"),
            ("MainButtonIcon", isPublished ? "+" : CupTexts.Missing),
        ];
    }

    protected override string FormatRemaining(TimeSpan left) => left switch
    {
        { Days: > 0 } => $"{left.Days}d {left.Hours}h",
        { Hours: > 0 } => $"{left.Hours}h {left.Minutes}m",
        { Minutes: > 0 } => $"{left.Minutes}m {left.Seconds}s",
        _ => $"{left.Seconds}s",
    };

    protected override void BindButtons()
    {
        base.BindButtons();
        Bind(HandleMainAction, MainButton);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        RebindSoon();
    }

    protected override void OnDataChanged()
    {
        base.OnDataChanged();
        RebindSoon();
    }

    // The binder adds its own handlers with every presentation; with both, one tap would act twice.
    void RebindSoon()
    {
        Stop(rebinding);
        if (IsActiveAndEnabled) rebinding = Run(Rebind());

        IEnumerator Rebind()
        {
            yield return null;
            BindButtons();
        }
    }
}
