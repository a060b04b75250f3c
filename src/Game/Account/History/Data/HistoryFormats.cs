/*
 * Turns raw reply strings into display text, always in the invariant culture so that the device's
 * language does not change how numbers are read or written. Times go through Utc and are then
 * shown as an age or in the player's local time. Amounts go through TryParseGameMoney, and
 * FormatGameNetAmount works out a net result where the backend sent none before handing it to
 * FormatGameMoneyValue.
 */
using System.Globalization;
using static System.Globalization.CultureInfo;
using static LudoMivel.Game.Words;

namespace LudoMivel.Game;

/// <summary>The backend's times and amounts as the history shows them. What cannot be read stays as it came.</summary>
public static class HistoryFormats
{
    public const string EmDash = "—";

    /// <summary>
    /// The arms run from the shortest age up, so each part is already below its limit: 90 minutes
    /// fails the second arm and gives "1h ago". A time in the future has a negative age and reads
    /// "Now".
    /// </summary>
    public static string FormatRelativeTime(string? createdAt) => Utc(createdAt) is not { } time ? createdAt.Or("")
        : (App.Clock.UtcNow - time) switch
        {
            { TotalMinutes: < 1 } => "Now",
            { TotalMinutes: < 60 } age => $"{age.Minutes}m ago",
            { TotalHours: < 24 } age => $"{age.Hours}h ago",
            { TotalDays: < 7 } age => $"{age.Days}d ago",
            _ => App.Clock.Local(time).ToString("MMM d", InvariantCulture),
        };

    public static string FormatDetailDateTime(string? raw) =>
        Utc(raw) is { } time ? App.Clock.Local(time).ToString("dd MMM yyyy HH:mm", InvariantCulture) : raw.Or("");

    public static string BuildGameSubtitle(GameHistoryItem item)
    {
        var when = FormatRelativeTime(FirstNonEmpty(
            item.timestamp, item.played_at, item.playedAt, item.created_at, item.createdAt, item.ended_at,
            item.endedAt));
        var info = FirstNonEmpty(item.opponent, item.duration, item.duration_label, item.points,
            item.score > 0 ? $"Score {item.score}" : "");
        return when != "" && info != "" ? $"{when} · {info}" : FirstNonEmpty(when, info, EmDash);
    }

    /// <summary>
    /// Grouping commas and a sign are accepted but a currency symbol is not, so "$500" fails and
    /// the formatter shows it as it came.
    /// </summary>
    public static bool TryParseGameMoney(string? value, out decimal amount) =>
        decimal.TryParse(value, NumberStyles.Number, InvariantCulture, out amount);

    public static string FormatGameMoneyValue(string? raw, string? currencyCode, bool signed)
    {
        if (raw.IsBlank()) return EmDash;
        if (!TryParseGameMoney(raw, out var amount)) return raw!;
        // The sign stands before the symbol, and zero has none. With signed false a negative
        // amount loses its minus: "-5" is written as 5.00 after the symbol.
        return (!signed || amount == 0 ? "" : amount > 0 ? "+" : "-") + Symbol(currencyCode)
            + Math.Abs(amount).ToString("0.00", InvariantCulture);
    }

    public static string FormatGameNetAmount(GameHistoryItem item)
    {
        var net = FirstNonEmpty(item.net_amount, item.netAmount, item.net);
        // The single | is needed: all three parses must run to fill their variables, and a failed
        // one leaves 0. A fee of "100" and a prize of "180" without a refund give 80, shown with a
        // plus. If none can be read, net stays empty and becomes a dash.
        if (net == "" && TryParseGameMoney(FirstNonEmpty(item.entry_fee, item.entryFee), out var fee)
            | TryParseGameMoney(FirstNonEmpty(item.prize_amount, item.prizeAmount, item.prize), out var prize)
            | TryParseGameMoney(FirstNonEmpty(item.refund_amount, item.refundAmount), out var refund))
            net = (prize + refund - fee).ToString(InvariantCulture);
        return FormatGameMoneyValue(net, item.Currency, signed: true);
    }

    /// <summary>
    /// Reads an amount back from display text by keeping digits, dots and minus signs, with the
    /// typographic minus made plain first: "−$1,250.50" becomes -1250.50. Text that still cannot be
    /// read counts as 0.
    /// </summary>
    public static decimal ParseMoney(string? raw) => TryParseGameMoney(
        string.Concat(raw.Or("").Replace('−', '-').Where(c => char.IsAsciiDigit(c) || c is '.' or '-')), out var amount)
        ? amount
        : 0;

    public static string FormatMoney(decimal value, string symbol = "N") =>
        symbol + value.ToString("N0", InvariantCulture);

    /// <summary>Without a currency, that of the player's market.</summary>
    public static string Symbol(string? currencyCode)
    {
        var code = currencyCode.Or("").ToUpperInvariant();
        var symbol = LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol(code);
        // A code without a known symbol stands in for it with a space, so "xyz" gives "XYZ 12.50".
        return !symbol.IsBlank() || code == "" ? symbol : code + " ";
    }

    /// <summary>
    /// A time without an offset is taken as UTC, and one with an offset is converted, so +01:00
    /// moves it back an hour.
    /// </summary>
    static DateTime? Utc(string? text) => DateTime.TryParse(text, InvariantCulture,
        DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time) ? time : null;
}
