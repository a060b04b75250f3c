using System.Security.Cryptography;
using System.Text;
using static LudoMivel.Game.LudoMivelDigitalPaymentProductType;
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;

namespace LudoMivel.Game;

/// <summary>A top-up or a gift card as it is ordered. Two that are equal are the same purchase.</summary>
public sealed record DigitalPaymentIntentRequest(
    string product_type, string payment_method, string country_iso, decimal amount, string destination_currency_code,
    int operator_id = 0, string network_name = "", string phone_number = "", int product_id = 0,
    string product_name = "", string brand_name = "", string recipient_email = "", string recipient_phone_country = "",
    string recipient_phone_number = "")
{
    public static string ProviderLabel =>
        LudoMivelDigitalPaymentProvider.FormatLabel(LudoMivelDigitalPaymentProvider.ResolveForSessionCountry());

    public bool IsGiftCard => product_type == GiftCard;

    public MivelPayPaymentSourceKind PaymentSource => IsCheckoutMethod(payment_method)
        ? MivelPayPaymentSourceKind.DirectPayment : MivelPayPaymentSourceKind.WithdrawableBalance;

    /// <summary>A hash, since it is stored and the order names a recipient.</summary>
    public string Fingerprint => Convert.ToHexStringLower(SHA256.HashData(
        Encoding.UTF8.GetBytes(LudoMivelDigitalPaymentJson.BuildCreateIntentPayload(this) + recipient_phone_number)));

    public string? Objection => this switch
    {
        _ when !IsValid(product_type) => "Invalid product type for digital payment.",
        _ when !IsCheckoutMethod(payment_method) => "Select a payment method.",
        { amount: <= 0 } => "Enter a valid amount",
        { IsGiftCard: true, product_id: < 1 } => "Select a gift card product first.",
        { IsGiftCard: true } => recipient_email.IndexOf('@') > 0 ? null : "Enter a valid recipient email.",
        { operator_id: < 1 } => "Select a network/operator first",
        _ => phone_number.IsBlank() ? "Enter a valid phone number." : null,
    };
}
