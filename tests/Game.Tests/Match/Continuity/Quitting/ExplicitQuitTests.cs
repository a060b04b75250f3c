/*
 * Drives a solo contest run on a simulated phone up to a chosen stage, gives it up, and compares
 * what the app says and shows with what the backend has booked. Play reaches the stage; the tests
 * then call Quit or BeginQuit and read Booked, ShownScore and the waiting flags. Play comes before
 * the line is changed, so that the quit is what meets the bad line. Such a quit stays stored until
 * the line is Good again and Home is shown, which delivers it.
 */
using static LudoMivel.Game.Tests.Contest;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A run that the player gives up scores what the backend has confirmed, sooner or later.</summary>
public sealed class ExplicitQuitTests
{
    const string Settled = "Run settled from the last server-confirmed checkpoint.";
    const string Saved = "Global Combat quit saved. You must join again to play another run.";
    const string Unverified = "Could not verify the last server checkpoint. Explicit quit will retry.";

    /// <summary>
    /// The order of the values matters, because Play compares with &gt;= and a later stage includes
    /// the steps of the earlier ones. ConfirmedUnheard stands before Confirmed and differs from it
    /// in one thing: the app has not heard of the confirmation.
    /// </summary>
    public enum Got { NoMove, Moved, ConfirmedUnheard, Confirmed }

    /// <summary>
    /// Returns the run's id and token, the pair by which Booked later finds the run on the backend.
    /// </summary>
    static (int, string) Play(ContestPhone app, Got got)
    {
        var run = app.StartRun();
        if (got >= Got.Moved) app.Move(run);
        // ConfirmedUnheard passes both comparisons, so it moves and confirms, but with isHeard
        // false. The backend then holds 4 points that the app does not know of.
        if (got >= Got.ConfirmedUnheard) app.Confirm(run, isHeard: got == Got.Confirmed);
        return run;
    }

    /// <summary>
    /// The number of requests tells the ways of settling apart. A checkpoint the app has heard of
    /// takes one, while after a move without a heard checkpoint it takes two. Before a move
    /// GlobalCombat still asks once and LocalCup not at all, and both leave the entry active.
    /// </summary>
    [Theory]
    [InlineData(GlobalCombat, Got.NoMove, "No confirmed checkpoint; entry remains reusable.", 1, "Active 0", -1)]
    [InlineData(GlobalCombat, Got.Moved, Settled, 2, "Forfeited 0", 0)]
    [InlineData(GlobalCombat, Got.ConfirmedUnheard, Settled, 2, "Forfeited 4", 4)]
    [InlineData(GlobalCombat, Got.Confirmed, Settled, 1, "Forfeited 4", 4)]
    [InlineData(LocalCup, Got.NoMove, "Quit before move. Run can remain reusable.", 0, "Active 0", -1)]
    [InlineData(LocalCup, Got.Moved, Settled, 2, "Forfeited 0", 0)]
    [InlineData(LocalCup, Got.ConfirmedUnheard, Settled, 2, "Forfeited 4", 4)]
    [InlineData(LocalCup, Got.Confirmed, Settled, 1, "Forfeited 4", 4)]
    public void A_quit_is_settled_from_the_checkpoint(Contest contest, Got got, string message, int requests,
        string booked, int shown)
    {
        using var app = new ContestPhone(contest);
        var run = Play(app, got);
        Assert.Equal((true, message), app.Quit());
        Assert.Equal((requests, booked, shown), (app.Phone.Requests.Count, app.Booked(run), app.ShownScore));
        // The backend knows better now: a new entry may be there, whose reply was lost.
        Assert.Equal("play", app.Offer());
        // What stays stored depends on the contest: GlobalCombat keeps a run number once a move
        // was made, while LocalCup and an untouched run leave none above 0.
        Assert.Equal(contest == GlobalCombat && got != Got.NoMove, app.StoredRun > 0);
        Assert.Equal((false, false, null), (app.IsQuitWaiting, app.IsBeingQuit, app.OpenRun));
    }

    /// <summary>
    /// After a move GlobalCombat lets the player leave on a bad line, with the score the app knows:
    /// 4 when the checkpoint was heard, otherwise 0. LocalCup does so only with a heard checkpoint;
    /// without one it shows no score (-1) and keeps the player in the quit.
    /// </summary>
    [Theory]
    [InlineData(GlobalCombat, Got.NoMove, Line.Error, false, -1,
        "Could not verify the last Global Combat checkpoint. Explicit quit will retry.")]
    [InlineData(GlobalCombat, Got.Moved, Line.Silent, true, 0, Saved)]
    [InlineData(GlobalCombat, Got.ConfirmedUnheard, Line.HalfReply, true, 0, Saved)]
    [InlineData(GlobalCombat, Got.Confirmed, Line.Error, true, 4, Saved)]
    [InlineData(GlobalCombat, Got.Confirmed, Line.Silent, true, 4, Saved)]
    [InlineData(GlobalCombat, Got.Confirmed, Line.HalfReply, true, 4, Saved)]
    [InlineData(LocalCup, Got.Moved, Line.Silent, false, -1, Unverified)]
    [InlineData(LocalCup, Got.ConfirmedUnheard, Line.HalfReply, false, -1, Unverified)]
    [InlineData(LocalCup, Got.Confirmed, Line.Error, true, 4, "Backend error: ")]
    [InlineData(LocalCup, Got.Confirmed, Line.Silent, true, 4,
        "Explicit quit saved locally; server settlement will retry.")]
    [InlineData(LocalCup, Got.Confirmed, Line.HalfReply, true, 4, "Submit failed.")]
    public void A_quit_that_does_not_arrive_is_sent_from_home_after_a_restart(Contest contest, Got got, Line line,
        bool mayLeave, int shown, string message)
    {
        using var app = new ContestPhone(contest);
        var (id, token) = Play(app, got);
        app.Line = line;
        var answer = app.Quit();
        Assert.StartsWith(message, answer.Message);
        // Leaving and being in the quit exclude each other, hence !mayLeave for IsBeingQuit. The
        // quit waits to be sent in both cases.
        Assert.Equal((mayLeave, shown, !mayLeave, true),
            (answer.Ok, app.ShownScore, app.IsBeingQuit, app.IsQuitWaiting));
        Assert.Equal((got == Got.NoMove ? "play" : "join_again", "play"), (app.Offer(), app.Offer("Ended")));
        // The waiting quit must outlast a restart, and its run token must not turn up in PlainFile
        // for that.
        Assert.DoesNotContain(token, app.Phone.PlainFile);

        // The line has to be good before Home is shown, since Home sends the waiting quit. Killing
        // the app first proves that the quit comes from storage and not from memory.
        app.Line = Line.Good;
        app.Phone.Kill();
        app.Show(Phone.Home);
        // The backend's checkpoint decides, not the score shown on leaving: a ConfirmedUnheard run
        // of GlobalCombat was left with 0 on the screen and is booked with 4.
        Assert.Equal(got switch { Got.NoMove => "Active 0", Got.Moved => "Forfeited 0", _ => "Forfeited 4" },
            app.Booked((id, token)));
        Assert.Equal((false, false, null), (app.IsQuitWaiting, app.IsBeingQuit, app.OpenRun));
    }

