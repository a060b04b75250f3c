namespace LudoMivel.Game;

/// <summary>The addresses of the gift card service, and what is sent to them.</summary>
public static class ReloadlyGiftCardApi
{
    public const string CountriesPath = Root + "get-gift-countries.php", ProductsPath = Root + "get-gift-cards.php",
        QuotePath = Root + "quote-gift-card.php", BuyPath = Root + "buy-gift-card-v2.php",
        OrdersPath = Root + "get-gift-card-orders.php", CodePath = Root + "get-gift-card-code.php",
        WalletPath = "wallet/get-wallet.php";

    const string Root = "wallet/reloadly/";

    public static string BuildQuotePayload(DigitalPaymentIntentRequest order) => OrderBody.Write(
        ("product_id", order.product_id), ("country_iso", order.country_iso), ("amount", order.amount),
        ("destination_currency_code", order.destination_currency_code.UnlessBlank()));

    public static string BuildBuyPayload(DigitalPaymentIntentRequest order, string requestId) => OrderBody.Write(
        ("client_request_id", requestId), ("product_id", order.product_id), ("country_iso", order.country_iso),
        ("amount", order.amount), ("recipient_email", order.recipient_email),
        ("destination_currency_code", order.destination_currency_code.UnlessBlank()),
        ("recipient_phone_country", order.recipient_phone_number == "" ? null : order.recipient_phone_country),
        ("recipient_phone_number", order.recipient_phone_number.UnlessBlank()),
        ("payment_source", order.PaymentSource.ToApiValue()));

    public static string BuildCodePayload(string reference, int orderId = 0) =>
        OrderBody.Write(reference == "" ? ("order_id", orderId) : ("order_ref", reference));
}
