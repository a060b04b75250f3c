/*
 * Plays whole matches between simulated players on a Road and checks how they end. The tests go
 * through PlayToTheEnd, which returns once a result panel is up for all players. Such a panel may
 * still be a pending one, so HasFinal is asked separately whether the launcher shows the final
 * result. Failures are set per player and per request path, and GoHome and AssertNothingLeft then
 * check the way out and the stored state.
 */
using static System.FormattableString;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>From the queue to the backend's result and home.</summary>
public sealed class MatchEndTests
{
    const string Result = "match/get-match-result.php", Settlement = "match/submit-settlement.php";

    /// <summary>
    /// Runs prepare after Play, so that the faults it installs cannot disturb the start of the
    /// match, yet are in place before the end is awaited.
    /// </summary>
    static Road PlayToTheEnd(string mode, Action<RoadPlayer> prepare, params string[] names)
    {
        var road = new Road(Road.Short(20), names);
        road.Match(mode);
        road.Play();
        foreach (var player in road.All) prepare(player);
        road.PassUntil(() => road.All.All(IsPanelUp), 90, "a result panel");
        return road;
    }

    static bool IsPanelUp(RoadPlayer player) => player.Ask(() => LudoMivelAAAResultPanelPresenter.IsVisible);

    static bool HasFinal(RoadPlayer player) =>
        player.Ask(() => Find.First<GameplaySessionLauncher>()!.Result.IsFinalOnScreen);

    static void GoHome(Road road, RoadPlayer player)
    {
        road.Pass(2);
        player.Tap("Home");
        road.PassUntil(() => player.Scene == Road.Home, 5, "home");
    }

    /// <summary>
    /// Joins the conditions with "or", so a failure says that something lingers but not which of
    /// them it is.
    /// </summary>
    static void AssertNothingLeft(RoadPlayer player) => Assert.False(player.Ask(() =>
        GameplaySessionData.HasData || GameplayResumeState.HasPendingResume
        || PendingMatchResultState.HasPendingResultOrSettlement || LudoMivelAAAResultPanelPresenter.IsVisible));

    [Theory]
    [InlineData("duel", "Amie", "Ba")]
    [InlineData("arena", "Amie", "Ba", "Cee", "Dawda")]
    public void A_paid_match_is_settled_shown_and_left(string mode, params string[] names)
    {
        using var road = PlayToTheEnd(mode, _ => { }, names);
        road.PassUntil(() => road.All.All(HasFinal), 5, "the results");
        road.Pass(3);
        Assert.Contains(road.All, player => player.Cash > 1000);
        foreach (var player in road.All)
        {
            Assert.Single(player.Http.Sent, Settlement);
            // A player who has paid and won nothing holds 990, so the rest is the prize. Cash of
            // 1008 gives "D 18", 1008.5 gives "D 18.50", and 990 gives "You Lost". Invariant keeps
            // the decimal point on machines whose culture writes a comma.
            var prize = player.Cash - 990;
            Assert.True(player.Sees(prize == 0 ? "You Lost" : prize % 1 == 0 ? $"D {prize:0}" : Invariant($"D {prize:0.00}")));
            GoHome(road, player);
        }
        road.Pass(20);
        Assert.All(road.All, AssertNothingLeft);
        Assert.All(road.All, player => Assert.Empty(player.Errors));
        road.AssertBooksBalance();
    }

    [Theory]
    [InlineData(HttpFault.ServerError)]
    [InlineData(HttpFault.Silence)]
    [InlineData(HttpFault.HalfReply)]
    void The_result_replaces_the_pending_panel_once_the_backend_answers(HttpFault fault)
    {
        using var road = PlayToTheEnd("duel",
            player => player.Http.FaultOf = path => path == Result ? fault : HttpFault.None, "Amie", "Ba");
        // The panel is already up here, so twenty seconds of failing result requests must leave it
        // pending and not turn it into a final one.
        road.Pass(20);
        Assert.DoesNotContain(road.All, HasFinal);
        foreach (var player in road.All) player.Http.FaultOf = _ => HttpFault.None;
        road.PassUntil(() => road.All.All(HasFinal), 15, "the results");
    }

    [Fact]
    public void A_result_left_pending_is_settled_and_shown_at_home()
    {
        // Both requests fail, so the result and the settlement stay stored when the players go
        // home.
        using var road = PlayToTheEnd("duel", player => player.Http.FaultOf =
            path => path is Result or Settlement ? HttpFault.ServerError : HttpFault.None, "Amie", "Ba");
        var amie = road["Amie"];
        foreach (var player in road.All) GoHome(road, player);
        Assert.True(amie.Ask(() =>
            PendingMatchResultState.HasPendingResult && PendingSettlementState.HasPendingSettlement));
        Assert.False(IsPanelUp(amie));

        // Nothing is tapped after the faults are lifted: the home scene must settle and bring up
        // the panel by itself.
        foreach (var player in road.All) player.Http.FaultOf = _ => HttpFault.None;
        road.PassUntil(() => road.All.All(IsPanelUp), 5, "the results at home");
        Assert.True(road.IsOver);
        GoHome(road, amie);
        road.Pass(1);
        AssertNothingLeft(amie);
        road.AssertBooksBalance();
    }

    [Fact]
    public void A_result_that_is_not_final_is_not_shown_and_the_asking_slows()
    {
        // Has a rank but the status "pending", so a rank alone must not pass for a final result.
        const string half = """{"success":true,"status":"pending","match":{"match_id":1},"local_player":{"rank":2}}""";
        using var road = PlayToTheEnd("duel", player => player.Http.Answers[Result] = (200, half), "Amie", "Ba");
        var amie = road["Amie"];
        road.Pass(75);
        // Some 50 to 68 requests by now, then exactly one more in the next ten seconds, show that
        // the asking has slowed but not stopped.
        var asked = amie.Http.Sent.Count(path => path == Result);
        road.Pass(10);
        Assert.Equal((asked + 1, false), (amie.Http.Sent.Count(path => path == Result), HasFinal(amie)));
        Assert.InRange(asked, 50, 68);
        Assert.Equal($"{road.LastMatch.Id}", amie.Ask(() => PendingMatchResultState.PendingMatchId));
    }
}
