/*
 * Replaces single endpoints of the in-process backend with fixed statuses and bodies, and checks
 * what the screens make of them. A test puts its answer under the request path in
 * app.Http.Answers, begins the app and opens a page; endpoints without such an entry are served as
 * usual. Removing the entry later brings the normal reply back, which is how recovery is tested.
 */
using static LudoMivel.Game.Tests.MivelPayHand;

namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>The services against replies that our own operator never gives.</summary>
public sealed class OddReplyTests : IDisposable
{
    const string Root = "wallet/reloadly/", QuoteTopup = Root + "quote-topup.php";

    /// <summary>
    /// The app is not begun here, because most tests set their answers first: the lists are
    /// requested as soon as a page opens, and an answer set later would miss them.
    /// </summary>
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// An amount alone does not make a usable quote, even with status 200. On a server error the
    /// words depend on the method: the wallet speaks of its cost, mobile money of the local price.
    /// </summary>
    [Theory]
    [InlineData(200, """{"wallet_amount":"102"}""", null, "Quote failed.")]
    [InlineData(500, "{}", null, "Could not calculate wallet cost.")]
    [InlineData(500, "{}", "Mobile Money", "Could not calculate the local price. Please try again.")]
    public void A_top_up_without_a_whole_price_is_not_reviewed(int status, string reply, string? method, string words)
    {
        app.Http.Answers[QuoteTopup] = (status, reply);
        app.Begin();
        Open("Airtime");
        FillAirtime();
        if (method is not null) Choose("MivelPayPayWithDropdown", method);
        Hand.Tap("AirtimeSubmitButton");
        Hand.WaitFor(words);
        Assert.False(Hand.Sees(Confirm));
    }

    /// <summary>
    /// A quote is matched to the order of GMD 100 before its total is shown. 100.02 is close enough
    /// and the currency's case does not matter, but an amount of 50 or a price for NGN leaves a
    /// dash.
    /// </summary>
    [Theory]
    [InlineData("100.02", "gmd", "D 7.00")]
    [InlineData("50", "GMD", "D —")]
    [InlineData("100", "NGN", "D —")]
    public void The_price_of_another_order_is_not_shown(string amount, string currency, string total)
    {
        app.Http.Answers[QuoteTopup] = (200, $$"""
            {"wallet_amount":"7","wallet_currency_code":"GMD","destination_amount":"{{amount}}",
            "destination_currency_code":"{{currency}}"}
            """);
        app.Begin();
        Open("Airtime");
        FillAirtime();
        Hand.Wait(3);
        Assert.Equal(total, TextOf("MivelPayAirtimeHeroSummaryTotal"));
    }

    [Theory]
    [InlineData("GiftCard", "quote-gift-card.php", "{}",
        "Gift card pricing is temporarily unavailable. Please try again shortly.")]
    [InlineData("GiftCard", "get-gift-cards.php", "{}", "Could not load amounts")]
    [InlineData("Airtime", "get-products.php", """{"message":"Bad API key"}""",
        "Bad API key (server Reloadly credentials may be missing).")]
    public void An_outage_is_told_before_the_player_asks(string service, string path, string reply, string words)
    {
        app.Http.Answers[Root + path] = (503, reply);
        app.Begin();
        Open(service);
        // Compares whole label texts, so a message with anything added to it would not pass.
        Hand.WaitUntil(() => Find.All<Label>().Any(label => label.Text == words), 5, words);
    }

    /// <summary>
    /// The player's country is GM, but the list says "us", and the order has to carry the country
    /// of the list, in capitals. The logo's 404 must not be remembered as final, so a refresh asks
    /// a second time.
    /// </summary>
    [Fact]
    public void Cards_are_ordered_from_the_country_that_their_list_names_and_a_failed_logo_is_asked_again()
    {
        app.Http.Answers["logo.png"] = (404, "gone");
        app.Http.Answers[ReloadlyGiftCardApi.ProductsPath] = (200, """
            {"country_iso":"us","products":[{"id":1,"name":"A","amounts":[5],"logo_url":"https://a.test/logo.png"}]}
            """);
        app.Begin();
        Open("GiftCard");
        var form = Find.First<LudoMivelReloadlyGiftCardPanelController>()!;
        Assert.Equal("US", form.Order.country_iso);

        form.Refresh();
        Hand.Wait(1);
        Assert.Equal(2, app.Http.Sent.Count(path => path == "logo.png"));
    }

