namespace LudoMivel.Game;

/// <summary>What is known of a match outside its room.</summary>
public interface IMatchFacts
{
    /// <summary>Empty without a match.</summary>
    string MatchId { get; }

    string MatchRef { get; }

    /// <summary>The name of its networked room.</summary>
    string Room { get; }

    /// <summary>"duel" or "arena" in the paid modes.</summary>
    string Mode { get; }

    int MaxPlayers { get; }
    int CountdownSeconds { get; }
    int TurnTimeSeconds { get; }
    int MatchTimeSeconds { get; }

    /// <summary>The backend's seats; empty when it gave none.</summary>
    IReadOnlyList<MatchmakingPlayerData> Players { get; }

    /// <summary>A paid match: the backend settles it and shows its result.</summary>
    bool IsBackendAuthoritative { get; }

    /// <summary>The backend has confirmed that it may start.</summary>
    bool IsLive { get; }

    /// <summary>It ran before this room was made, and may only be restored, never started anew.</summary>
    bool IsResumed { get; }

    /// <summary>The contest run that it is played for; none among players.</summary>
    ISoloContest? Solo { get; }
}
