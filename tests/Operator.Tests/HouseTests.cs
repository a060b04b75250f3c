using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

public class HouseTests
{
    [Fact]
    public async Task House_players_take_the_empty_seats_and_play_for_the_house()
    {
        var crew = new Crew();
        await using var town = new Town(crew.Call);
        var people = await town.SignIn(2);
        foreach (var person in people) await person.Join("arena", 10);
        town.Pass(3);
        Assert.Equal("searching", (string)(await people[0].Status("arena"))["state"]!);
        town.Pass(2);
        var match = int.Parse((string)(await people[0].Status("arena"))["match_id"]!);
        Assert.Equal(2, crew.Seats.Count);
        Assert.All(crew.Seats, seat => Assert.Equal("",
            PayloadCheck.FirstFailure(seat.AskAboutMatch("matchmaking/get-gameplay-session.php")["data"]!.AsObject())));

        foreach (var person in people) await person.Ready(match);
        Assert.Equal("live", (string)(await people[0].Session(match))["state"]!);
        foreach (var seat in crew.Seats) seat.Post("match/report-turn-event.php", Step(match, seat.No, 6));
        await people[0].Post("match/report-turn-event.php", Step(match, 1, 1));
        await people[0].Post("operator/end-match", new { match_id = match });
        town.Pass(1);
        Assert.Equal(2, crew.SentHome);

        Assert.Equal([990, 990], [await people[0].Cash(), await people[1].Cash()]);
        Assert.Equal(36m - 20, town.Host.Backend.Ledger.Balance(Account.House("GMD")));
        town.AssertBooksBalance();
        town.AssertNothingSetAside();
    }

    [Fact]
    public async Task The_house_ends_a_match_whose_player_vanished()
    {
        var crew = new Crew();
        await using var town = new Town(crew.Call);
        var amie = (await town.SignIn(1))[0];
        await amie.Join("duel", 50);
        town.Pass(5);
        var match = int.Parse((string)(await amie.Status("duel"))["match_id"]!);
        await amie.Ready(match);
        await amie.Post("match/report-turn-event.php", Step(match, 1, 6));
        crew.Seats[0].Post("match/report-turn-event.php", Step(match, 2, 1));

        town.Pass(25);
        crew.Seats[0].Post("match/submit-settlement.php", new()
        {
            ["match_id"] = match,
            ["players"] = new JsonArray(
                new JsonObject
                {
                    ["seat_no"] = 1, ["score"] = 0, ["skips_used"] = 3, ["disconnected"] = true,
                    ["moves_made"] = 1
                },
                new JsonObject { ["seat_no"] = 2, ["score"] = 1, ["moves_made"] = 1 })
        });
        Assert.Equal(MatchState.Live, town.Host.Backend.Matches.WithId(match).State);
        town.Pass(12);
        Assert.Equal((false, 2), ((bool)(await amie.Result(match))["local_player"]!["is_winner"]!,
            (int)(await amie.Result(match))["local_player"]!["rank"]!));
        town.AssertNothingSetAside();
    }

    [Fact]
    public async Task A_match_that_fails_holds_up_no_other()
    {
        var crew = new Crew();
        await using var town = new Town(seat => seat.MatchId == 1 ? throw new OverflowException() : crew.Call(seat));
        var people = await town.SignIn(2);
        await people[0].Join("duel", 10);
        await people[1].Join("duel", 25);
        town.Pass(5);
        town.Host.Backend.Get<Database>().Run($"UPDATE match SET state='Live', started_at=NULL WHERE id=1");

        await people[1].Ready(2);
        town.Pass(550);
        Assert.Equal(MatchState.Settled, town.Host.Backend.Matches.WithId(2).State);
    }

    static JsonObject Step(int match, int seat, int die) => new()
    {
        ["match_id"] = match, ["seat_no"] = seat, ["turn_no"] = 1, ["action_type"] = "move", ["dice_value"] = die,
        ["from_step"] = 1, ["to_step"] = 1 + die, ["score_delta"] = die, ["score_after"] = die,
        ["client_event_id"] = $"{match}-{seat}"
    };

    /// <summary>Only says that it is ready; the test makes its moves.</summary>
    sealed class Crew : IHousePlayer
    {
        public List<HouseSeat> Seats { get; } = [];
        public int SentHome { get; private set; }

        public IHousePlayer Call(HouseSeat seat)
        {
            Seats.Add(seat);
            seat.AskAboutMatch("matchmaking/player-ready.php");
            return this;
        }

        public void Act() { }

        public void Dispose() => SentHome++;
    }
}
