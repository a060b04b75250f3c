/*
 * Drives the login screen from state held elsewhere: the coordinator, SignInFlow,
 * GoogleAuthManager and AuthService. RefreshLoginState is the centre: it goes home when a session
 * is ready, shows the wait while a sign-in runs, and otherwise unlocks the button and shows the
 * last error. It runs on enabling, at the start, shortly after the app returns and when the busy
 * watch ends. The watch is a routine that polls a running sign-in and tries to recover one that
 * does not come back.
 */
using Coordinator = LudoMivel.Game.LudoMivelGoogleAuthCallbackCoordinator;

namespace LudoMivel.Game;

/// <summary>Decides what the login screen shows: the button, the wait, an error, or the way home.</summary>
public sealed partial class LoginManager : Component
{
    const string Opening = "Opening Google...";

    public string homeSceneName = SceneNames.Home;
    public float authBusyWatchSeconds = 12;

    [MayBeEmpty]
    public Button? googleLoginButton;

    [MayBeEmpty]
    public LoginPrototypeView? presentation;

    /// <summary>
    /// Once GoHome sets it, it stays set: refreshes stop there and the view remains locked until
    /// the scene goes.
    /// </summary>
    bool isRoutingScene;
    /// <summary>
    /// A null busyWatchRoutine means that no watch runs, which StartBusyWatch relies on.
    /// </summary>
    Routine? busyWatchRoutine, focusRefreshRoutine;

    public bool PresentationBusy => isRoutingScene || IsAuthBusy;

    /// <summary>
    /// Any one sign is enough. IsRoutingAuthoritative covers the time in which the coordinator
    /// still checks a new session.
    /// </summary>
    static bool IsAuthBusy => Coordinator.IsBusy || Coordinator.IsRoutingAuthoritative || SignInFlow.IsReturnExpected
        || GoogleAuthManager.Instance is { IsAuthBusy: true };

    public void ContinueWithGoogle()
    {
        // A tap during a running sign-in starts no second one, but still locks the button and
        // makes sure of the watch.
        if (!IsAuthBusy)
        {
            HideDeviceLinkedPanel();
            if (GoogleAuthManager.Instance is not { } manager)
            {
                Log.Error("GoogleAuthManager is missing.");
                SetRequestStatus("Sign-in is unavailable. GoogleAuthManager is missing from the scene.");
                return;
            }
            // Written before the call, so that an error raised at once can replace it.
            SetRequestStatus(Opening);
            manager.ContinueWithGoogle();
            ShowAuthErrorIfAny();
        }
        // Locks even if the sign-in failed at once. The watch then finds nothing busy after a
        // quarter of a second, and its refresh unlocks the button.
        SetGoogleButtonInteractable(false);
        StartBusyWatch();
    }

    protected override void OnEnable()
    {
        // Subscribed before the link is checked, so that a status raised by the check reaches the
        // screen.
        Coordinator.StatusChanged += HandleAuthFlowStatusChanged;
        Coordinator.CheckCurrentDeepLinkNow("LoginManager.OnEnable");
        RefreshLoginState();
    }

    protected override void OnStart()
    {
        LudoMivelDeviceLinkedOverlay.EnsureBuilt(this);
        LudoMivelDeviceAccountChangeRuntimeWiring.BeginScanWindow();
        HideDeviceLinkedPanel();
        // Comes before the refresh, which leaves the notice standing unless a wait or an error has
        // something to say.
        SetRequestStatus(LoginNotice.Take());
        RefreshLoginState();
    }

    protected override void OnDisable()
    {
        Coordinator.StatusChanged -= HandleAuthFlowStatusChanged;
        Stop(focusRefreshRoutine);
        StopBusyWatch();
    }

    protected override void OnAppFocus(bool focused) => RestartDelayedRefresh(focused);

    protected override void OnAppPause(bool paused) => RestartDelayedRefresh(!paused);

    void RestartDelayedRefresh(bool isBack)
    {
        if (!isBack) return;
        Coordinator.CheckCurrentDeepLinkNow("LoginManager.Return");
        // Focus and pause can both report one return; stopping the earlier routine leaves a single
        // refresh.
        Stop(focusRefreshRoutine);
        focusRefreshRoutine = Run(DelayedRefreshAfterReturn());
    }

    IEnumerator DelayedRefreshAfterReturn()
    {
        // The link was checked just before; the pause gives a returning sign-in time to settle
        // before its state is read.
        yield return Wait.Seconds(0.5f);
        RefreshLoginState();
    }

