namespace LudoMivel.Game.Tests;

/// <summary>Matchmaking replies as the backend writes them.</summary>
static class Replies
{
    /// <summary>A complete paid match; the local player, user 11 with the player id "p1", sits on seat 1.</summary>
    public static MatchmakingResponse Paid(int seats = 2) => MatchmakingResponse.Read($$"""
        {"success": true, "state": "ready", "data": {
            "match_id": "900", "match_ref": "R-900", "fusion_session_name": "room-900", "shared_mode": true,
            "mode": "{{(seats == 2 ? "duel" : "arena")}}", "max_players": {{seats}}, "turn_time_seconds": 15,
            "match_time_seconds": 240, "local_user_id": "11", "local_player_id": "p1", "local_seat_no": 1,
            "players": [{{string.Join(',', Enumerable.Range(1, seats).Select(seat => $$"""
                {"user_id": "1{{seat}}", "player_id": "p{{seat}}", "seat_no": {{seat}}, "join_status": "Joined",
                 "is_local": {{(seat == 1 ? "true" : "false")}} }
                """))}}] } }
        """)!;

    /// <summary>A free match whose players sit on these seats, with these hints.</summary>
    public static MatchmakingResponse Free(params (int Seat, int Hint)[] players) => new()
    {
        success = true,
        state = "ready",
        data = new()
        {
            match_id = "7", mode = "practice_duel", local_user_id = "11",
            players = [.. players.Select((player, at) => new MatchmakingPlayerData
            {
                user_id = $"1{at + 1}", seat_no = player.Seat, seat_hint = player.Hint,
            })],
        },
    };
}
