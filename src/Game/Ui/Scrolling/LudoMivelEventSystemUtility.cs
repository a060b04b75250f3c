namespace LudoMivel.Game;

/// <summary>Keeps one input router when scenes that bring their own are loaded over each other.</summary>
public static class LudoMivelEventSystemUtility
{
    public static InputRouter EnsureSingle(string? createName = null, Scene? moveCreatedToScene = null)
    {
        var routers = Find.All<InputRouter>(inactive: true);
        if (routers.Count == 0) return Create(createName, moveCreatedToScene);

        var keeper = InputRouter.Current ?? routers.MaxBy(Score)!;
        (keeper.Node.Active, keeper.Enabled) = (true, true);
        foreach (var other in routers)
        {
            if (other == keeper) continue;
            // One that shares its object with a screen must not take the screen along.
            if (other.Node is { ChildCount: 0, Components.Count: 1 }) other.Node.Destroy();
            else other.Destroy();
        }
        return keeper;
    }

    static InputRouter Create(string? name, Scene? scene)
    {
        var node = new Node(string.IsNullOrWhiteSpace(name) ? "EventSystem" : name);
        if (scene is { IsValid: true }) node.MoveTo(scene);
        return node.Add<InputRouter>();
    }

    static int Score(InputRouter router)
    {
        var node = router.Node;
        return (node.Name.HoldsAny("StandaloneEventSystem", "EventSystem_RuntimeRepair") ? 40 : 70)
            + (node.Scene is { IsValid: true } scene && scene.Name.HoldsAny("Home", "Splash") ? 20 : 0)
            + (node.IsActive ? 10 : node.Active ? 5 : 0)
            + (router.Enabled ? 5 : 0);
    }
}
