/*
 * Fills the animated splash's task list when it wakes, one task for each service that is switched
 * on. The list is static, so OnWake clears it first and then registers. Hosted sign-in gets a task
 * that also starts the service, while the named services are looked up in NamedService.All and
 * only watched. The splash later polls the functions given here, so they run long after OnWake has
 * returned.
 */
using static LudoMivel.Game.Legacy.LudoMivelAnimatedSplashController;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Tells the animated splash which services to wait for. <see cref="LudoMivelAppStartupProgress"/> replaced it; shown
/// in "Legacy.Splash.Animated".
/// </summary>
public sealed class LudoMivelSplashStartupServicesBootstrap : Component
{
    public bool IncludeHostedAuth = true, IncludeAuthentication = true, IncludeLaunchConfiguration = true;
    public bool IncludeCountryConfiguration = true, IncludePlayerSession = true;

    /// <summary>After this, a service that does not tell counts as ready.</summary>
    public float DiscoveryGraceSeconds = 1.2f;

    double startedAt;

    /// <summary>
    /// Subtracts as double and narrows only the small difference, which keeps fractions of a second
    /// exact in a long run.
    /// </summary>
    float Elapsed => (float)(App.Clock.RealTime - startedAt);

    protected override void OnWake()
    {
        startedAt = App.Clock.RealTime;
        ClearStartupTasks();
        if (IncludeHostedAuth) RegisterHostedApplication();
        if (IncludeAuthentication)
            RegisterStartupTask("Restoring secure session", 1, () => AuthService.HostedAuth is null ? 0 : 1,
                () => AuthService.HostedAuth is not null);
        if (IncludeLaunchConfiguration)
            Register("Loading launch configuration", 0.9f, "LudoMivelAppLaunchConfig", "LudoMivelLaunchConfig",
                "AppLaunchConfig", "LaunchConfigService", "LudoMivelRemoteConfig");
        if (IncludeCountryConfiguration)
            Register("Loading country configuration", 0.8f, "LudoMivelCountryConfig", "LudoMivelCountryConfiguration",
                "CountryConfigService", "LudoMivelCountryService");
        if (IncludePlayerSession)
            Register("Restoring player profile", 1.1f, "LudoMivelSession", "LudoMivelPlayerSession",
                "LudoMivelProfileService", "LudoMivelPlayerProfileService", "PlayerSession");
    }

    static void RegisterHostedApplication()
    {
        var asked = false;
        string? error = null;
        RegisterStartupTask("Initializing sign-in services", 1.2f, () => HostedAuthInit.IsHostedAuthReady ? 1 : 0.12f,
            IsDone, () => error is not null, () => error);

        // The first poll starts the service, and asked is set before the call so that a failure is
        // not tried again. The exception is caught here to keep its message: StartupTask would
        // swallow it and answer only false.
        bool IsDone()
        {
            if (HostedAuthInit.IsHostedAuthReady) return true;
            if (asked) return false;
            asked = true;
            try
            {
                HostedAuthInit.EnsureInitialized("AnimatedSplash");
            }
            catch (Exception failure)
            {
                error = failure.GetBaseException().Message;
            }
            return false;
        }
    }

    void Register(string label, float weight, params string[] names)
    {
        // Looks once, at wake. If none of the names is listed, no task is made and nothing is
        // waited for. A service without IsReady counts as done after the grace time.
        if (NamedService.All.Value.Find(one => names.Contains(one.Name, StringComparer.OrdinalIgnoreCase)) is { } found)
            RegisterStartupTask(label, weight, () => ProgressOf(found),
                found.IsReady ?? (() => Elapsed >= DiscoveryGraceSeconds), found.HasFailed, found.Error);
    }

    float ProgressOf(NamedService service)
    {
        // 45 becomes 0.45, while 1 stays 1 and means full, not one percent.
        if (service.Progress?.Invoke() is { } told) return told > 1 ? told / 100 : told;
        if (service.IsReady is { } isReady) return isReady() ? 1 : 0.15f;
        // Without any answer, time stands in: 0.6 s of 1.2 gives 0.5. The floor of 0.2 prevents a
        // division by zero, and StartupTask clamps what exceeds 1.
        return Elapsed / Math.Max(DiscoveryGraceSeconds, 0.2f);
    }
}
