namespace LudoMivel.Game;

/// <summary>Settles a Local Cup run that ends early.</summary>
public static class LudoMivelLocalCupQuitHandler
{
    public static bool IsExplicitQuitInFlight => App.Settings.GetInt("LUDOMIVEL_LOCAL_CUP_EXPLICIT_QUIT_IN_FLIGHT") == 1;

    /// <summary>The player was away for longer than allowed, and the run is being settled.</summary>
    public static bool IsDisconnectGraceExpiryPending => false;

    public static void HandleAppPauseChanged(bool paused) { }
}
