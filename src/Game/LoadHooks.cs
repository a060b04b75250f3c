/*
 * Gathers the hooks for app start and scene load in one LoadMoments value, grouped by the moment
 * at which they are due. Building the lists runs none of the hooks; they wait as delegates until a
 * reader of All invokes them.
 */
namespace LudoMivel.Game;

/// <summary>What runs by itself when the app starts and when a scene has loaded, one line for each.</summary>
public static class LoadHooks
{
    /// <summary>
    /// The secrets' migration stands first among the hooks before the first scene. While the
    /// encrypted store is open, SecurePrefs.GetString does not look into the plain settings, so a
    /// hook that read a secret that way earlier would miss one still kept there.
    /// </summary>
    public static readonly LoadMoments All = new(
        Registration:
        [
        ],
        BeforeFirstScene:
        [
            SecurePrefs.MigrateAllOnStartup,
            PlayerDataManager.EnsureRuntimeInstance,
            () => LudoWyvornLocalizationManager.EnsureExists(),
            SettlementRetryOnStartup.Bootstrap,
            GameplayReconnectBannerUI.Bootstrap,
            LudoMivelHomeSceneAsyncLoader.LogStartupBuildMarker,
            LudoMivelTerminalSnapshotOutbox.Bootstrap,
        ],
        AfterFirstScene:
        [
            LudoMivelAAATextEmojiSupport.SanitizeActiveSceneTextEmoji,
            MatchTurnEventReporter.AutoCreate,
            GameplayReconnectDiagnostics.RegisterLifecycleFlush,
            LudoMivelConnectivityHeartbeatV3.Bootstrap,
            LudoMivelReconnectLifecycleGuard.Bootstrap,
            LudoMivelSoloContestConnectivityGuard.Bootstrap,
        ],
        OnSceneLoaded:
        [
            MatchResultReconnectBootstrap.HandleSceneLoaded,
            GameplayResumeBootstrap.HandleRuntimeSceneLoaded,
            LudoMivelGameplayBackendBootstrap.HandleSceneLoaded,
            LeftMatchHomeNotice.OnSceneLoaded,
            LudoMivelResultOverlaySingleAuthorityGuard.HandleSceneLoaded,
            LudoMivelAAAResultSceneScreenCover.HandleSceneLoaded,
            LudoWyvornGameplaySettingsMenu.HandleSceneLoaded,
        ]);
}
