/*
 * Plays whole purchases of airtime, data and gift cards through the real screens, against a
 * backend that runs inside the test. A test opens a service, fills its form, taps through the
 * review or a hosted checkout, and then compares the messages on screen with the orders, the
 * wallet and the books. The constructor begins the app with a player who holds 2000, and the
 * expected balances are counted from there. Faults, held replies and skipped time are set on the
 * shared app between the steps, so the order of the steps is part of what is tested.
 */
using System.Text;
using LudoMivel.Operator;
using static System.FormattableString;
using static LudoMivel.Game.Tests.MivelPayHand;
using static LudoMivel.Operator.DigitalOrder;

namespace LudoMivel.Game.Tests.MoneyArea;

public sealed class MivelPayTests : IDisposable
{
    const string BuyTopup = "wallet/reloadly/buy-topup.php", Arrived = "The top-up has arrived.";

    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so orders, balance, clock and
    /// faults do not carry over from one case to the next.
    /// </summary>
    readonly WholeApp app = new();

    public MivelPayTests() => app.Begin();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The number is typed with spaces and a country code and must be stored as +2203001234. A
    /// top-up of 100 costs 102 with its fee, which leaves 1898 of 2000.
    /// </summary>
    [Fact]
    public void Airtime_goes_to_the_detected_network_and_Back_leads_home()
    {
        Open("Airtime");
        FillAirtime("+220 300 1234");
        Hand.WaitFor("Detected RiverTel.");
        Buy("AirtimeSubmitButton");
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        Assert.Equal(("RiverTel", "+2203001234", 1898m),
            (app.Orders[0].Product, app.Orders[0].Recipient, app.Withdrawable));

        for (var back = 0; back < 2; back++) Hand.Back();
        Hand.WaitFor("D 1,898.00");
        // The two steps back before this one end where the new balance is shown. This third one
        // must leave MivelPay altogether, so that no panel of it still claims the Back button.
        Hand.Back();
        Hand.WaitUntil(() => !LudoMivelSceneNavigator.AnyMivelPayOwnsBack);
        Assert.Empty(app.Errors);
        app.Backend.AssertBooksBalance();
    }

    /// <summary>
    /// Detection fails while the number is typed, and 5401234 has a prefix that the local table
    /// does not know. The network is found only when the order is being reviewed, so the first
    /// attempt is turned back and the second one buys from RiverTel.
    /// </summary>
    [Fact]
    public void A_number_typed_while_the_line_was_down_does_not_go_to_the_wrong_network()
    {
        Open("Airtime");
        app.Http.FaultOf = _ => HttpFault.NoConnection;
        FillAirtime("5401234");
        Hand.Wait(3);
        app.Http.FaultOf = _ => HttpFault.None;
        Buy("AirtimeSubmitButton");
        Hand.WaitFor("Order details changed. Review the order again.");
        Buy("AirtimeSubmitButton");
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        Assert.Equal("RiverTel", app.Orders.Single().Product);
    }

    /// <summary>
    /// Detection answers 503 here, so the prefix has to decide. 3001234 is left to the guess and
    /// goes to RiverTel. 6001234 is guessed as Baobab and then changed by hand; an empty third
    /// value means that nothing is chosen by hand.
    /// </summary>
    [Theory]
    [InlineData("3001234", "RiverTel", "")]
    [InlineData("6001234", "RiverTel", "RiverTel")]
    public void Without_detection_the_prefix_is_guessed_once_and_a_choice_by_hand_holds(
        string phone, string bought, string chosen)
    {
        Open("Airtime");
        app.Http.Answers["wallet/reloadly/detect-operator.php"] = (503, "{}");
        FillAirtime(phone);
        Hand.Wait(3);
        if (chosen != "")
        {
            Hand.WaitFor("Detected Baobab.");
            Choose("AirtimeOperatorDropdown", chosen);
            Assert.False(Hand.Sees("Detected Baobab."));
        }
        // Leaves time for another guess to run, which would put Baobab back over the choice made
        // by hand.
        Hand.Wait(3);
        Buy("AirtimeSubmitButton");
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        Assert.Equal(bought, app.Orders.Single().Product);
    }

    /// <summary>
    /// The airtime form is filled with another number first, so a data order that borrowed it would
    /// go to 7009999 instead of +2202001234.
    /// </summary>
    [Fact]
    public void Data_is_bought_for_its_own_form_s_number_and_an_open_list_survives_a_reload()
    {
        Open("Airtime");
        FillAirtime("7009999");
        Hand.Back();
        Hand.Back();
        Hand.Tap("MivelPayDashboardDataButton");
        Hand.Wait(0.5);
        Hand.Fill("DataPhoneInput", "2001234");
        Drop("AirtimeDataPackageDropdown");
        // The reload runs while the list of packages is open. Option_1 can be tapped afterwards
        // only if the reload has left the list standing.
        Find.First<LudoMivelReloadlyTopupPanelController>()!.Refresh();
        Hand.Wait(2);
        Hand.Tap("Option_1");
        Buy("DataSubmitButton");
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        Assert.Equal(("Kora Mobile Data 1 GB", "+2202001234"), (app.Orders[0].Product, app.Orders[0].Recipient));
    }

