namespace LudoMivel.Game;

/// <summary>Loads feature scenes while the lobby is idle: one by one, a breath apart, never under a finger.</summary>
sealed class IdlePreload(LudoMivelSceneNavigator navigator)
{
    static readonly Wait BreathingWindow = Wait.RealSeconds(0.35f);

    Routine? breathing;

    public Route? Next
    {
        get
        {
            for (var i = 0; i < Routes.PreloadOrder.Count; i++)
                if (navigator[Routes.PreloadOrder[i]] is { Traits.CanLoad: true } route && CanPreload(route))
                    return route;
            return null;
        }
    }

    public static bool CanPreload(Route route) => route is
    {
        Traits: { UsesScene: true, Preloads: true }, Phase: RoutePhase.Resting,
        IsLoaded: false, IsClosing: false, PreloadFailed: false,
    };

    public void Continue()
    {
        if (navigator.Queue.TryOpen() || navigator.AnyAdditiveUiVisibleOrOpening) return;
        if (breathing is not { Done: false }) breathing = navigator.Run(AfterBreathingWindow());
    }

    IEnumerator AfterBreathingWindow()
    {
        yield return BreathingWindow;
        while (NavigationWords.IsTouched) yield return null;
        breathing = null;
        if (!navigator.CancelledLoads.IsEmpty || navigator.Queue.TryOpen() || navigator.AnyAdditiveUiVisibleOrOpening)
            yield break;
        Next?.Preload();
    }
}
