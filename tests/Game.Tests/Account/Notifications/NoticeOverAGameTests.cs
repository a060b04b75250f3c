using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class NoticeOverAGameTests
{
    [Theory, InlineData("withdraw", "WithdrawReferencePage"), InlineData("mivelshop", "MivelShopHighVisPanel")]
    [InlineData("local_cup", "CupMainButton"), InlineData("support", "Support Center")]
    public void A_banner_leads_on_from_a_games_own_scene(string action, string page)
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.WaitFor("MoreGamesButton");
        LudoMivelAAAHomeController.Instance!.OpenGlobalCombat();
        Hand.WaitFor("CombatMainButton");
        Follow(action);
        Hand.WaitFor(page);
    }

    [Theory, InlineData("wallet", "WalletOverviewSubPanel"), InlineData("deposit", "DepositReferencePage")]
    [InlineData("gift_card", "GiftCardFormCard"), InlineData("global_combat", "CombatMainButton")]
    [InlineData("home", "MoreGamesButton")]
    public void A_banner_leads_on_from_the_shop(string action, string page)
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.WaitFor("MoreGamesButton");
        LudoMivelAAAHomeController.Instance!.OpenMivelShop();
        Hand.WaitFor("MivelShopHighVisPanel");
        Follow(action);
        Hand.WaitUntil(() => Hand.SeesUncovered(page));
    }

    [Fact]
    public void A_banner_leads_on_when_the_search_is_over_and_ends_with_the_session()
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Tap("ReferenceDuel");
        Hand.WaitFor("FIND OPPONENT");
        Hand.Wait(1);
        Hand.Tap("FIND OPPONENT");
        Hand.WaitFor("Searching opponent");
        Follow("wallet");
        Hand.Wait(2);
        Assert.True(Hand.SeesUncovered("Searching opponent"));
        Hand.Tap("Cancel");
        Hand.WaitFor("WalletOverviewSubPanel");
        Assert.Equal(1000, app.Get<Wallets>().Cash(app.Player));

        foreach (var news in (string[])["First", "Second"])
            ForegroundNotificationPopupHost.Enqueue(new(new PushMessage(news, "", new Dictionary<string, string>())));
        Hand.WaitFor("First");
        AuthService.ClearAuthState();
        Hand.Wait(0.1);
        Assert.False(Hand.Sees("First"));
        Hand.Wait(8);
        Assert.False(Hand.Sees("Second"));
    }

    [Fact]
    public void A_banner_does_not_pass_unseen_under_a_web_page()
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.WaitFor("MoreGamesButton");
        PageView.OpenEmpty(Sites.Current.support);
        ForegroundNotificationPopupHost.Enqueue(new(new PushMessage("News", "", new Dictionary<string, string>())));
        Hand.Wait(8);
        Assert.False(Hand.Sees("News"));
        PageView.Current!.Close();
        Hand.WaitFor("News", 1);
    }

    static void Follow(string action)
    {
        ForegroundNotificationPopupHost.Enqueue(
            new(new PushMessage("News", "There is news", new Dictionary<string, string> { ["action"] = action })));
        Hand.WaitFor("News");
        Hand.Wait(0.5);
        Hand.Tap("ViewButton");
    }
}
