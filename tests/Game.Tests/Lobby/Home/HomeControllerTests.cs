/*
 * Tests how home's controller opens, stacks and closes panels, sheets, routes and the match flow,
 * mostly through its own methods and not through taps. AtHome supplies Open and the phone whose
 * time Pass moves on. Missing panels are added to home's layer by AddPanel, and missing scenes are
 * registered with small components from the end of the class. Most tests end on LobbyIsLive,
 * because a closed panel that leaves the lobby dimmed or deaf is the failure they look for.
 */
namespace LudoMivel.Game.Tests.LobbyArea;

public sealed class HomeControllerTests : AtHome
{
    static LudoMivelAAAHomeController Lobby => LudoMivelAAAHomeController.Instance!;

    /// <summary>
    /// All three must hold: a lobby can be fully visible and still ignore taps.
    /// </summary>
    static bool LobbyIsLive => Lobby.Objects.Find(HomeNames.Content)!.Get<FadeGroup>()
        is { Alpha: 1, Interactable: true, TakesHits: true };

    /// <summary>
    /// Puts the panel in the layer where the controller looks for its own, under the same name, so
    /// that it can be opened like a built one.
    /// </summary>
    static Node AddPanel(string name) => Lobby.Objects.Find(HomeNames.PanelLayer)!.Panel(name, name);

    [Fact]
    public void BackClosesOneThingAPressFromTheOutsideIn()
    {
        Open();
        var (duel, rules) = (Lobby.Objects.Find("DuelPanel")!, Lobby.Objects.Find("DuelRulesPanel")!);
        // The drawer is made when home has none, so the order of closing can be tested either way.
        var drawer = Lobby.Objects.Find("HomeDrawerMenu")
            ?? Lobby.Objects.Find(HomeNames.Chrome)!.Item("HomeDrawerMenu");
        Lobby.OpenDuel();
        LudoMivelHomePanelRouter.OpenSatellite("DuelRulesPanel");
        Lobby.OpenRulesForDuel();
        Lobby.ToggleHomeMenu();

        // The reverse of the order in which they were opened above, except that the drawer and the
        // overlay would lie on top in any case.
        Node[] order = [drawer, Lobby.Objects.Find("RulesOverlay")!, rules, duel];
        foreach (var top in order)
        {
            Assert.True(top.Active, top.Name);
            // Checked before each back, so the lobby must stay dead until the last of the four is
            // gone.
            Assert.False(LobbyIsLive);
            Hand.Back();
            Assert.False(top.Active, top.Name);
        }
        Assert.True(LobbyIsLive);
    }

    [Fact]
    public void HomesOwnPanelsHearEachTimeThatTheyOpenAndClose()
    {
        Open();
        // The listener sits on a child, so the panel's events must reach the components below it
        // too.
        var heard = Lobby.Objects.Find("DuelRulesPanel")!.Item("Inside").Add<Listener>().Heard;
        Lobby.OpenDuel();
        for (var visit = 0; visit < 2; visit++)
        {
            LudoMivelHomePanelRouter.OpenSatellite("DuelRulesPanel");
            phone.Pass(1);
            Hand.Tap("DuelRulesPanelBackButton");
            Assert.True(Hand.Sees("DuelFindMatchButton"));
        }
        // Created comes once, before the first opening; the other two come with each visit.
        Assert.Equal(["created", "opened", "closed", "opened", "closed"], heard);
    }

    [Fact]
    public void TheCupsRulesSayWhatAQuitReallyScores()
    {
        Open();
        Lobby.OpenRulesForCup();
        var rules = Lobby.Objects.Find("RulesOverlayBodyText")!.Get<TextGraphic>()!.Text;
        Assert.Contains("your last confirmed score", rules);
    }

    [Fact]
    public void AMissingScreenSaysSoAndLeavesTheLobbyAlive()
    {
        Open();
        Lobby.OpenSheet("NoSuchPanel");
        phone.Pass(1);
        Assert.True(Hand.Sees(LudoMivelAAAHomeController.NotAvailable));
        // A name that leads nowhere must not dim the lobby, or the player would be stuck with
        // nothing to close.
        Assert.True(LobbyIsLive);
        phone.Pass(2);
        Assert.False(Hand.Sees(LudoMivelAAAHomeController.NotAvailable));
    }

