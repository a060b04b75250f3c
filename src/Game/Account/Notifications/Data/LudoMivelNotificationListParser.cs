/*
 * Reads the reply to a notification list request into records and an unread count.
 * TryParseListResponse tries the text as a bare array first, then as an envelope, which Accept
 * searches at the top level and inside data, result and payload. Since data may itself be the
 * array, the same text is also read as an ArrayEnvelope and that list serves as the last resort.
 */
using System.Diagnostics.CodeAnalysis;

namespace LudoMivel.Game;

/// <summary>Finds the list in a reply, wherever the backend has put it.</summary>
public static class LudoMivelNotificationListParser
{
    /// <summary>A list counts whatever "success" says; a success without one is an empty list.</summary>
    public static bool TryParseListResponse(string? body, [NotNullWhen(true)] out NotificationListParseResult? result)
    {
        result = null;
        if (body.IsBlank()) return false;
        // A bare array has no room for a count, so its unread count is 0.
        if (Json.Read<NotificationRecordDto?[]>(body) is { } bare) result = new(0, bare);
        else if (Json.Read<Envelope>(body) is { } reply) result = Accept(reply, Json.Read<ArrayEnvelope>(body)?.data);
        else Log.Warning("[NotificationsPanel] List parse failed: the reply is not JSON.");
        return result is not null;
    }

    static NotificationListParseResult? Accept(Envelope reply, NotificationRecordDto?[]? dataArray)
    {
        var places = new[] { reply, reply.data, reply.result, reply.payload }.OfType<Lists>().ToList();
        // The name "notifications" wins at any place over the looser names: with items at the top
        // and notifications in data, the list in data is taken.
        var holder = places.Find(place => place.notifications is not null)
            ?? places.Find(place => (place.items ?? place.records ?? place.rows) is not null);
        var list = holder?.notifications ?? holder?.items ?? holder?.records ?? holder?.rows ?? dataArray;
        if (list is null && !places.Exists(place => place.success)) return null;
        // Without a holder, the first nested object present is asked. A count of 0 or none yields
        // to the top level's: 0 in data and 3 outside gives 3.
        var own = (holder ?? places.ElementAtOrDefault(1))?.unread_count;
        return new(own > 0 ? own.Value : reply.unread_count, list ?? []);
    }

    public sealed record NotificationListParseResult(int UnreadCount, NotificationRecordDto?[] Notifications);

    class Lists
    {
        public bool success;
        public int unread_count;
        public NotificationRecordDto?[]? notifications, items, records, rows;
    }

    sealed class Envelope : Lists
    {
        public Lists? data, result, payload;
    }

    sealed class ArrayEnvelope
    {
        public NotificationRecordDto?[]? data;
    }
}
