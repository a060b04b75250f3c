/*
 * Turns a wallet reply into the card's total and breakdown lines, with the currency symbol worked
 * out by Symbol and each unknown amount shown as a dash.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The two lines of the reference home's wallet card.</summary>
public readonly record struct WalletCardTexts(string Total, string Breakdown)
{
    const string Unknown = "—";

    public static WalletCardTexts SignedOut(bool french) => new(french ? "Connexion" : "Sign in", "");

    public static WalletCardTexts Of(string? reply, bool french)
    {
        var wallet = WalletReply.Read(reply) ?? new();
        if (wallet.IsRefused) return new(Unknown, french ? "Solde indisponible" : "Balance unavailable");
        var symbol = Symbol(wallet);
        var (playWord, withdrawableWord) = french ? ("Jeu", "Retirable") : ("Play", "Withdrawable");
        return new(Money(wallet.Total ?? wallet.Sum),
            $"{playWord} {Money(wallet.Play)}   ·   {withdrawableWord} {Money(wallet.Withdrawable)}");

        string Money(decimal? amount)
        {
            // Always two decimals with invariant separators, so 1234.5 becomes 1,234.50 after the
            // symbol; French then reworks the finished text.
            var text = amount is { } known ? $"{symbol} {known.ToString("N2", CultureInfo.InvariantCulture)}" : Unknown;
            return french ? LudoMivelFrenchText.Figures(text) : text;
        }
    }

    static string Symbol(WalletReply wallet)
    {
        // The reply's currency wins, then that of the player's country, then USD. With no symbol
        // to be found, the code itself is shown.
        var code = wallet.Currency.Or(KnownMarkets.Find(LudoMivelSession.CountryCode)?.Currency ?? "USD");
        return wallet.CurrencySymbol.Or(KnownMarkets.Paying(code)?.Home ?? code);
    }
}