    [Fact]
    public void TheToastStandsWhereItHidesNoButton()
    {
        Open();
        var (toast, sheet) = (Lobby.Objects.Find(HomeNames.Toast)!.Box, AddPanel("Sheet").Filled("Over"));
        sheet.Parent!.ShowOnTop();
        sheet.Add<Picture>();
        phone.Pass(1);
        Lobby.ShowToast("Saved");
        // Measured while the sheet has no buttons, as the yardstick for both comparisons below.
        var usual = toast.BoundsIn(sheet.Box);

        // The buttons stand at 200, 340 and 480 from the foot, close enough that the toast must
        // climb past them.
        var buttons = Enumerable.Range(0, 3).Select(i => sheet.Footed($"Button{i}", 120, up: 200 + 140 * i)).ToList();
        foreach (var button in buttons) button.Tappable();
        Lobby.ShowToast("Saved");
        var place = toast.BoundsIn(sheet.Box);
        Assert.True(place.Y > usual.Y);
        Assert.DoesNotContain(buttons, button => place.Overlaps(button.Box.BoundsIn(sheet.Box)));

        foreach (var button in buttons) button.DestroyNow();
        Lobby.ShowToast("Saved");
        // With the buttons gone the toast comes down again, so its place is worked out at each
        // showing and not kept.
        Assert.Equal(usual.Y, toast.BoundsIn(sheet.Box).Y, 1f);
    }

    [Fact]
    public void ARouteWithoutItsSceneOpensHomesPanelAndBackKeepsTheScroll()
    {
        Open();
        // Without a scene the route must fall back on a panel of home's own, which is added next.
        Routes.Elite.UsesScene = false;
        var elite = AddPanel("ElitePanel");
        var list = Lobby.Objects.Find(HomeNames.Content)!.Filled("List").Scrolling();
        list.Item("Long").High(6000);
        phone.Pass(1);
        list.Box.Position = new(0, 700);

        Lobby.OpenElite();
        phone.Pass(1);
        Assert.True(elite.Active);
        Hand.Tap("ElitePanelBackButton");
        phone.Pass(1);
        Assert.True(LobbyIsLive);
        // Opening and closing a panel must not lay the list out from the top again.
        Assert.Equal(700, list.Box.Position.Y, 1f);
    }

    [Fact]
    public void ASummaryBuysOnceAndTheSummaryThatItOpensStays()
    {
        Open();
        var bought = 0;
        // The handler opens a second summary while the first is closing. If the closing came after
        // the handler, it would take the receipt away with it.
        Lobby.ShowPurchaseSummary(new()
        {
            OnConfirm = () => Lobby.ShowPurchaseSummary(new() { Title = $"Receipt {++bought}" }),
        });
        phone.Pass(1);
        Hand.Tap("PurchaseSummaryConfirmButton");
        Assert.True(Hand.Sees("Receipt 1"));
        // The receipt has no handler of its own. Had the first one lingered, this tap would buy
        // again and make bought 2.
        Hand.Tap("PurchaseSummaryConfirmButton");
        Assert.Equal(1, bought);
        Assert.True(LobbyIsLive);
    }

    [Fact]
    public void ClassicTakesATapBeforeTheStagesHaveRun()
    {
        // Attached before Open, so the click is raised inside the load event, before home has gone
        // through its start.
        App.Scenes.Loaded += (scene, _) =>
        {
            if (scene.Name == SceneNames.Home) Lobby.Objects.Find("ClassicCardButton")!.Get<Button>()!.Clicked.Raise();
        };
        Open();
        // Either end is good: Classic's scene or the choice of a fee. What must not happen is a
        // tap that is lost.
        Hand.WaitUntil(() => App.Scenes.Find(SceneNames.Classic) != null || Hand.Sees("Choose entry fee"));
    }

    [Fact]
    public void ASummaryOverARouteTakesTapsAndBackBeforeTheRoute()
    {
        // Registered before home opens, so the navigator finds this small page as Elite's scene.
        // It fills the screen and takes taps, so a summary lying below it could not be confirmed.
        App.Scenes.Register(new SceneEntry(SceneNames.Elite, _ =>
            new Node("Elite").Layered(CanvasOrders.Route).Carrying<ElitePage>().Filled("Page").Tappable()));
        Open();
        Lobby.OpenElite();
        Hand.WaitUntil(() => LudoMivelSceneNavigator.Active!.Elite.Phase == RoutePhase.Visible);
        var bought = 0;
        Lobby.ShowPurchaseSummary(new() { OnConfirm = () => bought++ });
        phone.Pass(1);
        Hand.Tap("PurchaseSummaryConfirmButton");
        Lobby.ShowPurchaseSummary(new() { OnConfirm = () => bought++ });
        Hand.Back();
        // The back closed the second summary without buying, and the route below still owns the
        // next back.
        Assert.Equal((1, true), (bought, LudoMivelSceneNavigator.AnyEliteOwnsBack));
        Hand.Back();
        Assert.False(LudoMivelSceneNavigator.AnyEliteOwnsBack);
        Assert.True(LobbyIsLive);
    }

