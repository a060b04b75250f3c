/*
 * Takes whole apps from the search through play to a settled result, and checks wallets, ranks and
 * what the players were shown. Each test builds its own road, matches its players, lets time pass
 * until a condition holds and then has Finish bring the match to its end within a limit. Players
 * start with 1000, so expected sums follow from the fee and the prize. Cases cover duels, arenas,
 * house players, players who vanish and matches that are refunded.
 */
namespace LudoMivel.Game.Tests;

/// <summary>From the queue to a settled result and back home.</summary>
public sealed class PaidMatchTests
{
    [Fact]
    public void A_duel_is_played_settled_and_shown()
    {
        using var road = new Road("Amie", "Ba");
        road.Match("duel", fee: 25);
        road.Play();
        road.PassUntil(() => !road["Ba"].IsInRunningMatch, 330, "the end");
        road.Finish(atMost: 3);

        // Either may win, so the sums are sorted: 1000 - 25 = 975 for the loser, and 975 + 45 =
        // 1020 for the winner.
        Assert.Equal([975, 1020], road.All.Select(player => player.Cash).Order());
        Assert.Equal(road.Seats.Max(seat => seat.Score), road.Seats.Single(seat => seat.IsWinner).Score);
        Assert.All(road.All, road.AssertToldResult);
        Assert.Empty(road.All.SelectMany(player => player.Errors));
        road.AssertWalletsFollowMatches();

        // No page stood before the result.
        Assert.All(road.All, player => Assert.Single(player.Log, line => line.Contains("[ResultPanel] Shown")));
    }

    [Theory, InlineData("Victory", "Play Again"), InlineData("Defeat", "Try Again"), InlineData("Refund", "Find Match")]
    public void Another_match_begins_at_the_same_entry_without_a_look_at_home(string result, string action)
    {
        // The small step matters: the condition below looks at the screen after each step, and a
        // larger one could pass over a brief glimpse of home.
        using var road = new Road(Road.Short(30), "Amie", "Ba") { Step = 0.02 };
        road.Match("duel", fee: 25);
        if (result != "Refund") road.Play();
        else road["Ba"].PlaysByItself = true;
        // Compares two truths: for "Victory" seat 1 throws 5 and seat 2 throws 1; for the other
        // results it is the other way round.
        road.Dice = match => match.CurrentTurnSeat == 1 == (result == "Victory") ? 5 : 1;
        var amie = road["Amie"];
        road.PassUntil(() => amie.ResultOf(road.LastMatch.Id) == result, 90, "the result");
        road.Pass(2);
        amie.Tap(action);
        road.PassUntil(() =>
        {
            // Asserted inside the condition, so that it holds at every moment until the entry
            // appears, not just at the end.
            Assert.False(amie.Ask(() => Hand.SeesUncovered("MoreGamesButton") || Hand.SeesUncovered("BoardRoot")));
            return amie.Sees("ClassicFixedActionButton");
        }, 5, "the entry");
        road.Pass(1);
        Assert.True(amie.Sees("Entry D 25 · Win D 45"));
        amie.TapFindMatch();
        // Two fees of 25 leave 950, and the first match adds what it paid: 995 after a victory,
        // 950 after a defeat, 975 after a refund.
        road.PassUntil(() => amie.Cash == road.SeatOf(amie).Prize + road.SeatOf(amie).Refund + 950, 5, "the next fee");
    }

    [Fact]
    public void An_arena_is_settled_though_one_cancels_the_search_and_one_vanishes()
    {
        using var road = new Road("Waverer", "Amie", "Ba", "Cee", "Dawda");
        road["Waverer"].Search("arena", 50);
        road["Amie"].Search("arena", 50);
        road.Pass(2);
        road["Waverer"].CancelSearch();
        road.Pass(1);
        // Amie is not named, because her search is already running; the three others fill the
        // arena with her.
        road.Match("arena", 50, "Ba", "Cee", "Dawda");
        road.PassUntil(() => road["Amie"].Scene == Road.Board, 5);
        road.Play();
        road.Pass(120);
        var vanished = road["Cee"];
        vanished.Kill();
        road.PassUntil(() => !road.All.Any(player => player.IsInRunningMatch), 520, "the end");
        road.Finish(atMost: 3);

        // Four fees of 50 make 200, of which 180 is paid out: 950 + 117 = 1067 and 950 + 63 =
        // 1013. The others stay at 950, and Waverer, who cancelled, has the full 1000.
        Assert.Equal([950, 950, 1000, 1013, 1067], road.All.Select(player => player.Cash).Order());
        Assert.Equal((1000, 4), (road["Waverer"].Cash, road.SeatOf(vanished).Rank));
        // Waverer, first on the road, had no match to be told of, and the vanished player has no
        // open app to show a result.
        Assert.All(road.All.Skip(1).Where(player => player != vanished), road.AssertToldResult);
        road.AssertWalletsFollowMatches();
    }

