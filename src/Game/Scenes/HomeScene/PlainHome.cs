/*
 * Places a wordmark, a picture and three buttons straight on the content node. Practice loads its
 * own scene and the legal button goes to the home controller, while the classic button gets no
 * action here and keeps the node name that the mode grid also uses.
 */
namespace LudoMivel.Game;

/// <summary>The least lobby: a paid match, practice and the rules.</summary>
static class PlainHome
{
    public static void Build(Node content, LudoMivelAAAHomeController home)
    {
        content.Hung("Wordmark", Anchor.Top, new(0, -130), new(720, 137)).Show("Brand/wordmark");
        content.Centred("MrMivel", 620, 770, up: 280).Show("Brand/mivelWelcome");
        content.Centred("ClassicCardButton", 860, 140, up: -270).Button(SurfaceLook.GoldButton, "Classic", size: 48);
        content.Centred("PracticeButton", 860, 140, up: -440)
            .Button(SurfaceLook.NavyButton, "Practice with Mr Mivel", size: 48)
            .Calling(() => App.Scenes.Load(MrMivelPracticeController.SceneName));
        content.Footed("LegalButton", 76, up: 40, sides: 220)
            .Button(SurfaceLook.Navy, "Rules, terms and privacy", size: 32).Calling(home.OpenLegal);
    }
}
