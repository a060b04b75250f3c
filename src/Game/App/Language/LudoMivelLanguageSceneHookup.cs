namespace LudoMivel.Game;

/// <summary>Stores the language as soon as it is tapped, and leads on to the login or back to the country.</summary>
[Single]
public sealed class LudoMivelLanguageSceneHookup : Component
{
    public string previousSceneName = SceneNames.Country, nextSceneName = SceneNames.Login;
    public string backButtonName = "BackButton", continueButtonName = "ContinueButton";
    public string idleContinueLabel = "Choose a language to continue", idleSelectedLabel = "Choose a language";
    [MayBeEmpty] public Label? marketNameText, selectedLanguageText, localePillText, continueLabelText;
    public bool requireExplicitSelection = true;

    /// <summary>A language that start-up wrote by default then counts as no choice.</summary>
    public bool requireSavedSelectionFlag;

    /// <summary>Puts the page's own texts back when others rewrite them, unless the language is French.</summary>
    public bool preserveHierarchyTexts = true;

    public int protectTextForFrames = 8;

    public List<LanguageCard> languageCards =
    [
        new("EnglishCardBorder", "English", "English", "en", "Continue in English"),
        new("FrenchCardBorder", "French", "Français", "fr", "Continuer en français"),
    ];

    readonly Dictionary<TextGraphic, string> textSnapshots = [];
    Button? continueButton;
    Label? selectedCountryLabel, selectedLanguageLabel;

    public LanguageCard? SelectedCard { get; private set; }

    bool Protects => preserveHierarchyTexts && LudoMivelOnboardingPrefs.GetLanguageCode() != "fr";

    public static string NormalizeLanguageCode(string? code) => LanguageCard.NormalizeLanguageCode(code);

    public static string NormalizeLanguageName(string? name, string? code) =>
        LanguageCard.NormalizeLanguageName(name, code);

    /// <summary>Offered, as is the next.</summary>
    public void SelectEnglishDirect() => SelectLanguage(CardOf("en"), userInitiated: true);

    public void SelectFrenchDirect() => SelectLanguage(CardOf("fr"), userInitiated: true);

    public void SelectLanguage(LanguageCard? card, bool userInitiated)
    {
        if (card is null) return;
        SelectedCard = card;
        if (userInitiated)
        {
            Save(card);
            AudioManager.Instance?.PlayCountrySelect();
            if (Protects) RestoreTexts();
        }
        Refresh();
    }

    public void ConfirmAndContinue()
    {
        if (SelectedCard is null)
        {
            AudioManager.Instance?.PlayError();
            return;
        }
        Save(SelectedCard);
        StartupRoute.MarkOnboardingDone();
        AudioManager.Instance?.PlayContinue();
        AudioManager.Instance?.PlayTransitionWhoosh();
        if (!nextSceneName.IsBlank()) App.Scenes.Load(nextSceneName);
    }

    public void GoBack()
    {
        AudioManager.Instance?.PlayBack();
        if (!previousSceneName.IsBlank()) App.Scenes.Load(previousSceneName);
    }

    protected override void OnWake()
    {
        Node.MaybeBelow("Viewport")?.Get<Picture>()?.TakesHits = false;
        marketNameText ??= Part<Label>("MarketNameText");
        selectedLanguageText ??= Part<Label>("SelectedLanguageText");
        localePillText ??= Part<Label>("LocalePillText");
        continueLabelText ??= Part<Label>("ContinueButtonText");
        selectedCountryLabel = Part<Label>("SelectedCountryLabel");
        selectedLanguageLabel = Part<Label>("SelectedLanguageLabel");
        if (preserveHierarchyTexts)
            foreach (var text in Node.EachBelow<TextGraphic>(inactive: true)) textSnapshots[text] = text.Text;

        foreach (var card in languageCards)
        {
            card.Card ??= Part<LudoMivelCountryCard>(card.ObjectName);
            card.Button ??= card.Card?.button ?? Part<Button>(card.ObjectName);
            if (card.Button == null) Log.Warning($"[LanguageScene] Missing language card object: {card.ObjectName}");
            card.Button.Wire(() => SelectLanguage(card, userInitiated: true));
        }
        continueButton = Part<Button>(continueButtonName);
        continueButton.Wire(ConfirmAndContinue);
        LudoMivelOnboardingInteractiveFx.EnsureOn(continueButton);
        Part<Button>(backButtonName).Wire(GoBack);
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Lobby, () =>
    {
        GoBack();
        return true;
    });

    protected override void OnStart()
    {
        if (!requireSavedSelectionFlag || App.Settings.GetInt("LANGUAGE_SELECTED") == 1)
            SelectedCard = CardOf(StoredChoices.LanguageCode)
                ?? (requireExplicitSelection ? null : CardOf("en") ?? languageCards.FirstOrDefault());
        Refresh();
        if (Protects) Run(ProtectTexts());
    }

    static void Save(LanguageCard card)
    {
        var saved = LudoMivelOnboardingPrefs.SetLanguage(card.LanguageCode);
        App.Settings.SetInt(LudoMivelOnboardingPrefs.OwnLanguageKey, 1);
        Log.Info($"[LanguageScene] saveReadback savedLanguage={LudoMivelOnboardingPrefs.GetLanguageCode()} "
            + $"hasLanguage={LudoMivelOnboardingPrefs.HasValidLanguage} saved={saved}");
    }

    LanguageCard? CardOf(string code) => languageCards.Find(card => card.Code == code);

    T? Part<T>(string name) where T : Component => (Node.MaybeBelow(name) ?? Node.InScene(name))?.Get<T>();

    void Refresh()
    {
        var card = SelectedCard;
        foreach (var each in languageCards) each.Card?.SetSelected(each == card);
        Write(marketNameText, StoredChoices.Market);
        Write(selectedLanguageText,
            card is null ? idleSelectedLabel : $"{card.Name} · {card.NativeName.Or(card.Name)}");
        Write(localePillText, card?.Code.ToUpperInvariant() ?? "—");
        Write(continueLabelText, card?.ContinueAction.Or($"Continue in {card.Name}") ?? idleContinueLabel);
        Write(selectedCountryLabel, StoredChoices.CountryAndCurrency);
        Write(selectedLanguageLabel, card?.Name ?? StoredChoices.LanguageName);
        continueButton?.Interactable = card is not null;
    }

    void Write(Label? label, string text)
    {
        if (label != null) textSnapshots[label] = label.Text = text;
    }

    void RestoreTexts()
    {
        foreach (var (target, text) in textSnapshots) target.OrNull()?.Text = text;
    }

    IEnumerator ProtectTexts()
    {
        for (var frame = 0; frame <= Math.Max(1, protectTextForFrames); frame++)
        {
            RestoreTexts();
            Refresh();
            yield return null;
        }
    }
}
