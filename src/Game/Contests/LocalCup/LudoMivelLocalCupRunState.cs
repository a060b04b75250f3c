namespace LudoMivel.Game;

/// <summary>
/// How a Local Cup run was started, from which its record can be made again. Starting a run: Not built yet.
/// </summary>
public static class LudoMivelLocalCupRunState
{
    static readonly string[] Keys = ["EVENT_ID", "RUN_ID", "SCENE_NAME", "START_RAW", "ENTRY_LABEL", "TITLE"];

    public static bool HasRun => LocalCupSessionData.RunId > 0 || LocalCupSessionData.EventId > 0;

    /// <summary>Makes the run record again.</summary>
    public static void SyncLegacyGameplaySession() { }

    /// <summary>The run record goes with it.</summary>
    public static void Clear()
    {
        foreach (var key in Keys) App.Settings.Delete("LUDOMIVEL_LOCAL_CUP_" + key);
        LocalCupSessionData.Clear();
    }
}
