using Stored = LudoMivel.Game.LocalCupSessionData;

namespace LudoMivel.Game;

/// <summary>A run of the country's cup.</summary>
sealed class LocalCupContest : SoloContest
{
    public override string Mode => SoloRun.LocalCup;
    public override string Name => Stored.ModeDisplayName;
    public override bool HasRun => Stored.HasData;
    public override string Status => Stored.Status;
    public override int MovesAllowed => Stored.AllowedMoves;
    public override SoloResumeMarker Marker => LocalCupResumeState.Marker;
    public override float SubmitPatience => 12;

    public override SoloRunRecord Read() => new(new(Mode, Stored.EventId, Stored.EntryId, Stored.RunId),
        Stored.RunToken, Stored.Title, Stored.EntryNo, Stored.CurrentScore, Stored.BestScore, Stored.SubmitScoreUrl,
        Stored.GetMyResultUrl, Stored.GetLeaderboardUrl, Stored.ReturnSceneName, Stored.AttemptsUsed,
        Stored.MaxAttempts)
    {
        AttemptsLabel = Stored.AttemptsLabel,
    };

    public override void ApplyConfirmedProgress(int move, int score) =>
        Stored.ApplyConfirmedCheckpointProgress(move, score);

    public override void MarkFinished() => Stored.MarkFinished();
    public override void StoreBestScore(long score) => Stored.SetBestScore(score);
    public override void Clear() => LudoMivelLocalCupRunState.Clear();

    public override void MarkSoloSubmitted(long score)
    {
        Stored.MarkSubmitted(score);
        Stored.ClearPendingSubmissionIdentity();
    }

    public override void PrepareLanding(bool onLeaderboard, long score)
    {
        Stored.SetOpenLeaderboardOnReturn(onLeaderboard);
        if (!onLeaderboard) Clear();
        else
            LudoMivelLocalCupRunState.SaveReturnLeaderboardContext(
                LudoMivelLocalCupRunState.EventId.Or(Stored.EventRef), (int)Math.Min(score, int.MaxValue));
    }

    public override string SubmitJson(FinishedRun run) => Json.Write(new LocalCupSubmitPayload(run.EventId,
        run.EntryId, run.RunId, run.Token, run.Score, MovesUsed(run), BreakdownJson(run)));

    public override IEnumerable<(string, object)> SubmitForm(FinishedRun run) =>
    [
        ("event_id", run.EventId), ("local_cup_event_id", run.EventId), ("cup_event_id", run.EventId),
        ("entry_id", run.EntryId), ("local_cup_entry_id", run.EntryId),
        ("run_id", run.RunId), ("local_cup_run_id", run.RunId),
        ("run_token", run.Token.Or($"{run.RunId}")), ("local_cup_run_token", run.Token.Or($"{run.RunId}")),
        ("score", run.Score), ("final_score", run.Score), ("moves_made", run.Moves), ("moves_used", MovesUsed(run)),
        ("duration_seconds", run.Seconds), ("reason", "completed"), ("completed", 1),
        ("score_breakdown_json", BreakdownJson(run)), ("country_code", RunPost.Country),
    ];

    public override string BuildSubmitFailedMessage(SubmitAttemptResult attempt) =>
        "Score submit failed."
        + $"\n\nHTTP {attempt.HttpCode}" + (attempt.Message == "" ? "" : $"\n{attempt.Message}")
        + (attempt.Code == "" ? "" : $"\nCode: {attempt.Code}");

    static int MovesUsed(FinishedRun run) => run.Charged > 0 ? Math.Min(run.Charged, run.Allowed) : run.Allowed;

    static string BreakdownJson(FinishedRun run) =>
        Json.Write(new Breakdown(run.Turns, run.Charged, run.Moves, run.Skips, run.Allowed, run.Seconds, "local_cup"));

    sealed record LocalCupSubmitPayload(int event_id, int entry_id, int run_id, string run_token, long score,
        int moves_used, string score_breakdown_json);

    sealed record Breakdown(int turns_taken, int raw_chargeable_turns, int moves_made, int skips_used,
        int allowed_moves, int duration_seconds, string source);
}
