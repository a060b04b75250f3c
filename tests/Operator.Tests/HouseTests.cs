using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

public class HouseTests
{
    [Fact]
    public async Task House_players_take_the_empty_seats_and_play_for_the_house()
    {
        var crew = new Crew();
        await using var town = new Town(crew);
        var people = await town.SignIn(2);
        foreach (var person in people) await person.Join("arena", 10);
        town.Pass(3);
        Assert.Equal("searching", (string)(await people[0].Status("arena"))["state"]!);
        town.Pass(2);
        var match = int.Parse((string)(await people[0].Status("arena"))["match_id"]!);
        await crew.Seated(2);
        Assert.All(crew.Seats, s => Assert.Equal("", PayloadCheck.FirstFailure(s.Match["data"]!.AsObject())));

        foreach (var person in people) await person.Ready(match);
        Assert.Equal("live", (string)(await people[0].Session(match))["state"]!);
        foreach (var seat in crew.Seats) seat.Report(Step(match, seat.No, 6));
        await people[0].Post("match/report-turn-event.php", Step(match, 1, 1));
        await people[0].Post("operator/end-match", new { match_id = match });
        town.Pass(1);
        await crew.SentHome();

        Assert.Equal([990, 990], [await people[0].Cash(), await people[1].Cash()]);
        Assert.Equal(36m - 20, town.Host.Backend.Ledger.Balance(Account.House("GMD")));
        town.AssertBooksBalance();
        town.AssertNothingSetAside();
    }

    [Fact]
    public async Task The_house_ends_a_match_whose_player_vanished()
    {
        var crew = new Crew();
        await using var town = new Town(crew);
        var amie = (await town.SignIn(1))[0];
        await amie.Join("duel", 50);
        town.Pass(5);
        var match = int.Parse((string)(await amie.Status("duel"))["match_id"]!);
        await crew.Seated(1);
        await amie.Ready(match);
        await amie.Post("match/report-turn-event.php", Step(match, 1, 6));
        crew.Seats[0].Report(Step(match, 2, 1));

        town.Pass(25);
        crew.Seats[0].Settle(new()
        {
            ["match_id"] = match,
            ["players"] = new JsonArray(
                new JsonObject { ["seat_no"] = 1, ["score"] = 0, ["skips_used"] = 3, ["disconnected"] = true, ["moves_made"] = 1 },
                new JsonObject { ["seat_no"] = 2, ["score"] = 1, ["moves_made"] = 1 })
        });
        Assert.Equal(MatchState.Live, town.Host.Backend.Matches.WithId(match).State);
        town.Pass(10);
        Assert.Equal((false, 2), ((bool)(await amie.Result(match))["local_player"]!["is_winner"]!, (int)(await amie.Result(match))["local_player"]!["rank"]!));
        town.AssertNothingSetAside();
    }

    static JsonObject Step(int match, int seat, int die) => new()
    {
        ["match_id"] = match, ["seat_no"] = seat, ["turn_no"] = 1, ["action_type"] = "move", ["dice_value"] = die,
        ["from_step"] = 1, ["to_step"] = 1 + die, ["score_delta"] = die, ["score_after"] = die, ["client_event_id"] = $"{match}-{seat}"
    };

    sealed class Crew : IHousePlayers
    {
        readonly SemaphoreSlim seated = new(0), gone = new(0);

        public List<HouseSeat> Seats { get; } = [];

        public async Task Play(HouseSeat seat, CancellationToken over)
        {
            lock (Seats) Seats.Add(seat);
            seat.Ready();
            seated.Release();
            await Task.Delay(Timeout.Infinite, over).ContinueWith(_ => gone.Release(), TaskScheduler.Default);
        }

        public async Task Seated(int count)
        {
            for (; count > 0; count--) Assert.True(await seated.WaitAsync(5000));
        }

        public async Task SentHome()
        {
            foreach (var _ in Seats) Assert.True(await gone.WaitAsync(5000));
        }
    }
}
