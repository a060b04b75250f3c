namespace LudoMivel.Game;

/// <summary>One notification, be it from the list, a banner or the system's tray.</summary>
public sealed class LudoMivelAAANotificationItem
{
    public long id;
    public string? title, subtitle, detail_message, time_label, created_at, icon;
    public string? action_type, action, type, category, target_panel, deep_link, action_label;
    public bool is_read;
    public NotificationActionPayload? action_payload;
}
