namespace LudoMivel.Game;

/// <summary>The way back into an interrupted Global Combat run, open for a minute.</summary>
public static class GlobalCombatResumeState
{
    public static void MarkPending(string sceneName) { }
    public static void Clear() { }
}
