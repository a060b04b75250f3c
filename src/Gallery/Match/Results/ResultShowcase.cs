namespace LudoMivel.Gallery;

/// <summary>Shows one sample result; every way out leads back to the list.</summary>
public sealed class ResultShowcase : Component
{
    public Func<LudoMivelAAAResultPanelModel>? BuildModel { get; set; }

    protected override void OnStart() => Run(Show());

    IEnumerator Show()
    {
        var model = BuildModel!();
        while (!LudoMivelAAAResultPanelPresenter.TryShowTournament(model, ResultGalleryScene.Open)) yield return null;
    }
}