    void RefreshLoginState()
    {
        if (isRoutingScene) return;
        // A session that the coordinator still checks is not one yet.
        if (AuthService.IsLoggedIn && !Coordinator.IsRoutingAuthoritative) GoHome();
        else if (IsAuthBusy)
        {
            // "Opening Google..." stands while an answer is awaited, the other text once the
            // coordinator is at work on it.
            SetRequestStatus(Coordinator.IsBusy || Coordinator.IsRoutingAuthoritative ? "Signing you in..." : Opening);
            SetGoogleButtonInteractable(false);
            StartBusyWatch();
        }
        else
        {
            StopBusyWatch();
            SetGoogleButtonInteractable(true);
            ShowAuthErrorIfAny();
        }
    }

    void GoHome()
    {
        StopBusyWatch();
        // Set before the session and the router are called, so that a refresh in between cannot
        // request home twice.
        isRoutingScene = true;
        LudoMivelSession.SyncFromCanonicalLogin();
        LudoMivelPostLoginRouter.Request(homeSceneName, nameof(LoginManager));
    }

    /// <summary>
    /// While a watch runs, ??= starts no other, so repeated calls do not reset its count.
    /// </summary>
    void StartBusyWatch() => busyWatchRoutine ??= Run(WaitForAuthFlowResolution());

    void StopBusyWatch()
    {
        Stop(busyWatchRoutine);
        busyWatchRoutine = null;
    }

    IEnumerator WaitForAuthFlowResolution()
    {
        var since = App.Clock.RealTime;
        do
        {
            yield return Wait.Seconds(0.25f);
            // A phone stops the app while the player chooses an account; here it runs on behind the page.
            if (!App.Frame.HasFocus) since = App.Clock.RealTime;
            // continue jumps to the loop's condition, where a finished sign-in ends the watch.
            // With the default of 12, a stuck one is given up after 12 seconds in focus, and again
            // every 12 while it stays busy.
            if (!IsAuthBusy || App.Clock.RealTime - since < authBusyWatchSeconds) continue;
            since = App.Clock.RealTime;
            GiveUpWaiting();
        } while (IsAuthBusy && (!AuthService.IsLoggedIn || Coordinator.IsRoutingAuthoritative));
        // Cleared first, because the refresh can call StopBusyWatch, which would otherwise stop
        // this very routine.
        busyWatchRoutine = null;
        RefreshLoginState();
    }

    static void GiveUpWaiting()
    {
        Log.Warning("[LoginManager] The sign-in did not come back; trying a safe recovery.");
        // One last look for an answer that has arrived unnoticed, before the wait is declared
        // failed.
        Coordinator.CheckCurrentDeepLinkNow("LoginManager.AuthBusyWatchTimeout");
        // If the coordinator takes the failure or is at work, the flags are left to it.
        if (Coordinator.FailWaitingForCallback(GoogleAuthManager.NoCallback) || Coordinator.IsBusy) return;
        if (GoogleAuthManager.Instance is { } manager) manager.ForceClearBusyFlagsIfSafe();
        else SignInFlow.IsReturnExpected = false;
    }

    void HandleAuthFlowStatusChanged(string message)
    {
        // A blank message leaves the last text standing.
        if (!message.IsBlank()) SetRequestStatus(message);
        SetGoogleButtonInteractable(!IsAuthBusy);
        if (IsAuthBusy) return;
        // It has just been shown, and must not greet the player again.
        LoginNotice.Take();
        ShowAuthErrorIfAny();
    }

    void ShowAuthErrorIfAny()
    {
        var error = SignInError.Last;
        // Tested first, since these cases need the panel and not the status line. The error is not
        // cleared here, so the next refresh shows it again.
        if (error.IsOtherDeviceCase || error.IsSamePhoneAccountChangeCase) ShowDeviceLinkedPanel(error);
        else if (error.IsPresent) SetRequestStatus(LoginWords.BuildUserFacingAuthError(error.Code, error.Message));
    }

    void SetGoogleButtonInteractable(bool isOn) => googleLoginButton?.Interactable = isOn;

    void SetRequestStatus(string message)
    {
        // Written to the screen and to the panel, so it can be read whether or not the panel is
        // open.
        presentation?.SetStatus(message);
        requestStatusText?.Text = message;
    }
}
