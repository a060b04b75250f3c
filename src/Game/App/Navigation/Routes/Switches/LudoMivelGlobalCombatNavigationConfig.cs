namespace LudoMivel.Game;

/// <summary>The switches of <see cref="Routes.GlobalCombat"/> by their own names, offered to other areas.</summary>
public static class LudoMivelGlobalCombatNavigationConfig
{
    public const string GlobalCombatSceneName = SceneNames.GlobalCombat;

    public static bool UseGlobalCombatAdditiveScene { get => Route.UsesScene; set => Route.UsesScene = value; }
    public static bool KeepGlobalCombatSceneLoaded { get => Route.KeepsLoaded; set => Route.KeepsLoaded = value; }
    public static bool PreloadGlobalCombatScene { get => Route.Preloads; set => Route.Preloads = value; }

    static RouteTraits Route => Routes.GlobalCombat;
}
