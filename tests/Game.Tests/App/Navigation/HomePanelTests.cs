/*
 * Checks the panels that lie over the home lobby. HomePanelLoader opens, closes and warms them,
 * LudoMivelHomePanelRouter remembers the way back, and the registry's EnsurePanel wires a panel of
 * the scene to its controller. Start builds the lobby from the "builders" table, so a test that
 * needs another lobby has to change its entry first. Home.Asked records what the lobby was asked
 * to do, in order, and several tests judge by that record.
 */
using static LudoMivel.Game.LudoMivelHomeSystemPanelRegistry;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class HomePanelTests : OverHome
{
    static HomePanelLoader Panels => The<HomePanelLoader>();

    [Fact]
    public void A_panel_hears_of_its_life_in_order_whatever_its_neighbour_does()
    {
        Start();
        var panel = Panels.GetScenePanel(HomePanelId.Deposit)!;
        // The panel's own listener throws at every moment, and the inner one still has to hear
        // them all.
        panel.Add<Listener>().Throws = true;
        var heard = panel.Item("Inner").Add<Listener>().Heard;
        Panels.OpenPanel(HomePanelId.Deposit);
        // "created" comes within the call, "opened" only with the next step.
        Assert.Equal(["created"], heard);
        app.Step();
        Panels.ClosePanel(HomePanelId.Deposit);
        app.Step();
        // Closing takes two steps: after the first the panel is hidden but still active, and after
        // the second it is inactive.
        Assert.True(panel.IsActive && !panel.IsShown);
        app.Step();
        Assert.False(panel.IsActive);
        Panels.OpenPanel(HomePanelId.Deposit);
        Settle();
        // The second opening finds the panel already made, so "created" isn't heard again.
        Assert.Equal(["created", "opened", "closed", "opened"], heard);
    }

    [Fact]
    public void A_panel_reopened_while_it_closes_stays_and_answers_Back()
    {
        Start();
        Panels.OpenPanel(HomePanelId.Deposit);
        // No step passes before the panel is opened again, so its close is still under way. It
        // must not take the reopened panel down later.
        Panels.ClosePanel(HomePanelId.Deposit);
        Panels.OpenPanel(HomePanelId.CupRules);
        Panels.OpenPanel(HomePanelId.Deposit);
        Settle();
        Assert.True(Find.Any("DepositPanel")!.IsShown && !Panels.IsOpen(HomePanelId.CupRules));
        Panels.OpenPanel(HomePanelId.CupRules);
        Back();
        Assert.True(Panels.IsOpen(HomePanelId.Deposit) && !Panels.IsOpen(HomePanelId.CupRules));
        Back();
        Assert.False(Panels.IsOpen(HomePanelId.Deposit));
        // Both Backs were answered by the panels alone, and none was passed on to the lobby.
        Assert.Empty(Home.Asked);
    }

    [Theory, InlineData(HomePanelId.Wallet, true, SceneNames.Wallet), InlineData(HomePanelId.Wallet, false, Lobby)]
    [InlineData(HomePanelId.History, true, SceneNames.History)]
    public void What_has_a_scene_opens_as_a_scene(HomePanelId id, bool usesScene, string shown)
    {
        Start();
        LudoMivelSceneNavigator.Ensure(Home);
        // The switch decides for the wallet: a scene on top, or a panel while the lobby stays on
        // top.
        LudoMivelWalletNavigationConfig.UseWalletAdditiveScene = usesScene;
        Panels.OpenPanel(id);
        Settle();
        Assert.Equal((shown, !usesScene), (OnTop, Panels.IsOpen(id)));
    }

    [Fact]
    public void An_unknown_panel_leaves_the_open_one_alone()
    {
        Start();
        Panels.OpenPanel(HomePanelId.Deposit);
        Panels.OpenPanel(HomePanelId.Legal);
        // The missing entry has to be noticed before the open panel is closed, or the player would
        // be left with neither.
        Assert.True(Panels.IsOpen(HomePanelId.Deposit));
        Assert.Contains("Missing registry entry for Legal", Assert.Single(Errors));
    }

    [Fact]
    public void Warming_readies_the_frequent_panels_unseen()
    {
        // The usual builder is kept and called inside the new one, so the lobby gets two more
        // panels and loses nothing.
        var buildHome = builders[Lobby];
        builders[Lobby] = () =>
        {
            buildHome();
            Panels.scenePanelsOnly = false;
            foreach (var id in (HomePanelId[])[HomePanelId.Legal, HomePanelId.MatchFlow])
                Panels.Add(id, Panels.PanelHost!.Item($"{id}Panel"));
        };
        Start();
        Hand.Wait(1);
        // Both panels could be loaded, but only Legal is among those readied ahead; MatchFlow
        // waits until it is asked for.
        Assert.Equal([HomePanelId.Legal], Enum.GetValues<HomePanelId>().Where(Panels.IsLoaded));
        Assert.False(Hand.Sees("LegalPanel"));
        Panels.OpenPanel(HomePanelId.Legal);
        Assert.True(Hand.Sees("LegalPanel"));
    }

    /// <summary>
    /// A plus sign pushes a sheet, a plain name goes to a panel. Wallet then Profile leaves no way
    /// back, but EditProfile after Profile does, so leaving it for the wallet leads back through
    /// both.
    /// </summary>
    [Theory]
    [InlineData("WalletPanel ProfilePanel", ""), InlineData("ElitePanel +CupRulesPanel", "ElitePanel")]
    [InlineData("WalletPanel +DepositPanel", "WalletPanel"), InlineData("+LegalPanel LegalPanel", "")]
    [InlineData("ProfilePanel EditProfilePanel WalletPanel", "EditProfilePanel ProfilePanel")]
    public void Main_panels_replace_each_other_and_sheets_stack(string steps, string wayBack)
    {
        Start();
        var router = LudoMivelHomePanelRouter.Ensure(Home);
        foreach (var step in steps.Split(' '))
            if (step[0] == '+') router.PushAndOpen(step[1..]);
            else router.PrepareNavigate(step);
        // Forgets what the steps themselves asked for, so that only the way back is compared.
        Home.Asked.Clear();
        while (router.TryPopAndOpen()) Assert.Equal($"panel {router.CurrentPanelId}", Home.Asked[^1]);
        Assert.Equal(wayBack, string.Join(' ', Home.Asked).Replace("panel ", ""));
    }

    [Fact]
    public void A_satellite_rises_over_a_route_fills_its_body_and_leads_back()
    {
        Start();
        Open(Routes.LocalCup);
        var sheet = Find.Any("CupRulesPanel")!.Carrying<LudoMivelHomeSatellitePanelController>();
        // Starts slightly see-through, at 0.98, because the opened sheet has to make its ground
        // fully opaque, which is checked below as 1.
        var ground = sheet.Tint(Color.White.WithAlpha(0.98f), takesHits: true);
        var card = sheet.Filled("SheetCard");
        card.Centred("CupRulesPanelBackButton", 100, 100, up: 300).Tappable();
        card.Centred("SatelliteBodyText", 600, 100).Write("…", 30, Font.Regular, Color.White);
        // A sheet that the scene doesn't hold is refused without a trace: the record at the end
        // starts with CupRulesPanel.
        Assert.False(LudoMivelHomePanelRouter.OpenSatelliteIfPresent("MivelPayPanel"));
        // Gives the router one panel to return to. The first tap on the back button asks for that
        // panel, and the second, with nothing left, asks for "back".
        LudoMivelHomePanelRouter.Ensure(Home).PrepareNavigate("RideroVarPanel");
        Assert.True(LudoMivelHomePanelRouter.OpenSatelliteIfPresent("CupRulesPanel"));
        Panels.OpenPanel(HomePanelId.CupRules);
        Settle();
        Assert.Equal((Lobby, 1f), (OnTop, ground.Color.A));
        Assert.True(Hand.Sees("Content loads from the server when available."));
        Tap("CupRulesPanelBackButton");
        Tap("CupRulesPanelBackButton");
        Assert.Equal(["sheet CupRulesPanel", "panel RideroVarPanel", "back"], Home.Asked);
    }

    [Fact]
    public void Every_new_home_is_wired_once_and_its_backup_copies_never()
    {
        var buildHome = builders[Lobby];
        builders[Lobby] = () =>
        {
            buildHome();
            var safe = Find.Any("SafeAreaRoot")!;
            // A copy with the same name, placed first and under a backup node. The wiring has to
            // pass it over and find the one directly below SafeAreaRoot.
            safe.Item("Old_SceneBackup").Item("GiftCardPanel");
            safe.Item("GiftCardPanel");
            safe.Item("ProfilePanel");
            // This generic controller doesn't belong on the panel, and the wiring has to remove
            // it. It is hidden, so the check below searches inactive nodes too.
            safe.Item("EditProfilePanel").Hidden().Add<LudoMivelHomeSatellitePanelController>();
            safe.Item(LudoMivelHomeSystem.ObjectName).Add<LudoMivelHomeSystem>();
        };
        // Classes are found by name, so both substitutes must be in place before Start builds and
        // wires the lobby.
        WiredClasses.Substitute("LudoMivelAAAHomeController", typeof(StandInLobby));
        WiredClasses.Substitute("LudoMivelReloadlyGiftCardPanelController", typeof(Listener));
        Start();
        // The first round checks the lobby from Start, the second the one loaded anew. In both,
        // the explicit EnsurePanel must not install a second time.
        for (var visit = 0; visit < 2; visit++)
        {
            EnsurePanel("GiftCardPanel");
            var wired = Assert.Single(Find.All<Listener>());
            Assert.Equal(("SafeAreaRoot", "installed"), (wired.Node.Parent!.Name, Assert.Single(wired.Heard)));
            Assert.Null(Find.First<LudoMivelHomeSatellitePanelController>(inactive: true));
            Assert.NotNull(The<LudoMivelLocalCupActionService>().backendClient);
            Assert.True(LudoMivelHomeSystemGate.SuppressLegacyBootstraps && IsRuntimeInstalled);
            App.Scenes.Load(Lobby);
            Settle();
        }
    }

    sealed class Listener : HomePanelBase, IPanelInstaller
    {
        public List<string> Heard { get; } = [];

        public bool Throws { get; set; }

        public override void OnPanelCreated() => Hear("created");

        public override void OnPanelOpened() => Hear("opened");

        public override void OnPanelClosed() => Hear("closed");

        public void InstallFor(HomeLobby? home) => Hear(home is null ? "no lobby" : "installed");

        /// <summary>
        /// The throw happens before Add runs, so a throwing listener records nothing.
        /// </summary>
        void Hear(string moment) => Heard.Add(Throws ? throw new InvalidOperationException() : moment);
    }
}
