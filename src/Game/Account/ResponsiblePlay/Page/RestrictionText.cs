using System.Globalization;

namespace LudoMivel.Game;

/// <summary>The line that tells whether a break is running, and until when.</summary>
public static class RestrictionText
{
    public static string FormatRestrictionStatus(
        ResponsiblePlaySettings settings, ResponsiblePlayRestriction restriction)
    {
        if (Coming(settings.SelfExcludedUntil) is { } end) return "Self-exclusion active until " + end;
        if (Coming(settings.CoolOffUntil) is { } pause) return "Cool-off active until " + pause;
        var kind = settings.SelfExclusionType.SameAs("self_exclusion") ? "Self-exclusion" : "Cool-off";
        if (restriction.Blocked && Coming(restriction.BlockedUntil) is { } until) return $"{kind} active until {until}";
        return restriction.Blocked && TryParseUntil(restriction.BlockedUntil) is null
            ? "A Responsible Play limit is active."
            : "No restriction active";
    }

    static string? Coming(string moment) =>
        TryParseUntil(moment) is { } at && at.UtcDateTime > App.Clock.UtcNow ? FormatUntil(at) : null;

    static DateTimeOffset? TryParseUntil(string text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var at)
        || DateTimeOffset.TryParse(text, out at) ? at : null;

    /// <summary>In English whatever the machine speaks: the label puts it into the player's language.</summary>
    static string FormatUntil(DateTimeOffset at) =>
        App.Clock.Local(at.UtcDateTime).ToString("MMM d, yyyy h:mm tt", CultureInfo.InvariantCulture);
}
