/*
 * Plays quits through with several whole apps, a relay and a backend, and checks scenes, wallets
 * and results on each side. A test builds a Road, matches the players, lets them play, breaks one
 * player's Http or Rooms, and quits by the taps in Quit. Http faults cut off the backend while the
 * room still hears the player; Rooms faults do the reverse. Time moves only through Pass and
 * PassUntil, so each wait is also a limit on how long a step may take.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>Quits of whole apps, with their launchers, against the operator.</summary>
public sealed class QuitRoadTests
{
    /// <summary>
    /// Runs with either player quitting, so the outcome can't hang on the order in which they
    /// joined.
    /// </summary>
    [Theory]
    [InlineData("Amie", "Ba")]
    [InlineData("Ba", "Amie")]
    public void Who_quits_a_duel_goes_home_and_the_other_is_paid(string quitter, string other)
    {
        using var road = new Road("Amie", "Ba");
        road.Match();
        road.PassUntil(() => road[quitter].Sees("Starting Match"), 20, "the countdown");
        road.Play();
        road.Pass(5);
        Quit(road[quitter]);
        road.PassUntil(() => road[quitter].Scene == Road.Home, 5, "home");
        road.PassUntil(() => road.IsOver, 20, "the settlement");
        // The checks come five seconds after the settlement, so a late scene change, result panel
        // or second payment would still be caught.
        road.Pass(5);

        Assert.Equal(Road.Home, road[quitter].Scene);
        // Wallets start at 1000 and the entry is 10: the quitter ends at 990, and the other above
        // 1000 with the prize.
        Assert.True(road[quitter].Cash == 990 && road[other].Cash > 1000);
        Assert.False(road[quitter].Ask(() => LudoMivelAAAResultPanelPresenter.IsVisible));
        Assert.True(road[other].Ask(() => LudoMivelAAAResultPanelPresenter.IsVisible));
        Assert.Empty(road.All.SelectMany(player => player.Errors));
        road.AssertBooksBalance();
    }

    /// <summary>
    /// The sentence shown and the money booked must agree. Without road.Play() nobody moves and the
    /// wallet returns to 1000; with it the entry is lost and 990 remains.
    /// </summary>
    [Theory]
    [InlineData(false, "If you quit now, your entry comes back, because not everyone has moved yet.", 1000)]
    [InlineData(true, "If you quit, you lose this match and your entry.", 990)]
    public void The_question_tells_what_becomes_of_the_entry(bool hasMoved, string question, int cash)
    {
        using var road = new Road("Amie", "Ba");
        road.Match();
        if (hasMoved) road.Play();
        road.Pass(5);
        var amie = road["Amie"];
        amie.Tap("BackButton");
        road.Pass(0.2);
        Assert.True(amie.Sees(question));
        amie.Tap("ConfirmQuitButton");
        road.PassUntil(() => road.IsOver, 20, "the settlement");
        Assert.Equal(cash, amie.Cash);
    }

    /// <summary>Both hear a second late of every move, and are heard as late.</summary>
    [Fact]
    public void The_entry_is_promised_only_as_long_as_a_quit_brings_it_back()
    {
        // Used both as the delay of each player's room and as the margin in the last check, so the
        // two must change together.
        const double Delay = 1;
        using var road = new Road("Amie", "Ba") { Step = 0.05 };
        road.Match();
        road.Play();
        foreach (var player in road.All) player.Rooms.Delay = TimeSpan.FromSeconds(Delay);
        foreach (var player in road.All) player.Tap("BackButton");
        var (board, promisedAt) = (new LudoMatchState(), new double[2]);
        // The condition also records: at each step it notes when each player last saw the promise,
        // before it asks the relay's own board whether both seats have moved.
        road.PassUntil(() =>
        {
            for (var at = 0; at < 2; at++)
                if (road.All[at].Sees("If you quit now, your entry comes back, because not everyone has moved yet."))
                    promisedAt[at] = road.Now;
            return road.Relay.TryRead(road.LastMatch.Room, board.Shared) && board.MovedSeats == 2;
        }, 60, "a move of each");
        // A quit needs a second to arrive, so the promise must vanish that much before the second
        // seat's move counts. If both have moved at 12.0, it may last be seen at 11.0. The lower
        // bound of 1 fails for a player who never saw it, whose entry stays 0.
        Assert.All(promisedAt, at => Assert.InRange(at, 1, road.Now - Delay));
    }

    /// <summary>
    /// The room has heard the quit but the backend answers with errors, so Amie must stay on the
    /// question and be able to confirm again.
    /// </summary>
    [Theory]
    [InlineData("duel", "Amie", "Ba")]
    [InlineData("arena", "Amie", "Ba", "Cee", "Dawda")]
    public void A_quit_that_the_backend_missed_waits_for_a_second_tap(string mode, params string[] names)
    {
        using var road = new Road(names);
        road.Match(mode);
        road.Play();
        road.Pass(5);
        var amie = road["Amie"];
        amie.Http.Fault = HttpFault.ServerError;
        Quit(amie);
        road.Pass(10);
        Assert.True(amie.Sees(
            "Could not finalize the exit with the backend. Check the connection and tap Quit again."));

        amie.Http.Fault = HttpFault.None;
        // The question is still open, so one tap on its button is enough; the way through the
        // settings isn't needed again.
        amie.Tap("ConfirmQuitButton");
        road.PassUntil(() => amie.Scene == Road.Home, 5, "home");
        road.Pass(5);
        // A duel ends with the quit and pays Ba. An arena goes on for the other three, and only
        // Amie, first in the list, is out.
        if (mode == "duel") Assert.True(road.IsOver && road["Ba"].Cash > 1000);
        else Assert.Equal([false, true, true, true], road.All.Select(player => player.IsInRunningMatch));
    }

    /// <summary>
    /// Leaving the question by "See result" must not lose the quit: the result stands at
    /// "Processing" while the backend fails, then turns to "Defeat" once it can be reached and the
    /// match has been settled.
    /// </summary>
    [Theory]
    [InlineData("duel", "Amie", "Ba")]
    [InlineData("arena", "Amie", "Ba", "Cee", "Dawda")]
    public void Who_waits_no_longer_for_a_quit_that_the_backend_missed_is_led_to_the_result(string mode, params string[] names)
    {
        using var road = new Road(Road.Short(60), names);
        road.Match(mode);
        road.Play();
        road.Pass(5);
        var amie = road["Amie"];
        amie.Http.Fault = HttpFault.ServerError;
        Quit(amie);
        road.Pass(10);
        amie.Tap("See result");
        road.PassUntil(() => amie.ResultOf(road.LastMatch.Id) == "Processing", 10, "the way to the result");

        amie.Http.Fault = HttpFault.None;
        road.PassUntil(() => amie.ResultOf(road.LastMatch.Id) == "Defeat", 120, "the result");
        road.Pass(1);
        Assert.Equal((990, true), (amie.Cash, amie.Sees("You left the match before its end.")));
        road.AssertWalletsFollowMatches();
    }

    /// <summary>
    /// Here the room is cut off, not the backend. As no quit was heard, "Stay" has to lead back to
    /// a seat that is still held.
    /// </summary>
    [Fact]
    public void Who_stays_after_a_quit_that_nobody_heard_is_still_in_the_match()
    {
        using var road = new Road("Amie", "Ba");
        road.Match();
        road.Play();
        road.Pass(5);
        var amie = road["Amie"];
        amie.Rooms.IsSilent = true;
        Quit(amie);
        road.PassUntil(() => amie.Sees(
            "Could not confirm the quit safely yet. Check the connection and tap Quit again."), 12);
        amie.Tap("Stay");
        road.Pass(3);
        amie.Rooms.IsSilent = false;

        road.PassUntil(() => amie.IsInRunningMatch, 10, "the way back");
        // Counted after the return, so the next wait proves that the seat is really played again
        // and not just shown.
        var moves = road.SeatOf(amie).Moves;
        road.PassUntil(() => road.SeatOf(amie).Moves > moves, 40, "a move");
    }

    [Theory, InlineData(1), InlineData(2), InlineData(2.5)]
    public void Who_has_a_slow_line_can_leave_all_the_same(double seconds)
    {
        using var road = new Road("Amie", "Ba");
        road.Match();
        road.Play();
        road.Pass(5);
        var amie = road["Amie"];
        amie.Rooms.Delay = TimeSpan.FromSeconds(seconds);
        // Lets the app live with the delay for a while before the quit, so that the slow line
        // itself is shown not to cost the seat.
        road.Pass(10);
        Quit(amie);
        road.PassUntil(() => amie.Scene == Road.Home, 12, "home");
        road.PassUntil(() => road.IsOver, 20, "the settlement");
        // The seat must be booked as quit, not as lost for some other reason such as a broken
        // line.
        Assert.Equal("quit", road.SeatOf(amie).LeftBy);
    }

    /// <summary>
    /// The app is opened anew while the backend is still out of reach, so the quit has to survive
    /// the restart and be delivered later. The two cases restore the connection right after the
    /// start or after 20 s at home.
    /// </summary>
    [Theory, InlineData(0), InlineData(20)]
    public void Who_quits_an_arena_out_of_the_backends_reach_and_closes_the_app_is_free_to_play_again(int secondsAtHome)
    {
        using var road = new Road("Amie", "Ba", "Cee", "Dawda");
        road.Match("arena");
        road.Play();
        road.Pass(5);
        var amie = road["Amie"];
        amie.Http.Fault = HttpFault.NoConnection;
        Quit(amie);
        road.Pass(3);
        amie.Open();
        road.Pass(secondsAtHome);
        amie.Http.Fault = HttpFault.None;
        road.PassUntil(() => amie.HasRead("Your match exit was confirmed."), 5, "the notice");
        amie.TryTap("OkayButton");

        amie.Choose();
        amie.TapFindMatch();
        // Two entries of 10 are paid by now, 1000 - 20 = 980, which shows that the old arena no
        // longer blocks a new match.
        road.PassUntil(() => amie.Cash == 980, 10, "the next entry");
        Assert.Equal("quit", road.SeatOf(amie).LeftBy);
        Assert.True(road["Ba"].IsInRunningMatch);
    }

    [Fact]
    public void Who_was_out_of_an_arena_and_played_on_elsewhere_sees_both_results()
    {
        using var road = new Road(Road.Short(100), "Amie", "Ba", "Cee", "Dawda", "Eve");
        road.Match("arena", 10, "Amie", "Ba", "Cee", "Dawda");
        road.Play();
        // The arena's id is kept here because road.LastMatch points to the duel later on.
        var (amie, arena) = (road["Amie"], road.LastMatch.Id);
        road.PassUntil(() => road.Seats.All(seat => seat.Moves > 0), 60, "a move of each");
        amie.PlaysByItself = false;
        // Amie stops acting and loses the seat while three others play on, so her result can only
        // be "Processing" for now.
        road.PassUntil(() => amie.ResultOf(arena) == "Processing", 90, "the way out");
        amie.Tap("Home");
        road.Pass(12);
        road.Match("duel", 10, "Amie", "Eve");
        road.Play();
        road.PassUntil(() => amie.ResultOf(road.LastMatch.Id) is "Victory" or "Defeat", 150, "the Duel's result");
        amie.Tap("Home");

        // The arena ends after she has gone on to the duel; its result must still come up by
        // itself, after the duel's was left.
        road.PassUntil(() => amie.ResultOf(arena) == "Defeat", 60, "the Arena's result");
        amie.Tap("Home");
        road.Pass(5);
        Assert.True(amie.IsAtRest);
        road.AssertWalletsFollowMatches();
    }

    /// <summary>
    /// The longer way to the question, through the settings. The order matters, as each tap brings
    /// up the next button.
    /// </summary>
    static void Quit(RoadPlayer player)
    {
        foreach (var button in (string[])["SettingsButton", "QuitButton", "ConfirmQuitButton"]) player.Tap(button);
    }
}
