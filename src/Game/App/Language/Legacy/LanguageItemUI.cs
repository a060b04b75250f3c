namespace LudoMivel.Game.Legacy;

/// <summary>A row of <see cref="LanguageSceneUI"/>.</summary>
public sealed class LanguageItemUI : Component
{
    public string languageName = "", subLanguageText = "";
    [MayBeEmpty] public Sprite? iconSprite;
    [MayBeEmpty] public Button? rowButton;
    [MayBeEmpty] public Picture? rowBg, iconImage;
    [MayBeEmpty] public Label? languageNameText, subLanguageNameText;
    [MayBeEmpty] public Node? checkIcon;
    [MayBeEmpty] public LanguageSceneUI? languageSceneUI;
    public Color normalBgColor = Color.Bytes(18, 10, 30, 210), selectedBgColor = Color.Bytes(40, 20, 10);
    public Color normalNameColor = Color.Bytes(255, 240, 200), selectedNameColor = Color.Bytes(255, 247, 210);
    public Color normalSubColor = Color.Bytes(184, 145, 70), selectedSubColor = Color.Bytes(214, 168, 75);

    public string Code => CodeOf(languageName);

    /// <summary>Whatever is not French is English.</summary>
    public static string CodeOf(string name) => name.Word() is ['f', 'r', ..] ? "fr" : "en";

    public void Setup(LanguageSceneUI? manager)
    {
        languageSceneUI = manager;
        rowButton?.Clicked.AddOnce(OnClickLanguage);
        RefreshContent();
    }

    public void RefreshContent()
    {
        var (name, sub) = (LudoMivelOnboardingPrefs.GetLanguageName(Code), subLanguageText.Or(Code.ToUpperInvariant()));
        languageNameText?.Text = LudoWyvornLocalizationRuntime.Get("language." + name.Word(), languageName.Or(name));
        subLanguageNameText?.Text = LudoWyvornLocalizationRuntime.Get(sub.Word() switch
        {
            "fr" => "language.french_short",
            "en" => "language.english_short",
            _ => $"language.item_{name.Word()}_sub",
        }, sub);
        if (iconSprite != null) iconImage?.Sprite = iconSprite;
    }

    public void SetSelected(bool isSelected)
    {
        rowBg?.Color = isSelected ? selectedBgColor : normalBgColor;
        languageNameText?.Color = isSelected ? selectedNameColor : normalNameColor;
        subLanguageNameText?.Color = isSelected ? selectedSubColor : normalSubColor;
        checkIcon?.Active = isSelected;
    }

    public void OnClickLanguage() => languageSceneUI?.SelectLanguage(this);

    protected override void OnEnable() => Setup(languageSceneUI);
}
