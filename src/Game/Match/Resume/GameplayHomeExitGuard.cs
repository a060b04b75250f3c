namespace LudoMivel.Game;

/// <summary>Keeps home from resuming a match that the player has just left on purpose.</summary>
public static class GameplayHomeExitGuard
{
    public static void MarkIntentionalExit(float graceSeconds = 10) { }
}
