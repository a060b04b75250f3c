using System.Globalization;
using System.Text.RegularExpressions;
using static LudoMivel.Game.CupTexts;

namespace LudoMivel.Game;

/// <summary>How the binders write scores, ranks and times, and read an amount back out of a label.</summary>
public static partial class ContestFormats
{
    const int LongestTitle = 24;

    public static string FormatScore(string? text) =>
        text.IsBlank() || text == "-" ? Missing
        : long.TryParse(text, CultureInfo.InvariantCulture, out var score) ? RunFigures.Grouped(score)
        : text!;

    public static string BestScore(LocalCupEventDto contest) =>
        contest.best_score < 1 ? Missing : Count(contest.best_score);

    /// <summary>The rank in the player's country comes first; empty without any.</summary>
    public static string FormatBackendRank(LocalCupEventDto contest) =>
        RankLabel(contest) is not "" and var label ? NormalizeRankLabel(label) : Rank(contest) ?? "";

    public static string NormalizeRankLabel(string? label) => label.Or("") switch
    {
        "" or "-" or Missing => "",
        var text => text.All(char.IsAsciiDigit) ? "#" + text : text,
    };

    public static string ShortTitle(string title) =>
        title.Length > LongestTitle ? title[..LongestTitle].TrimEnd() + "..." : title;

    public static string FormatRemaining(TimeSpan left) => left switch
    {
        { Days: > 0 } => $"{left.Days}d {left.Hours}h",
        { Hours: > 0 } => $"{left.Hours}h {left.Minutes}m",
        { Minutes: > 0 } => $"{left.Minutes}m {left.Seconds}s",
        _ => $"{Math.Max(left.Seconds, 0)}s",
    };

    public static string Schedule(LocalCupEventDto contest, bool startFirst)
    {
        string?[] times = startFirst ? [contest.starts_at, contest.ends_at] : [contest.ends_at, contest.starts_at];
        return Stamp(Array.Find(times, time => Parse(time) is not null), "MMM d · h:mm tt",
            "Schedule loads from server");
    }

    /// <summary>The first number in a text: 1250.50 out of "D 1,250.50".</summary>
    public static decimal? DisplayedAmount(string? text) =>
        decimal.TryParse(Amount().Match(text ?? "").Value.Replace(",", ""), CultureInfo.InvariantCulture, out var read)
            ? read
            : null;

    [GeneratedRegex(@"-?\d[\d,]*(?:\.\d+)?")]
    private static partial Regex Amount();
}
