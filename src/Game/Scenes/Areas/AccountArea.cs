namespace LudoMivel.Game;

/// <summary>The player's own pages.</summary>
static class AccountArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes =
        [
            HistoryScene.Entry,
            LegalResponsibleScene.Entry,
            NotificationsScene.Entry,
            ProfileScene.Entry,
            RewardsReferScene.Entry,
            SettingsSupportScene.Entry,
        ],
        Registration =
        [
            LudoMivelAAAEditProfilePanelController.Join,
            LudoMivelAAAModeRulesPanelLayoutUtility.Join,
        ],
        OnSceneLoaded =
        [
            HistorySceneLooks.OnSceneLoaded,
            LudoMivelSettingsSupportResponsiveV2.OnSceneLoaded,
            LudoMivelWebLegalRulesRuntimeRouter.Watch,
        ],
        BeforeFirstScene =
        [
            PlayerDataManager.EnsureRuntimeInstance,
            LudoMivelAffiliateAttributionRuntime.Bootstrap,
            LudoMivelAffiliateDirectApkInstallTokenRuntime.Bootstrap,
        ],
        AfterFirstScene =
        [
            LudoMivelSettingsDeviceChangeRuntimeFixV1_3.Bootstrap,
            LudoMivelPushNotificationManager.EnsureExists,
            LudoMivelAndroidNotificationTapBridge.EnsureExists,
        ],
    };
}
