using System.Globalization;
using static System.Globalization.CultureInfo;
using static LudoMivel.Game.HistoryFilter;

namespace LudoMivel.Game;

/// <summary>When an item happened, by the device's calendar; one without a date has none here.</summary>
public static class ActivityDates
{
    static readonly string[] Labels = ["completed", "played", "settled", "requested", "created", "date", "time"];

    static DateTime Today => App.Clock.LocalNow.Date;

    /// <param name="raw">The last text that was tried.</param>
    public static DateTime? ParseRecordDate(LudoMivelAAAHistoryDetailRecord record, out string raw)
    {
        raw = "";
        foreach (var (_, value) in Labels.SelectMany(word => record.Meta.Where(row => row.Label.HoldsAny(word))))
            if ((Parse(raw = value, InvariantCulture) ?? Parse(value, CurrentCulture)) is { } date) return date;
        return null;
    }

    public static string FormatDateText(DateTime? date, string raw) => date is not { } time ? raw.Or("Recent")
        : $"{NearDay(time) ?? time.ToString("dd MMM", InvariantCulture)} · {time.ToString("HH:mm", InvariantCulture)}";

    public static string FormatDateGroup(DateTime? date) => date is not { } time ? "Recent"
        : NearDay(time) ?? (MatchesDate(time, DateFilter.Week) ? "This Week"
            : MatchesDate(time, DateFilter.Month) ? "Earlier This Month"
            : Month(time));

    public static string Month(DateTime time) => time.ToString("MMMM yyyy", InvariantCulture);

    public static bool MatchesDate(DateTime? date, DateFilter filter) => date is not { } time || filter switch
    {
        DateFilter.Today => time.Date == Today,
        DateFilter.Week => time >= Today.AddDays(-7),
        DateFilter.Month => (time.Year, time.Month) == (Today.Year, Today.Month),
        _ => true,
    };

    static string? NearDay(DateTime time) =>
        (Today - time.Date).Days switch { 0 => "Today", 1 => "Yesterday", _ => null };

    static DateTime? Parse(string text, CultureInfo culture) =>
        !DateTime.TryParse(text, culture, DateTimeStyles.AdjustToUniversal, out var time) ? null
        : time.Kind == DateTimeKind.Utc ? App.Clock.Local(time)
        : time;
}
