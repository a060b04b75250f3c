namespace LudoMivel.Game;

/// <summary>The switches of <see cref="Routes.Wallet"/> by their own names, offered to other areas.</summary>
public static class LudoMivelWalletNavigationConfig
{
    public const string WalletSceneName = SceneNames.Wallet;

    public static bool UseWalletAdditiveScene { get => Route.UsesScene; set => Route.UsesScene = value; }
    public static bool KeepWalletSceneLoaded { get => Route.KeepsLoaded; set => Route.KeepsLoaded = value; }
    public static bool PreloadWalletScene { get => Route.Preloads; set => Route.Preloads = value; }

    static RouteTraits Route => Routes.Wallet;
}
