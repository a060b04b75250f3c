namespace LudoMivel.Game;

/// <summary>What the start shows of itself: its progress, and the edition of the player's country.</summary>
public abstract class SplashLook(SplashManager splash)
{
    const string SelectedCountryKey = "SELECTED_COUNTRY_CODE";

    /// <summary>Each edition's place in the row of brands; the base brand has the first.</summary>
    static readonly Dictionary<string, int> BrandSlots = new()
    {
        ["GM"] = 1, ["NG"] = 2, ["GH"] = 3, ["SN"] = 3, ["LR"] = 3, ["KE"] = 4, ["SL"] = 4,
    };

    public virtual bool UsesLoadingDots => false;

    protected SplashManager Splash => splash;
    protected SplashParts Parts => splash.Parts;
    protected int ActiveBrandIndex { get; private set; }

    public static int GetBrandIndex(string code) => BrandSlots.GetValueOrDefault(code);

    public static string GetCountryNameFromCode(string? code) =>
        BrandSlots.ContainsKey(Upper(code)) ? LudoMivelOnboardingPrefs.GetCountryName(code) : "Others";

    public abstract void Prepare();

    public abstract void SetLoadingProgress(float progress);

    /// <summary>By its key in the language tables.</summary>
    public abstract void SetLoadingText(string key, string fallback);

    /// <summary>Where the home loader goes on showing the progress.</summary>
    public abstract LudoMivelHomeSceneLoadUi HandOver();

    /// <summary>What runs in place of the manager's own sequence.</summary>
    public virtual IEnumerator? PlaySequence() => null;

    /// <summary>Every frame until the splash leaves.</summary>
    public virtual void Drive() { }

    /// <summary>The bar has come to its end.</summary>
    public virtual void ShowLoaded()
    {
        SetLoadingProgress(1);
        Parts.LoadingText?.Text = "LOADING";
    }

    /// <summary>The splash leaves.</summary>
    public virtual void Finish() { }

    public void ResolveBrandIndexFromCache()
    {
        CountryBrandingManager.EnsureExists();
        ShowBrand(Upper(App.Settings.GetText(SelectedCountryKey, "INTL")));
    }

    public void ApplyBrandingFromCountryCode(string? countryCode)
    {
        if (Upper(countryCode) is not { Length: > 0 } code)
        {
            Log.Warning("[Splash] Branding skipped because no authoritative country is available.");
            return;
        }
        CountryBrandingManager.EnsureExists();
        CountryBrandingManager.Instance!.SetBrandingFromCountryCode(code);
        App.Settings.SetText(SelectedCountryKey, code);
        App.Settings.SetText("PLAYER_COUNTRY", GetCountryNameFromCode(code));
        App.Settings.Save();
        Parts.Art.SwapBrandSprite(GetBrandIndex(code), code);
        ShowBrand(code);
    }

    protected void ShowFill(float progress, Color color)
    {
        if (Parts.LoadingBarFill is not { } fill) return;
        (fill.Box.Pivot, fill.Box.Scale) = (Anchor.Left, Vector2.One);
        fill.Box.Stretch();
        (fill.Enabled, fill.Mode, fill.Color, fill.Fill) = (true, PictureMode.FilledAcross, color, progress);
    }

    static string Upper(string? code) => code.Or("").ToUpperInvariant();

    void ShowBrand(string code)
    {
        ActiveBrandIndex = GetBrandIndex(code);
        LudoMivelSplashCountryPillBranding.RefreshAll(code);
    }
}
