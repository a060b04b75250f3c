/*
 * Turns a push message into what the banner shows, and into the item that is routed when the
 * banner is tapped. The constructor copies the message's data and settles the id and both texts
 * once; the other properties look their keys up at each call, and the first key that is not blank
 * wins. A missing value reads as empty text or as id 0, so callers compare with those and not with
 * null.
 */
namespace LudoMivel.Game;

/// <summary>What a banner shows and where it leads. The keys of its data match in any letter case.</summary>
public sealed class ForegroundNotificationPayload
{
    static readonly string[] InboxNames =
        ["notifications", "notification", "notificationspanel", "inbox", "notificationinbox"];

    readonly Dictionary<string, string> data = new(StringComparer.OrdinalIgnoreCase);

    public ForegroundNotificationPayload(PushMessage message)
    {
        // Set by index, since Add would throw when two keys differ only in letter case; the later
        // one wins.
        foreach (var (key, value) in message.Data) data[key] = value;
        MessageId = message.Id.Or("");
        Title = message.Title.Or(data.Text("title").Or("LudoMivel"));
        Body = message.Body.Or(data.Text("body", "message").Or("You have a new notification."));
    }

    public string MessageId { get; }
    public string Title { get; }
    public string Body { get; }
    public string NotificationId => data.Text("notification_id", "id");
    public string TypeKey => data.Text("type_key", "type", "category");
    public string Action => data.Text("action", "action_type");
    public string Target => data.Text("target", "target_panel");
    public string Route => data.Text("route");
    public string Panel => data.Text("panel", "target_panel");
    public string ActionLabel => data.Text("action_label");

    /// <summary>
    /// The prefixes keep the three kinds apart: notification 7 gives id:7, while a message whose
    /// own id is 7 gives msg:7.
    /// </summary>
    public string DeduplicationKey =>
        NotificationId != "" ? $"id:{NotificationId}" : MessageId != "" ? $"msg:{MessageId}" : $"copy:{Title}|{Body}";

    public bool NamesInbox => Array.Exists([Action, Target, Panel, Route],
        name => InboxNames.Contains(name.Word().Replace("_", "").Replace("-", "")));

    public LudoMivelAAANotificationItem ToItem() => new()
    {
        id = data.Id("notification_id", "id"),
        title = Title,
        subtitle = Body,
        detail_message = Body,
        type = TypeKey,
        category = TypeKey,
        action_type = Action.Or(Route),
        action = Action.Or(Route),
        target_panel = Panel.Or(Target),
        deep_link = data.Text("deep_link", "deeplink", "url"),
        action_label = ActionLabel,
        action_payload = data.Payload(),
    };
}
