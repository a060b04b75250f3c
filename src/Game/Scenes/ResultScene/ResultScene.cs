/*
 * Builds the match result scene as one canvas whose section, root and panel are nested in each
 * other, with the result page laid into the panel.
 */
using static LudoMivel.Game.LudoMivelAAAGameplayCleanResultPanelHierarchyMode;

namespace LudoMivel.Game;

/// <summary>The end of every match, run and practice. It lies over their scene and uses its input.</summary>
public static class ResultScene
{
    public static readonly SceneEntry Entry = new(ResultSceneName, Build);

    static void Build(Scene scene)
    {
        var canvas = Stage.Canvas(LudoMivelAAAResultSceneScreenCover.CanvasName).Carrying<FitWholePage>();
        canvas.Add<LudoMivelButtonSoundBinder>();
        var root = canvas.Filled(ResultSectionName).Filled(FunctionalRootName);
        var panel = ResultPanel.Build(root);
        var page = (ResultPrototypeLayout)ResultPage.Build(panel, panel.Get<LudoMivelAAAResultPanelController>()).Look;
        // Works only after ResultPage.Build, because the effect borrows the rockets that the
        // page's hero has just made.
        panel.GetBelow<LudoMivelAAAResultMoodFx>(inactive: true)!.Sky = page.Hero.Rockets;
        root.Add<LudoMivelAAAResultPanelSceneMarker>().SetPanelRoot(panel);
    }
}
