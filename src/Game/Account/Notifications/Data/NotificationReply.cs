namespace LudoMivel.Game;

/// <summary>The backend's answer to a change, or to the question how many are unread.</summary>
sealed class NotificationReply
{
    public bool success;
    public int? unread_count;

    public static NotificationReply? Of(LudoMivelBackendResult result) =>
        result.Success ? Json.Read<NotificationReply>(result.Body) : null;
}
