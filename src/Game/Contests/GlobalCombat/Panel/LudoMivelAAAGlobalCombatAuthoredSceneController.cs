namespace LudoMivel.Game;

/// <summary>Global Combat's event tabs.</summary>
[Single]
public sealed class LudoMivelAAAGlobalCombatAuthoredSceneController() : CupEventTabs(CupKind.GlobalCombat)
{
    const string WhenLive = "Your full attempt allocation becomes available when Global Combat goes live.";

    static readonly Color Cyan = Color.Hex("#62C6F2");

    protected override bool KeepsPreview => false;

    protected override string NoUpcoming => "No upcoming Global Combat event is available.";

    protected override (string Part, Color Color)[] PreviewColors =>
        [("StatePill", Cyan.WithAlpha(0.1f)), ("StatePillText", Color.Hex("#9ED8F5")), ("TitleText", Cyan)];

    protected override IEnumerable<(string Part, string Text)> Preview(
        LocalCupEventDto? next, bool isPublished, bool isJoinable)
    {
        var shown = next ?? Binder?.CurrentEvent;
        var (description, pill, action, line) = !isPublished
            ? ("The next worldwide event will appear here when it is published by the server.",
                "Pending", "Schedule Pending", "No upcoming combat has been published yet")
            : next!.user_joined ? (WhenLive, "Eligible", "Joined", "Your place is reserved")
            : isJoinable ? ("Join before Global Combat starts to secure your attempts.",
                "Open", "Join Upcoming Combat", EntryAndStart(next))
            : (WhenLive, "Pending", "Opens Soon", EntryAndStart(next));
        (string, string)[] terms = isJoinable ? [] :
            [("PoolText", CupTexts.Clean(next?.prize_pool_label)), ("EntryText", CupTexts.Clean(next?.entry_label))];
        return
        [
            ("StatePillText", "UPCOMING COMBAT"), ("TitleText", (shown?.title).Or("Global Combat")),
            ("SubtitleText", isPublished && !isJoinable
                ? CombatCard.Invitation
                : "Reserve your place now for the next worldwide Global Combat score-run."),
            .. terms,
            ("JoinedText", isPublished && next!.joined_count > 0
                ? CupTexts.Count(next.joined_count)
                : CupTexts.Missing),
            ("TimerLabelText", "Starts"), ("ScheduleText", Start(isPublished ? next : null, "Schedule pending")),
            ("BestScoreText", CupTexts.Missing), ("RankText", "-"),
            ("AttemptsRemainingText",
                shown is not null && LudoMivelAAAGlobalCombatPanelController.AttemptsLeft(shown) is { } left
                    ? $"{left}"
                    : "-"),
            ("AttemptDescriptionText", description), ("PlayerStatusSubText", description), ("AttemptPillText", pill),
            ("MainButtonText", action), ("MainButtonSubText", line),
        ];
    }

    protected override string FormatRemaining(TimeSpan left) =>
        $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";

    protected override void OnLiveChosen() => Binder?.Refresh();

    static string EntryAndStart(LocalCupEventDto next) =>
        $"Entry {CupTexts.Clean(next.entry_label)} · {Start(next, "Start time pending")}";

    static string Start(LocalCupEventDto? contest, string pending) =>
        CupTexts.Stamp(contest?.starts_at, "ddd, MMM d · h:mm tt", pending);
}
