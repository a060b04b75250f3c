/*
 * Takes a player on the profile setup scene through the backend's web form and on to home.
 * Register has each loaded setup scene checked, and EnsureForScene adds a gate where one is
 * needed. The gate first asks for the profile: a complete one leads home, anything else requests a
 * handoff address and opens it in the in-app web view. A deep link or a return to the app asks
 * again, and only a reply marked complete leads home. The boolean fields keep requests from
 * overlapping and stop new ones once the player is leaving.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Sends a new player to the backend's own form, with the older form behind it, and goes home when the backend says
/// that the profile is complete. <see cref="ProfileSetupPrototypeView"/> replaced it and keeps it away; shown in
/// "Legacy.ProfileSetup.Web".
/// </summary>
public sealed class LudoMivelWebProfileSetupGate : Component
{
    const string Tag = "[WebProfileSetup]", Expired = "Session expired. Please sign in again.";

    bool handoffInFlight, verificationInFlight, webOpened, webViewWasAway, returnCheckScheduled, isLeaving;

    static bool IsOnShow => App.Scenes.Active?.Name == SceneNames.ProfileSetup;

    /// <summary>For whoever is about to show the older form; beside the live one it has nothing to do.</summary>
    public static void Register()
    {
        // Removing first keeps a single subscription however often Register is called.
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Scenes.Loaded += OnSceneLoaded;
    }

    public static void EnsureForScene(Scene scene)
    {
        // Inactive views and gates count too, so a hidden one is enough to keep another gate out.
        if (scene is not { IsValid: true, Name: SceneNames.ProfileSetup }
            || scene.Roots.Any(root => root.GetBelow<ProfileSetupPrototypeView>(inactive: true) is not null)
            || Find.First<LudoMivelWebProfileSetupGate>(inactive: true) is not null) return;
        var node = new Node(nameof(LudoMivelWebProfileSetupGate));
        node.MoveTo(scene);
        node.Add<LudoMivelWebProfileSetupGate>();
    }

    /// <summary>
    /// The whole host must equal the current profile site and the path must be /session.php, so
    /// another page on that host, or a subdomain of it, is refused.
    /// </summary>
    public static bool IsAllowedProfileUrl(string? url) => PageAddress.Secure(url?.Trim()) is { } address
        && address.Host.Word() == Sites.Current.profile.Word() && address.AbsolutePath.Word() == "/session.php";

    protected override void OnEnable() =>
        LudoMivelWebViewDeepLinkRouter.ProfileCompletionReturned += OnProfileCompletionReturned;

    protected override void OnDisable() =>
        LudoMivelWebViewDeepLinkRouter.ProfileCompletionReturned -= OnProfileCompletionReturned;

    protected override void OnStart() => Run(Enter());

    protected override void OnAppFocus(bool focused) => NoteAbsence(!focused);

    protected override void OnAppPause(bool paused) => NoteAbsence(paused);

    static void OnSceneLoaded(Scene scene, SceneMode mode) => EnsureForScene(scene);

    static void ShowNativeError(string? message)
    {
        var text = message.Or("Profile Setup could not open.");
        Find.First<ProfileSetupManager>(inactive: true)?.SetError(text);
        Log.Warning($"{Tag} {text}");
    }

    /// <summary>None, with the reason on show, when the backend cannot be asked.</summary>
    static LudoMivelBackendClient? Client(string missing)
    {
        // The session is checked before the client, so an expired login is reported as such and
        // not as an unavailable service.
        var signedIn = LudoMivelSession.EnsureAuthReady();
        if (signedIn && LudoMivelBackendClient.ResolveActive() is { } client) return client;
        ShowNativeError(signedIn ? missing : Expired);
        return null;
    }

    /// <summary>
    /// Keeps the two stored flags opposite to each other; set them only together.
    /// </summary>
    static void MarkComplete(bool complete)
    {
        App.Settings.SetInt("NEEDS_PROFILE_SETUP", complete ? 0 : 1);
        App.Settings.SetInt("PROFILE_SETUP_COMPLETE", complete ? 1 : 0);
        App.Settings.Save();
    }

    IEnumerator Enter()
    {
        // The scene is checked a frame after the start, so nothing is asked if another scene is
        // active by then.
        yield return null;
        if (IsOnShow) ResolveAuthoritativeEntryState();
    }

    void ResolveAuthoritativeEntryState() =>
        AskProfile("Profile Setup is unavailable right now. Please try again.", isIncomplete =>
        {
            // Only a real answer of "incomplete" rewrites the stored flags. When the backend did
            // not say, they stay as they were and the web form is opened all the same.
            if (isIncomplete) MarkComplete(false);
            else Log.Warning($"{Tag} Entry ProfileGet unavailable; attempting authenticated secure handoff.");
            OpenSecureProfileSetup();
        });

    void VerifyBackendProfileCompletion() =>
        AskProfile("Could not verify your profile. Please try again.", isIncomplete => ShowNativeError(isIncomplete
            ? "Your profile is not complete yet. Please finish Profile Setup."
            : "Profile saved, but verification failed. Please try again."));

    /// <param name="otherwise">Hears true when the profile is incomplete, false when the backend did not say.</param>
    void AskProfile(string noClient, Action<bool> otherwise)
    {
        // A request made while another is running, or after leaving has begun, is dropped and not
        // queued.
        if (verificationInFlight || isLeaving || Client(noClient) is not { } client) return;
        verificationInFlight = true;
        client.Get("auth/profile/get_profile.php", result =>
        {
            // Cleared before the early return below; otherwise a gate disabled during the request
            // could never ask again.
            verificationInFlight = false;
            if (!IsActiveAndEnabled) return;
            var reply = Json.Read<ProfileGetResponse>(result.Body);
            // A failed request, a reply without success and a reply without data all become null,
            // which the caller hears as false.
            var profile = result.Success && reply is { success: true } ? reply.data : null;
            if (profile is null) Log.Warning($"{Tag} Profile request failed: {(reply?.message).Or(result.Error)}");
            if (profile is { profile_completed: true }) ApplyVerifiedProfileAndContinue(profile);
            else otherwise(profile is not null);
        });
    }

    void OpenSecureProfileSetup()
    {
        // One handoff at a time, and none while a page counts as open.
        if (handoffInFlight || webOpened || Client("Profile Setup is not ready. Please try again.") is not { } client)
            return;
        handoffInFlight = true;
        client.PostJson("profile/create-web-handoff.php", "{}", result =>
        {
            handoffInFlight = false;
            if (IsActiveAndEnabled && !isLeaving) Open(result);
        });
    }

    void Open(LudoMivelBackendResult result)
    {
        // The message shown is the backend's own if it sent one, then the request's error, then
        // the fixed sentence.
        var reply = Json.Read<HandoffResponse>(result.Body);
        if (!result.Success || reply is not { success: true })
            ShowNativeError((reply?.message).Or(result.Error.Or("Could not open Profile Setup. Please try again.")));
        else if (!IsAllowedProfileUrl(reply.url))
        {
            Log.Error($"{Tag} Backend returned an invalid profile URL.");
            ShowNativeError("Profile Setup link was not valid. Please try again.");
        }
        else
        {
            // Before the page opens: it takes the focus at once.
            (webOpened, webViewWasAway) = (true, false);
            // The result replaces the early mark, so a page that failed to open does not leave the
            // gate waiting for a return.
            webOpened = LudoMivelInAppWebView.TryOpen(reply.url!.Trim());
            if (!webOpened) ShowNativeError("Could not open secure Profile Setup.");
        }
    }

    /// <summary>
    /// Focus and pause events both arrive here, and one switch of apps can raise both; an absence
    /// is remembered until the return check clears it.
    /// </summary>
    void NoteAbsence(bool away)
    {
        if (!webOpened) return;
        webViewWasAway |= away;
        // A return counts only after an absence seen while the page was open, and
        // returnCheckScheduled folds several events into one check.
        if (!away && webViewWasAway && !returnCheckScheduled && IsActiveAndEnabled && IsOnShow) Run(CheckAfterReturn());
    }

    /// <summary>The page stays marked as open: on a desktop the player may only have switched windows.</summary>
    IEnumerator CheckAfterReturn()
    {
        returnCheckScheduled = true;
        yield return null;
        // If the deep link's event arrives during this wait it clears webOpened, and the test
        // below then skips a second request.
        yield return Wait.RealSeconds(0.2f);
        returnCheckScheduled = webViewWasAway = false;
        if (webOpened && IsOnShow) VerifyBackendProfileCompletion();
    }

    void OnProfileCompletionReturned()
    {
        if (!IsOnShow) return;
        webOpened = webViewWasAway = false;
        VerifyBackendProfileCompletion();
    }

    /// <summary>
    /// The gate is marked as leaving before anything else, so AskProfile and a late handoff reply
    /// do nothing while home loads. A blank name or phone number in the reply leaves the stored one
    /// untouched.
    /// </summary>
    void ApplyVerifiedProfileAndContinue(ProfileData profile)
    {
        (isLeaving, webOpened) = (true, false);
        if (!profile.name.IsBlank()) LudoMivelSession.PlayerName = profile.name!.Trim();
        if (!profile.phone_number.IsBlank()) AuthService.SavePlayerPhone(profile.phone_number!.Trim());
        MarkComplete(true);
        LudoMivelSession.SyncFromCanonicalLogin();
        Log.Info($"{Tag} Backend confirmed profile_completed=true. Loading HomeScene.");
        LudoMivelHomeSceneAsyncLoader.Load(this, SceneNames.Home);
    }

    sealed record HandoffResponse(bool success, string? url, string? message);

    sealed record ProfileGetResponse(bool success, string? message, ProfileData? data);

    sealed record ProfileData(bool profile_completed, string? name, string? phone_number);
}
