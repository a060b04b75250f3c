/*
 * Polls the device for a tapped notification, turns it into an item and keeps trying to route it
 * until the home screen takes it or the attempts run out. Probe fills pending from the system,
 * Follow from within the app, and both start the count of attempts anew. OnUpdate calls TryRoute
 * while pending is set; TryRoute clears it on success or expiry. There is one slot, so a newer tap
 * replaces one that still waits.
 */
namespace LudoMivel.Game;

/// <summary>
/// Follows a notification that was tapped, outside the app or on its banner, once: as soon as the lobby is there, and
/// not out of a match or a search.
/// </summary>
public sealed class LudoMivelAndroidNotificationTapBridge : Component
{
    const string LogTag = "[LudoMivelNotificationTap]";
    const float ProbeIntervalSeconds = 1, FirstAttemptSeconds = 0.25f, RouteRetrySeconds = 0.5f;
    const int MaxRouteAttempts = 120;

    LudoMivelAAANotificationItem? pending;
    string lastCapturedFingerprint = "";
    double nextProbeAt, nextRouteAttemptAt;
    int routeAttempts;

    static double Now => App.Clock.UnscaledTime;

    static LudoMivelAndroidNotificationTapBridge Instance =>
        Resident.Ensure<LudoMivelAndroidNotificationTapBridge>("LudoMivelAndroidNotificationTapBridge_Runtime");

    public static void EnsureExists() => _ = Instance;

    /// <summary>One that leads nowhere opens the notifications. Only the newest waits.</summary>
    public static void Follow(LudoMivelAAANotificationItem item)
    {
        (Instance.pending, Instance.routeAttempts) = (item, 0);
        // Tried at once; if that fails, pending is still set and OnUpdate tries again.
        Instance.TryRoute(item);
    }

    protected override void OnWake()
    {
        if (Find.All<LudoMivelAndroidNotificationTapBridge>().Exists(other => other != this)) Node.Destroy();
        else Node.KeepAcrossLoads();
    }

    protected override void OnUpdate()
    {
        if (Now >= nextProbeAt) Probe();
        if (pending is not null && Now >= nextRouteAttemptAt) TryRoute(pending);
    }

    protected override void OnAppFocus(bool focused)
    {
        // A tap outside brings the app to the front, so it is looked for at once and not up to a
        // second later.
        if (focused) Probe();
    }

    protected override void OnAppPause(bool paused) => OnAppFocus(!paused);

    static LudoMivelAAANotificationItem ItemOf(PushMessage tap)
    {
        // Payload reads what banners carry too; the payload fields set below are added for tapped
        // messages alone.
        var (data, payload) = (tap.Data, tap.Data.Payload());
        (payload.deposit_id, payload.withdrawal_id) = (data.Id("deposit_id"), data.Id("withdrawal_id"));
        (payload.min_deposit, payload.currency_code) = (data.Text("min_deposit"), data.Text("currency_code"));
        payload.result = data.Text("result");
        var body = data.Text("body", "message", "gcm.n.body").Or(tap.Body);
        var action = data.Text("action", "action_type", "route");
        return new()
        {
            id = data.Id("notification_id"),
            title = data.Text("title", "gcm.n.title").Or(tap.Title.Or("LudoMivel")),
            subtitle = body,
            detail_message = body,
            type = data.Text("type_key", "type"),
            category = data.Text("category"),
            action_type = action,
            action = action,
            target_panel = data.Text("target_panel", "panel", "target"),
            deep_link = data.Text("deep_link", "deeplink"),
            action_label = data.Text("action_label"),
            action_payload = payload,
        };
    }

    void Probe()
    {
        nextProbeAt = Now + ProbeIntervalSeconds;
        if (App.Device.Push.TakeTapped() is not { } tap) return;
        var id = tap.Data.Text("notification_id");
        var messageId = tap.Data.Text("google.message_id", "message_id", "gcm.message_id").Or(tap.Id);
        if (id == "" && messageId == "") return;
        var item = ItemOf(tap);
        // The message id alone identifies a tap if there is one. Otherwise notification 7 with
        // action deposit and no target or link gives 7|deposit||, and the same tap reported again
        // right after is passed over.
        var fingerprint = messageId.Or($"{id}|{item.action}|{item.target_panel}|{item.deep_link}");
        if (fingerprint == lastCapturedFingerprint) return;
        (lastCapturedFingerprint, pending, routeAttempts) = (fingerprint, item, 0);
        nextRouteAttemptAt = Now + FirstAttemptSeconds;
        Log.Info($"{LogTag} Tap captured. notification_id={id} type={item.type} action={item.action}");
    }

    void TryRoute(LudoMivelAAANotificationItem item)
    {
        nextRouteAttemptAt = Now + RouteRetrySeconds;
        // Returns before the count, so time in which nothing may be shown uses up no attempts.
        if (!Interruption.Link.MayShow()) return;
        // Each failure costs one attempt; at one every 0.5 seconds the 120 last about a minute.
        if (LudoMivelAAAHomeController.Instance is { IsActiveAndEnabled: true } home && Route(item, home)) pending = null;
        else if (++routeAttempts >= MaxRouteAttempts)
        {
            Log.Warning($"{LogTag} Home was not ready; notification tap routing expired. notification_id={item.id}");
            pending = null;
        }
    }

    /// <summary>
    /// An item that the router does not handle opens the notifications and still counts as routed.
    /// Only an exception gives false, and so another attempt.
    /// </summary>
    static bool Route(LudoMivelAAANotificationItem item, LudoMivelAAAHomeController home)
    {
        try
        {
            var routed = LudoMivelNotificationActionRouter.TryHandle(item, home);
            if (!routed) home.OpenNotifications();
            Log.Info($"{LogTag} Notification tap routed. notification_id={item.id} routed={routed}");
            return true;
        }
        catch (Exception error)
        {
            Log.Warning($"{LogTag} Routing attempt failed: {error.Message}");
            return false;
        }
    }
}
