/*
 * Runs a page on which one of several rows is chosen and confirmed. OnStart links the rows,
 * selects the stored or default one and, if nothing was stored, starts a guess in the background.
 * A guess only moves the selection; a tap on a row or on Continue stops it. Continue asks
 * OlderChoices first, and Confirm then stores the choice and loads the next scene.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// The first country page: a few rows and a guess. <see cref="CountryPrototypeView"/> replaced it; shown in
/// "Legacy.Country.First".
/// </summary>
public sealed class CountrySceneUI : Component
{
    /// <summary>
    /// COUNTRY_KEY holds the row's name, not its code. Its presence also tells OnStart that no
    /// guess is needed, so with another key stored choices would be ignored and guessing would
    /// start again.
    /// </summary>
    public const string COUNTRY_KEY = "PLAYER_COUNTRY", SELECTED_COUNTRY_CODE_KEY = "SELECTED_COUNTRY_CODE";
    public const string Hint = "Not your country? Select Others";

    const string Others = "Others";

    /// <summary>
    /// A name that is missing here, "Others" among them, is confirmed as "INTL".
    /// </summary>
    static readonly Dictionary<string, string> Codes = new()
    {
        ["Gambia"] = "GM", ["Nigeria"] = "NG", ["Ghana"] = "GH", ["Senegal"] = "SN", ["Liberia"] = "LR",
    };

    [MayBeEmpty] public List<CountryItemUI> countryItems = [];
    [MayBeEmpty] public Button? confirmCountryBtn;
    [MayBeEmpty] public Label? hintText;
    public string nextSceneName = SceneNames.Language, defaultCountryName = Others;
    public bool useAutoDetection = true, useIpDetection = true, useLocaleDetection = true;

    Routine? autoDetectRoutine;

    public CountryItemUI? SelectedItem { get; private set; }

    /// <summary>The player's own choice, which no late guess may undo.</summary>
    public void SelectCountry(CountryItemUI? item)
    {
        if (item == null) return;
        Stop(autoDetectRoutine);
        Select(item);
        Log.Info($"[CountryScene] Selected: {item.countryName}");
    }

    public void OnContinueButton()
    {
        if (SelectedItem?.countryName is not { } name)
        {
            Log.Warning("[CountryScene] No country selected.");
            return;
        }
        // The guess is stopped before the question, so the selection can't change behind it.
        // Confirm gets the name and code captured at this tap.
        Stop(autoDetectRoutine);
        var code = Codes.GetValueOrDefault(name, "INTL");
        OlderChoices.AskCountryThen(code, () => Confirm(name, code));
    }

    protected override void OnStart()
    {
        CountryBrandingManager.EnsureExists();
        foreach (var item in countryItems)
        {
            // Setup comes before the selection below, because SetSelected paints the pieces that
            // Setup finds.
            item.Setup(this);
            item.RefreshContent();
        }
        // Tries the stored name, or the default if none is stored, then the "Others" row, then the
        // first row. An empty list gives null, which disables the confirm button.
        Select(Row(App.Settings.GetText(COUNTRY_KEY, defaultCountryName.Or(Others))) ?? Row(Others)
            ?? countryItems.FirstOrDefault());
        if (useAutoDetection && !App.Settings.Has(COUNTRY_KEY)) autoDetectRoutine = Run(Guess());
    }

    /// <summary>
    /// Ignores case, so a stored or detected name may differ from the row's in capitals.
    /// </summary>
    CountryItemUI? Row(string name) =>
        countryItems.Find(item => item.countryName.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Shared by the start, the guess and the player's tap. It leaves the guess running, since a
    /// guess calls it from within its own routine; only SelectCountry stops that.
    /// </summary>
    void Select(CountryItemUI? chosen)
    {
        // A row that linked itself is not in the list.
        SelectedItem?.SetSelected(false);
        SelectedItem = chosen;
        foreach (var item in countryItems) item.SetSelected(false);
        chosen?.SetSelected(true);
        confirmCountryBtn?.Interactable = chosen != null;
        hintText?.Node.Active = chosen != null;
        hintText?.Text = LudoWyvornLocalizationRuntime.Get("country.hint_not_your_country", Hint);
    }

    IEnumerator Guess()
    {
        // Stays null if detection by IP is switched off or finds nothing, and then the locale gets
        // its turn.
        string? found = null;
        if (useIpDetection)
            yield return CountryAutoDetector.DetectByIp(name => found = name,
                () => Log.Info("[CountryScene] IP detection failed, trying locale..."));
        // A country found by IP settles the matter even if the page has no row for it: Suggest
        // then warns and the selection stays.
        if (found is not null) Suggest(found, "IP");
        else if (useLocaleDetection && CountryAutoDetector.DetectByLocale() is { } local) Suggest(local, "Locale");
        else Log.Info("[CountryScene] Auto-detection failed. Keeping current selection.");
    }

    void Suggest(string name, string source)
    {
        if (Row(name) is not { } row)
        {
            Log.Warning($"[CountryScene] Detected country '{name}' not found in countryItems.");
            return;
        }
        Select(row);
        Log.Info($"[CountryScene] Auto-suggested from {source}: {name}");
    }

    void Confirm(string name, string code)
    {
        OlderChoices.StoreMarket(code);
        App.Settings.SetText(COUNTRY_KEY, name);
        // Instance only searches and can be null, so the manager is made to exist before the next
        // line relies on it.
        CountryBrandingManager.EnsureExists();
        var branding = CountryBrandingManager.Instance!;
        if (code != "INTL" || name == Others) branding.SetBrandingFromCountryCode(code);
        else branding.SetBranding(code, null, CountryBrandingManager.CreditLine, null);
        // Saved before the scene is loaded, and kept even if nextSceneName is empty and the page
        // stays.
        App.Settings.Save();
        Log.Info($"[CountryScene] Confirmed: {name} | {code} | {branding.DisplayName}");
        if (nextSceneName == "") Log.Warning("[CountryScene] nextSceneName is empty.");
        else App.Scenes.Load(nextSceneName);
    }
}
