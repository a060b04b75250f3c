/*
 * Builds three small scenes: the home with a loading cover over it, a retired scene that redirects
 * after three seconds, and an ended match with two ways out. The two retired ones share Page,
 * which makes a canvas with one text and returns it, so that the caller can add the component that
 * leads on.
 */
namespace LudoMivel.Gallery;

/// <summary>The cover of a route that loads, and two retired scenes that only lead home.</summary>
public static class NavigationGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Navigation.Opening", _ => Opening()),
        new("Legacy.Retired.Scene", _ => Page("This scene is retired.\nHome follows in a moment.")
            .Add<LudoMivelLegacySceneRedirector>(redirector => redirector.delaySeconds = 3)),
        new("Legacy.Retired.Match", _ => RetiredGameplay()),
    ];

    static void Opening()
    {
        var lobby = HomeScene.BuildPage().Filled(LudoMivelHomeSystem.HomeRootName).Add<PlainLobby>();
        // Only the cover is shown; no route is opened here that would take it away again.
        LudoMivelSceneNavigator.Ensure(lobby).ShowOverlay($"Opening {Routes.GlobalCombat.Title}...");
    }

    static void RetiredGameplay()
    {
        var page = Page("The match is over.");
        page.Centred("PlayAgainButton", 760, 140, up: -120).Button(SurfaceLook.GoldButton, "Play again");
        page.Centred("HomeButton", 760, 140, up: -290).Button(SurfaceLook.NavyButton, "Home");
        // Router and binder share the canvas node and are added once both buttons stand below it.
        page.Carrying<LudoMivelGameplayReturnRouter>().Add<LudoMivelGameplayReturnButtonBinder>();
    }

    static Node Page(string words)
    {
        Stage.Input();
        var canvas = Stage.Canvas("RetiredCanvas").Backed();
        canvas.Centred("Words", 900, 200, up: 140).Say(words, 52, Font.Bold, AppVisualPalette.Text);
        return canvas;
    }
}
