/*
 * Checks four readers and two small helpers of the withdrawal pages as plain functions, with no
 * app started. Most cases pass a raw server reply in, let the production type parse it, and
 * flatten the result into one short string, so a single comparison covers several fields at once.
 * The cases go in both directions: replies become configurations, accounts and quotes, and a
 * filled form becomes the body that asks for a confirmation. An account id made up while reading
 * has to be recognised again when that body is written.
 */
namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>What the withdrawals read and write, without a screen.</summary>
public sealed class PayoutReadingTests
{
    /// <summary>
    /// Parts that are off become empty strings and drop out, so the expected text lists just what
    /// is switched on. The first row shows networks lower-cased and cut from four entries to two:
    /// the repeat goes, and so does one name that is not taken over. In the fourth row the reply
    /// breaks off after a comma, yet the withdrawal object inside it is complete and is read,
    /// despite a brace within a string; the card flag outside that object does not count. A null
    /// result means the reply itself reported failure.
    /// </summary>
    [Theory]
    [InlineData("""
        {"success":true,"wallet_currency_code":"gmd","data":{"withdrawal_enabled":"1","mobileMoneyEnabled":"yes",
        "provider":"modempay","allowed_networks":["Wave","qcell","wave","QMoney"]}}
        """, "mobile:modempay GMD wave,qmoney")]
    [InlineData(
        """{"methods":[{"enabled":true,"method_type":"bank_transfer","provider":"paystack"},{"type":"card"}]}""",
        "bank:paystack")]
    [InlineData("""{"success":true,"payout":{"payout_methods":["Card"]}}""", "card")]
    [InlineData("""{"card_enabled":true,"withdrawal":{"message":"}","x":{},"mobile_money_enabled":1},""", "mobile:")]
    [InlineData("""{"success":true}""", "closed")]
    [InlineData("""{"success":false}""", null)]
    public void A_configuration_is_read_in_any_shape(string body, string? read) => Assert.Equal(read,
        WithdrawMethodConfig.ParseConfig(body) is not { } c ? null : string.Join(' ', new[]
        {
            c.WithdrawalEnabled ? "" : "closed", c.MobileMoneyEnabled ? "mobile:" + c.MobileMoneyProvider : "",
            c.BankTransferEnabled ? "bank:" + c.BankTransferProvider : "", c.CardPayoutEnabled ? "card" : "",
            c.WalletCurrencyCode, string.Join(',', c.Networks),
        }.Where(part => part != "")));

    /// <summary>
    /// Without an id in the record, the method and the index passed to ToAccount make one, as in
    /// Mobile0. A bank record that names no bank gives no account at all, which leaves just the
    /// space between the two empty halves.
    /// </summary>
    [Theory]
    [InlineData("""{"type":"momo","operator_name":"Africell","name":"A","phone":"7001234"}""",
        "Mobile0 AfriMoney · •••• 1234")]
    [InlineData("""{"id":7,"method":"bank","bank":"Trust","full_name":"A","number":"0123456789"}""",
        "7 Trust · **** 6789")]
    [InlineData("""{"payout_method":"Crypto wallet","asset":"usdt","network":"TRON","number":"T123456789abcdefg"}""",
        "Stablecoin0 USDT · Tron · T123456...cdefg")]
    [InlineData("""{"method":"bank","name":"A","number":"0123456789"}""", " ")]
    public void An_account_is_read_under_any_names(string record, string read)
    {
        var account = Json.Read<SavedPayoutDetail>(record)!.ToAccount(0, new());
        Assert.Equal(read, $"{account?.Id} {account?.AccountLabel}");
    }

    /// <summary>
    /// Absent and zero differ. With no amount to receive in the reply, the form's 100 stands in and
    /// the total is 100 + 12.50; a zero that was sent is kept, and the total is 0 + 100.
    /// </summary>
    [Theory]
    [InlineData("""{"withdrawal_fee":"12.50"}""", 100, 112.5)]
    [InlineData("""{"amount_to_receive":0,"withdrawalFee":100}""", 0, 100)]
    public void A_quote_falls_back_only_for_what_is_absent(string reply, decimal receives, decimal total)
    {
        var form = new LudoMivelAAAWithdrawForm { amount = 100 };
        Json.Read<LudoMivelAAAWithdrawQuoteResponse>(reply)!.ApplyTo(form);
        Assert.Equal((receives, total), (form.amountToReceive, form.totalDeducted));
    }

    /// <summary>
    /// Ids such as Mobile2 or stablecoin-session were made up in the app, so they are left out and
    /// the operator is never asked for an account it does not know. For coins the form's
    /// accountName carries the asset and its provider the chain. The address loses its outer
    /// spaces, while a tab inside it is kept and escaped.
    /// </summary>
    [Theory]
    [InlineData("Bank", "42", """{"payout_method":"bank_transfer","amount":5.00,"saved_payout_id":"42"}""")]
    [InlineData("", "Mobile2", """{"payout_method":"mobile_money","amount":5.00}""")]
    [InlineData("stablecoin", "stablecoin-session",
        """{"payout_method":"stablecoin","amount":5.00,"asset":"USDT","chain":"tron","wallet_address":"T\t9"}""")]
    public void A_confirmation_names_its_destination_but_no_made_up_id(string method, string id, string body) =>
        Assert.Equal(body, new LudoMivelAAAWithdrawForm
        {
            amount = 5,
            method = method,
            accountId = id,
            accountName = "usdt",
            provider = "Tron",
            accountNumber = " T\t9 ",
        }.ToHostedConfirmationSessionJson());

    /// <summary>
    /// With a balance the chips are a quarter, a half and three quarters, cut to whole cents:
    /// 925.9275 becomes 925.92, so that no chip asks for more than its share. Where the balance is
    /// nil or under the minimum, they are 1, 1.5 and 2.5 times the minimum, rounded up: 75 gives
    /// 75, 112.5 and 187.5, shown as 80, 120 and 190.
    /// </summary>
    [Theory]
    [InlineData(1234.57, 0, "308.64 617.28 925.92")]
    [InlineData(0, 0, "— — —")]
    [InlineData(0, 75, "80 120 190")]
    [InlineData(400, 1250, "1,300 1,900 3,200")]
    public void The_chips_follow_balance_or_minimum(decimal balance, decimal minimum, string chips) =>
        Assert.Equal(chips, string.Join(' ', QuickAmounts.For(balance, minimum).Select(QuickAmounts.Caption)));

    /// <summary>
    /// The country code is dropped when seven digits remain after it. A number of seven digits that
    /// happens to begin with 220 is kept whole, and nine digits are refused because six would
    /// remain.
    /// </summary>
    [Theory]
    [InlineData("+220 (700) 12-34", "7001234")]
    [InlineData("2201234", "2201234")]
    [InlineData("220123456", "")]
    [InlineData(null, "")]
    public void A_Gambian_number_has_seven_digits(string? typed, string number) => Assert.Equal(
        (number != "", number), (LudoMivelGmPhoneUtil.TryNormalizeGmMobileMoneyNumber(typed, out var read), read));
}
