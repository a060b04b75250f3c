namespace LudoMivel.Game;

/// <summary>Starts the hosted authentication service, in three attempts at most. Its users poll it.</summary>
public sealed class HostedAuthInit : Component
{
    public const string ExpectedProjectId = "ludomivel";
    public const int MaxInitAttempts = 3;

    const float RetrySeconds = 2, DependencyCheckHeartbeatSeconds = 5, DependencyCheckTimeoutSeconds = 45;
    const string Tag = "[HostedAuthInit]";

    static readonly PerRun<HostedAuthInit?> instance = new(() => null);

    IHostedAuthService? ready;
    string project = "", error = "";
    int attempts;
    bool hasBegun, isChecking;

    /// <summary>A deployment or a test puts its own here before the first scene.</summary>
    public static PerRun<IHostedAuthService> Service { get; } = new(() => new LocalHostedAuth());

    /// <summary>The service, once it is ready.</summary>
    public static IHostedAuthService? AppInstance => instance.Value?.ready;

    public static bool IsHostedAuthReady => AppInstance is not null;
    public static bool IsInitializing => instance.Value?.isChecking == true;
    public static string ActiveProjectId => instance.Value?.project ?? "";
    public static string LastInitError => instance.Value?.error ?? "";
    public static int InitAttemptCount => instance.Value?.attempts ?? 0;
    public static bool IsExpectedProject => !IsHostedAuthReady || ActiveProjectId.Word() == ExpectedProjectId;

    public static string ProjectMismatchMessage => IsExpectedProject
        ? ""
        : $"The hosted authentication project is {ActiveProjectId.Or("(unknown)")} and not {ExpectedProjectId}. "
            + "Rebuild the app with the right service configuration.";

    public static void BootstrapAfterSceneLoad() => EnsureInitialized("RuntimeBootstrap");

    public static void EnsureInitialized(string reason) =>
        (instance.Value.OrNull() ?? Resident.Ensure<HostedAuthInit>("HostedAuthManager_Runtime"))
        .BeginInitialization(reason);

    protected override void OnWake()
    {
        if (instance.Value != null) Node.Destroy();
        else (instance.Value = this).Node.KeepAcrossLoads();
    }

    protected override void OnStart() => EnsureInitialized("Start");

    void BeginInitialization(string reason)
    {
        if (hasBegun) return;
        hasBegun = true;
        Run(Initialize(reason));
    }

    IEnumerator Initialize(string reason)
    {
        while (true)
        {
            (isChecking, error) = (true, "");
            Log.Info($"{Tag} Attempt {++attempts}/{MaxInitAttempts} reason={reason}");
            var check = Check(Service.Value);
            if (!check.IsCompleted) yield return WatchDependencyCheckTimeout(check);
            isChecking = false;
            if (HandleDependencyCheckCompleted(check)) yield break;
            if (attempts == MaxInitAttempts) break;
            yield return Wait.RealSeconds(RetrySeconds);
        }
        Log.Error($"{Tag} Giving up after {attempts} attempts. The browser sign-in can still go on. {error}");
    }

    /// <summary>A check that cannot even start fails like any other.</summary>
    static Task<bool> Check(IHostedAuthService service)
    {
        try
        {
            return service.CheckDependencies();
        }
        catch (Exception failure)
        {
            return Task.FromException<bool>(failure);
        }
    }

    /// <summary>A project that cannot be read is not the expected one.</summary>
    static string ProjectOf(IHostedAuthService service)
    {
        try
        {
            return service.ProjectId.Or("");
        }
        catch (Exception failure)
        {
            Log.Warning($"{Tag} The project could not be read: {failure.Message}");
            return "";
        }
    }

    /// <summary>A late check is reported, and still waited for.</summary>
    IEnumerator WatchDependencyCheckTimeout(Task check)
    {
        var start = App.Clock.RealTime;
        for (var beat = DependencyCheckHeartbeatSeconds; !check.IsCompleted;)
        {
            yield return null;
            if (App.Clock.RealTime - start < beat) continue;
            if (beat >= DependencyCheckTimeoutSeconds && error == "")
                Log.Error($"{Tag} {error = $"The dependency check is still pending after {beat} s."}");
            else Log.Info($"{Tag} The dependency check is pending after {beat} s, attempt {attempts}.");
            beat += DependencyCheckHeartbeatSeconds;
        }
    }

    bool HandleDependencyCheckCompleted(Task<bool> check)
    {
        if (check is not { IsCompletedSuccessfully: true, Result: true })
        {
            error = check.IsCanceled ? "The dependency check was cancelled."
                : check.IsFaulted ? $"The dependency check failed: {check.Exception.InnerException}"
                : "The service is not available on this device.";
            Log.Error($"{Tag} {error}");
            return false;
        }
        AuthService.HostedAuth = ready = Service.Value;
        project = ProjectOf(ready);
        if (!IsExpectedProject) Log.Error($"{Tag} {ProjectMismatchMessage}");
        LudoMivelCrashReporter.ScheduleInitializeAfterHostedAuthReady(this);
        return true;
    }
}