    [Theory]
    [InlineData("duel")]
    [InlineData("arena")]
    public void House_players_fill_the_seats_and_play_at_a_persons_pace(string mode)
    {
        using var road = new Road(Road.Short(120, house: true), "Amie");
        road.Match(mode);
        road.Play();
        // Amie's app does not hold the board, so the house has to keep the match going.
        Assert.False(road["Amie"].Ask(() => LudoMatchState.Instance!.IsHolder));
        road.Finish(atMost: 140);

        // Amie's seat is held to the same range as those of the house: 6 to 39 moves, none
        // skipped, nothing refunded.
        Assert.All(road.Seats,
            seat => Assert.Equal((true, 0, 0), (seat.Moves is > 5 and < 40, seat.Skips, seat.Refund)));
        road.AssertToldResult(road["Amie"]);
        road.AssertWalletsFollowMatches();
    }

    [Fact]
    public void The_house_ends_a_duel_whose_player_vanished()
    {
        using var road = new Road(Road.Short(300, house: true), "Amie");
        road.Match();
        road.Play();
        road.Pass(30);
        road["Amie"].Kill();
        // At most 100 of the 300 seconds have gone by, so it is her absence that ends the match,
        // not the clock.
        road.Finish(atMost: 70);

        Assert.Equal(990, road["Amie"].Cash);
        road.AssertWalletsFollowMatches();
    }

    [Fact]
    public void The_house_brings_the_saved_board_into_a_room_that_was_forgotten()
    {
        using var road = new Road(Road.Short(60, house: true), "Amie");
        road.Match();
        road.Play();
        road.Pass(30);
        road["Amie"].Kill();
        // Taken before the room is dropped; the board that comes back must show just this count,
        // neither fewer moves nor a fresh start.
        var moves = road.Seats[0].Moves;
        road.Relay.EndRoom(road.LastMatch.Room, "");
        road.Pass(3);
        road["Amie"].Open();
        road.PassUntil(() => road["Amie"].IsInRunningMatch, 10);

        Assert.Equal((false, moves), road["Amie"].Ask(() =>
            (LudoMatchState.Instance!.IsHolder, LudoMatchState.Instance.GetMovesMade(1))));
        road.Finish(atMost: 50);
        Assert.True(road.Seats[0].Moves > moves);
        road.AssertToldResult(road["Amie"]);
    }

    [Fact]
    public void A_winner_who_leaves_at_the_end_is_not_reported_as_lost_by_a_slower_peer()
    {
        using var road = new Road(Road.Short(30), "Amie", "Ba");
        road.Match();
        road.Play();
        road.PassUntil(() => !road.All.Any(player => player.IsInRunningMatch), 50, "the end");
        var winner = road.All.MaxBy(player => road.SeatOf(player).Score)!;
        // Closed as soon as both boards have ended, while the settlement may still be under way.
        winner.Kill();
        road.Finish(atMost: 5);

        Assert.Equal(1008, winner.Cash);
    }

    [Fact]
    public void Who_was_home_first_wins_a_tie_whenever_the_events_come()
    {
        using var road = new Road(Road.Short(900), "Amie", "Ba") { Step = 0.25 };
        road.Match();
        // Set before Play, so that it governs the match from its first throw. Seat 2 throws twice
        // as far and is home first.
        road.Dice = match => match.CurrentTurnSeat == 1 ? 2 : 4;
        // Ba's turns are never reported, so an order taken from arriving events would favour Amie.
        // Both reach 448, and seat 2 must still win.
        road["Ba"].Http.FaultOf = path => path.Contains("turn-event") ? HttpFault.NoConnection : HttpFault.None;
        road.Play();
        road.PassUntil(() => road.IsOver, 900);

        Assert.Equal([(448, false), (448, true)], road.Seats.Select(seat => (seat.Score, seat.IsWinner)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_that_one_never_enters_is_refunded(bool saysReady)
    {
        using var road = new Road("Amie", "Ba");
        foreach (var player in road.All) player.Search();
        road.PassUntil(() => road["Ba"].Ask(() => GameplaySessionData.MatchId) != "", 5);
        road["Ba"].Kill();
        // Ba's app is already closed, so this claim to be ready has no player behind it. Both
        // cases must end in the same refund.
        if (saysReady) road.Backend.Ask("POST", "matchmaking/player-ready.php", road["Ba"].Token, """{"match_id":1}""");
        road.Finish(atMost: 80);

        Assert.All(road.All, player => Assert.Equal(1000, player.Cash));
        Assert.True(road["Amie"].HasRead("refund"), road.Story());
        road.AssertWalletsFollowMatches();
    }
}
