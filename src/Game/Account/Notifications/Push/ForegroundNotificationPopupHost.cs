namespace LudoMivel.Game;

/// <summary>
/// Shows the messages that come while the app is open, one banner after the other, above every screen.
/// </summary>
public sealed class ForegroundNotificationPopupHost : Component
{
    const string HostName = "LudoMivelForegroundNotificationPopupHost", Tag = "[ForegroundNotification]";
    const int MaxQueueSize = 5;
    const float DuplicateWindowSeconds = 12;

    /// <summary>In units. A taller one is a card or a backdrop.</summary>
    const float TallestButton = 130;

    readonly Queue<ForegroundNotificationPayload> queue = new();
    readonly Dictionary<string, double> recentKeys = [];
    Box safeArea = null!;
    ForegroundNotificationPopup? popup;
    ForegroundNotificationPayload? activePayload;
    int player;
    double lookAt;
    float lastTop;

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
        if (activePayload is null && queue.Count == 0) return;
        if (LudoMivelSession.UserId != player) Forget();
        else if (activePayload is null) ShowNext();
        else
        {
            RiseAboveAll();
            KeepWayOutFree();
        }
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
        player = LudoMivelSession.UserId;
        if (queue.Count == MaxQueueSize) queue.Dequeue();
        queue.Enqueue(payload);
        if (activePayload is null) ShowNext();
    }

    /// <summary>Not under a page of the operator, where its time would pass unseen.</summary>
    void ShowNext()
    {
        activePayload = null;
        if (PageView.Current is not null || !queue.TryDequeue(out activePayload)) return;
        RiseAboveAll();
        Stage.InputIfMissing();
        if (App.Settings.GetInt("Sound", 1) == 1) AudioManager.Instance?.PlayNotification();
        popup ??= ForegroundNotificationPopup.Build(safeArea.Node);
        (lookAt, lastTop) = (0, float.MaxValue);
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

    /// <summary>It hangs below the buttons that it would cover: Back, close, refresh, a search's Cancel.</summary>
    void KeepWayOutFree()
    {
        if (App.Clock.RealTime < lookAt) return;
        lookAt = App.Clock.RealTime + Interruption.LookEvery;
        var edge = safeArea.Rect.Max.Y;
        var top = edge;
        foreach (var button in Find.Each<Button>())
            if (button.Node.IsShown && button.Box.BoundsIn(safeArea) is { Height: <= TallestButton } bounds
                && bounds.Max.Y > edge - ForegroundNotificationPopup.Reach && bounds.Min.Y < top
                && IsWithinReach(button))
                top = bounds.Min.Y;
        // A page that slides has no buttons for a moment: the banner rises only when two looks agree.
        popup!.Node.Box.Position = new(0, Math.Min(top, lastTop) - edge - ForegroundNotificationPopup.Margin);
        lastTop = top;
    }

    /// <summary>But for the banner itself.</summary>
    bool IsWithinReach(Button button) =>
        HitTest.AllAt(button.Box.ToScreen(button.Box.Rect.Center)).Find(hit => !hit.Node.IsBelow(Node)) is { } top
            && top.Node.IsBelow(button.Node);

    /// <summary>News of money is for one player, and not for whoever holds the device after a sign-out.</summary>
    void Forget()
    {
        queue.Clear();
        activePayload = null;
        popup?.HideImmediate();
    }

    void View()
    {
        if (activePayload is { } payload)
            LudoMivelAndroidNotificationTapBridge.Follow(payload.NamesInbox ? new() : payload.ToItem());
    }
}
