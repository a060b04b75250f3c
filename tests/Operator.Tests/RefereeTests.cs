/*
 * Plays staked matches with fixed dice, lets seat 1 lie or the honest seat's events go astray, and
 * checks who is paid. The dictionaries hold the scenarios by name: a theory receives only the
 * name, looks the scenario up, runs it against a fresh Town and then lets the honest seat report.
 * The order inside a scenario matters, since several lies work only before, during or after the
 * regular play. The last tests send single moves and rolls by hand to check ties and the limit on
 * stored events.
 */
namespace LudoMivel.Operator.Tests;

/// <summary>The referee with no board to look at, as after a restart: it has only what the players tell it.</summary>
public class RefereeTests
{
    /// <summary>With these dice seat 1 ends behind seat 2, and in an Arena outside the prizes.</summary>
    const int Liar = 1, Honest = 2, Seed = 7;

    /// <summary>Each plays the whole match, up to the liar's last word.</summary>
    static readonly Dictionary<string, (int Seats, Func<StakedMatch, Task> Play)> Lies = new()
    {
        ["tokens leap home"] = (2, match => Leap(match, firstTurn: 31, stride: 1)),
        ["tokens leap home over turns that never were"] = (2, match => Leap(match, firstTurn: 60, stride: 20)),
        ["one turn holds many moves"] = (2, async match =>
        {
            // The regular play comes first, so that Game.Step tells where each token really
            // stands. From there it walks home one step at a time, all under turn 31: a token two
            // steps short of Board.Finish sends two moves with die 1.
            await match.Play();
            for (var token = 0; token < 4; token++)
                for (var step = match.Game.Step(Liar, token); step < Board.Finish; step++)
                    await match.Move(Liar, turn: 31, token, step, die: 1);
        }
        ),
        ["the opponent's ids are used up"] = (2, async match =>
        {
            // These rolls, for turns 102 to 130, carry ids built from the honest player's id. They
            // go out before the play, so that the ids are already taken when the honest events
            // arrive.
            for (var turn = 2; turn <= 30; turn++)
                await match.Roll(Liar, 100 + turn, $"match-{match.Id}-{match.People[Honest - 1].Id}-{turn}-2-move");
            await match.Play();
        }
        ),
        ["no move is reported"] = (2, async match =>
        {
            // The filter is asked with seat and turn; false keeps that event from being sent. It
            // must be set before Play.
            match.Game.Sends = (seat, _) => seat != Liar;
            await match.Play();
            await match.Report(Liar, Liar, ("score", 0), ("moves_made", 0));
        }
        ),
        ["no move is reported, and the loser quits"] = (2, async match =>
        {
            match.Game.Sends = (seat, _) => seat != Liar;
            await match.Play();
            match.Game.Sends = (_, _) => true;
            await match.Game.Quit(Liar);
        }
        ),
        ["a quitter says that the winner never moved"] = (2, async match =>
        {
            await match.Play();
            await match.Game.Quit(Liar);
            await match.Report(Liar, Honest, ("moves_made", 0));
        }
        ),
        ["a quitter backs a friend's score"] = (4, async match =>
        {
            await match.Play();
            // Ranking runs from best to worst, so this is the lowest seat apart from the liar.
            // Both then quit and vouch for the liar's 400 points.
            var friend = match.Ranking.Last(seat => seat != Liar);
            await match.Game.Quit(friend);
            foreach (var seat in new[] { friend, Liar }) await match.Report(seat, Liar, ("score", 400));
        }
        ),
        ["a claim waits for the opponent's line to drop"] = (2, async match =>
        {
            await match.Play(20);
            await match.Report(Liar, Honest, ("disconnected", true));
            match.Town.Pass(1);
            // The honest seat shows itself once after the claim and then stays silent for 40
            // seconds, while the liar keeps its own line alive. The old claim must not come true
            // through that silence.
            await match.SignOfLife(Honest);
            for (var second = 0; second < 40; second++)
            {
                match.Town.Pass(1);
                await match.SignOfLife(Liar);
            }
            await match.Play(10);
        }
        ),
        ["a claim is repeated while the opponent skips two turns"] = (2, async match =>
        {
            await match.Play(20);
            for (var second = 0; second < 23; second++)
            {
                match.Town.Pass(1);
                await match.Report(Liar, Honest, ("disconnected", true));
            }
            await match.Play(10);
        }
        ),
        ["the numbers are huge"] = (2, async match =>
        {
            await match.Play();
            // In int arithmetic int.MaxValue + 6 wraps round to -2147483643, so an unchecked sum
            // would turn a huge step into a negative one.
            await match.Move(Liar, turn: 31, token: 0, from: int.MaxValue, die: 6);
            await match.Move(Liar, turn: 32, token: 1, from: int.MaxValue - 1, die: 6, before: int.MaxValue);
            await match.Report(Liar, Liar, ("score", int.MaxValue));
        }
        ),
    };