    /// <summary>
    /// The first four cases are refused by the form: too short a number, an amount below the
    /// minimum of 10, commas that group no thousands, and 2400 against a balance of 2000. The
    /// number 7000000 passes the form and fails on delivery, so its money has to come back.
    /// </summary>
    [Theory]
    [InlineData("70012", "100", "Enter a valid phone number.")]
    [InlineData("7001234", "5", "Minimum amount is GMD 10.")]
    [InlineData("7001234", "100,0,0", "Enter a valid amount.")]
    [InlineData("7001234", "2400", "Insufficient withdrawable balance.")]
    [InlineData("7000000", "100", "This number could not be topped up. Your money is back in your wallet.")]
    public void What_is_not_delivered_costs_nothing(string phone, string amount, string words)
    {
        Open("Airtime");
        FillAirtime(phone, amount);
        Hand.Tap("AirtimeSubmitButton");
        Hand.Wait(0.3);
        // The review must open for the undeliverable number and for none of the others, which
        // shows that those were stopped before any order was made.
        Assert.Equal(phone == "7000000", Hand.Sees(Confirm));
        if (Hand.Sees(Confirm)) Hand.Tap(Confirm);
        Hand.WaitFor(words);
        Assert.Equal(2000, app.Withdrawable);
    }

    /// <summary>
    /// The hint follows what is still empty: first operator and amount, then the number once an
    /// amount is there, and no request for a number once that is typed too.
    /// </summary>
    [Fact]
    public void The_form_asks_only_for_what_is_missing()
    {
        Open("Airtime");
        Hand.WaitFor("Select an airtime operator and amount.");
        Hand.Fill("AirtimeAmountInput", "100");
        Hand.WaitFor("Enter the mobile number.");
        Hand.Fill("AirtimePhoneInput", "7001234");
        Assert.False(Hand.Sees("Enter the mobile number."));
    }

    /// <summary>
    /// Gambian numbers have seven digits and this one has eight. The check has to come before the
    /// paths for wallet and checkout part, or one of them would take the order.
    /// </summary>
    [Theory, InlineData("Mobile Money"), InlineData("Withdrawable Balance")]
    public void A_wrong_number_is_told_however_it_is_paid(string method)
    {
        Open("Airtime");
        FillAirtime("70012345");
        Choose("MivelPayPayWithDropdown", method);
        Hand.Tap("AirtimeSubmitButton");
        Hand.WaitFor("Enter a valid phone number.");
    }

    /// <summary>
    /// 2400 is more than the 2000 in the wallet, but a card does not draw on the wallet, so the
    /// refusal no longer applies and must leave the screen.
    /// </summary>
    [Fact]
    public void Who_then_pays_otherwise_no_longer_reads_of_a_low_balance()
    {
        Open("Airtime");
        FillAirtime(amount: "2400");
        Hand.Tap("AirtimeSubmitButton");
        Hand.WaitFor("Insufficient withdrawable balance.");
        Choose("MivelPayPayWithDropdown", "Card");
        Hand.WaitUntil(() => !Hand.Sees("Insufficient withdrawable balance."));
    }

    /// <summary>
    /// The form also asks for a price by itself shortly after typing. The two seconds give that
    /// delayed request time to go out, and the list of sent requests must still hold a single
    /// quote.
    /// </summary>
    [Fact]
    public void What_the_review_has_priced_is_not_asked_about_again()
    {
        Open("Airtime");
        FillAirtime();
        Hand.Tap("AirtimeSubmitButton");
        Hand.WaitFor(Confirm);
        Hand.Wait(2);
        Assert.Single(app.Http.Sent, "wallet/reloadly/quote-topup.php");
    }

    [Fact]
    public void A_form_that_changed_under_the_review_buys_nothing()
    {
        Open("Airtime");
        FillAirtime();
        Hand.Tap("AirtimeSubmitButton");
        Hand.WaitFor(Confirm);
        // The amount is changed through the controller while the review is open, so what the
        // player confirms no longer matches the form. The purchase has to notice this before a buy
        // request is sent.
        Find.First<LudoMivelReloadlyTopupPanelController>()!.SelectAirtimeAmountFromInspector("1000");
        Hand.Tap(Confirm);
        Hand.WaitFor("Order details changed. Review the order again.");
        Assert.DoesNotContain(BuyTopup, app.Http.Sent);
    }

