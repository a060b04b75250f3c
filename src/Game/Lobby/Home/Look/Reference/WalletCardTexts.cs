using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>The two lines of the reference home's wallet card.</summary>
public readonly record struct WalletCardTexts(string Total, string Breakdown)
{
    const string Unknown = "—";

    public static WalletCardTexts SignedOut(bool french) => new(french ? "Connexion" : "Sign in", "");

    public static WalletCardTexts Of(string? reply, bool french)
    {
        if (JsonScan.Flag(reply, "success") == false)
            return new(Unknown, french ? "Solde indisponible" : "Balance unavailable");
        var (play, withdrawable) = (Number(reply, "play_balance"), Number(reply, "withdrawable_balance"));
        var total = Number(reply, "total_cash_balance") ?? Number(reply, "total_cash") ?? play + withdrawable;
        var symbol = Symbol(reply);
        var (playWord, withdrawableWord) = french ? ("Jeu", "Retirable") : ("Play", "Withdrawable");
        return new(Money(total), $"{playWord} {Money(play)}   ·   {withdrawableWord} {Money(withdrawable)}");

        string Money(decimal? amount) =>
            amount is { } known ? $"{symbol} {known.ToString("N2", CultureInfo.InvariantCulture)}" : Unknown;
    }

    static string Symbol(string? reply)
    {
        var code = JsonScan.Quoted(reply, "currency_code")
            .Or(KnownMarkets.Find(LudoMivelSession.CountryCode)?.Currency ?? "USD");
        return JsonScan.Quoted(reply, "currency_symbol").Or(KnownMarkets.Paying(code)?.Home ?? code);
    }

    static decimal? Number(string? reply, string key) => decimal.TryParse(
        Regex.Match(reply ?? "", $"\"{key}\"\\s*:\\s*\"?(-?[0-9]+(?:\\.[0-9]+)?)").Groups[1].Value,
        CultureInfo.InvariantCulture, out var number) ? number : null;
}
