/*
 * Pins down how a tournament place is read from backend replies, how it is written, and when an
 * event counts as over. Most tests pass a JSON text straight to LudoMivelTournamentRankContract
 * and compare the value. The last one runs its request as a coroutine against the fake backend and
 * collects the callback's answers. A place of 0 means that none is known.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public sealed class RankContractTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// While the event runs best_rank wins, and once it has ended final_rank does. A 0 is passed
    /// over for the next field, "3.7" is cut to 3, and a number too large for an int gives 0. Ranks
    /// inside a leaderboard list belong to its rows and are ignored.
    /// </summary>
    [Theory]
    [InlineData("""{"best_rank":4,"final_rank":2}""", false, 4)]
    [InlineData("""{"best_rank":4,"final_rank":2}""", true, 2)]
    [InlineData("""{"best_rank":0,"rank_position":"5"}""", false, 5)]
    [InlineData("""{"result":{"Rank":"3.7"}}""", false, 3)]
    [InlineData("""{"leaderboard":[{"rank":1}],"summary":{"rank":12}}""", false, 12)]
    [InlineData("""{"leaderboard":[{"rank":1}]}""", false, 0)]
    [InlineData("""{"rank":99999999999}""", false, 0)]
    [InlineData("<html>", false, 0)]
    public void OnlyThePlayersOwnPlaceCounts(string reply, bool ended, int rank) =>
        Assert.Equal(rank, LudoMivelTournamentRankContract.ResolveSubmitRank(reply, ended));

    /// <summary>
    /// Before the end rank_position, 4, goes before rank, 9; afterwards final_rank, 2, is used.
    /// </summary>
    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 2)]
    public void ASummaryGivesTheFinalPlaceOnlyAtTheEnd(bool ended, int rank) =>
        Assert.Equal(rank, LudoMivelTournamentRankContract.ResolveLocalCupSummaryRank(
            Json.Read<LocalCupResultSummary>("""{"rank_position":4,"rank":9,"final_rank":2}"""), ended));

    /// <summary>
    /// Statuses are matched as whole words: "pending" contains "end" and "incomplete" contains
    /// "complete", yet neither ends an event. An empty event_status gives way to status, and a
    /// finished run says nothing about its event.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"ok"}""", false)]
    [InlineData("""{"status":"ok","event_status":"ended"}""", true)]
    [InlineData("""{"event_status":"","status":"event_end"}""", true)]
    [InlineData("""{"event_status":"pending"}""", false)]
    [InlineData("""{"event_status":"incomplete"}""", false)]
    [InlineData("""{"status":"ok","event":{"status":"Settled"}}""", true)]
    [InlineData("""{"run":{"status":"finished"}}""", false)]
    public void AnEventIsOverWhenItSaysSo(string reply, bool ended) =>
        Assert.Equal(ended, LudoMivelTournamentRankContract.HasEndedStatus(reply));

    /// <summary>
    /// Blanks, the thousands comma and an existing # are removed before one # is put in front. Zero
    /// and words become "--".
    /// </summary>
    [Theory]
    [InlineData(" #1,234 ", "#1234")]
    [InlineData("7", "#7")]
    [InlineData("0", "--")]
    [InlineData("Pending", "--")]
    public void APlaceIsWrittenOneWay(string text, string shown) =>
        Assert.Equal(shown, LudoMivelTournamentRankContract.FormatRankText(text));

    /// <summary>
    /// The event id and the token are checked before the reply matters, so the first two rows
    /// report their own reason with place 0. A failed request reports its status as "http_500".
    /// </summary>
    [Theory]
    [InlineData("", "token", 0, "missing_event", 0)]
    [InlineData("5", "", 0, "auth_missing", 0)]
    [InlineData("5", "token", 500, "http_500", 0)]
    [InlineData("5", "token", 200, "personal_result", 9)]
    public void ThePlayersPlaceIsAskedForOnce(string eventId, string token, int status, string source, int rank)
    {
        if (token != "") SignedIn.As(12, token);
        app.Backend.Answer = _ => new(status, """{"summary":{"best_rank":9}}""");
        List<(int, string)> answers = [];
        new Node("Asker").Add<Asker>().Run(
            LudoMivelTournamentRankContract.RefreshPersonalRankOnce(true, eventId, (place, from) =>
                answers.Add((place, from))));
        Hand.Wait(0.1);
        // Comparing the whole list proves that the callback ran exactly once, also when something
        // was missing.
        Assert.Equal([(rank, source)], answers);
        foreach (var request in app.Backend.Requests)
            Assert.Equal(("https://backend.test/api/global-combat/get-my-result.php?event_id=5", "Bearer token"),
                (request.Url, request.Headers["Authorization"]));
    }

    /// <summary>
    /// Adds nothing to Component; it only gives the coroutine an object to run on.
    /// </summary>
    sealed class Asker : Component;
}
