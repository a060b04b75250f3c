namespace LudoMivel.Game;

/// <summary>The names of payout methods, networks and chains, as they travel and as a player reads them.</summary>
public static class PayoutWords
{
    public const string MobileMoney = "mobile_money", BankTransfer = "bank_transfer", CardPayout = "card";
    public const string StablecoinPayout = "stablecoin", Bitnob = "bitnob";

    static readonly (string Code, string Name, string[] Marks)[] Networks =
    [
        ("afrimoney", "AfriMoney", ["afri"]), ("wave", "Wave", ["wave"]),
        ("qmoney", "QMoney", ["qcell", "qmoney", "q money"]), ("aps", "APS", ["aps"]),
    ];

    /// <summary>The client, for a player who is signed in.</summary>
    internal static LudoMivelBackendClient? SignedInLine => IsSignedIn ? LudoMivelBackendClient.ResolveActive() : null;

    internal static bool IsSignedIn
    {
        get
        {
            LudoMivelSession.SyncFromCanonicalLogin();
            return LudoMivelSession.HasAuthToken;
        }
    }

    public static string NormalizeWithdrawNetwork(string? network) =>
        Array.Find(Networks, known => network.Word().HoldsAny(known.Marks)).Code ?? network.Word();

    public static string PrettyWithdrawNetwork(string? network) =>
        Array.Find(Networks, known => network.Word().HoldsAny(known.Marks)).Name ?? network.Word();

    public static string PrettyChain(string? chain) => chain.Word() switch
    {
        "" => "Network",
        "bsc" => "BSC",
        var name => char.ToUpperInvariant(name[0]) + name[1..],
    };

    public static string MaskNumber(string? number) =>
        number is { Length: >= 5 } ? "**** " + number[^4..] : number ?? "";

    public static string ExtractDigits(string? text) => string.Concat((text ?? "").Where(char.IsAsciiDigit));

    public static string LastFourDigits(string? text) => string.Concat(ExtractDigits(text).TakeLast(4));

    public static string ShortWalletAddress(string? address) => Shorten(address, head: 7, tail: 5);

    internal static string Shorten(string? address, int head, int tail) =>
        address.Or("") is { Length: >= 15 } whole ? $"{whole[..head]}...{whole[^tail..]}" : address.Or("");

    /// <summary>A currency, a country or a coin.</summary>
    internal static string Code(this string? text) => text.Or("").ToUpperInvariant();

    /// <summary>The backend's own words; for a line that failed, words that a player can act on.</summary>
    internal static string Trouble(this LudoMivelBackendResult result, string otherwise) =>
        JsonScan.Text(result.Body, "message")
            .Or(result.StatusCode == 0 ? "No connection. Please try again." : otherwise);

    /// <summary>Gives a drop-down new options and a choice, without telling its listeners.</summary>
    internal static void Offer(this DropDown? dropdown, IEnumerable<string> options, int chosen = 0)
    {
        if (dropdown is null) return;
        dropdown.ClearOptions();
        dropdown.AddOptions(options);
        dropdown.SetSilently(Math.Max(0, chosen));
        dropdown.ShowValue();
        dropdown.Get<LudoMivelAAAWalletDropdownRuntimeFix>()?.RefreshVisuals();
    }
}
