using static LudoMivel.Game.Legacy.OlderChoices;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Fills a language page's labels, which it knows by name or by what they say, whenever the language changes.
/// <see cref="LanguagePrototypeNativeView"/> replaced it; shown in "Legacy.Language.Labelled".
/// </summary>
[Order(2000)]
public sealed class LudoWyvornLanguageSceneAAABridge : Component
{
    const string Country = "selected_country", Suggestion = "suggested_format";

    /// <summary>The rules of the first so many hold for every label, the others only for the first.</summary>
    const int Everywhere = 14;

    static readonly Rule[] Rules =
    [
        Named("topsub", "language_setup", "Language setup"),
        new((name, text) => name is "titletext" or "questiontext" && text != "ludowyvorn", "scene_title",
            "Choose your language"),
        Named("subtitletext", "scene_subtitle",
            "Select the language for onboarding, menus, support and important payment messages."),
        new((name, text) => name == "subtext" || text is "chooseyourlanguagetocontinue" or "pickhowtheappspeakstoyou",
            "pick_how_app_speaks", "Pick how the app speaks to you"),
        Named("listtitle", "supported_languages", "SUPPORTED LANGUAGES"),
        new((name, text) => name == "confirmtext" || text == "confirmlanguage", "confirm_language", "CONFIRM LANGUAGE"),
        new((_, text) => text == "previous", "previous", "Previous"),
        Named("languagenotetext", "note_body", "More languages can be added later. For launch, English and French are "
            + "safest because they match the selected countries and support workflow."),
        Named("suggestedsubtext", "recommendation_body", "Recommended for most countries. Senegal suggests French."),
        Named("countrylabel", "country_suggested", "COUNTRY / SUGGESTED LANGUAGE"),
        new((name, text) => name == "suggestedlabeltext" && text is "autosuggestion" or "suggestionauto",
            "auto_suggestion", "AUTO SUGGESTION"),
        Named("loadingtitle", "applying_language", "APPLYING LANGUAGE"),
        Named("loadingbody", "saving_selected", "Saving your selected language..."),
        Named("steptext", "step_2_2", "STEP 2/2"),
        Named("detectedcountrytext", Country, "Selected country"),
        new((name, _) => name is "suggestedlanguagetext" or "suggestedtext", Suggestion, "Suggested: {0}"),
        Named("statustext", "status_body", "Language affects text, support and onboarding."),
        Named("footerhint", "footer_hint",
            "You can change language later from Settings. English and French are supported for launch."),
    ];

    public bool refreshOnEnable = true;

    /// <summary>By the key of what each says; a scene may put others there.</summary>
    public Dictionary<string, Label> Labels { get; } = [];

    public void AutoWire()
    {
        foreach (var label in Find.All<Label>(inactive: true))
        {
            var (name, text) = (label.Node.Name.Bare(), label.Text.Bare());
            if (Array.Find(Rules, rule => !Labels.ContainsKey(rule.Key) && rule.Meets(name, text)) is { } unset)
                Labels[unset.Key] = label;
            if (Rules.Take(Everywhere).FirstOrDefault(rule => rule.Meets(name, text)) is { } met) label.Text = met.Text;
        }
    }

    public void Refresh()
    {
        AutoWire();
        var country = First("PLAYER_COUNTRY", "country_name", "selected_country", "country_code",
            "selected_country_code", "SELECTED_COUNTRY_CODE");
        var language = country.Bare() is "sn" or "senegal" ? "French" : "English";
        foreach (var rule in Rules)
            Labels.GetValueOrDefault(rule.Key).OrNull()?.Text = rule.Key switch
            {
                Country when country != "" => CountryName(country.Bare()) ?? country,
                Suggestion => rule.Text.Replace("{0}", Text(language.Word(), language)),
                _ => rule.Text,
            };
    }

    public void OnLanguageChanged(string code) => Refresh();

    protected override void OnWake() => AutoWire();

    protected override void OnEnable()
    {
        LudoWyvornLocalizationManager.Instance?.onLanguageChanged += OnLanguageChanged;
        if (refreshOnEnable) Refresh();
    }

    protected override void OnDisable() =>
        LudoWyvornLocalizationManager.Instance?.onLanguageChanged -= OnLanguageChanged;

    static string Text(string key, string english) => LudoWyvornLocalizationRuntime.Get("language." + key, english);

    static Rule Named(string wanted, string key, string english) => new((name, _) => name == wanted, key, english);

    /// <param name="Meets">Hears a label's name and text, both plain.</param>
    sealed record Rule(Func<string, string, bool> Meets, string Key, string English)
    {
        public string Text => LudoWyvornLanguageSceneAAABridge.Text(Key, English);
    }
}
