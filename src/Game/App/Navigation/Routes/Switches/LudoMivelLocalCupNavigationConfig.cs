namespace LudoMivel.Game;

/// <summary>The switches of <see cref="Routes.LocalCup"/> by their own names, offered to other areas.</summary>
public static class LudoMivelLocalCupNavigationConfig
{
    public const string LocalCupSceneName = SceneNames.LocalCup;

    public static bool UseLocalCupAdditiveScene { get => Route.UsesScene; set => Route.UsesScene = value; }
    public static bool KeepLocalCupSceneLoaded { get => Route.KeepsLoaded; set => Route.KeepsLoaded = value; }
    public static bool PreloadLocalCupScene { get => Route.Preloads; set => Route.Preloads = value; }

    static RouteTraits Route => Routes.LocalCup;
}
