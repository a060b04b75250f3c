/*
 * Starts a Google sign-in by opening the sign-in site's page, in the browser or in the app's own
 * page view, and resets the sign-in's state when it ends or the player logs out.
 * ContinueWithGoogle and the retry both check the build and then meet in
 * TryBeginBrowserGoogleLogin, which checks the market, opens a new flow and only then builds the
 * address. The wait is held in two flags, one in memory and one stored by SignInFlow; EndAuthFlow
 * switches both off. Faults are stored as a SignInError instead of being thrown.
 */
using Coordinator = LudoMivel.Game.LudoMivelGoogleAuthCallbackCoordinator;

namespace LudoMivel.Game;

/// <summary>Sends the player to the sign-in site, and signs them out. The way back is the coordinator's.</summary>
/// <remarks>It stands alone on its object: it outlives its scene, and a later copy destroys its own object.</remarks>
public sealed class GoogleAuthManager : Component
{
    public const string NoCallback = "Google sign-in did not return a valid callback. Please try again.";

    static readonly PerRun<GoogleAuthManager?> instance = new(() => null);

    public string loginSceneName = SceneNames.Login;

    /// <summary>Blank for the sign-in site's own.</summary>
    public string backendGoogleStartUrl = "";

    public static GoogleAuthManager? Instance => instance.Value.OrNull();

    public bool IsSignInInProgress { get; private set; }

    /// <summary>
    /// The last of the three is stored and so survives a restart; the in-memory flag does not.
    /// </summary>
    public bool IsAuthBusy => IsSignInInProgress || Coordinator.IsBusy || SignInFlow.IsReturnExpected;

    /// <summary>Puts it into the scene being built.</summary>
    public static GoogleAuthManager Carry() => new Node(nameof(GoogleAuthManager)).Add<GoogleAuthManager>();

    /// <summary>Offered, as are the next two.</summary>
    public string GetSavedAuthToken() => AuthService.GetAuthToken();

    public string GetSavedUserId() => AuthService.GetUserId();

    public bool IsLoggedInLocal() => AuthService.IsLoggedIn;

    public void ContinueWithGoogle()
    {
        HostedAuthInit.EnsureInitialized(nameof(ContinueWithGoogle));
        if (IsBuildAtFault()) return;
        if (IsSignInInProgress || Coordinator.IsBusy)
        {
            Log.Info("ContinueWithGoogle ignored because auth flow is already in progress.");
            return;
        }
        // Only a press of the button resets the count. The retry leaves it alone, or retries could
        // not be counted across attempts.
        App.Settings.SetInt(SignInFlow.RetryCountKey, 0);
        TryBeginBrowserGoogleLogin("button", playClick: true);
    }

    /// <summary>
    /// Returns false when a fault of the build or market kept the page from being opened; that
    /// fault is then stored as the last error.
    /// </summary>
    public bool RetryBrowserLoginAfterInvalidOAuthState()
    {
        if (IsBuildAtFault()) return false;
        // A market fault returns before the flag is set again, so without this the failed attempt
        // would still count as busy.
        IsSignInInProgress = false;
        Log.Warning("[GoogleAuthFlow] restarting browser login after invalid_oauth_state");
        return TryBeginBrowserGoogleLogin("invalid_oauth_state_retry", playClick: false);
    }

    /// <summary>For watchdogs: ends the wait unless a callback is being handled.</summary>
    public void ForceClearBusyFlagsIfSafe()
    {
        Coordinator.CheckCurrentDeepLinkNow("GoogleAuthManager.ForceClearBusyFlagsIfSafe");
        if (Coordinator.FailWaitingForCallback(NoCallback) || Coordinator.IsBusy) return;
        Log.Info("GoogleAuthManager: force clearing busy flags because no auth deep link is active.");
        EndAuthFlow();
    }

    public void NotifyCallbackCoordinatorFinished() => EndAuthFlow();

