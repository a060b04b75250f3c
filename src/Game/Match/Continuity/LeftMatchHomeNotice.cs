namespace LudoMivel.Game;

/// <summary>Tells a player at home why a match was left.</summary>
public static class LeftMatchHomeNotice
{
    /// <summary>The player has confirmed the quit, and the backend is being told.</summary>
    public static bool IsExplicitQuitInProgress => false;

    public static void MarkPending(string message) { }
}
