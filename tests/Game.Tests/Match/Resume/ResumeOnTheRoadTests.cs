/*
 * Plays whole matches on a Road, where two players share one operator, to check that Home handles
 * real replies and not just prepared ones. Ba's app is killed in mid-match and reopened, either in
 * time or after the end.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>Home's verdicts on what the real operator answers.</summary>
public sealed class ResumeOnTheRoadTests
{
    /// <summary>
    /// Hands the Road over running and with Ba already gone; the caller owns it and must dispose
    /// it.
    /// </summary>
    static Road DuelWithoutBa()
    {
        var road = new Road("Amie", "Ba");
        road.Match("duel");
        road.Play();
        road.Pass(3);
        road["Ba"].Kill();
        return road;
    }

    [Fact]
    public void AnAppKilledInMidMatchFindsItsWayBackThroughHome()
    {
        using var road = DuelWithoutBa();
        road.Pass(3);
        road["Ba"].Open();
        road.PassUntil(() => road["Ba"].IsInRunningMatch, 15, "the match");
        road.Pass(3);
        Assert.False(road["Ba"].Sees("ReconnectCard"));
        Assert.Empty(road["Ba"].Errors);
    }

    [Fact]
    public void WhoComesBackTooLateIsToldWhatBecameOfTheMatch()
    {
        using var road = DuelWithoutBa();
        road.PassUntil(() => road.IsOver, 200, "the end");
        road["Ba"].Open();
        // Either ending will do, the removal notice or the result itself, since both tell Ba what
        // happened.
        road.PassUntil(() => road["Ba"].Sees(LeftMatchHomeNotice.RemovedForSkips)
            || road["Ba"].Ask(() => PendingMatchResultState.IsShowing), 10, "a word on the match");
        Assert.False(road["Ba"].Ask(() => GameplayResumeState.HasPendingResume));
        road.AssertBooksBalance();
    }
}
