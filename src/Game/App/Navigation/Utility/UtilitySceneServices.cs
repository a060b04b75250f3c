namespace LudoMivel.Game;

/// <summary>What a utility scene takes from home, or brings itself when it runs alone.</summary>
static class UtilitySceneServices
{
    const int Clearance = 100;

    /// <summary>Over the lobby, and over a route that is up.</summary>
    public static int Order(Scene scene)
    {
        var order = CanvasOrders.UtilityScene;
        if (App.Scenes.Find(SceneNames.Home) is { } home && home != scene)
            foreach (var canvas in Find.All<Canvas>(inactive: true))
                if (canvas.Node.Scene == home && canvas.IsRoot) order = Math.Max(order, canvas.Order + Clearance);
        if (LudoMivelSceneNavigator.AnyAdditiveModeOwnsBack) order = Math.Max(order, CanvasOrders.UtilityOverRoute);
        if (HomeLobby.Current?.ShownPanel is Node { IsLifted: true } panel)
            order = Math.Max(order, panel.Get<Canvas>()!.Order + 1);
        // Support opens over the profile or the legal pages, whichever scene was loaded first.
        if (scene.Name == SceneNames.SettingsSupport && LudoMivelUtilitySceneCache.VisibleScene is { } under)
            order = Math.Max(order, (under.FirstIn<Canvas>()?.Order ?? 0) + 1);
        return Math.Min(order, CanvasOrders.UtilityHighest);
    }

    /// <summary>The order of the utility scene that lies on top; 0 when none shows.</summary>
    public static int HighestShown
    {
        get
        {
            var order = 0;
            foreach (var screen in Find.Each<LudoMivelStandaloneHomePanelSceneController>())
                if (screen.sceneCanvas.OrNull() is { IsActiveAndEnabled: true } canvas)
                    order = Math.Max(order, canvas.Order);
            return order;
        }
    }

    public static void EnsureInput(Scene scene)
    {
        var routers = Find.All<InputRouter>(inactive: true);
        if (routers.Exists(router => router.Node.Scene != scene && router.IsActiveAndEnabled))
        {
            foreach (var own in routers.Where(router => router.Node.Scene == scene)) own.Enabled = false;
        }
        else if (routers.Find(router => router.Node.Scene == scene) is { } own)
            (own.Node.Active, own.Enabled) = (true, true);
        else NewRoot("StandalonePanelEventSystem", scene).Add<InputRouter>();
    }

    public static void EnsureBackend(Scene scene)
    {
        if (LudoMivelBackendClient.ResolveActive() is { } client)
        {
            client.Node.Active = true;
            client.config ??= LudoMivelBackendConfig.Load();
        }
        else NewRoot("StandalonePanelBackend", scene).Add<LudoMivelBackendBridge>()
            .SetConfig(LudoMivelBackendConfig.Load());
    }

    static Node NewRoot(string name, Scene scene)
    {
        var node = new Node(name);
        node.MoveTo(scene);
        return node;
    }
}
