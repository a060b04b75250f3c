/*
 * Follows one player through a whole Mivel Cup: joining free, playing, seeing her rank, and
 * receiving the prize and the announcement once the event ends. The road moves time for app and
 * operator together, so each step waits with a limit until its effect appears.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class MivelCupRoadTests
{
    [Fact]
    public void A_player_joins_plays_sees_the_rank_and_after_the_end_the_prize_and_the_announcement()
    {
        using var road = new Road("Amie");
        var (amie, backend) = (road["Amie"], road.Backend.Host.Backend);
        amie.Open();
        road.Pass(1);
        amie.Tap("ReferenceMivelCup");
        Until("Join · Free");
        amie.PlaysByItself = true;
        amie.Tap("PagePlayButton");
        road.PassUntil(() => amie.IsInRunningMatch, 20, "the first turn");
        road.Pass(3);
        var runs = backend.Get<SoloRuns>();
        // The pattern also demands that there is exactly one run, so a doubled join would never
        // satisfy it.
        road.PassUntil(() => runs.All() is [{ State: RunState.Submitted }], 300, "the score");

        var (calendar, run) = (backend.Get<ContestCalendar>(), runs.All()[0]);
        var round = calendar.WithId(run.EventId)!;
        // Whatever the dice gave her, the house falls short of it.
        backend.Get<Database>().Run($"UPDATE contest_house_score SET score=min(score, {run.Score - 1})");

        road.Pass(6);
        amie.Tap("View leaderboard");
        Until("Amie (You)");
        Until("#1");

        calendar.End(round);
        // The free entry leaves her 1000 untouched, and the first prize of 5000 makes 6000. The
        // later check catches a second payment.
        road.PassUntil(() => amie.Cash == 6000, 30, "the prize");
        amie.Open();
        Until("Meet your champion.");
        Until("D 5,000.00");
        amie.Tap("WinnerLeaders");
        Until("PREVIOUS TOURNAMENT");
        Until("Amie (You)");
        Assert.Equal(6000, amie.Cash);
        Assert.Empty(amie.Errors);

        void Until(string text) => road.PassUntil(() => amie.Sees(text), 20, text);
    }
}