    /// <summary>
    /// The 3 GB bundle belongs to the first number's network. When the second number turns out to
    /// be RiverTel's, that bundle is gone, and quietly taking another one would sell something that
    /// the player did not pick.
    /// </summary>
    [Fact]
    public void A_bundle_that_the_number_s_network_lacks_is_not_swapped_under_the_review()
    {
        Open("Data");
        Hand.Fill("DataPhoneInput", "7001234");
        Choose("AirtimeDataPackageDropdown", "3 GB | 30 Days | GMD 275");
        Hand.Wait(2);
        // The quote is held back so that the detection of the new network lands while the review
        // still waits for its price. Without the hold the quote could come first and the overlap
        // would not be tested.
        app.Transport.Holds = request => request.Url.Contains("quote-topup");
        Hand.Fill("DataPhoneInput", "3001234");
        Hand.Tap("DataSubmitButton");
        Hand.WaitFor("Detected RiverTel Data.");
        app.Transport.Release();
        Hand.WaitFor("Order details changed. Review the order again.");
        Assert.False(Hand.Sees(Confirm));
        Buy("DataSubmitButton");
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        // The charge of 40.80 is far below the 275 of the bundle chosen first, so the second
        // attempt bought what the form showed after the change of network.
        Assert.Equal(2000 - 40.8m, app.Withdrawable);
    }

    /// <summary>
    /// Follows the code from the receipt to the clipboard, the order history and the log. The part
    /// from index 12 onward is what Copy PIN must copy, and the first four characters must not turn
    /// up in any log line.
    /// </summary>
    [Fact]
    public void A_gift_card_s_code_is_shown_once_bought_and_never_logged()
    {
        // A zone five hours behind UTC makes a time printed without conversion differ from the
        // expected one, which the history row is compared with further down.
        App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("New York", TimeSpan.FromHours(-5), null, null);
        Open("GiftCard");
        Hand.Fill("GiftCardProductSearchInput", "pixel");
        Choose("GiftCardAmountDropdown", "$10");
        Buy("GiftCardSubmitButton");
        Hand.WaitFor("Code ready");
        Hand.Tap(Confirm);
        Hand.Tap("Copy PIN");
        var order = app.Orders.Single();
        Assert.Equal((order.Code[12..], 2000 - 746.75m), (App.Device.Clipboard.Text, app.Withdrawable));
        Hand.Back();

        // The form is unchanged since the purchase, so the same tap is refused instead of charging
        // a second time, and the refusal offers the way to the orders.
        Hand.Tap("GiftCardSubmitButton");
        Hand.WaitFor("This purchase is already completed. Change the order details to make another purchase.");
        Hand.Tap("View Orders");
        Hand.WaitFor("View Code");
        Assert.Equal(Invariant($"USD 10.00 · {order.CreatedAt.AddHours(-5):dd MMM yyyy HH:mm}"),
            Find.Any("GiftCardOrderRow_0")!.FindBelow("Subtitle")!.Get<Label>()!.Text);
        Hand.Tap("View Code");
        Hand.WaitFor("Copy code");
        Assert.DoesNotContain(app.Log.Lines, line => line.Text.Contains(order.Code[..4]));
    }

    [Fact]
    public void A_held_card_cannot_be_ordered_again_and_is_delivered_later()
    {
        Open("GiftCard");
        Choose("GiftCardCountryDropdown", "US United States");
        Hand.WaitFor("SkyRoute Travel");
        Hand.Tap("GiftCardProductCard_2");
        Buy("GiftCardSubmitButton");
        Hand.WaitFor("Your gift card order is being reviewed. Do not retry. Support will update this shortly.");
        // The first pass types the recipient that is already there and the second a different one.
        // Both must fail to open the review, so a changed recipient is no way around the hold.
        foreach (var recipient in (string[])[Find.Any("GiftCardRecipientInput")!.Get<InputField>()!.Text, "b@c.gm"])
        {
            Hand.Fill("GiftCardRecipientInput", recipient);
            Hand.Tap("GiftCardSubmitButton");
            Hand.Wait(0.5);
            Assert.False(Hand.Sees(Confirm));
        }
        // The hold concerns the one card, so another card still reaches its review. It is not
        // confirmed, which is why a single order is expected after the three minutes.
        Hand.Tap("GiftCardProductCard_0");
        Hand.Tap("GiftCardSubmitButton");
        Hand.WaitFor(Confirm);
        app.Skip(TimeSpan.FromMinutes(3));
        Assert.Equal(States.Fulfilled, app.Orders.Single().State);
    }

