namespace LudoMivel.Game;

/// <summary>
/// Shows the messages that come while the app is open, one banner after the other, above every screen.
/// </summary>
public sealed class ForegroundNotificationPopupHost : Component
{
    const string HostName = "LudoMivelForegroundNotificationPopupHost", Tag = "[ForegroundNotification]";
    const int MaxQueueSize = 5;
    const float DuplicateWindowSeconds = 12;

    readonly Queue<ForegroundNotificationPayload> queue = new();
    readonly Dictionary<string, double> recentKeys = [];
    Box safeArea = null!;
    ForegroundNotificationPopup? popup;
    ForegroundNotificationPayload? activePayload;

    public static ForegroundNotificationPopupHost EnsureExists() =>
        Resident.Ensure<ForegroundNotificationPopupHost>(HostName);

    public static void Enqueue(ForegroundNotificationPayload? payload)
    {
        if (payload is not null) EnsureExists().Accept(payload);
    }

    protected override void OnWake()
    {
        safeArea = Node.Layered(CanvasOrders.Banner).Filled("SafeArea").Box;
        if (Find.All<ForegroundNotificationPopupHost>().Exists(other => other != this)) Node.Destroy();
    }

    protected override void OnLateUpdate()
    {
        if (activePayload is null) return;
        RiseAboveAll();
        KeepWayOutFree();
    }

    void Accept(ForegroundNotificationPayload payload)
    {
        if (App.Settings.GetInt(LudoMivelAAASettingsPanelPreferencesBinder.NotificationsKey, 1) != 1)
        {
            Log.Info($"{Tag} Suppressed by in-app notification setting.");
            return;
        }
        var (key, now) = (payload.DeduplicationKey, App.Clock.UnscaledTime);
        foreach (var (old, at) in recentKeys)
            if (now - at >= DuplicateWindowSeconds) recentKeys.Remove(old);
        if (!recentKeys.TryAdd(key, now))
        {
            Log.Info($"{Tag} Duplicate ignored key={key}");
            return;
        }
        if (activePayload?.DeduplicationKey == key) return;
        if (queue.Count == MaxQueueSize) queue.Dequeue();
        queue.Enqueue(payload);
        if (activePayload is null) ShowNext();
    }

    void ShowNext()
    {
        if (!queue.TryDequeue(out activePayload)) return;
        RiseAboveAll();
        Stage.InputIfMissing();
        if (App.Settings.GetInt("Sound", 1) == 1) AudioManager.Instance?.PlayNotification();
        popup ??= ForegroundNotificationPopup.Build(safeArea.Node);
        popup.Show(activePayload, View, dismissed: ShowNext);
    }

    void RiseAboveAll()
    {
        ActivityPrototypeLayout.Safe(safeArea);
        var order = CanvasOrders.Banner;
        foreach (var canvas in Find.Each<Canvas>())
            if (canvas.Node != Node && canvas.Enabled) order = Math.Max(order, canvas.Order + 1);
        Get<Canvas>()!.Order = Math.Min(order, short.MaxValue);
    }

    /// <summary>A search that was paid for can be left at any time, so the banner hangs below its Cancel.</summary>
    void KeepWayOutFree()
    {
        var cancel = Find.First<MatchflowReferenceView>()?.Cancel.Box;
        var top = cancel is { Node.IsShown: true } ? cancel.BoundsIn(safeArea).Y - safeArea.Rect.Max.Y : 0;
        popup!.Node.Box.Position = new(0, top - ForegroundNotificationPopup.Margin);
    }

    void View()
    {
        if (activePayload is not { } payload) return;
        if ((App.Scenes.Active?.Name).Word().HoldsAny("gameplay", "wyvorn"))
            Log.Info($"{Tag} View deferred during gameplay. notification_id={payload.NotificationId}");
        else if (LudoMivelAAAHomeController.Instance is { } home
            && (payload.NamesInbox || !LudoMivelNotificationActionRouter.TryHandle(payload.ToItem(), home)))
            home.OpenNotifications();
    }
}
