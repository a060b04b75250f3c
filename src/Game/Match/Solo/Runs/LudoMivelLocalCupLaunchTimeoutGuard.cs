namespace LudoMivel.Game;

/// <summary>
/// Allows one start of a Local Cup run at a time and keeps it from hanging on its sheet. It never cancels the run: a
/// reply that comes late is still honoured.
/// </summary>
public sealed class LudoMivelLocalCupLaunchTimeoutGuard : Component
{
    public const float TimeoutSeconds = 45;

    const string CouldNotStart = "Could not start Local Cup. Please try again.";

    Routine? watchdog;
    bool hasTimedOut;

    public static bool IsPending => EnsureInstance().watchdog is { Done: false };

    /// <summary>The last start's sheet was closed by the guard and not by the player, who still wants the run.</summary>
    public static bool HasTimedOut => EnsureInstance().hasTimedOut;

    public static void Install() => EnsureInstance();

    public static LudoMivelLocalCupLaunchTimeoutGuard EnsureInstance() =>
        Resident.Ensure<LudoMivelLocalCupLaunchTimeoutGuard>(nameof(LudoMivelLocalCupLaunchTimeoutGuard));

    /// <summary>False while another start is under way.</summary>
    public static bool TryBegin()
    {
        if (IsPending) return false;
        var guard = EnsureInstance();
        (guard.hasTimedOut, guard.watchdog) = (false, guard.Run(guard.Watch()));
        return true;
    }

    /// <summary>True when the start has failed, and the player has been told.</summary>
    public static bool HandleStartRunResult(LocalCupActionResultDto? result)
    {
        StopWatchdog();
        if (result is { success: true }) return false;
        HideMatchFlowAndRefresh((result?.message).Or(CouldNotStart));
        return true;
    }

    /// <summary>A run that the backend has confirmed is not timed out.</summary>
    public static void MarkAuthoritativeResumeRunning() => StopWatchdog();

    public static void StopWatchdog() => EnsureInstance().watchdog?.Stop();

    static void HideMatchFlowAndRefresh(string message)
    {
        Log.Warning($"[LocalCupLaunchTimeout] The run did not start. message={message}");
        LudoMivelAAAMatchFlowPresenter.Hide(LudoMivelAAAMatchFlowPresenter.Mode.Cup);
        HomeLobby.Tell(message);
        Find.First<LudoMivelAAARideroVarPanelBackendBinder>()?.OnStartCancelled();
    }

    IEnumerator Watch()
    {
        yield return Wait.RealSeconds(TimeoutSeconds);
        hasTimedOut = true;
        HideMatchFlowAndRefresh("Local Cup is taking too long to start. Please try again.");
    }
}
