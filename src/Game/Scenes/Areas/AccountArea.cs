/*
 * Declares what the account area adds to the app: the scenes for history, legal pages,
 * notifications, profile, rewards and settings, the components for their panels on home, and the
 * start-up and scene-load hooks. The table only holds references to methods and types, so building
 * it runs none of the hooks. AreaTable.All puts this table second, after CoreArea, and so its
 * hooks run before those of the areas listed later.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

/// <summary>The player's own pages.</summary>
static class AccountArea
{
    /// <summary>
    /// Wiring is keyed by the name of an object on home, so renaming a panel there means changing
    /// its key here. Naming a panel twice would compile, but the later entry would replace the
    /// earlier one without a word. The sets differ from panel to panel: EditProfilePanel has no
    /// binder, and NotificationsPanel has a layout but no interactions type. A method for
    /// OnSceneLoaded must accept the scene and its load mode, while the other hooks take nothing.
    /// </summary>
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
        Wiring = new()
        {
            ["HistoryCenterPanel"] =
            [
                typeof(LudoMivelAAAHistoryCenterPanelInteractions), typeof(LudoMivelAAAHistoryCenterPanelLayout),
                typeof(LudoMivelAAAHistoryCenterPanelController), typeof(LudoMivelAAAHistoryCenterPanelBackendBinder),
            ],
            ["RewardsCenterPanel"] =
            [
                typeof(LudoMivelAAARewardsCenterPanelInteractions), typeof(LudoMivelAAARewardsCenterPanelController),
                typeof(LudoMivelAAARewardsCenterPanelBackendBinder),
            ],
            ["SupportPanel"] =
            [
                typeof(LudoMivelAAASupportPanelInteractions), typeof(LudoMivelAAASupportPanelLayout),
                typeof(LudoMivelAAASupportPanelController), typeof(LudoMivelAAASupportPanelBackendBinder),
            ],
            ["SettingsPanel"] =
            [
                typeof(LudoMivelAAASettingsPanelInteractions), typeof(LudoMivelAAASettingsPanelLayout),
                typeof(LudoMivelAAASettingsPanelController), typeof(LudoMivelAAASettingsPanelPreferencesBinder),
            ],
            ["ProfilePanel"] =
            [
                typeof(LudoMivelAAAProfilePanelInteractions), typeof(LudoMivelAAAProfilePanelController),
                typeof(LudoMivelAAAProfilePanelBackendBinder),
            ],
            ["EditProfilePanel"] =
            [
                typeof(LudoMivelAAAEditProfilePanelInteractions), typeof(LudoMivelAAAEditProfilePanelController),
            ],
            ["NotificationsPanel"] =
            [
                typeof(LudoMivelAAANotificationsPanelLayout), typeof(LudoMivelAAANotificationsPanelController),
                typeof(LudoMivelAAANotificationsPanelBackendBinder),
            ],
        },
        Registration =
        [
            LudoMivelAAAEditProfilePanelController.Join,
            LudoMivelAAAModeRulesPanelLayoutUtility.Join,
        ],
        OnSceneLoaded =
        [
            HistorySceneLooks.OnSceneLoaded,
            SettingsLanguageBadge.HandleSceneLoaded,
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
