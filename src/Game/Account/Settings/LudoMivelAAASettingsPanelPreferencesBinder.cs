/*
 * Reads and writes the player's switches and language in the app's settings and passes changes on
 * to the audio and localization managers. SetSwitch and SetLanguage store the value, apply it,
 * save and then raise PreferencesChanged, so listeners find the new value already in place.
 * ApplyRuntimePreferences repeats the effects of the stored switches without saving or raising the
 * event.
 */
namespace LudoMivel.Game;

/// <summary>The player's switches and language: where they are stored, and what they do at once.</summary>
[Single]
public sealed class LudoMivelAAASettingsPanelPreferencesBinder : Component
{
    public const string NotificationsKey = "LUDOMIVEL_SETTINGS_NOTIFICATIONS";
    public const string GoldEffectsKey = "LUDOMIVEL_SETTINGS_GOLD_EFFECTS";

    public const string NotificationsSwitch = "SettingsNotificationsSwitch", SoundSwitch = "SettingsSoundSwitch";
    public const string MusicSwitch = "SettingsMusicSwitch", VibrationSwitch = "SettingsVibrationSwitch";
    public const string GoldEffectsSwitch = "SettingsGoldEffectsSwitch";

    /// <summary>
    /// Each switch is written under two keys, but GetSwitch reads only the first; the mirror
    /// follows it. The order here is the order of GetSwitchNames.
    /// </summary>
    static readonly OrderedDictionary<string, (string Key, string Mirror)> SwitchPrefKeys = new()
    {
        [NotificationsSwitch] = (NotificationsKey, "settings_notifications_on"),
        [SoundSwitch] = (AudioManager.SoundEnabledPref, "settings_sound_on"),
        [MusicSwitch] = (AudioManager.MusicEnabledPref, "settings_music_on"),
        [VibrationSwitch] = (AudioManager.VibrationEnabledPref, "settings_vibration_on"),
        [GoldEffectsSwitch] = (GoldEffectsKey, "settings_gold_effects_on"),
    };

    public event Action? PreferencesChanged;

    public IEnumerable<string> GetSwitchNames() => SwitchPrefKeys.Keys;

    /// <summary>
    /// Only a stored 1 counts as on. A switch not yet stored, or an unknown name, gives the
    /// caller's default.
    /// </summary>
    public bool GetSwitch(string name, bool otherwise = true) => SwitchPrefKeys.TryGetValue(name, out var keys)
        ? App.Settings.GetInt(keys.Key, otherwise ? 1 : 0) == 1
        : otherwise;

    public void SetSwitch(string name, bool on)
    {
        if (!SwitchPrefKeys.TryGetValue(name, out var keys)) return;
        App.Settings.SetInt(keys.Key, on ? 1 : 0);
        // Comes before Save because it also writes the mirror key, which is then saved along with
        // the first.
        ApplyRuntimeSwitchSideEffects(name, on);
        App.Settings.Save();
        PreferencesChanged?.Invoke();
    }

    public void ApplyRuntimePreferences()
    {
        foreach (var name in GetSwitchNames()) ApplyRuntimeSwitchSideEffects(name, GetSwitch(name));
    }

    public string GetLanguageLabel() =>
        FormatLanguageLabel(App.Settings.GetText("Language").Or(App.Settings.GetText("SELECTED_LANGUAGE_CODE")));

    /// <summary>
    /// Takes a code or a label: "fr" and "French" both show as "French". With null the stored
    /// language is shown.
    /// </summary>
    public void ApplyLanguageLabel(string? language = null) =>
        Node.FindBelow("SettingsLanguageRow")?.FindBelow("Side")?.SetText("Value",
            FormatLanguageLabel(language ?? GetLanguageLabel()));

    public void SetLanguage(string? language)
    {
        var code = NormalizeLanguageCode(language);
        // These two keys hold the label, such as "French", and the three below hold the code, such
        // as "fr". GetLanguageLabel reads one of each kind, so they have to change together.
        foreach (var key in (string[])["Language", "PLAYER_LANGUAGE"])
            App.Settings.SetText(key, FormatLanguageLabel(code));
        foreach (var key in (string[])["LANGUAGE_CODE", "SELECTED_LANGUAGE_CODE", "SELECTED_LANGUAGE"])
            App.Settings.SetText(key, code);
        App.Settings.SetInt("LANGUAGE_SELECTED", 1);
        App.Settings.SetInt(LudoMivelOnboardingPrefs.OwnLanguageKey, 1);
        App.Settings.Save();
        // Must come before Instance is used, so that the manager is there to take the new
        // language.
        LudoWyvornLocalizationManager.EnsureExists();
        LudoWyvornLocalizationManager.Instance?.SetLanguage(code);
        ApplyLanguageLabel(code);
        PreferencesChanged?.Invoke();
    }

    public void OpenSupport() =>
        LudoMivelAAAHomeController.Instance?.OpenSupport(clearRelatedContext: true, preparePanel: true);

    /// <summary>Offered to panels without a question before it.</summary>
    public void PerformLogout() => SettingsWords.SignOut();

    /// <summary>
    /// Gives only "fr" or "en". Any text containing "french" becomes "fr", so "French (Canada)"
    /// does too; null and the rest become "en".
    /// </summary>
    internal static string NormalizeLanguageCode(string? language) =>
        language.SameAs("fr") || language?.Contains("french", StringComparison.OrdinalIgnoreCase) == true ? "fr" : "en";

    internal static string FormatLanguageLabel(string? language) =>
        language.SameAs("fr") || language.SameAs("French") ? "French" : "English";

    /// <summary>
    /// The name must be one of the dictionary's keys, or the last line throws; both callers make
    /// sure of that. Sound and music are passed on only if an AudioManager exists. For
    /// notifications and gold effects the mirror key is the only effect here.
    /// </summary>
    static void ApplyRuntimeSwitchSideEffects(string name, bool on)
    {
        if (name == SoundSwitch) AudioManager.Instance?.SetSoundEnabled(on);
        if (name == MusicSwitch) AudioManager.Instance?.SetMusicEnabled(on);
        if (name == VibrationSwitch) AudioManager.SetVibrationEnabled(on);
        App.Settings.SetInt(SwitchPrefKeys[name].Mirror, on ? 1 : 0);
    }
}