    /// <summary>
    /// Two queues are set up and back cancels both, giving 2. When the presenter reports the flow
    /// closed, the queues must be left alone, giving 0.
    /// </summary>
    [Theory, InlineData(true, 2), InlineData(false, 0)]
    public void EveryWayOutOfTheMatchFlowEndsInALiveLobbyAndOnlyBackCancels(bool byBack, int cancels)
    {
        App.Scenes.Register(
            new SceneEntry(SceneNames.MatchFlow, _ => Stage.Canvas("Flow").Filled(HomeNames.MatchFlow).Hidden()));
        Open();
        // One queue sits on a hidden node, so a cancel that reached only active nodes would give
        // 1.
        Queue[] queues = [new Node("Duel").Add<Queue>(), new Node("Arena").Hidden().Add<Queue>()];
        App.Scenes.LoadInBackground(SceneNames.MatchFlow, SceneMode.Additive);
        Lobby.OpenMatchFlowPanel();
        phone.Pass(1);
        Assert.True(LudoMivelAAAMatchFlowSceneRuntime.FindPanel()!.Active);
        Assert.False(LobbyIsLive);

        // Back stands for the player giving up; the other call only tells home that the flow has
        // closed already.
        if (byBack) Hand.Back();
        else Lobby.SyncMatchFlowClosedFromPresenter();
        Assert.True(LobbyIsLive);
        Assert.Equal(cancels, queues.Sum(queue => queue.Cancels));
    }

    [Fact]
    public void ARouteWhoseSceneCannotLoadShowsHomesPanel()
    {
        Open();
        var wallet = AddPanel("WalletPanel");
        // An older panel with the deposit's name is open first, so the fallback must both pick the
        // wallet's panel and put this one away.
        var older = AddPanel("DepositPanel");
        Lobby.OpenSheet("DepositPanel");
        Lobby.OpenDeposit();
        phone.Pass(1);
        Assert.Equal((true, false), (wallet.IsShown, older.IsShown));
        Hand.Back();
        Assert.True(LobbyIsLive);
    }

    /// <summary>
    /// A numbered entry is a sample but its template is not, since real rows are copied from it.
    /// Whole names count: OffersPanel goes, while MivelShopOffersPanel, which ends the same way,
    /// stays.
    /// </summary>
    [Theory]
    [InlineData("DuelEntry_1", 1), InlineData("DuelEntry_Template", 0), InlineData("SupportTicketRows", 1)]
    [InlineData("OffersPanel", 1), InlineData("MivelShopOffersPanel", 0)]
    public void OnlySamplesAreTakenOut(string name, int count)
    {
        Open();
        var root = new Node("Root").With(node => node.Item(name));
        Assert.Equal(count, LudoMivelAAAHomeSceneProductionSanitizer.SanitizeTransform(root, editorMode: true));
    }

    /// <summary>
    /// Writes down the panel events in the order in which they come.
    /// </summary>
    sealed class Listener : HomePanelBase
    {
        public List<string> Heard { get; } = [];

        public override void OnPanelCreated() => Heard.Add("created");

        public override void OnPanelOpened() => Heard.Add("opened");

        public override void OnPanelClosed() => Heard.Add("closed");
    }

    /// <summary>
    /// The least that the navigator accepts as a route's page: it reports success, keeps no state,
    /// and is shown or hidden through its node alone.
    /// </summary>
    sealed class ElitePage : Component, IRouteScene<LudoMivelEliteSceneState>
    {
        public bool Initialize(
            LudoMivelSceneNavigator navigator, HomeLobby home, LudoMivelEliteSceneState state, float tapTime) => true;

        /// <summary>
        /// A page loaded ahead of time must stay hidden until Focus shows it.
        /// </summary>
        public void PreloadForCache(
            LudoMivelSceneNavigator navigator, HomeLobby home, LudoMivelEliteSceneState state) => HideForCache();

        /// <summary>
        /// The assignment yields true, so showing the page and reporting success are one step.
        /// </summary>
        public bool Focus(LudoMivelEliteSceneState state, float tapTime) => Node.Active = true;

        public LudoMivelEliteSceneState CaptureState() => new();

        public void HideForCache() => Node.Active = false;

        /// <summary>
        /// False leaves the back press to the navigator, which then closes the route.
        /// </summary>
        public bool TryHandleBack() => false;

        public void PrepareForUnload() { }
    }

    /// <summary>
    /// Counts cancels and does nothing else.
    /// </summary>
    sealed class Queue : Component, IMatchQueue
    {
        /// <summary>
        /// Goes through the cancel, so leaving a queue in this way is counted as well.
        /// </summary>
        public void Leave() => CancelActiveMatchmaking();

        public int Cancels { get; private set; }

        public QueueKind Kind => QueueKind.Duel;

        public void CancelActiveMatchmaking() => Cancels++;
    }
}
