namespace LudoMivel.Game;

/// <summary>A match as the backend's reply tells it, for a computer player beside the app.</summary>
public sealed class RepliedMatch(MatchmakingResponseData reply) : IMatchFacts
{
    public string MatchId => reply.match_id;
    public string MatchRef => reply.match_ref;
    public string Room => reply.fusion_session_name;
    public string Mode => reply.mode;
    public int MaxPlayers => reply.max_players;
    public int CountdownSeconds => reply.countdown_seconds;
    public int TurnTimeSeconds => reply.turn_time_seconds;
    public int MatchTimeSeconds => reply.match_time_seconds;
    public IReadOnlyList<MatchmakingPlayerData> Players => reply.players;
    public bool IsBackendAuthoritative => reply.RequiresAuthoritativePlayerPayload;

    /// <summary>To be set once the backend says so.</summary>
    public bool IsLive { get; set; }

    /// <summary>To be set for a match that loses its room and goes on in a fresh one.</summary>
    public bool IsResumed { get; set; }

    public ISoloContest? Solo => null;
}
