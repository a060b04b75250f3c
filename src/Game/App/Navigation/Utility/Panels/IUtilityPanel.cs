namespace LudoMivel.Game;

/// <summary>
/// A component on a panel of a utility scene. What is asked for (tab, filter, sub-route) stands in
/// <see cref="LudoMivelStandaloneHomePanelSceneState"/>. Several on one panel are asked in their order.
/// </summary>
public interface IUtilityPanel
{
    /// <summary>
    /// A frame after every opening: ready the panel's controllers, then show what is asked for. History takes its
    /// tab and filter and loads them, the profile opens the sheet of its sub-route and reloads, notifications
    /// reload, and support starts its chat anew on a refresh.
    /// </summary>
    /// <param name="refresh">Also load its data anew.</param>
    void Prepare(bool refresh);

    /// <summary>Closes a sheet or an inner page; false lets the scene close.</summary>
    bool TryHandleBack() => false;
}
