/*
 * Connects the shared route logic of the base class to the Elite panel. Each override forwards one
 * step of the scene's life, from setting up and opening to refreshing, going back and closing, and
 * holds no state of its own.
 */
namespace LudoMivel.Game;

/// <summary>What the navigator talks to in "EliteScene".</summary>
[Single]
public sealed class EliteSceneController()
    : RouteSceneController<LudoMivelAAAElitePanelController, LudoMivelEliteSceneState>("Elite")
{
    protected override void InitializePanel(LudoMivelAAAElitePanelController panel, LudoMivelEliteSceneState state) =>
        panel.InitializeForEliteScene(state);

    protected override void OpenPanel(
        LudoMivelAAAElitePanelController panel, LudoMivelEliteSceneState state, bool hierarchyPrepared) =>
        panel.OnEliteSceneOpened(state);

    protected override void RepairPanelLayout(LudoMivelAAAElitePanelController panel) =>
        LudoMivelAAAElitePanelVisualUtility.RepairBakedEliteSceneLayout(panel.Node);

    protected override void RefreshPanelData(LudoMivelAAAElitePanelController panel) =>
        panel.RefreshEliteDataDeferred();

    protected override void PreparePanelForClose(LudoMivelAAAElitePanelController panel) =>
        panel.PrepareForEliteSceneClose();

    protected override bool PanelTakesBack(LudoMivelAAAElitePanelController panel) => panel.TryHandleEliteSceneBack();

    /// <summary>
    /// Yields the same state type that InitializePanel and OpenPanel hand to the panel, so a new
    /// field has to be handled in both directions.
    /// </summary>
    protected override LudoMivelEliteSceneState CapturePanel(LudoMivelAAAElitePanelController panel) =>
        panel.CaptureEliteSceneState();

    protected override void CloseRoute(LudoMivelSceneNavigator navigator) => navigator.CloseElite();
}
