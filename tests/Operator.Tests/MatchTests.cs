using System.Globalization;

namespace LudoMivel.Operator.Tests;

public class MatchTests
{
    [Theory]
    [InlineData("duel", 50, 300, new[] { 90.0, 0 })]
    [InlineData("arena", 25, 600, new[] { 58.5, 31.5, 0, 0 })]
    public async Task A_match_runs_from_the_queue_to_its_prizes(string mode, int fee, int seconds, double[] prizes)
    {
        await using var town = new Town();
        var people = await town.SignIn(prizes.Length);
        var match = await Start(town, people, mode, fee);

        var game = new PlayedMatch(match, people, seed: 7);
        for (var round = 0; round < 40; round++)
        {
            await game.Round();
            town.Pass(seconds / 40.0);
        }
        Assert.True(game.Captures > 0);
        Assert.Equal("match_not_finished", (string)(await people[0].Result(match))["code"]!);

        var answers = await Task.WhenAll(people.Select(p => p.Post("match/submit-settlement.php", game.Settlement())));
        Assert.All(answers, a => Assert.True(a["result_ready"]!.GetValue<bool>()));
        Assert.Single(answers, a => !a["already_settled"]!.GetValue<bool>());

        var ranking = Enumerable.Range(1, people.Length).OrderByDescending(game.Score).ThenBy(s => s).ToArray();
        for (var place = 0; place < ranking.Length; place++)
        {
            var person = people[ranking[place] - 1];
            var own = (await person.Result(match))["local_player"]!;
            Assert.Equal((place + 1, game.Score(ranking[place])), ((int)own["rank"]!, (int)own["score"]!));
            Assert.Equal(1000 - fee + (decimal)prizes[place], await person.Cash());
        }
        town.AssertBooksBalance();
        town.AssertNothingSetAside();
    }

    [Fact]
    public void Its_times_do_not_follow_the_calendar_of_the_machine()
    {
        var own = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("th-TH");
        var told = MatchReply.Stamp(new(2026, 3, 2, 14, 5, 0, TimeSpan.Zero));
        CultureInfo.CurrentCulture = own;
        Assert.Equal("2026-03-02T14:05:00Z", told);
    }

    [Theory]
    [InlineData("duel")]
    [InlineData("arena")]
    public async Task Every_player_gets_a_complete_record_at_every_stage(string mode)
    {
        await using var town = new Town();
        var people = await town.SignIn(mode == "duel" ? 2 : 4);
        var match = await Seat(people, mode, 10);

        foreach (var person in people)
        {
            var reply = await person.Session(match);
            Assert.Equal("", PayloadCheck.FirstFailure(reply["data"]!.AsObject()));
            Assert.Equal(("matched", "ready", "waiting_ready"),
                ((string)reply["state"]!, (string)reply["data"]!["match_status"]!,
                    (string)reply["data"]!["preparation"]!["state"]!));
            Assert.False(reply["started"]!.GetValue<bool>());
            await person.Ready(match);
        }
        foreach (var person in people)
        {
            var reply = await person.Session(match);
            Assert.Equal("", PayloadCheck.FirstFailure(reply["data"]!.AsObject()));
            Assert.Equal("live", (string)reply["lifecycle_state"]!);
            Assert.True(reply["started"]!.GetValue<bool>() && reply["reconnectable"]!.GetValue<bool>()
                && !reply["terminal"]!.GetValue<bool>());
            Assert.All(reply["data"]!["players"]!.AsArray(), p => Assert.False(p!["has_moved"]!.GetValue<bool>()));
        }
        Assert.Equal("match_not_found", (string)(await (await town.SignIn("stranger")).Session(match))["code"]!);
    }

    [Fact]
    public async Task An_arena_survives_one_who_cancels_one_who_quits_and_one_who_vanishes()
    {
        await using var town = new Town();
        var waverer = await town.SignIn("waverer");
        var people = await town.SignIn(4);
        await waverer.Join("arena", 100);
        await people[0].Join("arena", 100);
        for (var again = 0; again < 2; again++)
            Assert.True((bool)(await waverer.Post("match/cancel-unsynced-match.php",
                new { mode = "arena", cancel_queue = "1" }))["success"]!);
        Assert.Equal(1000, await waverer.Cash());

        var match = await Start(town, people, "arena", 100);
        var game = new PlayedMatch(match, people, seed: 3);
        for (var round = 0; round < 5; round++) await game.Round();
        Assert.Equal("MATCH_ALREADY_STARTED",
            (string)(await people[1].Post("match/cancel-unsynced-match.php", new { match_id = match }))["code"]!);
        await game.Quit(2);
        Assert.Equal("seat_left", (string)(await people[1].Session(match))["code"]!);
        Assert.True((bool)(await people[1].Post("match/prepare-new-classic-elite-match.php", new { }))["success"]!);
        Assert.Equal(409, (int)(await people[0].Post("match/prepare-new-classic-elite-match.php", new { }))["http"]!);

        game.Out.Add(4);
        for (var round = 0; round < 60; round++)
        {
            await game.Round();
            town.Pass(10);
        }
        Assert.True((bool)(await people[2].Post("match/submit-settlement.php", game.Settlement()))["result_ready"]!);

        var (first, second) = game.Score(1) >= game.Score(3) ? (people[0], people[2]) : (people[2], people[0]);
        Assert.Equal([1134, 1026, 900, 900],
            [await first.Cash(), await second.Cash(), await people[1].Cash(), await people[3].Cash()]);
        town.AssertBooksBalance();
        town.AssertNothingSetAside();
    }

