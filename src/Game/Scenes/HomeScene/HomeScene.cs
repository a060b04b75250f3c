namespace LudoMivel.Game;

/// <summary>Where every match and run ends: notices and results show here, and interrupted games are resumed.</summary>
public static class HomeScene
{
    public const string Name = "HomeScene";

    public static readonly SceneEntry Entry = new(Name, Build);

    internal static Node BuildPage() => WelcomePage.Build("HomeCanvas", "Brand/mivelWelcome", "Ready to roll?",
        "Mr Mivel has set up the board.\nNo entry fee, no waiting.");

    static void Build(Scene scene)
    {
        new Node("Backend").Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        BuildPage();
    }
}
