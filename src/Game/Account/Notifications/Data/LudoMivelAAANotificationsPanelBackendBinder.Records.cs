namespace LudoMivel.Game;

// From the backend's records to items.
public sealed partial class LudoMivelAAANotificationsPanelBackendBinder
{
    public const string CardPrefix = "NotificationsNotice_";

    static readonly (string Icon, string[] Words)[] Icons =
    [
        ("!", ["duel", "match"]), ("+", ["reward", "bonus"]), ("$", ["wallet", "deposit", "withdraw"]),
        ("G", ["combat", "tournament"]), ("?", ["support", "ticket"]), ("C", ["shop", "offer", "coin"]),
    ];

    public static string BuildCardName(long id) => FormattableString.Invariant($"{CardPrefix}{id}");

    public static LudoMivelAAANotificationItem CreateItem(NotificationRecordDto? record)
    {
        if (record is null) return new();
        var item = new LudoMivelAAANotificationItem
        {
            id = record.id,
            title = record.title.Or("Notification"),
            subtitle = BuildSubtitle(record),
            detail_message = record.message.Or(BuildSubtitle(record)),
            time_label = NoticeTimes.FormatRelativeTime(record.created_at),
            created_at = record.created_at ?? "",
            icon = ResolveIcon(record),
            action_type = record.action_type ?? "",
            action = record.action_type ?? "",
            type = record.type ?? "",
            category = record.category ?? "",
            target_panel = record.target_panel ?? "",
            deep_link = record.deep_link ?? "",
            is_read = record.is_read != 0,
            action_payload = BuildPayload(record),
        };
        item.action_label = record.action_label.Or(LudoMivelNotificationActionRouter.ResolveActionLabel(item));
        return item;
    }

    static NotificationActionPayload BuildPayload(NotificationRecordDto record)
    {
        var payload = record.payload ?? new();
        if (payload.offer_id < 1 && record.related_type.SameAs("offer")
            && long.TryParse(record.related_id, out var offer) && offer > 0) payload.offer_id = offer;
        LudoMivelNotificationMetadataUtil.MergeMetadata(record.metadata, payload);
        return payload;
    }

    static string BuildSubtitle(NotificationRecordDto record)
    {
        if (record.message.IsBlank()) return record.category.Or("Tap to view details.");
        var line = record.message!.Trim().Split('\n')[0].TrimEnd();
        return line.Length > 72 ? line[..(char.IsHighSurrogate(line[68]) ? 68 : 69)] + "..." : line;
    }

    static string ResolveIcon(NotificationRecordDto record) =>
        Array.Find(Icons, rule => (record.type ?? record.category).Word().HoldsAny(rule.Words)).Icon ?? "•";

    static IEnumerable<NotificationRecordDto> NewestFirst(IEnumerable<NotificationRecordDto?> records) =>
        records.OfType<NotificationRecordDto>()
            .OrderByDescending(record => NoticeTimes.ParseCreatedOffset(record.created_at))
            .ThenByDescending(record => record.id);
}
