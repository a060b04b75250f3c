/*
 * Checks when the house fills empty seats, whom it sends and what happens to the money. Each test
 * opens a Town with Crew.Call, directly or wrapped, as the way to fetch a house player. It then
 * puts people in the queue and moves the town's clock with Pass or Skip. Crew records the seats it
 * was called for and reports itself ready, but makes no moves, so scores come from the test
 * through StakedMatch.
 */
namespace LudoMivel.Operator.Tests;

public class HouseTests
{
    [Fact]
    public async Task House_players_take_the_empty_seats_and_play_for_the_house()
    {
        var crew = new Crew();
        await using var town = new Town(crew.Call);
        var people = await town.SignIn(2);
        // An arena has four seats, so two people leave two for the house.
        foreach (var person in people) await person.Join("arena", 10);
        // After 3 seconds the house still holds back. After 2 more, 5 in all, the match must
        // exist.
        town.Pass(3);
        Assert.Equal("searching", (string)(await people[0].Status("arena"))["state"]!);
        town.Pass(2);
        var match = int.Parse((string)(await people[0].Status("arena"))["match_id"]!);
        Assert.Equal(2, crew.Seats.Count);
        Assert.All(crew.Seats, seat => Assert.Equal("",
            PayloadCheck.FirstFailure(seat.AskAboutMatch("matchmaking/get-gameplay-session.php")["data"]!.AsObject())));

        // The crew said it was ready when it was called, so these two are the last that the match
        // waits for.
        foreach (var person in people) await person.Ready(match);
        Assert.Equal("live", (string)(await people[0].Session(match))["state"]!);
        var staked = new StakedMatch(town, people, match);
        foreach (var seat in (int[])[1, 2]) await staked.Enter(seat);
        // Scores go by seat. The two people have the lowest, so both prizes go to the house seats.
        staked.End(60, 70, 80, 90);
        Assert.Equal(2, crew.SentHome);

        Assert.Equal([990, 990], [await people[0].Cash(), await people[1].Cash()]);
        // Four entries of 10 make 40, of which 90%, or 36, is paid as prizes. The house won both
        // and paid 2 × 10 for its own seats, which leaves 16.
        Assert.Equal(36m - 20, town.Host.Backend.Ledger.Balance(Account.House("GMD")));
        town.AssertBooksBalance();
        town.AssertNothingSetAside();
    }

    [Fact]
    public async Task While_a_named_player_is_about_the_house_leaves_time_for_a_friend()
    {
        var crew = new Crew();
        await using var town = new Town(crew.Call);
        var (amie, ba) = (await town.SignIn("Amie"), await town.SignIn("Ba"));
        // Signs in once more with a start name, which makes her the named player that the house
        // has to reckon with.
        await amie.Post("operator/sign-in", new { name = "Amie", start_name = "amie" });
        await amie.Get("home/get-live-player-counts.php");
        town.Skip(TimeSpan.FromMinutes(10)); // A match may lie between.

        // 12 seconds is well past the 5 that bring the house elsewhere, yet the seat must still be
        // open for Amie.
        await SearchFor(12, ba);
        await amie.Join("duel", 10);
        Assert.Equal("matched", (string)(await ba.Status("duel"))["state"]!);
        Assert.Empty(crew.Seats);

        await ba.Post("matchmaking/cancel-queue.php", new { mode = "duel" });
        // The wait has an end: within 16 seconds the house does come, even for a named player.
        await SearchFor(16, amie);
        Assert.Single(crew.Seats);

        async Task SearchFor(int seconds, Person person)
        {
            await person.Join("duel", 10);
            for (; seconds > 0; seconds--)
            {
                // Time passes second by second with a status request after each, as a searching
                // app would ask, instead of in one jump.
                town.Pass(1);
                await person.Status("duel");
            }
        }
    }

    [Fact]
    public async Task The_house_sends_somebody_else_each_time_never_a_double_and_leaves_its_names_to_people()
    {
        var crew = new Crew();
        await using var town = new Town(crew.Call);
        var players = town.Get<Players>();
        var awa = await town.SignIn("Awa Ceesay");
        // Each round waits the 5 seconds that bring a house player, then cancels so that Awa can
        // search again.
        for (var round = 0; round < 8; round++)
        {
            await awa.Join("duel", 10);
            town.Pass(5);
            await awa.Post("matchmaking/cancel-queue.php", new { mode = "duel" });
        }
        // The entries other than Awa's are those of the house players, in the order they were
        // sent.
        var sent = town.Get<Database>().All<int>($"SELECT player_id FROM entry WHERE player_id<>{awa.Id} ORDER BY id")
            .ConvertAll(players.WithId);
        Assert.Equal(8, sent.DistinctBy(player => player.Id).Count());
        Assert.DoesNotContain(sent, player => player.Name == "Awa" || player.Avatar == players.WithId(awa.Id).Avatar);

        // Kept before the sign-in, because that takes the name away from the house player, who is
        // looked up again below.
        var name = sent[0].Name;
        Assert.False(players.WithId((await town.SignIn(name)).Id).IsHouse);
        Assert.DoesNotContain(name, players.WithId(sent[0].Id).Name);
    }

    [Fact]
    public async Task A_match_that_fails_holds_up_no_other()
    {
        var crew = new Crew();
        // Fetching a player for match 1 throws, while match 2 gets its crew as usual.
        await using var town = new Town(seat => seat.MatchId == 1 ? throw new OverflowException() : crew.Call(seat));
        var people = await town.SignIn(2);
        await people[0].Join("duel", 10);
        // A different fee keeps the two people from meeting, so each waits in a match of their
        // own.
        await people[1].Join("duel", 25);
        town.Pass(5);
        // Puts the broken match among the live ones, with a template id of 0, so that it is still
        // in the way while time passes for match 2.
        town.Host.Backend.Get<Database>().Run($"UPDATE match SET state='Live', template_id=0 WHERE id=1");

        await people[1].Ready(2);
        // Nobody enters match 2, so it must be cancelled in its turn. That happens only if the
        // trouble with match 1 does not stop the round.
        town.Pass(80);
        Assert.Equal(MatchState.Cancelled, town.Host.Backend.Matches.WithId(2).State);
    }

    /// <summary>Only says that it is ready.</summary>
    sealed class Crew : IHousePlayer
    {
        public List<HouseSeat> Seats { get; } = [];
        public int SentHome { get; private set; }

        /// <summary>
        /// Returns itself for every seat, so one Crew serves them all and its counts cover the
        /// whole town.
        /// </summary>
        public IHousePlayer Call(HouseSeat seat)
        {
            Seats.Add(seat);
            seat.AskAboutMatch("matchmaking/player-ready.php");
            return this;
        }

        public void Act() { }

        /// <summary>
        /// Called once for each seat that is given up, hence a count and not a flag.
        /// </summary>
        public void Dispose() => SentHome++;
    }
}
