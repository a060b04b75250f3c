/*
 * Checks how a staked match is paid out from the board its keeper holds, whatever seat 1 claims
 * through Claim. The tests set up a board with Show, Quit, Leave or direct changes to its seats,
 * finish it with End or let time pass, and then compare the winnings. AssertWon takes amounts net
 * of the stake of 100: 80 is a prize of 180, -100 a lost stake and 0 a refund. The last tests
 * check how long turn events and boards are kept.
 */
namespace LudoMivel.Operator.Tests;

/// <summary>Only the board that the match's keeper kept decides, and it decides once.</summary>
public sealed class SettlementTests : IAsyncDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each case, so each has its own town, closed again by
    /// DisposeAsync.
    /// </summary>
    readonly Town town = new();

    /// <summary>Ways to keep a board from beginning; seat 1 then claims to have won.</summary>
    static readonly Dictionary<string, Func<StakedMatch, Task>> NeverBegun = new()
    {
        ["nobody comes"] = _ => Task.CompletedTask,
        ["the liar stays away"] = match => match.Enter(2),
        ["both wait"] = async match =>
        {
            await match.Enter(2);
            await match.Enter(1);
        },
    };

    public static TheoryData<string> WaysNotToBegin => [.. NeverBegun.Keys];

    public ValueTask DisposeAsync() => town.DisposeAsync();

    [Theory, MemberData(nameof(WaysNotToBegin))]
    public async Task A_board_that_never_began_is_refunded_to_all_whatever_is_reported(string way)
    {
        var match = await StakedMatch.Start(town, await town.SignIn(2), "duel", 100);
        await NeverBegun[way](match);
        // Seat 1 sends 80 moves whose scores join up, such as 15 to 20 in turn 3 and 20 to 25 in
        // turn 4, each followed by a claim to have won. The refund must withstand a report that is
        // consistent in itself.
        for (var turn = 1; turn <= 80; turn++)
        {
            await match.People[0].Post("match/report-turn-event.php", new
            {
                match_id = match.Id,
                seat_no = 1,
                turn_no = turn,
                action_type = "move",
                dice_value = 5,
                token_index = turn % 4,
                from_step = 1,
                to_step = 6,
                score_before = 5 * turn,
                score_delta = 5,
                score_after = 5 * turn + 5,
                client_event_id = $"{turn}",
            });
            await Claim(match);
            town.Pass(1);
        }
        await match.AssertWon(0, 0);
    }

    [Fact]
    public async Task Who_had_no_line_at_the_end_keeps_what_is_on_the_board()
    {
        var match = await StakedMatch.Start(town, seats: 2);
        match.Show(turns: 20, 90, 80);
        // After this minute seat 1 is marked as disconnected with two skipped turns, one fewer
        // than the three that put a seat out, and so its 90 points still win.
        match.Pass(60);
        (match.Board.seat_disconnected[0], match.Board.seat_skips[0]) = (1, 2);
        match.End(90, 80);

        await match.AssertWon(80, -100);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Who_quits_or_misses_three_turns_is_out_with_any_score(bool quits)
    {
        var match = await StakedMatch.Start(town, seats: 2);
        match.Show(turns: 20, 90, 80);
        // Either way seat 1 goes out with the higher score, 90 against 80, and the stake goes to
        // seat 2.
        if (quits) await match.Quit(1);
        else match.Board.seat_skips[0] = 3;
        match.End(90, 80);

        await match.AssertWon(-100, 80);
    }

    [Theory]
    [InlineData(0, new[] { 134, 26, -100, -100 })]
    [InlineData(2, new[] { -100, -100, 134, 26 })]
    [InlineData(3, new[] { -100, -100, -100, 260 })]
    public async Task The_last_player_left_in_an_arena_gets_the_whole_pool(int gone, int[] won)
    {
        var match = await StakedMatch.Start(town, seats: 4);
        // Seats are put out from the first, which holds the best score. With two gone, seats 3 and
        // 4 take the prizes of 234 and 126 despite their lower scores; with three gone, seat 4
        // alone gets the sum of both, 360, or 260 net.
        for (var seat = 0; seat < gone; seat++) match.Board.seat_skips[seat] = 3;
        match.End(90, 80, 70, 60);

        await match.AssertWon(won);
    }

    [Theory]
    [InlineData(70, 80, 80)]
    [InlineData(460, 460, 508)] // more than four tokens earn today
    public async Task The_higher_score_wins_and_of_equal_ones_the_one_reached_first(int before, int first, int second)
    {
        var match = await StakedMatch.Start(town, seats: 2);
        // In the first row seat 2 already has 80 while seat 1 stands at 70, so the tie at 80 goes
        // to seat 2. In the second row seat 2 overtakes with 508 against 460.
        match.Show(turns: 20, before, 80);
        // Separates the two moments, so that it is clear who reached the score first.
        match.Pass(seconds: 1);
        match.End(first, second);

        await match.AssertWon(-100, 80);
    }

    [Theory]
    [InlineData(0, false, 0, 0)]
    [InlineData(1, false, -100, 80)]
    [InlineData(0, true, 80, -100)]
    public async Task A_board_that_nobody_finishes_is_refunded_unless_one_has_quit_or_time_is_up(
        int quits, bool isTimeUp, int first, int second)
    {
        var match = await StakedMatch.Start(town, seats: 2);
        match.Board.match_expired_pending_end = isTimeUp ? 1 : 0;
        match.Show(turns: 20, 90, 80);
        match.Leave();
        if (quits > 0) await match.Quit(quits);
        // Seat 1 claims its victory every second, yet after 230 seconds its cash is still 1000
        // less the stake. The match is settled only within the next 12 seconds.
        for (var waited = 0; waited < 230; waited++)
        {
            await Claim(match);
            town.Pass(1);
        }
        Assert.Equal(900, await match.People[0].Cash());
        town.Pass(12);

        await match.AssertWon(first, second);
    }

    [Fact]
    public async Task Time_in_which_the_operator_did_not_run_ends_no_match()
    {
        var match = await StakedMatch.Start(town, seats: 2);
        match.Show(turns: 20, 90, 80);
        // Three skips of eight hours make a whole day, after which the match must still be live.
        for (var night = 0; night < 3; night++) town.Skip(TimeSpan.FromHours(8));
        Assert.Equal("live", (string?)(await match.People[0].Session(match.Id))["state"]);
        // The scores now favour seat 2, so the payment must follow this end and not the 90 to 80
        // shown before the pause.
        match.End(90, 100);

        await match.AssertWon(-100, 80);
    }

    [Fact]
    public async Task Every_turn_is_forgotten_once_nobody_questions_the_result()
    {
        var match = await StakedMatch.Start(town, seats: 2);
        for (var turn = 1; turn <= 1000; turn++)
            await match.People[0].Post("match/report-turn-event.php", new
            {
                match_id = match.Id,
                seat_no = 1,
                turn_no = turn / 2 + 1,
                action_type = "roll",
                dice_value = 6,
                client_event_id = $"{turn}",
            });
        // Of 1000 events only as many as the duel's clock value are kept.
        Assert.Equal(Game.MatchClocks.Duel, Kept());
        match.End(90, 80);
        // Six days after the end the events are still there, and two days later they are gone. The
        // limit therefore lies between six and eight days.
        town.Skip(TimeSpan.FromDays(6));
        Assert.Equal(Game.MatchClocks.Duel, Kept());
        town.Skip(TimeSpan.FromDays(2));

        Assert.Equal(0, Kept());
        // The result outlives the events it could be checked against.
        Assert.Equal("180.00", (string?)(await match.People[0].Result(match.Id))["local_player"]!["prize_amount"]);

        // Counts the whole table, which works because this town holds a single match.
        int Kept() => town.Get<Database>().One<int>($"SELECT count(*) FROM turn_event");
    }

    [Fact]
    public async Task After_a_week_in_which_nothing_ran_only_the_boards_of_ended_matches_are_forgotten()
    {
        var people = await town.SignIn(4);
        var live = await StakedMatch.Start(town, people[..2], "duel", 100);
        var ended = await StakedMatch.Start(town, people[2..], "duel", 100);
        live.Show(turns: 20, 90, 80);
        ended.End(90, 80);
        town.Skip(TimeSpan.FromDays(8));

        var (boards, matches) = (town.Get<KeptBoards>(), town.Get<Matches>());
        // The empty list names no match to keep, and still the board of the live match must stay.
        boards.RememberOnly([]);
        Assert.NotNull(boards.Of(matches.WithId(live.Id)));
        live.End(90, 100);
        // Once the live match has ended too, another eight days let both boards go.
        town.Skip(TimeSpan.FromDays(8));
        boards.RememberOnly([]);
        Assert.All(new[] { live, ended }, match => Assert.Null(boards.Of(matches.WithId(match.Id))));
    }

    /// <summary>Seat 1 says that it has won and the other is gone.</summary>
    static Task Claim(StakedMatch match) => match.People[0].Post("match/submit-settlement.php", new
    {
        match_id = match.Id,
        players = new[]
        {
            new { seat_no = 1, score = 200, moves_made = 40, disconnected = false },
            new { seat_no = 2, score = 0, moves_made = 0, disconnected = true },
        },
    });
}
