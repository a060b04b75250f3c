/*
 * Runs older forms of the coin shop against the whole app and checks that they charge once,
 * recover from failed loads and can be left and entered again. Show signs a player in, registers
 * the gallery and opens one form. Purchases that must survive a bad line go through LoseReplies,
 * which drops the first reply and then delivers orders twice. The sums build on a start of 1,000
 * and a price of 25 for pack 102.
 */
using LudoMivel.Game.Legacy;
using LudoMivel.Operator;
using static System.FormattableString;

namespace LudoMivel.Game.Tests.MoneyArea;

public sealed class OlderShopTests : IDisposable
{
    const string Confirm = "PurchaseSummaryConfirmButton", Bought = "Coins purchased successfully.";

    readonly WholeApp app = new();

    /// <summary>
    /// Read from the server's wallets, so a label that shows a wrong sum cannot hide a double
    /// charge.
    /// </summary>
    decimal Cash => app.Get<Wallets>().Cash(app.Player);

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Tabs", "MivelShopPackBuy_102")]
    [InlineData("Repaired", "MivelShopPackBuy_102")]
    [InlineData("OnePage", "MivelShopPack_102")]
    [InlineData("V2", "MivelShopPack_102")]
    [InlineData("Grid", "MivelShopPack_102")]
    public void A_panel_buys_once_though_the_reply_is_lost_and_can_be_left_and_entered_again(string form, string pack)
    {
        Show(form);
        var coins = app.Get<Wallets>().Coins(app.Player);
        Hand.Tap(pack);
        Hand.Wait(0.5);
        LoseReplies(() => Hand.Tap(Confirm));
        Hand.WaitFor("Coin pack purchased successfully.");
        // 1000 - 25 = 975; an order counted twice would leave 950.
        Assert.Equal(975, Cash);
        Assert.True(app.Get<Wallets>().Coins(app.Player) > coins);
        Hand.Wait(0.5);
        Hand.Back();
        Hand.WaitUntil(() => !Hand.Sees(pack));
        Hand.Wait(0.5);
        // Entering again and reaching the confirmation shows that the finished purchase left no
        // lock behind.
        LudoMivelAAAHomeController.Instance!.OpenMivelShop();
        Hand.Wait(1);
        Hand.Tap(pack);
        Hand.WaitFor(Confirm);
        Assert.Empty(app.Errors);
    }

    [Theory, InlineData("Tabs"), InlineData("OnePage"), InlineData("V2")]
    public void A_panel_that_could_not_load_is_filled_by_its_retry_button(string form)
    {
        // Set before the form opens, so that its very first load fails.
        app.Http.Fault = HttpFault.NoConnection;
        Show(form);
        // Waits for the binder to record the failure, since the loading text is still allowed
        // until then.
        Hand.WaitUntil(() => Shopper.Binder.LastRefreshFailed, 30);
        Hand.Wait(0.2);
        Assert.False(Hand.Sees("Loading..."));
        app.Http.Fault = HttpFault.None;
        Hand.Tap("MivelShopPackRetryButton");
        Hand.WaitUntil(() => Find.Active("MivelShopPack_102") is not null);
        Assert.False(Hand.Sees("MivelShopPackRetryButton") || Hand.Sees("MivelShopPackEmptyState"));
    }

    [Fact]
    public void The_oldest_shop_buys_once_for_a_double_tap_and_for_a_lost_reply()
    {
        Show("InHome");
        // The second press comes 0.2 seconds after the first, and both together may cost only 25.
        for (var tap = 0; tap < 2; tap++)
        {
            Buy(102);
            Hand.Wait(0.2);
        }
        Hand.WaitFor(Bought);
        Assert.Equal(975, Cash);

        Hand.Wait(1);
        LoseReplies(() =>
        {
            Buy(102);
            Hand.Wait(2);
            // Pressed while the first order still lacks its reply, so the shop has to refuse it
            // with a message and not send another.
            Buy(102);
            Assert.True(Hand.Sees("Purchase already in progress."));
        });
        Hand.WaitFor(Bought);
        Assert.Equal(950, Cash);
        Assert.StartsWith("Balance: 950.00  •  Coins: ", Shopper.Text("WalletText"));
    }

    [Fact]
    public void The_oldest_shop_says_a_refusal_and_a_failed_load()
    {
        Show("InHome");
        Buy(106);
        Hand.Wait(0.3);
        // Only the word is looked for, in any case, so the refusal may be reworded around it.
        Assert.Contains("balance", Shopper.Text("StatusText"), StringComparison.OrdinalIgnoreCase);
        app.Http.Fault = HttpFault.LostReply;
        Hand.Tap("REFRESH");
        // The long limit leaves room for the load to be tried repeatedly before the shop gives up.
        Hand.WaitFor("Unable to load offers. Please try again.", 90);
        Assert.Equal(1000, Cash);
    }

    [Theory, InlineData("CoinWalletCard"), InlineData("ShopButton")]
    public void An_older_way_in_opens_the_panel_and_is_bound_once(string entry)
    {
        Show("InHome");
        Hand.Wait(1);
        Hand.Back();
        Assert.False(Hand.Sees("CoinPackOffer_102"));
        // A second listener would run the opening twice for one tap.
        Assert.Equal(1, Find.Any(entry)!.Get<Button>()!.Clicked.AddedCount);
        Hand.Tap(entry);
        Hand.WaitFor("CoinPackOffer_102");
    }

