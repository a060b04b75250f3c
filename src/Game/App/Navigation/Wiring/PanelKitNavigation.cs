namespace LudoMivel.Game;

/// <summary>Answers the panel kit, which lies below navigation and cannot name it.</summary>
sealed class PanelKitNavigation : IPanelNavigation
{
    public bool IsHomeSystemInstalled => LudoMivelHomeSystemGate.IsInstalled;

    public static void Join() => PanelHooks.Current.Navigation = new PanelKitNavigation();

    public bool OpensInstead(string panelId, string source) =>
        LudoMivelAdditiveRouteOwnership.TryGetAdditiveRootRoute(panelId, out var id)
        && LudoMivelAdditiveRouteOwnership.Reroute(id);

    public bool Blocks(string panelName) => LudoMivelAdditiveRouteOwnership.ShouldBlockLegacyRootOpen(panelName);

    public Node? FindHomeSceneObject(string name) => LudoMivelHomeSystem.FindHomeSceneObject(name);

    public void InstallControllers(string panelName, Node panel) =>
        LudoMivelHomeSystemPanelRegistry.EnsurePanelOnObject(panelName, panel);
}