    [Fact]
    public async Task A_false_report_wins_nothing()
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        var match = await Start(town, people, "duel", 250);
        var game = new PlayedMatch(match, people, seed: 11);
        for (var round = 0; round < 10; round++) await game.Round();

        var loser = game.Score(1) < game.Score(2) ? 1 : 2;
        var lie = new { match_id = match, players = new[] { Row(1), Row(2) } };
        object Row(int seat) =>
            new { seat_no = seat, score = seat == loser ? 999 : 0, disconnected = seat != loser, moves_made = 10 };

        Assert.Equal("SETTLEMENT_PENDING",
            (string)(await people[loser - 1].Post("match/submit-settlement.php", lie))["code"]!);
        Assert.Equal("live", (string)(await people[2 - loser].Session(match))["state"]!);
        for (var round = 0; round < 30; round++)
        {
            town.Pass(10);
            await game.Round();
        }
        Assert.Equal("SETTLEMENT_PENDING",
            (string)(await people[loser - 1].Post("match/submit-settlement.php", lie))["code"]!);
        town.Pass(30);

        var result = await people[2 - loser].Result(match);
        Assert.Equal(game.Score(1) >= game.Score(2) ? 1 : 2, (int)result["players"]![0]!["seat_no"]!);
        Assert.Equal(game.Score(1) >= game.Score(2) ? 1 : 2,
            result["players"]!.AsArray().Where(p => (bool)p!["is_winner"]!).Select(p => (int)p!["seat_no"]!).Single());
        town.AssertBooksBalance();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_match_that_never_starts_is_refunded(bool isLive)
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        var match = await Seat(people, "duel", 50);
        await people[0].Ready(match);
        if (isLive)
        {
            await people[1].Ready(match);
            await people[1].Form("matchmaking/prestart-connect-failed.php", match);
        }
        else town.Pass(80);

        var reply = await people[0].Session(match);
        Assert.Equal(("cancelled_refunded", "return_home", false),
            ((string)reply["lifecycle_state"]!, (string)reply["next_action"]!, (bool)reply["started"]!));
        Assert.Equal("50.00", (string)(await people[1].Result(match))["local_player"]!["refund_amount"]!);
        Assert.Equal([1000, 1000], [await people[0].Cash(), await people[1].Cash()]);
        town.AssertNothingSetAside();
    }

    [Fact]
    public async Task A_lost_board_is_handed_to_one_player_at_a_time()
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        var match = await Start(town, people, "duel", 50);
        var data = (await people[0].Session(match))["data"]!;
        var (match_ref, room_name) = ((string)data["match_ref"]!, (string)data["room_name"]!);
        object Save(int generation, int version, string lease = "") => new
        {
            match_id = match,
            match_ref,
            room_name,
            lease_token = lease,
            snapshot = new
            {
                match_id = match,
                state_version = version,
                recovery_generation = generation,
                dice_value = version
            }
        };
        object identity = new { match_id = match, match_ref, room_name };

        Assert.True((bool)(await people[0].Post("match/save-reconnect-snapshot.php", Save(0, 5)))["success"]!);
        Assert.Equal("IMPOSSIBLE_SNAPSHOT",
            (string)(await people[1].Post("match/save-reconnect-snapshot.php", Save(99, 6)))["code"]!);
        await people[0].Post("match/save-reconnect-snapshot.php", Save(0, 4));
        var granted = await people[1].Post("match/acquire-recovery-snapshot.php", identity);
        Assert.Equal((5, 1), ((int)granted["snapshot"]!["dice_value"]!, (int)granted["recovery_generation"]!));
        Assert.Equal("RECOVERY_PENDING",
            (string)(await people[0].Post("match/acquire-recovery-snapshot.php", identity))["code"]!);
        Assert.Equal(409, (int)(await people[0].Post("match/save-reconnect-snapshot.php", Save(0, 9)))["http"]!);

        Assert.True((bool)(await people[1].Post("match/save-reconnect-snapshot.php",
            Save(1, 6, (string)granted["lease_token"]!)))["success"]!);
        Assert.Equal("SNAPSHOT_OUTDATED",
            (string)(await people[0].Post("match/save-reconnect-snapshot.php", Save(0, 9)))["code"]!);
        Assert.Equal(6,
            (int)(await people[0].Post("match/acquire-recovery-snapshot.php", identity))["snapshot"]!["dice_value"]!);

        await people[0].Post("operator/end-match", new { match_id = match });
        var late = await people[0].Post("match/save-reconnect-snapshot.php", Save(2, 9));
        Assert.Equal((409, "MATCH_NOT_RECONNECTABLE", "settled"),
            ((int)late["http"]!, (string)late["code"]!, (string)late["settlement_status"]!));
    }

    static async Task<int> Seat(Person[] people, string mode, int fee)
    {
        foreach (var person in people) await person.Join(mode, fee);
        return int.Parse((string)(await people[0].Status(mode))["match_id"]!);
    }

    internal static async Task<int> Start(Town town, Person[] people, string mode, int fee)
    {
        var match = await Seat(people, mode, fee);
        foreach (var person in people) await person.Ready(match);
        town.Pass(3);
        return match;
    }
}
