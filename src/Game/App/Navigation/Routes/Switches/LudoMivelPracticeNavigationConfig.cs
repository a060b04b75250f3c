namespace LudoMivel.Game;

/// <summary>The switches of <see cref="Routes.Practice"/> by their own names, offered to other areas.</summary>
public static class LudoMivelPracticeNavigationConfig
{
    public const string PracticeSceneName = SceneNames.Practice;

    public static bool UsePracticeAdditiveScene { get => Route.UsesScene; set => Route.UsesScene = value; }
    public static bool KeepPracticeSceneLoaded { get => Route.KeepsLoaded; set => Route.KeepsLoaded = value; }
    public static bool PreloadPracticeScene { get => Route.Preloads; set => Route.Preloads = value; }

    static RouteTraits Route => Routes.Practice;
}
