using System.Security.Cryptography;
using System.Text;
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;

namespace LudoMivel.Game;

/// <summary>A top-up or a gift card as it is ordered. Two that are equal are the same purchase.</summary>
public sealed record DigitalPaymentIntentRequest(
    string product_type, string payment_method, string country_iso, decimal amount, string destination_currency_code,
    int operator_id = 0, string network_name = "", string phone_number = "", int product_id = 0,
    string product_name = "", string brand_name = "", string recipient_email = "", string recipient_phone_country = "",
    string recipient_phone_number = "")
{
    public const string Airtime = "airtime", Data = "data", GiftCard = "gift_card";

    public static string Provider => LudoMivelSession.CountryCode.SameAs("GM") ? "modempay" : "paystack";

    public static string ProviderLabel => Provider == "paystack" ? "Paystack" : "ModemPay";

    public bool IsGiftCard => product_type == GiftCard;

    public MivelPayPaymentSourceKind PaymentSource => IsCheckoutMethod(payment_method)
        ? MivelPayPaymentSourceKind.DirectPayment : MivelPayPaymentSourceKind.WithdrawableBalance;

    /// <summary>A hash, since it is stored and the order names a recipient.</summary>
    public string Fingerprint =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(CreateIntentPayload + recipient_phone_number)));

    public string? Objection => this switch
    {
        { product_type: not (Airtime or Data or GiftCard) } => "Invalid product type for digital payment.",
        _ when !IsCheckoutMethod(payment_method) => "Select a payment method.",
        { amount: <= 0 } => "Enter a valid amount",
        { IsGiftCard: true, product_id: < 1 } => "Select a gift card product first.",
        { IsGiftCard: true } => recipient_email.IndexOf('@') > 0 ? null : "Enter a valid recipient email.",
        { operator_id: < 1 } => "Select a network/operator first",
        _ => phone_number.IsBlank() ? "Enter a valid phone number." : null,
    };

    public string CreateIntentPayload => OrderBody.Write(
    [
        ("product_type", product_type), ("payment_method", payment_method), ("provider", Provider),
        ("country_iso", country_iso.UnlessBlank()),
        .. ((string, object?)[])(IsGiftCard
            ? [("product_id", product_id), ("product_name", product_name.UnlessBlank()),
                ("brand_name", brand_name.UnlessBlank())]
            : [("operator_id", operator_id), ("network_name", network_name.UnlessBlank()),
                ("phone_number", LocalPhone)]),
        ("amount", amount), ("destination_currency_code", destination_currency_code.UnlessBlank()),
        ("recipient_email", recipient_email.UnlessBlank()), ("account_name", payment_method == MobileMoney ? "" : null),
    ]);

    string LocalPhone =>
        country_iso == "GM" && LudoMivelGmPhoneUtil.TryNormalizeGmMobileMoneyNumber(phone_number, out var local)
            ? local : phone_number;
}
