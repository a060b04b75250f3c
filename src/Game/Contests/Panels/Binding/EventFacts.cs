namespace LudoMivel.Game;

/// <summary>What both binders read off an event record.</summary>
static class EventFacts
{
    extension(LocalCupEventDto? contest)
    {
        public bool HasId => LudoMivelTournamentLifecycleCache.HasValidEvent(contest);
        public bool IsUsableLobbyEvent => contest.HasId && contest!.StatusWord is not ("unavailable" or "error");
        public bool IsSettledFinalPublic => LudoMivelTournamentLifecycleCache.IsSettled(contest);
        public bool ShowsLeaderboard => contest.IsSettledFinalPublic || contest.HasParticipatedInEvent;

        public bool HasParticipatedInEvent => contest is { runs_played_count: > 0 };
        public string Id => (contest?.event_id).Or("");
    }

    extension(LocalCupEventDto contest)
    {
        public string StatusWord => contest.status.Or("upcoming").Word();
        public string ActionWord => contest.primary_action.Word();
        public string Entry => CupTexts.Clean(contest.entry_label);

        /// <summary>By the status alone, whatever the action says.</summary>
        public LudoMivelTournamentLifecycleStage StatusStage =>
            LudoMivelTournamentLifecycleCache.ResolveStatus(contest.StatusWord, null);

        public bool IsBackendUnavailable => !contest.HasId && contest.StatusWord.HoldsAny("unavailable", "error");
        public bool SaysUpcoming => contest.StatusWord.Contains("upcoming");
        public bool SaysLive => contest.StatusWord.Contains("live");
        public bool IsLiveStatus => contest.StatusWord.HoldsAny("live", "active", "open");
        public bool HasEnded => LudoMivelTournamentLifecycleCache.IsEndedOrSettled(contest.StatusWord, null);
        public bool IsResultsAction => contest.ActionWord.Contains("result");
        public bool IsOver => contest.HasEnded || contest.IsResultsAction;
        public bool HasSubmittedRun => contest.runs_played_count > 0 || contest.attempts_used > 0;
        public bool HasPlayed => contest.HasSubmittedRun || contest.best_score > 0;

        public bool IsWaitingState =>
            contest.SaysUpcoming && (contest.user_joined || contest.ActionWord.Contains("joined"));

        public bool HasResolvedEntryFee =>
            contest.Entry.Word() is not ("—" or "-" or "..." or "pending" or "loading" or "loading...");

        /// <summary>An unknown fee or balance blocks nobody: the backend has the last word.</summary>
        public bool CostsMoreThan(decimal? balance) =>
            ContestFormats.DisplayedAmount(contest.entry_label) is > 0 and var fee && balance < fee;

        public void Offer(string action) =>
            (contest.has_player_state, contest.user_joined, contest.has_unused_entry, contest.primary_action) =
            (true, true, action == "play", action);
    }
}
