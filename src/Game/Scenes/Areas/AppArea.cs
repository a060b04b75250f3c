namespace LudoMivel.Game;

/// <summary>Start-up, sign-in, language and navigation.</summary>
static class AppArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            LoginScene.Entry,
        ],
        BeforeFirstScene =
        [
            () => LudoWyvornLocalizationManager.EnsureExists(),
            LudoMivelWebViewDeepLinkRouter.Bootstrap,
            LudoMivelHomeSceneAsyncLoader.LogStartupBuildMarker,
        ],
    };
}
