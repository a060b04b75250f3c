namespace LudoMivel.Game;

// Asks the backend every few seconds whether it still follows the run.
public sealed partial class LudoMivelSoloContestConnectivityGuard
{
    const double InitialProbeDelaySeconds = 4, ProbeIntervalSeconds = 5, ProbeTimeoutSeconds = 15;
    const double FailedProbeRetrySeconds = 2, BackendRuntimeRetrySeconds = 0.5, BackendRuntimeRepairTimeoutSeconds = 10;
    const int RequiredConsecutiveProbeFailures = 3;

    /// <summary>The number of the newest question; the answer to an older one comes too late.</summary>
    int probe;

    bool probeInFlight;
    double nextProbeAt, probeDeadline, backendRuntimeMissingSince = -1;
    int consecutiveProbeFailures;

    static double Now => App.Clock.RealTime;

    void ForgetProbes()
    {
        probe++;
        probeInFlight = false;
        consecutiveProbeFailures = 0;
        backendRuntimeMissingSince = -1;
        nextProbeAt = Now + InitialProbeDelaySeconds;
    }

    void Probe(SoloRun run)
    {
        if (probeInFlight)
        {
            if (Now >= probeDeadline) RegisterProbeFailure("backend_probe_timeout");
            return;
        }
        if (Now < nextProbeAt || run.EventId < 1 || run.EntryId < 1 || run.Token.IsBlank()) return;
        if (!HasBackendRuntime)
        {
            WaitForBackendRuntime();
            return;
        }
        backendRuntimeMissingSince = -1;
        probeInFlight = true;
        probeDeadline = Now + ProbeTimeoutSeconds;
        var asked = ++probe;
        LudoMivelSoloContestCheckpointService.FetchLatestCheckpoint(run.Mode, run.EventId, run.EntryId, run.RunId,
            run.Token, (ok, unauthorized, _, detail) =>
            {
                if (asked == probe && !IsDestroyed) TakeAnswer(ok, unauthorized, detail);
            });
    }

    void TakeAnswer(bool ok, bool unauthorized, string detail)
    {
        probeInFlight = false;
        if (ok)
        {
            consecutiveProbeFailures = 0;
            nextProbeAt = Now + ProbeIntervalSeconds;
        }
        else if (detail.Contains("backend_client_missing", StringComparison.OrdinalIgnoreCase)
            || detail.Contains("backend config is missing", StringComparison.OrdinalIgnoreCase))
            WaitForBackendRuntime();
        else if (unauthorized) Block("backend_probe_unauthorized");
        else RegisterProbeFailure("backend_probe_failed_" + NormalizeReason(detail));
    }

    void RegisterProbeFailure(string reason)
    {
        probe++;
        probeInFlight = false;
        consecutiveProbeFailures++;
        Log.Warning($"[SoloContestGuard] {reason} ({consecutiveProbeFailures}/{RequiredConsecutiveProbeFailures})");
        if (consecutiveProbeFailures >= RequiredConsecutiveProbeFailures) Block(reason);
        else nextProbeAt = Now + FailedProbeRetrySeconds;
    }

    /// <summary>The scene's line to the backend, repaired if it can be.</summary>
    static bool HasBackendRuntime =>
        HasClient || LudoMivelGameplayBackendBootstrap.EnsureRuntimeForActiveGameplayScene() is not null && HasClient;

    static bool HasClient => LudoMivelBackendClient.ResolveActive() is { config: not null };

    void WaitForBackendRuntime()
    {
        if (backendRuntimeMissingSince < 0)
        {
            backendRuntimeMissingSince = Now;
            Log.Warning("[SoloContestGuard] The scene has no line to the backend.");
        }
        if (Now - backendRuntimeMissingSince < BackendRuntimeRepairTimeoutSeconds)
            nextProbeAt = Now + BackendRuntimeRetrySeconds;
        else Block("backend_runtime_unavailable");
    }
}
