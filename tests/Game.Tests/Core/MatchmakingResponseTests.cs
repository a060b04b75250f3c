namespace LudoMivel.Game.Tests.CoreArea;

public sealed class MatchmakingResponseTests
{
    public static TheoryData<string, Action<MatchmakingResponseData>> Faults => new()
    {
        { "", _ => { } },
        { "", m => m.players[1].join_status = " FINISHED " },
        { "invalid_expected_players_3", m => (m.max_players, m.match_id) = (3, "") },
        { "missing_match_id", m => m.match_id = " " },
        { "missing_fusion_session_name", m => m.fusion_session_name = "" },
        { "invalid_turn_time_seconds_0", m => m.turn_time_seconds = 0 },
        { "invalid_match_time_seconds_-1", m => m.match_time_seconds = -1 },
        { "missing_local_user_id", m => m.local_user_id = "" },
        { "missing_local_player_id", m => m.local_player_id = "" },
        { "invalid_local_seat_0", m => m.local_seat_no = 0 },
        { "players_count_1_expected_2", m => m.players.RemoveAt(1) },
        { "player_1_null", m => m.players[1] = null! },
        { "player_1_missing_user_id", m => m.players[1].user_id = "" },
        { "player_1_missing_player_id", m => m.players[1].player_id = "" },
        { "duplicate_user_id_11", m => m.players[1].user_id = "11" },
        { "duplicate_player_id_p1", m => m.players[1].player_id = " p1" },
        { "player_1_invalid_join_status_Left", m => m.players[1].join_status = " Left" },
        { "player_1_invalid_seat_3", m => m.players[1].seat_no = 3 },
        { "duplicate_seat_1", m => m.players[1].seat_no = 1 },
        { "local_identity_partial_mismatch", m => m.players[0].player_id = "p9" },
        { "player_1_is_local_mismatch", m => m.players[1].is_local = true },
        { "local_seat_mismatch_1_expected_2", m => m.local_seat_no = 2 },
        { "local_player_not_found", m =>
            (m.local_user_id, m.local_player_id, m.players[0].is_local) = ("99", "p9", false) },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_paid_match_is_refused_for_its_first_fault(string reason, Action<MatchmakingResponseData> fault)
    {
        var reply = Replies.Paid();
        fault(reply.data!);
        Assert.Equal(reason, reply.data!.GetAuthoritativePayloadFailureReason());
        Assert.Equal(reason == "", reply.IsReady && reply.IsLaunchReady);
        reply.data.shared_mode = false;
        Assert.Equal("", reply.data.GetAuthoritativePayloadFailureReason());
    }

    [Fact]
    public void Only_older_payloads_have_their_gaps_filled()
    {
        var old = new MatchmakingResponse
        {
            success = true, state = "ready",
            match = new() { match_id = " 5 ", room_code = "XY" }
        };
        Assert.True(old.IsLaunchReady);
        Assert.Equal(("XY", "XY", "match_5"), (old.data!.room_name, old.data.match_code, old.data.fusion_session_name));

        var paid = Replies.Paid();
        paid.data!.room_code = "XY";
        paid.NormalizeLegacyPayload();
        Assert.Equal("", paid.data.room_name);
    }

    [Theory]
    [InlineData("ready", "", "", false, true)]
    [InlineData("matched", "", "", false, false)]
    [InlineData("matched", "ready", "", false, true)]
    [InlineData("matched", "", "Roll", false, true)]
    [InlineData("countdown", "", "", false, false)]
    [InlineData("countdown", "", "", true, true)]
    [InlineData("waiting", "", "countdown", true, true)]
    [InlineData("waiting", "", "", true, false)]
    public void The_board_opens_for_a_match_under_way(
        string state, string status, string preparation, bool allReady, bool opens)
    {
        var reply = Replies.Paid();
        reply.state = state;
        reply.data!.match_status = status;
        reply.data.preparation = new() { state = preparation, all_players_ready = allReady };
        Assert.Equal(opens, reply.IsLaunchReady);
        reply.success = false;
        Assert.False(reply.IsLaunchReady || reply.IsReady);
    }

    [Theory]
    [InlineData("""{"code": " match_refunded "}""", "cancelled")]
    [InlineData("""{"data": {"match_status": "Abandoned"}}""", "cancelled")]
    [InlineData("""{"settlement_status": "refunded"}""", "cancelled")]
    [InlineData("""{"state": "rejected"}""", "failed")]
    [InlineData("""{"match": {"match_status": "error"}}""", "failed")]
    [InlineData("""{"next_action": "Return_Home"}""", "home")]
    [InlineData("""{"lifecycle_state": "live_blocked"}""", "home")]
    [InlineData("""{"lifecycle_state": "prestart_countdown"}""", "prestart")]
    [InlineData("""{"lifecycle_state": "prestart_countdown", "data": {"already_started": true}}""", "started")]
    [InlineData("""{"lifecycle_state": "live", "match_status": "live"}""", "started live")]
    [InlineData("""{"lifecycle_state": "live", "match_status": "live", "reconnectable": true}""",
        "started live reconnect")]
    [InlineData("""{"lifecycle_state": "live", "started": true, "reconnectable": true, "terminal": true}""",
        "started live")]
    [InlineData("""{"data": {"preparation": {"state": "move"}}}""", "live")]
    [InlineData("""{"success": true, "state": "matched", "data": {"match_id": 5}}""", "live")]
    [InlineData("""
        {"success": true, "state": "matched", "data": {"match_id": 5, "preparation": {"state": "waiting_ready"}}}
        """, "")]
    public void Words_of_the_backend_are_understood(string body, string meaning)
    {
        var reply = MatchmakingResponse.Read(body)!;
        (string Name, bool Holds)[] tests =
        [
            ("cancelled", reply.IsCancelledBeforeStart), ("failed", reply.IsFailed),
            ("home", reply.BackendRequestsReturnHome), ("prestart", reply.IsBackendPreStart),
            ("started", reply.HasActuallyStarted), ("live", reply.IsLive), ("reconnect", reply.BackendAllowsReconnect),
        ];
        Assert.Equal(meaning, string.Join(' ', tests.Where(test => test.Holds).Select(test => test.Name)));
    }

    [Theory]
    [InlineData("""{"queue": {}}""", 0)]
    [InlineData("""{"queue": {"seconds_left": 9}, "seconds_left": 5}""", 9)]
    [InlineData("""{"data": {"seconds_left": 8, "preparation": {"seconds_left": 0}}}""", 0)]
    [InlineData("""{"data": {"seconds_left": 8, "preparation": {}}}""", 8)]
    [InlineData("""{"data": {}, "seconds_left": 5}""", 5)]
    [InlineData("""{}""", 30)]
    [InlineData("""{"cancelled": true}""", 0)]
    public void The_most_exact_clock_counts(string body, int seconds) =>
        Assert.Equal(seconds, MatchmakingResponse.Read(body)!.GetAuthoritativeSecondsLeft(30));
}