    [Fact]
    public void A_tap_anywhere_on_a_delivered_order_shows_its_code_to_copy()
    {
        app.Http.Answers[ReloadlyGiftCardApi.OrdersPath] =
            (200, """{"orders":[{"id":1,"status":"pending"},{"id":2,"status":"success"}]}""");
        app.Http.Answers[ReloadlyGiftCardApi.CodePath] = (200, """{"success":true,"data":{"code":"X1"}}""");
        app.Begin();
        Open("Orders");
        // The pending order has no code to show yet, so its row takes no tap. The delivered one in
        // the next row opens its code.
        Assert.False(Find.Any("GiftCardOrderRow_0")!.Get<Button>()!.Interactable);
        Hand.Tap("GiftCardOrderRow_1");
        Hand.WaitFor("GiftCardCopyCodeButton");
        Hand.Tap("GiftCardCopyCodeButton");
        Assert.Equal(("X1", true), (App.Device.Clipboard.Text, Hand.Sees("Copied.")));
    }

    /// <summary>
    /// GM sells airtime here and NG sells data. Switching the shared form to data therefore has to
    /// move the country to NG, or the order would name a country without any bundles.
    /// </summary>
    [Fact]
    public void One_form_for_both_products_leaves_a_country_without_data()
    {
        app.Http.Answers[Root + "get-countries.php"] = (200, """
            {"countries":[{"code":"GM","airtime_available":true},{"code":"NG","data_available":true}]}
            """);
        App.Scenes.Register(MivelPayGallery.Entries);
        app.Begin(scene: "Legacy.MivelPay.Topup");
        Hand.Tap("AirtimeProductMethod_Data");
        Hand.Wait(0.5);
        Assert.Equal("NG", Find.First<LudoMivelReloadlyTopupPanelController>()!.Order.country_iso);
    }

    [Theory]
    [InlineData("Airtime", "Sign in to load airtime and data operators.")]
    [InlineData("GiftCard", "Sign in to load gift cards.")]
    public void A_player_who_is_signed_out_meanwhile_is_told(string service, string words)
    {
        app.Begin();
        Open(service);
        // Signs the player out behind the open page. The refresh must notice this and say so in a
        // toast; the check looks at the node's name so that the same words elsewhere on the page
        // do not count.
        AuthService.ClearAuthState();
        LudoMivelSession.Clear();
        Find.First<LudoMivelAAAMivelPayPanelController>()!.RefreshActiveService();
        Hand.WaitUntil(() => Find.All<Label>().Any(it => it.Text == words && it.Node.Name.Contains("Toast")), 2, words);
    }

    /// <summary>
    /// The quote fails, so the receipt can rely on nothing but the reply to the purchase. Without
    /// an amount it shows a dash, and without a code it uses the symbol. Given the code xof, a bare
    /// F gives way to XOF, while FCFA is kept.
    /// </summary>
    [Theory]
    [InlineData("""{"success":true}""", "—")]
    [InlineData("""{"success":true,"wallet_amount":"9","wallet_currency_symbol":"D"}""", "D 9")]
    [InlineData("""{"success":true,"wallet_amount":"9","wallet_currency_code":"xof","wallet_currency_symbol":"F"}""",
        "XOF 9")]
    [InlineData("""{"success":true,"wallet_amount":"9","wallet_currency_code":"XOF","wallet_currency_symbol":"FCFA"}""",
        "FCFA 9")]
    public void A_purchase_that_was_never_quoted_has_the_receipt_of_its_reply(string reply, string charged)
    {
        app.Http.Answers[QuoteTopup] = (500, "{}");
        app.Http.Answers[Root + "buy-topup.php"] = (200, reply);
        app.Begin();
        Open("Airtime");
        FillAirtime();
        Find.First<LudoMivelReloadlyTopupPanelController>()!.ConfirmPurchaseFromSummary();
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        // The charged sum is the text that directly follows its caption on the sheet.
        Assert.Equal(charged, SheetTexts.SkipWhile(text => text != "Wallet Charged").ElementAt(1));
    }

    [Fact]
    public void A_failure_that_has_passed_is_not_said_any_longer()
    {
        const string Trouble = "Could not load countries (HTTP 500). Using your registered country.";
        app.Http.Answers[Root + "get-countries.php"] = (500, "{}");
        app.Begin();
        Open("Airtime");
        Hand.WaitFor(Trouble);
        // Lets the normal list through again, so the refresh succeeds and the old error has to
        // disappear with it.
        app.Http.Answers.Remove(Root + "get-countries.php");
        Find.First<LudoMivelReloadlyTopupPanelController>()!.Refresh();
        Hand.WaitUntil(() => !Hand.Sees(Trouble));
    }

    /// <summary>
    /// With the list of countries failing, the dropdown must still offer the player's registered
    /// country, here SN, shown by its name.
    /// </summary>
    [Theory, InlineData("Airtime", "get-countries.php"), InlineData("GiftCard", "get-gift-countries.php")]
    public void Without_a_list_of_countries_the_player_s_own_stands_in(string service, string list)
    {
        app.Http.Answers[Root + list] = (500, "{}");
        app.Begin("SN");
        Open(service);
        var countries = Find.Any(service + "CountryDropdown")!.Get<DropDown>()!;
        Assert.Contains("Senegal", countries.Options[countries.Value].Text);
    }

