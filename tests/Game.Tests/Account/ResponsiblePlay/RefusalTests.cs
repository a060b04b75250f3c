using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>What a player has set holds where the money is spent: all by taps from home.</summary>
public sealed class RefusalTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_deposit_over_the_limit_is_refused_above_the_wallet_and_leads_to_Responsible_Play()
    {
        Choose("Play limits");
        Hand.Fill(LudoMivelAAASettingsResponsiblePlayController.Prefix + "DepositDailyInput", "500");
        Hand.Tap("Save limits");
        GoHomeAfter("Your Responsible Play settings are saved.");

        Depositor.OpenWallet();
        Depositor.Review("600");
        Hand.Tap("WalletV3ReviewConfirmButton");
        Hand.WaitFor("Limit Active");
        Assert.True(Depositor.IsInWallet);
        Hand.Tap("Open Responsible Play");
        Hand.WaitFor("Keep it a game");
        Hand.Wait(0.5);
        Hand.Tap("Play limits");
        Hand.WaitFor("Save limits");
        Assert.Empty(app.Get<Deposits>().Newest(10));
        Assert.Empty(app.Errors);
    }

    [Theory]
    [InlineData("ReferenceDuel", "PagePlayButton")]
    [InlineData("ReferenceArena", "PagePlayButton")]
    [InlineData("MoreGamesButton", "EliteCardButton", "Find Elite Duel")]
    [InlineData("MoreGamesButton", "DalasiCardButton", "CupMainButton")]
    [InlineData("MoreGamesButton", "GlobalCombatCardButton", "CombatMainButton")]
    public void In_a_cool_off_no_paid_match_or_contest_is_entered(params string[] taps)
    {
        Choose("Take a break");
        Hand.Tap("24 hours");
        Hand.Tap("Confirm");
        GoHomeAfter("Your cool-off has begun.");
        var before = app.Get<Wallets>().Cash(app.Player);

        foreach (var tap in taps)
        {
            Hand.Tap(tap);
            Hand.Wait(1);
        }
        Hand.WaitFor("Limit Active");
        Hand.Tap("Open Responsible Play");
        Hand.WaitFor("Keep it a game");
        Assert.Equal(before, app.Get<Wallets>().Cash(app.Player));
    }

    static void GoHomeAfter(string words)
    {
        Hand.WaitFor(words);
        for (var back = 0; back < 3; back++)
        {
            Hand.Back();
            Hand.Wait(0.5);
        }
    }

    void Choose(string page)
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Wait(1);
        Hand.Tap("ReferenceNavMivel");
        Hand.Wait(0.3);
        Hand.Tap("Responsible Play");
        Hand.WaitFor("No restriction active");
        Hand.Tap(page);
    }
}
