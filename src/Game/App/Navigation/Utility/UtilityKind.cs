/*
 * Describes each kind of utility scene as fixed data: panel names, back buttons, and links from
 * button names to actions. The scene controller picks its record through Of, looks up the panels
 * by Primary and Secondary, and in WireButtons compares each button's node name with these lists.
 * The names must therefore match the nodes in the scenes; one that matches nothing is simply never
 * bound. The records are static and shared, so an action that needs the screen receives it as an
 * argument.
 */
using static LudoMivel.Game.LudoMivelStandaloneHomePanelSceneController;
using static LudoMivel.Game.LudoMivelStandaloneHomePanelSceneState;

namespace LudoMivel.Game;

/// <summary>What a kind of utility scene holds: its one or two panels, and where its named buttons lead.</summary>
sealed record UtilityKind(string Primary, string? Secondary, string[] BackButtons, UtilityKind.Link[] Links)
{
    /// <summary>
    /// Without a second panel there is nothing to switch, and ShowPanel just turns the first one
    /// on.
    /// </summary>
    static readonly UtilityKind History = new("HistoryCenterPanel", null, ["HistoryCenterPanelBackButton"], []);

    static readonly UtilityKind Notifications = new("NotificationsPanel", null, ["NotificationsPanelBackButton"], []);

    /// <summary>
    /// This kind always shows ReferEarnPanel, so the tab buttons, the daily one included, prepare
    /// that same panel again. The refresh buttons go to RefreshRewards instead, which reloads the
    /// binders' data without preparing the panel.
    /// </summary>
    static readonly UtilityKind RewardsRefer = new("RewardsCenterPanel", "ReferEarnPanel",
        ["RewardsCenterPanelBackButton", "ReferEarnPanelBackButton"],
        [
            new(screen => screen.ShowPanel(refresh: true), "RewardsCenterTab_Refer", "RewardsCenterV3ReferButton",
                "RewardsCenterV3MissionReferButton", "RewardsCenterReferHeaderButton", "RewardsTaskInvite",
                "RewardsCenterTab_Daily"),
            To(SceneNames.MivelShop, "RewardsCenterV3MivelShopButton", "RewardsCenterV3OffersButton"),
            new(_ => LudoMivelWebMivelPayLauncher.Open("dashboard"), "RewardsCenterV3MissionMivelPayButton"),
            To(SceneNames.Practice, "RewardsCenterV3MissionPracticeButton"),
            To(SceneNames.Classic, "RewardsCenterV3MissionTenMatchesButton"),
            new(screen => screen.RefreshRewards(), "RewardsCenterV3RefreshButton",
                "RewardsCenterV3MissionsRefreshButton", "RewardsCenterV3HistoryRefreshButton"),
        ]);

    /// <summary>
    /// WireButtons also tests for "SettingsPanelBackButton" by name, to close through the sheet, so
    /// a new name must be entered in both places.
    /// </summary>
    static readonly UtilityKind SettingsSupport = new("SettingsPanel", "SupportPanel",
        ["SettingsPanelBackButton", "SupportPanelBackButton"],
        [
            new(_ => NativeSupportRoute.Open(), "SettingsSupportRow", "SettingsV3AboutSupportButton"),
            To(SceneNames.Notifications, "SettingsNotificationsRow"),
            new(_ => LudoMivelWebResponsiblePlayLauncher.Open(), "SettingsResponsiblePlayRow"),
            new(_ => LoadLegalResponsibleScene("legal"), "SettingsLegalRow", "SettingsV3AboutLegalButton"),
            new(_ => OpenHistoryOn("games"), "SettingsV3AccountGameHistoryButton"),
            new(_ => OpenHistoryOn("transactions"), "SettingsV3AccountWalletHistoryButton"),
        ]);

    /// <summary>
    /// Buttons of both panels share one list, since WireButtons searches the whole scene and not
    /// just the panel on show.
    /// </summary>
    static readonly UtilityKind LegalResponsible = new("LegalPanel", "ResponsiblePlayPanel",
        ["LegalPanelBackButton", "ResponsiblePlayPanelBackButton"],
        [
            new(_ => LudoMivelWebResponsiblePlayLauncher.Open(), "LegalV3ResponsiblePlayButton",
                "LegalV3EligibilityResponsibleButton"),
            new(_ => LoadSettingsSupportScene("settings"), "LegalV3AccountSettingsButton"),
            new(_ => NativeSupportRoute.Open(), "LegalV3AccountSupportButton", "LegalV3SupportButton",
                "ResponsiblePlayV3SupportButton"),
            new(_ => OpenHistoryOn("transactions"), "ResponsiblePlayV3HistoryButton"),
        ]);

    /// <summary>
    /// Some actions appear under several names; a scene needs only some of them, as the search
    /// starts from the buttons that exist.
    /// </summary>
    static readonly UtilityKind Profile = new("ProfilePanel", null,
        ["ProfilePanelBackButton", "ProfileV3BackButton"],
        [
            new(_ => OpenRefer(), "ProfileV3ReferButton", "ProfileReferShareButton", "ProfileReferralButton"),
            new(_ => OpenHistoryOn("transactions"), "ProfileV3WalletHistoryButton"),
            new(_ => OpenHistoryOn("games"), "ProfileV3OpenFullHistoryButton", "ProfileV3GameHistoryButton",
                "ProfileGameHistoryButton"),
            new(_ => LoadSettingsSupportScene("settings"), "ProfileV3SecurityButton", "ProfilePanelMenuButton"),
            new(_ => NativeSupportRoute.Open(), "ProfileV3SupportButton"),
        ]);

    /// <summary>
    /// Any kind without a case of its own falls to Profile, so a new PanelKind needs a case here or
    /// it will look for the profile's panel.
    /// </summary>
    public static UtilityKind Of(PanelKind kind) => kind switch
    {
        PanelKind.History => History,
        PanelKind.Notifications => Notifications,
        PanelKind.RewardsRefer => RewardsRefer,
        PanelKind.SettingsSupport => SettingsSupport,
        PanelKind.LegalResponsible => LegalResponsible,
        _ => Profile,
    };

    /// <summary>
    /// The scene name is captured when the record is built, and the screen that was clicked is not
    /// used.
    /// </summary>
    static Link To(string scene, params string[] buttons) => new(_ => LoadSceneIfAvailable(scene), buttons);

    static void OpenRefer()
    {
        // Written before the load, so that the request already stands when the scene wakes and
        // reads it.
        OpenRewardsRefer("refer");
        LoadSceneIfAvailable(SceneNames.RewardsRefer);
    }

    /// <summary>
    /// Passes no filter, so OpenHistory clears an earlier one: a game history opened here with
    /// "games" is not narrowed by the last visit's mode.
    /// </summary>
    static void OpenHistoryOn(string tab)
    {
        OpenHistory(tab);
        LoadSceneIfAvailable(SceneNames.History);
    }

    /// <summary>
    /// One action can serve many buttons. Should a name stand in two links of a kind, the earlier
    /// link gets it, and a name also listed in BackButtons acts as Back.
    /// </summary>
    public sealed record Link(Action<LudoMivelStandaloneHomePanelSceneController> Follow, params string[] Buttons);
}
