namespace LudoMivel.Game;

/// <summary>Switches off copies inside home of the panels that have scenes of their own.</summary>
public static class LudoMivelHomePanelHostLegacyModeRuntimeGuard
{
    const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;

    static readonly string[] ForbiddenNames =
        ["RideroVarPanel", "GlobalCombatPanel", "WalletPanel", "ClassicPanel", "ElitePanel"];

    public static void Install()
    {
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Scenes.Loaded += OnSceneLoaded;
        Enforce(App.Scenes.Active);
    }

    public static void Enforce(Scene? scene)
    {
        if (scene is not { IsValid: true } || !scene.Name.Equals(SceneNames.Home, AnyCase)) return;
        var host = scene.Roots.SelectMany(root => root.SelfAndBelow())
            .FirstOrDefault(node => node.Name.Equals("PanelHost", AnyCase));
        if (host is not null) Sweep(host);
    }

    static void OnSceneLoaded(Scene scene, SceneMode mode) => Enforce(scene);

    static void Sweep(Node node)
    {
        if (!IsForbidden(node.Name)) Array.ForEach([.. node.Children], Sweep);
        else if (node.Active)
        {
            node.Active = false;
            Log.Warning($"[PanelHostCleanup] Disabled stale embedded panel at runtime: {node.Name}");
        }
    }

    static bool IsForbidden(string name) => ForbiddenNames.Any(panel => name.Equals(panel, AnyCase)
        || name.StartsWith(panel + " (", AnyCase) || name.StartsWith(panel + "_Legacy", AnyCase));
}
