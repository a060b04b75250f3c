namespace LudoMivel.Game;

/// <summary>The switches of <see cref="Routes.Elite"/> by their own names, offered to other areas.</summary>
public static class LudoMivelEliteNavigationConfig
{
    public const string EliteSceneName = SceneNames.Elite;

    public static bool UseEliteAdditiveScene { get => Route.UsesScene; set => Route.UsesScene = value; }
    public static bool KeepEliteSceneLoaded { get => Route.KeepsLoaded; set => Route.KeepsLoaded = value; }
    public static bool PreloadEliteScene { get => Route.Preloads; set => Route.Preloads = value; }

    static RouteTraits Route => Routes.Elite;
}
