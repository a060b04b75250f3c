namespace LudoMivel.Game;

/// <summary>What the deposit page and its review say of one method in one market.</summary>
/// <param name="Option">In the list of methods.</param>
/// <param name="Action">On the button that goes on.</param>
sealed record DepositWords(string Option, string Method, string Time, string Action)
{
    const string Cards = "Visa / Mastercard", SecureAction = "OPEN SECURE CHECKOUT";

    static readonly DepositWords Mobile = new("Mobile Money", "Mobile Money", "Instant", "CONTINUE TO PAYMENT")
    {
        ReviewTitle = "Mobile Money",
        ReviewSubtitle = "Choose Wave, AfriMoney, QMoney or another available provider securely in ModemPay.",
        Destination = "Choose provider securely in ModemPay",
    };

    static readonly DepositWords Bank =
        new("Bank Transfer · Secure Checkout", "Bank Transfer", "1–10 min", "OPEN BANK CHECKOUT")
        {
            ReviewTitle = "Bank Transfer",
            ReviewSubtitle = "Your bank details and transfer instructions open securely in ModemPay.",
            Destination = "Secure ModemPay bank checkout",
        };

    static readonly DepositWords Card = new($"Card · {Cards}", Cards, "Instant", SecureAction)
    {
        ReviewTitle = "Card Checkout",
        ReviewSubtitle = "Card number, expiry, CVV, PIN and OTP are entered only in the secure provider checkout.",
        Panel = ("Secure card checkout", "Card details are entered only on the payment provider's secure page.",
            "Visa · Mastercard · 3D Secure"),
    };

    static readonly DepositWords Paystack = new("Paystack · Secure Checkout", "Paystack", "Instant", SecureAction)
    {
        ReviewTitle = "Paystack Checkout",
        ReviewSubtitle = "Choose an available payment method securely inside Paystack Checkout.",
        Panel = ("Paystack secure checkout", "Choose an available payment method on Paystack's secure checkout.",
            "Card · Bank · Transfer · USSD"),
    };

    static readonly DepositWords Stablecoin =
        new("Stablecoin · USDT / USDC", "USDT / USDC", "Blockchain", "REVIEW STABLECOIN");

    public string ReviewTitle { get; init; } = "";
    public string ReviewSubtitle { get; init; } = "";
    public string Destination { get; init; } = "Secure hosted checkout";

    /// <summary>What stands in place of a card form.</summary>
    public (string Title, string Subtitle, string Methods) Panel { get; init; }

    public static DepositWords Of(string method) =>
        (method, LudoMivelAAADepositPanelBackendBinder.SessionCountry) switch
        {
            (DepositMethods.Bank, _) => Bank,
            (DepositMethods.Stablecoin, _) => Stablecoin,
            (DepositMethods.Card, "GM" or "INTL") => Card,
            (DepositMethods.Card, "NG" or "GH") => Paystack,
            (DepositMethods.Card, _) => Card with { Option = "Secure Checkout", Method = "Secure Checkout" },
            _ => Mobile,
        };
}
