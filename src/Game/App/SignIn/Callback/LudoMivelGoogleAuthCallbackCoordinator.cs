/*
 * Turns a sign-in link into a saved and checked session and a scene change. Links come from the
 * Arrived event and from looks at the newest link on creation, on the first frame and on each
 * return to the app; TryConsumeUrl passes them to Accept, which drops repeats and callbacks nobody
 * awaits. ProcessCallback saves the session first, then fetches the profile and lets NewSession
 * judge it. Route or FailToLogin closes the attempt through Finish. The static flags are read from
 * the state and the pending scene of the one live instance.
 */
namespace LudoMivel.Game;

/// <summary>
/// The way back from the sign-in site: takes the callback once, checks it, saves the session and opens the next scene.
/// The splash and the login screen hold their own routing meanwhile.
/// </summary>
[Single]
public sealed class LudoMivelGoogleAuthCallbackCoordinator : Component
{
    const string Working = "Signing you in...";
    /// <summary>
    /// Both in seconds, like the clock they are compared with.
    /// </summary>
    const double LogEvery = 1, OneReturn = 0.35;

    static readonly PerRun<LudoMivelGoogleAuthCallbackCoordinator?> instance = new(() => null);
    static readonly PerRun<Action<string>?> listeners = new(() => null);

    /// <summary>Blank for the backend's own.</summary>
    public string profileUrl = "";

    public int profileTimeoutSeconds = 12;

    FlowState state;
    /// <summary>
    /// In order: the last callback accepted, the scene asked for but not yet loaded, and the last
    /// link looked at. Empty means none.
    /// </summary>
    string lastFingerprint = "", pendingRouteScene = "", spentLink = "";
    /// <summary>
    /// The -999 lets the first message through even just after the start: at 0.2 seconds the gap is
    /// already 999.2.
    /// </summary>
    double flowStartedAt, lastDuplicateCallbackLogAt = -999, lastResumeLogAt = -999;

    public enum FlowState
    {
        /// <summary>
        /// The order counts, because IsBusy and IsRoutingAuthoritative test ranges of it. A new
        /// step of the work belongs between CallbackReceived and Routing, while Completed and
        /// Failed must stay behind Routing.
        /// </summary>
        Idle, WaitingForBrowser, CallbackReceived, SavingSession, ValidatingProfile, Routing, Completed, Failed,
    }

    /// <summary>With the line that the login screen shows.</summary>
    public static event Action<string> StatusChanged
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    /// <summary>
    /// Without an instance the state is null, which fits no range, so the answer is false.
    /// </summary>
    public static bool IsBusy => Current?.state is >= FlowState.WaitingForBrowser and <= FlowState.Routing;

    /// <summary>It decides the next scene, or has asked for it.</summary>
    public static bool IsRoutingAuthoritative => Current is { } own
        && (own.pendingRouteScene != "" || own.state is >= FlowState.CallbackReceived and <= FlowState.Routing);

    public static bool IsWaitingForBrowserCallback => Current?.state == FlowState.WaitingForBrowser;

    static LudoMivelGoogleAuthCallbackCoordinator? Current => instance.Value.OrNull();

    public static void Bootstrap() => EnsureExists();

    public static LudoMivelGoogleAuthCallbackCoordinator EnsureExists()
    {
        if (Current is { } own) return own;
        var isThere = Find.First<LudoMivelGoogleAuthCallbackCoordinator>(inactive: true) is not null;
        SignInLog.Note($"coordinatorCreated source={(isThere ? "existing" : "runtime")}");
        return Resident.Ensure<LudoMivelGoogleAuthCallbackCoordinator>(nameof(LudoMivelGoogleAuthCallbackCoordinator));
    }

    public static void MarkBrowserLoginStarted()
    {
        // EnsureExists comes first, since waking a new instance already looks at the newest link.
        // After that the link present now counts as spent, so an old one cannot pass for the
        // answer to this attempt, and the cleared fingerprint and scene cannot block the new
        // callback.
        var own = EnsureExists();
        (own.flowStartedAt, own.state) = (App.Clock.RealTime, FlowState.WaitingForBrowser);
        (own.lastFingerprint, own.pendingRouteScene, own.spentLink) = ("", "", App.Device.Links.Latest);
        SignInFlow.IsReturnExpected = true;
        Say("Opening Google...");
    }

    /// <summary>True for every sign-in callback, also for one that is ignored.</summary>
    public static bool TryConsumeUrl(string? url, string source)
    {
        if (SignInCallback.Read(url) is not { } callback) return false;
        EnsureExists().Accept(callback, source);
        return true;
    }

    /// <summary>The newest link stays readable for good, so it is looked at once.</summary>
    public static void CheckCurrentDeepLinkNow(string source)
    {
        var own = EnsureExists();
        // The link is marked as spent before it is handled, so one that is no sign-in callback is
        // not read again either. If EnsureExists has just created the instance, OnWake has made
        // this check already and the comparison finds nothing new.
        if (App.Device.Links.Latest != own.spentLink) TryConsumeUrl(own.spentLink = App.Device.Links.Latest, source);
    }

