/*
 * Turns each sample result into a scene of its own, which builds the result page on a new canvas
 * and leaves a ResultPreview to fill it.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Gallery;

/// <summary>The sample results on the drawn stage: "Legacy.ResultStage.DuelWin" and its like.</summary>
public static class ResultStageGallery
{
    public static readonly SceneEntry[] Entries =
    [
        .. from sample in ResultSamples.All
           select new SceneEntry($"Legacy.ResultStage.{sample.Name}", _ => Build(sample.Build)),
    ];

    static void Build(Func<LudoMivelAAAResultPanelModel> build)
    {
        var canvas = new Node("ResultStage");
        canvas.Add<Canvas>();
        canvas.Add<FitWholePage>();
        canvas.Add<HitTester>();
        canvas.Add<InputRouter>();
        var view = ResultStagePage.Build(canvas);
        // The model is passed on as a function, so listing the scenes does not build any.
        canvas.Add<ResultPreview>(preview => (preview.View, preview.BuildModel) = (view, build));
    }
}
