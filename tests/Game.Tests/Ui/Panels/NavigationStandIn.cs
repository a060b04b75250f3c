namespace LudoMivel.Game.Tests;

/// <summary>A navigation without home's system, in which one panel has a scene of its own.</summary>
sealed class NavigationStandIn(string ownScene = "") : IPanelNavigation
{
    public bool IsHomeSystemInstalled => false;

    public bool OpensInstead(string panelId, string source) => Blocks(panelId);

    public bool Blocks(string panelName) => panelName == ownScene;

    public Node? FindHomeSceneObject(string name) => Find.Any(name);

    public void InstallControllers(string panelName, Node panel) { }
}
