using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>The shop outside its route: as a panel over the lobby, and with no lobby at all.</summary>
public sealed class ShopPanelTests
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_panel_of_home_buys_the_reviewed_pack_through_the_lobbys_sheet(bool hasSlots)
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        var panel = Stage.Canvas("ShopCanvas").Filled("MivelShopPanel").Hidden();
        var list =
            panel.Filled("MivelShopPacksPanel").Filled(hasSlots ? "MivelShopShopGrid" : "MivelShopPackGrid").Column();
        panel.Filled("MivelShopOffersPanel").Filled("MivelShopOfferGrid").Column();
        if (hasSlots) ShopSlots.EnsureAuthoredPackSlots(list.With(_ => panel.Item("MivelShopFunctionalRoot")), 3);
        panel.Carrying<LudoMivelAAAMivelShopPanelController>().Active = true;
        Hand.Wait(0.2);
        Assert.Equal(hasSlots ? 3 : 6, Shopper.Binder.GetPackIds().Count());

        panel.FindBelow(hasSlots ? "MivelShopPack_102" : "MivelShopPackBuy_102")!.Get<Button>()!.OnSubmit();
        Shopper.Binder.MoneyMoved();
        Hand.Wait(0.2);
        Assert.Equal(hasSlots ? 3 : 6, list.Children.Count(row => row.Name.StartsWith("MivelShopPack_")));
        LudoMivelAAAHomeController.Instance!.ConfirmPurchaseSummary();
        Hand.WaitFor("Coin pack purchased successfully.");
        Assert.Equal(975, app.Get<Operator.Wallets>().Cash(app.Player));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void An_offer_chosen_without_a_lobby_opens_its_deposit_once_home_has_loaded()
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open(SceneNames.MivelShop);
        Hand.Wait(0.6);
        Hand.Tap("MivelShopTab_Offers");
        Hand.Tap("Daily deposit bonus");
        Hand.Tap("VIEW OFFER");
        Hand.WaitFor("WalletDepositAmountInput");
        Assert.Null(Find.Any(LudoMivelMivelShopOfferDepositHandoff.RunnerName));
    }

    [Fact]
    public void A_signed_out_shop_asks_to_sign_in()
    {
        using var app = new WholeApp();
        app.Choose();
        app.Open(SceneNames.MivelShop);
        Hand.WaitFor("Sign in to use MivelShop.");
        Assert.Equal("Sign in", Shopper.Text("WyvornCoinsValue"));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_lobbys_sheets_tell_what_a_pack_lacks_and_lead_an_offer_to_its_deposit()
    {
        using var player = new Shopper();
        var home = LudoMivelAAAHomeController.Instance!;
        LudoMivelAAAMivelShopPanelLocator.FindController()!.SelectPack("106");
        home.PreviewMivelShopTopUp();
        Hand.WaitFor("D500.00");
        Hand.Wait(0.5);
        Hand.Tap("CHANGE PACK");
        Hand.WaitUntil(() => !Hand.Sees("Add Money to Buy"));
        home.PreviewMivelShopOffer();
        Hand.Wait(0.5);
        Hand.Tap("DEPOSIT NOW");
        Hand.WaitFor("WalletDepositAmountInput");
    }
}
