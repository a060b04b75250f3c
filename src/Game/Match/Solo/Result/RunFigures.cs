using System.Globalization;

namespace LudoMivel.Game;

/// <summary>How a run's result writes scores and rewards.</summary>
public static class RunFigures
{
    static readonly (string Currency, string Country, string Prefix)[] Prefixes =
    [
        ("GMD", "GM", "D "), ("NGN", "NG", "₦"), ("GHS", "GH", "GH₵"), ("XOF", "SN", "CFA "), ("LRD", "LR", "L$"),
        ("USD", "-", "$"),
    ];

    public static string Grouped(long number) => Math.Max(0, number).ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>What is more than a bare number stays as it is.</summary>
    public static string FormatRewardAmount(string? value, string? symbol, string? currencyCode)
    {
        var text = value.Or("");
        if (text.Any(sign => char.IsAsciiLetter(sign) || "₦$€£₵".Contains(sign))
            || !decimal.TryParse(text.Replace(",", ""), NumberStyles.Any, CultureInfo.InvariantCulture, out var amount))
            return text;
        return Prefix(symbol, currencyCode)
            + amount.ToString(decimal.IsInteger(amount) ? "N0" : "N2", CultureInfo.InvariantCulture);
    }

    static string Prefix(string? symbol, string? currencyCode) => !symbol.IsBlank() ? symbol!.Trim() + " "
        : Array.Find(Prefixes, row => row.Currency.Word() == currencyCode.Word()).Prefix
        ?? Array.Find(Prefixes, row => row.Country.Word() == LudoMivelSession.CountryCode.Word()).Prefix ?? "D ";
}
