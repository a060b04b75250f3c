using static LudoMivel.Game.LudoMivelOnboardingPrefs;

namespace LudoMivel.Game;

/// <summary>Which scene follows the splash. Decided once, from what is stored, after the device check.</summary>
public sealed class StartupRoute(SplashManager splash)
{
    public const string ONBOARDING_FLOW_VERSION_KEY = "LM_ONBOARDING_FLOW_VERSION";

    /// <summary>A device below it chooses its country again. A stored country alone is no proof of a choice.</summary>
    public const int REQUIRED_ONBOARDING_FLOW_VERSION = 2;

    /// <summary>None while the route is open.</summary>
    public string? Target { get; private set; }

    public bool TargetsHome => LudoMivelHomeSceneAsyncLoader.IsHomeScene(Target);

    /// <summary>Asked afresh each time: a session may be cleared after it was checked.</summary>
    public bool CanEnterHomeOrProfileWithSessionTrust => splash.Session.IsTrusted;

    SplashSettings Scenes => splash.Settings;

    public static void MarkOnboardingDone()
    {
        App.Settings.SetInt("ONBOARDING_DONE", 1);
        App.Settings.SetInt(ONBOARDING_FLOW_VERSION_KEY, REQUIRED_ONBOARDING_FLOW_VERSION);
        App.Settings.Save();
    }

    public string GetOnboardingTargetFromCache()
    {
        var isOnboarded = App.Settings.GetInt(ONBOARDING_FLOW_VERSION_KEY) >= REQUIRED_ONBOARDING_FLOW_VERSION;
        if (AuthService.HasStoredSession)
        {
            if (splash.Session.Result == SplashManager.SavedSessionValidationResult.Invalid)
                return isOnboarded ? Scenes.LoginSceneName : Scenes.CountrySceneName;
            EnsureOnboardingKeysForStoredSession();
            var setsUp = splash.Session.NeedsProfile && App.Scenes.CanLoad(Scenes.ProfileSetupSceneName);
            return Guarded(setsUp ? Scenes.ProfileSetupSceneName : Scenes.HomeSceneName);
        }
        if (!isOnboarded || !HasValidCountry) return Scenes.CountrySceneName;
        splash.Look.ApplyBrandingFromCountryCode(GetCountryCode());
        return HasValidLanguage ? Scenes.LoginSceneName : Scenes.LanguageSceneName;
    }

    /// <summary>False when the route stands already, or cannot stand yet.</summary>
    public bool FinalizeStartupRoute(string? scene)
    {
        if (Target is not null) return false;
        if (!splash.Device.IsComplete)
        {
            Log.Info("[StartupRoute] Waiting for backend device check before routing.");
            splash.Device.StartDeviceCheckIfNeeded();
            return false;
        }
        Target = Guarded(scene.Or(Scenes.LoginSceneName));
        Log.Info($"[StartupRoute] country={GetCountryCode()} language={GetLanguageCode()} "
            + $"session={splash.Session.Result} finalScene={Target}");
        LudoMivelAppStartupProgress.SetRouteReady(TargetsHome);
        return true;
    }

    public void FinalizeFromCache()
    {
        if (Target is null) FinalizeStartupRoute(GetOnboardingTargetFromCache());
    }

    /// <summary>Where to go now. A scene that this build lacks must not leave the player on the splash.</summary>
    public string Destination() =>
        Guarded(Target ?? GetOnboardingTargetFromCache()) is var scene && App.Scenes.CanLoad(scene)
            ? scene
            : Scenes.LoginSceneName;

    string Guarded(string scene)
    {
        var needsTrust = LudoMivelHomeSceneAsyncLoader.IsHomeScene(scene)
            || scene.Equals(Scenes.ProfileSetupSceneName, StringComparison.OrdinalIgnoreCase);
        if (!needsTrust || CanEnterHomeOrProfileWithSessionTrust) return scene;
        Log.Warning($"[StartupRoute] Rejected {scene} without trusted session ({splash.Session.Result}).");
        return Scenes.LoginSceneName;
    }

    void EnsureOnboardingKeysForStoredSession()
    {
        var country = GetCountryCode().Or(NormalizeCountryCode(LudoMivelSession.CountryCode));
        SetCountry(country, SplashLook.GetCountryNameFromCode(country));
        SetLanguage(GetLanguageCode().Or(DefaultLanguageCode));
        MarkOnboardingDone();
        splash.Look.ApplyBrandingFromCountryCode(country);
    }
}
