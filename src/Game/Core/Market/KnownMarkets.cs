namespace LudoMivel.Game;

/// <summary>The markets that the app knows: their currency, and the sign that stands before an amount.</summary>
static class KnownMarkets
{
    // The screens do not write all signs alike, and mean it.
    static readonly Market[] All =
    [
        new("GM", "GMB", "Gambia", "GMD", "D") { Home = "D", Quote = "D", Wallet = "D" },
        new("NG", "NGA", "Nigeria", "NGN", "₦") { Home = "₦", Quote = "₦", Shop = "N" },
        new("GH", "GHA", "Ghana", "GHS", "₵") { Prize = "GH₵", Shop = "GH₵" },
        new("SN", "SEN", "Senegal", "XOF", "CFA ") { Shop = "CFA" },
        new("LR", "LBR", "Liberia", "LRD", "L$"),
        new("INTL", "INTL", "International", "USD", "$") { Home = "$", Wallet = "$" },
    ];

    /// <summary>By a code of two or three letters, or by the name.</summary>
    public static Market? Find(string? country)
    {
        var wanted = country?.Trim() ?? "";
        foreach (var market in All)
            if (market.Country.SameAs(wanted) || market.LongCode.SameAs(wanted) || market.Name.SameAs(wanted))
                return market;
        return null;
    }

    /// <summary>By the currency's code or sign.</summary>
    public static Market? Paying(string? currency)
    {
        var wanted = currency?.Trim() ?? "";
        foreach (var market in All)
            if (market.Currency.SameAs(wanted) || market.Sign.TrimEnd().SameAs(wanted)) return market;
        return null;
    }

    /// <summary>What stands before an amount: a sign, or where the screen has none the code and a blank.</summary>
    /// <param name="spaced">Sets a letter apart from the number: "D 5".</param>
    public static string Prefix(string? currency, Func<Market, string?> sign, bool spaced = false)
    {
        var code = currency?.Trim().ToUpperInvariant() ?? "";
        var own = Paying(code) is { } market ? sign(market) : null;
        return own switch
        {
            "D" when spaced => "D ",
            null => code == "" ? "" : code + " ",
            _ => own,
        };
    }

    /// <param name="Sign">The usual one.</param>
    public sealed record Market(string Country, string LongCode, string Name, string Currency, string Sign)
    {
        /// <summary>For what a contest pays.</summary>
        public string Prize { get => field ?? Sign; init; }

        public string Shop { get => field ?? Sign; init; }

        // These screens know few signs; a currency without one goes by its code there.

        /// <summary>On home's wallet card.</summary>
        public string? Home { get; init; }

        /// <summary>For a fee that the backend has quoted.</summary>
        public string? Quote { get; init; }

        /// <summary>On the wallet's own pages.</summary>
        public string? Wallet { get; init; }
    }
}
