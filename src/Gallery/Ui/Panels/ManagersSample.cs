/*
 * Sets up a working hub beside a menu whose buttons try out each manager. Build makes the drop-up
 * under the given root, but the hub and the fades as nodes of their own, on layers 10 and 20, so
 * the fades lie over the hub. Hub keeps hidden templates for the panel and the drawer and
 * registers them under the ids "about" and "more". The buttons look the managers up when pressed,
 * through TheHub or a search, and hold no reference to them.
 */
namespace LudoMivel.Gallery;

/// <summary>The hub with its panels, drawer, dim and toasts, beside a drop-up, an entrance and the fades.</summary>
static class ManagersSample
{
    const string About = "A panel slides in from the side. It is copied from its template when it is first opened.";

    /// <summary>The first one outlives its scene, and the next goes at once.</summary>
    static GameManager TheHub => GameManager.Instance!;

    public static Node Build(Node root)
    {
        var menu = root.Filled("Menu", 90, 90, 90, 90).Column(28, Alignment.Center);
        var dropUp = DropUp(root.Filled("DropUp"));
        Hub(new Node("GameManager").Layered(10));
        new Node("CinematicUI").Layered(20).Filled("Fade").Tint(Color.Black).Node.Carrying<FadeGroup>()
            .Add<LudoMivelCinematicUIManager>(fades =>
            {
                (fades.FadeGroup, fades.FadeImage) = (fades.Get<FadeGroup>(), fades.Get<Picture>());
                fades.ClickSound = App.Resources.Sound("Sounds/click");
                fades.TransitionSound = App.Resources.Sound("Sounds/whoosh");
                fades.PanelOpenSound = App.Resources.Sound("Sounds/panelOpen");
                fades.PanelCloseSound = App.Resources.Sound("Sounds/panelClose");
            });
        var entrance = menu.Add<LudoMivelSceneEntranceAnimator>();
        // Shared by all presses of the toast button and raised before use, so the first toast says
        // Message 1.
        var toasts = 0;

        menu.Offer("OpenPanelButton", "Panel", () => TheHub.Panels!.OpenPanel("about"));
        menu.Offer("OpenDrawerButton", "Drawer", () => OpenDrawer(root));
        menu.Offer("ToastButton", "Toast", () => TheHub.ShowToast($"Message {++toasts}: your entry is saved."));
        menu.Offer("ShadeButton", "Dim", () => TheHub.Overlay!.Show(TheHub.Overlay.Hide));
        menu.Offer("DropUpButton", "Drop-up", dropUp.Open);
        menu.Offer("EntranceButton", "Entrance", entrance.Play);
        menu.Offer("BlinkButton", "Fade out and in", LudoMivelSceneTransitionOverlay.PlayFadeOutIn);
        // Loads the scene that is active while the menu is built, so the sample comes back to
        // itself.
        menu.Offer("SceneButton", "Scene behind a fade").Node
            .Add<LudoMivelCinematicButton>(button => button.LoadSceneOnClick = App.Scenes.Active!.Name);
        menu.Offer("MotionButton", "Slides on or off", () => FastNavigationMode.IsOn = !FastNavigationMode.IsOn);
        // Takes the children as they are now, so it has to follow the last Offer. A button added
        // later would be left out of the entrance.
        entrance.Sections = [.. menu.Children.Select(button => button.Box)];
        return root;
    }

    /// <summary>
    /// The root goes unused, and is there so that the method fits an Opener's Show. The manager is
    /// searched for because it sits under the hub, outside this root.
    /// </summary>
    public static void OpenDrawer(Node root) => Find.First<DrawerManager>()!.OpenDrawer("more");

    static void Hub(Node hub)
    {
        var templates = hub.Filled("Templates").Hidden();
        var panels = hub.Filled("PanelManager").Add<PanelManager>();
        var about = templates.Panel("AboutPanel", "About")
            .Holding(page => page.Card("AboutCard").Paragraph("Body", About));
        // The same id is used by the menu's Panel button and by the drawer's About button, so all
        // three change together. The arrow is found by the panel's name followed by BackButton.
        panels.Panels.Add(new("about", about.Add<BasicPanelView>(view =>
            view.BackButton = about.FindBelow("AboutPanelBackButton")!.Get<Button>())));
        about.Add<BackCloses>();

        var drawers = hub.Filled("DrawerManager");
        var dim = Dim(drawers.Filled("DrawerDim"));
        drawers.Add<DrawerManager>(manager =>
        {
            (manager.DimOverlayRoot, manager.DimOverlayCanvasGroup, manager.DimOverlayButton) =
                (dim.Node, dim.Get<FadeGroup>(), dim);
            manager.Drawers.Add(new("more", Drawer(templates.Footed("MoreDrawer", 520))));
        });
        Dim(hub.Filled("OverlayManager")).Node.Add<OverlayManager>();
        hub.Topped("ToastManager", 400).Add<ToastManager>();
        // Comes last, when the nodes of all four managers already stand below it. Nothing here
        // assigns the Panels and Overlay that the menu reads from it.
        hub.Add<GameManager>();
    }

    static DrawerBase Drawer(Node drawer)
    {
        // Reaches 60 below the drawer's lower edge, more than the radius of 48, so the lower round
        // corners lie outside and the sheet seems to grow out of the edge.
        drawer.Filled("Face", bottom: -60).Surface(SurfaceLook.Navy with { Radius = 48 }, takesHits: true);
        drawer.Topped("Header", 110, down: 44, sides: 56).With(header =>
        {
            header.Filled("Title").Write("More", 56, Font.Bold, Color.White, TextAlign.Left);
            header.Hung("CloseButton", Anchor.Right, Vector2.Zero, new(104))
                .Button(SurfaceLook.NavyButton, "×", size: 56);
        });
        drawer.Filled("Actions", 56, 56, 56, 210).Column(24).Offer("AboutButton", "About")
            .Node.Add<DrawerActionButton>().SetPanelId("about");
        // BackCloses finds no arrow here and presses the first button instead. That is the close
        // button, because the header is built before the actions; a button put ahead of it would
        // be pressed by Back.
        return drawer.Carrying<BackCloses>().Add<DrawerBase>();
    }

    static LudoMivelDropupAnimator DropUp(Node root)
    {
        // Made before the card, so it lies behind it. It is the only button here, and so also what
        // Back presses.
        var dim = Dim(root.Filled("DropUpDim"));
        dim.TargetGraphic!.Color = Color.Black.WithAlpha(0.7f);
        // Takes hits itself, so that a tap on the card does not fall through to the dim and close
        // it.
        var card = root.Footed("DropUpCard", 300, up: 60, sides: 60).Surface(SurfaceLook.Navy, takesHits: true);
        card.Node.Filled("Text").Write("Tap outside to close", 44, Font.Bold, Color.White);
        return root.Carrying<BackCloses>().Add<LudoMivelDropupAnimator>(dropUp =>
            (dropUp.Panel, dropUp.DimGroup, dropUp.CloseButton) = (card.Box, dim.Get<FadeGroup>(), dim));
    }

    /// <summary>
    /// Puts the black picture, the fade group and the button on one node, which is why callers can
    /// get the group and the graphic from the button returned.
    /// </summary>
    public static Button Dim(Node node)
    {
        var button = node.Tint(Color.Black).Node.Carrying<FadeGroup>().Tappable();
        button.ShowsState = false;
        return button;
    }
}
