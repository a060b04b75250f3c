namespace LudoMivel.Game;

/// <summary>Settles a Global Combat run that ends early.</summary>
public static class LudoMivelGlobalCombatQuitHandler
{
    public static bool IsExplicitQuitInFlight => App.Settings.GetInt("LM_GC_EXPLICIT_QUIT_IN_FLIGHT") == 1;

    /// <summary>The player was away for longer than allowed, and the run is being settled.</summary>
    public static bool IsDisconnectGraceExpiryPending => false;

    public static void HandleAppPauseChanged(bool paused) { }
}
