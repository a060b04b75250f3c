namespace LudoMivel.Game;

/// <summary>How far the app has come on its way to the first real scene. Not built yet.</summary>
public static class LudoMivelAppStartupProgress
{
    /// <summary>From 0 to 1; counts only while the start leads home.</summary>
    public static void SetSceneLoadProgress(float progress) { }
}
