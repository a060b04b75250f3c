namespace LudoMivel.Game;

/// <summary>The app's own match, as the lobby stored it.</summary>
public sealed class StoredMatch : IMatchFacts
{
    public string MatchId => GameplaySessionData.MatchId;
    public string MatchRef => GameplaySessionData.MatchRef.Trim();
    public string Mode => GameplaySessionData.Mode;
    public int MaxPlayers => GameplaySessionData.MaxPlayers;
    public int CountdownSeconds => GameplaySessionData.CountdownSeconds;
    public int TurnTimeSeconds => GameplaySessionData.TurnTimeSeconds;
    public int MatchTimeSeconds => GameplaySessionData.MatchTimeSeconds;
    public IReadOnlyList<MatchmakingPlayerData> Players => GameplaySessionData.Players;
    public bool IsBackendAuthoritative => GameplaySessionData.UsesBackendAuthoritativeClassicEliteContract;
    public bool IsLive => GameplaySessionLauncher.IsBackendLiveConfirmedForCurrentMatch(MatchId);
    public bool IsResumed => LiveMarkers.IsLive(MatchId);
    public ISoloContest? Solo { get; } = new StoredSoloContest();

    public string Room =>
        !GameplaySessionData.NetworkSessionName.IsBlank() ? GameplaySessionData.NetworkSessionName.Trim()
        : !GameplaySessionData.RoomName.IsBlank() ? GameplaySessionData.RoomName.Trim()
        : "match_" + MatchId;
}