    /// <summary>
    /// The notice about the held order has to come back after the app is reopened, and go away on a
    /// refresh once the order has been delivered.
    /// </summary>
    [Fact]
    public void A_held_card_says_so_whenever_its_page_is_open_and_goes_to_the_typed_phone()
    {
        Open("GiftCard");
        Choose("GiftCardCountryDropdown", "US United States");
        Hand.WaitFor("SkyRoute Travel");
        Hand.Tap("GiftCardProductCard_2");
        Hand.Fill("GiftCardRecipientPhoneInput", "700 1234");
        Buy("GiftCardSubmitButton");
        Hand.WaitFor(LudoMivelReloadlyGiftCardPanelController.HeldWords);
        // The four quotes on either side delimit the raw string, so the text sought begins with
        // recipient_phone_country itself. The number goes out without its space and with the
        // country GM, although the card is sold for the US.
        Assert.Contains(""""recipient_phone_country":"GM","recipient_phone_number":"7001234"""",
            Encoding.UTF8.GetString(
                app.Transport.Requests.Last(request => request.Url.Contains("buy-gift-card")).Body!.Content));

        app.Open(SceneNames.Home);
        Open("GiftCard");
        Hand.WaitFor("Order Under Review");
        app.Skip(TimeSpan.FromMinutes(3));
        Find.First<LudoMivelReloadlyGiftCardPanelController>()!.Refresh();
        Hand.WaitUntil(() => !Hand.Sees("Order Under Review"));
    }

    /// <summary>
    /// Money for a checkout comes from outside, so the wallet stays at 2000 while the order is
    /// fulfilled. The history must still list the total as spent, and the books must balance.
    /// </summary>
    [Theory]
    [InlineData("Airtime", "MivelPayPayWithDropdown")]
    [InlineData("Data", "MivelPayDataPayWithDropdown")]
    [InlineData("GiftCard", "MivelPayGiftPayWithDropdown")]
    public void Each_kind_is_paid_through_a_checkout(string service, string payWith)
    {
        Open(service);
        if (service == "Airtime") FillAirtime();
        if (service == "Data") Hand.Fill("DataPhoneInput", "7001234");
        Choose(payWith, "Mobile Money");
        // A gift card paid this way goes straight from the form to the checkout, with no review to
        // confirm in between.
        if (service == "GiftCard") Hand.Tap("GiftCardSubmitButton");
        else Buy(service + "SubmitButton");
        Hand.WaitFor("Secure checkout");
        Hand.Tap("Pay");
        Hand.WaitFor("Back to LudoMivel");
        Hand.Tap("Back to LudoMivel");
        Hand.WaitFor("Payment successful." + (service == "GiftCard" ? " Your code is in Order History." : ""));
        Assert.Equal((States.Fulfilled, 2000m), (app.Orders.Single().State, app.Withdrawable));
        Assert.False(Hand.Sees("I Have Paid"));
        Hand.Wait(0.5);
        if (service == "GiftCard") Hand.Tap("GiftCardSubmitButton");
        // A paid form must not invite the same purchase again: airtime loses its amount and data
        // its number, while a gift card keeps its details and refuses the repeated tap.
        Assert.True(service switch
        {
            "Airtime" => Find.Any("AirtimeAmountInput")!.Get<InputField>()!.Text == "",
            "Data" => Find.Any("DataPhoneInput")!.Get<InputField>()!.Text == "",
            _ => Hand.Sees("This purchase is already completed. Change the order details to make another purchase."),
        });
        Hand.Back();
        Hand.Tap("MivelPayViewWalletButton");
        Hand.WaitFor("-" + Wallets.Label(app.Orders[0].Total, "GMD"));
        app.Backend.AssertBooksBalance();
    }

    /// <summary>
    /// The player's own country, DE, is not among those sold to, so the form selects another one
    /// and has to say why.
    /// </summary>
    [Theory, InlineData("Airtime"), InlineData("GiftCard")]
    public void Who_lives_where_nothing_is_sold_is_told_why_another_country_is_chosen(string service)
    {
        app.Begin("DE", name: "Lena");
        Open(service);
        Hand.WaitFor("Not sold for your country yet. Choose where it will be used.");
    }

    [Fact]
    public void A_chip_below_what_the_network_sells_takes_no_tap()
    {
        app.Begin("SN", name: "Khady");
        Open("Airtime");
        Hand.WaitFor("Teranga Mobile");
        Choose("AirtimeOperatorDropdown", "Ndar Telecom");
        Hand.WaitFor("Allowed: XOF 200 - 25000");
        // The operator sells from XOF 200, so the first of the four chips lies below its range and
        // is disabled, while the other three stay usable.
        Assert.Equal([false, true, true, true], LudoMivelReloadlyTopupPanelController.Chips.Select(chip =>
            Find.Active("AirtimeAmountChip_" + chip)!.Get<Button>()!.IsInteractable));
    }

