/*
 * Ties Classic's panel to the shared route logic of RouteSceneController, under the route name
 * "Classic". The overrides hold no state of their own: they pass the base's calls on to the panel,
 * its layout utility or the navigator. The state that CapturePanel takes from the panel has the
 * type that InitializePanel and OpenPanel hand to it.
 */
namespace LudoMivel.Game;

/// <summary>What the navigator talks to in Classic's scene.</summary>
[Single]
public sealed class ClassicSceneController()
    : RouteSceneController<LudoMivelAAAClassicPanelController, LudoMivelClassicSceneState>("Classic")
{
    protected override void InitializePanel(
        LudoMivelAAAClassicPanelController panel, LudoMivelClassicSceneState state) =>
        panel.InitializeForClassicScene(state);

    protected override void OpenPanel(
        LudoMivelAAAClassicPanelController panel, LudoMivelClassicSceneState state, bool hierarchyPrepared) =>
        panel.OnClassicSceneOpened(state, hierarchyPrepared);

    /// <summary>
    /// Works on the panel's node through a static utility, not through the panel's own methods.
    /// </summary>
    protected override void RepairPanelLayout(LudoMivelAAAClassicPanelController panel) =>
        LudoMivelAAAClassicPanelVisualUtility.RepairBakedClassicSceneLayout(panel.Node);

    protected override void RefreshPanelData(LudoMivelAAAClassicPanelController panel) =>
        panel.RefreshClassicDataDeferred();

    protected override void PreparePanelForClose(LudoMivelAAAClassicPanelController panel) =>
        panel.PrepareForClassicSceneClose();

    /// <summary>
    /// The panel's answer goes back to the base unchanged.
    /// </summary>
    protected override bool PanelTakesBack(LudoMivelAAAClassicPanelController panel) =>
        panel.TryHandleClassicSceneBack();

    protected override LudoMivelClassicSceneState CapturePanel(LudoMivelAAAClassicPanelController panel) =>
        panel.CaptureClassicSceneState();

    protected override void CloseRoute(LudoMivelSceneNavigator navigator) => navigator.CloseClassic();
}
