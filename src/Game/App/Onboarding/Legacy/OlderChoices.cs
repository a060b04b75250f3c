using static LudoMivel.Game.LudoMivelRealCountryPrefs;

namespace LudoMivel.Game.Legacy;

/// <summary>How the older pages store a country, and read back what was chosen.</summary>
static class OlderChoices
{
    static readonly (string Code, string Name)[] Named =
    [
        ("gm", "Gambia"), ("ng", "Nigeria"), ("gh", "Ghana"), ("sn", "Senegal"), ("lr", "Liberia"), ("intl", "Others"),
    ];

    public static string CountryCode =>
        First("COUNTRY_CODE", "SELECTED_COUNTRY_CODE", "country_code", "selected_country_code");

    public static string LanguageCode =>
        First("LANGUAGE_CODE", "SELECTED_LANGUAGE_CODE", "PLAYER_LANGUAGE", "selected_language_code");

    public static string LanguageName => First("PLAYER_LANGUAGE")
        .Or(NameOfLanguage("SELECTED_LANGUAGE_CODE") ?? NameOfLanguage("LanguageCode") ?? "English");

    /// <summary>Makes no new text while the label says it already.</summary>
    public static void ShowInCapitals(Label? label, string code, string otherwise)
    {
        if (code == "") label?.Text = otherwise;
        else if (label?.Text.Equals(code, StringComparison.OrdinalIgnoreCase) == false)
            label.Text = code.ToUpperInvariant();
    }

    /// <summary>The first stored text that is not blank, trimmed.</summary>
    public static string First(params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            if (App.Settings.GetText(key).Trim() is { Length: > 0 } text) return text;
        return "";
    }

    /// <summary>The name for a code or name in lower case, in the language spoken; null for any other.</summary>
    public static string? CountryName(string word) =>
        Array.Find(Named, row => row.Code == word || row.Name.Word() == word).Name is { } name
            ? LudoWyvornLocalizationRuntime.Get("country.name." + name.Word(), name)
            : null;

    /// <summary>The market of a country's code or of "INTL".</summary>
    public static string MarketOf(string code) => MarketFromRealCountry(code).Or("INTL");

    /// <summary>
    /// Goes on once the player's real country is known. These pages offer only "Others" for the rest of the world, and
    /// the international market counts for nothing without a country.
    /// </summary>
    public static void AskCountryThen(string code, Action next)
    {
        if (IsValidRealCountry(code)) next();
        else
            LudoMivelRealCountryPicker.ShowIn(PickerTheme.Plain, (real, name) =>
            {
                Save(real, name, MarketFromRealCountry(real));
                next();
            });
    }

    /// <summary>Through the market's store, which no code but a market's may reach.</summary>
    public static void StoreMarket(string code)
    {
        if (IsValidRealCountry(code)) Save(code, null, MarketOf(code));
        else if (GetRealCountryCode() is "GM" or "NG")
            foreach (var key in (string[])[RealCountryCodeKey, RealCountryNameKey, MarketCodeKey])
                App.Settings.Delete(key);
        LudoMivelOnboardingPrefs.SetCountry(MarketOf(code));
        App.Settings.SetInt("COUNTRY_SELECTED", 1);
        App.Settings.Save();
    }

    static string? NameOfLanguage(string key) => First(key).Word() switch
    {
        "fr" or "fra" or "french" => "Français",
        "en" or "eng" or "english" => "English",
        _ => null,
    };
}
