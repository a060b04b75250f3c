namespace LudoMivel.Game;

/// <summary>The switches of <see cref="Routes.Classic"/> by their own names, offered to other areas.</summary>
public static class LudoMivelClassicNavigationConfig
{
    public const string ClassicSceneName = SceneNames.Classic;

    public static bool UseClassicAdditiveScene { get => Route.UsesScene; set => Route.UsesScene = value; }
    public static bool KeepClassicSceneLoaded { get => Route.KeepsLoaded; set => Route.KeepsLoaded = value; }
    public static bool PreloadClassicScene { get => Route.Preloads; set => Route.Preloads = value; }

    static RouteTraits Route => Routes.Classic;
}
