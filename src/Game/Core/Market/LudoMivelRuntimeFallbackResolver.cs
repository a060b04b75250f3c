using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// The country and currency in force where a screen has no better answer: what the screen prefers, else the session,
/// else the matched game. Every result may be empty.
/// </summary>
public static class LudoMivelRuntimeFallbackResolver
{
    public static string NormalizeCountryCode(string? value) => (value?.Trim().ToUpperInvariant() ?? "") switch
    {
        "OTHER" or "OTHERS" or "GLOBAL" => "INTL",
        { Length: 2 } code => code,
        var other => KnownMarkets.Find(other)?.Country ?? "",
    };

    public static string NormalizeCurrencyCode(string? value) => (value?.Trim().ToUpperInvariant() ?? "") switch
    {
        "DALASI" => "GMD",
        "XAF" => "XAF",
        var other => KnownMarkets.Paying(other)?.Currency ?? "",
    };

    public static string CurrencyCodeForCountry(string? country) =>
        KnownMarkets.Find(NormalizeCountryCode(country))?.Currency ?? "";

    /// <summary>The configured fallback is accepted for older callers and plays no part.</summary>
    public static string ResolveCountryCode(string? preferred = null, string? configuredFallback = null)
    {
        if (NormalizeCountryCode(preferred) is { Length: > 0 } wanted) return wanted;
        if (NormalizeCountryCode(LudoMivelSession.CountryCode) is { Length: > 0 } own) return own;
        return NormalizeCountryCode(GameplaySessionData.CountryCode);
    }

    /// <summary>A stored match's currency wins over the country a screen prefers.</summary>
    public static string ResolveCurrencyCode(string? preferredCurrency = null, string? preferredCountry = null)
    {
        if (NormalizeCurrencyCode(preferredCurrency) is { Length: > 0 } wanted) return wanted;
        if (NormalizeCurrencyCode(GameplaySessionData.Currency) is { Length: > 0 } played) return played;
        return CurrencyCodeForCountry(ResolveCountryCode(preferredCountry));
    }

    /// <summary>West and Central Africa both write "CFA".</summary>
    public static string ResolveCurrencySymbol(string? preferredCurrency = null, string? preferredCountry = null) =>
        ResolveCurrencyCode(preferredCurrency, preferredCountry) is var code && code == "XAF" ? "CFA "
            : KnownMarkets.Paying(code)?.Sign ?? "";

    /// <summary>Short and without groups: D100, ₦2.5.</summary>
    public static string FormatCompactMoney(decimal amount, string? preferredCurrency = null,
        string? preferredCountry = null) =>
        ResolveCurrencySymbol(preferredCurrency, preferredCountry).TrimEnd()
        + Math.Round(amount, 2, MidpointRounding.AwayFromZero).ToString("0.##", CultureInfo.InvariantCulture);
}
