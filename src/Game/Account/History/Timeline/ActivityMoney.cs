using System.Globalization;

namespace LudoMivel.Game;

/// <summary>An amount that was read back from how it is shown.</summary>
public readonly record struct ActivityMoney(decimal Amount, string Prefix)
{
    const string Dalasi = "D ";

    static readonly WordRules<string> Prefixes =
        new(("L$", "L$"), ("$", "$"), ("₦", "₦"), ("₵", "₵"), ("GHS", "GHS "), ("CFA", "CFA "));

    /// <summary>None for a score, a rank or coins.</summary>
    public static ActivityMoney? TryParseMoney(string? value)
    {
        var text = value.Or("");
        var prefix = Prefixes.Of(text, "");
        var isMoney = prefix != "" || text.HoldsAny(Dalasi) || text is ['D' or 'd' or '+' or '-' or '−', ..];
        var digits = string.Concat(text.Where(c => char.IsAsciiDigit(c) || c == '.'));
        return isMoney && !text.HoldsAny("score", "coin", "mvc")
            && HistoryFormats.TryParseGameMoney(digits, out var amount)
            ? new(text[0] is '-' or '−' ? -amount : amount, prefix == "" ? Dalasi : prefix)
            : null;
    }

    public string FormatSignedMoney() => (Amount > 0 ? "+" : Amount < 0 ? "−" : "") + Prefix
        + Math.Abs(Amount).ToString("N2", CultureInfo.InvariantCulture);
}
