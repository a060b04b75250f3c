namespace LudoMivel.Game;

/// <summary>A screen's component that carries out what home's buttons ask of it.</summary>
public interface IPanelActions
{
    /// <summary>False for an action of another screen. A preview ends in the lobby's purchase summary.</summary>
    bool TryRun(PanelAction action, LudoMivelAAAHomeController home);
}
