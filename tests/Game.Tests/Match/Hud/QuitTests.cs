/*
 * Checks the quit from a match among players on one real screen, with a scripted line and backend.
 * A quit has two steps: the room's holder is asked until the seat is gone, then the backend is
 * told, and only then does the app go home. Tests break one step at a time, through
 * Line.LosesRequests or Phone.Answer, and read the question's text and buttons. AssertStays
 * describes the state after a quit that came to nothing.
 */
using static LudoMivel.Game.Tests.HudOnScreen;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>Giving up a seat among players, with everything that can go wrong on the way.</summary>
public sealed class QuitTests : IDisposable
{
    const string NotConfirmed = "Could not confirm the quit safely yet. Check the connection and tap Quit again.";

    readonly HudOnScreen screen = new();

    /// <summary>
    /// The backend accepts by default; a test that wants a refusal must replace this answer before
    /// it quits.
    /// </summary>
    public QuitTests() => screen.Phone.Answer(QuitPath, 200, """{"success":true}""");

    static string Status => Text("QuitWarningRow");

    /// <summary>
    /// One entry for each of the question's three buttons. It needs the popup in the scene, though
    /// not open.
    /// </summary>
    static bool[] Usable => [.. Find.Any("QuitConfirmPopup")!.AllBelow<Button>().Select(button => button.Interactable)];

    public void Dispose() => screen.Dispose();

    [Fact]
    public void The_request_is_repeated_until_the_seat_is_gone_then_the_backend_is_told_once_then_home()
    {
        screen.Start().Line.LosesRequests = true;
        Hand.Tap("BackButton");
        Assert.StartsWith("If you quit now, your entry comes back", Status);
        Quit();
        Hand.Wait(2.5);
        var asked = screen.Line.Requests;
        // Lost requests are counted too. With gaps of about 0.8 s they go out at 0, 0.8, 1.6 and
        // 2.4 s, which makes four in 2.5 s.
        Assert.Equal(4, asked.Count);
        Assert.All(asked.Zip(asked.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 0.75, 0.87));
        Assert.Equal("Confirming match exit with the game authority...", Status);
        // The backend must hear nothing while the seat is still held, or it could book a quit that
        // the match doesn't know of.
        Assert.Empty(screen.Quits);

        // Nothing takes the quit back, or hides it.
        Hand.Back();
        Hand.TapAt(new(5, 5));
        Assert.Equal([false, false, false], Usable);

        screen.Line.LosesRequests = false;
        Hand.WaitFor("Quit confirmed. Returning Home...");
        // The quit is carried out as three skips of seat 1, which ends a match of two.
        Assert.Equal((3, 1), (screen.Match.GetSkipCount(1), screen.Match.MatchEnded));
        Hand.WaitUntil(() => screen.IsHome);
        Assert.Matches("\"seat_no\":1,.*\"turn_no\":1,\"action_no\":99", Assert.Single(screen.Quits));
        Hand.WaitFor("Your match exit was confirmed. You can join another game now.");
        Assert.False(GameplaySessionData.HasData || PendingMatchResultState.PendingMatchId != "");
    }

    /// <summary>
    /// Looks shortly before and after the limit: at 9.7 s the buttons are still locked, at 10.3 s
    /// they are free and a second try goes through.
    /// </summary>
    [Fact]
    public void A_holder_that_never_answers_gives_the_controls_back_after_ten_seconds()
    {
        screen.Start().Line.LosesRequests = true;
        Quit();
        Hand.Wait(9.7);
        Assert.DoesNotContain(true, Usable);
        Hand.Wait(0.6);
        AssertStays(NotConfirmed);

        screen.Line.LosesRequests = false;
        Quit();
        Hand.WaitUntil(() => screen.IsHome);
    }