    /// <summary>
    /// The order is paid by card and then fails on delivery. The refund must not be credited to the
    /// wallet, which stays at 2000, and the fee has to be given back as well, so the fee account
    /// ends at 0.
    /// </summary>
    [Fact]
    public void A_checkout_that_cannot_be_delivered_goes_back_outside_and_not_into_the_wallet()
    {
        Open("Airtime");
        FillAirtime("7000000");
        Choose("MivelPayPayWithDropdown", "Card");
        Buy("AirtimeSubmitButton");
        Hand.WaitFor("Secure checkout");
        Hand.Tap("Pay");
        Hand.WaitFor("Your money goes back the way you paid it.");
        Hand.Tap("Back to LudoMivel");
        Hand.WaitFor("This order could not be delivered. Your money goes back the way you paid it.");
        Assert.Equal((States.Refunded, 2000m), (app.Orders.Single().State, app.Withdrawable));
        Assert.Equal(0, app.Get<Ledger>().Balance(Account.Fees("GMD")));
        Hand.Wait(0.5);
        Hand.Back();
        Hand.Tap("MivelPayViewWalletButton");
        Hand.WaitFor("Refund");
        app.Backend.AssertBooksBalance();
    }

    /// <summary>
    /// Three rounds leave two orders. The second round repeats 100 and takes up the waiting
    /// checkout; the third asks for 250, which cancels the first order and starts another. The
    /// newest order is listed first, hence Pending before Cancelled.
    /// </summary>
    [Fact]
    public void A_waiting_checkout_is_taken_up_again_or_cancelled_for_another_and_outlasts_a_kill()
    {
        Open("Airtime");
        FillAirtime();
        Choose("MivelPayPayWithDropdown", "Card");
        foreach (var amount in (string[])["100", "100", "250"])
        {
            Hand.Tap("AirtimeAmountChip_" + amount);
            Buy("AirtimeSubmitButton");
            Hand.WaitFor("Secure checkout");
            PageView.Current!.Close();
            Hand.Wait(0.5);
            Hand.WaitFor("I Have Paid");
            Hand.Back();
        }
        Assert.Equal([States.Pending, States.Cancelled], app.Orders.Select(order => order.State));

        // The payment is booked in the backend without the app hearing of it. After the reopening,
        // the app can learn of it only through the checkout it had stored, and that record must be
        // cleared once the result is told.
        app.Get<Orders>().Pay(app.Player, app.Orders[0]);
        app.Open(SceneNames.Home);
        Hand.WaitFor("Payment successful.");
        Assert.Null(PendingDigitalPayment.Stored);
    }

    /// <summary>
    /// An empty value stands for the device's Back, the other for the button on the panel. After
    /// either, a checkout page that springs open would surprise a player who has already left.
    /// </summary>
    [Theory, InlineData(""), InlineData("MivelPayPanelBackButton")]
    public void A_checkout_that_comes_late_is_offered_and_not_opened(string wayBack)
    {
        Open("Airtime");
        FillAirtime();
        Choose("MivelPayPayWithDropdown", "Card");
        app.Transport.Holds = request => request.Url.Contains("create-payment-intent");
        Buy("AirtimeSubmitButton");
        Hand.Wait(0.5);
        if (wayBack == "") Hand.Back();
        else Hand.Tap(wayBack);
        // Release returns how many requests were held. Exactly one shows that the payment was
        // asked for before the player left and was not asked for twice.
        Assert.Equal(1, app.Transport.Release());
        Hand.WaitFor("I Have Paid");
        Assert.Null(PageView.Current);
        Hand.Tap("Open Payment Link Again");
        Hand.WaitFor("Secure checkout");
    }

    /// <summary>The first was kept by an earlier version, which had room for one.</summary>
    [Fact]
    public void Each_player_of_a_device_hears_of_the_own_checkout()
    {
        const string old = "LudoMivel.PendingDigital";
        string[] names = ["Amie", "Ba"];
        foreach (var name in names)
        {
            if (name == "Ba") app.Begin(name: name);
            Open("Airtime");
            FillAirtime();
            Choose("MivelPayPayWithDropdown", "Card");
            Buy("AirtimeSubmitButton");
            Hand.WaitFor("Secure checkout");
            PageView.Current!.Close();
            Hand.WaitFor("I Have Paid");
            if (name == "Ba") continue;
            // Rewrites the first player's record into the older layout by cutting each key at its
            // last dot. ToList is needed because the loop adds and deletes settings while it goes
            // through the keys.
            foreach (var key in App.Settings.Keys.Where(key => key.StartsWith(old)).ToList())
            {
                App.Settings.SetText(key[..key.LastIndexOf('.')], App.Settings.GetText(key));
                App.Settings.Delete(key);
            }
            // The older keys do not say whose checkout they hold, so the owner's id is kept beside
            // them. Without it the record could not be matched to the first player.
            App.Settings.SetInt(old + "UserId", app.Player.Id);
        }

        foreach (var name in names)
        {
            app.SignIn(name);
            app.Get<Orders>().Pay(app.Player, app.Orders.Single());
            app.Open(SceneNames.Home);
            Hand.WaitFor("Payment successful.");
            // The message must be gone before the next player signs in, or the wait for the second
            // player's news would be satisfied by the first player's.
            Hand.WaitUntil(() => !Hand.Sees("Payment successful."), 20);
        }
    }

