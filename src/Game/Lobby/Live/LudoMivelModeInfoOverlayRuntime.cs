namespace LudoMivel.Game;

/// <summary>The sheet with a mode's rules and prize tiers. Not built yet.</summary>
public static class LudoMivelModeInfoOverlayRuntime
{
    /// <summary>Whether the app has the sheet at all; no button leads to it until then.</summary>
    public static bool IsAvailable => false;

    public static void ShowRules(string modeKey) { }
}
