/*
 * Checks what a solo run's result page offers next, as told by the state of its cup event. Follow
 * starts a request, and the tests wait until IsLoading ends before they read the invitation. The
 * backend's answers are set beforehand with Answer, one for each view of the event.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ResultCupEventTests : IDisposable
{
    readonly TestApp app = new();
    readonly ResultCupEvent cup = new();

    public ResultCupEventTests() =>
        new Node("Backend").Add<LudoMivelBackendClient>().config = LudoMivelBackendConfig.Load();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// An open entry comes before the count of attempts: 3 of 3 used with entry 5 can still be
    /// played, and without it nothing is left. A free attempt needs no price, while a next amount
    /// of 0 without one closes the entry.
    /// </summary>
    [Theory]
    [InlineData("""{"can_play":false}""", "Event closed", false)]
    [InlineData("""{"can_play":true,"entry_id":5,"attempts_used":3,"max_attempts":3}""", "Play", true)]
    [InlineData("""{"can_play":true,"attempts_used":3,"max_attempts":3}""", "No attempts left", false)]
    [InlineData("""{"can_play":true,"max_attempts":3,"free_remaining":1}""", "Play again · Free", true)]
    [InlineData(
        """{"can_play":true,"max_attempts":3,"next_amount":"50","currency_code":"GMD"}""", "Play again · GMD 50", true)]
    [InlineData("""{"can_play":true,"max_attempts":3,"next_amount":"0"}""", "Entry unavailable", false)]
    public void TheEventSaysWhatCanBePlayed(string state, string invitation, bool isOpen)
    {
        // The state's opening brace is dropped, so its fields carry on the object begun here.
        Answer("live", """{"success":true,"available":true,"event_id":7,""" + state[1..]);
        cup.Follow(7);
        Assert.Equal("Updating event…", cup.Invitation);
        Hand.WaitUntil(() => !cup.IsLoading);
        Assert.Equal((invitation, isOpen), (cup.Invitation, cup.IsOpen));
    }

    [Fact]
    public void AnEventThatIsNoLongerLiveIsLookedForAmongTheResults()
    {
        // The live event is 8, so event 7 has to be found among the results, with its rank. Event
        // 9 is in neither answer and leaves the leaderboard as the way on.
        Answer("live", """{"success":true,"available":true,"event_id":8}""");
        Answer("results", """{"success":true,"available":true,"event_id":7,"my_rank":4}""");
        cup.Follow(7);
        Hand.WaitUntil(() => !cup.IsLoading);
        Assert.Equal(4, cup.ReferenceCup?.my_rank);

        cup.Follow(9);
        Hand.WaitUntil(() => !cup.IsLoading);
        Assert.Equal((true, "View leaderboard"), (cup.IsUnavailable, cup.Invitation));
    }

    [Fact]
    public void ALateAnswerAboutAnotherResultIsNotHeard()
    {
        Answer("live", """{"success":true,"available":true,"event_id":7}""");
        cup.Follow(7);
        // Follows no event before the first answer is in. When that comes it must not fill the cup
        // again.
        cup.Follow(0);
        Hand.Wait(0.5);
        Assert.Null(cup.ReferenceCup);
    }

    void Answer(string view, string body)
    {
        // Keeps the handler set so far and passes on what does not match, so several calls add up
        // and the latest is asked first.
        var others = app.Backend.Answer;
        app.Backend.Answer = request =>
            request.Url.EndsWith("mivel-cup/get-event.php?view=" + view) ? new(200, body) : others(request);
    }
}