    /// <summary>
    /// The number 7009999 is delivered late, which leaves a gap between payment and delivery.
    /// Tapping the old link in that gap must show the progress instead of opening the payment page
    /// a second time.
    /// </summary>
    [Fact]
    public void A_paid_checkout_that_is_not_delivered_yet_cannot_be_paid_again()
    {
        Open("Airtime");
        FillAirtime("7009999");
        Choose("MivelPayPayWithDropdown", "Card");
        Buy("AirtimeSubmitButton");
        Hand.WaitFor("Secure checkout");
        PageView.Current!.Close();
        Hand.WaitFor("Open Payment Link Again");
        app.Get<Orders>().Pay(app.Player, app.Orders[0]);
        Hand.Tap("Open Payment Link Again");
        Hand.WaitFor("Payment confirmed. Processing your order...");
        Assert.Null(PageView.Current);
        Assert.False(Hand.Sees("Open Payment Link Again"));
        Hand.WaitFor("Payment successful.", 30);
        Assert.Equal(States.Fulfilled, app.Orders.Single().State);
    }

    /// <summary>
    /// Fixed seeds make a failing run repeatable. Each of the four rounds draws a fault for the buy
    /// request and an accident for the player, and must still end with one more order at 102: 1898
    /// after the first, 1592 after the fourth.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Under_random_faults_every_order_is_paid_once_and_told(int seed)
    {
        var random = new Random(seed);
        HttpFault[] faults = [HttpFault.LostReply, HttpFault.HalfReply, HttpFault.ServerError, HttpFault.NoConnection,
            HttpFault.Silence];
        for (var bought = 1; bought <= 4; bought++)
        {
            Open("Airtime");
            FillAirtime();
            var fault = faults[random.Next(faults.Length)];
            app.Http.FaultOf = path => path == BuyTopup ? fault : HttpFault.None;
            Hand.Tap("AirtimeSubmitButton");
            Hand.WaitFor(Confirm);
            // The button is looked up before the tap so that it can be pressed once more right
            // after, even if the sheet is already closing. That second press must not place
            // another order.
            var button = Find.Any(Confirm)!.Get<Button>()!;
            Hand.Tap(Confirm);
            button.OnSubmit();
            Hand.Wait(0.3);
            Assert.False(Find.Any("AirtimeSubmitButton")!.Get<Button>()!.Interactable);
            // 0 leaves the player waiting, 1 goes back twice, and 2 reopens the app at home. The
            // fault is lifted before the reopening or the skipped time, so the app can then find
            // out what became of the order.
            var accident = random.Next(3);
            for (var back = 0; back < 2 && accident == 1; back++) Hand.Back();
            app.Http.FaultOf = _ => HttpFault.None;
            if (accident == 2) app.Open(SceneNames.Home);
            else app.Skip(TimeSpan.FromSeconds(50));
            Hand.WaitFor(Arrived);
            Assert.Equal((bought, 2000 - 102m * bought), (app.Orders.Count, app.Withdrawable));
            app.Open(SceneNames.Home);
            Hand.Wait(0.5);
        }
        app.Backend.AssertBooksBalance();
    }

    /// <summary>
    /// With a lost reply the order has reached the backend and must be reported as delivered. With
    /// no connection it never got there, and after nine hours it has to be given up instead of
    /// being bought the next morning.
    /// </summary>
    [Theory]
    [InlineData("Data", Arrived, 1)]
    [InlineData("GiftCard", "Your gift card is ready.", 1)]
    [InlineData("GiftCard", OrderOutcomes.NotPlaced, 0)]
    public void An_order_left_open_overnight_is_told_and_not_sent_again(string service, string news, int orders)
    {
        var fault = orders == 1 ? HttpFault.LostReply : HttpFault.NoConnection;
        Open(service);
        if (service == "Data") Hand.Fill("DataPhoneInput", "7001234");
        app.Http.FaultOf = path => path.Contains("/buy-") ? fault : HttpFault.None;
        Buy(service + "SubmitButton");
        Hand.Wait(0.3);
        // The line stays down for the whole night, so no retry can settle the order before it has
        // grown old.
        app.Http.FaultOf = _ => HttpFault.NoConnection;
        app.Skip(TimeSpan.FromHours(9));
        app.Http.FaultOf = _ => HttpFault.None;
        app.Open(SceneNames.Home);
        Hand.WaitFor(news);
        Assert.Equal(orders, app.Orders.Count(order => order.State == States.Fulfilled));
        Assert.Equal(2000 - app.Orders.Sum(order => order.Total), app.Withdrawable);
    }

