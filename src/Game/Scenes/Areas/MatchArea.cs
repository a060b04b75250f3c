namespace LudoMivel.Game;

/// <summary>The board, its result, and what keeps a paid match safe.</summary>
static class MatchArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            GameplayCleanScene.Entry,
            ResultScene.Entry,
        ],
        BeforeFirstScene =
        [
            SettlementRetryOnStartup.Bootstrap,
            GameplayReconnectBannerUI.Bootstrap,
            LudoMivelTerminalSnapshotOutbox.Bootstrap,
            LudoMivelLocalCupLaunchTimeoutGuard.Install,
        ],
        AfterFirstScene =
        [
            MatchTurnEventReporter.AutoCreate,
            GameplayReconnectDiagnostics.RegisterLifecycleFlush,
            LudoMivelConnectivityHeartbeatV3.Bootstrap,
            LudoMivelReconnectLifecycleGuard.Bootstrap,
            LudoMivelSoloContestConnectivityGuard.Bootstrap,
            LudoMivelSoloContestCheckpointService.AutoCreate,
            SoloRunController.AutoInstall,
        ],
        OnSceneLoaded =
        [
            MatchResultReconnectBootstrap.HandleSceneLoaded,
            GameplayResumeBootstrap.HandleRuntimeSceneLoaded,
            LudoMivelGameplayBackendBootstrap.HandleSceneLoaded,
            LeftMatchHomeNotice.OnSceneLoaded,
            LudoMivelResultPanelProductionOwnership.HandleSceneLoaded,
            LudoMivelResultOverlaySingleAuthorityGuard.HandleSceneLoaded,
            LudoMivelAAAResultSceneScreenCover.HandleSceneLoaded,
            LudoWyvornGameplaySettingsMenu.HandleSceneLoaded,
            LudoMivelSoloContestRestoreBootstrap.OnSceneLoaded,
            UnsentRuns.HandleSceneLoaded,
        ],
    };
}
