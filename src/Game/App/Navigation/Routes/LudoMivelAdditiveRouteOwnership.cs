namespace LudoMivel.Game;

/// <summary>
/// Sends those who open a route as a panel of home to its scene, unless the navigator has just fallen back.
/// </summary>
public static class LudoMivelAdditiveRouteOwnership
{
    public const float LegacyFallbackAuthorizationLifetimeSeconds = 5;

    static readonly PerRun<Dictionary<HomePanelId, double>> expiries = new(() => []);
    static readonly PerRun<Dictionary<HomePanelId, int>> scopeDepths = new(() => []);

    public static string Normalize(string? name) => name.Word().Replace(" ", "").Replace("_", "").Replace("-", "");

    public static bool TryGetAdditiveRootRoute(string? panelName, out HomePanelId id)
    {
        var word = Normalize(panelName);
        id = Routes.All.FirstOrDefault(route => route.Words.Contains(word))?.Panel ?? HomePanelId.None;
        return id != HomePanelId.None;
    }

    public static bool IsAdditiveRootRoute(HomePanelId id) => Routes.OfPanel(id) is not null;

    public static bool IsAdditiveFeatureEnabled(HomePanelId id) =>
        id == HomePanelId.MivelPay || Routes.OfPanel(id) is { UsesScene: true };

    public static bool ShouldBlockLegacyRootOpen(HomePanelId id) => IsAdditiveFeatureEnabled(id) && !IsAuthorized(id);

    public static bool ShouldBlockLegacyRootOpen(string? panelName) =>
        TryGetAdditiveRootRoute(panelName, out var id) && ShouldBlockLegacyRootOpen(id);

    /// <summary>Lets one open of the panel through, if it comes soon.</summary>
    public static void AuthorizeLegacyFallback(HomePanelId id, string? reason = null)
    {
        if (IsAdditiveRootRoute(id))
            expiries.Value[id] = App.Clock.RealTime + LegacyFallbackAuthorizationLifetimeSeconds;
    }

    public static bool ConsumeLegacyFallbackAuthorization(HomePanelId id) =>
        IsInScope(id) || (expiries.Value.Remove(id, out var expiry) && App.Clock.RealTime <= expiry);

    /// <summary>Lets every open of the panel through until the scope is disposed.</summary>
    public static IDisposable BeginLegacyFallbackScope(HomePanelId id, string? reason = null)
    {
        if (!IsAdditiveRootRoute(id)) return LegacyFallbackScope.Empty;
        expiries.Value.Remove(id);
        scopeDepths.Value[id] = scopeDepths.Value.GetValueOrDefault(id) + 1;
        return new LegacyFallbackScope(id);
    }

    public static bool TryOpenAdditiveRoute(HomePanelId id, float tapTime) =>
        IsAdditiveFeatureEnabled(id) && LudoMivelSceneNavigator.Active?.Open(Routes.OfPanel(id)!, tapTime) == true;

    /// <summary>What every opener of a panel asks first. True: the scene was asked, and the panel stays shut.</summary>
    public static bool Reroute(HomePanelId id, float tapTime = 0)
    {
        if (!ShouldBlockLegacyRootOpen(id))
        {
            ConsumeLegacyFallbackAuthorization(id);
            return false;
        }
        TryOpenAdditiveRoute(id, tapTime);
        return true;
    }

    static bool IsInScope(HomePanelId id) => scopeDepths.Value.GetValueOrDefault(id) > 0;

    static bool IsAuthorized(HomePanelId id) =>
        IsInScope(id) || (expiries.Value.TryGetValue(id, out var expiry) && App.Clock.RealTime <= expiry);

    sealed class LegacyFallbackScope(HomePanelId id) : IDisposable
    {
        public static readonly LegacyFallbackScope Empty = new(HomePanelId.None);

        bool disposed;

        public void Dispose()
        {
            if (!disposed && IsInScope(id)) scopeDepths.Value[id]--;
            disposed = true;
        }
    }
}
