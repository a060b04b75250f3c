namespace LudoMivel.Game;

/// <summary>What an order costs in the wallet's currency. Amounts stay the texts that the backend sent.</summary>
public sealed record DigitalQuote(
    string WalletAmount, string WalletCurrency, string DestinationAmount, string DestinationCurrency, string ServiceFee,
    string ProviderCost, string FxRate, string BrandName, string WithdrawableBalance, string Reference,
    string WalletSymbol = "", string DestinationSymbol = "")
{
    /// <summary>The price of a purchase that was never quoted, and whose reply names none.</summary>
    public static readonly DigitalQuote Untold = new("", "", "", "", "", "", "", "", "", "");

    public decimal Total => ReplyRow.NumberIn(WalletAmount) ?? 0;

    /// <summary>By the balance that came with it.</summary>
    public bool IsBeyondWallet => ReplyRow.NumberIn(WithdrawableBalance) < Total;

    public decimal? Fee => ReplyRow.NumberIn(ServiceFee) is >= 0 and var fee ? fee : null;

    public string InWalletMoney(string amount) =>
        LudoMivelAAAMivelPayUiUtility.FormatMoneyLabel(WalletCurrency, amount, WalletSymbol);

    /// <summary>False when it says that it prices another amount or currency than the order's.</summary>
    public bool Fits(DigitalPaymentIntentRequest order) =>
        (DestinationAmount == "" || ReplyRow.NumberIn(DestinationAmount) - order.amount is >= -0.02m and <= 0.02m)
        && (DestinationCurrency == "" || order.destination_currency_code == ""
            || DestinationCurrency.SameAs(order.destination_currency_code));

    /// <summary>None without a price, whatever else the reply says.</summary>
    public static DigitalQuote? In(string? body) => Untold.Under(body) is { WalletAmount: not "" } it ? it : null;

    /// <summary>A receipt: what its reply says, and else what was quoted.</summary>
    public DigitalQuote Under(string? body)
    {
        var reply = ReplyRow.Of(body);
        return new(Text("wallet_amount").Or(WalletAmount),
            Text("wallet_currency_code").Or(WalletCurrency),
            Text("destination_amount").Or(DestinationAmount),
            Text("destination_currency_code").Or(DestinationCurrency),
            Text("service_fee").Or(ServiceFee), Text("provider_cost"), Text("fx_rate_used"),
            Text("brand_name"), Text("withdrawable_balance"), Text("provider_reference", "order_ref"),
            Text("wallet_currency_symbol").Or(WalletSymbol), Text("destination_currency_symbol").Or(DestinationSymbol));

        // Some backends wrap it deeper, or print a notice before it.
        string Text(params string[] keys) => reply.Inner("data", "quote").Text(keys).Or(reply.Text(keys))
            .Or(JsonScan.Quoted(body, keys))
            .Or(FormattableString.Invariant($"{JsonScan.Number(body, keys)}"));
    }
}
