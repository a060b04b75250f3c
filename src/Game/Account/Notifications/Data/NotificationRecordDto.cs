namespace LudoMivel.Game;

/// <summary>One notification as the backend lists it.</summary>
public sealed class NotificationRecordDto
{
    public long id;
    public int is_read;
    public string? title, message, type, category, created_at, action_type, action_label, target_panel, deep_link;
    public NotificationActionPayload? payload;

    /// <summary>The text of a JSON object.</summary>
    public string? metadata;

    public string? related_type, related_id;
}
