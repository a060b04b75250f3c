using static LudoMivel.Game.LudoMivelAAAGameplayCleanResultPanelHierarchyMode;

namespace LudoMivel.Game;

/// <summary>The end of every match, run and practice, over whatever scene it was played in; taps come through that scene's input.</summary>
public static class ResultScene
{
    public static readonly SceneEntry Entry = new(ResultSceneName, Build);

    static void Build(Scene scene)
    {
        var canvas = new Node(LudoMivelAAAResultSceneScreenCover.CanvasName);
        canvas.Add<Canvas>();
        canvas.Add<FitWholePage>();
        canvas.Add<HitTester>();
        var root = canvas.Filled(ResultSectionName).Filled(FunctionalRootName);
        var panel = ResultPanel.Build(root);
        ResultPage.Build(panel, panel.Get<LudoMivelAAAResultPanelController>());
        root.Add<LudoMivelAAAResultPanelSceneMarker>().PanelRoot = panel;
    }
}
