/*
 * Follows a solo run of either contest through a lost runner, a minute without success, time in
 * the background and a closed app. Each test starts a run on LauncherPhone, disturbs it, passes
 * simulated time and checks that the run is still open. Quits shows whether the backend was told
 * to give the run up, which neither reconnecting nor closing the app may do.
 */
using static LudoMivel.Game.Tests.LauncherPhone;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A solo run gets a new runner where it is, and only the background can cost it.</summary>
public sealed class SoloReconnectTests : IDisposable
{
    readonly LauncherPhone device = new();

    Phone Phone => device.Phone;
    /// <summary>
    /// Adds up the requests of both contests, so one check serves either and would also notice a
    /// quit sent to the wrong one.
    /// </summary>
    int Quits => Phone.Sent("local-cup/quit-run.php").Length + Phone.Sent("global-combat/abandon-entry.php").Length;

    public void Dispose() => device.Dispose();

    [Theory]
    [InlineData(Contest.LocalCup)]
    [InlineData(Contest.GlobalCombat)]
    public void A_lost_runner_is_tried_every_two_seconds_and_the_run_goes_on(Contest contest)
    {
        device.StartRun(contest);
        var launcher = Launcher;
        device.Lose(forGood: true);
        Phone.Pass(5);
        // Three attempts within five seconds fit tries at about 0, 2 and 4 seconds.
        Assert.Equal((3, true), (launcher.Reconnect.Window.Attempts, IsBannerUp));

        Mend();
        device.AwaitFirstTurn();
        Phone.Pass(4);
        // The launcher must be the same object as before the loss: reconnecting replaces its
        // runner, not the launcher.
        Assert.Same(launcher, Launcher);
        Assert.False(IsBannerUp || launcher.IsReconnecting);
    }

    [Theory]
    [InlineData(Contest.LocalCup, "Local Cup", "Retry")]
    [InlineData(Contest.GlobalCombat, "Global Combat", "Lobby")]
    public void After_a_minute_the_player_chooses(Contest contest, string name, string choice)
    {
        device.StartRun(contest);
        device.Lose(forGood: true);
        // The two passes stand on either side of the limit: at 59 seconds the banner is still up,
        // at 61 the question has replaced it.
        Phone.Pass(59);
        Assert.True(IsBannerUp);
        Phone.Pass(2);
        Assert.Contains($"Could not reconnect to {name} within 60s.", Find.Active("ModalBody")!.Get<Label>()!.Text);
        Assert.False(IsBannerUp);

        Mend();
        Hand.Tap(choice);
        if (choice == "Retry") device.AwaitFirstTurn();
        else Phone.PassUntil(() => Shown == Phone.Home, atMost: 2);
        // Retry and Lobby both close the question and keep the run; going to the lobby does not
        // quit it.
        Assert.Equal((false, true, 0), (Hand.Sees(choice), LaunchedMatch.IsSoloRun, Quits));
    }

    /// <summary>
    /// Losing focus for 70 seconds costs nothing, and neither does 50 seconds minimised. Only
    /// minimised and longer than a minute, as with 70, forfeits the run.
    /// </summary>
    [Theory]
    [InlineData(Contest.LocalCup, false, 70, false)]
    [InlineData(Contest.GlobalCombat, false, 70, false)]
    [InlineData(Contest.LocalCup, true, 50, false)]
    [InlineData(Contest.GlobalCombat, true, 50, false)]
    [InlineData(Contest.LocalCup, true, 70, true)]
    [InlineData(Contest.GlobalCombat, true, 70, true)]
    public void Only_a_minute_in_the_background_forfeits(Contest contest, bool minimised, int away, bool forfeits)
    {
        device.StartRun(contest);
        var runner = Launcher.Connection.Runner;
        App.Frame.TellFocus(false);
        if (minimised) App.Frame.TellPause(true);
        Phone.Pass(away, step: 0.25);
        if (minimised) App.Frame.TellPause(false);
        App.Frame.TellFocus(true);
        // Another 30 seconds pass after the return, so a forfeit or reconnect that comes late
        // would still be seen.
        Phone.Pass(30, step: 0.25);
        Assert.Equal(forfeits ? Phone.Home : Phone.Board, Shown);
        Assert.Equal(forfeits, Hand.Sees("This run was closed after leaving the app."));
        // The very same runner must still be running, so a harmless absence causes no reconnect.
        if (!forfeits) Assert.Same(runner, Launcher.Connection.Running);
    }

    [Theory]
    [InlineData(Contest.LocalCup)]
    [InlineData(Contest.GlobalCombat)]
    public void Closing_the_app_leaves_the_run_open_for_the_next_start(Contest contest)
    {
        device.StartRun(contest);
        App.Frame.TellQuit();
        Phone.Kill();
        // The run is still on record after the kill and no quit was sent, so the next start can
        // resume it.
        Assert.Equal((true, 0), (LaunchedMatch.IsSoloRun, Quits));
        Assert.True(LudoMivelReconnectContext.CanResumeNow());
    }
}
