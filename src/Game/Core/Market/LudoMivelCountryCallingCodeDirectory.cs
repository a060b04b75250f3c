namespace LudoMivel.Game;

/// <summary>The prefix in front of a phone number.</summary>
public static class LudoMivelCountryCallingCodeDirectory
{
    /// <summary>Here a leading 0 belongs to the number. Elsewhere it is only dialled within the country.</summary>
    static readonly string[] KeepingZero = ["BJ", "CG", "CI", "IT", "SM", "VA"];

    /// <summary>"+220" for "GM"; empty for what is no country.</summary>
    public static string Resolve(string? iso2) => Countries.Find(iso2?.Trim().ToUpperInvariant() ?? "")?.Dial ?? "";

    public static bool Has(string? iso2) => Resolve(iso2) != "";

    /// <summary>What follows the calling code of a number that was typed as it is dialled at home.</summary>
    public static string AfterCode(string iso2, string digits) =>
        digits is ['0', _, ..] && !KeepingZero.Contains(iso2) ? digits[1..] : digits;
}
