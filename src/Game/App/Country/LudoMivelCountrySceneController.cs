using static LudoMivel.Game.LudoMivelRealCountryPrefs;

namespace LudoMivel.Game;

/// <summary>Holds the country that the player picks. Its market follows from it, so the two cannot disagree.</summary>
[Single]
public sealed class LudoMivelCountrySceneController : Component
{
    static readonly string[] MarketKeys =
        ["SELECTED_COUNTRY_CODE", "COUNTRY_CODE", "selected_country_code", "country_code", "PLAYER_COUNTRY_CODE"];

    public event Action? Changed;

    /// <summary>Empty until the player chose.</summary>
    public string SelectedRealCountryCode { get; private set; } = "";

    public string SelectedRealCountryName { get; private set; } = "";

    public void SelectRealCountry(string? code)
    {
        if (Countries.Find(NormalizeRealCountryCode(code)) is not { } country) return;
        (SelectedRealCountryCode, SelectedRealCountryName) = (country.Code, GetEnglishCountryName(country.Code));
        Changed?.Invoke();
    }

    public void Continue()
    {
        if (SelectedRealCountryCode == "") return;
        var market = MarketFromRealCountry(SelectedRealCountryCode);
        foreach (var key in MarketKeys) App.Settings.SetText(key, market);
        Save(SelectedRealCountryCode, SelectedRealCountryName, market);
        LudoMivelSession.CountryCode = market;
        CountryBrandingManager.EnsureExists();
        CountryBrandingManager.Instance!
            .SetBranding(market, "LudoMivel", CountryBrandingManager.CreditLine, "ludomivel");
        App.Scenes.Load(SceneNames.Language);
    }

    /// <summary>A market that start-up wrote by default is no choice, and is not restored.</summary>
    protected override void OnStart()
    {
        var real = GetRealCountryCode();
        var agrees = MarketFromRealCountry(real)
            .Equals(App.Settings.GetText("SELECTED_COUNTRY_CODE"), StringComparison.OrdinalIgnoreCase);
        if (agrees && App.Settings.GetInt("COUNTRY_SELECTED") == 1) SelectRealCountry(real);
    }
}
