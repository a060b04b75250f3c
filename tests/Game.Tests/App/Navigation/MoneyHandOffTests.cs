namespace LudoMivel.Game.Tests.AppArea;

public sealed class MoneyHandOffTests : OverHome
{
    static StandInWallet Wallet => The<StandInWallet>();

    static StandInShop Shop => The<StandInShop>();

    [Theory, InlineData(true, true), InlineData(true, false), InlineData(false, true), InlineData(false, false)]
    public void A_top_up_leads_back_to_the_pack_once(bool kept, bool paid)
    {
        Start();
        Routes.Wallet.KeepsLoaded = Routes.MivelShop.KeepsLoaded = kept;
        Navigator.OpenMivelShop(0, "offers", 3, 4, LudoMivelMivelShopParentRoute.Offers);
        Settle();
        Assert.False(Navigator.CloseMivelShopThenOpenDepositForCoinPack(" ", "50", "GMD"));
        Assert.True(Navigator.CloseMivelShopThenOpenDepositForCoinPack("big", "50", "GMD"));
        Settle();
        Assert.Equal((SceneNames.Wallet, "deposit"), (OnTop, Wallet.State.ActiveTab));
        Assert.Equal(["0 50 GMD"], Wallet.Offers);

        // Paying and giving up both lead back to the shop, whether it stayed loaded or has to be
        // built again.
        if (paid) Navigator.NotifyMivelShopTopUpDepositSucceeded();
        else Hand.Back();
        Settle();
        Assert.Equal(SceneNames.MivelShop, OnTop);
        // The shop was opened on "offers" but returns on "packs" with the pack's review open,
        // while the parent route from the first open survives.
        Assert.Equal(new()
        {
            ActiveTab = "packs", SelectedPackId = "big", ReopenPurchaseReview = true,
            ParentRoute = LudoMivelMivelShopParentRoute.Offers,
        }, Shop.State);
        Back();
        // The trip is over, so a second success notice must not bring the shop back.
        Navigator.NotifyMivelShopTopUpDepositSucceeded();
        Assert.Equal(Lobby, OnTop);
    }

    [Theory, InlineData("lobby", "0"), InlineData("wallet", "0"), InlineData("wallet loading", "0")]
    [InlineData("shop", "-5"), InlineData("shop loading", "-5")]
    public void An_offer_reaches_the_deposit_page_once(string from, string offer)
    {
        Start();
        if (from != "lobby") Navigator.Open(from.StartsWith("shop") ? Routes.MivelShop : Routes.Wallet);
        // Without Settle the offer arrives while the scene is still loading.
        if (!from.EndsWith("loading")) Settle();
        Assert.True(Navigator.OpenDepositForNotification(-5, "100", "NGN"));
        Hand.Wait(0.5);
        Assert.Equal((SceneNames.Wallet, "deposit"), (OnTop, Wallet.State.ActiveTab));
        Back();
        Open(Routes.Wallet);
        // The Wallet was opened a second time, yet has one offer. From the lobby or the Wallet the
        // -5 arrives as 0, from the shop it arrives unchanged.
        Assert.Equal([$"{offer} 100 NGN"], Wallet.Offers);
    }

    [Fact]
    public void An_offer_over_another_route_is_refused_and_forgotten()
    {
        Start();
        Open(Routes.Elite);
        Assert.False(Navigator.OpenDepositForNotification(1, "100", "NGN"));
        Back();
        Open(Routes.Wallet);
        Assert.Empty(Wallet.Offers);
    }

    [Fact]
    public void Nothing_takes_the_player_out_of_a_purchase()
    {
        Start();
        Open(Routes.MivelShop);
        Shop.IsBuying = true;
        Back();
        // Both calls report true although the shop stays; only OnTop below tells that they moved
        // nothing.
        Assert.True(Navigator.CloseMivelShopThenOpenWallet() && Navigator.CloseMivelShopThenOpenDeposit(1, "5", "GMD"));
        ThroughLobby.Open(Routes.Classic.Id);
        Settle();
        Assert.Equal(SceneNames.MivelShop, OnTop);
        Shop.IsBuying = false;
        Back();
        Assert.Equal(Lobby, OnTop);
    }

    [Fact]
    public void Without_a_Wallet_scene_home_takes_the_offer()
    {
        builders.Remove(SceneNames.Wallet);
        Start();
        Open(Routes.MivelShop);
        Navigator.CloseMivelShopThenOpenDeposit(9, "25", "GMD");
        Open(Routes.MivelShop);
        Navigator.CloseMivelShopThenOpenWallet();
        Assert.Equal(["deposit 9 25 GMD", "wallet"], Home.Asked);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void MivelPay_hands_over_to_the_Wallet_and_is_back_after_it(bool kept)
    {
        Start();
        Routes.MivelPay.KeepsLoaded = kept;
        Open(Routes.MivelPay);
        Navigator.CloseMivelPayThenOpenWallet();
        Settle();
        Assert.Equal(SceneNames.Wallet, OnTop);
        // MivelPay closed itself for the Wallet, so one Back reopens it and a second one reaches
        // the lobby.
        Back();
        Assert.Equal(SceneNames.MivelPay, OnTop);
        Back();
        Assert.Equal(Lobby, OnTop);
    }
}