    /// <summary>
    /// With the room gone no answer can come, so the buttons return within 0.3 s instead of after
    /// the ten seconds.
    /// </summary>
    [Fact]
    public void A_room_that_is_lost_meanwhile_gives_the_controls_back()
    {
        screen.Start().Line.LosesRequests = true;
        Quit();
        screen.Room.Destroy();
        Hand.Wait(0.3);
        AssertStays(NotConfirmed);
    }

    /// <summary>
    /// An error counts as a refusal, and so does a status of 200 with a null body.
    /// </summary>
    [Theory]
    [InlineData(2, 500, "")]
    [InlineData(4, 200, null)]
    public void A_backend_that_does_not_accept_is_asked_again_at_the_next_tap(int seats, int status, string? body)
    {
        screen.Start(seats).Phone.Answer(QuitPath, status, body);
        Quit();
        Hand.WaitFor("Could not finalize the exit with the backend. Check the connection and tap Quit again.", 15);
        Assert.DoesNotContain(false, Usable);
        // The seat is already given up, so the quit stays marked as under way and the room keeps
        // running until the backend agrees.
        Assert.True(LeftMatchHomeNotice.IsExplicitQuitInProgress && screen.Room.IsRunning);

        screen.Phone.Answer(QuitPath, 200, """{"success":true}""");
        Quit();
        Hand.WaitUntil(() => screen.IsHome);
        // The second tap skips the holder, who was asked once, and sends the backend the very same
        // request again.
        Assert.Equal((1, 2, 1), (screen.Line.Requests.Count, screen.Quits.Length, screen.Quits.Distinct().Count()));
    }

    [Theory]
    [InlineData("no room")]
    [InlineData("waiting")]
    [InlineData("countdown")]
    public void Before_the_start_nothing_is_sent(string moment)
    {
        screen.Store().Open();
        if (moment != "no room") screen.Connect();
        if (moment == "countdown") screen.SitDown();
        // Joining may have asked the holder for something already; emptied here, the list holds
        // only what the quit adds. Without a room there is no line.
        screen.Line?.Requests.Clear();
        Hand.Back();
        Assert.StartsWith("The match is still starting. Your paid entry is protected", Status);
        Quit();
        Hand.Wait(2);
        Assert.Empty(screen.Line?.Requests ?? []);
        AssertStays("Match is still starting. No paid Quit was sent. "
            + "If gameplay cannot start, the backend will cancel and refund the entry automatically.");
    }

    /// <summary>
    /// The tap comes before the start and must have no effect later: once the match runs, the text
    /// changes but the seat has no skips.
    /// </summary>
    [Fact]
    public void A_question_that_is_open_at_the_start_tells_the_new_price()
    {
        screen.Store().Open().Connect().SitDown();
        Quit();
        Hand.Wait(4);
        Assert.StartsWith("If you quit now, your entry comes back", Status);
        Assert.Equal(0, screen.Match.GetSkipCount(1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_the_end_nothing_more_is_sent(bool endsMeanwhile)
    {
        screen.Start().Line.LosesRequests = true;
        // Keeps the result from opening over the question whose text is read below.
        Find.First<MatchResultPopupBinder>()!.AutoShowOnMatchEnd = false;
        if (endsMeanwhile) Quit();
        screen.OpponentQuits();
        if (!endsMeanwhile) Quit();
        Hand.Wait(2);
        // The request sent before the end is the only one; its repeats, due every 0.8 s or so,
        // must stop with the match.
        Assert.Equal(endsMeanwhile ? 1 : 0, screen.Line.Requests.Count);
        AssertStays("Match has already ended. Please wait for the result.");
    }

    /// <summary>
    /// Not for a refusal by the backend: there a request was sent and the quit stays marked as
    /// under way, which both fail here.
    /// </summary>
    void AssertStays(string why)
    {
        Assert.Equal(why, Status);
        Assert.Equal([true, true, true], Usable);
        Assert.Empty(screen.Quits);
        Assert.True(GameplaySessionData.HasData && !screen.IsHome && !LeftMatchHomeNotice.IsExplicitQuitInProgress);
    }
}
