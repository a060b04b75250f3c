/*
 * Checks what becomes of a solo contest run when the player pauses, closes the app or looks at
 * another window. Each test builds its own ContestPhone, starts a run, lets time pass in one of
 * these ways and then compares the operator's books with what the device still stores. The times
 * lie on either side of the sixty seconds of grace. Most cases run for both contests, whose
 * handlers keep their marks in different places.
 */
using static LudoMivel.Game.Tests.Contest;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A run waits a minute for a player who is away, and without end for one who looks elsewhere.</summary>
public sealed class AbsenceTests
{
    /// <summary>
    /// Leaves a run whose move has been made on the device. Only with isConfirmed do the operator
    /// and the device's checkpoint know of it, and only then can a forfeit book its 4 points.
    /// </summary>
    static (int, string) PlayOneMove(ContestPhone app, bool isConfirmed = true)
    {
        var run = app.StartRun();
        app.Move(run);
        if (isConfirmed) app.Confirm(run);
        return run;
    }

    [Theory]
    [InlineData(GlobalCombat, 59, true, "Active 0", "play")]
    [InlineData(GlobalCombat, 61, true, "Forfeited 4", "play")]
    [InlineData(GlobalCombat, 61, false, "Active 0", "play")]
    [InlineData(LocalCup, 59, true, "Active 0", "play")]
    [InlineData(LocalCup, 61, true, "Forfeited 4", "play")]
    [InlineData(LocalCup, 61, false, "Active 0", "play")]
    public void The_app_is_put_aside(Contest contest, int seconds, bool isConfirmed, string booked, string offer)
    {
        using var app = new ContestPhone(contest);
        var run = PlayOneMove(app, isConfirmed);
        app.Pause(true);
        app.Phone.Pass(seconds, step: 0.25);
        app.Pause(false);
        // Two more minutes after the return show that the countdown has stopped: a run left for 59
        // seconds must not be forfeited later.
        app.Phone.Pass(120, step: 1);
        app.Show(Phone.Board);
        // After 61 seconds the device gives up the run even if no move was confirmed, although the
        // operator then still books "Active 0".
        Assert.Equal((booked, offer, seconds < 60), (app.Booked(run), app.Offer(), app.OpenRun is not null));
        Assert.Equal((false, false), (app.IsQuitWaiting, app.IsGraceOver));
        // Passes on an empty list too, as when the player was back within the minute and no quit
        // was sent.
        Assert.All(app.Quits, quit => Assert.Equal("disconnect_grace_expired_forfeit_from_checkpoint",
            (string?)ContestPhone.BodyOf(quit)["reason"]));
    }

    [Theory]
    [InlineData(GlobalCombat, Line.Error)]
    [InlineData(GlobalCombat, Line.HalfReply)]
    [InlineData(LocalCup, Line.Silent)]
    [InlineData(LocalCup, Line.HalfReply)]
    public void A_forfeit_that_fails_keeps_the_run_shut_and_is_sent_on_return(Contest contest, Line line)
    {
        using var app = new ContestPhone(contest);
        var run = PlayOneMove(app);
        app.Line = line;
        app.Pause(true);
        // Twenty seconds beyond the minute, so the forfeit has been tried and has failed.
        // HalfReply lets requests through to the operator and spoils only the replies, yet the
        // books must still read "Active 0".
        app.Phone.Pass(80, step: 0.5);
        Assert.Equal((true, true, "Active 0"), (app.IsGraceOver, app.IsQuitWaiting, app.Booked(run)));

        // The line must be good before the return, because the return itself sends the waiting
        // forfeit.
        app.Line = Line.Good;
        app.Pause(false);
        app.Phone.Pass(1);
        Assert.Equal((false, false, "Forfeited 4"), (app.IsGraceOver, app.IsQuitWaiting, app.Booked(run)));
    }

