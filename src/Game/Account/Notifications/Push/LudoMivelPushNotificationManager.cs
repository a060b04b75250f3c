/*
 * Connects the device's push service with the backend and with the banner. StartUp waits for the
 * hosted services, takes the push service, asks for permission and then polls; from there OnUpdate
 * polls every two seconds and registers the device again when the token, user, language or muted
 * text differs from what was last accepted. Messages arrive on another thread and cross over
 * through mainThreadQueue, which OnUpdate empties into Show. Until StartUp has set service,
 * nothing may call Poll, which uses it unchecked.
 */
using System.Collections.Concurrent;

namespace LudoMivel.Game;

/// <summary>Keeps the device registered for whoever is signed in, and brings their messages to the banner.</summary>
public sealed class LudoMivelPushNotificationManager : Component
{
    public const string NotificationPermission = "android.permission.POST_NOTIFICATIONS";

    const string LogTag = "[LudoMivelPush]";
    const float PollIntervalSeconds = 2, RegistrationRetrySeconds = 10, PermissionSeconds = 20;

    // A request dies with its client's scene, and then never answers.
    const float LongestRegistration = 45;

    readonly ConcurrentQueue<ForegroundNotificationPayload> mainThreadQueue = new();
    IPushMessages? service;
    string latestToken = "";
    /// <summary>
    /// Null until the backend has accepted a registration, and again after a new token or a
    /// sign-out, so that the next comparison differs.
    /// </summary>
    Registration? registered;
    /// <summary>
    /// The largest value keeps OnUpdate from polling before StartUp has set service; Poll replaces
    /// it.
    /// </summary>
    double nextPollAt = double.MaxValue, nextRegistrationAttemptAt, inFlightUntil;

    static double Now => App.Clock.RealTime;

    static bool IsPermitted => App.Device.Permissions.Has(NotificationPermission);

    static string PermissionState => IsPermitted ? "granted" : "denied";

    static string Language =>
        App.Settings.GetText("SELECTED_LANGUAGE_CODE").Or(App.Settings.GetText("LANGUAGE_CODE").Or("en"));

    public static void EnsureExists() =>
        Resident.Ensure<LudoMivelPushNotificationManager>("LudoMivelPushNotificationManager_Runtime");

    protected override void OnWake()
    {
        if (Find.All<LudoMivelPushNotificationManager>().Exists(other => other != this)) Node.Destroy();
        else Node.KeepAcrossLoads();
    }

    protected override void OnStart()
    {
        ForegroundNotificationPopupHost.EnsureExists();
        Run(StartUp());
    }

