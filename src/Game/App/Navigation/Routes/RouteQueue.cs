namespace LudoMivel.Game;

/// <summary>The one tap that waits for a preload, a cancelled load or a close; a newer one replaces it.</summary>
sealed class RouteQueue(LudoMivelSceneNavigator navigator)
{
    float tapTime;

    public Route? Waiting { get; private set; }

    bool IsBusy => !navigator.CancelledLoads.IsEmpty || navigator.IsAnyIdlePreloadInFlight
        || navigator.IsAnyRouteClosing;

    public bool HoldIfBusy(Route route, float time)
    {
        Clear();
        var isReady = route is { IsLoaded: true, IsPreloading: false } && !navigator.IsAnyRouteClosing;
        if (isReady || !IsBusy) return false;
        (Waiting, tapTime) = (route, time);
        Log.Info($"[ScenePreload] Player route queued behind the single active preload. route={route.Traits.Id}");
        return true;
    }

    public bool TryOpen()
    {
        if (Waiting is not { } route || IsBusy) return false;
        Clear();
        return route is MivelShopRoute ? navigator.OpenMivelShop(tapTime) : route.Open(tapTime);
    }

    public void Drop(Route route)
    {
        if (Waiting == route) Clear();
    }

    public void Clear() => Waiting = null;
}
