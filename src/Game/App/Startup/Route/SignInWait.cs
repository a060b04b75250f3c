namespace LudoMivel.Game;

/// <summary>Holds the splash while a sign-in is on its way back. The callback's coordinator routes by itself.</summary>
sealed class SignInWait(SplashManager splash)
{
    const string ReturnKey = "AUTH_RETURN_IN_PROGRESS";
    const float Poll = 0.25f, Patience = 15, Settling = 0.3f;

    Routine? authWait;

    public static bool IsAuthFlowBusy => IsCoordinatorAtWork || GoogleAuthManager.Instance is { IsAuthBusy: true }
        || App.Settings.GetInt(ReturnKey) == 1 || IsAuthDeepLinkLaunch;

    static bool IsAuthDeepLinkLaunch =>
        App.Device.Links.Latest.StartsWith("ludomivel://auth", StringComparison.OrdinalIgnoreCase);

    static bool IsCoordinatorAtWork =>
        LudoMivelGoogleAuthCallbackCoordinator.IsBusy || LudoMivelGoogleAuthCallbackCoordinator.IsRoutingAuthoritative;

    public void StartAuthWait()
    {
        splash.Device.StartDeviceCheckIfNeeded();
        if (authWait is not { Done: false }) authWait = splash.Run(AuthWaitLoop());
    }

    IEnumerator AuthWaitLoop()
    {
        var quiet = 0f;
        while (quiet < Patience)
        {
            yield return Wait.Seconds(Poll);
            if (IsCoordinatorAtWork)
            {
                quiet = 0;
                continue;
            }
            if (AuthService.IsLoggedIn) yield return splash.Session.ValidateSavedSessionForStartup();
            if (splash.Session.IsTrusted || !IsAuthFlowBusy) break;
            quiet += Poll;
        }
        if (quiet >= Patience)
        {
            ClearBusyFlags();
            yield return Wait.Seconds(Settling);
        }
        splash.Routing.FinalizeFromCache();
        splash.Route();
    }

    static void ClearBusyFlags()
    {
        if (GoogleAuthManager.Instance is { } manager) manager.ForceClearBusyFlagsIfSafe();
        else App.Settings.SetInt(ReturnKey, 0);
        App.Settings.Save();
    }
}
