using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.ContestsArea;

/// <summary>Two events of each contest lived through by taps, on a page that is never refreshed by hand.</summary>
public sealed class TwoEventsTests : IDisposable
{
    readonly WholeApp app = new();

    decimal Funds => app.Get<Wallets>().Cash(app.Player);

    [Theory]
    [InlineData("local_cup", "CUP", "Join Free", "Join Upcoming Cup", "Results", 1000)]
    [InlineData("global_combat", "COMBAT", "Join Now", "Join Upcoming Combat", "View Full Results", 2500)]
    public void A_player_joins_early_plays_and_finds_the_result_and_the_prize(
        string contest, string noun, string join, string joinEarly, string results, int prize)
    {
        var (kind, terms) = contest == "local_cup"
            ? (CupKind.LocalCup, Operator.Contest.LocalCup)
            : (CupKind.GlobalCombat, Operator.Contest.GlobalCombat);
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Tap("MoreGamesButton");
        Hand.Wait(0.5);
        Hand.Tap(contest == "local_cup" ? "DalasiCardButton" : "GlobalCombatCardButton");
        Until("StatePillText", $"LIVE {noun}");
        TapMain(join);

        foreach (var played in (int[])[1, 2])
        {
            TapMain("Play");
            app.Get<Database>().Run($"UPDATE contest_house_score SET score=1");
            RunLobby.PlayToResult(app);
            Hand.Tap("View Leaderboard");
            Hand.WaitFor("1. Amie");
            Hand.Wait(1);
            Hand.Back();

            Until("StatePillText", $"{noun} ENDED");
            Assert.Equal(1000 + (played - 1) * prize, Funds);
            Until("StatePillText", $"{noun} SETTLED");
            Assert.Equal(1000 + played * prize, Funds);
            TapMain(results);
            Hand.WaitFor($"Prize pool {terms.PoolLabel(app.Player)} · Final results");
            Hand.Wait(1);
            Hand.Back();
            Hand.Tap(kind["EventTabUpcoming"]);
            Hand.Wait(20);
            Assert.True(Find.First<CupEventTabs>()!.IsShowingUpcomingPreview);
            Hand.Tap(kind["EventTabLive"]);

            Until("StatePillText", $"UPCOMING {noun}");
            Hand.Tap(kind["EventTabEnded"]);
            Hand.WaitFor($"Prize pool {terms.PoolLabel(app.Player)} · Final results");
            Hand.Wait(1);
            Hand.Back();
            TapMain(joinEarly);
            Until("MainButtonText", "Joined");
            Until("StatePillText", $"LIVE {noun}");
            Until("AttemptsCardLabel", "ATTEMPTS LEFT");
            Assert.False(Hand.Sees("..."));
        }
        Assert.Empty(app.Errors);

        void TapMain(string label)
        {
            Until("MainButtonText", label);
            if (Hand.Sees("NOT NOW")) Hand.Tap("NOT NOW");
            Hand.WaitUntil(() => kind.Find(Find.Any(kind.Panel), "MainButton")!.Get<Button>()!.Interactable, 5, label);
            Hand.Tap(kind["MainButton"]);
        }

        void Until(string part, string text)
        {
            string? Shown() => kind.Find(Find.Any(kind.Panel), part)?.Get<Label>()?.Text;
            for (var second = 0; second < 5000 && Shown() != text; second++) app.Skip(TimeSpan.FromSeconds(1));
            Assert.Equal(text, Shown());
            Hand.Wait(0.5);
        }
    }

    [Fact]
    public void The_MivelCups_page_follows_its_event_to_the_result_and_on_to_the_next()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Tap("ReferenceMivelCup");
        const string champion = "MIVEL CUP · FINAL RESULT";
        foreach (var played in (int[])[1, 2])
        {
            Until("Join · Free");
            Hand.Tap("PagePlayButton");
            app.Get<Database>().Run($"UPDATE contest_house_score SET score=1");
            RunLobby.PlayToResult(app);
            Hand.Tap("View leaderboard");
            Hand.WaitFor("Amie (You)");
            Hand.Back();

            Until("Event ended");
            Until(champion);
            Assert.Equal(1000 + played * 5000, Funds);
            Hand.Back();
            Until("Event closed · These results are final");
            Until("Opens soon");
        }
        Assert.Empty(app.Errors);

        void Until(string text)
        {
            for (var second = 0; second < 8000 && !Hand.Sees(text); second++)
            {
                app.Skip(TimeSpan.FromSeconds(1));
                if (Hand.Sees("NOT NOW")) Hand.Tap("NOT NOW");
                if (Hand.Sees("Meet your champion.") && !Hand.Sees(champion)) Hand.Back(); // Another contest's.
            }
            Hand.WaitFor(text, 1);
            Hand.Wait(0.5);
        }
    }

    public void Dispose() => app.Dispose();
}
