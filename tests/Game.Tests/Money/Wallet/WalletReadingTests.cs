/*
 * Checks how the wallet turns text into money and server replies into balances, payment outcomes
 * and coin choices. Unclear input must lead to a refusal, an empty value or further waiting, never
 * to a guess. Most cases call a reader directly and compare its result; the deposit status runs
 * through a started app, because there the outcome arrives by callback.
 */
namespace LudoMivel.Game.Tests.MoneyArea;

public sealed class WalletReadingTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Zero stands for refused. A comma before three digits groups thousands, before one or two it
    /// is a decimal point: 1,234 is 1234 and 1,23 is 1.23. 0,500 could be meant either way and is
    /// refused, as are mixed separators, groups that are not of three, an exponent, digits outside
    /// 0 to 9, and a number too large for a decimal.
    /// </summary>
    [Theory]
    [InlineData(" 1,234.5 ", 1234.5), InlineData("1,23", 1.23), InlineData("1,234", 1234), InlineData("1.234,56", 0)]
    [InlineData("0,500", 0), InlineData("0,5", 0.5)]
    [InlineData("1,00,000", 0), InlineData("5.", 0), InlineData("-5", 0), InlineData("1e3", 0), InlineData("٥", 0)]
    [InlineData("99999999999999999999999999999999", 0), InlineData("1 234 567,5", 1234567.5), InlineData("12 50", 0)]
    public void A_typed_amount_is_read_one_way_or_not_at_all(string typed, decimal amount) =>
        Assert.Equal(amount, WalletAmountInput.ParseOrZero(typed));

    /// <summary>
    /// Fractions are cut and not rounded, negatives become 0, and too large a number stops at the
    /// largest int. 16777217 is the first whole number a float cannot hold, so reading through a
    /// float would lose its last unit.
    /// </summary>
    [Theory]
    [InlineData("D 1,250", 1250), InlineData("₦5,000", 5000), InlineData("12.9", 12), InlineData("-40", 0)]
    [InlineData("16777217", 16777217), InlineData("9999999999", int.MaxValue)]
    public void A_shown_amount_is_read_in_whole_units(string shown, int amount) =>
        Assert.Equal(amount, WalletForms.ParseAmount(shown));

    /// <summary>
    /// A missing total is the sum of its parts, 1200 + 300.5 = 1,500.50, but a total that was sent
    /// wins even when it is zero. With neither a total nor both parts, the total stays empty.
    /// Labels are passed on as they are. Just under a million coins reads 1000K, as the unit is
    /// picked before rounding.
    /// </summary>
    [Theory]
    [InlineData("""{"wallet":{"play_balance":1200,"withdrawable_balance":"300.5"}}""", "D 1,500.50|D 1,200|0 MVC")]
    [InlineData("""{"total_cash":"0","play_balance_label":"D 40","coins":1234}""", "D 0|D 40|1.2K MVC")]
    [InlineData("""{"wallet":{"wyvorn_coins":"999999"}}""", "|D 0|1000K MVC")]
    [InlineData("""{"cash_balance_label":"soon","wyvorn_coins_label":"12 coins"}""", "soon|D 0|12 coins")]
    public void A_wallet_reply_falls_back_on_sums_and_labels(string reply, string shown)
    {
        // The country decides the currency sign of the amounts built from numbers.
        LudoMivelSession.CountryCode = "GM";
        var (total, play, _, coins) = WalletBalances.Read(reply);
        Assert.Equal(shown, $"{total}|{play}|{coins}");
    }

    /// <summary>
    /// A bare number gets the sign and two decimals. Text that already has a sign, a leading plus
    /// or words is left alone, and null becomes empty.
    /// </summary>
    [Theory]
    [InlineData(" 1250 ", "D1,250.00"), InlineData("0", "D0.00"), InlineData("₦5,000", "₦5,000")]
    [InlineData("+250", "+250"), InlineData("soon", "soon"), InlineData(null, "")]
    public void An_amount_gets_its_sign_once(string? amount, string shown) =>
        Assert.Equal(shown, WalletBalances.FormatMoneyLabel(amount, "D"));

    /// <summary>
    /// The flag tells a balance of zero from no balance: 0 is told, while a negative figure or a
    /// reply that breaks off is not, although its digits can be seen.
    /// </summary>
    [Theory]
    [InlineData("""{"data":{"wallet":{"total_cash":"12.5"}}}""", true, 12.5)]
    [InlineData("""{"total_cash":0}""", true, 0), InlineData("""{"total_cash":-5}""", false, 0)]
    [InlineData("""{"total_cash":12""", false, 0)]
    public void One_figure_is_read_from_a_whole_reply_only(string reply, bool isTold, decimal amount) =>
        Assert.Equal((isTold, amount), (MivelCupCashWallet.TryReadAmount(reply, "total_cash", out var read), read));

    /// <summary>
    /// Believing too early would credit money that never came, so a contradictory or broken reply
    /// means waiting on. A completed status does not count beside success false or in a reply cut
    /// short, and a confirmed flag does not outweigh a pending status. A failure shows the server's
    /// message, except for an expired checkout, which has a text of its own.
    /// </summary>
    [Theory]
    [InlineData("""{"success":true,"status": "Completed"}""", "paid")]
    [InlineData("""{"data":{"confirmed":true}}""", "paid")]
    [InlineData("""{"success":true,"confirmed":true}""", "waits")]
    [InlineData("""{"deposit_confirmed":true,"data":{"status":"pending"}}""", "waits")]
    [InlineData("""{"success":false,"status":"completed"}""", "waits")]
    [InlineData("""{"success":true,"status":"completed","deposit":{"sta""", "waits")]
    [InlineData("""{"status":"expired","message":"Not successful yet"}""", "Payment checkout expired.")]
    [InlineData("""{"status":"rejected","data":{"message":"No funds"}}""", "No funds")]
    public void A_status_is_believed_only_when_it_is_clear(string status, string outcome)
    {
        using var player = new Depositor();
        player.App.Http.Answers["wallet/get-deposit-status.php"] = (200, status);
        // Stays as it is unless one of the callbacks is called in time, which is how waiting is
        // recognised.
        var heard = "waits";
        Find.First<LudoMivelAAADepositPanelBackendBinder>()!
            .BeginMobileDeposit(100, "", "", _ => heard = "paid", error => heard = error, null);
        Hand.Wait(0.2);
        Assert.StartsWith(outcome, heard);
    }

    /// <summary>
    /// The recommended pair is tidied and its 18 decimals are limited to 12. A recommendation
    /// without a chain is passed over for the first usable coin in the list; where the list offers
    /// none, there is no pair and the text is empty.
    /// </summary>
    [Theory]
    [InlineData("""{"recommended":{"asset":" dai ","chain":"TRON","decimals":18}}""", "DAI tron 12")]
    [InlineData("""{"recommended":{"asset":"USDT"},"chains":[{"chain":"bsc","stablecoins":[{"symbol":"usdc"}]}]}""",
        "USDC bsc 0")]
    [InlineData("""{"chains":[{"chain":"bsc","stablecoins":[{"symbol":"DAI"}]}]}""", "")]
    public void A_quote_chooses_its_pair(string quote, string chosen)
    {
        var pair = Json.Read<StablecoinDepositQuote>(quote)!.TrySelectStablecoinPair();
        Assert.Equal(chosen, $"{pair?.asset} {pair?.chain} {pair?.decimals}".Trim());
    }
}
