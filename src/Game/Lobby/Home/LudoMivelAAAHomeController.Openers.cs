/*
 * Leads the player from home to the game modes, profile, history, rewards, support and settings.
 * OpenRoute serves the screens that have RouteTraits and OpenUtility the utility scenes, both with
 * a panel of home as fallback. Duel and Arena go straight to their panels, while history and
 * support have no panel to fall back on and end in SayMissing. A tab or detail for a scene is left
 * in static state before that scene is opened, so this order must be kept.
 */
namespace LudoMivel.Game;

// Every opener tries the screen's own scene, then home's panel for it, and else says that it is not there.
public sealed partial class LudoMivelAAAHomeController
{
    public void OpenProfile() => OpenProfileOn("");

    public void OpenProfileReferral() => OpenProfileOn("share");

    public void OpenEditProfile() => Panels.Open("EditProfilePanel");

    public void OpenSettingsLegal() => OpenLegal();

    public void OpenNotifications() => OpenUtility(SceneNames.Notifications, "NotificationsPanel");

    public void OpenDuel() => Panels.Open("DuelPanel");

    public void OpenArena() => Panels.Open("ArenaPanel");

    public void OpenElite() => OpenRoute(Routes.Elite);

    public void OpenRideroVar() => OpenRoute(Routes.LocalCup);

    public void OpenGlobalCombat() => OpenRoute(Routes.GlobalCombat);

    public void OpenPracticeIfAvailable() => OpenPlayFree();

    public void OpenDailyReward() => OpenRewardsCenter();

    public void OpenReferral() => OpenReferEarn();

    public void OpenReferEarn() => OpenRewardsCenterTab("refer");

    public void OpenTransactionHistory() => OpenHistoryCenterTab("transactions");

    public void OpenGameHistory() => OpenHistoryCenterTab("games");

    public void OpenGameHistoryForMode(string? mode) => OpenHistoryCenterTab("games", mode);

    /// <summary>
    /// An id of zero or less opens the plain list of games, with no match picked out.
    /// </summary>
    public void OpenGameHistoryForMatch(int matchId) => OpenHistory("games", null, matchId > 0 ? new(matchId) : null);

    public void OpenGameHistoryForReference(string? reference) => OpenReference("games", reference);

    public void OpenTransactionHistoryForReference(string? reference) => OpenReference("transactions", reference);

    public void OpenHistoryCenterTab(string tab, string? mode = null) => OpenHistory(tab, mode, null);

    public void OpenSupport() => OpenSupportBy(LudoMivelWebSupportCenterLauncher.OpenHome);

    public void OpenSupport(bool clearRelatedContext, bool preparePanel) => OpenSupport();

    public void OpenSupportFromDrawer()
    {
        CloseHomeMenu();
        OpenSupport();
    }

    public void OpenTicket() => OpenSupportBy(() => NativeSupportRoute.Open(NativeSupportRoute.FormPage));

    public void SubmitTicket() => OpenTicket();

    public void ViewTickets() => OpenSupportViewTickets(0);

    public void OpenSupportTicket(int ticketId) => OpenSupportViewTickets(ticketId);

    public void OpenSheet(string panelName) => Panels.Show(panelName);

    public void PreparePanelNavigation(string panelName) => Router.PrepareNavigate(panelName);

    /// <summary>
    /// No current panel counts as the lobby. From the lobby or the history centre itself the answer
    /// is false, from DuelPanel it is true.
    /// </summary>
    public bool ShouldPushHistoryNavigation() =>
        Router.CurrentPanelId.Or(HomeNames.Lobby) is not (HomeNames.Lobby or "HistoryCenterPanel");

    public void PrepareLoadedPanel(string panelName, Node panel) => Panels.Prepare(panelName, panel);

    public override void OpenSheetFromRouter(string panelName) => OpenPanelFromRouter(panelName);

    /// <summary>
    /// A blank name or the lobby's means home. If the panel cannot be shown, the router's root is
    /// set to the panel that is really open, or to null, so the router does not keep pointing at a
    /// screen that never came up.
    /// </summary>
    public override void OpenPanelFromRouter(string panelName)
    {
        if (panelName.IsBlank() || panelName == HomeNames.Lobby) ShowHome();
        else if (!Panels.Show(panelName)) Router.SetNavigationRoot((Panels.Top ?? Panels.ActiveBasePanel)?.Name);
    }

    /// <summary>In an app without a screen for it, Classic is one of home's own panels.</summary>
    public override void OpenClassic()
    {
        if (TryOpenRoute(Routes.Classic)) return;
        // DuelPanel stands in where home has no ClassicPanel.
        Panels.Open(Panels.Has("ClassicPanel") ? "ClassicPanel" : "DuelPanel");
    }

    public void OpenPlayFree()
    {
        // One practice source that reports itself over is enough to lead to the graduation screen.
        if (Find.All<IPracticeProgress>().Exists(academy => academy.IsOver)) OpenPracticeGraduation();
        else OpenRoute(Routes.Practice);
    }

    public void OpenPracticeGraduation()
    {
        if (Panels.Has("PracticeGraduationPanel")) Panels.Open("PracticeGraduationPanel");
        else OpenRoute(Routes.Practice);
    }

    public void OpenPlayFreeRules()
    {
        // The wish to start at the rules reaches the scene only; the fallback opens the practice
        // panel as usual.
        if (!Routes.Practice.UsesScene || !Navigator.OpenPractice(Now, atRules: true))
            Panels.Open(Routes.Practice.PanelName);
    }

