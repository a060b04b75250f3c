namespace LudoMivel.Game;

/// <summary>
/// The text of a key in the language spoken: from its table, else in English, else what the caller would say.
/// </summary>
public static class LudoWyvornLocalizationRuntime
{
    static readonly string[] LanguageKeys = ["language_code", "selected_language_code", "SELECTED_LANGUAGE_CODE"];

    static readonly Dictionary<string, string> English = new(StringComparer.OrdinalIgnoreCase)
    {
        ["country.auto_detecting"] = "Auto detecting...",
        ["country.hint_not_your_country"] = "Not your country? Select Others",
        ["country.region.west_africa"] = "West Africa",
        ["country.region.international"] = "International",
        ["country.name.gambia"] = "Gambia",
        ["country.name.nigeria"] = "Nigeria",
        ["country.name.ghana"] = "Ghana",
        ["country.name.senegal"] = "Senegal",
        ["country.name.liberia"] = "Liberia",
        ["country.name.others"] = "Others",
        ["language.english"] = "English",
        ["language.french"] = "French",
        ["language.selected_country"] = "Selected country",
        ["language.suggested_format"] = "Suggested: {0}",
        ["language.status_body"] = "Language affects text, support and onboarding.",
        ["language.footer_hint"] = "You can change language later from Settings.",
        ["profile.saving"] = "SAVING PROFILE...",
        ["profile.finish_setup"] = "FINISH SETUP",
        ["profile.status"] = "Add your phone number. Referral code is optional.",
        ["profile.footer"] = "Your phone helps account security, withdrawals, support and country wallet compliance.",
    };

    public static string Get(string? key, string? fallback = null)
    {
        if (key.IsBlank()) return fallback ?? "";
        var text = ResolveLanguageCode() == "fr" ? LudoMivelFrenchText.TranslateKey(key) : null;
        return text ?? English.GetValueOrDefault(key!) ?? fallback ?? key!;
    }

    public static string ResolveLanguageCode() => LudoWyvornLocalizationManager.Instance is { } manager
        ? manager.CurrentLanguage
        : LudoWyvornLocalizationManager.NormalizeLanguageCode(
            Array.Find(LanguageKeys, App.Settings.Has) is { } key ? App.Settings.GetText(key) : App.Device.Regions.Language);

    /// <summary>The same as a routine, for screens that fetch their texts step by step.</summary>
    public static IEnumerator GetAsync(string? key, string? fallback, Action<string>? callback)
    {
        callback?.Invoke(Get(key, fallback));
        yield break;
    }
}