    [Theory]
    [InlineData(GlobalCombat)]
    [InlineData(LocalCup)]
    public void A_forfeit_whose_answer_was_lost_is_not_sent_for_ever(Contest contest)
    {
        using var app = new ContestPhone(contest);
        PlayOneMove(app);
        // An answer set for a path goes before the operator's, so the device hears that the run is
        // already forfeited. It must then drop its waiting quit and show the 4 points of its own
        // checkpoint.
        app.Phone.Answer($"{app.Folder}/checkpoint.php", 409, """{"success":false,"code":"RUN_FORFEITED"}""");
        app.CloseFor(70);
        app.Show(Phone.Home);
        Assert.Equal((false, 4, null), (app.IsQuitWaiting, app.ShownScore, app.OpenRun));
    }

    [Theory]
    [InlineData(GlobalCombat, 30, "Active 0")]
    [InlineData(GlobalCombat, 70, "Forfeited 4")]
    [InlineData(LocalCup, 30, "Active 0")]
    [InlineData(LocalCup, 70, "Forfeited 4")]
    public void The_app_is_closed(Contest contest, int seconds, string booked)
    {
        using var app = new ContestPhone(contest);
        var run = PlayOneMove(app);
        app.CloseFor(seconds);
        app.Show(Phone.Home);
        Assert.Equal(booked, app.Booked(run));
    }

    [Theory]
    [InlineData(GlobalCombat, "Active 0")]
    [InlineData(LocalCup, "Forfeited 4")]
    public void Without_a_resume_marker_only_the_cup_goes_by_the_time_of_the_pause(Contest contest, string booked)
    {
        using var app = new ContestPhone(contest);
        var run = PlayOneMove(app);
        app.CloseFor(70);
        // Comes between closing and reopening, so the next start finds no marker. Seventy seconds
        // would be too long for either contest, but only the cup still has another record of the
        // absence to go by.
        app.ForgetResumeMarker();
        app.Show(Phone.Home);
        Assert.Equal(booked, app.Booked(run));
    }

    [Theory]
    [InlineData(GlobalCombat)]
    [InlineData(LocalCup)]
    public void An_absence_is_over_once_the_run_is_back_on_the_board(Contest contest)
    {
        using var app = new ContestPhone(contest);
        var run = PlayOneMove(app);
        app.Pause(true);
        app.Show(Phone.Home);
        app.ForgetResumeMarker();
        // No Pause(false) follows the pause here: opening the board alone must end the absence, or
        // the next two minutes would cost the run.
        app.Show(Phone.Board);
        app.Phone.Pass(120, step: 1);
        app.Show(Phone.Board);
        Assert.Equal("Active 0", app.Booked(run));
    }

    [Theory]
    [InlineData(GlobalCombat)]
    [InlineData(LocalCup)]
    public void A_window_without_the_focus_forfeits_nothing(Contest contest)
    {
        using var app = new ContestPhone(contest);
        app.Phone.HasLauncher = true;
        var run = app.StartRun();
        app.Phone.PassUntil(() => app.Phone.Match.MatchStarted == 1, atMost: 10);
        App.Frame.TellFocus(false);
        app.Phone.Pass(70, step: 0.25);
        // Looks at the runs while the focus is still away, when a wrongly counted absence would
        // already have passed the minute.
        app.LookAtRuns();
        App.Frame.TellFocus(true);
        app.Phone.Pass(1);
        Assert.Equal((run, Phone.Board, false), (app.OpenRun, App.Scenes.Active!.Name, app.IsGraceOver));
        Assert.False(LocalCupResumeState.IsExpired || GlobalCombatResumeState.IsExpired);
    }

    [Fact]
    public void A_frozen_run_keeps_its_way_back_when_the_player_returns_to_the_window()
    {
        using var app = new ContestPhone(LocalCup);
        app.Phone.HasLauncher = true;
        app.StartRun();
        LudoMivelSoloContestConnectivityGuard.NotifyAuthoritativeTurnConflict("SCORE_CHAIN_MISMATCH");
        // The focus and the pause both report a return that no absence preceded; neither may take
        // the frozen run's way back.
        App.Frame.TellFocus(true);
        app.Pause(false);
        Assert.True(LocalCupResumeState.CanResumeNow);
    }
}
