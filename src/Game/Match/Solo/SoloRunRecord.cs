namespace LudoMivel.Game;

/// <summary>What either contest has stored of its run.</summary>
sealed record SoloRunRecord(SoloRun Run, string Token, string Title, int EntryNo, long CurrentScore, long BestScore,
    string SubmitUrl, string MyResultUrl, string LeaderboardUrl, string ReturnScene, int AttemptsUsed, int MaxAttempts)
{
    public string AttemptsLabel { get; init; } = "";
    public string EventStatus { get; init; } = "";
    public string PrizePool { get; init; } = "";
    public string CurrencyCode { get; init; } = "";
    public int Rank { get; init; }
}
