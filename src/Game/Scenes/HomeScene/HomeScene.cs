/*
 * Builds the lobby scene: one canvas, a safe area in it, and a home root that holds the front
 * page, the card page, the panels and the layers around them. Build makes the home controller and
 * the LobbyPages first, because the page builders are handed them, then fills the panel layer, and
 * only then lets Load register those panels. Resume comes last and ties the reconnect banner and
 * the rejoin button to a GameplayResumeBootstrap.
 */
namespace LudoMivel.Game;

/// <summary>The lobby with its layers. Every match and run ends here, and interrupted games are resumed.</summary>
public static class HomeScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Home, Build);

    /// <summary>A lobby without behaviour, for what is looked at over one. What opens by itself takes it for home.</summary>
    internal static Node BuildPage()
    {
        var page = WelcomePage.Build("ReferenceHome", "Ready to roll?",
            "Mr Mivel has set up the board.\nNo entry fee, no waiting.");
        page.Child("Background")!.Get<Picture>()!.TakesHits = true;
        return page;
    }

    static void Build(Scene scene)
    {
        SceneSound.Carry();
        ChromeScene.Carry();
        Stage.Input();
        var canvas = Stage.Canvas(LudoMivelHomeSystem.TopName).Carrying<FitWholePage>().Backed();
        canvas.Add<LudoMivelButtonSoundBinder>();
        var safe = canvas.Filled("SafeAreaRoot");
        safe.Item(LudoMivelHomeSystem.BackendBridgeName)
            .Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        var root = safe.Filled(LudoMivelHomeSystem.HomeRootName).Carrying<FadeGroup>();
        var home = root.Add<LudoMivelAAAHomeController>();

        var content = root.Filled(HomeNames.Content).Carrying<FadeGroup>();
        var pages = content.Add<LobbyPages>();
        pages.Cards = CardLobby.Build(content, pages);
        pages.Front = ReferenceHome.Build(content, home, pages);
        var panels = root.Filled(HomeNames.PanelLayer);
        HeadToHeadPanels.Build(panels);
        ModeRulesPanels.Build(panels);
        GraduationPanel.Build(panels);
        RewardsCentre.Build(panels);
        // Load walks the children that the panel layer has at this moment, so the builders that
        // fill the layer must run before it; a panel added later would not be registered with the
        // loader.
        Load(panels, safe.Item(nameof(HomePanelLoader)).Add<HomePanelLoader>());
        ModalSheet.Shade(root, HomeNames.Dim);
        HomeMenu.Build(root.Filled(HomeNames.Chrome));
        MivelCupScreen.Build(root.Filled("MivelCupLayer"));
        HomeOverlayLayer.Build(root, home);

        safe.Item(nameof(ProfileDataFetcher)).Add<ProfileDataFetcher>();
        safe.Item(LudoMivelHomeSystem.ObjectName).Add<LudoMivelHomeSystem>();
        safe.Item("PaidEntries").Carrying<PendingRefunds>().Carrying<PlayAtOnce>();
        root.Add<LudoMivelPracticeModeController>();
        Resume(canvas, content);
    }

    /// <summary>The lobby hides the others and has Back; it must show itself again when the last one goes.</summary>
    static void Load(Node panels, HomePanelLoader loader)
    {
        (loader.panelHost, loader.androidBackEnabled) = (panels, false);
        // A child whose name has no migrated id is passed over, so the loader does not know of it.
        foreach (var panel in panels.Children)
            if (HomeNames.TryGetMigratedPanelId(panel.Name, out var id)) loader.Add(id, panel, closesOthers: false);
    }

    static void Resume(Node canvas, Node content)
    {
        var banner = ResumeBanner.Build(canvas);
        var resume = new Node(nameof(GameplayResumeBootstrap)).Add<GameplayResumeBootstrap>();
        (resume.ReconnectBannerRoot, resume.ReconnectBannerText) = (banner.Root, banner.Text);

        // For a ticket that has outlasted the resume's patience.
        var rejoin = content.Footed("RejoinButton", 130, up: 190, sides: 110).Hidden();
        rejoin.Add<RejoinOffer>(offer => offer.Resume = resume);
        rejoin.Button(SurfaceLook.GoldButton, "Rejoin your match", size: 48).Calling(resume.TryResumeGameplay);
        // Runs whenever a resume ends and sets the button both ways: it shows if a game can still
        // be resumed and no result or settlement is pending, and hides otherwise, for instance
        // when the match could be resumed but its settlement is still open.
        resume.Ended += () => rejoin.Active =
            GameplayResumeState.CanResumeNow() && !PendingMatchResultState.HasPendingResultOrSettlement;
    }
}
