using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>Whatever fails between the app and the backend, every match is settled once and no money is lost.</summary>
public sealed class FaultyRunsTests : IDisposable
{
    const int Fee = 10, Prize = 18;

    readonly Phone phone = new();
    readonly LocalBackend backend = new();
    readonly (int Id, string Token) amie, ba;
    Random random = new(0);
    double faults;

    public FaultyRunsTests()
    {
        (amie, ba) = (backend.SignIn("Amie"), backend.SignIn("Ba"));
        phone.SignIn(amie.Id, amie.Token);
        phone.Otherwise = Answer;
        phone.Passing = backend.Pass;
    }

    public void Dispose()
    {
        phone.Dispose();
        backend.Dispose();
    }

    [Fact]
    public void Every_match_is_settled_once()
    {
        var (cash, seen) = (backend.Cash(amie.Id), 0);
        for (var seed = 0; seed < 100; seed++)
        {
            random = new(seed);
            faults = 0;
            Enter();
            faults = 0.3;
            Play(turns: random.Next(3, 12));
            var report = random.Next(5) == 0 ? null : new Node("Reporter").Add<MatchSettlementReporter>();
            report?.SubmitWithoutRouting();
            phone.Pass(random.NextDouble() * 20, step: 0.25);
            for (var kills = random.Next(4); kills > 0; kills--)
            {
                phone.KillAndOpen(Phone.Home);
                phone.Pass(random.NextDouble() * 10, step: 0.25);
            }

            // At last the line is good again, and the player waits at home; longer when nobody has reported the end.
            faults = 0;
            if (App.Scenes.Active!.Name != Phone.Home) phone.GoTo(Phone.Home);
            phone.Pass(40, step: 0.25);
            if (report is null) phone.Pass(600, step: 10);
            Assert.False(PendingSettlementState.HasPendingSettlement, $"seed {seed}");
            Assert.All(phone.Results, result => Assert.Equal("Victory", result.title));
            if (phone.Results.Count > 0)
            {
                seen++;
                phone.ToHome();
            }
            phone.Results.Clear();
            cash += Prize - Fee;
            Assert.Equal((seed, cash), (seed, backend.Cash(amie.Id)));
            backend.AssertBooksBalance();
            phone.Kill();
        }

        // The others were killed before they knew of the end; the way back into the match finds it out.
        Assert.InRange(seen, 60, 100);
    }

    /// <summary>Both join the same Duel and say that they are ready.</summary>
    void Enter()
    {
        var join = $"matchmaking/join-queue.php?mode=duel&contest_type=duel&entry_fee={Fee}";
        backend.Ask("POST", join, ba.Token);
        var match = (string)backend.Ask("POST", join, amie.Token)["data"]!["match_id"]!;
        var which = $$"""{"match_id":"{{match}}"}""";
        backend.Ask("POST", "matchmaking/player-ready.php", ba.Token, which);
        backend.Ask("POST", "matchmaking/player-ready.php", amie.Token, which);
        var session = backend.Ask("POST", "matchmaking/get-gameplay-session.php", amie.Token, which);
        var reply = MatchmakingResponse.Read(session.ToJsonString())!;
        Assert.True(GameplaySessionData.LoadFromMatchmakingResponse(reply));
        phone.Facts = new RepliedMatch(reply.data!) { IsLive = true };
        phone.Open(Phone.Board);
        phone.Connect();
    }

    /// <summary>Plays both seats until Ba gives up. Ba's program reports its own turns.</summary>
    void Play(int turns)
    {
        var match = phone.Match;
        var own = GameplaySessionData.LocalSeatNo;
        var other = 3 - own;
        match.Moved += move => BaReports(TurnEventPayload.Of(move), other);
        string UserOn(int seat) => match.GetExpectedUserIdForSeat(seat);
        for (var seat = 1; seat <= 2; seat++) match.RPC_RegisterSeatPresence(seat, seat, "", UserOn(seat));
        phone.Pass(0.2);
        for (var seat = 1; seat <= 2; seat++) match.RPC_ReportSeatReady(seat, seat, UserOn(seat));
        phone.PassUntil(() => match.MatchStarted == 1, atMost: 8);
        var player = new CarefulPlayer();
        while (match.GetMovesMade(own) < turns || match.GetMovesMade(other) < turns)
        {
            for (var seat = 1; seat <= 2; seat++) player.Decide(match, seat).Ask(match, seat);
            phone.Pass(0.5, step: 0.25);
        }
        BaReports(new() { action_type = "quit", turn_no = 99, action_no = 1, seat_no = other }, other);
        match.RPC_RequestQuitMatch(other, other);
        phone.PassUntil(() => match.MatchEnded == 1, atMost: 1);
        ShowOperator(match);
    }

    /// <summary>This phone plays in a room of its own, so the operator is given what its keeper would keep.</summary>
    void ShowOperator(LudoMatchState match)
    {
        RoomBoard.Row Row(int seat) => new(FinishedSeat.Of(match, seat), DateTimeOffset.UnixEpoch);
        backend.Host.Backend.Get<KeptBoards>().Keep([new(int.Parse(GameplaySessionData.MatchId),
            match.CaptureClassicEliteReconnectSnapshot()!, new([Row(1), Row(2)], HasEnded: true, IsTimeUp: true))]);
    }

    void BaReports(TurnEventPayload turn, int seat)
    {
        if (turn.seat_no != seat) return;
        turn.match_id = long.Parse(GameplaySessionData.MatchId);
        turn.client_event_id = $"match-{turn.match_id}-{ba.Id}-{turn.turn_no}-{turn.action_no}-{turn.action_type}";
        Assert.True((bool)backend.Ask("POST", "match/report-turn-event.php", ba.Token, Json.Write(turn))["success"]!);
    }

    /// <summary>The line loses requests and answers, cuts them short, and sometimes the backend fails.</summary>
    HttpReply? Answer(HttpRequest request)
    {
        var fault = random.NextDouble() < faults ? random.Next(4) : -1;
        if (fault == 0) return null;
        if (fault == 1) return new(500, "");
        var path = Phone.PathOf(request) + new Uri(request.Url).Query;
        var (status, body) = backend.Send(request.Method, path, request.Headers, request.Body?.Content,
            request.Body?.ContentType ?? "");
        return fault == 2 ? null : new(status, fault == 3 ? body[..(body.Length / 2)] : body);
    }
}
