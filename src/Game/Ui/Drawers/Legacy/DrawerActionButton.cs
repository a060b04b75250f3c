/*
 * Closes the current drawer on a click and then opens the panel with the set id, or logs a warning
 * when there is no panel manager.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A button in a drawer that closes it and opens a panel.</summary>
public sealed class DrawerActionButton : Component
{
    public string PanelId { get; set; } = "";

    public void SetPanelId(string id) => PanelId = id;

    protected override void OnWake() => OnEnable();

    /// <summary>
    /// Runs on waking and on each enabling, so AddOnce keeps one click from opening twice.
    /// </summary>
    protected override void OnEnable() => Get<Button>()?.Clicked.AddOnce(OpenPanel);

    void OpenPanel()
    {
        Find.First<DrawerManager>(inactive: true)?.CloseCurrent();
        if (Find.First<PanelManager>(inactive: true) is { } panels) panels.OpenPanel(PanelId);
        else Log.Warning($"[DrawerActionButton] PanelManager missing for panel: {PanelId}");
    }
}
