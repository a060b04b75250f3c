using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game;

/// <summary>Writes an event of Global Combat onto its panel.</summary>
static class CombatCard
{
    public const string Invitation = "Enter a worldwide solo score-run, post your best result and climb the global "
        + "leaderboard before combat closes.";

    const string Untitled = "Global Combat";

    public static void Show(BinderPage page, LocalCupEventDto combat, LudoMivelTournamentLifecycleStage stage)
    {
        page.Write("HeroKickerText TypeLabelText", combat.title.Or(Untitled));
        ShowTitle(page, combat);
        page.Write("SubtitleText", Subtitle(combat));
        page.Write("CountryPillText", "Worldwide");
        ContestCard.ShowStatePill(page, stage);
        ContestCard.ShowFigures(page, combat);
        page.Write("EntryFeeText", combat.Entry);
        page.Write("HeroMetaMoves", $"{ContestCard.Moves(combat)} Moves");
        page.Write("HeroMetaRuns", combat.max_attempts > 0 ? $"{combat.max_attempts} Runs" : "Attempts");
        page.Write("RanLabelText", combat.HasSubmittedRun ? "Run played" : "No run yet");
        ShowStanding(page, combat);
        page.Write("ScheduleText", ContestFormats.Schedule(combat, combat.SaysUpcoming && !combat.IsLiveStatus));
        page.Write("ScheduleSubText", combat.StatusStage switch
        {
            Settled => "Final worldwide ranking · Settlement complete",
            Ended => "Global solo event · Settlement pending",
            _ => ContestCard.SpotsHint(combat, "Global solo event"),
        });
        var (title, line, pill) = Status(combat);
        page.Write("PlayerStatusTitleText",
            combat is { IsResultsAction: true, HasEnded: false } ? "Combat Ended" : title);
        page.Write("PlayerStatusSubText AttemptDescriptionText", line);
        page.Write("AttemptPillText", pill);
    }

    public static void ShowStanding(BinderPage page, LocalCupEventDto combat)
    {
        ContestCard.ShowStanding(page, ContestFormats.BestScore(combat),
            combat.HasPlayed ? ContestFormats.FormatBackendRank(combat).Or("--") : "-");
        page.Write("RanCountText", combat.attempts_label.Or(
            $"{(combat.runs_played_count > 0 ? combat.runs_played_count : combat.attempts_used)}"));
        page.Write("AttemptsRemainingText", FormatAttemptsRemaining(combat));
    }

    public static void ShowLoading(BinderPage page)
    {
        page.Write("TitleText", Untitled);
        page.Write("SubtitleText", "Loading global event...");
        ContestCard.ShowLoading(page, "PrizePoolValueText AllowedMovesText RanCountText");
    }

    public static void ShowUnavailable(BinderPage page, LocalCupEventDto reason)
    {
        ShowTitle(page, reason);
        page.Write("EntryFeeText", CupTexts.Missing);
        page.Write("RanLabelText", "Unavailable");
    }

    static void ShowTitle(BinderPage page, LocalCupEventDto combat)
    {
        page.Write("TitleText", ContestFormats.ShortTitle(combat.title.Or(Untitled)));
        page.First("CupStateTitle")?.Active = false;
        page.First("StateChipRow")?.Active = false;
    }

    static string FormatAttemptsRemaining(LocalCupEventDto combat) =>
        LudoMivelAAAGlobalCombatPanelController.AttemptsLeft(combat) is { } left ? $"{left}" : "-";

    static string Subtitle(LocalCupEventDto combat) => combat switch
    {
        { StatusStage: Settled } =>
            "Global Combat is settled. Review the final worldwide leaderboard and your official result.",
        { StatusStage: Ended } =>
            "Global Combat has ended. Final ranking is available; settlement and payout are pending.",
        { SaysUpcoming: true } => "Reserve your place now for the next worldwide Global Combat score-run.",
        _ => Invitation,
    };

    static (string Title, string Line, string Pill) Status(LocalCupEventDto combat)
    {
        var pill = combat.user_joined || combat.has_unused_entry ? "Eligible" : "Open";
        return combat switch
        {
            { StatusStage: Settled } =>
                ("Combat Settled", "This best score and final rank are settled for the completed combat.", "Settled"),
            { StatusStage: Ended } => ("Combat Ended", ContestCard.SettlementPending, "Ended"),
            { HasNoMoreGlobalAttempts: true } => ("No Attempts Left",
                "All available attempts are used. Your best score remains on the leaderboard.", "No Attempts"),
            { ShouldInviteFriend: true } =>
                ("Earn Another Attempt", "Invite a qualified friend to unlock +1 attempt.", "Invite +1"),
            { HasGlobalReferralAttemptReady: true } => ("Referral Attempt Ready",
                "Your referral bonus is ready. Play Again to improve your best score.", "Referral Attempt"),
            { HasPlayedWithoutPlayableEntry: true } => ("Joined · Pay to Play Again",
                "Only your highest valid worldwide score counts. Play again to improve it.", pill),
            { has_unused_entry: false, user_joined: false, IsCombatPlayAction: false } => ("Not Joined Yet",
                combat.SaysLive
                    ? "The combat is live. Start your first worldwide run."
                    : "Join before Global Combat starts to secure your attempts.", pill),
            _ => (combat.IsLiveStatus ? "Joined · Ready to Play" : "Joined · Waiting",
                combat.SaysLive
                    ? "Only your highest valid worldwide score counts."
                    : "Your full attempt allocation becomes available when Global Combat goes live.", pill),
        };
    }
}