    public void OpenSettings()
    {
        // Lifts a negative value to 0 and keeps a higher one: -1 becomes 0, while 2 stays 2.
        MoreSettingsRoute.Pending = Math.Max(MoreSettingsRoute.Pending, 0);
        NativeSupportRoute.CancelPendingReveal();
        LudoMivelStandaloneHomePanelSceneState.OpenSettingsSupport("settings");
        // The quick cache is asked only if the scene can be loaded; if either says no, home's own
        // panel opens.
        if (!App.Scenes.CanLoad(SceneNames.SettingsSupport) || !SettingsQuickCache.Open()) Panels.Open("SettingsPanel");
    }

    public void OpenLegal()
    {
        LudoMivelStandaloneHomePanelSceneState.OpenLegalResponsible("legal");
        if (TryOpenUtility(SceneNames.LegalResponsible)) return;
        // Third choice after scene and panel is the legal page on the web, so this opener does not
        // end in a notice.
        if (Panels.Has("LegalPanel")) Panels.Open("LegalPanel");
        else LudoMivelInAppWebView.Open(Sites.Current.LegalPage("home"));
    }

    public void OpenResponsiblePlay()
    {
        if (App.Scenes.CanLoad(SceneNames.LegalResponsible)) LudoMivelWebResponsiblePlayLauncher.Open();
        else SayMissing(SceneNames.LegalResponsible);
    }

    /// <summary>The rewards centre is a panel of home; without it, the rewards tab of its scene.</summary>
    public void OpenRewardsCenter()
    {
        if (Panels.Has("RewardsCenterPanel")) Panels.Open("RewardsCenterPanel");
        else OpenRewardsCenterTab("rewards");
    }

    public void OpenRewardsCenterTab(string tab)
    {
        // For the scene, any tab but "refer" counts as "rewards". The fallback panel gets the tab
        // as it was passed in.
        var refer = tab.SameAs("refer");
        LudoMivelStandaloneHomePanelSceneState.OpenRewardsRefer(refer ? "refer" : "rewards");
        OpenUtility(SceneNames.RewardsRefer, refer ? "ReferEarnPanel" : "RewardsCenterPanel", tab);
    }

    /// <summary>
    /// Ids below 1 stand for no ticket in particular and open the list.
    /// </summary>
    public void OpenSupportViewTickets(int ticketId) => OpenSupportBy(ticketId < 1
        ? LudoMivelWebSupportCenterLauncher.OpenTickets
        : () => LudoMivelWebSupportCenterLauncher.OpenTicket(ticketId));

    public void OpenFaq() => OpenSupportBy(() =>
    {
        LudoMivelWebSupportCenterLauncher.OpenHome();
        ShowToast("Ask MivelBot below - deposit, withdrawal, match, and reward help.");
    });

    public void SendMivelBotMessage()
    {
        // Sends only through a chat that is on screen. Otherwise support is opened and nothing is
        // sent.
        if (Find.First<LudoMivelAAASupportPanelController>() is { Node.IsShown: true } chat) chat.SendChatMessage();
        else OpenSupport();
    }

    public void TryRejoinActiveMatch(int matchId)
    {
        // Looks among inactive objects too. The match id is not handed to the resume, which finds
        // its match by itself; it serves the warning alone.
        if (Find.First<GameplayResumeBootstrap>(inactive: true) is { } resume) resume.TryResumeGameplay();
        else Log.Warning($"[Home] Match rejoin flow unavailable{(matchId > 0 ? $" for match {matchId}" : "")}.");
    }

    /// <summary>
    /// False both when the route has no scene and when Navigator does not open it, so callers can
    /// go on to their fallback.
    /// </summary>
    internal bool TryOpenRoute(RouteTraits route) => route.UsesScene && Navigator.Open(route, Now);

    static float Now => (float)App.Clock.RealTime;

    void OpenRoute(RouteTraits route)
    {
        if (!TryOpenRoute(route)) Panels.Open(route.PanelName);
    }

    /// <summary>
    /// The tab goes to the panel only. A scene reads its tab from the state the caller has set
    /// beforehand.
    /// </summary>
    void OpenUtility(string scene, string panel, string tab = "")
    {
        if (!TryOpenUtility(scene)) Panels.Open(panel, new(tab));
    }

    /// <summary>A notice leads from one to another.</summary>
    static bool TryOpenUtility(string scene) =>
        LudoMivelUtilitySceneCache.Open(scene, nested: LudoMivelUtilitySceneCache.OwnsBack);

    void OpenProfileOn(string sheet)
    {
        LudoMivelStandaloneHomePanelSceneState.OpenProfile(sheet);
        OpenUtility(SceneNames.Profile, "ProfilePanel", sheet);
    }

    void OpenReference(string tab, string? reference) =>
        OpenHistory(tab, null, reference.IsBlank() ? null : new(Reference: reference!));

    void OpenHistory(string tab, string? mode, HistoryDetail? detail)
    {
        // Set before the route opens, and called with null as well when no detail is asked for.
        HistoryDetail.Want(detail);
        if (LudoMivelHistoryStandaloneRoute.CanLoad) LudoMivelHistoryStandaloneRoute.Open(tab, mode);
        else SayMissing(SceneNames.History);
    }

    /// <summary>
    /// All support openers pass through this one test, so with the route closed none of them runs
    /// and the player gets the notice instead.
    /// </summary>
    void OpenSupportBy(Action open)
    {
        if (NativeSupportRoute.IsOpen) open();
        else SayMissing(SceneNames.SettingsSupport);
    }
}
