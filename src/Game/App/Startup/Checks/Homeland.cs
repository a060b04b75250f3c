using static LudoMivel.Game.LudoMivelRealCountryPrefs;

namespace LudoMivel.Game;

/// <summary>A market and a real country that fit each other, as the backend told them.</summary>
sealed record Homeland(string Market, string Real)
{
    /// <param name="known">Stands in for the missing real country of an international player.</param>
    public static Homeland? Of(string? country, string? realCountry, string known = "")
    {
        var market = LudoMivelOnboardingPrefs.NormalizeCountryCode(country);
        var real = NormalizeRealCountryCode(realCountry).Or(market == "INTL" ? known : market);
        if (real != "" && MarketFromRealCountry(real) == market) return new(market, real);
        Log.Warning($"[SplashStartup] Country/market mismatch, nothing stored. market={market} real={real}");
        return null;
    }

    /// <summary>The real country first: the international market is refused beside a Gambian or Nigerian one.</summary>
    public bool Store()
    {
        Save(Real, GetEnglishCountryName(Real), Market);
        return LudoMivelOnboardingPrefs.SetCountry(Market, SplashLook.GetCountryNameFromCode(Market));
    }
}
