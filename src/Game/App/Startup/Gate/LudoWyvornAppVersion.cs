namespace LudoMivel.Game;

/// <summary>The version code that the backend is told.</summary>
public static class LudoWyvornAppVersion
{
    public static int GetVersionCode(int fallback) => Math.Max(fallback, 1);
}
