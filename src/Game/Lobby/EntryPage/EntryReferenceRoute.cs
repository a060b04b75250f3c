namespace LudoMivel.Game;

/// <summary>Opens Elite as the entry page of one sub-mode. Opened any other way, Elite shows its own panel.</summary>
public static class EntryReferenceRoute
{
    static readonly PerRun<bool> desiredArena = new(() => false), isOpen = new(() => false);

    public static bool DesiredArena => desiredArena.Value;

    /// <summary>From <see cref="Open"/> until Elite is left.</summary>
    public static bool IsOpen => isOpen.Value;

    public static void Open(LudoMivelAAAHomeController? home, bool arena)
    {
        if (home == null) return;
        desiredArena.Value = arena;
        home.OpenElite();
        if (home.IsActiveAndEnabled) home.Run(WhileEliteIsUp(home.Navigator));
    }

    static IEnumerator WhileEliteIsUp(LudoMivelSceneNavigator navigator)
    {
        isOpen.Value = true;
        try
        {
            while (navigator.EliteOwnsBack || navigator.QueuedRoute == Routes.Elite.Id) yield return null;
        }
        finally
        {
            isOpen.Value = false;
        }
    }
}
