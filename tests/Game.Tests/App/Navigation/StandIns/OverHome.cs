/*
 * Builds a small app for navigation tests, with pages made in code and components that note what
 * they are asked. Each instance owns one TestApp and a table of scene builders; Start registers
 * those builders, passes on the start-up hooks and starts the first scene. A test therefore
 * changes builders before Start and uses the lobby, the navigator and the touch helpers after it.
 * Open, Tap and Back act and then call Settle, so the next assertion sees the outcome of a load
 * that has no delay.
 */
using static LudoMivel.Game.LudoMivelStandaloneHomePanelSceneController;

namespace LudoMivel.Game.Tests;

/// <summary>A plain home with a plain scene for every route and every utility scene.</summary>
public abstract class OverHome : IDisposable
{
    /// <summary>
    /// Lobby and Elsewhere name scenes, Cover names a node; OnTop can return any of them, so tests
    /// compare against them alike. Elsewhere is a start without a lobby, for tests in which home is
    /// not loaded.
    /// </summary>
    protected const string Lobby = SceneNames.Home, Cover = "ClassicSceneTransitionOverlay", Elsewhere = "Elsewhere";

    /// <summary>
    /// xUnit makes a new instance of the test class for each test case, so no two cases share an
    /// app, and Dispose ends it afterwards.
    /// </summary>
    protected readonly TestApp app = new();

    /// <summary>Builders by scene name; a test may swap or remove one before it starts the app.</summary>
    protected readonly Dictionary<string, Action> builders = new()
    {
        [SceneNames.Home] = BuildHome,
        [Elsewhere] = () => Page().Filled("Result").Tint(Color.White, takesHits: true),
        [SceneNames.Login] = () => Page(),
        [SceneNames.ProfileSetup] = () => Page(),
        [SceneNames.Classic] = () => Page().Add<StandInRoute<LudoMivelClassicSceneState>>(),
        [SceneNames.Elite] = () => Page().Add<StandInRoute<LudoMivelEliteSceneState>>(),
        [SceneNames.LocalCup] = () => Page().Add<StandInRoute<LudoMivelLocalCupSceneState>>(),
        [SceneNames.GlobalCombat] = () => Page().Add<StandInRoute<LudoMivelGlobalCombatSceneState>>(),
        [SceneNames.Practice] = () => Page().Add<StandInRoute<LudoMivelPracticeSceneState>>(),
        [SceneNames.Wallet] = () => Page().Add<StandInWallet>(),
        [SceneNames.MivelShop] = () => Page().Add<StandInShop>(),
        [SceneNames.MivelPay] = () => Page().Add<StandInPay>(),
        [SceneNames.History] = () => Panel<StandInPanel>(Utility(PanelKind.History), "HistoryCenterPanel"),
        [SceneNames.Notifications] = () => Panel<StandInPanel>(Utility(PanelKind.Notifications), "NotificationsPanel"),
        [SceneNames.Profile] = () => Panel<StandInPanel>(Utility(PanelKind.Profile), "ProfilePanel",
            "ProfileGameHistoryButton", "ProfileV3SupportButton", "ProfileV3SecurityButton"),
        [SceneNames.RewardsRefer] = () => Utility(PanelKind.RewardsRefer).With(page =>
        {
            Panel<StandInPanel>(page, "RewardsCenterPanel");
            Panel<StandInPanel>(page, "ReferEarnPanel", "RewardsCenterV3MissionTenMatchesButton");
        }),
        [SceneNames.LegalResponsible] = () => Utility(PanelKind.LegalResponsible).With(page =>
        {
            Panel<StandInPanel>(page, "LegalPanel", "LegalV3ResponsiblePlayButton");
            Panel<StandInPanel>(page, "ResponsiblePlayPanel");
        }),
        [SceneNames.SettingsSupport] = () => Utility(PanelKind.SettingsSupport).With(page =>
        {
            Panel<StandInSettings>(page, "SettingsPanel", "SettingsSupportRow", "SettingsLegalRow");
            Panel<StandInSupport>(page, "SupportPanel");
        }),
    };

    /// <summary>
    /// Needs a loaded home scene: the cast and the ! rely on HomeLobby.Current being the
    /// StandInLobby that BuildHome adds. Navigator and Open go through here, so a test that starts
    /// elsewhere cannot use them before home has come.
    /// </summary>
    protected static StandInLobby Home => (StandInLobby)HomeLobby.Current!;

