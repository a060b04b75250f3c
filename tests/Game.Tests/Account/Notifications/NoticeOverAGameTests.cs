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
    public void A_banner_leaves_the_way_out_of_a_search_free()
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.Tap("ReferenceDuel");
        Hand.WaitFor("FIND OPPONENT");
        Hand.Wait(1);
        Hand.Tap("FIND OPPONENT");
        Hand.WaitFor("Searching opponent");
        ForegroundNotificationPopupHost.Enqueue(new(new PushMessage("News", "", new Dictionary<string, string>())));
        Hand.WaitFor("News");
        Hand.Wait(0.5);
        Hand.Tap("Cancel");
        Hand.WaitFor("FIND OPPONENT");
        Assert.Equal(1000, app.Get<Wallets>().Cash(app.Player));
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
