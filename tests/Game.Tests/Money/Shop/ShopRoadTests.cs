using System.Globalization;
using LudoMivel.Operator;
using static System.FormattableString;
using static LudoMivel.Game.Tests.Shopper;

namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>The coin shop by taps from home.</summary>
public sealed class ShopRoadTests
{
    const string DepositIsPaid = "Bank transfer deposit confirmed.";

    static Shopper InCheckout()
    {
        var player = new Shopper();
        Review("Mega Pack");
        Hand.Tap("TOP UP D500.00 & CONTINUE");
        Hand.WaitFor("WalletDepositReviewButton");
        Hand.Wait(0.5);
        Depositor.Checkout("500", Depositor.Bank);
        return player;
    }

    [Theory]
    [InlineData("GM", "Pro Pack", "D250.00", 750, 2875)]
    [InlineData("NG", "Starter Pack", "N500.00", 9500, 250)]
    [InlineData("FR", "MivelShopFeaturedBuyButton", "$1.50", 98.5, 1500)]
    public void A_pack_is_bought_once_by_a_double_tap(string country, string pack, string price, decimal cash,
        int coins)
    {
        using var player = new Shopper(country);
        Review(pack);
        Assert.Equal(price, Text("SelectedPrice"));
        Hand.Tap(Confirm);
        Hand.TapAt(App.Input.Position);
        Hand.WaitFor(Invariant($"{coins:N0} MVC were added to your Mivel Coin wallet."));
        Assert.Equal((cash, coins), player.Holds);
        Assert.Equal(Invariant($"{player.Coins:N0} MVC"), Text("WyvornCoinsValue"));
        Hand.Back();
        Assert.True(IsInShop && !Hand.Sees(Done));
        Hand.Tap("MivelShopHighVisPanelBackButton");
        Hand.WaitUntil(() => !IsInShop);
        Assert.Empty(player.App.Errors);
    }

    [Theory, InlineData("WalletListMivelShopButton"), InlineData("WalletListMivelPayButton")]
    public void Back_before_the_shop_or_the_services_have_opened_leaves_them_closed(string entry)
    {
        using var player = new Depositor();
        Hand.Tap(entry);
        Hand.Back();
        Hand.Wait(1);
        Assert.False(LudoMivelSceneNavigator.AnyAdditiveModeOwnsBack);
        Depositor.OpenWallet();
        Hand.Tap(entry);
        Hand.Wait(1);
        Assert.False(Hand.SeesUncovered(entry));
    }

    [Fact]
    public void A_dear_pack_leads_through_a_deposit_back_to_its_purchase()
    {
        using var player = new Shopper();
        Review("Mega Pack");
        Hand.Tap("TOP UP D500.00 & CONTINUE");
        Hand.WaitFor("WalletDepositReviewButton");
        Hand.Wait(0.5);
        Hand.Tap("WalletDepositReviewButton");
        Hand.Wait(0.1);
        Hand.Tap("WalletV3ReviewConfirmButton");
        Hand.WaitFor("Pay");
        Depositor.Answer("Pay");
        Hand.WaitFor(Confirm, 20);
        Assert.Equal(("Mega Pack", "15,000 MVC before bonus"), (Text("SelectedPackName"), Text("SelectedBase")));
        Hand.Tap("CONFIRM PURCHASE");
        Hand.WaitFor(Done);
        // The day's bonus on the deposit is what is left.
        Assert.Equal((50, 19500), player.Holds);
        Assert.Empty(player.App.Errors);
    }

    [Fact]
    public void Back_from_a_top_up_the_pack_that_is_tapped_stays_under_the_finger()
    {
        using var player = InCheckout();
        var line = player.App.Transport;
        line.Holds = request => request.Url.Contains(Packs);
        Depositor.Answer("Pay");
        Hand.WaitUntil(() => IsInShop, 20);
        Hand.Wait(0.5);
        Review("Starter Pack");
        Assert.NotEqual(0, line.Release());
        Hand.Wait(1);
        Assert.Equal("Starter Pack", Text("SelectedPackName"));
        Hand.Tap("CONFIRM PURCHASE");
        Hand.WaitFor(Done);
        Assert.Equal((1525, 250), player.Holds);
        Hand.Back();
        Hand.Wait(1);
        Assert.False(Hand.Sees(Confirm));
    }

