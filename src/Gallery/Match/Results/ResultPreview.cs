namespace LudoMivel.Gallery;

/// <summary>Shows one sample result on a view that has no panel below it.</summary>
public sealed class ResultPreview : Component
{
    public ResultReferenceView View { get; set; } = null!;

    public Func<LudoMivelAAAResultPanelModel> BuildModel { get; set; } = null!;

    protected override void OnStart()
    {
        var model = BuildModel();
        View.Preview(model, ResultReferenceView.Mivel(model));
    }
}
