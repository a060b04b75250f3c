namespace LudoMivel.Game;

/// <summary>What sets the hosted checkouts apart: their words, and where their replies keep what.</summary>
sealed record HostedCheckout(string Method, string PaymentMethod, string Name)
{
    static readonly string[] Addresses = ["checkout_url", "payment_link", "payment_url", "authorization_url"];

    public static readonly HostedCheckout Mobile = new(DepositMethods.Mobile, "mobile_money", "Mobile Money")
    {
        Closed = "Mobile Money deposit is disabled by admin.",
        SignedOut = "Sign in to deposit with mobile money.",
        Opening = "Opening secure Mobile Money checkout...",
        Waiting = "Choose your provider in ModemPay and complete payment. Waiting for confirmation...",
        Confirmed = "Deposit confirmed.",
    };

    public static readonly HostedCheckout Bank = new(DepositMethods.Bank, "bank_transfer", "Bank transfer")
    {
        Closed = "Bank transfer deposit is disabled by admin.",
        SignedOut = "Sign in to deposit by bank transfer.",
        Opening = "Opening secure bank transfer checkout...",
        Waiting = "Complete the bank transfer in ModemPay. Waiting for confirmation...",
        Confirmed = "Bank transfer deposit confirmed.",
    };

    public static readonly HostedCheckout Card = new(DepositMethods.Card, "card", "ModemPay")
    {
        Closed = "Card deposit is disabled by admin.",
        SignedOut = "Sign in to pay by card.",
        Opening = "Opening ModemPay checkout...",
        Waiting = "Complete payment in ModemPay checkout. Waiting for confirmation...",
        Confirmed = "Visa / Mastercard deposit confirmed.",
        ReferenceKeys = ["reference", "payment_reference", "request_ref", "provider_reference"],
        IdKeys = ["deposit_id", "deposit.id", "id"],
    };

    public static readonly HostedCheckout Paystack = Card with
    {
        IsPaystack = true,
        Name = "Paystack",
        Opening = "Opening Paystack checkout...",
        Waiting = "Complete payment in Paystack. Waiting for confirmation...",
        Confirmed = "Paystack deposit confirmed.",
        ReferenceKeys = ["reference", "payment_reference"],
        IdKeys = ["deposit_id"],
        AddressKeys = ["authorization_url", "checkout_url"],
    };

    public static readonly HostedCheckout International = Paystack with { Confirmed = Card.Confirmed };

    public required string Closed { get; init; }
    public required string SignedOut { get; init; }
    public required string Opening { get; init; }
    public required string Waiting { get; init; }
    public required string Confirmed { get; init; }
    public bool IsPaystack { get; init; }
    public string[] ReferenceKeys { get; init; } = ["reference", "request_ref", "provider_reference"];
    public string[] IdKeys { get; init; } = ["deposit_id", "intent_id", "deposit.id", "id"];
    public string[] AddressKeys { get; init; } = Addresses;

    public string LinkMissing => $"{Name} checkout link missing from backend.";
}