    protected override void OnUpdate()
    {
        if (Now >= nextPollAt) Poll();
        // The try is inside the loop, so one message that fails does not hold back those behind
        // it.
        while (mainThreadQueue.TryDequeue(out var payload))
            try
            {
                Show(payload);
            }
            catch (Exception error)
            {
                Log.Error($"{LogTag} Main-thread notification action failed: {error.Message}");
            }
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused && service is not null) Poll();
    }

    protected override void OnDestroy() => service?.Arrived -= OnMessageReceived;

    static void Show(ForegroundNotificationPayload payload)
    {
        // The backend does not learn of every sign-out.
        if (!LudoMivelSession.HasAuthToken) return;
        Log.Info($"{LogTag} Foreground message. message_id={payload.MessageId} notification_id={payload.NotificationId}"
            + $" type={payload.TypeKey} action={payload.Action} target={payload.Target}");
        // The result that is about to come tells it.
        var isTold = payload.Action == "match_result" && Interruption.IsPlaying;
        // Only the banner is left out for a result already on its way; the badge, the list, the
        // money and the ticket below are seen to all the same.
        if (!isTold) ForegroundNotificationPopupHost.Enqueue(payload);
        UnreadBadge.Refresh(LudoMivelBackendClient.ResolveActive());
        Find.First<LudoMivelAAANotificationsPanelBackendBinder>()?.Refresh();
        var about = payload.ToItem().action_payload!;
        if (about.transaction_id > 0 || about.match_id > 0) PlayerMoney.Moved();
        if (about.ticket_id > 0) Find.First<LudoMivelAAASupportPanelController>()?.Follow((int)about.ticket_id);
    }

    static IEnumerator AskPermission()
    {
        if (IsPermitted) yield break;
        Log.Info($"{LogTag} Requesting notification permission.");
        App.Device.Permissions.Ask(NotificationPermission);
        // Ends as soon as permission is given; a refusal is not noticed as such and runs out the
        // 20 seconds. StartUp goes on either way, and the registration reports granted or denied.
        for (var until = Now + PermissionSeconds; !IsPermitted && Now < until;) yield return null;
        Log.Info($"{LogTag} Notification permission state={PermissionState}");
    }

    IEnumerator StartUp()
    {
        HostedAuthInit.EnsureInitialized("PushNotificationManager");
        for (var seconds = 1; !HostedAuthInit.IsHostedAuthReady; seconds++)
        {
            if (seconds % 10 == 0)
                Log.Info($"{LogTag} Still waiting for the hosted services. initializing={HostedAuthInit.IsInitializing}"
                    + $" lastError={HostedAuthInit.LastInitError.Or("none")}");
            yield return Wait.RealSeconds(1);
        }
        if (!HostedAuthInit.IsExpectedProject)
        {
            Log.Error($"{LogTag} Push messages stay off. {HostedAuthInit.ProjectMismatchMessage}");
            // Leaving here keeps service null and nextPollAt at its largest value, so no later
            // frame or focus change polls.
            yield break;
        }
        service = App.Device.Push;
        service.Arrived += OnMessageReceived;
        yield return Run(AskPermission());
        Poll();
    }

    /// <summary>On the service's own thread.</summary>
    void OnMessageReceived(PushMessage message) => mainThreadQueue.Enqueue(new(message));

    void Poll()
    {
        nextPollAt = Now + PollIntervalSeconds;
        // A new token voids the earlier registration and lifts the retry pause, but a request
        // still in flight is waited for.
        if (service!.Token.Or("") is not "" and var token && token != latestToken)
        {
            (latestToken, registered, nextRegistrationAttemptAt) = (token, null, 0);
            Log.Info($"{LogTag} The push token has changed. length={token.Length}");
        }
        if (latestToken == "" || Now < inFlightUntil || Now < nextRegistrationAttemptAt) return;
        LudoMivelSession.SyncFromCanonicalLogin();
        var user = LudoMivelSession.UserId;
        // Records compare by value, so Register runs only when one of the four parts differs.
        // After a sign-out registered is emptied, and the same user signing in again is registered
        // anew.
        if (user <= 0 || !LudoMivelSession.HasAuthToken) registered = null;
        else if (new Registration(latestToken, user, Language, NotificationPreferences.Muted) is var wanted
            && wanted != registered) Register(wanted);
    }

    void Register(Registration wanted)
    {
        // Set before the client is looked for, so a missing client also waits 10 seconds for the
        // next attempt.
        nextRegistrationAttemptAt = Now + RegistrationRetrySeconds;
        if (LudoMivelBackendClient.ResolveActive() is not { } client)
        {
            Log.Warning($"{LogTag} Backend client is not ready. Registration deferred.");
            return;
        }
        // Blocks further requests until the answer clears it, or for 45 seconds if none comes.
        inFlightUntil = Now + LongestRegistration;
        client.PostJsonFields("notifications/register-token.php",
        [
            new("fcm_token", wanted.Token),
            new("platform", "android"),
            new("device_id", LudoMivelDeviceIdentity.GetStableDeviceId("PushNotificationManager")),
            new("app_version", LudoMivelBackendConfig.Load().appVersion),
            new("build_number", App.Settings.GetText("BUILD_NUMBER").Trim()),
            new("country_code", LudoMivelSession.CountryCode),
            new("language_code", wanted.Language),
            new("notifications_permission", PermissionState),
            new("muted", wanted.Muted),
        ], result =>
        {
            inFlightUntil = 0;
            if (result.Success)
            {
                // Stores what was sent and not the present state: if the language changed while
                // the request ran, the next comparison differs and it is sent again.
                registered = wanted;
                Log.Info($"{LogTag} Push token registered successfully. userId={wanted.UserId}");
            }
            else Log.Error($"{LogTag} Push token registration failed. error={result.Error} body={result.Body}");
        });
    }

    /// <summary>What the backend was told. When any of it changes, it is told again.</summary>
    sealed record Registration(string Token, int UserId, string Language, string Muted);
}
