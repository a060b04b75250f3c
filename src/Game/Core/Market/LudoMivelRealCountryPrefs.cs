namespace LudoMivel.Game;

/// <summary>
/// Where the player really lives. The Gambia and Nigeria are markets of their own; everybody else belongs to the
/// international one, and the two facts are only ever stored together.
/// </summary>
public static class LudoMivelRealCountryPrefs
{
    public const string RealCountryCodeKey = "REAL_COUNTRY_CODE";
    public const string RealCountryNameKey = "REAL_COUNTRY_NAME";
    public const string MarketCodeKey = "MARKET_CODE";

    /// <summary>Two letters in upper case, or nothing.</summary>
    public static string NormalizeRealCountryCode(string? value) =>
        value?.Trim().ToUpperInvariant() is [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] code ? code : "";

    public static bool IsValidRealCountry(string? value) => NormalizeRealCountryCode(value) != "";

    public static string MarketFromRealCountry(string? realCountryCode) =>
        NormalizeRealCountryCode(realCountryCode) is var code && code is "" or "GM" or "NG" ? code : "INTL";

    public static string WalletCurrencyFromMarket(string? marketCode) =>
        LudoMivelOnboardingPrefs.IsValidCountryCode(marketCode?.Trim().ToUpperInvariant())
            ? KnownMarkets.Find(marketCode)!.Currency
            : "";

    public static string GetRealCountryCode() => NormalizeRealCountryCode(App.Settings.GetText(RealCountryCodeKey));

    public static string GetRealCountryName() => App.Settings.GetText(RealCountryNameKey).Trim() is { Length: > 0 } name
        ? name
        : GetEnglishCountryName(GetRealCountryCode());

    public static string GetEnglishCountryName(string? code) =>
        NormalizeRealCountryCode(code) is { Length: > 0 } valid ? Countries.NameOf(valid) : "";

    /// <summary>Stores country, market and wallet currency; a pair that does not fit is refused.</summary>
    public static void Save(string? realCountryCode, string? realCountryName, string? marketCode)
    {
        var real = NormalizeRealCountryCode(realCountryCode);
        if (real == "") return;
        var market = marketCode?.Trim().ToUpperInvariant() ?? "";
        var derived = MarketFromRealCountry(real);
        if (derived != market)
        {
            Log.Error($"[RealCountry] Refusing mismatched real/market pair. real={real} derived={derived} "
                + $"market={market}");
            return;
        }
        var name = realCountryName.IsBlank() ? GetEnglishCountryName(real) : realCountryName!.Trim();
        App.Settings.SetText(RealCountryCodeKey, real);
        App.Settings.SetText(MarketCodeKey, market);
        foreach (var key in (string[])[RealCountryNameKey, "PLAYER_COUNTRY", "selected_country", "country_name"])
            App.Settings.SetText(key, name);
        foreach (var key in (string[])["wallet_currency", "WALLET_CURRENCY", "PLAYER_CURRENCY"])
            App.Settings.SetText(key, WalletCurrencyFromMarket(market));
        App.Settings.Save();
    }

    /// <summary>Everything but the home markets, by name.</summary>
    public static List<CountryChoice> BuildOtherCountries() =>
    [
        .. Countries.All.Where(country => country.Code is not ("GM" or "NG"))
            .Select(country => new CountryChoice(country.Code, country.Name)),
    ];
}
