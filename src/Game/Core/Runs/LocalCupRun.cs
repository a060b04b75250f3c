namespace LudoMivel.Game;

/// <summary>A run as the lobby starts it. Blank addresses are the backend's own.</summary>
public sealed record LocalCupRun(int EventId, int RunId, string RunToken, int AllowedMoves)
{
    /// <summary>Below 1: the run id.</summary>
    public int EntryId { get; init; }

    public string Title { get; init; } = "";
    public string SubmitUrl { get; init; } = "";
    public string LeaderboardUrl { get; init; } = "";
    public string GameplayScene { get; init; } = "";
    public long BestScore { get; init; }
    public LocalCupAttempts? Attempts { get; init; }
}
