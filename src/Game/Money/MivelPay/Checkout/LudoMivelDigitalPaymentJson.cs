/*
 * Turns an order into the body of a create request, and reply bodies into typed records. The
 * parsers go through ReplyRow and try several field names for the same value. The small status
 * tests sort the backend's words into ended, still open, successful and cancelled by the player.
 * LudoMivelDirectPaymentController calls all this around its requests, and
 * DigitalPaymentStatusResponse builds its news from two of the tests. Nothing here keeps state.
 */
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;

namespace LudoMivel.Game;

/// <summary>Writes the request for a checkout, and reads the replies about it, flat or wrapped.</summary>
public static class LudoMivelDigitalPaymentJson
{
    /// <summary>
    /// A gift card sends its product and brand, any other order its operator, network and phone
    /// number. The provider follows the session's country, not the order's country_iso.
    /// </summary>
    public static string BuildCreateIntentPayload(DigitalPaymentIntentRequest order) => OrderBody.Write(
    [
        ("product_type", order.product_type), ("payment_method", order.payment_method),
        ("provider", LudoMivelDigitalPaymentProvider.ResolveForSessionCountry()),
        ("country_iso", order.country_iso.UnlessBlank()),
        .. ((string, object?)[])(order.IsGiftCard
            ? [("product_id", order.product_id), ("product_name", order.product_name.UnlessBlank()),
                ("brand_name", order.brand_name.UnlessBlank())]
            : [("operator_id", order.operator_id), ("network_name", order.network_name.UnlessBlank()),
                ("phone_number", LocalPhone(order))]),
        ("amount", order.amount), ("destination_currency_code", order.destination_currency_code.UnlessBlank()),
        ("recipient_email", order.recipient_email.UnlessBlank()),
        ("account_name", order.payment_method == MobileMoney ? "" : null),
    ]);

    /// <summary>None for what is no reply at all.</summary>
    public static DigitalPaymentIntentResponse? ParseIntentResponse(string? body)
    {
        var reply = ReplyRow.Of(body);
        // Success and message are read from the outer reply, reference and address from the inner
        // one: {"success":true,"payment":{"intent_ref":"A1"}} gives true and "A1".
        var payment = reply.Unwrapped("payment", "data");
        return reply.Exists
            ? new(reply.Flag("success"), reply.Message, ResolveIntentRef(payment), ResolveCheckoutUrl(payment))
            : null;
    }

    public static DigitalPaymentStatusResponse ParseStatusResponse(string? body)
    {
        var reply = ReplyRow.Of(body);
        // A status at the top marks a flat reply; only without one is the payment looked for
        // inside, as in {"data":{"status":"paid"}}.
        var payment = reply.Text("status") == "" ? reply.Unwrapped("payment", "data") : reply;
        return new(payment.Text("status").Word(), payment.Text("provider_status").Word(), ResolveCheckoutUrl(payment),
            DigitalQuote.In(body));
    }

    /// <summary>
    /// "paid" is not among these, since the order has yet to be delivered, so polling goes on after
    /// it.
    /// </summary>
    public static bool IsTerminalStatus(string? status) => status.Word()
        is "fulfilled" or "refunded" or "failed" or "cancelled" or "canceled" or "expired" or "provider_failed";

    /// <summary>
    /// A word that is neither here nor terminal leaves the drawer as it is.
    /// </summary>
    public static bool IsBlockingPaymentStatus(string? status) => status.Word() is "pending" or "paid";

    public static bool IsSuccessStatus(string? status) => status.SameAs("fulfilled");

    /// <summary>
    /// Both must hold, for the "or"s belong to the pattern: "cancelled_by_user" with "expired" is
    /// false.
    /// </summary>
    public static bool IsUserCancelledStatus(string? status, string? providerStatus) =>
        providerStatus.Word() == "cancelled_by_user" && status.Word() is "failed" or "cancelled" or "canceled";

    static string ResolveIntentRef(ReplyRow payment) => payment.Text("intent_ref", "payment_ref", "reference");

    static string ResolveCheckoutUrl(ReplyRow payment) =>
        payment.Text("checkout_url", "payment_link", "payment_url", "authorization_url", "url");

    /// <summary>
    /// A Gambian number that cannot be normalized goes out as it was entered.
    /// </summary>
    static string LocalPhone(DigitalPaymentIntentRequest order) => order.country_iso == "GM"
        && LudoMivelGmPhoneUtil.TryNormalizeGmMobileMoneyNumber(order.phone_number, out var local)
        ? local
        : order.phone_number;
}
