namespace LudoMivel.Game;

/// <summary>Start-up, sign-in, language and navigation.</summary>
static class AppArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            SplashScene.Entry,
            LoginScene.Entry,
        ],
        Registration =
        [
            LudoMivelUtilitySceneCache.Reset,
            NativeSupportRoute.Reset,
            SettingsQuickCache.Reset,
            PanelKitNavigation.Join,
            LudoMivelStatusBarBinder.Join,
        ],
        BeforeFirstScene =
        [
            () => LudoWyvornLocalizationManager.EnsureExists(),
            LudoMivelLegacyAuthSessionBridge.Install,
            LudoMivelSceneReadySignal.Bootstrap,
            LudoMivelDeviceIdentity.PrimeDeviceBindingFromStoredSession,
            LudoMivelRuntimeLocalizationBridge.Bootstrap,
            LudoMivelWebViewDeepLinkRouter.Bootstrap,
            LudoMivelHomeSceneAsyncLoader.LogStartupBuildMarker,
        ],
        AfterFirstScene =
        [
            LudoMivelHomeSceneAuthGuard.AfterSceneLoad,
            LudoMivelHomeSystem.EnsureOnHomeScene,
        ],
    };
}