    [Fact]
    public void A_top_up_that_clears_after_the_wallet_was_left_is_not_asked_for_again()
    {
        using var player = InCheckout();
        Depositor.Answer("Pay");
        for (; Depositor.IsInWallet; Hand.Wait(0.5)) Hand.Back();
        Hand.WaitFor("TOP UP D500.00 & CONTINUE");
        Hand.WaitFor("CONFIRM PURCHASE", 20);
        Hand.Tap("CONFIRM PURCHASE");
        Hand.WaitFor(Done);
        Assert.Equal((50, 19500), player.Holds);
    }

    [Fact]
    public void After_a_kill_in_the_checkout_the_money_leads_back_to_the_pack()
    {
        using var player = InCheckout();

        player.App.SignIn("Omar");
        player.Start();
        var deposits = player.App.Get<Deposits>();
        deposits.Pay(deposits.Newest(1)[0]);
        player.Pass(20);
        Assert.False(IsInShop);

        player.App.SignIn("Amie");
        player.Start();
        Depositor.OpenWallet();
        Hand.WaitFor(DepositIsPaid, 20);
        Hand.Wait(3);
        Assert.True(Depositor.IsInWallet);
        Hand.Back();
        Hand.WaitFor(Confirm);
        Assert.Equal(("Mega Pack", 1550), (Text("SelectedPackName"), player.Cash));
        for (; IsInShop; Hand.Wait(0.5)) Hand.Back();
        player.Pass(20);
        Assert.False(IsInShop);
    }

