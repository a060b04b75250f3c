/*
 * Plays paid matches against the operator and its relay, disturbs them and checks that they go on
 * or lead to the result. Most tests follow one pattern: PlayAWhile stops both players and returns
 * the board as text, the test breaks something, and AssertPlaysOn demands the same board on both
 * sides and further moves. PlayAWhileByThemselves swaps in an operator that keeps no boards, so a
 * forgotten room must be restored from a saved copy. A ticket here means that the resume state
 * would let the player back onto the board.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A paid match in full play, against the operator and its relay, and what may befall it.</summary>
public sealed class LostMatchTests : IDisposable
{
    /// <summary>
    /// Counting requests to this path tells whether a board was fetched from the backend or came
    /// back without it.
    /// </summary>
    const string Acquire = "match/acquire-recovery-snapshot.php";

    Road road = new("Amie", "Ba", "Cee", "Dawda");

    RoadPlayer Amie => road["Amie"];
    RoadPlayer Ba => road["Ba"];

    public void Dispose() => road.Dispose();

    /// <summary>
    /// Sums the moves of the four seats as this player's copy of the match has them, so two players
    /// can differ while one lags behind.
    /// </summary>
    static int Moves(RoadPlayer player) =>
        player.Ask(() => Enumerable.Range(1, 4).Sum(LudoMatchState.Instance!.GetMovesMade));

    /// <summary>
    /// Makes the token positions into one text that can be compared before and after. It needs a
    /// match that is loaded, and fails without one.
    /// </summary>
    static string Board(RoadPlayer player) => player.Ask(() =>
        string.Join(',', LudoMatchState.Instance!.CaptureClassicEliteReconnectSnapshot()!.token_steps));

    static bool HasTicket(RoadPlayer player) => player.Ask(() => GameplayResumeState.CanResumeNow(Road.Board));

    /// <summary>
    /// A running match is not enough: the seat must be valid and the reconnect banner gone, or the
    /// player could not yet move.
    /// </summary>
    static bool IsSeated(RoadPlayer player) => player.IsInRunningMatch && player.Ask(() =>
        LudoMatchState.Instance!.IsValidActiveSeat(GameplaySessionData.LocalSeatNo)
        && !GameplayReconnectBannerUI.Instance!.IsShown);

    /// <summary>A Duel after some moves, whose players wait.</summary>
    string PlayAWhile()
    {
        road.Match("duel", 10, "Amie", "Ba");
        road.Play();
        road.PassUntil(() => Moves(Amie) >= 6, 60, "six moves");
        // Both stop playing, and the second that follows lets a move under way finish. Otherwise
        // the returned board could be out of date at once.
        Amie.PlaysByItself = Ba.PlaysByItself = false;
        road.Pass(1);
        return Board(Amie);
    }

    /// <summary>On a backend that leaves the boards to the players, and has the copy that one of them saved.</summary>
    string PlayAWhileByThemselves()
    {
        // The options can be given only when a road is built, so the one from the field is closed
        // and replaced. Dispose later closes the new one.
        road.Dispose();
        road = new(new OperatorOptions { HousePlayers = null, Matches = new() { KeepsBoards = false } }, "Amie", "Ba");
        var board = PlayAWhile();
        // Taken while nobody moves, so the copy matches the board that is returned. Both players
        // get it, whichever of them asks.
        var copy = Amie.Ask(() => Json.Write(LudoMatchState.Instance!.CaptureClassicEliteReconnectSnapshot()));
        Amie.Http.Answers[Acquire] = Ba.Http.Answers[Acquire] =
            (200, $$"""{"success":true,"lease_token":"lease","recovery_generation":1,"snapshot":{{copy}}}""");
        return board;
    }

    void AssertPlaysOn(string board)
    {
        // Compares the boards before play resumes, as any move would change them. Six further
        // moves, seen by both, then prove that the match is shared again and not merely displayed.
        road.PassUntil(() => IsSeated(Amie) && IsSeated(Ba), 30, "both seats");
        Assert.Equal((board, board), (Board(Amie), Board(Ba)));
        var moves = Moves(Amie);
        Amie.PlaysByItself = Ba.PlaysByItself = true;
        road.PassUntil(() => Moves(Amie) >= moves + 6 && Moves(Ba) >= moves + 6, 60, "further moves");
    }

    void ForgetRoom()
    {
        // The name has to be read before the cut. Both links go first, so neither player is in the
        // room when the relay ends it.
        var room = Amie.Ask(() => GameplaySessionData.NetworkSessionName);
        Amie.Rooms.Cut();
        Ba.Rooms.Cut();
        road.Relay.EndRoom(room, "");
        road.Pass(0.5);
    }

    [Theory]
    [InlineData("Amie")]
    [InlineData("Ba")]
    public void A_player_who_loses_the_relay_goes_home_with_a_ticket_and_finds_the_room_again(string name)
    {
        var board = PlayAWhile();
        var player = road[name];
        // Takes away the backend as well as the relay, so the player cannot recover on the board
        // and is sent home.
        player.Http.Fault = HttpFault.NoConnection;
        player.Rooms.Cut();
        road.PassUntil(() => player.Scene == Road.Home, 2, "home");
        road.Pass(3);
        // The ticket and session data must survive the trip home, and the match must not be
        // treated as finished.
        Assert.True(HasTicket(player) && player.Ask(() =>
            GameplaySessionData.HasData && !PendingMatchResultState.HasPendingResultOrSettlement));

        player.Http.Fault = HttpFault.None;
        AssertPlaysOn(board);
        // The room still had the board, so no recovery copy may have been asked for.
        Assert.DoesNotContain(Acquire, player.Http.Sent);
    }

    [Fact]
    public void A_relay_that_is_away_for_some_seconds_costs_nothing()
    {
        var board = PlayAWhile();
        Amie.Rooms.IsDown = Ba.Rooms.IsDown = true;
        road.Pass(5);
        Amie.Rooms.IsDown = Ba.Rooms.IsDown = false;
        // Counts the first start as well: at least one retry in the five seconds, and at most
        // seven, so the relay is not flooded.
        Assert.InRange(Amie.Rooms.Starts.Count, 2, 8);
        AssertPlaysOn(board);
    }

    /// <summary>
    /// A backend that keeps boards needs no request for a copy. Otherwise exactly one is sent by
    /// the two players together, so they cannot both restore the room.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void A_room_that_was_forgotten_gets_its_board_back_from_the_backend(bool keepsBoards, int asked)
    {
        var board = keepsBoards ? PlayAWhile() : PlayAWhileByThemselves();
        ForgetRoom();
        AssertPlaysOn(board);
        Assert.Equal(asked, Amie.Http.Sent.Concat(Ba.Http.Sent).Count(path => path == Acquire));
    }

    [Theory]
    [InlineData(HttpFault.Silence)]
    [InlineData(HttpFault.ServerError)]
    void A_forgotten_room_never_starts_the_match_anew_while_its_copy_is_out_of_reach(HttpFault fault)
    {
        var board = PlayAWhileByThemselves();
        Amie.Http.FaultOf = Ba.Http.FaultOf = path => path == Acquire ? fault : HttpFault.None;
        ForgetRoom();
        // Checks a hundred times over 20 seconds, because a match that started anew for a moment
        // would escape a single look at the end.
        for (var step = 0; step < 100; step++)
        {
            road.Pass(0.2);
            Assert.False(Amie.IsInRunningMatch || Ba.IsInRunningMatch);
        }
        Assert.True(HasTicket(Amie) && HasTicket(Ba));
        Amie.Http.FaultOf = Ba.Http.FaultOf = _ => HttpFault.None;
        AssertPlaysOn(board);
    }

    [Fact]
    public void A_forgotten_room_of_a_match_that_the_backend_has_closed_shows_the_result()
    {
        PlayAWhileByThemselves();
        Amie.Http.Answers[Acquire] = (409, """{"terminal":true,"code":"MATCH_OVER"}""");
        ForgetRoom();
        // With Ba gone nobody else can bring the match back, so what Amie sees follows from the
        // backend's refusal.
        Ba.Kill();
        road.PassUntil(() => Amie.Sees("Result pending"), 15, "the result");
        Assert.False(HasTicket(Amie));
    }

    [Fact]
    public void A_hundred_looks_elsewhere_and_a_pause_change_nothing()
    {
        var board = PlayAWhile();
        // Loses focus on even steps and regains it on odd ones, 200 times in four seconds, and
        // ends focused.
        for (var at = 0; at < 200; at++)
        {
            var focused = at % 2 == 1;
            Amie.Do(() => App.Frame.TellFocus(focused));
            road.Pass(0.02);
        }
        Amie.Do(() => App.Frame.TellPause(true));
        // Pausing must store a reconnect context in case the app does not come back; a return that
        // goes well has to clear it again.
        Assert.True(Amie.Ask(() => LudoMivelReconnectContext.HasPending));
        road.Pass(2);
        Amie.Do(() => App.Frame.TellPause(false));
        AssertPlaysOn(board);
        // A single start shows that none of the changes made the launcher replace a healthy
        // runner.
        Assert.Single(Amie.Rooms.Starts);
        Assert.False(Amie.Ask(() => LudoMivelReconnectContext.HasPending));
    }

    [Fact]
    public void Looks_elsewhere_do_not_disturb_a_start_that_is_trying_its_transports()
    {
        road.Relay.RefuseTransport("Tcp");
        road.Match("duel", 10, "Amie", "Ba");
        // Five seconds of focus changes cover the refused Tcp start and the one after it. Had a
        // change restarted the sequence, there would be more than two starts.
        for (var at = 0; at < 100; at++)
        {
            var focused = at % 2 == 1;
            Amie.Do(() => App.Frame.TellFocus(focused));
            road.Pass(0.05);
        }
        road.Play();
        Assert.Equal(2, Amie.Rooms.Starts.Count);
    }

    [Fact]
    public void A_runner_that_went_deaf_in_the_background_is_replaced_on_return()
    {
        var board = PlayAWhile();
        Ba.Do(() => App.Frame.TellPause(true));
        // The link falls silent without being cut, so the loss is noticed by a timeout, here
        // within nine seconds. While paused, Ba must stay on the board.
        Ba.Rooms.IsSilent = true;
        road.PassUntil(() => !Ba.Ask(() => LauncherPhone.Launcher.IsCurrentRunnerConnectedToServer()), 9);
        Assert.Equal(Road.Board, Ba.Scene);
        Ba.Do(() => App.Frame.TellPause(false));
        Ba.Rooms.IsSilent = false;
        AssertPlaysOn(board);
        Assert.Equal(2, Ba.Rooms.Starts.Count);
    }

    [Fact]
    public void A_sign_in_that_is_refused_on_the_way_back_leads_to_the_login()
    {
        PlayAWhile();
        // Refuses the session request that the way back depends on. The player must be signed out
        // and not left retrying.
        Ba.Http.Answers[SessionReply.Path] = (401, "{}");
        Ba.Rooms.Cut();
        road.PassUntil(() => Ba.Scene == "LoginScene", 5, "the login");
        Assert.False(Ba.Ask(() => AuthService.IsSignedIn));

        // Removes the refusal before signing in; otherwise the next way back would meet it again.
        Ba.Http.Answers.Clear();
        Ba.SignIn("Ba");
        Ba.Open();
        road.PassUntil(() => Ba.IsInRunningMatch, 5, "the way back");
    }

    [Fact]
    public void A_room_that_the_relay_ends_leads_to_the_result_whatever_the_window_does()
    {
        PlayAWhile();
        // The room is ended with a reason, unlike in ForgetRoom, and the players are still in it,
        // so this is a final end and not a loss to recover from.
        road.Relay.EndRoom(Amie.Ask(() => GameplaySessionData.NetworkSessionName), "over");
        road.Pass(1);
        Assert.True(Amie.Sees("Opponent left"));
        // Regaining focus may set off a reconnect, so each of the eight changes is followed by a
        // check that no ticket to the ended room has appeared.
        for (var at = 0; at < 8; at++)
        {
            var focused = at % 2 == 1;
            Amie.Do(() => App.Frame.TellFocus(focused));
            road.Pass(0.5);
            Assert.False(HasTicket(Amie));
        }
        Assert.True(Amie.Scene == Road.Board && Amie.Sees("Result pending"));
    }

    [Fact]
    public void A_seat_that_skips_three_turns_waits_for_its_result_while_the_others_play_on()
    {
        road.Match("arena");
        road.Play();
        // Amie stays connected but makes no more moves, so her turns run out until the third skip
        // puts her out of the match.
        Amie.PlaysByItself = false;
        road.PassUntil(() => !Amie.IsInRunningMatch, 120, "the third skip");
        road.Pass(2);
        // She waits on the board for a result that is stored as pending, and has no ticket back to
        // a seat she no longer holds.
        Assert.Equal((Road.Board, false, $"{road.LastMatch.Id}"),
            (Amie.Scene, HasTicket(Amie), Amie.Ask(() => PendingMatchResultState.PendingMatchId)));
        var moves = Moves(Ba);
        road.PassUntil(() => Moves(Ba) > moves + 4, 30, "further moves");
    }
}
