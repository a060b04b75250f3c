namespace LudoMivel.Game;

/// <summary>The way back into an interrupted Global Combat run.</summary>
public static class GlobalCombatResumeState
{
    internal static readonly SoloResumeMarker Marker = new("LW_GLOBAL_COMBAT_RESUME_", () =>
        GlobalCombatSessionData.HasData && GlobalCombatSessionData.RunId > 0
        && GlobalCombatSessionData.Status.Word() != "submitted" ? GlobalCombatSessionData.RunId : null);

    public static bool HasPendingResume => Marker.HasPendingResume;
    public static string ResumeSceneName => Marker.ResumeSceneName;
    public static bool IsExpired => Marker.IsExpired;

    public static void MarkPending(string? sceneName) => Marker.MarkPending(sceneName);
    public static void Clear() => Marker.Clear();
}
