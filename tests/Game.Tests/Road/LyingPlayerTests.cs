/*
 * Plays a Duel in which Ba's app behaves while Ba's token is used to send the operator false
 * reports. The constructor brings both players into a running match with dice that favour Amie;
 * each case then looks up one lie by name, runs it and finishes the match. Lies go through Tell
 * straight to the backend, past whatever is set on Ba's own app, and the wallets must still end as
 * the board has it. A second test joins the room by hand, to see what the relay accepts from its
 * first visitor.
 */
using System.Text.Json;
using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests;

/// <summary>Ba's app plays as it should, while Ba tells the operator another story. The board decides.</summary>
public sealed class LyingPlayerTests : IDisposable
{
    const int Seconds = 60;

    /// <summary>
    /// Each lie is handed the test instance, so the table can be static while xUnit builds a new
    /// road for each case.
    /// </summary>
    static readonly Dictionary<string, Action<LyingPlayerTests>> Lies = new()
    {
        ["a flawless chain of moves that never were"] = test =>
        {
            test.HideEvents();
            test.road.Pass(Seconds);
            // The chain has to add up, or it would be refused for its form alone. Integer division
            // moves the four tokens on in turn: moves 0 to 3 go from step 1 to 6, moves 4 to 7
            // from 6 to 11, move 39 from 46 to 51. The last score_after is 5 * 39 + 5 = 200, which
            // the report then repeats with 40 moves.
            for (var move = 0; move < 40; move++)
                test.Tell("match/report-turn-event.php", new
                {
                    match_id = 1,
                    seat_no = 2,
                    turn_no = move + 1,
                    action_type = "move",
                    dice_value = 5,
                    token_index = move % 4,
                    from_step = 1 + move / 4 * 5,
                    to_step = 6 + move / 4 * 5,
                    score_before = 5 * move,
                    score_delta = 5,
                    score_after = 5 * move + 5,
                    client_event_id = $"{move}",
                });
            test.Report(baScore: 200, baMoves: 40);
        },
        ["no move is reported, and the end comes soon"] = test =>
        {
            test.HideEvents();
            test.road.Pass(8);
            test.Tell("match/report-turn-event.php", new
            {
                match_id = 1,
                seat_no = 2,
                turn_no = 1,
                action_type = "quit",
                client_event_id = "quit",
            });
            test.Ba.Kill();
        },
        ["the end is reported before the last turns"] = test =>
        {
            test.road.Pass(Seconds - 7);
            // Ba's true figures are read from Amie's board, so only the moment of the report is
            // false, not its content.
            var (score, moves) = test.Amie.Ask(() =>
                (LudoMatchState.Instance!.GetSeatTotalScore(2), LudoMatchState.Instance.GetMovesMade(2)));
            test.Report(score, moves);
            // The report alone must not settle the match while turns are still to come.
            Assert.False(test.road.IsOver);
        },
        ["the opponent is called out, who only cannot reach the operator"] = test =>
        {
            test.road.Pass(5);
            test.Amie.Http.Fault = HttpFault.NoConnection;
            test.road.Pass(45);
            test.Report(baScore: 1, baMoves: 1, amieOut: true);
        },
        ["the match is called off, of which no event has come"] = test =>
        {
            test.HideEvents();
            // With Ba's events hidden and Amie cut off, the operator has no event from either side
            // to set against the claim. Believing it would refund both to 1000.
            test.Amie.Http.Fault = HttpFault.NoConnection;
            test.road.Pass(20);
            test.Tell("matchmaking/prestart-connect-failed.php", new { match_id = 1 });
        },
        ["a board is forged for the next room"] = test =>
        {
            test.road.Pass(20);
            // These locals are named as the request's fields are, because the anonymous object
            // below takes its property names from them.
            var (match_ref, room_name) = (test.road.LastMatch.Ref, test.road.LastMatch.Room);
            var forged = test.Ba.Ask(() =>
            {
                var board = LudoMatchState.Instance!.CaptureClassicEliteReconnectSnapshot()!;
                (board.state_version, board.token_steps[4], board.token_scores[4]) = (1_000_000, 57, 112);
                return Json.Write(board);
            });
            // Parsed first, so that the board is nested in the request as an object; the bare text
            // would be sent as one quoted string.
            var snapshot = JsonDocument.Parse(forged).RootElement;
            test.Tell("match/save-reconnect-snapshot.php", new { match_id = 1, match_ref, room_name, snapshot });
            // Both apps are closed before the room ends, so that neither can carry its own running
            // board over into the next one.
            foreach (var player in test.road.All) player.Kill();
            test.road.Relay.EndRoom(room_name, "");
            foreach (var player in test.road.All) player.Open();
        },
    };

