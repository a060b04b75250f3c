namespace LudoMivel.Game;

/// <summary>
/// Watches a solo run, which counts only as far as the backend confirms it. When the backend is out of reach the run is
/// frozen, and the player goes home to take it up from the last confirmed move.
/// </summary>
public sealed partial class LudoMivelSoloContestConnectivityGuard : Component
{
    const float RouteDelay = 0.35f;
    const int LongestReason = 80;

    static readonly PerRun<bool> blocked = new(() => false);

    (string Mode, int RunId) activeRunKey;
    bool routeStarted;

    /// <summary>The run stands still.</summary>
    public static bool IsGameplayBlocked => blocked.Value;

    public static void Bootstrap() => EnsureInstance();

    public static LudoMivelSoloContestConnectivityGuard EnsureInstance() =>
        Resident.Ensure<LudoMivelSoloContestConnectivityGuard>(nameof(LudoMivelSoloContestConnectivityGuard));

    /// <summary>Whether the player may roll or move. An offline device freezes the run at once.</summary>
    public static bool EnsureOnlineForInput()
    {
        if (SoloRun.Current is null) return true;
        if (IsOffline) EnsureInstance().Block("device_reports_no_internet");
        return !IsOffline && !IsGameplayBlocked;
    }

    public static bool ShouldFreezeSimulation() => IsGameplayBlocked && SoloRun.Current is not null;

    /// <summary>The run could not begin, for something about it is not known.</summary>
    public static void NotifyStartupInitializationFailure(string reason) =>
        EnsureInstance().Block("startup_initialization_" + NormalizeReason(reason), isStartup: true);

    /// <summary>The backend does not follow the run's moves any more.</summary>
    public static void NotifyAuthoritativeTurnConflict(string code) =>
        EnsureInstance().Block("turn_chain_conflict_" + NormalizeReason(code));

    static bool IsOffline => App.Device.Network.Reach == Reachability.None;

    protected override void OnWake() => Reset(default);

    protected override void OnUpdate()
    {
        if (!GameplayScene.IsActive || SoloRun.Current is not { } run)
        {
            if (activeRunKey != default || IsGameplayBlocked) Reset(default);
            return;
        }
        if (run.IsBeingQuit || LudoMatchState.Instance is not { MatchStarted: 1, MatchEnded: not 1 }) return;
        if (activeRunKey != (run.Mode, run.RunId)) Reset((run.Mode, run.RunId));
        if (routeStarted) return;
        if (IsOffline) Block("device_reports_no_internet");
        else Probe(run);
    }

    void Reset((string, int) key)
    {
        activeRunKey = key;
        blocked.Value = routeStarted = false;
        ForgetProbes();
    }

    void Block(string reason, bool isStartup = false)
    {
        if (routeStarted || SoloRun.Current is not { IsBeingQuit: false } run) return;
        activeRunKey = (run.Mode, run.RunId);
        blocked.Value = routeStarted = true;
        probe++;
        probeInFlight = false;
        Log.Warning($"[SoloContestGuard] {run.Mode} run {run.RunId} is frozen. reason={reason}");
        LudoMivelReconnectLifecycleGuard.CaptureCurrent("solo_contest_connectivity_" + reason);
        run.MarkResumable(App.Scenes.Active?.Name ?? "");
        run.Quits.HandleAppPauseChanged(true);
        GameplayReconnectBannerUI.Instance.OrNull()?.Show(isStartup
            ? "Contest could not start safely. Rechecking your run from Home..."
            : "Internet connection lost. Gameplay paused. Restoring your last confirmed move...");
        Run(GoHome());
    }

    static IEnumerator GoHome()
    {
        yield return null;
        yield return Wait.RealSeconds(RouteDelay);
        if (GameplayScene.IsActive) App.Scenes.Load(SceneNames.Home);
    }

    static string NormalizeReason(string? reason)
    {
        var text = reason.Word().Replace(' ', '_').Replace('|', '_').Replace(':', '_');
        if (text == "") return "transport_error";
        return text.Length > LongestReason ? text[..LongestReason] : text;
    }
}