    /// <summary>
    /// The body is compared as one text, so a renamed, added or moved field breaks the test, as
    /// does a number written another way.
    /// </summary>
    [Theory]
    [InlineData(GlobalCombat, """
        {"event_id":9,"entry_id":1,"run_id":1,"run_token":"T","reason":"explicit_quit_after_confirmed_checkpoint",
        "settle_from_checkpoint":true,"checkpoint_move_number":1,"checkpoint_score_hint":4,"moves_made":1,
        "moves_used":1,"client_moves_made":1,"entry_consumed":true,"attempt_consumed":true}
        """)]
    [InlineData(LocalCup, """
        {"event_id":9,"local_cup_event_id":9,"entry_id":1,"run_id":1,"local_cup_run_id":1,"run_token":"T",
        "local_cup_run_token":"T","score":4,"moves_made":1,"moves_used":1,"duration_seconds":1,
        "reason":"explicit_quit_after_confirmed_checkpoint","completed":true,"country_code":"GM","final_score":4,
        "submitted_score":4,"total_score":4,"settled_score":4,"result_score":4,"quit_score":4,"checkpoint_score_hint":4,
        "settle_from_checkpoint":true,"is_quit":true,"forfeited":true,"entry_consumed":true,"attempt_consumed":true,
        "score_breakdown_json":"{\"turns_taken\":0,\"raw_chargeable_turns\":1,\"moves_made\":1,\"skips_used\":0,
        \"allowed_moves\":30,\"source\":\"local_cup_quit\"}"}
        """)]
    public void The_backend_gets_the_fields_it_knows(Contest contest, string body)
    {
        using var app = new ContestPhone(contest);
        var (_, token) = Play(app, Got.Confirmed);
        app.Quit();
        // The expected text is broken over several lines for reading and joined again here. The
        // run's own token is replaced by T, and Assert.Single also demands that exactly one quit
        // was sent.
        Assert.Equal(body.ReplaceLineEndings(""), Phone.TextOf(Assert.Single(app.Quits)).Replace(token, "T"));
    }

    [Theory]
    [InlineData(GlobalCombat)]
    [InlineData(LocalCup)]
    public void A_second_try_is_refused_until_the_first_ends_or_goes_with_its_scene(Contest contest)
    {
        using var app = new ContestPhone(contest);
        var run = Play(app, Got.Confirmed);
        app.Line = Line.Silent;
        var menu = new Node("Menu").Add<ContestPhone.Menu>();
        // On the silent line this try gets no answer. Its callback fails the test, so it must not
        // be called even later, when the scene is gone.
        menu.Run(app.BeginQuit((_, _) => Assert.Fail()));
        var said = "";
        // No time passes before the message is read, so the refusal has to come at once from the
        // routine's first step.
        menu.Run(app.BeginQuit((_, message) => said = message));
        Assert.Equal("A solo-contest settlement is already in progress.", said);

        app.Line = Line.Good;
        // Home replaces the scene, and the unfinished try ends with it. The quit it had stored is
        // then sent from there.
        app.Show(Phone.Home);
        Assert.Equal("Forfeited 4", app.Booked(run));
    }

    [Theory]
    [InlineData(GlobalCombat)]
    [InlineData(LocalCup)]
    public void A_move_on_the_board_uses_the_entry_up(Contest contest)
    {
        using var app = new ContestPhone(contest);
        var run = app.StartRun();
        app.Phone.StartSoloBoard();
        var (board, player) = (app.Phone.Match, new CarefulPlayer());
        // Asks for a move again and again while seat 1 has none, as one request need not be taken
        // up at once, and stops when the board counts it.
        app.Phone.PassUntil(() =>
        {
            if (board.GetMovesMade(1) == 0) player.Decide(board, 1).Ask(board, 1);
            return board.GetMovesMade(1) > 0;
        }, atMost: 20);
        // app.Move was not called here, so the message for a used entry shows that the board
        // itself marked the run as moved.
        Assert.Equal((true, Settled), app.Quit());
        // Just the start is compared, because the points depend on the move the player chose.
        Assert.StartsWith("Forfeited", app.Booked(run));
    }
}
