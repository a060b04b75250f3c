/*
 * Runs a country page from its wake to the next scene. Prepare hooks the buttons and clears the
 * fade; a tap then goes through SelectCountry, which stores the pick and redraws the marks.
 * Continue asks OlderChoices first when there is a pick, and Leave saves again, then runs the fade
 * and the load. The kinds vary this through ForcesControls, Completed, ForceNextScene, ShowFade
 * and Load. selectedIndex is the state they all share, read through Pick.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// A country page that stores each pick at once and leaves through black. <see cref="CountryPrototypeView"/> replaced
/// its three kinds.
/// </summary>
/// <param name="fadeSeconds">Of the fade to black.</param>
public abstract class FunctionalCountryController(float fadeSeconds) : Component
{
    [MayBeEmpty] public List<CountryOption> countries = [];
    public int selectedIndex;
    [MayBeEmpty] public Button? continueButton, backButton, helpButton;
    [MayBeEmpty] public FadeGroup? blackFade;
    public string nextSceneName = SceneNames.Language;
    public bool fadeBeforeLoad = true;
    public float fadeDuration = fadeSeconds;
    public string countryKey = "PLAYER_COUNTRY", countryCodeKey = "SELECTED_COUNTRY_CODE";
    public string currencyKey = "PLAYER_CURRENCY", brandKeyKey = "PLAYER_BRAND_KEY";

    /// <summary>
    /// One delegate per card index. Prepare runs on wake and again on start, and must hand AddOnce
    /// the same instance both times; a new lambda would count as another listener.
    /// </summary>
    readonly Dictionary<int, Action> taps = [];
    bool isLoading;

    /// <summary>
    /// Null when the list is empty or the index is out of range, so callers check it.
    /// </summary>
    protected CountryOption? Pick => countries.ElementAtOrDefault(selectedIndex);

    /// <summary>Whether it switches on the buttons that the scene left off.</summary>
    protected virtual bool ForcesControls => true;

    public void SelectCountry(int index)
    {
        if (index < 0 || index >= countries.Count) return;
        selectedIndex = index;
        SaveSelectedCountry();
        ApplySelectionVisuals();
        Log.Info($"[CountryScene] Selected: {Pick!.displayName} -> {Pick.currencyCode}");
    }

    public void Continue()
    {
        // Set only in Leave once a load begins, so later presses do nothing.
        if (isLoading) return;
        if (Pick is { } pick) OlderChoices.AskCountryThen(pick.countryCode, Leave);
        else Leave();
    }

    public void Back() => Log.Info("[CountryScene] Back pressed.");

    public void Help() => Log.Info("[CountryScene] Help pressed.");

    protected override void OnWake()
    {
        var stored = App.Settings.GetText(countryKey);
        var restored = stored.IsBlank() ? -1 : countries.FindIndex(option => option.IsCalled(stored));
        // A stored name wins over the scene's index. Otherwise the index is clamped: 9 with five
        // countries becomes 4, and an empty list gives 0, where Pick is null.
        selectedIndex = restored >= 0 ? restored : Math.Clamp(selectedIndex, 0, Math.Max(countries.Count - 1, 0));
        Prepare();
    }

    protected override void OnStart() => Prepare();

    /// <summary>The option as it is stored and handed to the branding.</summary>
    protected virtual CountryOption Completed(CountryOption option) =>
        option with { countryName = option.countryName.Or(option.displayName) };

    protected virtual void ForceNextScene() { }

    protected virtual void ShowFade(FadeGroup fade, float alpha) => fade.Alpha = alpha;

    protected virtual void Load() => App.Scenes.Load(nextSceneName);

    void Prepare()
    {
        ForceNextScene();
        foreach (var (index, option) in countries.Index())
        {
            taps.TryAdd(index, () => SelectCountry(index));
            Hook(option.button, taps[index], isPlain: true);
        }
        Hook(continueButton, Continue, isPlain: ForcesControls);
        Hook(backButton, Back);
        Hook(helpButton, Help);
        ApplySelectionVisuals();
        if (blackFade is null) return;
        ShowFade(blackFade, 0);
        blackFade.SetTouchable(false);
    }

    /// <summary>
    /// Back and Help are never plain, so they keep their state colours. A button that is not given
    /// is skipped.
    /// </summary>
    void Hook(Button? button, Action clicked, bool isPlain = false)
    {
        if (button is null) return;
        button.Clicked.AddOnce(clicked);
        if (isPlain) button.ShowsState = false;
        if (ForcesControls) button.Interactable = true;
        if (ForcesControls && isPlain) button.Get<Picture>()?.TakesHits = true;
    }

    void ApplySelectionVisuals()
    {
        foreach (var (index, option) in countries.Index())
        {
            option.selectedObject?.Active = index == selectedIndex;
            option.selectedGroup?.Alpha = index == selectedIndex ? 1 : 0;
            option.selectedGroup?.SetTouchable(false);
        }
        // Only the kind that does not force its controls lets Continue depend on there being a
        // pick.
        if (!ForcesControls) continueButton?.Interactable = Pick is not null;
    }

    void SaveSelectedCountry()
    {
        if (Pick is null) return;
        // A completed copy is stored; the option in the list is not changed.
        var pick = Completed(Pick);
        OlderChoices.StoreMarket(pick.countryCode);
        App.Settings.SetText(countryKey, pick.countryName);
        App.Settings.SetText(countryCodeKey, OlderChoices.MarketOf(pick.countryCode));
        App.Settings.SetText(currencyKey, pick.currencyCode);
        App.Settings.SetText(brandKeyKey, pick.brandKey);
        App.Settings.Save();
        CountryBrandingManager.EnsureExists();
        CountryBrandingManager.Instance?.SetBranding(pick.countryCode, pick.displayName, pick.poweredBy, pick.brandKey);
    }

    void Leave()
    {
        // Repeated here because nextSceneName is a public field and may have changed since
        // Prepare.
        ForceNextScene();
        SaveSelectedCountry();
        // Returns before isLoading is set, so Continue still answers afterwards. The pick is
        // already saved by then.
        if (nextSceneName == "")
        {
            Log.Warning("[CountryScene] Next Scene Name is empty.");
            return;
        }
        Log.Info($"[CountryScene] Continue pressed. Loading: {nextSceneName}");
        isLoading = true;
        Run(LoadRoutine());
    }

    IEnumerator LoadRoutine()
    {
        // Without a fade, or with fadeBeforeLoad off, the load starts at once.
        if (fadeBeforeLoad && blackFade is { } fade)
        {
            fade.Node.Active = true;
            fade.SetTouchable(true);
            yield return Over(fadeDuration, share => ShowFade(fade, share), real: false);
        }
        Load();
    }

    /// <summary>A card, and what is stored when it is picked.</summary>
    public sealed record CountryOption(
        string countryName, string countryCode, string displayName, string currencyCode, string poweredBy,
        string brandKey, Button? button = null, FadeGroup? selectedGroup = null, Node? selectedObject = null)
    {
        /// <summary>
        /// Either name fits, in any case, so a value stored from the display name is found again
        /// too.
        /// </summary>
        public bool IsCalled(string name) => countryName.Equals(name, StringComparison.OrdinalIgnoreCase)
            || displayName.Equals(name, StringComparison.OrdinalIgnoreCase);
    }
}
