namespace LudoMivel.Game.Legacy;

/// <summary>
/// The first holder of the language's name, which also knew Wolof and Swahili.
/// <see cref="LudoWyvornLocalizationManager"/> replaced it; "Legacy.Language.First" writes through it.
/// </summary>
public sealed class LanguageManager : Component
{
    public const string LEGACY_LANGUAGE_NAME_KEY = "PLAYER_LANGUAGE";
    public const string LEGACY_LANGUAGE_CODE_KEY = "SELECTED_LANGUAGE_CODE";

    static readonly PerRun<LanguageManager?> instance = new(() => null);

    public static LanguageManager? Instance => instance.Value.OrNull();

    public string CurrentLanguage { get; private set; } = "English";

    public static LanguageManager EnsureExists() =>
        Instance ?? Resident.Ensure<LanguageManager>(nameof(LanguageManager));

    public void SetLanguage(string? languageName)
    {
        (CurrentLanguage, var code) = languageName.Word() switch
        {
            ['f', 'r', ..] => ("French", "fr"),
            ['w', 'o', ..] => ("Wolof", "wo"),
            ['s', 'w', ..] or "kiswahili" => ("Swahili", "sw"),
            _ => ("English", "en"),
        };
        // First, because it stores English for a language that it does not speak.
        LudoWyvornLocalizationManager.Instance?.SetLanguage(code);
        App.Settings.SetText(LEGACY_LANGUAGE_NAME_KEY, CurrentLanguage);
        foreach (var key in (string[])[LEGACY_LANGUAGE_CODE_KEY, "language_code", "selected_language_code"])
            App.Settings.SetText(key, code);
        App.Settings.Save();
        Log.Info($"[LanguageManager] Language set to: {CurrentLanguage} | {code}");
    }

    protected override void OnWake()
    {
        if (Instance is not null)
        {
            Node.Destroy();
            return;
        }
        (instance.Value = this).Node.KeepAcrossLoads();
        CurrentLanguage = App.Settings.GetText(LEGACY_LANGUAGE_NAME_KEY, CurrentLanguage);
    }
}
