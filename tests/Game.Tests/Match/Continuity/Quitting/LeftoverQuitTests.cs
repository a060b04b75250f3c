/*
 * Leaves a run whose quit could not be sent, lets something newer begin, and checks that the old
 * run gets its 4 points while the newer thing stays as it is. LeaveUnsent prepares the old run and
 * leaves the line on Error, so nothing is delivered until a test sets it to Good. Delivery then
 * happens along the way, when a run is started or a scene is shown.
 */
using static LudoMivel.Game.Tests.Contest;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A quit that could not be sent settles its own run and touches nothing that came after it.</summary>
public sealed class LeftoverQuitTests
{
    /// <summary>
    /// With isExplicit false nobody quits: the app is paused, and 65 seconds away must turn the run
    /// into a waiting quit by themselves. The assertion guards this, since the tests would prove
    /// nothing without a waiting quit.
    /// </summary>
    static (int, string) LeaveUnsent(ContestPhone app, bool isExplicit = true)
    {
        var run = app.StartRun();
        app.Move(run);
        app.Confirm(run);
        app.Line = Line.Error;
        if (isExplicit) app.Quit();
        else app.Pause(true);
        app.Phone.Pass(65, step: 0.5);
        Assert.True(app.IsQuitWaiting);
        return run;
    }

    [Theory]
    [InlineData(GlobalCombat, true)]
    [InlineData(GlobalCombat, false)]
    [InlineData(LocalCup, true)]
    [InlineData(LocalCup, false)]
    public void The_next_run_survives(Contest contest, bool isExplicit)
    {
        using var app = new ContestPhone(contest);
        var old = LeaveUnsent(app, isExplicit);
        app.Line = Line.Good;
        var next = app.StartRun();
        Assert.Equal(("Forfeited 4", "Active 0"), (app.Booked(old), app.Booked(next)));
        Assert.Equal(next, app.OpenRun);
        // These flags belonged to the old run. Settling it has to clear them without touching
        // OpenRun, which is already the next one.
        Assert.Equal((false, false, false, "play"), (app.IsBeingQuit, app.IsGraceOver, app.IsQuitWaiting, app.Offer()));
        if (contest == LocalCup) Assert.Equal(next.Id, LocalCupSessionData.PendingRunId);
    }

    [Theory]
    [InlineData(GlobalCombat)]
    [InlineData(LocalCup)]
    public void A_second_quit_does_not_push_the_first_out(Contest contest)
    {
        using var app = new ContestPhone(contest);
        // The line is still on Error during the second call, so both quits have to be kept side by
        // side.
        var (first, second) = (LeaveUnsent(app), LeaveUnsent(app));
        app.Line = Line.Good;
        app.Phone.Kill();
        app.Show(Phone.Home);
        Assert.Equal(("Forfeited 4", "Forfeited 4", false), (app.Booked(first), app.Booked(second), app.IsQuitWaiting));
    }

    [Theory]
    [InlineData(GlobalCombat, true)]
    [InlineData(GlobalCombat, false)]
    [InlineData(LocalCup, true)]
    [InlineData(LocalCup, false)]
    public void A_duel_survives(Contest contest, bool isExplicit)
    {
        using var app = new ContestPhone(contest);
        var old = LeaveUnsent(app, isExplicit);
        app.Line = Line.Good;
        app.Phone.Matched();
        var match = GameplaySessionData.MatchId;
        // The ticket back into the duel is there before the board is shown, so clearing up after
        // the old run could wrongly take it along.
        GameplayResumeState.MarkPending(Phone.Board, match, 1, 200);
        app.Show(Phone.Board);
        Assert.Equal(("Forfeited 4", false), (app.Booked(old), app.IsQuitWaiting));
        Assert.Equal((match, match), (GameplaySessionData.MatchId, GameplayResumeState.ResumeMatchId));
    }

    [Theory]
    [InlineData(GlobalCombat, true)]
    [InlineData(GlobalCombat, false)]
    [InlineData(LocalCup, true)]
    [InlineData(LocalCup, false)]
    public void Another_player_on_the_device_sends_nothing_of_it(Contest contest, bool wasQuit)
    {
        using var app = new ContestPhone(contest);
        var old = wasQuit ? LeaveUnsent(app) : app.StartRun();
        // This run is confirmed but not quit. The 70 seconds with the app closed make it overdue.
        if (!wasQuit) app.Confirm(old);
        app.CloseFor(70);
        app.Line = Line.Good;
        app.Phone.Requests.Clear();
        app.SignIn("Ba");
        app.Show(Phone.Home);
        Assert.Equal((0, "play", null), (app.Phone.Requests.Count, app.Offer(), app.OpenRun));

        var own = app.StartRun();
        app.Move(own);
        app.Quit();
        // The old run is still active with 0, although 4 points are confirmed. They are booked
        // once its own player is back.
        Assert.Equal(("Active 0", "Forfeited 0"), (app.Booked(old), app.Booked(own)));

        app.SignIn("Amie");
        app.Show(Phone.Home);
        Assert.Equal(("Forfeited 4", false), (app.Booked(old), app.IsQuitWaiting));
    }
}
