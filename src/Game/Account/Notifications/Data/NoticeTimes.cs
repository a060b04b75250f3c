/*
 * Reads time stamps and words their age for a notice. ParseCreatedOffset answers null for text it
 * can't read, and each method built on it handles that its own way: Local passes the null on,
 * FormatRelativeTime shows the raw text and IsToday goes by the item's label.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The backend's time stamp, which is UTC unless it says otherwise, as the player's own time.</summary>
public static class NoticeTimes
{
    public static DateTimeOffset? ParseCreatedOffset(string? raw) => DateTimeOffset.TryParse(raw,
        CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AllowWhiteSpaces, out var at)
        ? at
        : null;

    public static DateTime? Local(string? raw) =>
        ParseCreatedOffset(raw) is { } at ? App.Clock.Local(at.UtcDateTime) : null;

    /// <summary>
    /// Ages are cut, not rounded: 119 minutes is "1h". A stamp ahead of the clock has a negative
    /// age and so reads "Now".
    /// </summary>
    public static string FormatRelativeTime(string? createdAt) =>
        (App.Clock.UtcNow - ParseCreatedOffset(createdAt)?.UtcDateTime) switch
        {
            null => createdAt.Or(""),
            { TotalMinutes: < 1 } => "Now",
            { TotalHours: < 1 } age => $"{age.Minutes}m",
            { TotalDays: < 1 } age => $"{age.Hours}h",
            { TotalDays: < 7 } age => $"{age.Days}d",
            _ => Local(createdAt)!.Value.ToString("MMM d", CultureInfo.InvariantCulture),
        };

    public static bool IsToday(LudoMivelAAANotificationItem item) => Local(item.created_at) is { } at
        ? at.Date == App.Clock.LocalNow.Date
        : item.time_label.Word() is "now" or [.., 'm' or 'h'];
}