    /// <summary>False when nobody was waiting.</summary>
    public static bool FailWaitingForCallback(string message)
    {
        if (!IsWaitingForBrowserCallback) return false;
        Current!.FailToLogin(SignInFailure.Kept("callback_not_received", message));
        return true;
    }

    protected override void OnWake()
    {
        if (Current is not null)
        {
            SignInLog.Note("duplicateCoordinatorDestroyed");
            Node.Destroy();
            return;
        }
        (instance.Value = this).Node.KeepAcrossLoads();
        // Needs the instance set above, or EnsureExists would go looking for another. It catches a
        // link that came before OnEnable subscribed to Arrived.
        CheckCurrentDeepLinkNow("creation");
    }

    protected override void OnEnable()
    {
        App.Device.Links.Arrived += Arrive;
        App.Scenes.Loaded += HandleSceneLoaded;
    }

    protected override void OnDisable()
    {
        App.Device.Links.Arrived -= Arrive;
        App.Scenes.Loaded -= HandleSceneLoaded;
    }

    protected override void OnStart() => CheckCurrentDeepLinkNow("first frame");

    protected override void OnAppFocus(bool focused) => HandleAppResumed(focused, "focus");

    protected override void OnAppPause(bool paused) => HandleAppResumed(!paused, "resume");

    static void Say(string status) => listeners.Value?.Invoke(status);

    /// <summary>One return to the app is told as a focus and as a resume.</summary>
    void HandleAppResumed(bool isBack, string source)
    {
        if (!isBack) return;
        // A duplicate that is on its way out can still be told of a focus, and must not handle
        // links.
        if (Current != this)
        {
            SignInLog.Note($"resumeIgnored reason=not_owner source={source}");
            return;
        }
        // The time moves on only with a return that is logged. With a focus at 10.0 the resume at
        // 10.2 is coalesced, and a signal at 10.4 is a new return. The link is checked in each
        // case, as it may have changed between the two signals.
        var isSame = App.Clock.RealTime - lastResumeLogAt < OneReturn;
        SignInLog.Note((isSame ? "resumeIgnored reason=coalesced source=" : "appResumed source=") + source);
        if (!isSame) lastResumeLogAt = App.Clock.RealTime;
        CheckCurrentDeepLinkNow(source);
    }

    /// <summary>
    /// Marked as spent here, so that the check on the next focus does not take up the same link
    /// again.
    /// </summary>
    void Arrive(string link) => TryConsumeUrl(spentLink = link, "activation");

