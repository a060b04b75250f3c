using static LudoMivel.Game.Legacy.OlderChoices;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The first language page: every tap on a row is stored and spoken at once. <see cref="LanguagePrototypeNativeView"/>
/// replaced it; shown in "Legacy.Language.First".
/// </summary>
public sealed class LanguageSceneUI : Component
{
    public const string LEGACY_COUNTRY_NAME_KEY = "PLAYER_COUNTRY", LEGACY_COUNTRY_CODE_KEY = "SELECTED_COUNTRY_CODE";

    [MayBeEmpty] public List<LanguageItemUI> languageItems = [];
    [MayBeEmpty] public Button? backButton, confirmLanguageBtn;
    public string previousSceneName = SceneNames.Country, nextSceneName = SceneNames.Login;

    public LanguageItemUI? SelectedItem { get; private set; }

    static string SavedCode =>
        First("language_code", "selected_language_code", LanguageManager.LEGACY_LANGUAGE_CODE_KEY,
        LanguageManager.LEGACY_LANGUAGE_NAME_KEY);

    static string SuggestedCode =>
        First("country_code", "selected_country_code", "user_country_code", LEGACY_COUNTRY_CODE_KEY).Word() == "sn"
        || First(LEGACY_COUNTRY_NAME_KEY, "country_name", "selected_country").Word() == "senegal"
            ? "fr"
            : "en";

    public void SelectLanguage(LanguageItemUI? item)
    {
        if (item == null) return;
        SaveLanguagePreference(item.Code);
        Select(item);
        Log.Info($"[LanguageScene] Selected: {item.languageName} | {item.Code}");
    }

    public void OnContinueButton()
    {
        if (SelectedItem is not { } item)
        {
            Log.Warning("[LanguageScene] No language selected.");
            return;
        }
        SaveLanguagePreference(item.Code);
        App.Settings.SetInt("LANGUAGE_SELECTED", 1);
        StartupRoute.MarkOnboardingDone();
        Log.Info($"[LanguageScene] Confirmed: {item.languageName} | {item.Code}");
        Leave(nextSceneName, "Next");
    }

    public void OnBackButton() => Leave(previousSceneName, "Previous");

    public void RefreshLocalizedTexts() => languageItems.ForEach(item => item.RefreshContent());

    protected override void OnEnable()
    {
        LudoWyvornLocalizationManager.Instance?.onLanguageChanged += OnLanguageChanged;
        App.Back.Add(this, BackRanks.Lobby, () =>
        {
            OnBackButton();
            return true;
        });
    }

    protected override void OnStart()
    {
        // Before the manager, which stores English when it is made.
        var code = LanguageItemUI.CodeOf(SavedCode.Or(SuggestedCode));
        LudoWyvornLocalizationManager.EnsureExists();
        languageItems.ForEach(item => item.Setup(this));
        backButton?.Clicked.AddOnce(OnBackButton);
        confirmLanguageBtn?.Clicked.AddOnce(OnContinueButton);
        Select(Row(code) ?? Row("en") ?? languageItems.FirstOrDefault());
    }

    protected override void OnDisable() =>
        LudoWyvornLocalizationManager.Instance?.onLanguageChanged -= OnLanguageChanged;

    static void SaveLanguagePreference(string code)
    {
        var saved = LudoMivelOnboardingPrefs.SetLanguage(code);
        LanguageManager.EnsureExists().SetLanguage(LudoMivelOnboardingPrefs.GetLanguageName(code));
        Log.Info($"[LanguageScene] saveReadback savedLanguage={LudoMivelOnboardingPrefs.GetLanguageCode()} "
            + $"hasLanguage={LudoMivelOnboardingPrefs.HasValidLanguage} saved={saved}");
    }

    static void Leave(string scene, string which)
    {
        if (scene == "") Log.Warning($"[LanguageScene] {which} scene name is empty.");
        else App.Scenes.Load(scene);
    }

    LanguageItemUI? Row(string code) => languageItems.Find(item => item.Code == code);

    void OnLanguageChanged(string code) => RefreshLocalizedTexts();

    void Select(LanguageItemUI? chosen)
    {
        // A row that linked itself is not in the list.
        SelectedItem?.SetSelected(false);
        SelectedItem = chosen;
        languageItems.ForEach(item => item.SetSelected(false));
        chosen?.SetSelected(true);
        RefreshLocalizedTexts();
        confirmLanguageBtn?.Interactable = chosen != null;
    }
}