    protected static LudoMivelSceneNavigator Navigator => LudoMivelSceneNavigator.Ensure(Home);

    /// <summary>The scene that a tap in the middle of the screen reaches, or the cover of a load.</summary>
    protected static string OnTop => HitTest.At(App.Screen.Size / 2)?.Node is not { } hit ? "nothing"
        : hit.Name == Cover ? Cover : hit.Scene!.Name;

    /// <summary>
    /// The filter runs when the result is enumerated, not when the property is read.
    /// </summary>
    protected IEnumerable<string> Errors =>
        app.Log.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Searches inactive nodes too, so a panel is still found while its scene is hidden.
    /// </summary>
    protected static T The<T>() where T : Component => Find.First<T>(inactive: true)!;

    protected static bool IsLoaded(string scene) => App.Scenes.Find(scene) is not null;

    protected static Node Page()
    {
        // The ground below fills the page and takes hits. Without it OnTop would find nothing
        // where no button lies, and a tap could reach the scene underneath.
        Stage.Input();
        var canvas = Stage.Canvas("Page");
        canvas.Filled("Ground").Tint(Color.Black, takesHits: true);
        return canvas;
    }

    protected void Start(string first = Lobby, bool signedIn = true)
    {
        if (signedIn) SignedIn.As(7);
        // The entry keeps the builder it finds now, so a change to the dictionary after this loop
        // has no effect on the running app.
        foreach (var (name, build) in builders) App.Scenes.Register(new SceneEntry(name, _ => build()));
        // The hooks must be handed over at the start: the caches and the support route are static
        // and outlive a test's app, so without their Reset a case could begin with what the case
        // before it left.
        App.Start(new LoadMoments(
            [LudoMivelUtilitySceneCache.Reset, NativeSupportRoute.Reset, SettingsQuickCache.Reset], [],
            [LudoMivelHomeSceneAuthGuard.AfterSceneLoad], []), first);
        app.Step();
    }

    /// <summary>Long enough for a load without delay and all that follows it.</summary>
    protected void Settle() => app.Step(12);

    protected void Back()
    {
        Hand.Back();
        Settle();
    }

    protected void Tap(string what)
    {
        Hand.Tap(what);
        Settle();
    }

    protected void Open(RouteTraits route)
    {
        Assert.True(Navigator.Open(route));
        Settle();
    }

    static void BuildHome()
    {
        var top = Page();
        top.Name = LudoMivelHomeSystem.TopName;
        var root = top.Filled("SafeAreaRoot", top: 90).Filled(LudoMivelHomeSystem.HomeRootName);
        root.Add<StandInLobby>();
        // The buttons overlap, since each gets the same 10 by 10 place; they are told apart by
        // name.
        foreach (var route in Routes.All) root.Placed(route.LobbyButtons[0], 0, 0, 10, 10).Tappable();
        var loader = root.Add<HomePanelLoader>();
        loader.panelHost = root.Filled("PanelHost");
        // CupRules is registered not to close the others, while Deposit and Wallet are registered
        // to do so.
        foreach (var id in (HomePanelId[])[HomePanelId.Deposit, HomePanelId.Wallet, HomePanelId.CupRules])
            loader.Add(id, loader.panelHost.Item($"{id}Panel"), closesOthers: id != HomePanelId.CupRules);
    }

    /// <summary>
    /// Returns the page's node, so a builder can hang more than one panel on the same scene, as
    /// rewards, legal and settings do.
    /// </summary>
    static Node Utility(PanelKind kind) =>
        Page().Add<LudoMivelStandaloneHomePanelSceneController>(screen => screen.panelKind = kind).Node;

    /// <summary>
    /// Buttons are 100 high and 120 apart, so they do not overlap. ProfilePanel's three lie at 200,
    /// 320 and 440, and its ProfilePanelBackButton, appended last, at 560. The back button's name
    /// comes from the panel's, which lets a test leave a panel knowing just that name.
    /// </summary>
    static void Panel<T>(Node page, string name, params string[] buttons) where T : Component, new()
    {
        var panel = page.Filled(name).Carrying<T>();
        foreach (var (row, button) in buttons.Append($"{name}BackButton").Index())
            panel.Placed(button, 20, 200 + 120 * row, 200, 100).Tappable();
    }
}
