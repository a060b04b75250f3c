namespace LudoMivel.Game;

/// <summary>Notes which Global Combat run is being launched. The board itself goes by the run's record.</summary>
public static class GlobalCombatLaunchHandoff
{
    const string Prefix = "GLOBAL_COMBAT_LAUNCH_";
    const int DefaultMoves = 30;

    static readonly string[] Keys =
        ["HAS_LAUNCH", "EVENT_ID", "ENTRY_ID", "RUN_ID", "SESSION_NAME", "ALLOWED_MOVES", "SCENE_NAME"];

    public static bool HasLaunch => Store.GetInt(Prefix + "HAS_LAUNCH") == 1;

    /// <summary>Offered.</summary>
    public static bool HasPendingLaunch => HasLaunch;
    public static int EventId => Store.GetInt(Prefix + "EVENT_ID");
    public static int EntryId => Store.GetInt(Prefix + "ENTRY_ID");
    public static int RunId => Store.GetInt(Prefix + "RUN_ID");

    /// <summary>Offered.</summary>
    public static string SessionName => Store.GetText(Prefix + "SESSION_NAME");
    public static int AllowedMoves => Store.GetInt(Prefix + "ALLOWED_MOVES", DefaultMoves);
    public static string SceneName => Store.GetText(Prefix + "SCENE_NAME", SceneNames.Gameplay);

    static SettingsStore Store => App.Settings;

    public static void Save(int eventId, int entryId, int runId, string? runRef, int allowedMoves, string? sceneName)
    {
        Store.SetInt(Prefix + "EVENT_ID", eventId);
        Store.SetInt(Prefix + "ENTRY_ID", entryId);
        Store.SetInt(Prefix + "RUN_ID", runId);
        Store.SetText(Prefix + "SESSION_NAME", runRef ?? "");
        Store.SetInt(Prefix + "ALLOWED_MOVES", allowedMoves < 1 ? DefaultMoves : allowedMoves);
        Store.SetText(Prefix + "SCENE_NAME", sceneName.Or(SceneNames.Gameplay));
        MarkReady();
    }

    public static void MarkReady()
    {
        Store.SetInt(Prefix + "HAS_LAUNCH", 1);
        Store.Save();
    }

    public static void Clear()
    {
        foreach (var key in Keys) Store.Delete(Prefix + key);
        Store.Save();
    }
}
