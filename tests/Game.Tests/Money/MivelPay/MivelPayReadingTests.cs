/*
 * Feeds literal reply texts straight to the parsers for payment methods, data packages, phone
 * prefixes, gift cards and quotes, and compares what they return. No app, scene or network is
 * started, so the cases share no state and can run in any order.
 */
namespace LudoMivel.Game.Tests.MoneyArea;

public sealed class MivelPayReadingTests
{
    /// <summary>
    /// Mobile Money and wave fold into one mobile_money entry: airtime from the first ("yes"), gift
    /// cards from the second (1), and the lower priority, 2. A data flag of "2" does not count as
    /// enabled. The balance is listed although the reply lacks it.
    /// </summary>
    [Fact]
    public void Methods_are_merged_and_what_cannot_pay_is_left_out() => Assert.Equal(
        [new("withdrawable_balance"), new("mobile_money", true, false, true, 2)],
        LudoMivelMivelPayPaymentMethods.ParseMethods("""
            {"methods":[{"method_type":"Mobile Money","is_airtime_enabled":"yes","is_data_enabled":"2","priority":5},
            {"method_type":"wave","is_gift_card_enabled":1,"priority":2},{"method_type":"USSD Pay"},{"method_type":"wallet"}]}
            """));

    [Fact]
    public void Of_methods_that_were_cut_off_the_whole_ones_count() => Assert.Equal(
        [new("withdrawable_balance"), new("card", true, false, false)],
        LudoMivelMivelPayPaymentMethods.ParseMethods(
            """{"methods":[{"method_type":"card","is_airtime_enabled":1},{"method_type":"mobile_mo"""));

    /// <summary>
    /// Two weeks become 14 days and "daily" becomes 1 Day. Parts that are absent or null drop out,
    /// and an empty row is named by its zero-based index plus one, so 2 gives Package 3.
    /// </summary>
    [Theory]
    [InlineData("""{"data_amount":"2GB","validity":"30 days","destinationAmount":1500}""", "2GB | 30 days | NGN 1500")]
    [InlineData("""{"description":"1.5gb valid 2 weeks","amount":"700","validity":null}""",
        "1.5 GB | 14 Days | NGN 700")]
    [InlineData("""{"package_label":"500mb daily"}""", "500 MB | 1 Day")]
    [InlineData("{}", "Package 3")]
    public void A_package_is_labelled_from_what_it_has(string row, string label) =>
        Assert.Equal(label, FixedProductDto.Of(ReplyRow.Of(row)).Label("NGN", 2));

    /// <summary>
    /// 2201234 is a whole seven-digit Gambian number, so its leading 220 must not be stripped as a
    /// country code.
    /// </summary>
    [Theory]
    [InlineData("NG", "2348031234567", "MTN")]
    [InlineData("NG", "07025123456", "MTN")]
    [InlineData("GM", "2207001234", "Africell")]
    [InlineData("GM", "2201234", "Africell")]
    [InlineData("GM", "5401234", "")]
    [InlineData("GH", "0261234567", "AirtelTigo")]
    [InlineData("KE", "0701234567", "")]
    public void A_network_is_told_by_its_prefix(string country, string phone, string brand) =>
        Assert.Equal(brand, PhoneNetworks.DetectBrand(country, phone));

    [Theory]
    [InlineData("""{"countries":[{"iso_code":"gm","name":"Gambia"},{"name":"Nowhere"}]}""")]
    [InlineData("""[{"isoName":"GM","name":"Gambia","currencyCode":"GMD"}]""")]
    public void Gift_countries_come_from_our_list_or_the_provider_s_own(string reply) =>
        Assert.Equal([("GM", "Gambia")], GiftCardResponseParser.ParseCountries(reply));

    /// <summary>
    /// A range offers its minimum, midpoint and maximum: 10 to 100 gives 10, 55 and 100. Empty
    /// labels are skipped.
    /// </summary>
    [Theory]
    [InlineData(""" "denomination_labels":["$10","","$1,025"] """, "$10=10 $1,025=1025")]
    [InlineData(""" "minAmount":10,"maxAmount":100,"currencyCode":"usd" """, "$10=10 $55=55 $100=100")]
    [InlineData(""" "fixedRecipientDenominations":[25,12.5],"currency_code":"EUR" """, "EUR 25=25 EUR 12.5=12.5")]
    public void A_card_s_amounts_come_from_labels_a_list_or_a_range(string members, string amounts) =>
        Assert.Equal(amounts,
        string.Join(' ', GiftCardResponseParser
            .ParseProducts($$"""{"data":{"gift_cards":[{"id":1,{{members}} }] } }""", out _).Single().Amounts
            .Select(amount => $"{amount.Label}={amount.Value.Short()}")));

    /// <summary>
    /// A price counts even beside success false, and a nested quote's price wins over the outer
    /// one.
    /// </summary>
    [Theory]
    [InlineData("""{"success":false,"data":{},"walletAmount":12.5}""", "12.5")]
    [InlineData("""{"wallet_amount":"1","quote":{"wallet_amount":"2"}}""", "2")]
    [InlineData("""notice {"success":true,"data":{"pricing":{"wallet_amount":7.50}}}""", "7.50")]
    [InlineData("""{"success":true}""", null)]
    [InlineData("<html>", null)]
    public void A_quote_counts_by_its_price(string reply, string? price) =>
        Assert.Equal(price, DigitalQuote.In(reply)?.WalletAmount);

    [Fact]
    public void A_claim_link_that_is_no_secure_address_is_not_offered() =>
        Assert.Equal("", new GiftCardCodeData(ReplyRow.Of("""{"giftcard_claim_url":"file:///bin/sh"}""")).ClaimUrl);
}
