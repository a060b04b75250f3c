namespace LudoMivel.Game;

/// <summary>The count on home's bell. It shows only what the backend has said, and the newest of that.</summary>
public static class UnreadBadge
{
    public const string Endpoint = "notifications/get-unread-count.php";

    static readonly PerRun<int> Owner = new(() => 0), Version = new(() => 0);

    public static void Refresh(LudoMivelBackendClient? client)
    {
        if (Owner.Value != LudoMivelSession.UserId) Show(0);
        if (!LudoMivelSession.HasAuthToken) return;
        var asked = ++Version.Value;
        client?.Get(Endpoint, result =>
        {
            if (asked == Version.Value && NotificationReply.Of(result) is { success: true, unread_count: { } count })
                Show(count);
        });
    }

    public static void Show(int count)
    {
        Owner.Value = LudoMivelSession.UserId;
        Version.Value++;
        LudoMivelHomeBackendSink.ApplyNotifications(Math.Max(count, 0));
    }
}
