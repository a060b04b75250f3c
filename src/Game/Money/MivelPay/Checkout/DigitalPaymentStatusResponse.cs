using static LudoMivel.Game.LudoMivelDigitalPaymentJson;

namespace LudoMivel.Game;

/// <summary>How a payment through a checkout stands. Without an answer the status is empty.</summary>
/// <param name="Price">None where the backend does not tell it.</param>
public sealed record DigitalPaymentStatusResponse(
    string Status, string ProviderStatus, string CheckoutUrl, DigitalQuote? Price = null)
{
    public const string Confirmed = "Payment confirmed. Processing your order...";

    /// <summary>What the player is told at the end; nothing of their own cancelling.</summary>
    public string News => Status switch
    {
        _ when IsSuccessStatus(Status) => "Payment successful.",
        _ when IsUserCancelledStatus(Status, ProviderStatus) => "",
        "refunded" when ProviderStatus == "refunded" =>
            "This order could not be delivered. Your money goes back the way you paid it.",
        "refunded" => "Payment received but fulfillment failed. Amount credited to withdrawable balance.",
        "provider_failed" => "Provider failed. Contact support.",
        _ => "Payment expired/cancelled/failed.",
    };
}
