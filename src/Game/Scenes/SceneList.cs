using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>All scenes of the app by the names under which they are loaded.</summary>
public static class SceneList
{
    /// <summary>Where the app begins.</summary>
    public const string First = HomeScene.Name;

    public static readonly SceneEntry[] All =
    [
        HomeScene.Entry,
        LoginScene.Entry,
        MrMivelPracticeScene.Entry,
        ResultScene.Entry,
        GameplayCleanScene.Entry,
        QuickMatchScene.Entry,
        GameplayCleanScene.Gallery,
        new("Sampler", SamplerScene.Build),
        new("KitGallery", KitGalleryScene.Build),
        .. ResultGalleryScene.Entries,
        .. ResultStageGallery.Entries,
    ];
}
