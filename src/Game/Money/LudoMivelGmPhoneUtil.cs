namespace LudoMivel.Game;

/// <summary>A Gambian mobile-money number, however it was typed.</summary>
public static class LudoMivelGmPhoneUtil
{
    public const int GmLocalDigits = 7;

    const string CountryCode = "220";

    /// <summary>The seven local digits; empty for a number that is not valid.</summary>
    public static string NormalizeGmMobileMoneyNumber(string? raw, out bool valid)
    {
        var digits = string.Concat((raw ?? "").Where(char.IsAsciiDigit));
        if (digits.Length > GmLocalDigits && digits.StartsWith(CountryCode, StringComparison.Ordinal))
            digits = digits[CountryCode.Length..];
        return (valid = digits.Length == GmLocalDigits) ? digits : "";
    }

    public static bool TryNormalizeGmMobileMoneyNumber(string? raw, out string normalized)
    {
        normalized = NormalizeGmMobileMoneyNumber(raw, out var valid);
        return valid;
    }
}
