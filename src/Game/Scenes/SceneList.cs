namespace LudoMivel.Game;

/// <summary>All scenes of the app by the names under which they are loaded.</summary>
public static class SceneList
{
    /// <summary>Where the app begins while it has no start-up screens.</summary>
    public const string First = MrMivelPracticeController.SceneName;

    public static readonly SceneEntry[] All =
    [
        HomeScene.Entry,
        LoginScene.Entry,
        MrMivelPracticeScene.Entry,
        ResultScene.Entry,
        GameplayCleanScene.Entry,
        SoloRecoveryPanel.Sample,
        QuickMatchScene.Entry,
        GameplayCleanScene.Gallery,
        new("Sampler", SamplerScene.Build),
        new("KitGallery", KitGalleryScene.Build),
        .. OverlayGalleryScene.Entries,
        .. ResultGalleryScene.Entries,
        .. ResultStageGallery.Entries,
    ];
}
