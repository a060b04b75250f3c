namespace LudoMivel.Game;

/// <summary>The gate's incremental half by its own name, offered to other areas.</summary>
public static class LudoMivelIncrementalWiringGate
{
    public static bool IsActive => LudoMivelHomeSystemGate.IsIncrementalMode;

    public static void ResetCache() => LudoMivelHomeSystemGate.ResetCache();
}
