namespace LudoMivel.Game;

/// <summary>Keeps the start of a Local Cup run from hanging. Not built yet.</summary>
public static class LudoMivelLocalCupLaunchTimeoutGuard
{
    /// <summary>A run that the backend has confirmed is not timed out.</summary>
    public static void MarkAuthoritativeResumeRunning() { }
}
