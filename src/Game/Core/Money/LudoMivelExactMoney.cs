using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// Amounts as the backend sends and the screens show them: never negative, two places, no rounding to even.
/// </summary>
public static partial class LudoMivelExactMoney
{
    const NumberStyles Plain = NumberStyles.AllowLeadingWhite | NumberStyles.AllowTrailingWhite
        | NumberStyles.AllowLeadingSign | NumberStyles.AllowTrailingSign | NumberStyles.AllowDecimalPoint;

    /// <summary>0 for a text that is no amount.</summary>
    public static decimal Parse(string? raw) => TryParse(raw, out var amount) ? amount : 0;

    public static bool TryParse(string? raw, out decimal amount)
    {
        var read = decimal.TryParse(raw?.Replace(",", ""), Plain, CultureInfo.InvariantCulture, out amount);
        amount = Money(amount);
        return read;
    }

    /// <summary>The CFA francs have no cents.</summary>
    public static int PlacesOf(string? currencyCode) =>
        currencyCode?.Trim().ToUpperInvariant() is "XOF" or "XAF" ? 0 : 2;

    public static decimal Money(decimal amount) =>
        Math.Round(Math.Max(0, amount), 2, MidpointRounding.AwayFromZero);

    /// <summary>Without the currency: 1,000 or 1,234.50.</summary>
    public static string Number(decimal amount) => Grouped(Money(amount));

    /// <summary>With the symbol of its currency.</summary>
    public static string FormatLocal(decimal amount, string? currencyCode, string? countryCode)
    {
        var currency = currencyCode?.Trim().ToUpperInvariant() ?? "";
        var symbol = LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol(currency, countryCode);
        if (symbol.IsBlank()) symbol = currency;
        var gap = symbol != "" && char.IsLetter(symbol[^1]) ? " " : "";
        return $"{symbol}{gap}{Number(amount)}";
    }

    /// <summary>Writes the last number of a label as money, and leaves the words around it.</summary>
    public static string NormalizeCashLabel(string? label)
    {
        if (label.IsBlank()) return label ?? "";
        var trimmed = label!.Trim();
        var parts = LastAmount().Match(trimmed).Groups;
        return parts["amount"].Success
            ? $"{parts["prefix"]}{Number(Parse(parts["amount"].Value))}{parts["suffix"]}"
            : trimmed;
    }

    /// <summary>Groups of three, and two places unless the amount is whole.</summary>
    internal static string Grouped(decimal amount) => Math.Round(amount, 2, MidpointRounding.AwayFromZero)
        .ToString(amount == decimal.Truncate(amount) ? "#,0" : "#,0.00", CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^(?<prefix>.*?)(?<amount>-?\d[\d,]*(?:\.\d+)?)(?<suffix>[^\d]*)$")]
    private static partial Regex LastAmount();
}
