using System.Globalization;

namespace LudoMivel.Game;

/// <summary>How a run's result writes scores and rewards.</summary>
public static class RunFigures
{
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

    static string Prefix(string? symbol, string? currencyCode)
    {
        if (!symbol.IsBlank()) return symbol!.Trim() + " ";
        var paying = KnownMarkets.Paying(currencyCode) ?? KnownMarkets.Find(LudoMivelSession.CountryCode);
        return KnownMarkets.Prefix(paying?.Currency ?? "GMD", market => market.Prize, spaced: true);
    }
}
