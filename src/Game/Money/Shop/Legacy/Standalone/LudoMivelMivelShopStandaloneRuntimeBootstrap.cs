/*
 * Readies a loaded shop scene that runs without home, and returns false for another scene without
 * changing it. It ensures camera and input, wakes the active backend client or makes a bridge,
 * opens the shop and adds the component that tends it from then on. A second call finds these
 * nodes by name instead of making more.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Gives a shop that is the first scene what home would bring; shown in "Legacy.Shop.Standalone".</summary>
public static class LudoMivelMivelShopStandaloneRuntimeBootstrap
{
    public const string EnvironmentName = "MivelShopSceneRuntimeEnvironment";
    public const string BackendName = "MivelShopStandaloneBackend";

    public static void EnsureStandaloneRuntime() => EnsureStandaloneRuntimeForScene(App.Scenes.Active);

    public static bool EnsureStandaloneRuntimeForScene(Scene? scene)
    {
        if (scene is not { IsLoaded: true } || new StandaloneShop(scene) is not { IsAlone: true } shop) return false;
        shop.EnsureServices();
        if (LudoMivelBackendClient.ResolveActive() is { } client)
        {
            client.Node.Active = true;
            client.config ??= LudoMivelBackendConfig.Load();
        }
        else shop.Ensure<LudoMivelBackendBridge>(BackendName).SetConfig(LudoMivelBackendConfig.Load());
        shop.Named<Graphic>("MivelShopInputBlocker")?.Node.Hidden();
        shop.Open();
        shop.Ensure<LudoMivelMivelShopSceneRuntimeEnvironment>(EnvironmentName);
        return true;
    }
}
