namespace LudoMivel.Game;

/// <summary>What the language page says about the country and the language that are stored.</summary>
static class StoredChoices
{
    public static string LanguageCode => LanguageCard.NormalizeLanguageCode(First("selected_language_code",
        "language_code", "SELECTED_LANGUAGE_CODE", "LanguageCode", "LudoWyvornLanguage", "PLAYER_LANGUAGE"));

    public static string LanguageName => First("PLAYER_LANGUAGE") ?? "English";

    public static string Market =>
        CountryName ?? MarketName("SELECTED_COUNTRY_CODE") ?? MarketName("COUNTRY_CODE") ?? "International";

    public static string CountryAndCurrency => $"{CountryName ?? "Gambia"} · {Currency}";

    static string? CountryName => First("PLAYER_COUNTRY", "selected_country", "country_name");

    static string Currency => First("WALLET_CURRENCY", "wallet_currency") ?? First("COUNTRY_CODE") switch
    {
        "INTL" => "INTL",
        var country => KnownMarkets.Find(country)?.Currency ?? "GMD",
    };

    static string? MarketName(string key) => First(key).Word() switch
    {
        ("gm" or "ng" or "sn" or "gh" or "lr") and var code => LudoMivelRealCountryPrefs.GetEnglishCountryName(code),
        "intl" or "int" => "International",
        _ => null,
    };

    static string? First(params string[] keys) =>
        keys.Select(key => App.Settings.GetText(key)).FirstOrDefault(value => !value.IsBlank());
}
