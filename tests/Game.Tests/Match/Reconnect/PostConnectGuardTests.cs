/*
 * Checks what the launcher does once a room is joined but play cannot go on: the match is gone, is
 * stuck at its end, or has dropped the player's seat. Each test rejoins through LauncherPhone,
 * breaks the match or edits the saved board, lets simulated time pass and looks at the scene, the
 * ticket and the result. The backend's answer must be set before the time passes in which it is
 * asked for.
 */
using static LudoMivel.Game.Tests.LauncherPhone;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A room is joined, but its match is missing, stuck or has no seat for the player.</summary>
public sealed class PostConnectGuardTests : IDisposable
{
    readonly LauncherPhone device = new();

    Phone Phone => device.Phone;

    public void Dispose() => device.Dispose();

    [Fact]
    public void A_live_match_that_never_shows_up_is_asked_for_twice_and_then_built_anew()
    {
        device.Rejoin();
        Phone.Match.DestroyNow();
        Phone.Answer(SessionReply.Path, 200, Live());
        // Nothing may be sent in the first 4.5 seconds. After 9.5 in total exactly one request has
        // gone out and the board is still up under its banner; home follows within two more
        // seconds, with the ticket kept.
        Phone.Pass(4.5);
        Assert.Empty(Phone.Sent(SessionReply.Path));
        Phone.Pass(5);
        Assert.Equal((1, Phone.Board, true), (Phone.Sent(SessionReply.Path).Length, Shown, IsBannerUp));
        Phone.PassUntil(() => Shown == Phone.Home, atMost: 2);
        Assert.True(GameplayResumeState.CanResumeNow());
    }

    [Theory]
    [InlineData(500, "", true)]
    [InlineData(200, """{"code":"match_ended"}""", false)]
    public void Without_a_verdict_the_ticket_stays_and_with_one_the_result_follows(int status, string body, bool ticket)
    {
        device.Rejoin();
        Phone.Match.DestroyNow();
        Phone.Answer(SessionReply.Path, status, body);
        Phone.Pass(7);
        // Ticket and waiting result exclude each other here: a 500 keeps the ticket and goes home,
        // while "match_ended" swaps it for a result and stays on the board.
        Assert.Equal((ticket, !ticket), (GameplayResumeState.CanResumeNow(), PendingMatchResultState.HasPendingResult));
        Assert.Equal(ticket ? Phone.Home : Phone.Board, Shown);
    }

    /// <summary>
    /// Three own skips end the match even with 200 seconds left, while three by the other seat do
    /// not. With no time left and the turn at seat 1, the other seat's three skips make it over,
    /// unless an end is queued for after the current turn.
    /// </summary>
    [Theory]
    [InlineData(200, 3, 0, 0, true)]
    [InlineData(200, 0, 3, 0, false)]
    [InlineData(0, 0, 0, 0, false)]
    [InlineData(0, 0, 3, 0, true)]
    [InlineData(0, 0, 3, 1, false)]
    public void The_result_is_asked_for_when_nothing_is_left_to_play(int secondsLeft, int ownSkips, int otherSkips,
        int endQueued, bool isOver)
    {
        device.Rejoin();
        Phone.SetBoard(saved =>
        {
            (saved.match_started, saved.match_time_left_seconds, saved.turn_time_left_seconds) = (1, secondsLeft, 100);
            (saved.match_expired_pending_end, saved.current_turn_seat) = (secondsLeft == 0 ? 1 : 0, 1);
            (saved.seat_skips, saved.seat_user_ids) = ([ownSkips, otherSkips, 0, 0], ["101", "102", "", ""]);
            saved.match_end_pending_after_current_turn = endQueued;
        });
        Phone.Pass(0.1);
        // Over means that the result flow has started without the ending flow; either one alone is
        // not enough to tell.
        Assert.Equal(isOver, Launcher.Result.HasStarted && !Launcher.Ending.HasStarted);
    }

    [Fact]
    public void A_removed_seat_of_another_kind_of_match_goes_home_with_a_notice()
    {
        device.Rejoin();
        // Three own skips lead to the result in the theory above. In this session mode they lead
        // home with a notice instead, and neither ticket nor result may stay behind.
        App.Settings.SetText("GAMEPLAY_SESSION_MODE", "friendly");
        Phone.SetBoard(saved =>
            (saved.match_started, saved.match_time_left_seconds, saved.seat_skips) = (1, 99, [3, 0, 0, 0]));
        Phone.PassUntil(() => Shown == Phone.Home, atMost: 2);
        Assert.True(Hand.Sees(LeftMatchHomeNotice.RemovedForSkips));
        Assert.False(GameplayResumeState.HasPendingResume || PendingMatchResultState.HasPendingResult);
    }

    /// <summary>
    /// An empty id counts as the old match, and blanks around an id are ignored, so " 77 " stops
    /// the launcher of 77. With "78" it goes on running, still connected.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData(" 77 ", true)]
    [InlineData("78", false)]
    public void A_new_match_stops_the_launcher_of_the_old_one_only(string old, bool stops)
    {
        device.Rejoin();
        Assert.Equal(stops, Launcher.PrepareTerminalClassicEliteRuntimeForNewMatch(old));
        Phone.Pass(1);
        // The board stays up in both cases: stopping the launcher does not itself change the
        // scene.
        Assert.Equal((!stops, !stops, Phone.Board), (Launcher.Enabled, Launcher.IsConnected, Shown));
    }
}
