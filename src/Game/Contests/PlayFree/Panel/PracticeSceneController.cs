/*
 * Connects the Play Free panel to the route handling in RouteSceneController through its
 * overrides. InitializePanel ties the panel and its rules back button to this controller,
 * OpenPanel applies the saved state, and CapturePanel records the scroll position. PanelTakesBack
 * offers a back press to the panel's overlay and pages and reports whether one of them used it.
 */
namespace LudoMivel.Game;

/// <summary>What the navigator talks to in Play Free's scene.</summary>
[Single]
public sealed class PracticeSceneController()
    : RouteSceneController<LudoMivelAAAPlayFreePanelController, LudoMivelPracticeSceneState>("Practice")
{
    protected override string PanelName => "PlayFreePanel";

    public override void OpenHistory() => LudoMivelAAAHomeController.Instance?.OpenGameHistoryForMode("PlayFree");

    protected override void InitializePanel(
        LudoMivelAAAPlayFreePanelController panel, LudoMivelPracticeSceneState state)
    {
        panel.InitializeForPracticeScene(this);
        panel.Node.FindBelow(PlayFreeRulesPage.BackButton)?.Bind(() => TryHandleBack());
    }

    protected override void OpenPanel(
        LudoMivelAAAPlayFreePanelController panel, LudoMivelPracticeSceneState state, bool hierarchyPrepared)
    {
        // A saved 0 leaves the scroll view as it is, and a value above 1 is cut to 1.
        if (state.ScrollPosition > 0) MainScroll(panel)?.VerticalPosition = Math.Min(state.ScrollPosition, 1);
        panel.OnPracticeSceneOpened();
        if (state.ShowsRules) Milestones(panel)?.OpenRulesPage();
    }

    protected override void RepairPanelLayout(LudoMivelAAAPlayFreePanelController panel) =>
        LudoMivelAAAPlayFreeGreenHtmlParity.Apply(panel.Node);

    protected override void RefreshPanelData(LudoMivelAAAPlayFreePanelController panel) =>
        panel.RefreshPracticeDataDeferred();

    protected override void PreparePanelForClose(LudoMivelAAAPlayFreePanelController panel) =>
        panel.PrepareForPracticeSceneClose();

    /// <summary>
    /// The overlay is tried first. The milestones get the press only if the rules were not part of
    /// the restored state; with restored rules and no open overlay the panel declines it.
    /// </summary>
    protected override bool PanelTakesBack(LudoMivelAAAPlayFreePanelController panel) =>
        panel.Get<LudoMivelAAAPracticeAuthoredSceneController>()?.TryCloseAuthoredOverlay() == true
        || !RestoredState.ShowsRules && Milestones(panel)?.TryHandleBack() == true;

    /// <summary>
    /// Without a scroll view it stores 0, which OpenPanel takes as nothing to restore.
    /// </summary>
    protected override LudoMivelPracticeSceneState CapturePanel(LudoMivelAAAPlayFreePanelController panel) =>
        new() { ScrollPosition = MainScroll(panel)?.VerticalPosition ?? 0 };

    protected override void CloseRoute(LudoMivelSceneNavigator navigator) => navigator.ClosePractice();

    static LudoMivelAAAPlayFreeAcademyV3Controller? Milestones(Component panel) =>
        panel.Get<LudoMivelAAAPlayFreeAcademyV3Controller>();

    static ScrollView? MainScroll(Component panel) => panel.Node.GetBelow<ScrollView>(inactive: true);
}
