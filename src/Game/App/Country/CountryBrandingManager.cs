namespace LudoMivel.Game;

/// <summary>The edition of the player's country. Not built yet.</summary>
public sealed class CountryBrandingManager : Component
{
    public static CountryBrandingManager? Instance => Find.First<CountryBrandingManager>();

    public static void EnsureExists() => Resident.Ensure<CountryBrandingManager>(nameof(CountryBrandingManager));

    public void SetBrandingFromCountryCode(string? isoCode) { }
}
