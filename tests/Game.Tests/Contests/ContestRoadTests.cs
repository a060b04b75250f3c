/*
 * Takes one player through a whole contest, once for each mode: join for free, play, see the rank,
 * and receive the prize after the end. RunRoad supplies the road, whose time the test moves on,
 * and Amie, whose screen it taps and reads. The object names of both panels differ only in their
 * prefix, so the same steps serve both. Each step relies on the one before it, since the prize
 * needs a finished run that beat the house.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

public sealed class ContestRoadTests
{
    [Theory]
    [InlineData("local_cup", "Cup", "DalasiCardButton", "Join Free", 1000)]
    [InlineData("global_combat", "Combat", "GlobalCombatCardButton", "Join Now", 2500)]
    public void A_player_joins_plays_sees_the_rank_and_after_the_end_the_prize(
        string mode, string prefix, string card, string join, int prize)
    {
        using var solo = new RunRoad(mode);
        var (road, amie) = (solo.Road, solo.Amie);
        amie.Open();
        road.Pass(1);
        amie.Tap("MoreGamesButton");
        road.Pass(0.5);
        amie.Tap(card);
        Until(join);
        Shot("1");
        amie.Tap(prefix + "MainButton");
        road.Pass(2);
        Assert.Equal("Play", Text("MainButtonText"));
        Shot("2");
        amie.PlaysByItself = true;
        amie.Tap(prefix + "MainButton");
        road.PassUntil(() => solo.IsPlaying, 20, "the first turn");
        // Whatever the dice give her, the house falls short of it.
        solo.Get<Database>().Run($"UPDATE contest_house_score SET score=1");
        solo.PlayToResult();
        road.Pass(2);
        Shot("3");

        amie.Tap("View leaderboard");
        road.Pass(6);
        Shot("4");
        Until("1. Amie");
        amie.Do(Hand.Back);
        road.Pass(1);
        Shot("5");
        Assert.Equal(("#1", $"{solo.Run.Score}"), (Text("RankText"), Text("BestScoreText")));
        Assert.StartsWith("Play Again", Text("MainButtonText"));
        // The badge belongs to the cup alone, so a run in the other mode must leave it at 0.
        Assert.Equal(prefix == "Cup" ? 1 : 0, amie.Ask(() => App.Settings.GetInt("LUDOMIVEL_CUP_PLAYER_BADGE")));

        var calendar = solo.Get<ContestCalendar>();
        calendar.End(calendar.WithId(solo.Run.EventId)!);
        // She starts with 1000, so the cup's prize of 1000 brings her to 2000 and the other mode's
        // 2500 to 3500.
        road.PassUntil(() => amie.Cash == 1000 + prize, 30, "the prize");
        amie.Open();
        road.Pass(5);
        Shot("6");
        Until("Meet your champion.");
        amie.Do(Hand.Back);
        road.Pass(1);
        Shot("7");
        Until($"D {1000 + prize:N2}");
        Assert.Empty(amie.Errors);

        void Until(string text) => road.PassUntil(() => amie.Sees(text), 20, text);

        void Shot(string name) => amie.Shoot($"/tmp/b/s/r{prefix}-{name}.png");

        string Text(string part)
        {
            var name = prefix + part;
            return amie.Ask(() => Find.Active(name)!.Get<Label>()!.Text);
        }
    }
}
