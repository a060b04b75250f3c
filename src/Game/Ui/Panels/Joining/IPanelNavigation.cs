namespace LudoMivel.Game;

/// <summary>What the panel kit asks of the app's navigation.</summary>
public interface IPanelNavigation
{
    /// <summary>The home scene brings its own purchase summary, so none is built in code.</summary>
    bool IsHomeSystemInstalled { get; }

    /// <summary>Opens the scene that has taken this panel's place, if one has; the panel then stays closed.</summary>
    bool OpensInstead(string panelId, string source);

    /// <summary>Whether this panel may not be opened inside home.</summary>
    bool Blocks(string panelName);

    Node? FindHomeSceneObject(string name);

    /// <summary>Gives a panel the components that run it.</summary>
    void InstallControllers(string panelName, Node panel);
}
