namespace LudoMivel.Game;

/// <summary>Stores the language as soon as it is tapped, and leads on to the login or back to the country.</summary>
[Single]
public sealed class LudoMivelLanguageSceneHookup : Component
{
    public event Action? Changed;

    /// <summary>"en", "fr", or empty until the player chose.</summary>
    public string SelectedCode { get; private set; } = "";

    public void SelectEnglishDirect() => SelectLanguage("en");

    public void SelectFrenchDirect() => SelectLanguage("fr");

    public void ConfirmAndContinue()
    {
        if (SelectedCode == "") return;
        LudoMivelOnboardingPrefs.SetLanguage(SelectedCode);
        StartupRoute.MarkOnboardingDone();
        AudioManager.Instance?.PlayContinue();
        AudioManager.Instance?.PlayTransitionWhoosh();
        App.Scenes.Load(SceneNames.Login);
    }

    public bool GoBack()
    {
        AudioManager.Instance?.PlayBack();
        App.Scenes.Load(SceneNames.Country);
        return true;
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Lobby, GoBack);

    protected override void OnWake()
    {
        var stored = LudoMivelOnboardingPrefs.GetLanguageCode();
        if (App.Settings.GetInt("LANGUAGE_SELECTED") == 1 && stored is ("en" or "fr")) SelectedCode = stored;
    }

    void SelectLanguage(string code)
    {
        SelectedCode = code;
        LudoMivelOnboardingPrefs.SetLanguage(code);
        AudioManager.Instance?.PlayCountrySelect();
        Changed?.Invoke();
    }
}