    [Fact]
    public void The_repair_binds_tabs_and_shortcuts()
    {
        Show("Repaired");
        Hand.Tap("MivelShopTab_Offers");
        Hand.WaitFor("Daily deposit bonus");
        // The nearest scroll above the grid must be the grid's own and not one that moves the
        // whole panel.
        Assert.Equal("MivelShopOfferGridScroll", Find.Any("MivelShopOfferGrid")!.GetAbove<ScrollView>()!.Node.Name);
        // Asked for "Offers" here, the component leaves the packs in sight and the offers out of
        // it, and the test holds it to that.
        Find.First<LudoMivelAAAMivelShopHighVisRuntimeFix>()!.ShowShopTab("Offers");
        Assert.Equal((true, false), (Hand.Sees("MivelShopPacksPanel"), Hand.Sees("MivelShopOffersPanel")));
        Hand.Tap("MivelShopOfferDepositButton");
        Hand.WaitFor("WalletDepositAmountInput");
    }

    [Theory, InlineData("Tabs"), InlineData("OnePage"), InlineData("V2")]
    public void A_list_that_is_bound_anew_stays_where_it_was_scrolled(string form)
    {
        Show(form);
        // A small screen makes the list longer than its view; otherwise there would be no scroll
        // position to keep.
        App.Screen.Size = new(360, 400);
        Hand.Wait(0.5);
        var scroll = Find.Any("MivelShopPack_102")!.GetAbove<ScrollView>()!;
        scroll.VerticalPosition = 0.5f;
        // Makes the binder load and fill the list again, the moment at which the position could
        // jump.
        Shopper.Binder.MoneyMoved();
        Hand.Wait(0.5);
        Assert.Equal(0.5, scroll.VerticalPosition, 1);
    }

    [Fact]
    public void The_dashboard_features_the_first_pack_and_locks_itself_while_it_is_bought()
    {
        Show("V2");
        Assert.Equal(("Welcome Pack", "BEST VALUE", "D1,000.00"),
            (Shopper.Text("FeaturedTitle"), Shopper.Text("FeaturedBadge"), Shopper.Text("SpendableBalanceValue")));
        Hand.Tap("MivelShopFeaturedBuyButton");
        Hand.Wait(0.5);
        LoseReplies(() =>
        {
            Hand.Tap(Confirm);
            // Checked inside the callback, while the order is still unanswered; afterwards the
            // button has to work again.
            Assert.False(Find.Any("MivelShopViewWalletButton")!.Get<Button>()!.Interactable);
        });
        // The second condition is needed because before the purchase the label already equals the
        // cash, "D1,000.00", and the wait would end at once.
        Hand.WaitUntil(() => Shopper.Text("CashBalanceValue") == Invariant($"D{Cash:N2}") && Cash < 1000);
        Hand.Tap("MivelShopViewWalletButton");
        Hand.WaitUntil(() => Depositor.IsInWallet);
    }

    [Fact]
    public void A_shop_started_alone_stays_on_show_and_Back_closes_its_sheet_before_it_leads_home()
    {
        Show("Standalone");
        var root = Find.Any("MivelShopRoot")!.Get<FadeGroup>()!;
        // Makes the root all but invisible; it must be back at full strength within a tenth of a
        // second.
        root.Alpha = 0.0005f;
        Hand.Wait(0.1);
        Assert.Equal(1, root.Alpha);
        Shopper.Review("Starter Pack");
        Hand.Back();
        // The first Back may only close the sheet, so the scene has to be the same as before.
        Assert.Equal((false, "Legacy.Shop.Standalone"), (Hand.Sees(Shopper.Confirm), app.Scene));
        Hand.Tap("MivelShopHighVisPanelBackButton");
        app.WaitForScene(SceneNames.Home);
    }

    /// <summary>
    /// Submits the button directly, so the offer need not be scrolled into view or lie uncovered.
    /// </summary>
    static void Buy(int pack) => Find.Any($"CoinPackOffer_{pack}")!.FindBelow("BuyButton")!.Get<Button>()!.OnSubmit();

    /// <summary>
    /// Runs the given steps while replies to purchases are lost, then mends the line and moves the
    /// clock on 50 seconds for the app to ask again. The doubled delivery stays in force until the
    /// test ends.
    /// </summary>
    void LoseReplies(Action meanwhile)
    {
        app.Http.FaultOf = path => path.EndsWith("buy-coin-pack.php") ? HttpFault.LostReply : HttpFault.None;
        meanwhile();
        // Gives the order time to go out while the fault still holds.
        Hand.Wait(0.3);
        app.Http.FaultOf = _ => HttpFault.None;
        // From now on the line delivers every order twice.
        app.Transport.Answer = request =>
        {
            // Answers the order once and throws that answer away; the app gets the second. A
            // server that did not know the repeat would charge 25 twice.
            if (request.Url.EndsWith("buy-coin-pack.php")) app.Http.Answer(request);
            return app.Http.Answer(request);
        };
        app.Skip(TimeSpan.FromSeconds(50));
    }

    void Show(string form)
    {
        app.SignIn("Amie");
        App.Scenes.Register(ShopGallery.Entries);
        app.Open("Legacy.Shop." + form);
        Hand.Wait(1);
    }
}
