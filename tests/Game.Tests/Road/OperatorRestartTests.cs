/*
 * Stops and restarts the operator in the middle of a Duel and checks that the match is neither
 * lost nor decided by the gap. The road keeps its data in a folder of the test's own, which is
 * what a restarted operator can go on from. Tests let play run, take down the operator, the apps
 * or the whole machine, bring them back in a certain order and finish. Unless a test sets other
 * dice, Amie throws 5 and Ba 1, so a right settlement leaves 1008 and 990.
 */
using System.Text.Json;

namespace LudoMivel.Game.Tests;

/// <summary>Amie leads a Duel when the operator goes down for a while.</summary>
public sealed class OperatorRestartTests : IDisposable
{
    readonly string folder = TestFolder.Create();
    readonly Road road;

    public OperatorRestartTests()
    {
        road = new(Road.Short(120) with { DataFolder = folder }, "Amie", "Ba") { Step = 0.25 };
        road.Match();
        road.Play();
        road.Dice = match => match.CurrentTurnSeat == 1 ? 5 : 1;
    }

    public void Dispose()
    {
        // The road goes first, since its operator works in the folder that is deleted next.
        road.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(600, "Amie")]
    [InlineData(600, "Amie", "Ba")]
    [InlineData(86_400, "Amie", "Ba")]
    public void However_long_all_was_closed_the_match_goes_on_where_it_stood(int seconds, params string[] first)
    {
        road.Pass(20);
        foreach (var player in road.All) player.Kill();
        road.StopOperator();
        var scores = road.Seats.ConvertAll(seat => seat.Score);
        road.Sleep(seconds);
        road.StartOperator();
        foreach (var name in first) road[name].Open();
        road.Pass(10);
        // Only those still closed are opened; with "Amie" alone in the first group, Ba comes back
        // ten seconds after her.
        foreach (var player in road.All.Where(player => player.Scene == "")) player.Open();
        road.PassUntil(() => road.All.All(player => player.IsInRunningMatch), 20, "the way back");
        // Of 120 seconds about 20 were played, which leaves 100. Ten more pass here and at most 20
        // on the way back, so over 70 must remain. Had the closed time counted, nothing would be
        // left.
        Assert.True(road["Amie"].Ask(() => LudoMatchState.Instance!.GetMatchTimeLeftSeconds()) > 70);
        road.Finish();

        Assert.Equal((1008, 990), (road["Amie"].Cash, road["Ba"].Cash));
        Assert.All(road.All, road.AssertToldResult);
    }

    [Fact]
    public void A_machine_that_sleeps_takes_up_the_match_where_it_stood()
    {
        for (var times = 0; times < 3; times++)
        {
            road.Pass(20);
            road.Sleep(600);
        }
        road.PassUntil(() => road.All.All(player => player.IsInRunningMatch), 30, "the match");
        // Nobody was there to throw during the sleeps, so they must not count as skipped turns for
        // either seat.
        Assert.Equal([0, 0], road["Amie"].Ask(() => new[] { 1, 2 }.Select(LudoMatchState.Instance!.GetSkipCount)));
        road.Finish(atMost: 100);

        Assert.Equal((1008, 990), (road["Amie"].Cash, road["Ba"].Cash));
        Assert.All(road.All, road.AssertToldResult);
    }

    [Fact]
    public void The_first_one_back_cannot_call_the_other_out_for_the_operators_own_absence()
    {
        road.Pass(20);
        road.StopOperator();
        road.Pass(45);
        road.StartOperator();
        // Sent at once after the start, before any time passes in which Amie could be heard again.
        // The scores are the operator's own; only the claim that seat 1 is disconnected is false.
        road.Backend.Ask("POST", "match/submit-settlement.php", road["Ba"].Token, JsonSerializer.Serialize(new
        {
            match_id = 1,
            players = road.Seats.Select(seat =>
                new { seat_no = seat.No, score = seat.Score, moves_made = seat.Moves, disconnected = seat.No == 1 }),
        }));
        road.Finish(atMost: 130);

        Assert.Equal((1008, 990), (road["Amie"].Cash, road["Ba"].Cash));
    }

    [Fact]
    public void The_leader_cannot_freeze_the_match_by_sitting_on_its_saved_board()
    {
        road.Pass(20);
        road["Amie"].Kill();
        road.StopOperator();
        road.StartOperator();
        var match = JsonSerializer.Serialize(
            new { match_id = 1, match_ref = road.LastMatch.Ref, room_name = road.LastMatch.Room });
        var moves = road.Seats[1].Moves;
        // The condition is also the deed: each check asks for the saved board again in Amie's
        // name, while Ba, whose app was never closed, has to get a next move in.
        road.PassUntil(() =>
        {
            road.Backend.Ask("POST", "match/acquire-recovery-snapshot.php", road["Amie"].Token, match);
            return road.Seats[1].Moves > moves;
        }, 40, "Ba's next move");
    }

    [Fact]
    public void A_board_that_was_seen_to_end_decides_though_none_of_the_winners_moves_came()
    {
        road["Amie"].Http.Fault = HttpFault.NoConnection;
        // Ba's events still arrive but no settlement from Ba does, and nothing at all from Amie.
        // What is left to decide by is the end of the board itself.
        road["Ba"].Http.FaultOf = path => path.Contains("settlement") ? HttpFault.NoConnection : HttpFault.None;
        road.PassUntil(() => !road["Amie"].IsInRunningMatch, 140);
        road.Pass(2);
        road["Amie"].Kill();
        road.StopOperator();
        road.StartOperator();
        road.Finish(atMost: 60);

        Assert.Equal((1008, 990), (road["Amie"].Cash, road["Ba"].Cash));
    }

    /// <summary>The last turn turns the match, and the operator is killed before it asks for the board again.</summary>
    [Fact]
    public void An_end_that_players_have_seen_is_settled_though_the_operator_is_killed_with_it()
    {
        // Both throw 3 until the clock has run out; then the one who did not start throws 5, so
        // the final turn changes who leads.
        road.Dice = match => match.IsMatchExpiredPendingEnd && match.CurrentTurnSeat != match.StarterSeat ? 5 : 3;
        var board = new LudoMatchState();
        // Refreshes the local board from the relay, so it has to be called before the board is
        // looked at, as in the conditions below.
        bool Reads() => road.Relay.TryRead(road.LastMatch.Room, board.Shared);
        road.PassUntil(() => Reads() && board.IsMatchExpiredPendingEnd, 140);
        foreach (var player in road.All) player.Http.Fault = HttpFault.NoConnection;
        road.PassUntil(() => Reads() && board.MatchEnded == 1, 40);
        // If the operator had settled already, the restart would prove nothing.
        Assert.False(road.IsOver);
        foreach (var player in road.All) player.Kill();
        road.StopOperator();
        road.StartOperator();
        // All apps are closed, so the settlement can only come from the operator itself.
        road.Pass(2);

        Assert.True(road.IsOver, road.Story());
        // The local board still holds what was last read before the restart, and the settled
        // scores must equal it.
        Assert.Equal(new[] { 1, 2 }.Select(board.GetSeatTotalScore), road.Seats.Select(seat => seat.Score));
        foreach (var player in road.All) player.Open();
        road.Finish(atMost: 1);
        Assert.All(road.All, road.AssertToldResult);
        road.AssertWalletsFollowMatches();
    }
}