    void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        // Only the scene that Load asked for ends the hold on routing; another scene loading in
        // between changes nothing.
        if (scene.Name != pendingRouteScene) return;
        pendingRouteScene = "";
        if (state is FlowState.Completed or FlowState.Failed) state = FlowState.Idle;
    }

    void Accept(SignInCallback callback, string source)
    {
        var fingerprint = callback.BuildCallbackFingerprint();
        // The second test also turns away a different callback while one is being processed or its
        // scene is still loading.
        if (fingerprint == lastFingerprint || IsRoutingAuthoritative)
        {
            // This limits the log only; the callback is ignored either way.
            if (App.Clock.RealTime - lastDuplicateCallbackLogAt < LogEvery) return;
            lastDuplicateCallbackLogAt = App.Clock.RealTime;
            SignInLog.Note($"callbackDuplicate=True source={source} ignored");
        }
        else if (!SignInFlow.Awaits(callback.Flow)) SignInLog.Warn($"callbackUnsolicited source={source} ignored");
        else
        {
            SignInLog.Note("callbackReceived=true");
            SignInLog.Note("callbackDuplicate=False");
            (lastFingerprint, state) = (fingerprint, FlowState.CallbackReceived);
            SignInFlow.Close();
            // Stays on while the callback is worked on; Finish turns it off.
            SignInFlow.IsReturnExpected = true;
            Run(ProcessCallback(callback, source));
        }
    }

    IEnumerator ProcessCallback(SignInCallback callback, string source)
    {
        Say(Working);
        LudoMivelVerifiedLoginAccountChangeRuntimeV2.Take(callback);
        // Applies to a callback without a token. If the manager starts the browser again, this run
        // ends without Finish and without a scene; if not, the callback goes on to the usual
        // checks.
        if (callback.Token == "" && callback.ErrorCode.Word() == "invalid_oauth_state"
            && TryRetryAfterInvalidOAuthState(callback, source)) yield break;
        SignInLog.Parsed(callback, source);
        // Save runs only when the callback itself shows no failure, so a failed one writes no
        // session.
        if ((SignInFailure.Of(callback) ?? Save(callback)) is { } failure)
        {
            if (failure == SignInFailure.Mismatch) SignInLog.Mismatch(callback);
            FailToLogin(failure);
            yield break;
        }

        state = FlowState.ValidatingProfile;
        SignInLog.Note("profileValidationStarted");
        var call = ValidateProfile(callback.Token);
        yield return call;
        var result = NewSession.Judge(call, callback);
        SignInLog.Validated(result, call.Status);
        // Confirm stands to the left of the && because it also stores the profile: it has to run
        // for each valid reply, even when the way leads to Home. Home is also the way out when
        // setup is needed but its scene cannot be loaded.
        if (result == ProfileValidationResult.Invalid) FailToLogin(SignInFailure.InvalidSession);
        else if (result == ProfileValidationResult.Unavailable) FailToLogin(SignInFailure.NoProfile);
        else if (NewSession.Confirm(call.Text, callback) && App.Scenes.CanLoad(SceneNames.ProfileSetup))
            Route(SceneNames.ProfileSetup);
        else Route(SceneNames.Home);
    }

    /// <summary>
    /// Worked out at each read, so that Save and the profile request see the country that
    /// SaveSession has just stored.
    /// </summary>
    static string LoginCountry =>
        LudoMivelRuntimeFallbackResolver.ResolveCountryCode(LudoMivelOnboardingPrefs.GetCountryCode());

    SignInFailure? Save(SignInCallback callback)
    {
        state = FlowState.SavingSession;
        NewSession.SaveSession(callback);
        SignInLog.Note($"sessionSaved={AuthService.HasStoredSession}");
        // The country is required because the profile request sends it as a header. By then the
        // session is stored, so whether it is cleared again depends on SignsOut of the failure.
        return !AuthService.HasStoredSession ? SignInFailure.NotSaved
            : LoginCountry.IsBlank() ? SignInFailure.NoCountry
            : null;
    }

    /// <summary>
    /// The timeout is held between 5 and 20 seconds: 12 stays 12, 0 becomes 5 and 60 becomes 20.
    /// </summary>
    HttpCall ValidateProfile(string token) => DirectPost.Get(profileUrl.Or("auth/profile/get_profile.php"),
        Math.Clamp(profileTimeoutSeconds, 5, 20), token,
        ("X-Country-Code", LoginCountry), ("X-App-Channel", "android"));

    /// <summary>Once for each press of the button.</summary>
    static bool TryRetryAfterInvalidOAuthState(SignInCallback callback, string source)
    {
        var attempts = App.Settings.GetInt(SignInFlow.RetryCountKey);
        if (attempts >= 1 || GoogleAuthManager.Instance is not { } manager)
        {
            SignInLog.Warn("invalidOAuthStateRetrySkipped "
                + (attempts >= 1 ? $"attempts={attempts} source={source}" : "reason=missing_google_auth_manager"));
            return false;
        }
        SignInLog.Warn($"invalidOAuthStateRetryStarted attempt={attempts + 1} source={source} "
            + $"message={SignInLog.Quoted(callback.Message)}");
        // Counted before the browser opens, and in the settings, so a second failure finds 1 and
        // stops even after a restart of the app. Route deletes the count.
        App.Settings.SetInt(SignInFlow.RetryCountKey, attempts + 1);
        Say("Retrying Google sign-in...");
        // When this is false the retry still counts as used, and ProcessCallback goes on to report
        // the failure.
        return manager.RetryBrowserLoginAfterInvalidOAuthState();
    }

    void Route(string scene)
    {
        state = FlowState.Routing;
        App.Settings.Delete(SignInFlow.RetryCountKey);
        // It tells of an attempt before this one.
        LoginNotice.Take();
        Finish(scene);
        // Load sets the pending scene while the state is still Routing. IsRoutingAuthoritative
        // therefore stays true without a gap after Completed, until HandleSceneLoaded sees the
        // scene.
        Load(scene);
        state = FlowState.Completed;
    }

    void FailToLogin(SignInFailure failure)
    {
        state = FlowState.Failed;
        if (failure.SignsOut) AuthService.ClearAuthState();
        if (failure.IsKept) failure.Error.PersistAuthError();
        // Left before the scene is loaded, for a login screen that does not exist yet; Say below
        // reaches one that is already listening.
        LoginNotice.Leave(failure.Error.Message.Or(LoginWords.Failed));
        SignInLog.Warn($"failed code={SignInLog.Quoted(failure.Error.Code)}");
        Finish(SceneNames.Login);
        Say(failure.Error.Message);
        // With the login scene already open nothing is loaded and the state stays Failed, which
        // counts neither as busy nor as routing.
        if (App.Scenes.Active?.Name != SceneNames.Login && App.Scenes.CanLoad(SceneNames.Login)) Load(SceneNames.Login);
    }

    void Finish(string scene)
    {
        SignInFlow.IsReturnExpected = false;
        GoogleAuthManager.Instance?.NotifyCallbackCoordinatorFinished();
        SignInLog.Note($"finalScene={scene}");
        // The start time is 0 unless MarkBrowserLoginStarted has run on this instance; the figure
        // is then the clock itself.
        SignInLog.Note($"elapsedMs={Math.Max(0, (App.Clock.RealTime - flowStartedAt) * 1000):0}");
    }

    void Load(string scene)
    {
        // Set before the load is asked for, so that HandleSceneLoaded knows the name however soon
        // the scene arrives.
        pendingRouteScene = scene;
        LudoMivelHomeSceneAsyncLoader.CancelPreload();
        LudoMivelHomeSceneAsyncLoader.ClearActiveLoad();
        App.Scenes.Load(scene);
    }
}