    [Fact]
    public void The_review_of_a_paid_pack_waits_for_the_end_of_a_match()
    {
        using var player = InCheckout();
        player.Start();
        var deposits = player.App.Get<Deposits>();
        deposits.Pay(deposits.Newest(1)[0]);
        LudoMivelAAAHomeController.Instance!.OpenMatchFlowPanel();
        Hand.WaitFor(DepositIsPaid, 20);
        player.Pass(10);
        Assert.False(IsInShop);
        App.Scenes.Load(SceneNames.Home);
        Hand.WaitFor(Confirm, 10);
        Assert.False(Hand.Sees(DepositIsPaid));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_pack_that_was_bought_meanwhile_or_days_ago_does_not_come_up_by_itself(bool isBought)
    {
        using var player = InCheckout();
        player.App.Get<Wallets>().Give(new("gift", "1", "Gift"), player.App.Player, 1000);
        player.Start();
        if (isBought)
        {
            Enter();
            Review("Mega Pack");
            Hand.Tap(Confirm);
            Hand.WaitFor(Done);
            Hand.Tap(Done);
            for (; IsInShop || Depositor.IsInWallet; Hand.Wait(0.5)) Hand.Back();
        }
        var deposits = player.App.Get<Deposits>();
        deposits.Pay(deposits.Newest(1)[0]);
        if (!isBought) player.App.Skip(TimeSpan.FromDays(2));
        Hand.WaitFor(DepositIsPaid, 20);
        player.Pass(20);
        Assert.False(IsInShop);
    }

    [Theory]
    [InlineData(10.10, "TOP UP $13.00 & CONTINUE", 1.90)]
    [InlineData(22, "TOP UP $5.00 & CONTINUE", 4.50)]
    public void The_missing_sum_is_one_that_can_be_deposited(decimal held, string topUp, decimal left)
    {
        using var player = new Shopper("SN");
        var spender = player.App.Player;
        player.App.Get<Ledger>().Move(
            new("prize", "spent", "Spent"), Account.Play(spender), Account.Bank("USD"), player.Cash - held);
        player.Start();
        Enter();
        Hand.WaitFor(FormattableString.Invariant($"${held:0.00}"));
        Review("Mega Pack");
        Hand.Tap(topUp);
        Hand.WaitFor("WalletDepositReviewButton");
        Hand.Wait(0.5);
        Hand.Tap("WalletDepositReviewButton");
        Hand.Wait(0.1);
        Hand.Tap("WalletV3ReviewConfirmButton");
        Hand.WaitFor("Pay");
        Depositor.Answer("Pay");
        Hand.WaitFor(Confirm, 20);
        Hand.Tap("CONFIRM PURCHASE");
        Hand.WaitFor(Done);
        Assert.Equal(left, player.Cash);
    }

    [Fact]
    public void A_notice_points_at_its_pack_also_behind_the_twelfth()
    {
        using var player = new Shopper();
        var packs = Enumerable.Range(1, 15).Select(id => $$"""
            {"id":{{id}},"title":"Pack {{id}}","coin_amount":{{id}}00,"purchase_price":"5","priority":{{50 - id}}}
            """);
        player.App.Http.Answers[Packs] = (200, $$"""{"success":true,"coin_packs":[{{string.Join(',', packs)}}]}""");
        player.Start();
        LudoMivelAAAHomeController.Instance!.OpenMivelShopCoinPack(15);
        Hand.WaitUntil(() => Hand.Sees("Pack 15"));
        Hand.Wait(0.5);
        Hand.Tap(Find.All<Label>().First(label => label.Text == "Pack 15").Node.Parent!.Child("PriceButton")!);
        Hand.WaitFor(Confirm);
        Assert.Equal("Pack 15", Text("SelectedPackName"));
    }

    [Fact]
    public void A_pack_to_which_no_way_led_is_forgotten()
    {
        using var player = new Shopper();
        player.App.Http.FaultOf = path => path.Contains("handoff") ? HttpFault.ServerError : HttpFault.None;
        LudoMivelAAAHomeController.Instance!.OpenMivelShopCoinPack(2);
        Hand.Wait(3);
        LudoMivelInAppWebView.Open($"https://{Sites.Current.mivelShop}/mivelshop-center/?page=coin-packs");
        Hand.WaitUntil(() => IsInShop);
        Assert.Equal(0, LudoMivelSceneNavigator.Active!.MivelShop.State.HighlightCoinPackId);
    }

    [Fact]
    public void The_offers_open_on_their_tab_and_lead_to_a_deposit()
    {
        using var player = new Shopper();
        Hand.Back();
        Hand.WaitUntil(() => !IsInShop);
        LudoMivelAAAHomeController.Instance!.OpenMivelShopOffers();
        Hand.WaitFor("Daily deposit bonus");
        Hand.Wait(0.5);
        Hand.Tap("Daily deposit bonus");
        Hand.Tap("VIEW OFFER");
        Hand.WaitFor("WalletDepositAmountInput");
        Assert.Equal(200, decimal.Parse(Depositor.Named("WalletDepositAmountInput").Get<InputField>()!.Text,
            CultureInfo.InvariantCulture));

        // What the offer promised stands on the page, its review and the checkout, and no longer once it came.
        Hand.WaitUntil(() => Depositor.Text("WalletDepositSummaryNetDisplay") == "D220.00");
        Depositor.Checkout("200", Depositor.Card);
        Assert.True(Hand.Sees("D 200.00 + D 20.00 bonus") && Hand.Sees("D 200 + D 20 bonus"));
        Depositor.Answer(Depositor.Pay);
        Hand.WaitUntil(() => player.Cash == 1220);
        Hand.Wait(4);
        Depositor.Review("200", Depositor.Card);
        Assert.False(Hand.Sees("D 200.00 + D 20.00 bonus"));
    }

    [Fact]
    public void After_a_refusal_the_sheet_still_buys_the_pack_that_it_shows()
    {
        using var player = new Shopper();
        Review("Starter Pack");
        player.App.Http.Answers[Buy] = (200, """{"success":false,"message":"Not now.","data":{"purchase_id":4}}""");
        Hand.Tap(Confirm);
        Hand.WaitFor("Not now.");
        player.App.Http.Answers.Clear();
        Hand.Wait(0.1);
        Hand.Tap(Confirm);
        Hand.WaitFor(Done);
        Assert.Equal((975, 250), player.Holds);
    }

    [Fact]
    public void A_price_that_changes_under_the_sheet_is_reviewed_again()
    {
        using var player = new Shopper();
        Review("Starter Pack");
        player.App.Get<Database>().Run($"UPDATE coin_pack SET cents=4000");
        Binder.MoneyMoved();
        Hand.Wait(0.1);
        Hand.Tap(Confirm);
        Hand.WaitFor("This coin pack has changed. Please review it again.");
        Assert.Equal(("D40.00", 1000), (Text("SelectedPrice"), player.Cash));
    }

    [Fact]
    public void A_limit_is_told_as_a_limit()
    {
        using var player = new Shopper();
        LudoMivelBackendClient.Instance!.PostJson(
            "responsible-play/set-limits.php", """{"paid_play_daily_limit":50}""");
        Review("Pro Pack");
        Hand.Tap(Confirm);
        Hand.WaitFor("Limit Active");
        Assert.Contains("limit of D 50", Text("Toast"));
        Assert.Equal((1000, 0), player.Holds);
    }

    [Theory, InlineData(Packs, 404), InlineData(Buy, 405), InlineData(Buy, 501)]
    public void An_older_backend_still_sells(string missing, int status)
    {
        using var player = new Shopper();
        player.App.Http.Answers[missing] = (status, "No.");
        Binder.MoneyMoved();
        Hand.Wait(0.1);
        Review("Starter Pack");
        Hand.Tap(Confirm);
        Hand.WaitFor(Done);
        Assert.Contains("offers/buy-coin-pack.php", player.App.Http.Sent);
        Assert.Equal((975, 250), player.Holds);
    }

    [Fact]
    public void A_shop_that_cannot_load_says_so_and_tries_again()
    {
        using var player = new Shopper();
        player.Pass(3);
        player.App.Http.Fault = HttpFault.NoConnection;
        Hand.Tap("MivelShopRefreshButton");
        Hand.WaitFor("MivelShopPackRetryButton");
        Assert.StartsWith("Could not load", Text("Toast"));
        Assert.False(Hand.Sees("No coin packs available"));
        player.App.Http.Fault = HttpFault.None;
        Hand.Tap("MivelShopPackRetryButton");
        Hand.WaitFor("Starter Pack");
    }

    [Theory]
    [InlineData(false, true), InlineData(true, true), InlineData(true, false)]
    public void An_unanswered_order_is_told_after_the_page_is_left_or_the_app_killed(bool isKilled, bool arrives)
    {
        using var player = new Shopper();
        Review("Pro Pack");
        player.App.Http.FaultOf = path =>
            path != Buy ? HttpFault.None : arrives ? HttpFault.LostReply : HttpFault.Silence;
        Hand.Tap(Confirm);
        Hand.Back();
        Hand.Back();
        Hand.WaitFor("Purchase in progress. Please wait for it to finish.");
        player.Pass(13);
        Hand.Back();
        Hand.WaitUntil(() => !IsInShop);
        if (isKilled) player.App.Skip(TimeSpan.FromMinutes(16));
        player.App.Http.FaultOf = _ => HttpFault.None;
        if (isKilled) player.Start();
        else player.Pass(33);
        Hand.WaitFor(arrives ? "Coin pack purchased successfully." : OrderOutcomes.NotPlaced);
        Assert.Equal(arrives ? (750, 2875) : (1000, 0), player.Holds);
    }

    [Theory, MemberData(nameof(WalletFaultsTests.Seeds), MemberType = typeof(WalletFaultsTests))]
    public void Under_random_faults_every_order_is_one_debit_and_one_delivery_and_is_told(int seed)
    {
        HttpFault[] faults = [HttpFault.LostReply, HttpFault.HalfReply, HttpFault.NoConnection, HttpFault.ServerError];
        var dice = new Random(seed);
        using var player = new Shopper();
        var app = player.App;
        app.Transport.Answer = request =>
        {
            // The network delivers some requests twice.
            if (request.Url.EndsWith(Buy) && dice.Next(4) == 0) app.Backend.Serve(request.Method, request.Url,
                [.. request.Headers], request.Body?.Content, request.Body?.ContentType ?? "");
            return app.Http.Answer(request);
        };
        for (var order = 1; order <= 4; order++)
        {
            if (!IsInShop) Enter();
            Review("Starter Pack");
            app.Http.FaultOf = path =>
                path == Buy && dice.Next(2) == 0 ? faults[dice.Next(faults.Length)] : HttpFault.None;
            Hand.Tap(Confirm);
            if (dice.Next(2) == 0) Hand.TapAt(App.Input.Position);
            Hand.Wait(0.1);
            if (Binder.IsBuying && dice.Next(3) == 0) player.Start();
            for (var second = 0; !IsTold(); second++)
            {
                Assert.True(second < 800, "Never told.");
                player.Pass(1);
            }
            Assert.Equal((1000 - 25 * order, 250 * order), player.Holds);
            if (Hand.Sees(Done)) Hand.Tap(Done);
            player.Pass(5);
        }
        app.Backend.AssertBooksBalance();
        Assert.Empty(app.Errors);

        static bool IsTold() => Hand.Sees(Done) || Hand.Sees("Coin pack purchased successfully.");
    }
}
