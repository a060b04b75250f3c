/*
 * Builds a shop panel by hand over the lobby and buys a pack through it, then follows an offer
 * from the shop's own scene to the deposit. Both tests sign in to a whole app first, and the
 * purchase is checked against the operator's wallet as well as the message on the screen.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests;

/// <summary>The shop outside its route: as a panel over the lobby, and with no lobby at all.</summary>
public sealed class ShopPanelTests
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_panel_of_home_buys_the_reviewed_pack_through_the_lobbys_sheet(bool hasSlots)
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        // Stays hidden until the grids and slots are built, so that the controller finds them when
        // it is made active.
        var panel = Stage.Canvas("ShopCanvas").Filled("MivelShopPanel").Hidden();
        var list =
            panel.Filled("MivelShopPacksPanel").Filled(hasSlots ? "MivelShopShopGrid" : "MivelShopPackGrid").Column();
        panel.Filled("MivelShopOffersPanel").Filled("MivelShopOfferGrid").Column();
        if (hasSlots) ShopSlots.EnsureAuthoredPackSlots(list.With(_ => panel.Item("MivelShopFunctionalRoot")), 3);
        panel.Carrying<LudoMivelAAAMivelShopPanelController>().Active = true;
        Hand.Wait(0.2);
        // The three authored slots cap the packs at three; the plain grid gets six.
        Assert.Equal(hasSlots ? 3 : 6, Shopper.Binder.GetPackIds().Count());

        panel.FindBelow(hasSlots ? "MivelShopPack_102" : "MivelShopPackBuy_102")!.Get<Button>()!.OnSubmit();
        Shopper.Binder.RefreshAfterPayment();
        Hand.Wait(0.2);
        // The underscore keeps the MivelShopPackBuy_ buttons out of the count. Rows doubled by the
        // refresh would show up here.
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
        // The handoff's runner must be gone once the deposit is open.
        Assert.Null(Find.Any(LudoMivelMivelShopOfferDepositHandoff.RunnerName));
    }
}
