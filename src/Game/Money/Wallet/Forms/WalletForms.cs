using System.Globalization;

namespace LudoMivel.Game;

/// <summary>How the wallet's forms read and write money.</summary>
public static class WalletForms
{
    static readonly string[] Signs = [",", "GMD", "NGN", "D", "₦"];

    /// <summary>Whole units out of a text that was shown. What a player typed is read strictly instead.</summary>
    public static int ParseAmount(string? text) => decimal.TryParse(
        Signs.Aggregate(text ?? "", (rest, sign) => rest.Replace(sign, "")),
        NumberStyles.Float & ~NumberStyles.AllowExponent, CultureInfo.InvariantCulture, out var value)
        ? (int)Math.Clamp(value, 0, int.MaxValue)
        : 0;

    public static string MoneyTight(decimal amount) => CurrencyPrefix(spaced: false) + Whole(amount);

    public static string Money(decimal amount) => CurrencyPrefix(spaced: true) + Whole(amount);

    public static string CurrencyPrefix(bool spaced) =>
        ResolveSessionCurrencyCode() is not "GMD" and var code ? code + " " : spaced ? "D " : "D";

    /// <summary>An estimate, until the backend has quoted.</summary>
    public static decimal WithdrawFee(decimal amount) => Math.Max(5, Math.Round(amount * 0.015m));

    public static string ResolveSessionCurrencyCode()
    {
        LudoMivelSession.SyncFromCanonicalLogin();
        return LudoMivelRuntimeFallbackResolver.CurrencyCodeForCountry(LudoMivelSession.CountryCode.Or("GM")).Or("USD");
    }

    public static string FormatQuotedMoney(string? currencyCode, decimal amount) =>
        KnownMarkets.Prefix(currencyCode.Or(ResolveSessionCurrencyCode()), market => market.Quote)
        + amount.ToString("N2", CultureInfo.InvariantCulture);

    static string Whole(decimal amount) => amount.ToString("N0", CultureInfo.InvariantCulture);
}
