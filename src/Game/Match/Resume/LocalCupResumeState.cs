namespace LudoMivel.Game;

/// <summary>The way back into an interrupted Local Cup run, open for a minute.</summary>
public static class LocalCupResumeState
{
    public static void MarkPending(string sceneName) { }
    public static void Clear() { }
}
