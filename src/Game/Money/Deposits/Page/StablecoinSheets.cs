namespace LudoMivel.Game;

/// <summary>What the review sheet says at each step of a stablecoin deposit. Amounts come as they are shown.</summary>
static class StablecoinSheets
{
    public const string StillProcessing = "Your stablecoin deposit is still processing securely in the background. "
        + "You can return to the game now. Your Wallet will update automatically after blockchain confirmation.";

    const string Fee = "Paid by Corvanel";

    static readonly (string Title, string[] Words)[] Obstacles =
    [
        ("Deposit Amount Too Low", ["minimum"]),
        ("Sign In Required", ["sign in", "auth"]),
        ("Stablecoin Network Unavailable", ["network", "usdt", "usdc"]),
        ("Check Deposit Amount", ["amount"]),
    ];

    /// <param name="pair">The one that will be sent, which need not be the recommended one.</param>
    public static ReviewTexts Review(StablecoinDepositQuote quote, StablecoinPair? pair, string amount, string credit)
    {
        var (asset, network) = ((pair?.asset).Or("USDT"), (pair?.chain).Or("polygon").ToUpperInvariant());
        return new("Stablecoin Deposit",
            $"LudoMivel secure checkout will open with your {asset} address, QR code and live payment status.",
            $"Stablecoin · {asset}", $"USD {quote.usd_amount.Or("quote")} · {network}", amount, Fee, credit,
            "OPEN SECURE CHECKOUT");
    }

    public static ReviewTexts Blocked(string message, string amount) => new(
        Array.Find(Obstacles, obstacle => message.HoldsAny(obstacle.Words)).Title ?? "Stablecoin Deposit Unavailable",
        message.Or("This stablecoin deposit cannot be started right now."),
        "Stablecoin · USDT / USDC", "Secure LudoMivel checkout", amount, Fee, "Not started", "OK");

    public static ReviewTexts Started(ReviewTexts review) => review with
    {
        Title = "Deposit Started",
        Subtitle = "Complete the stablecoin payment in the secure checkout. You do not need to wait here after "
            + "sending it. You can return to the game and your LudoMivel Wallet will update automatically after "
            + "blockchain confirmation.",
        ConfirmLabel = "DONE",
    };

    public static ReviewTexts Confirmed(ReviewTexts review, string message) =>
        review with { Title = "Deposit Confirmed", Subtitle = message, ConfirmLabel = "DONE" };

    public static ReviewTexts NotCompleted(ReviewTexts review, string message) => review with
    {
        Title = "Deposit Not Completed",
        Subtitle = message,
        Fee = "-",
        Net = "Not credited",
        ConfirmLabel = "OK",
    };
}
