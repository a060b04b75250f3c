namespace LudoMivel.Game;

/// <summary>The prefix in front of a phone number.</summary>
public static class LudoMivelCountryCallingCodeDirectory
{
    /// <summary>"+220" for "GM"; empty for what is no country.</summary>
    public static string Resolve(string? iso2) => Countries.Find(iso2?.Trim().ToUpperInvariant() ?? "")?.Dial ?? "";

    public static bool Has(string? iso2) => Resolve(iso2) != "";
}
