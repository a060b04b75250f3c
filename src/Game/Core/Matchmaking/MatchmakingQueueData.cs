/*
 * Carries what a reply tells of an open queue; MatchmakingResponse takes seconds_left from here
 * before any other clock, raising a negative one to 0.
 */
namespace LudoMivel.Game;

/// <summary>The player's place in a queue.</summary>
public sealed class MatchmakingQueueData
{
    public string status = "", created_at = "", expires_at = "";
    public int queue_timeout_seconds, seconds_left, players_waiting, players_needed, max_players, current_players,
        matched_players;
    public List<MatchmakingPlayerData> players = [], waiting_players = [], queued_players = [], queue_players = [],
        participants = [];
}
