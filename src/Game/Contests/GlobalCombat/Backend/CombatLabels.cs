using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>How Global Combat writes coins and cash, and what it takes for no label at all.</summary>
public static partial class CombatLabels
{
    public const string None = "—";

    public static bool IsMissingLabel(string? label) =>
        label.Word() is "" or "-" or None or "--" or "..." or "loading" or "loading..." or "null" or "n/a";

    public static string FormatCoins(decimal amount) =>
        amount > 0 ? amount.ToString("#,0.##", CultureInfo.InvariantCulture) + " MVC" : None;

    public static string FormatCash(decimal amount) => amount > 0
        ? LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol(null, LudoMivelSession.CountryCode)
            + LudoMivelExactMoney.Grouped(amount)
        : None;

    public static bool LooksNumeric(string? text) => ParseDecimal(text) > 0;

    public static decimal ParseDecimal(string? text) =>
        decimal.TryParse(text?.Replace(",", ""), NumberStyles.Any, CultureInfo.InvariantCulture, out var n) ? n : 0;

    /// <summary>Null for a label that is missing or names no cash.</summary>
    public static string? NormalizeCashLabel(string? label) =>
        IsMissingLabel(label) || NoCash().IsMatch(label!) ? null
        : LooksNumeric(label) ? FormatCash(ParseDecimal(label))
        : label!.Trim();

    public static string? NormalizeEntryLabel(string? label)
    {
        if (IsMissingLabel(label)) return label;
        var text = Coins().Replace(label!.Trim(), "MVC");
        return LooksNumeric(text) ? FormatCoins(ParseDecimal(text)) : text;
    }

    /// <summary>The first text that is a label.</summary>
    internal static string? FirstLabel(ReplyValues values) => values.Texts.FirstOrDefault(t => !IsMissingLabel(t));

    [GeneratedRegex(@"\b(MVC|WC|COINS?|WPU)\b", RegexOptions.IgnoreCase)]
    private static partial Regex NoCash();

    /// <summary>Backends still use the coin's older names.</summary>
    [GeneratedRegex(@"\b((wyvorn|mivel)\s+coins|coins|wc)\b", RegexOptions.IgnoreCase)]
    private static partial Regex Coins();
}
