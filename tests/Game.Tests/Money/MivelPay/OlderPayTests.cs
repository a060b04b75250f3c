/*
 * Drives older airtime and gift card pages of the running app by the names of their nodes, as a
 * player's hand would. Show registers the gallery of these pages, opens one and lets it settle;
 * the steps after it tap, fill and wait on what is seen. The purchase tests compare the screen
 * with the orders and the withdrawable money that the app holds. The builder test works on a node
 * tree of its own instead, once a page is open.
 */
using LudoMivel.Game.Legacy;
using static LudoMivel.Game.Tests.MivelPayHand;

namespace LudoMivel.Game.Tests.MoneyArea;

public sealed class OlderPayTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so orders and balance start afresh every time and
    /// the exact sums below hold.
    /// </summary>
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Stacked", "AirtimeAmountInput")]
    [InlineData("Growing", "AirtimeAmountInput")]
    [InlineData("Topup", "AirtimeCustomAmountInput")]
    public void An_older_form_buys_once_though_the_reply_is_lost(string page, string amount)
    {
        Show(page);
        // Growing opens on a dashboard, so the airtime form has to be entered first; the other two
        // pages show it at once.
        if (page == "Growing") Hand.Tap("MivelPayDashboardAirtimeButton");
        Hand.Wait(1);
        Hand.Fill("AirtimePhoneInput", "7001234");
        Hand.Fill(amount, "100");
        Hand.Wait(2);
        // Only the purchase call loses its reply. Prices and other requests still get through, so
        // the form can reach its confirmation.
        app.Http.FaultOf = path => path.EndsWith("buy-topup.php") ? HttpFault.LostReply : HttpFault.None;
        Hand.Tap("AirtimeSubmitButton");
        Hand.WaitFor("CONFIRM");
        Hand.Tap("CONFIRM");
        Hand.Wait(0.3);
        // The fault ends before the clock is moved, so that whatever the app asks during the
        // skipped 50 seconds is answered.
        app.Http.FaultOf = _ => HttpFault.None;
        app.Skip(TimeSpan.FromSeconds(50));
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        // The 100 costs 102.00 with its fee, and 2000 - 102 = 1898. A second order would show in
        // the count and take the balance down to 1796.
        Assert.Equal((1, 1898m), (app.Orders.Count, app.Withdrawable));
        Assert.Empty(app.Errors);
    }

    [Theory]
    [InlineData("Stacked", "Airtime", "GMD 102.00")]
    [InlineData("Stacked", "Gift", "D 257.50")]
    [InlineData("Growing", "Airtime", "GMD 102.00")]
    [InlineData("Growing", "Gift", "D 257.50")]
    public void The_summary_row_tells_the_price_and_opens_the_review(string page, string service, string price)
    {
        Show(page);
        var isGift = service == "Gift";
        // Growing is entered through dashboard buttons and Stacked through tabs. ("Growing", Gift)
        // gives MivelPayDashboardGiftCardButton, while ("Stacked", Gift) falls to the last arm and
        // gives MivelPayTabGiftCard.
        Hand.Tap((page == "Growing", isGift) switch
        {
            (true, true) => "MivelPayDashboardGiftCardButton",
            (true, false) => "MivelPayDashboardAirtimeButton",
            _ => isGift ? "MivelPayTabGiftCard" : "MivelPayTabAirtime",
        });
        Hand.Wait(1);
        if (!isGift) FillAirtime();
        var row = $"MivelPay{service}SummaryItem";
        // The price may arrive after the form is filled, so the label beside the row is read again
        // until it matches.
        Hand.WaitUntil(() => Find.Any(row)!.FindBelow("LiSide")!.Get<Label>()!.Text == price);
        // Filled only after the price was seen, which shows that a gift card's price does not wait
        // for a recipient.
        if (isGift) Hand.Fill("GiftCardRecipientInput", "amie@play.example");
        Hand.Scroll(isGift ? "GiftCardBrandDropdown" : "AirtimeOperatorDropdown", -20);
        Hand.Tap(row);
        Hand.WaitFor(Confirm);
    }

    [Fact]
    public void Homes_gift_card_panel_sells_a_card_and_shows_that_it_waits()
    {
        Show("GiftCard");
        Hand.WaitFor("D 257.50");
        app.Http.FaultOf = path => path.Contains("buy-gift-card") ? HttpFault.LostReply : HttpFault.None;
        Hand.Tap("GiftCardSubmitButton");
        Hand.WaitFor("CONFIRM");
        Hand.Tap("CONFIRM");
        // The overlay has to be seen while the reply is still being lost. Lifting the fault
        // earlier could end the purchase before the overlay is looked for.
        Hand.WaitFor("GiftCardLoadingOverlay");
        app.Http.FaultOf = _ => HttpFault.None;
        app.Skip(TimeSpan.FromSeconds(50));
        Hand.WaitFor("PURCHASE SUCCESSFUL");
        Assert.False(Hand.Sees("GiftCardLoadingOverlay"));
        Hand.Tap("OK");
        Hand.WaitFor("Copy code");
        // Two steps lead out: the first Back closes the view with the code, the second leaves the
        // gift card panel.
        Hand.Back();
        Hand.WaitUntil(() => !Hand.Sees("Copy code"));
        Hand.Back();
        Hand.WaitUntil(() => !Hand.Sees("GiftCardSubmitButton"));
        // One card at 257.50 leaves 2000 - 257.50 = 1742.50.
        Assert.Equal((1, 1742.5m), (app.Orders.Count, app.Withdrawable));
    }

    [Theory, InlineData("Stacked"), InlineData("Growing"), InlineData("Topup"), InlineData("GiftCard")]
    public void Back_leads_home_from_an_older_page(string page)
    {
        Show(page);
        // Home's button must be out of sight first, or the wait after Back would prove nothing.
        Assert.False(Hand.Sees("ADD MONEY"));
        Hand.Back();
        Hand.WaitFor("ADD MONEY");
    }

    [Fact]
    public void The_stacked_page_places_its_blocks_apart_and_keeps_one_button()
    {
        Show("Stacked");
        Hand.Tap("MivelPayTabGiftCard");
        Hand.Wait(1);
        var content = Find.Any("MivelPayHero")!.Parent!;
        // Hidden blocks are left out, as only those on show are to be measured against each other.
        Box[] blocks = [.. content.Children.Where(block => block.Active).Select(block => block.Box)];
        // Pairs each block with the one below it; blocks[1..] is one shorter, so the last block
        // starts no pair. The gap is the upper block's bottom edge less the lower one's top: a
        // block at -100 with height 50 ends at -150, and the next belongs at -181.51. Both sides
        // are compared at one decimal.
        foreach (var (above, below) in blocks.Zip(blocks[1..]))
            Assert.Equal(31.51, above.Position.Y - above.Height - below.Position.Y, 1);
        Assert.Equal("MivelPayImportantCard", blocks[^1].Node.Name);
        Assert.Equal((true, false), (Hand.Sees("GiftCardSubmitButton"), Hand.Sees("AirtimeSubmitButton")));
    }

    [Fact]
    public void The_sample_tells_what_is_chosen_and_its_price()
    {
        Show("Sample");
        Hand.WaitFor("D 720");
        Hand.Tap("GiftCardBrand_Amazon");
        Hand.Tap("GiftCardAmountChip_25");
        Hand.WaitFor("Shopping");
        Hand.Wait(1);
        // Reads the rows from the controller, not from labels. 25 dollars at D 1,800 is 72 to the
        // dollar.
        Assert.Equal(["Amazon", "Gambia", "$25", "D 1,800", "Withdrawable Balance"],
            Find.First<LudoMivelAAAGiftCardPanelController>()!.GetPurchaseSummaryRows().Select(row => row.Value));
    }

    [Fact]
    public void The_builder_adds_only_what_is_lacking_after_the_head()
    {
        Show("PayWith");
        var content = new Node("Content");
        foreach (var name in (string[])["MivelPayPanelHead", "GiftCardFormCard", "dataService"]) content.Item(name);
        // The second run must add nothing, which is why the expected list names each child once.
        for (var run = 0; run < 2; run++) LudoMivelMivelPayPanelUiBuilder.EnsurePayWithAndTabs(content);
        // The new cards go between the head and the dataService that was there already.
        // GiftCardFormCard is missing from this list because it has been moved down into
        // giftCardService, as the next check shows.
        Assert.Equal(
            ["MivelPayPanelHead", "MivelPayPayWithCard", "MivelPayChooseServiceCard", "dataService", "airtimeService",
                "giftCardService"],
            content.Children.Select(child => child.Name));
        Assert.NotNull(content.Find("giftCardService/MivelPayGiftCardServiceCard/Inner/GiftCardFormCard"));
    }

    [Fact]
    public void The_branding_renames_a_gift_card_panel_and_stills_it()
    {
        Show("Branded");
        // The labels are compared in the order in which they lie below the head, so moving one
        // fails the test as well as renaming it.
        Assert.Equal(["Airtime • Data • Gift Cards", "MivelPay", "Buy airtime, data and gift cards in one place."],
            Find.Any("GiftCardPanelHead")!.AllBelow<Label>().Select(label => label.Text));
        Assert.False(Hand.Sees("GiftCardBalanceGrid"));
        Assert.False(Find.Any("GiftCardPanel")!.Get<LudoMivelAAAGiftCardPanelMotion>()!.Enabled);
    }

    void Show(string page)
    {
        // The scenes must be registered before Begin, which starts the app in one of them by name.
        App.Scenes.Register(MivelPayGallery.Entries);
        app.Begin(scene: "Legacy.MivelPay." + page);
        Hand.Wait(1);
    }
}
