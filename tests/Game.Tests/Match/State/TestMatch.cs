namespace LudoMivel.Game.Tests;

/// <summary>Matches as the backend makes them.</summary>
static class TestMatch
{
    public const string Room = "match_77";

    /// <summary>The user on seat 1 is 101, and so on.</summary>
    public static string UserOn(int seat) => $"{100 + seat}";

    public static MatchmakingResponseData Reply(
        int seats, int matchSeconds = 60, int turnSeconds = 12, string? mode = null) => new()
        {
            match_id = "77",
            match_ref = "Ref-77",
            fusion_session_name = Room,
            shared_mode = mode == null,
            mode = mode ?? (seats == 2 ? "duel" : "arena"),
            max_players = seats,
            match_time_seconds = matchSeconds,
            turn_time_seconds = turnSeconds,
            players = [.. Enumerable.Range(1, seats).Select(seat => new MatchmakingPlayerData
        {
            user_id = UserOn(seat), player_id = UserOn(seat), display_name = $"Name {seat}", seat_no = seat,
            join_status = "joined",
        })],
        };

    public static RepliedMatch Facts(int seats, int matchSeconds = 60, int turnSeconds = 12) =>
        new(Reply(seats, matchSeconds, turnSeconds)) { IsLive = true };
}