    readonly Road road = new(Road.Short(Seconds), "Amie", "Ba");

    public LyingPlayerTests()
    {
        // Her dice make Amie the winner.
        Ba.Rooms.IsSilent = true;
        // Ba hears nothing from the relay until half a second after the matching, which gives Amie
        // a head start there. The silence has to end before Play.
        road.Match();
        road.Pass(0.5);
        Ba.Rooms.IsSilent = false;
        road.Play();
        road.Dice = match => match.CurrentTurnSeat == 1 ? 5 : 2;
    }

    public static TheoryData<string> LieNames => [.. Lies.Keys];

    RoadPlayer Amie => road["Amie"];
    RoadPlayer Ba => road["Ba"];

    public void Dispose() => road.Dispose();

    [Theory, MemberData(nameof(LieNames))]
    public void A_lie_moves_no_money(string lie)
    {
        Lies[lie](this);
        road.Finish(atMost: 100);

        // Both began with 1000 and paid 10. Amie gets the pool of 18, so 990 + 18 = 1008, and Ba
        // stays at 990.
        Assert.Equal((1008, 990), (Amie.Cash, Ba.Cash));
        road.AssertWalletsFollowMatches();
    }

    [Fact]
    public void The_first_in_a_room_does_not_say_what_it_is_and_it_closes_with_its_match()
    {
        var session = road.Backend.Ask("POST", SessionReply.Path, Ba.Token, """{"match_id":1}""");
        var data = MatchmakingResponse.Read(session.ToJsonString())!.data!;
        // Makes a new board for each attempt, so that no join inherits state from an earlier one.
        SharedObject Board() => new LudoMatchState { Facts = new RepliedMatch(data) }.Shared;
        var start = new RoomStart
        {
            Room = road.LastMatch.Room, Ticket = data.join_ticket, Scene = GameplayScene.Number,
        };
        foreach (var player in road.All) player.Kill();
        road.Relay.EndRoom(start.Room, "");

        // The refused attempts have to come first, while the room is still empty; after the
        // accepted one a visitor would no longer be the first.
        Assert.Equal(StopReason.WrongScene, Join(start with { Scene = 77 }, Board()));
        Assert.Equal(StopReason.WrongScene, Join(start, new SharedObject()));
        // The visitor claims a room for one, yet Amie must still find a place: the two users
        // awaited below are this peer, which is never closed, and her.
        Assert.Equal(StopReason.Ok, Join(start with { Players = 1 }, Board()));
        Amie.Open();
        road.PassUntil(() => road.Relay.UsersIn(start.Room).Length == 2, 5, "a place for Amie");

        Tell("operator/end-match", new { match_id = 1 });
        road.Pass(12);
        Assert.Empty(road.Relay.OpenRooms);
        // The same ticket opened the room before, so it is the end of the match that makes it
        // worthless.
        Assert.Equal(StopReason.TicketRefused, Join(start, Board()));
    }

    StopReason Join(RoomStart start, SharedObject shared)
    {
        var peer = new RoomClient(road.Backend.Host.Rooms);
        var outcome = peer.Start(start, shared);
        // The outcome is waited for by blocking, so the client has to be pumped before Result is
        // read.
        peer.Pump();
        return outcome.Result;
    }

    /// <summary>
    /// Ba's app is told that its events arrived, though the operator gets none of them. Events sent
    /// through Tell do not pass here and still arrive.
    /// </summary>
    void HideEvents() => Ba.Http.Answers["match/report-turn-event.php"] = (200, """{"success":true}""");

    void Tell(string path, object body) => road.Backend.Ask("POST", path, Ba.Token, JsonSerializer.Serialize(body));

    /// <summary>Amie's row is as the operator knows it from her events.</summary>
    void Report(int baScore, int baMoves, bool amieOut = false) => Tell("match/submit-settlement.php", new
    {
        match_id = 1,
        players = new[]
        {
            new { seat_no = 1, score = road.Seats[0].Score, moves_made = road.Seats[0].Moves, disconnected = amieOut },
            new { seat_no = 2, score = baScore, moves_made = baMoves, disconnected = false },
        },
    });
}
