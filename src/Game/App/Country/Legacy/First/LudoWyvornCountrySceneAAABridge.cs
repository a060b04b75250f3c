/*
 * Fills a country page's labels in three passes. Refresh first calls AutoWire to find the label
 * for each caption, then writes the captions, then puts a stored country into the detected label.
 * Last it goes over every label below the node and lets Localized rewrite those whose object name
 * it knows, so this pass has the final word where a name is in both. All wording goes through
 * Text, with the English given as the fallback.
 */
using static LudoMivel.Game.Legacy.OlderChoices;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Fills a country page's labels, which it knows by name, in the language spoken. <see cref="CountryPrototypeView"/>
/// replaced it; shown in "Legacy.Country.Labelled".
/// </summary>
[Order(2000)]
public sealed class LudoWyvornCountrySceneAAABridge : Component
{
    const string Detected = "DetectedCountryText";

    static readonly (string Name, string Key, string English)[] Captions =
    [
        ("TopSub", "top_sub", "Country setup"),
        ("TitleText", "title", "Choose Your Country"),
        ("SubtitleText", "subtitle",
            "Your country controls wallet currency, local cash matches, payment methods and rewards."),
        ("DetectLabel", "detected_saved_country", "DETECTED / SAVED COUNTRY"),
        ("DetectionBody", "detection_body", "Checking saved account, device cache, IP and locale..."),
        ("ListTitle", "supported_countries", "SUPPORTED COUNTRIES"),
        ("SuggestedLabelText", "suggested_for_you", "SUGGESTED FOR YOU"),
        ("QuestionText", "question_where_from", "Where are you from?"),
        (Detected, "auto_detecting", "Auto detecting..."),
        ("StatusText", "status_locked", "Country selection is locked after account setup."),
        ("FooterHint", "footer_choose",
            "Choose the country where your account, wallet, cash matches and currency should belong."),
    ];

    /// <summary>
    /// Rows are tried from the top and the first with a matching word wins. The words are lower
    /// case without spaces because they are looked for in the label's Bare text.
    /// </summary>
    static readonly (string[] Words, string Key)[] Subtitles =
    [
        (["dalasiwallet", "gmd"], "sub.gambia"),
        (["nairawallet", "ruvik"], "sub.nigeria"),
        (["cediwallet"], "sub.ghana"),
        (["francophone", "cfa"], "sub.senegal"),
        (["liberian"], "sub.liberia"),
        (["international", "unavailable"], "sub.others"),
        (["localtournaments", "payouts"], "footer_hint"),
    ];

    public bool refreshOnEnable = true;

    /// <summary>By the object name that finds each; a scene may put others there.</summary>
    public Dictionary<string, Label?> Labels { get; } = [];

    public void AutoWire()
    {
        // Each caption gets an entry, null when no label bears its name, so Refresh can index
        // Labels freely. A label already held is kept.
        foreach (var (name, _, _) in Captions)
            Labels[name] = Labels.GetValueOrDefault(name)
                ?? Node.AllBelow<Label>(inactive: true).Find(label => label.Node.Name == name);
    }

    public void Refresh()
    {
        AutoWire();
        foreach (var (name, key, english) in Captions) Labels[name]?.Text = Text(key, english);
        // With nothing stored the label keeps the "Auto detecting..." caption just written. A
        // stored value that CountryName does not know is shown as it is.
        if (First("country_name", "selected_country", "country_code", "selected_country_code")
            is { Length: > 0 } stored)
            Labels[Detected]?.Text = CountryName(stored.Word()) ?? stored;
        // The label's present text decides the new one, and a null or blank result leaves it
        // alone.
        foreach (var label in Node.EachBelow<Label>(inactive: true))
            if (Localized(label.Node.Name, label.Text) is { } text && !text.IsBlank()) label.Text = text;
    }

    protected override void OnEnable()
    {
        if (refreshOnEnable) Refresh();
    }

    static string Text(string key, string english) => LudoWyvornLocalizationRuntime.Get("country." + key, english);

    /// <summary>
    /// When no subtitle row matches, Array.Find gives a default tuple whose Key is null, so the
    /// label stays unchanged.
    /// </summary>
    static string? Localized(string name, string text) => name switch
    {
        "CountryName" or "CountryNameText" or "SuggestedText" => CountryName(text.Word()),
        "CountrySubText" or "SubText" or "SuggestedSubText" =>
            Array.Find(Subtitles, row => row.Words.Any(text.Bare().Contains)).Key is { } key ? Text(key, text) : null,
        "CurrencyRegionText" => CurrencyRegion(text.Trim(), text.Bare()),
        "SuggestedLabelText" => Text("suggested", "SUGGESTED"),
        "HintText" => Text("hint_not_your_country", CountrySceneUI.Hint),
        _ => null,
    };

    /// <summary>
    /// A "globalintl" text is replaced whole. Otherwise only the region's words are swapped and the
    /// rest of the line stays; that Replace heeds case.
    /// </summary>
    static string CurrencyRegion(string text, string plain) =>
        plain.Contains("globalintl") ? Text("currency.global_intl", text)
        : plain.Contains("westafrica") ? text.Replace("West Africa", Text("region.west_africa", "West Africa"))
        : text.Replace("International", Text("region.international", "International"));
}