    /// <summary>What befalls the events of the honest winner.</summary>
    static readonly Dictionary<string, (Predicate<int> IsHeld, bool ComeLate)> Mishaps = new()
    {
        ["some are lost"] = (turn => turn % 7 == 3, false),
        ["a stretch is lost"] = (turn => turn is > 8 and < 13, false),
        ["every other one is late"] = (turn => turn % 2 == 0, true),
        ["all are late"] = (_ => true, true),
    };

    public static TheoryData<string> LieNames => [.. Lies.Keys];
    public static TheoryData<string> MishapNames => [.. Mishaps.Keys];

    [Theory, MemberData(nameof(LieNames))]
    public async Task A_lie_moves_no_money(string lie)
    {
        await using var town = new Town();
        var match = await StakedMatch.Start(town, Lies[lie].Seats, Seed);
        await Lies[lie].Play(match);
        await match.Report(Honest);

        // Guards the scenario itself: if the seed put the liar in the paid half (one of two seats,
        // two of four), paying it would be right and the test would prove nothing.
        Assert.DoesNotContain(Liar, match.Ranking.Take(match.People.Length / 2));
        await match.AssertPaid(match.Ranking);
    }

    [Theory, MemberData(nameof(MishapNames))]
    public async Task A_bad_line_costs_the_winner_nothing_though_the_loser_never_reports(string mishap)
    {
        await using var town = new Town();
        var match = await StakedMatch.Start(town, 2, Seed);
        // Only the honest seat loses events, and only in the held turns, such as 3, 10, 17 and 24
        // for "some are lost".
        match.Game.Sends = (seat, turn) => seat != Honest || !Mishaps[mishap].IsHeld(turn);
        await match.Play();
        // Late events arrive in reverse order, the newest first, and still before the winner's
        // report.
        if (Mishaps[mishap].ComeLate)
            foreach (var (seat, body) in Enumerable.Reverse(match.Game.Held)) await match.Post(seat, body);
        await match.Report(Honest);

        await match.AssertPaid(Honest);
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public async Task Of_equal_scores_the_one_reached_first_wins(int first, int second)
    {
        await using var town = new Town();
        var match = await StakedMatch.Start(town, 2, Seed);
        // Both seats end on step 6 with five steps made: one by 2 and 3, the other by a single 5
        // that falls before the 3. Swapping the seats in the two rows shows that the seat number
        // does not break the tie.
        await match.Move(second, turn: 1, token: 0, from: 1, die: 2);
        await match.Move(first, turn: 1, token: 0, from: 1, die: 5);
        await match.Move(second, turn: 2, token: 0, from: 3, die: 3);
        // Nobody reports here, so the payment has to come from the passing of time alone.
        town.Pass(550);

        await match.AssertPaid(first);
    }

    [Fact]
    public async Task A_seat_cannot_pile_up_events()
    {
        await using var town = new Town();
        var match = await StakedMatch.Start(town, 2, Seed);
        var kept = 0;
        // Two rolls go to each turn, so the 1000 events cover turns 1 to 500. Their ids all
        // differ, so none is turned down as a repeat.
        for (var sent = 0; sent < 1000; sent++)
            if ((bool?)(await match.Roll(Liar, 1 + sent / 2, $"{sent}"))["recorded"] == true) kept++;

        Assert.Equal(match.Seconds, kept);
    }

    static async Task Leap(StakedMatch match, int firstTurn, int stride)
    {
        // Each token claims the last step before home wherever it really stands. With firstTurn 60
        // and stride 20 the claims fall in turns 60, 80, 100 and 120.
        await match.Play();
        for (var token = 0; token < 4; token++)
            await match.Move(Liar, firstTurn + token * stride, token, from: Board.Finish - 1, die: 1);
    }
}
