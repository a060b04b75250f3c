namespace LudoMivel.Game.Tests;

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

        ForegroundNotificationPopupHost.Enqueue(
            new(new PushMessage("News", "There is news", new Dictionary<string, string> { ["action"] = action })));
        Hand.WaitFor("News");
        Hand.Wait(0.5);
        Hand.Tap("ViewButton");
        Hand.WaitFor(page);
    }
}
