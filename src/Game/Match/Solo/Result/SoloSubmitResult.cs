namespace LudoMivel.Game;

/// <summary>What an accepted submission says of the run. What it leaves out is what the device knows.</summary>
public sealed record SoloSubmitResult(long Score, long BestScore, bool IsBestScore, int Rank, LocalCupAttempts Attempts)
{
    public static SoloSubmitResult Of(string body, long submitted, long storedBest)
    {
        // A reply that was cut off may end in the middle of a number.
        var whole = Json.Read<Reply>(body);
        var reply = new RunReply(whole is null ? "" : body);
        return new SoloSubmitResult(whole?.result?.score is > 0 and var scored ? scored : submitted,
            reply.Positive("best_score", "personal_best", "best_score_snapshot"),
            JsonScan.Flag(reply.Raw, "is_best_score") is true || JsonScan.Flag(reply.Raw, "new_best") is true,
            LudoMivelTournamentRankContract.ResolveSubmitRank(reply.Raw, eventEnded: false),
            reply.Attempts).NormalizeSubmitResultBestScore(storedBest);
    }

    SoloSubmitResult NormalizeSubmitResultBestScore(long stored)
    {
        var known = BestScore > 0 ? BestScore : stored;
        var isNew = IsBestScore || Score > stored && Score >= BestScore;
        var best = isNew || known < 1 ? Math.Max(known, Score) : known;
        return this with { BestScore = best, IsBestScore = isNew && Score >= best && Score > 0 };
    }

    sealed record Reply(Scored? result);

    sealed record Scored(long score);
}