    /// <summary>
    /// A 503 could pass for an outage, but a body that says success is false is a definite answer.
    /// Its message is shown, and the order must not stay in doubt, or it would block the next
    /// attempt.
    /// </summary>
    [Fact]
    public void A_refusal_is_told_whatever_its_status_and_the_next_order_goes_through()
    {
        const string Paused = "Top-ups are paused until noon.";
        app.Http.Answers[Root + "buy-topup.php"] = (503, $$"""{"success":false,"message":"{{Paused}}"}""");
        app.Begin();
        Open("Airtime");
        FillAirtime();
        Buy("AirtimeSubmitButton");
        Hand.WaitFor(Paused);
        Hand.Wait(0.1);
        app.Http.Answers.Remove(Root + "buy-topup.php");
        Buy("AirtimeSubmitButton");
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        Assert.Single(app.Orders);
    }

    /// <summary>
    /// The waiting checkout is stored by hand, so it has no form behind it. When polling finds it
    /// expired, the player gets the message but stays in the wallet; the extra second gives a late
    /// change of page time to show.
    /// </summary>
    [Fact]
    public void A_checkout_that_ends_leaves_a_player_on_another_page_alone()
    {
        app.Http.Answers["wallet/digital/get-payment-intent-status.php"] = (200, """{"status":"expired"}""");
        app.Begin();
        Depositor.OpenWallet();
        new PendingDigitalPayment("R1", "airtime", "", "").Save(LudoMivelSession.UserId);
        LudoMivelDirectPaymentController.EnsureInstance().ResumeQuietPollingIfPending();
        Hand.WaitFor("Payment expired/cancelled/failed.");
        Hand.Wait(1);
        Assert.True(Depositor.IsInWallet && !LudoMivelSceneNavigator.AnyMivelPayOwnsBack);
    }

    /// <summary>
    /// The order's own status stays pending while the provider already reports more. The provider's
    /// news is told, but the title keeps waiting, because the order is not settled by it.
    /// </summary>
    [Theory]
    [InlineData("expired", "Payment failed/expired")]
    [InlineData("paid", DigitalPaymentStatusResponse.Confirmed)]
    public void A_waiting_checkout_tells_what_its_provider_says(string status, string words)
    {
        app.Http.Answers["wallet/digital/get-payment-intent-status.php"] =
            (200, $$"""{"status":"pending","provider_status":"{{status}}"}""");
        app.Begin();
        new PendingDigitalPayment("R1", "airtime", "", "").Save(LudoMivelSession.UserId);
        LudoMivelDirectPaymentController.EnsureInstance().ResumeQuietPollingIfPending();
        Hand.WaitFor(words);
        Assert.Equal("Waiting for payment...", TextOf("StatusTitle"));
    }

    [Theory]
    [InlineData("Airtime", "get-countries.php", "Loading countries...")]
    [InlineData("Airtime", "get-products.php", "Loading operators for GM...")]
    [InlineData("GiftCard", "get-gift-countries.php", "Loading gift card countries...")]
    [InlineData("GiftCard", "get-gift-cards.php", "Loading gift cards for GM...")]
    public void The_status_line_tells_what_is_loading(string service, string slow, string words)
    {
        // Silence on one endpoint keeps that list loading, so the line can be read while it waits.
        app.Http.FaultOf = path => path == Root + slow ? HttpFault.Silence : HttpFault.None;
        app.Begin();
        Open(service);
        Assert.Equal(words, TextOf(service == "Airtime" ? "AirtimeDetectStatus" : "GiftCardQuoteSummaryText"));
    }

    /// <summary>
    /// A list of amounts is counted, a range is written out, and with neither the line ends at the
    /// currency.
    /// </summary>
    [Theory]
    [InlineData("""{"currency_code":"usd","amounts":[5,10,25]}""", "GM · USD · 3 amounts")]
    [InlineData("""{"currency_code":"EUR","min_amount":5,"max_amount":50}""", "GM · EUR · EUR 5 - EUR 50")]
    [InlineData("""{"currency_code":"EUR"}""", "GM · EUR")]
    public void A_card_s_tile_tells_its_country_and_amounts(string product, string line) =>
        Assert.Equal(line, GiftCardProductDto.Of(ReplyRow.Of(product)).Subtitle("GM"));

    /// <summary>
    /// Reads a label by its node's name. A name that is not found ends the test with a null
    /// reference error.
    /// </summary>
    static string TextOf(string name) => Find.Any(name)!.Get<Label>()!.Text;
}
