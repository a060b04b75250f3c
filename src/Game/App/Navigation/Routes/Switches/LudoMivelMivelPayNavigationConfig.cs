namespace LudoMivel.Game;

/// <summary>The switches of <see cref="Routes.MivelPay"/> by their own names, offered to other areas.</summary>
public static class LudoMivelMivelPayNavigationConfig
{
    public const string MivelPaySceneName = SceneNames.MivelPay;
    public const bool UseMivelPayAdditiveScene = true;
    public const int BaseSortingOrder = CanvasOrders.Route, ChildSortingOrder = CanvasOrders.MivelPayOverWallet;

    public static bool KeepMivelPaySceneLoaded { get => Route.KeepsLoaded; set => Route.KeepsLoaded = value; }
    public static bool PreloadMivelPayScene { get => Route.Preloads; set => Route.Preloads = value; }

    static RouteTraits Route => Routes.MivelPay;
}
