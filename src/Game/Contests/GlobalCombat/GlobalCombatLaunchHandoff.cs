namespace LudoMivel.Game;

/// <summary>The Global Combat run that the lobby hands to the board. Writing and reading it: Not built yet.</summary>
public static class GlobalCombatLaunchHandoff
{
    static readonly string[] Keys =
        ["HAS_LAUNCH", "EVENT_ID", "ENTRY_ID", "RUN_ID", "SESSION_NAME", "ALLOWED_MOVES", "SCENE_NAME"];

    public static void Clear()
    {
        foreach (var key in Keys) App.Settings.Delete("GLOBAL_COMBAT_LAUNCH_" + key);
        App.Settings.Save();
    }
}