    /// <summary>
    /// Both orders lose their reply on the same device, one after the other. Each account must then
    /// find its own order on signing in: one order, 102 spent, and nothing of the other's.
    /// </summary>
    [Fact]
    public void Two_accounts_on_one_phone_each_hear_of_their_own_order()
    {
        app.Http.FaultOf = path => path == BuyTopup ? HttpFault.LostReply : HttpFault.None;
        foreach (var (name, phone) in ((string, string)[])[("Amie", "7001234"), ("Ba", "3001234")])
        {
            if (name == "Ba") app.Begin(name: name);
            Open("Airtime");
            FillAirtime(phone);
            Buy("AirtimeSubmitButton");
            Hand.Wait(0.3);
        }
        app.Http.FaultOf = _ => HttpFault.None;
        foreach (var name in (string[])["Amie", "Ba"])
        {
            app.SignIn(name);
            app.Open(SceneNames.Home);
            Hand.WaitFor(Arrived);
            Assert.Equal((1, 1898), (app.Orders.Count, app.Withdrawable));
        }
    }

    /// <summary>
    /// The doubt has to be shown both when the request runs into its time limit and when the app is
    /// reopened in between. In the second case the page must be opened again first, as the app
    /// starts at home.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void While_an_order_is_unanswered_its_page_says_so(bool isKilled)
    {
        Open("Airtime");
        FillAirtime();
        app.Http.FaultOf = path => path == BuyTopup ? HttpFault.Silence : HttpFault.None;
        Buy("AirtimeSubmitButton");
        Hand.Wait(0.5);
        if (isKilled) app.Open(SceneNames.Home);
        else app.Skip(TimeSpan.FromSeconds(50));
        Hand.Wait(4);
        if (isKilled) Open("Airtime");
        Assert.True(Hand.Sees(DigitalOrders.InDoubt));
        app.Http.FaultOf = _ => HttpFault.None;
        app.Skip(TimeSpan.FromSeconds(50));
        Hand.WaitFor(Arrived);
        Assert.False(Hand.Sees(DigitalOrders.InDoubt));
    }

    [Fact]
    public void A_review_asked_for_before_the_network_is_known_shows_the_detected_one()
    {
        Open("Airtime");
        Hand.Tap("AirtimeAmountChip_100");
        Hand.Fill("AirtimePhoneInput", "3001234");
        Find.First<LudoMivelReloadlyTopupPanelController>()!.AutoDetect(manual: false);
        // The form is submitted directly after detection starts, with no wait between, so the
        // review is requested while the network is still unknown. It has to wait for the answer,
        // or it would offer the wrong operator.
        Find.Any("AirtimeSubmitButton")!.Get<Button>()!.OnSubmit();
        Hand.WaitFor(Confirm);
        Hand.Tap(Confirm);
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        Assert.Equal("RiverTel", app.Orders.Single().Product);
    }

    [Theory]
    [InlineData(null, "PURCHASE SUCCESSFUL", 1898)]
    [InlineData("Card", "Secure checkout", 2000)]
    public void A_top_up_without_a_review_is_checked_and_ordered_once(string? method, string next, decimal left)
    {
        Open("Airtime");
        var form = Find.First<LudoMivelReloadlyTopupPanelController>()!;
        if (method is not null) Choose("MivelPayPayWithDropdown", method);
        form.ConfirmPurchaseFromSummary();
        Hand.WaitFor("Enter a valid phone number.");
        FillAirtime();
        // Calls the purchase twice in a row, as a double tap would. One order must result: the
        // wallet pays 102 for it, while a card leaves the 2000 untouched until the checkout is
        // paid.
        for (var tap = 0; tap < 2; tap++) form.ConfirmPurchaseFromSummary();
        Hand.WaitFor(next);
        Assert.Equal((1, left), (app.Orders.Count, app.Withdrawable));
    }

    [Fact]
    public void A_direct_start_reviews_the_wallet_and_takes_its_own_number_to_a_checkout()
    {
        Open("Airtime");
        FillAirtime();
        var form = Find.First<LudoMivelReloadlyTopupPanelController>()!;
        form.StartDirectPurchaseFromHero("7001234", 100);
        Hand.WaitFor(Confirm);
        Assert.Contains("MivelPay Fee", SheetTexts);
        Hand.Back();

        Choose("MivelPayPayWithDropdown", "Card");
        Hand.Tap("AirtimeSubmitButton");
        Hand.WaitFor(Confirm);
        Assert.Contains("MivelPay Fee", SheetTexts);
        Assert.DoesNotContain("FX Rate", SheetTexts);
        Hand.Back();
        // The form still holds the default number and amount, so an order for +2207005555 shows
        // that the passed values were used. The fee on 50 is 1, which makes the total 51.
        form.StartDirectPurchaseFromHero("7005555", 50);
        Hand.WaitFor("Secure checkout");
        Assert.True(Hand.Sees("MivelPay fee") && Hand.Sees("D 51"));
        Assert.EndsWith("MivelPay Fee: 1 GMD\nYou Pay: 51 GMD", Find.Any("StatusBody")!.Get<Label>()!.Text);
        Assert.Equal(("+2207005555", 51m), (app.Orders.Single().Recipient, app.Orders[0].Total));
    }