    /// <summary>The match records go too, so that the next account finds none of this one's.</summary>
    public void Logout()
    {
        AudioManager.Instance?.PlayClick();
        AuthService.Logout(loginSceneName);
        App.Settings.Delete("COUNTRY_CODE");
        App.Settings.Delete("LANGUAGE_CODE");
        SignInError.ClearLastAuthError();
        // Removes the flow's start time, so SignInFlow.Awaits refuses a callback that arrives
        // after the logout.
        SignInFlow.Close();
        EndAuthFlow();
    }

    protected override void OnWake()
    {
        // A later copy leaves before the lines below, which would otherwise end the wait of the
        // instance that is already running.
        if (Instance is not null)
        {
            Node.Destroy();
            return;
        }
        (instance.Value = this).Node.KeepAcrossLoads();
        Coordinator.CheckCurrentDeepLinkNow("GoogleAuthManager.Wake");
        TryClearStaleAuthReturnFlagEarly();
    }

    /// <summary>
    /// At wake no sign-in of this run has started, so a stored flag is left from an earlier one and
    /// would keep the screens waiting. The flow itself stays open: its callback is still accepted
    /// within ten minutes of its start.
    /// </summary>
    void TryClearStaleAuthReturnFlagEarly()
    {
        if (!SignInFlow.IsReturnExpected || Coordinator.IsBusy) return;
        Log.Info("[GoogleAuthFlow] Clearing the return flag of an earlier run.");
        EndAuthFlow();
    }

    protected override void OnStart() => HostedAuthInit.EnsureInitialized("GoogleAuthManager.Start");

    static bool IsBuildAtFault()
    {
        if (SignInStartPage.FaultOfBuild() is not { } fault) return false;
        Log.Error(fault.Message);
        fault.PersistAuthError();
        return true;
    }

    /// <summary>
    /// Returns true once the attempt has begun, even if no browser could be opened; that failure
    /// goes to the coordinator. The market is checked before any state changes, so a refusal leaves
    /// no flow open.
    /// </summary>
    bool TryBeginBrowserGoogleLogin(string reason, bool playClick)
    {
        if (SignInStartPage.FaultOfMarket() is { } fault)
        {
            fault.PersistAuthError();
            return false;
        }
        IsSignInInProgress = true;
        SignInError.ClearLastAuthError();
        // Must come before the address is built, because the address carries the new flow's id.
        SignInFlow.Open();
        Coordinator.MarkBrowserLoginStarted();
        if (playClick) AudioManager.Instance?.PlayClick();

        var page = backendGoogleStartUrl.Or($"https://{Sites.Current.signIn}/auth/google/start.php");
        var address = SignInStartPage.Address(page);
        Log.Info($"[GoogleAuthFlow] browserLoginStarted reason={reason} "
            + $"deviceIdPresent={LudoMivelDeviceIdentity.Saved != ""} hostedReady={HostedAuthInit.IsHostedAuthReady}");
        if (SignInFlow.IsLocal) Run(ShowPage(new(address), SignInFlow.Id));
        else if (!App.Device.Browser.Open(address))
            Coordinator.FailWaitingForCallback("No browser could be opened for the sign-in.");
        return true;
    }

    /// <summary>Unlike a browser, our own page view tells when the player has left it without an answer.</summary>
    static IEnumerator ShowPage(Uri address, string flow)
    {
        PageView.Open(address, []);
        while (PageView.Current is not null) yield return null;
        // A retry may have opened a newer flow while this page was up. Comparing ids keeps the old
        // page's closing from cancelling it.
        if (SignInFlow.Id == flow && Coordinator.FailWaitingForCallback(SignInFailure.Cancelled)) SignInFlow.Close();
    }

    /// <summary>
    /// The assignment runs through SignInFlow's setter, so the stored flag is saved as off too.
    /// </summary>
    void EndAuthFlow() => IsSignInInProgress = SignInFlow.IsReturnExpected = false;
}
