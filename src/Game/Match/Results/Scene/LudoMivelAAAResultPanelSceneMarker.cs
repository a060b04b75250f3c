namespace LudoMivel.Game;

/// <summary>Leads to the result panel of a scene.</summary>
public sealed class LudoMivelAAAResultPanelSceneMarker : Component
{
    Node? panelRoot;

    /// <summary>Its own object unless the scene names another.</summary>
    public Node PanelRoot => panelRoot.OrNull() ?? Node;

    public void SetPanelRoot(Node? root) => panelRoot = root;
}