    [Fact]
    public void A_page_that_is_left_at_once_asks_for_nothing()
    {
        Open("Airtime");
        var scene = Find.First<MivelPaySceneController>()!;
        // Opening the page may already have sent payment requests, so they are counted first and
        // the number must not grow after the page is shown and hidden at once.
        var sent = app.Http.Sent.Count(path => path.StartsWith("payments/"));
        scene.FocusMivelPay(new(), 0);
        scene.HideMivelPayForCache();
        Hand.Wait(0.5);
        Assert.Equal(sent, app.Http.Sent.Count(path => path.StartsWith("payments/")));
    }

    /// <summary>
    /// The first callback reports success and the second takes the words of a refusal. The three
    /// amounts give too little, too much and a good one, and each must call back exactly once, in
    /// that order.
    /// </summary>
    [Fact]
    public void A_caller_of_a_purchase_hears_how_it_ended()
    {
        List<string> heard = [];
        Open("Airtime");
        foreach (var amount in (string[])["5", "2400", "100"])
        {
            FillAirtime(amount: amount);
            Find.First<LudoMivelReloadlyTopupPanelController>()!.SubmitPurchase(() => heard.Add("bought"), heard.Add);
            Hand.Wait(0.5);
        }
        Assert.Equal(["Minimum amount is GMD 10.", "Insufficient withdrawable balance.", "bought"], heard);
    }

    [Theory]
    [InlineData("ChoiceWalletButton", "Review gift card order")]
    [InlineData("ChoiceCardButton", "Secure checkout")]
    public void A_player_who_asks_how_to_pay_for_a_card_chooses_on_a_sheet(string choice, string next)
    {
        Open("GiftCard");
        Hand.Tap("GiftCardHowToPayButton");
        Hand.WaitFor("Recipient");
        // Going back closes the sheet without choosing, and the next tap must be able to open it
        // again. Choosing a method does not spend anything yet, so the balance is still 2000 at
        // the end.
        Hand.Back();
        Assert.False(Hand.Sees(choice));
        Hand.Tap("GiftCardHowToPayButton");
        Hand.Tap(choice);
        Hand.Tap("ContinueButton");
        Hand.WaitFor(next);
        Assert.Equal(2000, app.Withdrawable);
    }

    [Fact]
    public void A_card_whose_amount_changed_under_the_review_is_not_bought()
    {
        Open("GiftCard");
        Hand.Tap("GiftCardSubmitButton");
        Hand.WaitFor(Confirm);
        // Selects another amount beneath the open review, so the confirmed price no longer belongs
        // to the form and no order may be made.
        Find.Any("GiftCardAmountDropdown")!.Get<DropDown>()!.Value = 1;
        Hand.Tap(Confirm);
        Hand.WaitFor("Price changed or expired. Review the order again.");
        Assert.Empty(app.Orders);
    }

    [Fact]
    public void Home_s_sheet_offers_the_methods_on_hand_and_pays_by_the_one_chosen()
    {
        var isWallet = false;
        // The context offers just the card, although its request names the wallet. Mobile money
        // must therefore be missing, and choosing the card must create a card order without
        // running the wallet callback. A failure would end the test through Assert.Fail.
        LudoMivelDirectPaymentController.EnsureInstance().ShowTopupPaymentMethodSheet(new(
            new("airtime", "withdrawable_balance", "GM", 50, "GMD", 1, "Kora Mobile", "7001234"),
            "Airtime", "GMD 50", "D 51.00", ["card"], () => isWallet = true, Assert.Fail));
        Hand.Wait(0.1);
        Assert.False(Hand.Sees("ChoiceMobileMoneyButton"));
        Hand.Tap("ChoiceCardButton");
        Hand.Tap("CONTINUE TO CHECKOUT");
        Hand.WaitFor("Secure checkout");
        Assert.Equal(("card", false), (app.Orders.Single().Method, isWallet));
    }

    /// <summary>
    /// The request asks for a card while the list offers mobile money, so it is refused and no
    /// order is made. An empty list does not count as a refusal: the same request then goes through
    /// to the checkout.
    /// </summary>
    [Fact]
    public void A_checkout_without_a_review_refuses_a_method_that_is_no_longer_offered()
    {
        List<string> told = [];
        var checkout = LudoMivelDirectPaymentController.EnsureInstance();
        DirectPaymentContext byCard = new(new("airtime", "card", "GM", 50, "GMD", 1, "Kora Mobile", "7001234"),
            "Airtime", "GMD 50", "D 51.00", ["mobile_money"], () => { }, told.Add);
        checkout.CreateTopupHostedCheckout(byCard);
        Hand.Wait(1);
        Assert.Equal(["That payment method is no longer available."], told);
        Assert.Empty(app.Orders);

        checkout.CreateTopupHostedCheckout(byCard with { AvailablePaymentMethods = [] });
        Hand.WaitFor("Secure checkout");
        Assert.Equal("card", app.Orders.Single().Method);
    }
}
