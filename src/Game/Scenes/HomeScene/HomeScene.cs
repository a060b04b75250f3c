namespace LudoMivel.Game;

/// <summary>Where every match and run ends: notices and results show here, and interrupted games are resumed.</summary>
public static class HomeScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Home, Build);

    internal static Node BuildPage() => WelcomePage.Build("HomeCanvas", "Ready to roll?",
        "Mr Mivel has set up the board.\nNo entry fee, no waiting.");

    static void Build(Scene scene)
    {
        var canvas = BuildPage();
        canvas.Item(LudoMivelHomeSystem.BackendBridgeName)
            .Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        canvas.Filled(LudoMivelHomeSystem.HomeRootName).Add<PlainLobby>();
        canvas.Item(LudoMivelHomeSystem.ObjectName).Add<LudoMivelHomeSystem>();
        var banner = ResumeBanner.Build(canvas);
        var resume = new Node(nameof(GameplayResumeBootstrap)).Add<GameplayResumeBootstrap>();
        (resume.ReconnectBannerRoot, resume.ReconnectBannerText) = (banner.Root, banner.Text);

        // For a ticket that has outlasted the resume's patience.
        var rejoin = WelcomePage.AddButton(canvas, "RejoinButton", row: 1, SurfaceLook.NavyButton, "Rejoin your match");
        rejoin.Node.Active = false;
        rejoin.Clicked.Add(resume.TryResumeGameplay);
        resume.Ended += () => rejoin.Node.Active =
            GameplayResumeState.CanResumeNow() && !PendingMatchResultState.HasPendingResultOrSettlement;
    }
}
