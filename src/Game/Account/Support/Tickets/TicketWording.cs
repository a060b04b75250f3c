/*
 * Turns raw backend values into display text by fixed tables and fallbacks, so that an unknown or
 * missing value still yields something readable. Status is the base for IsResolved, which decides
 * whether a ticket can be answered. The date methods share Local, which converts to the player's
 * local time.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>The words in which a player is shown the backend's values.</summary>
public static partial class TicketWording
{
    /// <summary>
    /// Spaces count as underscores, so "in review" and "in_review" both give "IN REVIEW". An
    /// unknown status reads "OPEN" and therefore leaves replies possible.
    /// </summary>
    public static string Status(string? status) => status.Word().Replace(' ', '_') switch
    {
        "pending_admin" or "in_review" => "IN REVIEW",
        "pending_player" or "awaiting_reply" => "AWAITING REPLY",
        "resolved" => "RESOLVED",
        "closed" => "CLOSED",
        "loading" => "LOADING",
        _ => "OPEN",
    };

    public static bool IsResolved(string? status) => Status(status) is "RESOLVED" or "CLOSED";

    public static string Category(string? category) => category.Or("SUPPORT").Replace('_', ' ').ToUpperInvariant();

    public static string Sender(string? sender) => sender.Word() switch
    {
        "player" or "user" or "customer" or "client" or "member" => "YOU",
        "ai" or "bot" or "mivelbot" => "MIVELBOT",
        "system" => "SYSTEM",
        _ => "LUDOMIVEL SUPPORT",
    };

    public static string Reference(string? reference, int ticketId) => reference.Or($"TICKET #{ticketId}");

    public static string Subject(string? subject) =>
        LudoMivelSupportTextSanitizerV2.Clean(subject).Or("Support Ticket");

    public static string Date(string stamp) => Local(stamp, "dd MMM yyyy");

    public static string Time(string stamp) => Local(stamp, "dd MMM  •  HH:mm");

    /// <summary>MivelBot's, where a moment stands in the midst of a sentence.</summary>
    public static string Answer(string? text) => Moment().Replace(text ?? "", moment => Date(moment.Value));

    /// <summary>
    /// Finds only stamps with whole seconds and a closing Z; one with fractions of a second stays
    /// as written.
    /// </summary>
    [GeneratedRegex(@"\b\d{4}-\d\d-\d\dT\d\d:\d\d:\d\dZ")]
    private static partial Regex Moment();

    /// <summary>
    /// A stamp without an offset is read as UTC. Text that is no date comes back trimmed, so an
    /// empty stamp stays empty, and the ticket page then leaves out "Created".
    /// </summary>
    static string Local(string stamp, string form) =>
        DateTimeOffset.TryParse(stamp, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var at)
            ? App.Clock.Local(at.UtcDateTime).ToString(form, CultureInfo.InvariantCulture)
            : stamp.Trim();
}
