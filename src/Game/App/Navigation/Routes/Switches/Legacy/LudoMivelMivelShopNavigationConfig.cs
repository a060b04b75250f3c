namespace LudoMivel.Game.Legacy;

/// <summary>The switches of <see cref="Routes.MivelShop"/> by their own names, offered to other areas.</summary>
public static class LudoMivelMivelShopNavigationConfig
{
    public const string MivelShopSceneName = SceneNames.MivelShop;
    public const int BaseSortingOrder = CanvasOrders.MivelShop;

    public static bool UseMivelShopAdditiveScene { get => Route.UsesScene; set => Route.UsesScene = value; }
    public static bool KeepMivelShopSceneLoaded { get => Route.KeepsLoaded; set => Route.KeepsLoaded = value; }
    public static bool PreloadMivelShopScene { get => Route.Preloads; set => Route.Preloads = value; }

    static RouteTraits Route => Routes.MivelShop;
}
