namespace LudoMivel.Gallery;

/// <summary>Shows one sample result; every way out leads back to the list.</summary>
public sealed class ResultShowcase : Component
{
    public Func<LudoMivelAAAResultPanelModel>? BuildModel { get; set; }

    /// <summary>Changes the scene's panel before the result comes up.</summary>
    public Action<Node>? Prepare { get; set; }

    protected override void OnStart() => Run(Show());

    IEnumerator Show()
    {
        var model = BuildModel!();
        while (!LudoMivelAAAResultSceneRuntime.EnsureLoaded()) yield return null;
        Prepare?.Invoke(Find.In(LudoMivelAAAResultSceneRuntime.Scene!,
            LudoMivelAAAGameplayCleanResultPanelHierarchyMode.PanelObjectName)!);
        while (!LudoMivelAAAResultPanelPresenter.TryShowTournament(model, ResultGalleryScene.Open)) yield return null;
    }
}
