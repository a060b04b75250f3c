namespace LudoMivel.Gallery;

/// <summary>
/// The sample results on the drawn stage: "Legacy.ResultStage.DuelWin" and its like. Every button leads to their list.
/// </summary>
public static class ResultStageGallery
{
    public static readonly SceneEntry[] Entries =
    [
        .. from sample in ResultSamples.All
           select new SceneEntry($"Legacy.ResultStage.{sample.Name}", _ => Build(sample.Build)),
    ];

    static void Build(Func<LudoMivelAAAResultPanelModel> build)
    {
        var canvas = Stage.Canvas("ResultStage").Carrying<FitWholePage>();
        Stage.Input();
        var view = ResultStagePage.Build(canvas);
        foreach (var button in canvas.AllBelow<Button>(inactive: true)) button.Calling(ResultGalleryScene.Open);
        canvas.Add<ResultPreview>(preview => (preview.View, preview.BuildModel) = (view, build));
    }
}
