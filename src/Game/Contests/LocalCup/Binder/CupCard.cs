using static LudoMivel.Game.CupTexts;
using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game;

/// <summary>Writes an event of the Local Cup onto its panel.</summary>
sealed class CupCard(ContestBinder binder)
{
    /// <summary>A longer name would be too small to read on the pill.</summary>
    const int LongestCountry = 16;

    /// <summary>The scene's own subtitle, which comes back after a failure has stood in its place.</summary>
    string? authoredSubtitle;

    BinderPage Page => binder.Page;

    static string CountryPill => Stored("country_name", "selected_country") is { Length: <= LongestCountry } name
        ? name
        : Stored("SELECTED_COUNTRY_CODE", "selected_country_code", "country_code")?.ToUpperInvariant() ?? "Local";

    /// <summary>Equal for two records that would be written alike.</summary>
    public static string PresentationKey(LocalCupEventDto cup) => string.Join('|',
        cup.event_id, cup.title, cup.sponsor_name, cup.StatusWord, cup.Entry, cup.prize_pool_label, cup.joined_count,
        cup.remaining_count, cup.allowed_moves, cup.best_score, cup.rank, cup.leaderboard_rank, cup.local_rank,
        cup.rank_label, cup.leaderboard_rank_label, cup.local_rank_label, cup.attempts_used, cup.attempts_remaining,
        cup.max_attempts, cup.user_joined, cup.has_unused_entry, cup.entry_limit_reached, cup.primary_action,
        cup.starts_at, cup.ends_at);

    public static string FormatPlayerRank(LocalCupEventDto cup) =>
        ContestFormats.FormatBackendRank(cup).Or(HasTakenPart(cup) ? "--" : "-");

    public void Show(LocalCupEventDto cup)
    {
        ShowEvent(cup, binder.LifecycleStage);
        ContestCard.ShowStanding(Page, ContestFormats.BestScore(cup), FormatPlayerRank(cup));
        var (title, line) = Status(cup);
        ShowStatus(title, line, cup.HasEnded ? $"{cup.StatusStage}" : cup.user_joined ? "Joined" : "Open");
        Page.Write("LeaderboardNavTitle", cup.IsOver ? "Final rankings" : "Leaderboard");
        Page.Write("LeaderboardNavSubtitle",
            cup.IsOver ? "View finalized country cup rankings" : "Best valid score per unique participant");
    }

    public void ShowPreview(LocalCupEventDto next)
    {
        ShowEvent(next, next.StatusStage);
        ContestCard.ShowStanding(Page, Missing, Missing);
        ShowAttempts("0", next.max_attempts > 0 ? $"{next.max_attempts} of {next.max_attempts}" : Missing);
        ShowStatus("UPCOMING EVENT", ScheduleHint(next), "Not started");
    }

    public void ApplyAttemptsPresentation(LocalCupEventDto cup)
    {
        ShowAttempts(cup.has_player_state || cup.attempts_used > 0 ? $"{cup.attempts_used}" : "-",
            CupPlayerState.FormatAttemptsRemaining(cup));
        if (Page.First("AttemptsCard") is { Parent: { } row } card)
            (card.Active, card.SiblingIndex) = (true, Math.Min(1, row.ChildCount - 1));
        if (Page.First("AttemptsRemainingText")?.Get<Label>() is { } left) left.Node.Active = left.Enabled = true;
    }

    public void ShowLoading()
    {
        ShowTitle(LocalCupTitle(null));
        ShowSubtitle("Loading country cup event...");
        ContestCard.ShowLoading(Page, "PlayerStatusTitleText PlayerStatusSubText");
    }

    public void ShowUnavailable()
    {
        ShowTitle(LocalCupTitle(null));
        Page.First("SponsorRow")?.Active = false;
        Page.Write("SponsorNameText SponsorTagText SponsorLogoFallbackText", "");
        Page.Write("AttemptPillText", Missing);
    }

    public void KeepAuthoredSubtitle() => authoredSubtitle ??= Page.First("SubtitleText")?.Get<Label>()?.Text;

    static string? Stored(params string[] keys) =>
        keys.Select(key => App.Settings.GetText(key).Trim()).FirstOrDefault(text => text != "");

    static string ScheduleHint(LocalCupEventDto cup) =>
        cup.HasEnded ? "Event ended · Best score wins" : ContestCard.SpotsHint(cup, "Country event");

