namespace LudoMivel.Game;

/// <summary>How a bought card reaches its owner. Code, PIN and link are worth money, and are never logged.</summary>
public sealed class GiftCardCodeData(ReplyRow data)
{
    const string Delivered =
        "Purchase successful. Your gift card has been delivered to the recipient email or provider delivery channel.";

    public string Kind => GiftCardJsonUtil.NormalizeCodeDelivery(data.Text("code_delivery"));

    public string Code => data.Text("giftcard_code", "code", "redeem_code");

    public string Pin => data.Text("giftcard_pin", "pin", "pin_code");

    /// <summary>Empty unless it is an https address: it is handed to the system.</summary>
    public string ClaimUrl => PageAddress.Secure(data.Text("giftcard_claim_url"))?.AbsoluteUri ?? "";

    public string State => Kind switch { "code" => "Code ready", "claim_url" => "Claim link ready", _ => "Delivered" };

    public string Message => Kind switch
    {
        "email_or_provider" or "email"
            or "provider" when data.Text("provider_reference") is { Length: > 0 } reference =>
            $"{Delivered} Provider reference: {reference}",
        "claim_url" => ClaimUrl == "" ? "Open the claim link from your email to redeem this gift card."
            : "Open Claim Link: " + ClaimUrl,
        "code" => Code == "" ? "Gift card code delivery is pending."
            : "Gift card code ready. Use copy buttons to save your code and PIN.",
        _ => Delivered,
    };

    public string Reveal =>
        Message + (Kind == "code" && Code != "" ? "\nCode: " + Code : "")
            + (Kind == "code" && Pin != "" ? "\nPIN: " + Pin : "");
}
