namespace LudoMivel.Game;

/// <summary>Refuses home to a player who is not signed in or has not finished the profile.</summary>
public static class LudoMivelHomeSceneAuthGuard
{
    public const string LoginSceneName = SceneNames.Login, ProfileSetupSceneName = SceneNames.ProfileSetup;

    static readonly PerRun<SceneLoad?> redirect = new(() => null);

    /// <summary>Signed in, with a finished profile or in a build that cannot set one up.</summary>
    public static bool MayEnterHome => AuthService.IsLoggedIn
        && (App.Settings.GetInt("NEEDS_PROFILE_SETUP") != 1 || !App.Scenes.CanLoad(ProfileSetupSceneName));

    /// <summary>For an app that starts straight in home; the splash does its own routing.</summary>
    public static void AfterSceneLoad() => TryRedirectFromHomeScene();

    /// <summary>True also when home is not the active scene.</summary>
    public static bool IsHomeSceneAllowed()
    {
        if (LudoMivelHomeSystemGate.IsIncrementalMode || App.Scenes.Active?.Name != SceneNames.Home) return true;
        SyncSession();
        return MayEnterHome;
    }

    /// <summary>True when home may stay; false when the player is being sent away.</summary>
    public static bool TryRedirectFromHomeScene()
    {
        if (IsHomeSceneAllowed()) return true;
        if (redirect.Value is { Done: false }) return false;
        if (AuthService.IsLoggedIn)
            Log.Info("[HomeSystem] Profile setup required — loading ProfileSetupScene. needsProfileSetup="
                + App.Settings.GetInt("NEEDS_PROFILE_SETUP"));
        else Log.Warning($"[HomeSystem] No local session — loading LoginScene. loggedInFlag={AuthService.IsSignedIn} "
            + $"tokenPresent={AuthService.GetAuthToken() != ""} userIdPresent={AuthService.GetUserId() != ""}");
        redirect.Value = App.Scenes.Load(AuthService.IsLoggedIn ? ProfileSetupSceneName : LoginSceneName);
        return false;
    }

    public static void SyncSession()
    {
        LudoMivelLegacyAuthSessionBridge.SyncNow();
        LudoMivelSession.SyncFromCanonicalLogin();
    }
}
