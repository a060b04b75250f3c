namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>Every turn of the local player reaches the backend, those of a contest run in their order.</summary>
public sealed class TurnEventTests : IDisposable
{
    const string Match = "match/report-turn-event.php", Cup = "local-cup/report-turn-event.php";

    readonly Phone phone = new();

    public void Dispose() => phone.Dispose();

    static RollEvent Roll(int turn, int seat = 1) => new(seat, turn, 4, 10 * turn, 10 * turn + 1);

    static void Start(int run) => LocalCupSessionData.SaveRun(new(9, run, $"key-{run}", 30));

    static string[] Ids(IEnumerable<HttpRequest> sent) => [.. sent
        .Select(request => request.Headers["X-LudoMivel-Turn-Event-1"] ?? Phone.TextOf(request))
        .Select(text => Json.Read<TurnEventPayload>(text)!.client_event_id)];

    [Fact]
    public void In_a_match_only_the_own_seats_turns_are_sent_at_once_and_again_after_a_failure()
    {
        phone.Matched();
        phone.Open(Phone.Board);
        var replies = new Queue<HttpReply?>([new(503, ""), new(200, "{}")]);
        phone.Answer(Match, _ => replies.Dequeue());
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        MatchTurnEventReporter.ReportRollForSeat(Roll(1, seat: 2));
        phone.Pass(2);
        Assert.Single(phone.Sent(Match));
        phone.Pass(2);
        Assert.Equal(["match-77-101-1-1-roll", "match-77-101-1-1-roll"], Ids(phone.Sent(Match)));
        var body = Phone.TextOf(phone.Sent(Match)[0]);
        Assert.StartsWith(
            """{"contest_mode":"","event_id":0,"entry_id":0,"run_id":0,"run_token":"","match_id":77,"user_id":101,""",
                body);
        Assert.EndsWith(""""move_json":{"killed":false,"finished":false,"reason":"","skip_count":0}}"""", body);
        Assert.Equal("101", phone.Sent(Match)[0].Headers["X-User-Id"]);
    }

    [Fact]
    public void A_turn_is_not_tried_again_in_the_next_players_name()
    {
        phone.Matched();
        phone.Open(Phone.Board);
        phone.Answer(Match, 503, "");
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        phone.Pass(1);
        phone.SignIn(202);
        phone.Pass(15);
        Assert.Single(phone.Sent(Match));
    }

    [Fact]
    public void A_run_is_told_in_order_over_restarts_and_its_key_stays_secret()
    {
        Start(run: 5);
        phone.Open(Phone.Board);
        phone.Answer(Cup, 503, "");
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        MatchTurnEventReporter.ReportMoveForSeat(new(1, 1, 4, 0, 1, 5, 0, 4, 4, false, false, 11, 12));
        phone.Pass(1);
        Assert.Single(phone.Sent(Cup));
        Assert.DoesNotContain("key-5", phone.PlainFile);
        Assert.DoesNotContain(phone.Log.Lines, line => line.Text.Contains("key-5"));

        phone.Answer(Cup, 200, """{"success":false}""");
        phone.KillAndOpen(Phone.Home);
        phone.Pass(5);
        phone.Requests.Clear();
        phone.GoTo(Phone.Board);
        App.Frame.TellFocus(true);
        phone.Pass(1);
        Assert.Equal(["local_cup-5-101-1-1-roll", "local_cup-5-101-1-2-move"], Ids(phone.Sent(Cup)));
        Assert.Null(phone.Sent(Cup)[0].Body);

        phone.Requests.Clear();
        App.Frame.TellFocus(true);
        phone.Pass(1);
        Assert.Empty(phone.Requests);
    }

    [Fact]
    public void A_refused_event_holds_nobody_up()
    {
        // Two events of an old match wait: one that is refused for good, and one that fails for now.
        phone.Matched();
        phone.Open(Phone.Board);
        phone.Answer(Match, 401, "");
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        MatchTurnEventReporter.ReportRollForSeat(Roll(2));
        phone.Pass(1);
        phone.Answer(Match, sent => Phone.TextOf(sent).Contains("-1-1-roll")
            ? new(409, """{"code":"MATCH_OVER"}""")
            : new(500, ""));

        GameplaySessionData.Clear();
        Start(run: 5);
        phone.Answer(Cup, 200, "{}");
        phone.Requests.Clear();
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        MatchTurnEventReporter.ReportRollForSeat(Roll(2));
        phone.Pass(2);
        Assert.Equal(2, phone.Sent(Cup).Length);
        Assert.Equal(["match-77-101-1-1-roll", "match-77-101-2-1-roll"], Ids(phone.Sent(Match)));
        phone.Requests.Clear();
        App.Frame.TellFocus(true);
        phone.Pass(1);
        Assert.Equal(["match-77-101-2-1-roll"], Ids(phone.Sent(Match)));
    }

    [Theory]
    [InlineData(409, "RUN_NOT_ACTIVE", false)]
    [InlineData(409, "SCORE_CHAIN_MISMATCH", true)]
    [InlineData(422, "IMPOSSIBLE_MOVE", true)]
    public void The_events_of_a_run_that_takes_no_more_are_dropped_as_a_whole(int status, string code, bool frozen)
    {
        Start(run: 5);
        phone.Open(Phone.Board);
        phone.Answer(Cup, status, $$"""{"success":false,"code":"{{code}}"}""");
        for (var turn = 1; turn < 4; turn++) MatchTurnEventReporter.ReportRollForSeat(Roll(turn));
        phone.Pass(0.2);
        Assert.Single(phone.Sent(Cup));
        Assert.Equal(frozen, LudoMivelSoloContestConnectivityGuard.IsGameplayBlocked);
        phone.Pass(1);
        Assert.Equal(frozen ? Phone.Home : Phone.Board, App.Scenes.Active!.Name);
    }

    [Fact]
    public void A_refused_turn_of_a_finished_run_is_nothing_to_the_run_that_is_played()
    {
        Start(run: 5);
        phone.Open(Phone.Board);
        phone.Answer(Cup, 503, "");
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        phone.Pass(1);
        SecurePrefs.SetString("LM_SOLO_UNSENT_RUNS_V1", """[{"Mode":"local_cup","RunId":5,"User":"101"}]""");
        Start(run: 6);
        phone.Answer(Cup, request => Ids([request])[0].Contains("-5-101-")
            ? new(409, """{"success":false,"code":"SCORE_CHAIN_MISMATCH"}""")
            : new(200, "{}"));
        phone.Requests.Clear();
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        phone.Pass(2);

        Assert.Equal(["local_cup-5-101-1-1-roll", "local_cup-6-101-1-1-roll"], Ids(phone.Sent(Cup)));
        Assert.Equal((false, Phone.Board),
            (LudoMivelSoloContestConnectivityGuard.IsGameplayBlocked, App.Scenes.Active!.Name));
    }

    [Fact]
    public void What_an_earlier_start_left_of_a_run_never_mixes_with_its_new_turns()
    {
        Start(run: 5);
        phone.Open(Phone.Board);
        phone.Answer(Cup, 500, "");
        MatchTurnEventReporter.ReportRollForSeat(Roll(7));
        phone.Pass(1);
        phone.Answer(Cup, 200, "{}");
        phone.KillAndOpen(Phone.Board);
        phone.Requests.Clear();
        MatchTurnEventReporter.ReportRollForSeat(Roll(5));
        phone.Pass(1);
        Assert.Equal(["local_cup-5-101-5-1-roll"], Ids(phone.Sent(Cup)));
    }

    [Fact]
    public void Another_player_sends_none_of_it()
    {
        Start(run: 5);
        phone.Open(Phone.Board);
        phone.Answer(Cup, 401, "");
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        phone.Pass(1);
        phone.Requests.Clear();
        phone.SignIn(202);
        phone.KillAndOpen(Phone.Board);
        phone.Pass(2);
        Assert.Empty(phone.Sent(Cup));
    }

    [Fact]
    public void A_long_event_travels_in_parts()
    {
        LocalCupSessionData.SaveRun(new(9, 5, new string('k', 6000), 30));
        phone.Open(Phone.Board);
        phone.Answer(Cup, 200, "{}");
        MatchTurnEventReporter.ReportRollForSeat(Roll(1));
        phone.Pass(1);
        var sent = phone.Sent(Cup)[0].Headers;
        Assert.Equal(("2", 6000), (sent["X-LudoMivel-Turn-Event-Parts"], sent["X-LudoMivel-Turn-Event-1"]!.Length));
        var whole = sent["X-LudoMivel-Turn-Event-1"] + sent["X-LudoMivel-Turn-Event-2"];
        Assert.Equal(5, Json.Read<TurnEventPayload>(whole)!.run_id);
    }

    [Theory]
    [InlineData(1, 200, """{"success":true,"result_ready":true}""", true, true)]
    [InlineData(1, 200, """{"success":true}""", true, false)]
    [InlineData(1, 500, """{"result_ready":true}""", false, false)]
    [InlineData(1, 0, null, false, false)]
    [InlineData(2, 200, "{}", false, false)]
    public void A_quit_waits_for_the_backends_word(int seat, int status, string? body, bool accepted, bool ready)
    {
        phone.Matched();
        phone.Open(Phone.Board);
        phone.Answer(Match, status, body);
        (bool, bool)? answer = null;
        var reporter = MatchTurnEventReporter.EnsureInstance();
        reporter.Run(reporter.ReportAuthoritativeQuitAndWait(seat, 3, 99, 0, 1,
            (taken, done, _, _) => answer = (taken, done)));
        phone.Pass(9);
        Assert.Equal((accepted, ready), answer);
        Assert.Equal(seat == 1 ? 1 : 0, phone.Sent(Match).Length);
    }
}