    static (string Title, string Line) Status(LocalCupEventDto cup)
    {
        const string Ready = "Your entry is ready. Tap Play to start your solo run.";
        var mustRejoin = LudoMivelLocalCupQuitHandler.Instance.ShouldForceRejoin(cup.event_id);
        var button = new CupMainButton(cup, null, mustRejoin, false);
        var howToJoin = cup.SaysLive
            ? "Join the live Cup to unlock your solo run."
            : "Join before the Cup goes live and keep your entry ready.";
        return cup switch
        {
            { StatusStage: Settled } => ("Cup Settled", "Open Settled to view final leaderboard and rewards."),
            { StatusStage: Ended } => ("Cup Ended", ContestCard.SettlementPending),
            { has_player_state: false } =>
                ("Cup unavailable", "Waiting for the server to return your Local Cup player state."),
            // Before the run that was played, or the line would offer what the button beside it does not.
            _ when button.IsMaxEntryReached =>
                ("Entry Limit Reached", "You have used all allowed entries for this cup."),
            _ when button.CanPlayNow => ("Joined · Ready to Play", Ready),
            // A run that was quit at once has left no score.
            { HasSubmittedRun: true } => ("Run Submitted", cup.best_score > 0
                ? "Your best score is on the leaderboard. Play Again requires a new entry."
                : "Pay the entry fee again to start a new run."),
            { user_joined: false, has_unused_entry: false } => ("Not Joined Yet", howToJoin),
            { SaysUpcoming: true } => ("Joined · Waiting",
                cup.user_joined ? "You are joined. Play unlocks when the Cup goes live." : howToJoin),
            _ => ("Joined · Pay to Play Again",
                cup.user_joined ? "Pay the entry fee again to start a new run." : howToJoin),
        };
    }

    void ShowEvent(LocalCupEventDto cup, LudoMivelTournamentLifecycleStage stage)
    {
        var (title, sponsor) = (LocalCupTitle(cup.title), cup.sponsor_name.Or(""));
        ShowTitle(ContestFormats.ShortTitle(title));
        Page.Write("HeroKickerText TypeLabelText", title);
        Page.WriteNamed("Kicker", title.ToUpperInvariant());
        Page.WriteNamed("RideroVarPanelHeaderKicker", "SOLO SCORE-RUN TOURNAMENT");
        ShowSubtitle(sponsor == ""
            ? "Solo score-run tournament. Join the country event, then play your run when the cup is live."
            : $"Solo score-run tournament hosted by {sponsor}.");
        ShowSponsor(sponsor, cup.event_icon_url.Or(cup.sponsor_logo_url.Or("")));
        Page.Write("CountryPillText", CountryPill);
        ContestCard.ShowStatePill(Page, stage);
        ContestCard.ShowFigures(Page, cup);
        Page.Write("HeroMetaMoves", $"{ContestCard.Moves(cup)} Turns");
        Page.Write("HeroMetaRuns", cup.max_attempts > 0 ? $"{cup.max_attempts} Attempts" : "Attempts");
        Page.Write("HeroMetaScore", "Best Score");
        Page.Write("ScheduleText", ContestFormats.Schedule(cup, startFirst: cup.SaysUpcoming && !cup.SaysLive));
        Page.Write("ScheduleSubText", ScheduleHint(cup));
    }

    public void ShowTitle(string title)
    {
        LudoMivelLocalCupSeparateTitleClassicParityV1.ApplyExistingHierarchy(binder.Node, title);
        Page.WriteNamed("RideroVarPanelHeaderTitleText", title);
    }

    void ShowSubtitle(string text)
    {
        if ((binder.IsBaked ? authoredSubtitle : text) is { } shown) Page.Write("SubtitleText", shown);
    }

    void ShowSponsor(string sponsor, string logoUrl)
    {
        Page.First("SponsorRow")?.Active = sponsor != "";
        Page.Write("SponsorNameText", sponsor);
        Page.Write("SponsorTagText", sponsor == "" ? "" : "Sponsored local cup event");
        var glyph = sponsor == "" ? "🏆" : "★";
        var fallback = Page.First("SponsorLogoFallbackText") ?? Page.First("HeroMark")?.MaybeChild("Icon");
        if (Page.First("SponsorLogoImage") is not { } logo) Page.SetText(fallback, logoUrl == "" ? glyph : "");
        else if (logo.Get<Picture>() is { } picture)
        {
            var loader = binder.Node.GetOrAdd<LudoMivelAAARideroVarRemoteImageLoader>();
            loader.Configure(picture, fallback?.Get<Label>());
            loader.Load(logoUrl, glyph);
        }
    }

    void ShowAttempts(string used, string left)
    {
        Page.Write("RanLabelText", "Attempts");
        Page.Write("RanCountText", used);
        // An event that was announced here has counted its players in this place.
        Page.Write("AttemptsCardLabel", "ATTEMPTS LEFT");
        Page.Write("AttemptsRemainingText", left);
    }

    void ShowStatus(string title, string line, string pill)
    {
        Page.Write("PlayerStatusTitleText", title);
        Page.Write("PlayerStatusSubText", line);
        Page.Write("AttemptPillText", pill);
    }
}
