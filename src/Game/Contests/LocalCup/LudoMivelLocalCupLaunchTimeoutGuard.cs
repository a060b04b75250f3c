namespace LudoMivel.Game;

/// <summary>Keeps the start of a Local Cup run from hanging. Not built yet.</summary>
public static class LudoMivelLocalCupLaunchTimeoutGuard
{
    public static bool TryBegin() => true;

    public static void StopWatchdog() { }

    /// <summary>A run that the backend has confirmed is not timed out.</summary>
    public static void MarkAuthoritativeResumeRunning() { }
}
