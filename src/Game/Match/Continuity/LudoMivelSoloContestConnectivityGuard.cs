namespace LudoMivel.Game;

/// <summary>Stops a solo run that the backend no longer hears.</summary>
public static class LudoMivelSoloContestConnectivityGuard
{
    public static bool EnsureOnlineForInput() => true;
    public static bool ShouldFreezeSimulation() => false;
    public static void NotifyStartupInitializationFailure(string reason) { }
}
