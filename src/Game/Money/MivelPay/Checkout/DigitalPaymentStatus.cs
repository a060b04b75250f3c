namespace LudoMivel.Game;

/// <summary>How a payment through a checkout stands. Without an answer the status is empty.</summary>
public sealed record DigitalPaymentStatus(string Status, string ProviderStatus, string CheckoutUrl)
{
    public const string Confirmed = "Payment confirmed. Processing your order...";

    public bool IsTerminal =>
        Status is "fulfilled" or "refunded" or "failed" or "cancelled" or "canceled" or "expired" or "provider_failed";

    /// <summary>What the player is told at the end; nothing of their own cancelling.</summary>
    public string News => Status switch
    {
        "fulfilled" => "Payment successful.",
        "refunded" => "Payment received but fulfillment failed. Amount credited to withdrawable balance.",
        "provider_failed" => "Provider failed. Contact support.",
        not "expired" when ProviderStatus == "cancelled_by_user" => "",
        _ => "Payment expired/cancelled/failed.",
    };

    public static DigitalPaymentStatus In(string? body)
    {
        var reply = ReplyRow.Of(body);
        var payment = reply.Text("status") == "" ? reply.Unwrapped("payment", "data") : reply;
        return new(payment.Text("status").Word(), payment.Text("provider_status").Word(), AddressIn(payment));
    }

    public static string AddressIn(ReplyRow payment) =>
        payment.Text("checkout_url", "payment_link", "payment_url", "authorization_url", "url");
}
