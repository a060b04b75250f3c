namespace LudoMivel.Game;

/// <summary>
/// The player's market and language. Older screens look under other keys, so every write fills them all, and the
/// first one with a value answers.
/// </summary>
public static class LudoMivelOnboardingPrefs
{
    public const string DefaultLanguageCode = "en";

    /// <summary>1 once the player has changed the language in the settings.</summary>
    public const string OwnLanguageKey = "LUDOMIVEL_SETTINGS_OWN_LANGUAGE";

    static readonly string[] MarketKeys =
    [
        "SELECTED_COUNTRY_CODE", "COUNTRY_CODE", "country_code", "selected_country_code", "user_country_code",
        "CountryCode", "SelectedCountryCode", "PLAYER_COUNTRY_CODE",
    ];

    static readonly string[] CountryNameKeys = ["PLAYER_COUNTRY", "country_name", "selected_country"];

    static readonly string[] LanguageKeys =
    [
        "SELECTED_LANGUAGE_CODE", "LANGUAGE_CODE", "language_code", "selected_language_code", "LanguageCode",
        "SelectedLanguageCode", "LudoWyvornLanguage", "LudoWyvorn.Language", "LudoWyvorn.SelectedLanguage",
        "PLAYER_LANGUAGE", "Language",
    ];

    static readonly string[] WrittenOnlyLanguageKeys = ["selected_language", "SELECTED_LANGUAGE", "language"];

    public static bool HasValidCountry => GetCountryCode() switch
    {
        "GM" or "NG" => true,
        "INTL" => LudoMivelRealCountryPrefs.GetRealCountryCode() != "",
        _ => false,
    };

    public static bool HasValidLanguage => IsValidLanguageCode(GetLanguageCode());

    /// <summary>"IN" is short for international here; the real country knows India.</summary>
    public static string NormalizeCountryCode(string? value) => (value?.Trim().ToUpperInvariant() ?? "") switch
    {
        "IN" or "INTL" or "OTHER" or "OTHERS" or "INTERNATIONAL" => "INTL",
        { Length: > 2 } longer => longer[..2],
        var code => code,
    };

    public static string NormalizeLanguageCode(string? value) => (value?.Trim().ToLowerInvariant() ?? "") switch
    {
        "en" or "eng" or "english" => "en",
        "fr" or "fra" or "fre" or "french" or "francais" or "français" => "fr",
        "wo" or "wol" or "wolof" => "wo",
        var other => other,
    };

    public static bool IsValidCountryCode(string? code) => code is "GM" or "NG" or "INTL";

    public static bool IsValidLanguageCode(string? code) => code is "en" or "fr" or "wo";

    public static string GetCountryCode() => NormalizeCountryCode(FirstStored(MarketKeys));

    public static string GetLanguageCode() => NormalizeLanguageCode(FirstStored(LanguageKeys));

    public static string GetCountryName(string? code) => NormalizeCountryCode(code) switch
    {
        "GM" => "Gambia",
        "NG" => "Nigeria",
        "INTL" => "Others",
        "GH" => "Ghana",
        "SN" => "Senegal",
        "SL" => "Sierra Leone",
        "KE" => "Kenya",
        "LR" => "Liberia",
        var other => other,
    };

    public static string GetLanguageName(string? code) => NormalizeLanguageCode(code) switch
    {
        "fr" => "French",
        "wo" => "Wolof",
        _ => "English",
    };

    /// <summary>Saves a market; true when the player's country is complete with it.</summary>
    public static bool SetCountry(string? countryCode, string? countryName = null)
    {
        var market = NormalizeCountryCode(countryCode);
        var real = LudoMivelRealCountryPrefs.GetRealCountryCode();
        // A Gambian or Nigerian in the international market would keep the home currency in a foreign market.
        if (!IsValidCountryCode(market) || market == "INTL" && real is "GM" or "NG")
        {
            Log.Warning($"[OnboardingPrefs] rejectedCountry={countryCode}");
            return false;
        }
        if (market != "INTL") real = market;
        var name = real != "" ? NameOfReal(real) : countryName.IsBlank() ? GetCountryName(market) : countryName!.Trim();
        if (real != "") LudoMivelRealCountryPrefs.Save(real, name, market);
        Write(MarketKeys, market);
        Write(CountryNameKeys, name);
        LudoMivelSession.CountryCode = market;

        var saved = GetCountryCode();
        var complete = saved == market && HasValidCountry;
        Log.Info($"[OnboardingPrefs] SetCountry requested={market} savedCountry={saved} hasCountry={HasValidCountry} "
            + $"ok={complete}");
        return complete;
    }

    /// <summary>Saves a language and shows the app in it; false when the app cannot speak it.</summary>
    public static bool SetLanguage(string? languageCode)
    {
        var language = NormalizeLanguageCode(languageCode);
        if (!IsValidLanguageCode(language))
        {
            Log.Warning($"[OnboardingPrefs] rejectedLanguage={languageCode}");
            return false;
        }
        Write(LanguageKeys, language);
        Write(WrittenOnlyLanguageKeys, language);
        App.Settings.SetText("PLAYER_LANGUAGE", GetLanguageName(language));
        App.Settings.SetInt("LANGUAGE_SELECTED", 1);
        App.Settings.Save();
        LudoWyvornLocalizationManager.EnsureExists();
        if (LudoWyvornLocalizationManager.Instance is { } manager && manager.CurrentLanguage != language)
            manager.SetLanguage(language);

        var saved = GetLanguageCode();
        Log.Info($"[OnboardingPrefs] SetLanguage requested={language} savedLanguage={saved} "
            + $"hasLanguage={HasValidLanguage} ok={saved == language}");
        return saved == language;
    }

    /// <summary>The backend may know an older language than the player's last choice here.</summary>
    public static bool AdoptLanguage(string? languageCode) =>
        SetLanguage(App.Settings.GetInt(OwnLanguageKey) == 1 ? GetLanguageCode() : languageCode);

    /// <summary>Both at once; with both the player is through the onboarding.</summary>
    public static bool SetCountryAndLanguage(string? countryCode, string? languageCode, string? countryName = null)
    {
        var complete = SetCountry(countryCode, countryName) & SetLanguage(languageCode);
        if (complete)
        {
            App.Settings.SetInt("ONBOARDING_DONE", 1);
            App.Settings.Save();
        }
        Log.Info($"[OnboardingPrefs] readback country={GetCountryCode()} language={GetLanguageCode()} "
            + $"hasCountry={HasValidCountry} hasLanguage={HasValidLanguage} "
            + $"onboardingDone={App.Settings.GetInt("ONBOARDING_DONE")}");
        return complete;
    }

    static string NameOfReal(string real) => real is "GM" or "NG"
        ? LudoMivelRealCountryPrefs.GetEnglishCountryName(real)
        : LudoMivelRealCountryPrefs.GetRealCountryName();

    static string Stored(string key) => App.Settings.GetText(key);

    static string FirstStored(string[] keys) => Words.FirstNonEmpty([.. keys.Select(Stored)]);

    static void Write(string[] keys, string value)
    {
        foreach (var key in keys) App.Settings.SetText(key, value);
    }
}
