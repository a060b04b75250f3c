namespace LudoMivel.Gallery;

/// <summary>Scenes that stand in the real home, so that everything around a piece works.</summary>
static class RealHome
{
    /// <summary>Something is added once home has settled.</summary>
    public static SceneEntry InHome(string name, Action<LudoMivelAAAHomeController> show) => new(name, scene =>
    {
        var home = Build(scene);
        // The hook that gives home its hero knows it by the name of its scene.
        home.Node.Add<LudoMivelAAAHomeLobbyActionBinder>();
        new Node("Opener").Add<Opener>().Show = _ => home.After(8, () => show(home));
    });

    /// <summary>One more panel, which home wires and shows.</summary>
    public static SceneEntry WithPanel(string name, Func<Node, Node> build,
        Action<LudoMivelAAAHomeController, Node>? opened = null) => new(name, scene =>
    {
        var home = Build(scene);
        var panel = build(LayerOf(home)).Carrying<OwnColours>();
        new Node("Opener").Add<Opener>().Show = _ => home.After(3, () =>
        {
            home.Panels.Present(panel);
            home.Panels.Prepare(panel.Name, panel);
            opened?.Invoke(home, panel);
        });
    });

    /// <summary>
    /// A feature's panel from before the feature had a scene: home's own ways lead to it and back.
    /// </summary>
    public static SceneEntry PanelOfHome(string name, RouteTraits route, Func<Node, Node> build) => new(name, scene =>
    {
        var home = Build(scene);
        build(LayerOf(home)).Hidden();
        route.UsesScene = false;
        new Node("Opener").Add<Opener>().Show = _ => home.After(8, () => home.Panels.Open(route.PanelName));
    });

    static LudoMivelAAAHomeController Build(Scene scene)
    {
        HomeScene.Entry.Build(scene);
        return Find.First<LudoMivelAAAHomeController>(inactive: true)!;
    }

    static Node LayerOf(LudoMivelAAAHomeController home) => home.Node.FindBelow(HomeNames.PanelLayer)!;
}
