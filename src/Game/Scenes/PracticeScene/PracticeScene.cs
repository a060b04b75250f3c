/*
 * Assembles the Play Free page on its own canvas: a full background, the panel with its
 * controllers, a graduation overlay and a toast. Build first lets the polish and the controllers
 * work on the panel, then looks up the start button and country text by name and hands them to the
 * authored scene controller. Graduation and Choice build the overlay's card and give its labels
 * and buttons to that same controller. Overlay, toast and input node all start hidden.
 */
using static LudoMivel.Game.PlayFreePalette;

namespace LudoMivel.Game;

/// <summary>Play Free over home: the academy's panel, with its graduation overlay and a toast.</summary>
public static class PracticeScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Practice, Build);

    static void Build(Scene scene)
    {
        new Node("PracticeSceneController").Add<PracticeSceneController>();
        var root = Stage.Canvas("PracticeCanvas").Filled("PracticeRoot").Carrying<FadeGroup>();
        // Behind a notch too, which the panel itself keeps off.
        root.Filled("PracticeBackground").Tint(Backdrop, takesHits: true);
        var panel = root.Filled("PlayFreePanel").Carrying<SafeAreaFitter>();
        LudoMivelAAAPlayFreePanelAuthoredPolish.ApplyVisualPolish(panel);
        panel.Add<LudoMivelAAAPlayFreeAcademyV3Controller>();
        panel.Add<LudoMivelAAAPlayFreePanelController>().BakedPracticeSceneMode = true;

        var own = panel.Add<LudoMivelAAAPracticeAuthoredSceneController>();
        // These lookups go by node name and assume a match: a renamed node makes the build fail
        // here, not later when the button is used.
        own.startButton = panel.FindBelow("PlayFreeStartButton")!.Get<Button>();
        own.countryPillText = panel.FindBelow("PlayFreeHeroCountryText")!.Get<Label>();
        own.standaloneEventSystem = Stage.Input().Node.Hidden();
        // One expression stores the new overlay in the controller and passes it on to be filled,
        // so both work on the same node.
        Graduation(own.graduationOverlay = panel.Filled("PracticeGraduationOverlay").Hidden(), own);
        own.toastRoot = panel.Footed("PracticeToast", 110, up: 220, sides: 70).Hidden()
            .RoundFace(HeroFill, 36).Edged(Green.WithAlpha(0.4f));
        own.toastText = own.toastRoot.Filled("Label", 28, 8, 28, 8).Say("", 32, Font.Bold, TextWhite);
    }

    static void Graduation(Node overlay, LudoMivelAAAPracticeAuthoredSceneController own)
    {
        // Black at 82 percent that takes hits, so presses beside the card do not reach the page
        // below while the overlay shows.
        overlay.Tint(new(0, 0, 0, 0.82f), takesHits: true);
        var card = overlay.Centred("GraduationCard", 900, 0).RoundFace(HeroFill, 54).Edged(Green.WithAlpha(0.3f), 1.5f)
            .EnsureColumn(26, padding: new(54)).Fitted();
        card.Item("Cup").FixedHeight(150).IconFace(LudoMivelAAAHomeUiSpriteUtility.GetStarIconSprite(), Green);
        card.EnsureLine("Title", "You Graduated!", 66, TextWhite, TextAlign.Center);
        // Progress and reward start empty and are kept on the controller, which needs them to show
        // the player's actual figures.
        own.graduationProgressText = card.EnsureLine("Progress", "", 34, Soft, TextAlign.Center, 2);
        own.graduationRewardText = card.EnsureLine("Reward", "", 34, GreenSoft, TextAlign.Center, 2);
        own.depositOfferButton = Choice(card, "GraduationDepositOfferButton", "Deposit Now", Green, GreenInk);
        own.depositOfferButton.Node.StaysGreen();
        own.openClassicButton = Choice(card, "GraduationOpenClassicButton", "Play Classic", Line, TextWhite);
        // A clear fill leaves only the lettering visible, which sets this way out below the two
        // filled choices.
        own.graduationCloseButton = Choice(card, "GraduationCloseButton", "Maybe later", Color.Clear, Soft);
    }

    static Button Choice(Node card, string name, string text, Color fill, Color ink)
    {
        var button = card.Item(name).FixedHeight(120).RoundFace(fill, 40.5f).Pressable();
        button.Filled("Label", 24, 0, 24).Lettered(text, 36, ink);
        return button.Get<Button>()!;
    }
}
