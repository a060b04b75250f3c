namespace LudoMivel.Game;

/// <summary>Settles a Local Cup run that ends early.</summary>
public static class LudoMivelLocalCupQuitHandler
{
    public static bool IsExplicitQuitInFlight => App.Settings.GetInt("LUDOMIVEL_LOCAL_CUP_EXPLICIT_QUIT_IN_FLIGHT") == 1;

    public static void HandleAppPauseChanged(bool paused) { }
}
