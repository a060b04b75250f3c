/*
 * Words fees and durations for the paid modes and brings percentages to a scale of 0 to 100. The
 * methods keep no state and work on their arguments and the subtitle table alone.
 */
using System.Globalization;

namespace LudoMivel.Game;

// How every paid mode reads percentages and words its entries.
public static partial class LudoMivelAAAGameModeEntryConfigLoader
{
    /// <summary>
    /// Rows must rise by UpTo, since the first one that reaches the fee is taken: 250 is "Classic",
    /// 251 is "High energy" or "High prize". The last row catches every other fee.
    /// </summary>
    static readonly (int UpTo, string Duel, string Arena)[] Subtitles =
    [
        (100, "Fast starter duel", "Quick 4-player Arena"),
        (250, "Classic duel", "Classic Arena"),
        (500, "High energy duel", "High prize Arena"),
        (1000, "Competitive duel", "Competitive Arena"),
        (2500, "Serious duel", "Serious Arena"),
        (int.MaxValue, "Elite duel", "Elite Arena"),
    ];

    public static string SubtitleForMode(string? mode, int entryFee)
    {
        var row = Array.Find(Subtitles, row => entryFee <= row.UpTo);
        return mode.Word() == "arena" ? row.Arena : row.Duel;
    }

    /// <summary>
    /// Keeps one decimal, so 90 seconds read "1.5 mins".
    /// </summary>
    public static string FormatMatchDuration(int seconds) => seconds switch
    {
        < 1 => "—",
        < 60 => $"{seconds} seconds",
        _ => $"{(seconds / 60f).ToString("0.#", CultureInfo.InvariantCulture)} mins",
    };

    /// <summary>
    /// Counts full minutes only, so 90 seconds read "1 minute".
    /// </summary>
    public static string FormatMatchDurationLong(int seconds) =>
        seconds < 60 ? FormatTurnDuration(seconds) : Counted(seconds / 60, "minute");

    public static string FormatTurnDuration(int seconds) => seconds < 1 ? "—" : Counted(seconds, "second");

    public static float NormalizePrizeSharePercent(float value) => Percent(value, most: 100);

    public static float NormalizePlatformFeePercent(float value) => Percent(value, most: 95);

    /// <summary>Makes any split of first and second place add up to 100.</summary>
    public static void NormalizePrizeSharePair(ref float first, ref float second, float fallbackFirst,
        float fallbackSecond)
    {
        (first, second) = (NormalizePrizeSharePercent(first), NormalizePrizeSharePercent(second)) switch
        {
            (0, 0) => (NormalizePrizeSharePercent(fallbackFirst), NormalizePrizeSharePercent(fallbackSecond)),
            (var one, 0) => (one, 100 - one),
            (0, var two) => (100 - two, two),
            var both => both,
        };
        // A sum within 0.05 of 100 is left alone as rounding noise. Shares of 60 and 30 are scaled
        // to about 66.7 and 33.3, and a sum of 0 is skipped to avoid dividing by it.
        var sum = first + second;
        if (sum is > 0 and (< 99.95f or > 100.05f)) (first, second) = (first / sum * 100, second / sum * 100);
    }

    /// <summary>A value up to 1 is a fraction, so a value may pass here only once.</summary>
    static float Percent(float value, float most) => Math.Clamp(value <= 1 ? value * 100 : value, 0, most);

    static string Counted(int number, string unit) => number == 1 ? $"1 {unit}" : $"{number} {unit}s";
}
