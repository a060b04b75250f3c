/*
 * Checks how a solo run is given up, where there is no opponent and the backend settles the score.
 * Each test starts a run through Start, sets app.Line to a good or failing backend, quits, and
 * looks at what is booked and what the device still holds. The two contests differ when the
 * backend fails: a cup run is left anyway and its quit waits, a combat run stays open.
 */
using static LudoMivel.Game.Tests.HudOnScreen;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>Giving up a solo run on the real scene, against the operator.</summary>
public sealed class RunQuitTests
{
    static bool IsHome => App.Scenes.Active?.Name == Phone.Home;

    [Theory]
    [InlineData(Contest.LocalCup)]
    [InlineData(Contest.GlobalCombat)]
    public void A_run_is_settled_from_its_checkpoint_on_the_way_home(Contest contest)
    {
        using var app = new ContestPhone(contest);
        var run = Start(app);
        Hand.Back();
        Assert.Equal("You have not moved yet, so you keep your entry and can play it until the event ends.",
            Text("QuitWarningRow"));
        // Closes the question again, so the next Back opens it with the text that fits a moved
        // run.
        Hand.Back();
        app.Move(run);
        app.Confirm(run);
        Hand.Back();
        Assert.Equal("If you quit, your last confirmed score counts. You need a new entry to play again.",
            Text("QuitWarningRow"));
        Assert.True(LudoMivelFrenchText.Knows(Text("QuitWarningRow")));
        Quit();
        Hand.WaitUntil(() => IsHome);
        Assert.Equal(("Forfeited 4", 1, null, false),
            (app.Booked(run), app.Quits.Length, app.OpenRun, app.IsBeingQuit));
    }

    [Fact]
    public void A_cup_run_is_left_whatever_the_backend_says()
    {
        using var app = new ContestPhone(Contest.LocalCup);
        app.Move(Start(app));
        app.Line = Line.Error;
        // A match result that is awaited from elsewhere; quitting the run must leave it alone.
        PendingMatchResultState.SetPending("77");
        Quit();
        Hand.WaitUntil(() => IsHome, 30);
        Assert.Equal((null, true), (app.OpenRun, app.IsQuitWaiting));
        Assert.Equal("77", PendingMatchResultState.PendingMatchId);
    }

    [Fact]
    public void A_combat_run_is_left_only_with_the_backends_word()
    {
        using var app = new ContestPhone(Contest.GlobalCombat);
        var run = Start(app);
        app.Line = Line.Error;
        Quit();
        Hand.WaitFor("Could not record your quit yet. Check connection and tap QUIT again.", 30);
        // The run is still the open one, so the next tap can settle it.
        Assert.Equal(run, app.OpenRun);

        app.Line = Line.Good;
        Quit();
        Hand.WaitUntil(() => IsHome);
    }

    /// <summary>
    /// Waits until the match has started, because before that a quit would meet a different state.
    /// The returned pair names the run in later calls to Move, Confirm and Booked.
    /// </summary>
    static (int Id, string Token) Start(ContestPhone app)
    {
        App.Scenes.Register(SceneList.All);
        var run = app.StartRun();
        Hand.WaitUntil(() => LudoMatchState.Instance is { MatchStarted: 1 });
        return run;
    }
}
