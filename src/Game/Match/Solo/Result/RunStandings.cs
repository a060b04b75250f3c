namespace LudoMivel.Game;

/// <summary>Asks, after a run, where its player stands and who leads. The result does without what fails.</summary>
sealed class RunStandings(SoloContest contest, SoloRunRecord record)
{
    const float Patience = 20;

    public SoloResultSummary? Summary { get; private set; }
    public SoloLeaderboardResponse Leaderboard { get; private set; } = SoloLeaderboardResponse.None;

    /// <summary>0 while it is not known.</summary>
    public int Rank { get; private set; }

    public IEnumerator Fetch()
    {
        if (AuthService.GetAuthToken() == "" || record.Run.EventId < 1) yield break;
        var own = DirectPost.Get($"{record.MyResultUrl}?event_id={record.Run.EventId}", Patience);
        var top = DirectPost.Get($"{record.LeaderboardUrl}?event_id={record.Run.EventId}&limit=3", Patience);
        yield return own;
        if (own.Success) TakePersonalResult(own.Text);
        yield return top;
        if (top.Success) Leaderboard = SoloLeaderboardResponse.Parse(top.Text);
    }

    void TakePersonalResult(string body)
    {
        Summary = contest.IsLocalCup
            ? Json.Read<LocalCupGetMyResultResponse>(body)?.summary
            : Json.Read<GlobalCombatGetMyResultResponse>(body)?.summary;
        Rank = LudoMivelTournamentRankContract.ResolvePersonalRank(body, eventEnded: false);
        Log.Info($"[ResultTournamentRank] type={contest.Mode} event={record.Run.EventId} rank={Rank}");
        if (Rank > 0) LudoMivelAAAResultPanelPresenter.TryUpdateTournamentRank(Rank);
        if (contest.IsLocalCup && Summary is { } known
            && (known.attempts_used > 0 || known.max_attempts > 0 || known.attempts_remaining > 0
                || !known.attempts_label.IsBlank()))
            LocalCupSessionData.SaveAttemptState(
                new(known.attempts_used, known.max_attempts, known.attempts_remaining, known.attempts_label));
    }

    sealed record LocalCupGetMyResultResponse(LocalCupResultSummary? summary);

    sealed record GlobalCombatGetMyResultResponse(GlobalCombatResultSummary? summary);
}
