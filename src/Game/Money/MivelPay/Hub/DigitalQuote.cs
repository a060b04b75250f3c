namespace LudoMivel.Game;

/// <summary>What an order costs in the wallet's currency. Amounts stay the texts that the backend sent.</summary>
public sealed record DigitalQuote(
    string WalletAmount, string WalletCurrency, string DestinationAmount, string DestinationCurrency, string ServiceFee,
    string ProviderCost, string FxRate, string BrandName, string WithdrawableBalance, string Reference)
{
    public decimal Total => ReplyRow.NumberIn(WalletAmount) ?? 0;

    public decimal? Fee => ReplyRow.NumberIn(ServiceFee) is >= 0 and var fee ? fee : null;

    /// <summary>False when it says that it prices another amount or currency than the order's.</summary>
    public bool Fits(DigitalPaymentIntentRequest order) =>
        (DestinationAmount == "" || ReplyRow.NumberIn(DestinationAmount) - order.amount is >= -0.02m and <= 0.02m)
        && (DestinationCurrency == "" || order.destination_currency_code == ""
            || DestinationCurrency.SameAs(order.destination_currency_code));

    /// <summary>None without a price, whatever else the reply says. A receipt is read over its quote.</summary>
    public static DigitalQuote? In(string? body, DigitalQuote? known = null)
    {
        var reply = ReplyRow.Of(body);
        DigitalQuote quote = new(Text("wallet_amount").Or(known?.WalletAmount ?? ""),
            Text("wallet_currency_code").Or(known?.WalletCurrency ?? ""),
            Text("destination_amount").Or(known?.DestinationAmount ?? ""),
            Text("destination_currency_code").Or(known?.DestinationCurrency ?? ""),
            Text("service_fee").Or(known?.ServiceFee ?? ""), Text("provider_cost"), Text("fx_rate_used"),
            Text("brand_name"), Text("withdrawable_balance"), Text("provider_reference", "order_ref"));
        return quote.WalletAmount == "" ? null : quote;

        string Text(params string[] keys) => reply.Inner("data", "quote").Text(keys).Or(reply.Text(keys));
    }
}
