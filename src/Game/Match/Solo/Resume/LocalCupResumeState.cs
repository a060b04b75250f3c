namespace LudoMivel.Game;

/// <summary>The way back into an interrupted Local Cup run.</summary>
public static class LocalCupResumeState
{
    internal static readonly SoloResumeMarker Marker = new("LW_LOCAL_CUP_RESUME_",
        () => LocalCupSessionData.HasActiveUnsubmittedRun ? LocalCupSessionData.RunId : null);

    public static bool HasPendingResume => Marker.HasPendingResume;
    public static string ResumeSceneName => Marker.ResumeSceneName;
    public static bool CanResumeNow => Marker.CanResumeNow;
    public static bool IsExpired => Marker.IsExpired;

    public static void MarkPending(string? sceneName) => Marker.MarkPending(sceneName);
    public static void Clear() => Marker.Clear();
}
