/*
 * Declares the scenes for start-up, country, language, sign-in and profile setup, and the hooks
 * that prepare sessions, links, localization and the home scene. AreaTable.All puts it third, so
 * its hooks follow those of CoreArea and AccountArea.
 */
namespace LudoMivel.Game;

/// <summary>Start-up, sign-in, language and navigation.</summary>
static class AppArea
{
    /// <summary>
    /// Wiring and OnSceneLoaded are not set and keep their empty defaults, so this area puts
    /// nothing on home's panels and has no scene-load hook in its table.
    /// </summary>
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            SplashScene.Entry,
            CountryScene.Entry,
            LanguageScene.Entry,
            LoginScene.Entry,
            ProfileSetupScene.Entry,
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
            LudoMivelLegacyAuthSessionBridge.Install,
            LudoMivelSceneReadySignal.Bootstrap,
            LudoMivelDeviceIdentity.PrimeDeviceBindingFromStoredSession,
            LudoMivelRuntimeLocalizationBridge.Bootstrap,
            LudoMivelWebViewDeepLinkRouter.Bootstrap,
            LudoMivelGoogleAuthCallbackCoordinator.Bootstrap,
            LudoMivelHomeSceneAsyncLoader.LogStartupBuildMarker,
        ],
        AfterFirstScene =
        [
            HostedAuthInit.BootstrapAfterSceneLoad,
            LudoMivelVerifiedLoginAccountChangeRuntimeV2.Install,
            LudoMivelHomeSceneAuthGuard.AfterSceneLoad,
            LudoMivelHomeSystem.EnsureOnHomeScene,
        ],
    };
}
