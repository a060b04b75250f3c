using static LudoMivel.Game.LudoMivelMivelShopFormatUtil;

namespace LudoMivel.Game.Tests.MoneyArea;

public sealed class ShopReadingTests
{
    [Theory]
    [InlineData("D1,500.00", 1500), InlineData("N1,500.00", 1500), InlineData("₦1,500", 1500), InlineData("L$20", 20)]
    [InlineData("GH₵ 7", 7), InlineData("CFA100", 100), InlineData("12.50 KES", 12.5), InlineData("-3", -3)]
    [InlineData("abc", 0), InlineData(null, 0)]
    public void Every_price_that_the_shop_writes_is_read_back(string? text, decimal amount) =>
        Assert.Equal(amount, ParseDecimal(text));

    [Theory]
    [InlineData("""{"coin_packs":[],"packs":[{"packId":7,"coins":"1,000","bonus":250}]}""",
        "1,250 MVC|1,000 MVC  ·  +250 Bonus|25% Bonus")]
    [InlineData(
        """{"data":{"items":[{"id":7,"title":"null","name":"Big","display_reward":"1 125 coins","bonus":125}]}}""",
        "Big|1,000 MVC  ·  +125 Bonus|12% Bonus")]
    [InlineData("""{"coinPacks":[{"id":7,"coinAmount":1000,"bonus_coins":3,"total_coins":1300}]}""",
        "1,300 MVC|1,000 MVC  ·  +3 Bonus  ·  Total 1,300|Bonus")]
    [InlineData("""{"packs":[{"id":7}]}""", "Coin Pack|Buy Mivel Coins|")]
    public void A_pack_is_completed_from_whatever_its_reply_holds(string body, string texts)
    {
        using var app = new TestApp();
        var view = new MivelShopPackView(MivelShopCoinPack.ListIn(ReplyRow.Of(body)).Single(), null);
        Assert.Equal((7, texts), (view.OfferId, $"{view.Title}|{view.Subtitle}|{view.BonusPill}"));
    }

    [Theory, InlineData("play_balance", "D40.00"), InlineData("withdrawable_balance", "D70.00"),
        InlineData("", "D10.00")]
    public void The_top_up_counts_only_the_balance_that_may_pay(string wallet, string needed) => Assert.Equal(needed,
        new MivelShopPackView(new() { PurchasePrice = "100", CurrencyCode = "gmd", PurchaseWalletType = wallet },
            new("60.00", "30.00", "0")).TopUpNeeded);

    [Theory]
    [InlineData("""{"min_deposit":"5","max_deposit":"null","bonus_cash_percent":"12.50","bonus_wyvorn_coins":1000}""",
        "Min 5.00\n+12.5% bonus  |  +1,000 MVC", "WPU: —")]
    [InlineData("""{"offer_type":"WELCOME-pack","end_at":"2025-05-10T23:30:00Z","wpu_value":"2.5"}""",
        "Welcome Pack", "Welcome Pack  ·  Ends 2025-05-11  ·  WPU: 2.50")]
    [InlineData("""{"offer_type":"deposit_bonus","first_deposit_only":1}""", "Deposit Bonus", "First deposit only")]
    public void An_offer_says_only_what_it_has(string offer, string card, string note)
    {
        App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Lagos", TimeSpan.FromHours(1), null, null);
        var view = new MivelShopOfferView(MivelShopDepositOffer.ListIn(ReplyRow.Of($$"""{"offers":[{{offer}}]}"""))[0]);
        Assert.Equal((card, note), (view.CardSubtitle, view.Note));
    }

    [Theory]
    [InlineData(200, """{"success":true,"message":"Login streak doubled."}""", true, "Login streak doubled.", false)]
    [InlineData(200, """{"data":{"coins_added":5}}""", true, "Coin pack purchased successfully.", false)]
    [InlineData(200, """{"success":false,"data":{"ok":true,"purchase_id":4}}""", false, "Purchase failed.", false)]
    [InlineData(400, """{"message":"Token is missing"}""", false, "Sign in required", false)]
    [InlineData(404, """{"message":"No such pack."}""", false, "No such pack.", false)]
    [InlineData(404, "", false, "Coin pack purchase endpoint not connected yet.", true)]
    [InlineData(400, """{"message":"Legacy endpoint required"}""", false, "Legacy endpoint required", true)]
    public void An_answer_means_what_it_says(int status, string body, bool isBought, string message, bool triesOlder)
    {
        var reply = new PurchaseReply(new(status == 200, status, body, ""));
        Assert.Equal((isBought, message, triesOlder), (reply.IsBought, reply.Message, reply.AsksForOlderEndpoint));
    }
}
