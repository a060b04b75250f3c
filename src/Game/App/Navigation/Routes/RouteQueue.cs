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
        if (Waiting == route) Waiting = null;
        else Clear();
        var isReady = route is { IsLoaded: true, IsPreloading: false } && !navigator.IsAnyRouteClosing;
        if (isReady || !IsBusy) return false;
        (Waiting, tapTime) = (route, time);
        Log.Info($"[ScenePreload] Player route queued behind the single active preload. route={route.Traits.Id}");
        return true;
    }

    public bool TryOpen()
    {
        if (Waiting is not { } route || IsBusy) return false;
        Waiting = null;
        return route is MivelShopRoute ? navigator.OpenMivelShop(tapTime) : route.Open(tapTime);
    }

    public void Drop(Route route)
    {
        if (Waiting == route) Waiting = null;
    }

    /// <summary>A route that is not opened leads nowhere back the next time either.</summary>
    public void Clear()
    {
        Waiting?.WayBack = null;
        Waiting = null;
    }
}
