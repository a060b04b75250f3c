/*
 * Interrupts a running duel by a pause, lost focus or a quit and checks whether a way back is
 * stored, how long it lasts and when it goes. Play brings the phone into a started match,
 * App.Frame tells the interruption, and the outcome is read from LudoMivelReconnectContext and
 * GameplayResumeState. Time is moved on with phone.Pass.
 */
using System.Globalization;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>An interrupted match can be found again, and one that runs is left alone.</summary>
public sealed class ReconnectGuardTests : IDisposable
{
    readonly Phone phone = new();

    public void Dispose() => phone.Dispose();

    /// <summary>
    /// The setting holds UTC ticks of 100 nanoseconds, so 1e7 of them make a second.
    /// </summary>
    static double SecondsLeft(string key) =>
        (long.Parse(App.Settings.GetText(key), CultureInfo.InvariantCulture) - App.Clock.UtcNow.Ticks) / 1e7;

    void Play(int secondsLeft)
    {
        phone.Matched();
        phone.Open(Phone.Board);
        phone.Connect();
        phone.StartMatch(secondsLeft);
    }

    /// <summary>
    /// Two ways back are stored with their own limits. In these rows the ticket lasts 120 seconds
    /// longer than the context until both stop at 900, and even 15 seconds left give the context
    /// 60.
    /// </summary>
    [Theory]
    [InlineData(200, 600, 720)]
    [InlineData(15, 60, 180)]
    [InlineData(1200, 900, 900)]
    public void The_way_back_stays_open_as_long_as_the_match_may_last(int left, int context, int ticket)
    {
        Play(left);
        App.Frame.TellPause(true);
        Assert.Equal(context, SecondsLeft("LM_RECONNECT_V1_UNTIL_TICKS"), 0.01);
        Assert.Equal(ticket, SecondsLeft("LW_GAMEPLAY_RESUME_UNTIL_TICKS"), 0.01);
        Assert.Equal(("duel", "77", "match_77", 1), (LudoMivelReconnectContext.Mode, LudoMivelReconnectContext.MatchId,
            LudoMivelReconnectContext.NetworkSessionName, LudoMivelReconnectContext.SeatNo));
    }

    [Fact]
    public void A_match_that_runs_survives_a_hundred_looks_elsewhere()
    {
        phone.HasLauncher = true;
        phone.Answer("matchmaking/get-gameplay-session.php", 0, null);
        phone.Matched();
        phone.Open(Phone.Board);
        phone.Pass(1);
        var launcher = Find.First<GameplaySessionLauncher>()!;
        // The room is started by hand if the launcher has not connected by itself, because
        // StartMatch needs a connected board.
        if (!launcher.IsConnected) launcher.Node.GetOrAdd<RoomRunner>().StartRoom(new() { Room = "match_77" });
        phone.PassUntil(() => launcher.IsConnected && LudoMatchState.Instance is not null, atMost: 2);
        phone.StartMatch();
        var room = launcher.Get<RoomRunner>();
        for (var at = 0; at < 100; at++)
        {
            // Even steps lose the focus and odd ones regain it, so the last step, 99, leaves the
            // app in focus.
            App.Frame.TellFocus(at % 2 == 1);
            phone.Pass(0.2);
        }
        // The same runner object must still be there: a reconnect would have put a new one in its
        // place.
        Assert.Same(room, launcher.Get<RoomRunner>());
        Assert.True(launcher.IsConnected && phone.Match.MatchStarted == 1);
        Assert.False(LudoMivelReconnectContext.HasPending);
        Assert.Equal(Phone.Board, App.Scenes.Active!.Name);
    }

    /// <summary>
    /// With 30 seconds left in the match, the limit lies between 80 and 100 seconds away.
    /// </summary>
    [Theory]
    [InlineData(80, true)]
    [InlineData(100, false)]
    public void The_way_back_closes_in_time(double away, bool open)
    {
        Play(30);
        App.Frame.TellFocus(false);
        phone.Pass(away, step: 1);
        App.Frame.TellFocus(true);
        Assert.Equal(open, LudoMivelReconnectContext.HasPending);
    }

    [Fact]
    public void Nothing_leads_back_into_a_match_that_is_over_or_from_home()
    {
        Play(200);
        App.Frame.TellFocus(false);
        phone.FinishMatch();
        GameplayResumeState.Clear();
        // Losing the focus once more after the end must not store a way back again.
        App.Frame.TellFocus(false);
        Assert.False(LudoMivelReconnectContext.HasPending || GameplayResumeState.HasPendingResume);
        phone.GoTo(Phone.Home);
        App.Frame.TellQuit();
        Assert.False(LudoMivelReconnectContext.HasPending || GameplayResumeState.HasPendingResume);
    }
}
