using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// Dates that name their month: "05 Mar", "Mar 5", "5 Mar, 14:07", "05 Mar 2026 14:07", "Mar 5, 2026 2:07 PM",
/// "March 2026".
/// </summary>
public static partial class FrenchDates
{
    static readonly DateTimeFormatInfo English = CultureInfo.InvariantCulture.DateTimeFormat;

    static readonly CultureInfo French = CultureInfo.GetCultureInfo("fr");

    static readonly string[]
        Months = "janvier février mars avril mai juin juillet août septembre octobre novembre décembre".Split(' '),
        Short = "janv. févr. mars avr. mai juin juil. août sept. oct. nov. déc.".Split(' ');

    /// <summary>None for any other text.</summary>
    public static string? Of(string text)
    {
        if (DateTime.TryParseExact(text, "MMM d, yyyy h:mm tt", English, DateTimeStyles.None, out var moment))
            text = moment.ToString("d MMM yyyy HH:mm", English);
        if (Date().Match(text) is not { Success: true, Groups: var parts }) return null;
        var name = parts["month"].Value;
        var month = Array.FindIndex(English.MonthNames, name.SameAs) is >= 0 and var whole ? Months[whole]
            : Array.FindIndex(English.AbbreviatedMonthNames, name.SameAs) is >= 0 and var cut ? Short[cut]
            : null;
        if (month is null) return null;
        if (char.IsUpper(name[1])) month = month.ToUpperInvariant();
        var time = parts["time"].Success ? $" à {parts["time"]}" : "";
        return $"{Day(parts["day"].Value.TrimStart('0'))} {month}{parts["rest"]}{time}".Trim();
    }

    /// <summary>By a French pattern; the first of a month is its "1er".</summary>
    public static string Write(DateTime time, string pattern) =>
        time.ToString(time.Day == 1 ? FirstDay().Replace(pattern, "d'er'") : pattern, French);

    static string Day(string day) => day == "1" ? "1er" : day;

    [GeneratedRegex(@"(?<!d)d(?!d)")]
    private static partial Regex FirstDay();

    [GeneratedRegex(@"^((?<day>\d\d?) (?<month>[A-Za-z]{3})"
        + @"((?<rest> \d{4})( (?<time>\d\d:\d\d))?|(?<rest>, \d\d:\d\d))?"
        + @"|(?<month>[A-Za-z]{3}) (?<day>\d\d?)|(?<month>[A-Za-z]{3,9})(?<rest> \d{4}))$")]
    private static partial Regex Date();
}
