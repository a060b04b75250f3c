using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>All scenes of the app by the names under which they are loaded.</summary>
public static class SceneList
{
    /// <summary>Where the app begins.</summary>
    public const string First = MrMivelPracticeController.SceneName;

    public static readonly SceneEntry[] All =
    [
        MrMivelPracticeScene.Entry,
        ResultScene.Entry,
        GameplayCleanScene.Entry,
        SoloRecoveryPanel.Sample,
        new("Sampler", SamplerScene.Build),
        new("KitGallery", KitGalleryScene.Build),
        .. ResultGalleryScene.Entries,
        .. ResultStageGallery.Entries,
    ];
}
