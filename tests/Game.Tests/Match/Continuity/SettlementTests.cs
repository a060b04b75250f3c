/*
 * Finishes a paid duel, has MatchSettlementReporter send the report, and follows it through
 * errors, restarts and changes of player until the backend confirms it. Finish builds the ended
 * match; SubmitWithoutRouting starts the sending and tells the outcome to answers.
 * PendingSettlementState keeps the unsent report, which Home takes up after a restart. The canned
 * replies must be set before time passes, as they decide whether a report is repeated, confirmed
 * or left to the result.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The end of a paid match reaches the backend, whatever happens on the way.</summary>
public sealed class SettlementTests : IDisposable
{
    const string Submit = "match/submit-settlement.php", Result = "match/get-match-result.php";
    const string Settled = """{"success":true,"match_id":77,"result_ready":true}""";
    /// <summary>
    /// The loser stands first on purpose: the ranking has to be sorted by rank for the winner to
    /// appear in row 0.
    /// </summary>
    const string Won = """
        {"success":true,"match":{"match_id":77,"mode_key":"duel","max_players":2,"reward_currency_code":"GMD"},
         "local_player":{"user_id":101,"rank":1,"is_winner":true,"prize_amount":"180.00","score":40},
         "players":[{"user_id":102,"rank":2,"display_name":"Ba"},{"user_id":101,"rank":1,"display_name":"Amie"}]}
        """;

    /// <summary>
    /// xUnit makes a new instance for each test, so the phone and the list of answers start fresh.
    /// </summary>
    readonly Phone phone = new();
    readonly List<bool> answers = [];

    public void Dispose() => phone.Dispose();

    /// <summary>
    /// The match has to be over before the reporter is used, since the report takes ranks and
    /// scores from the board.
    /// </summary>
    MatchSettlementReporter Finish()
    {
        phone.Matched();
        phone.Open(Phone.Board);
        phone.Connect();
        phone.FinishMatch();
        return new Node("Reporter").Add<MatchSettlementReporter>();
    }

    [Fact]
    public void A_report_is_repeated_until_the_backend_confirms_it_and_then_never_again()
    {
        // An error, no reply, a reply cut after 20 characters and a pending one each lead to
        // another try. The queue holds five replies, so a sixth request would throw.
        var replies = new Queue<HttpReply?>(
        [
            new(500, ""), null, new(200, Settled[..20]), new(200, """{"success":true,"status":"pending"}"""),
            new(200, Settled),
        ]);
        phone.Answer(Submit, _ => replies.Dequeue());
        var reporter = Finish();
        reporter.SubmitWithoutRouting(answers.Add);
        phone.Pass(25);
        Assert.Equal([true], answers);
        Assert.False(PendingSettlementState.HasPendingSettlement);

        // The reporter that was confirmed says true again without sending, and another one says
        // false. Five requests in all show that neither of them reported the match a second time.
        reporter.SubmitWithoutRouting(answers.Add);
        new Node("Other").Add<MatchSettlementReporter>().SubmitWithoutRouting(answers.Add);
        phone.Pass(25);
        Assert.Equal([true, true, false], answers);
        var sent = phone.Sent(Submit);
        Assert.Equal(5, sent.Length);
        Assert.Equal(("Bearer match-key", "match-key"),
            (sent[0].Headers["Authorization"], sent[0].Headers["X-Settlement-Token"]));
        var report = Json.Read<SettlementPayload>(Phone.TextOf(sent[0]))!;
        Assert.Equal((77, "duel", "normal", false, 2), (report.match_id, report.match_mode, report.ended_by,
            report.refund_recommended, report.players.Count));
        Assert.Equal((1, 40, true), (report.players[0].rank, report.players[0].score, report.players[0].is_winner));
    }

    [Fact]
    public void A_match_whose_app_was_killed_settles_at_the_next_start_and_shows_its_result_at_home()
    {
        phone.Answer(Submit, 0, null);
        Finish().SubmitWithoutRouting();
        phone.Pass(1);
        // The report waits on the device at this point, and its key must not turn up in PlainFile.
        Assert.DoesNotContain("match-key", phone.PlainFile);

        // Three tries at the start, beside those from home.
        phone.Answer(Submit, 503, "");
        phone.KillAndOpen(Phone.Home);
        phone.Pass(9);
        Assert.Equal(3, App.Settings.GetInt("LW_PENDING_SETTLEMENT_RETRY_COUNT"));
        // The match is also marked as a pending result, and so Home can show it once the
        // settlement is through.
        Assert.Equal("77", PendingMatchResultState.PendingMatchId);

        phone.Answer(Submit, 200, Settled);
        phone.Answer(Result, 200, Won);
        phone.KillAndOpen(Phone.Home);
        phone.Pass(3);
        var result = Assert.Single(phone.Results);
        Assert.Equal(("Victory", "You defeated your opponent", "D 180", "DUEL", "Amie"),
            (result.title, result.subtitle, result.prizeValue, result.mode, result.rankingRows[0].playerName));
        Assert.False(PendingSettlementState.HasPendingSettlement);
        // After the restart the report goes out without this header.
        Assert.Null(phone.Sent(Submit)[^1].Headers["X-Settlement-Token"]);
    }

    [Fact]
    public void A_conflict_leads_to_the_result()
    {
        phone.Answer(Submit, 409, "");
        Finish().SubmitWithoutRouting(answers.Add);
        phone.Pass(2);
        // A conflict is final for the sender: one request, the answer false and no repeat. The
        // settlement stays open until Home has fetched the result, which then clears it.
        Assert.Equal([false], answers);
        Assert.Single(phone.Sent(Submit));

        phone.Answer(Result, 200, Won);
        phone.GoTo(Phone.Home);
        phone.Pass(1);
        Assert.Single(phone.Results);
        Assert.False(PendingSettlementState.HasPendingSettlement);
    }

    [Fact]
    public void Another_player_on_the_same_device_has_nothing_to_do_with_it()
    {
        phone.Answer(Submit, 503, "");
        Finish().SubmitWithoutRouting();
        phone.Pass(12);
        // From here on a request would come from the second player's session, and there must be
        // none.
        phone.Requests.Clear();

        phone.SignIn(202);
        phone.KillAndOpen(Phone.Home);
        phone.Pass(20);
        Assert.Empty(phone.Requests);
        Assert.False(PendingMatchResultState.HasPendingResultOrSettlement);
        // Clearing while the second player is signed in must not reach the first one's settlement,
        // which is still delivered below.
        PendingSettlementState.Clear();

        phone.Answer(Submit, 200, Settled);
        phone.SignIn(101);
        phone.KillAndOpen(Phone.Home);
        phone.Pass(1);
        Assert.NotEmpty(phone.Sent(Submit));
        Assert.False(PendingSettlementState.HasPendingSettlement);
    }

    [Fact]
    public void Older_settlements_of_the_player_are_delivered_too()
    {
        PendingSettlementState.SetPending("5", "{}", Submit, "five");
        // A second settlement must set the first aside instead of replacing it. Both are delivered
        // from Home, each with its own key.
        PendingSettlementState.SetPending("6", "{}", Submit, "six");
        phone.Answer(Submit, 200, """{"success":true,"already_settled":true}""");
        phone.Open(Phone.Home);
        phone.Pass(1);
        Assert.Contains("Bearer five", phone.Sent(Submit).Select(sent => sent.Headers["Authorization"]));
        Assert.Empty(PendingSettlementState.AllSetAside);
        Assert.False(PendingSettlementState.HasPendingSettlement);
    }

    [Fact]
    public void Signing_out_loses_no_settlement()
    {
        PendingSettlementState.SetPending("5", "{}", Submit, "five");
        phone.Open(Phone.Home);
        // The settlement is not confirmed yet, so signing out has to keep it until the same player
        // returns.
        AuthService.Logout();
        phone.Pass(1);
        phone.Answer(Submit, 200, """{"success":true,"already_settled":true}""");
        phone.SignIn(101);
        phone.GoTo(Phone.Home);
        phone.Pass(1);
        Assert.Equal("Bearer five", phone.Sent(Submit)[^1].Headers["Authorization"]);
        Assert.Empty(PendingSettlementState.AllSetAside);
    }

    /// <summary>
    /// Another host, the right host without encryption, and no address at all. In these cases the
    /// report must still arrive, but at the app's own backend.
    /// </summary>
    [Theory]
    [InlineData("https://elsewhere.test/take-it")]
    [InlineData("http://backend.test/api/match/submit-settlement.php")]
    [InlineData("")]
    public void A_match_cannot_send_its_settlement_away_from_the_backend(string url)
    {
        phone.Answer(Submit, 200, Settled);
        phone.Matched(submitUrl: url);
        phone.Open(Phone.Board);
        phone.Connect();
        phone.FinishMatch();
        new Node("Reporter").Add<MatchSettlementReporter>().SubmitWithoutRouting(answers.Add);
        phone.Pass(1);
        Assert.Equal([true], answers);
        // Looks at all requests and not just the report, as none may follow the address the match
        // brought along.
        Assert.All(phone.Requests, sent => Assert.StartsWith("https://backend.test/api/", sent.Url));
    }
}
