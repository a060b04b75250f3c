/*
 * Checks how the news that a player's match is over for them is fetched, kept and shown as a card
 * on Home. A notice comes from the backend through FetchBackendLeaveNotice or from a MarkPending
 * call, waits in storage while other scenes are open and appears when Home opens for the same
 * account. An explicit quit takes precedence over other notices until its card is gone.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public sealed class HomeNoticeTests : AtHome
{
    const string Path = "match/get-leave-notice.php";
    /// <summary>
    /// Left open on purpose: a case appends the notice object and the final brace.
    /// </summary>
    const string Confirmed = """{"success":true,"notice_available":true,"authoritative":true,"notice":""";

    static string Card => Find.Active("MatchLeftCard") is { } card
        ? string.Join('|', card.AllBelow<Label>().Select(label => label.Text))
        : "";

    /// <summary>
    /// A final answer takes one request, and so does temporary_disconnect, which yields no card. A
    /// notice that is not permanent, a server error, broken JSON and a dead line are retried, four
    /// requests in all. The texts are trimmed, status and button are put in capitals, and markup
    /// stays plain text.
    /// </summary>
    [Theory]
    [InlineData(200, Confirmed + """
        {"permanent":true,"title":" Gone ","message":"You <b>left.","detail":"No refund.","status_text":"done",
         "button_text":"fine"}}
        """, 1, "Gone|You <b>left.|No refund.|DONE|FINE")]
    [InlineData(200, Confirmed + """{"permanent":true}}""", 1,
        "Match left|Your match exit was confirmed.|The server confirmed your match status.|EXIT CONFIRMED|OKAY")]
    [InlineData(200, Confirmed + """{"permanent":false}}""", 4, "")]
    [InlineData(500, Confirmed + """{"permanent":true}}""", 4, "")]
    [InlineData(200, """{"success":true,"code":"temporary_disconnect"}""", 1, "")]
    [InlineData(200, "{\"succ", 4, "")]
    [InlineData(0, null, 4, "")]
    public void OnlyTheBackendsFinalWordBecomesANotice(int status, string? body, int tries, string card)
    {
        phone.Answer(Path, status, body);
        Open(Phone.Board);
        var told = new List<bool>();
        // The banner only serves as the runner of the coroutine. The id is trimmed and then
        // escaped, so " 7&7 " arrives as 7%267 and cannot split the query.
        Banner.Run(LeftMatchHomeNotice.FetchBackendLeaveNotice(" 7&7 ", explicitQuit: true, told.Add));
        phone.Pass(30);
        phone.GoTo(Phone.Home);

        // Comparing the whole list also proves that the callback comes exactly once, even after
        // retries.
        Assert.Equal([card != ""], told);
        Assert.Equal((tries, card), (phone.Sent(Path).Length, Card));
        Assert.Equal(card != "", LeftMatchHomeNotice.IsExplicitQuitInProgress);
        var request = phone.Sent(Path)[0];
        Assert.Equal(("GET", "Bearer token-101"), (request.Method, request.Headers["Authorization"]));
        Assert.EndsWith("?match_id=7%267", request.Url);
    }

    [Fact]
    public void ANoticeWaitsForHomeAndForItsPlayerAndIsShownOnce()
    {
        Open(Phone.Board);
        // A blank message still leaves a notice, worded with the defaults.
        LeftMatchHomeNotice.MarkPending(" ");
        phone.GoTo(SceneNames.MrMivelPractice);
        Assert.Equal("", Card);
        phone.SignIn(202);
        phone.GoTo(Phone.Home);
        Assert.Equal("", Card);

        phone.SignIn(101);
        phone.Kill();
        Open();
        Assert.Equal("Match update|Your match status has been updated.|Please continue from the Home screen.|OKAY",
            Card);
        Assert.False(Hand.Try(() => Hand.Tap("PracticeButton")));
        // Nobody taps the button. Having been on screen this long is enough to use the notice up,
        // even though the app is then killed.
        Hand.Wait(2.5);
        phone.Kill();
        Open();
        Assert.Equal("", Card);
    }

    [Theory, InlineData("button"), InlineData("back"), InlineData("scene")]
    public void AQuitOwnsTheNoticeUntilItsCardIsGone(string goneBy)
    {
        Open(Phone.Board);
        LeftMatchHomeNotice.MarkPending("Older news");
        // Beginning a quit discards the older notice. The quit's own notice, stored next, must
        // then survive the removal notice that follows it.
        LeftMatchHomeNotice.BeginExplicitQuit();
        Assert.False(LeftMatchHomeNotice.HasPendingNotice);
        LeftMatchHomeNotice.MarkExplicitQuitPending("");
        LeftMatchHomeNotice.MarkPending(LeftMatchHomeNotice.RemovedForSkips);
        phone.GoTo(Phone.Home);
        Assert.StartsWith("Match left|Your match exit was confirmed.|", Card);

        if (goneBy == "button") Hand.Tap("OKAY");
        else if (goneBy == "back") Hand.Back();
        else phone.GoTo(Phone.Home);
        // However the card goes, the quit flag must end with it, or it would go on holding back
        // later notices.
        phone.Pass(0.1);
        Assert.Equal(("", false), (Card, LeftMatchHomeNotice.IsExplicitQuitInProgress));
    }
}
