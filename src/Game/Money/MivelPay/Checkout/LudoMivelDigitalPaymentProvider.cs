/*
 * Picks the checkout provider from the session's country and gives its label for display.
 */
namespace LudoMivel.Game;

/// <summary>Whose checkout a market uses.</summary>
public static class LudoMivelDigitalPaymentProvider
{
    public const string ModemPay = "modempay", Paystack = "paystack";

    /// <summary>
    /// Every country but GM gets Paystack, and so does a session without a country.
    /// </summary>
    public static string ResolveForSessionCountry() => LudoMivelSession.CountryCode.SameAs("GM") ? ModemPay : Paystack;

    public static string FormatLabel(string? provider) => provider.SameAs(Paystack) ? "Paystack" : "ModemPay";
}
