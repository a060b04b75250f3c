/*
 * Builds the sign-in screen and connects it to its logic. LoginManager handles the Google sign-in,
 * while LoginPrototypeView gets the blocks, labels and buttons to arrange. Build makes the
 * manager, canvas and view, lets Column create the content, adds the support sheet, and wires the
 * buttons last, because Column is what sets them. PrototypePage collects the boxes, text sizes and
 * surfaces along the way and shares these lists with the view.
 */
using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>
/// Where a player signs in. Lengths are design units; <see cref="LoginPrototypeView"/> places the blocks.
/// </summary>
public static class LoginScene
{
    public static readonly SceneEntry Entry = new(AuthService.LOGIN_SCENE, _ => Build());

    static void Build()
    {
        SceneSound.Carry();
        Stage.Input();
        GoogleAuthManager.Carry();
        var manager = new Node("LoginManager").Add<LoginManager>();
        var canvas = Stage.Canvas("LudoMivelLoginSceneCanvas").Carrying<LudoMivelButtonSoundBinder>();
        canvas.Filled("Lighting").Add<LoginPrototypeBackgroundGraphic>();
        canvas.Filled("Pattern").Add<LoginPrototypeBackgroundGraphic>(graphic => graphic.Pattern = true);

        var view = manager.presentation = canvas.Filled("LoginView").Add<LoginPrototypeView>();
        // The view receives the page's lists while they are still empty. Column adds to the same
        // lists later, so they must not be replaced by new ones in between.
        var page = new PrototypePage();
        (view.manager, view.boxes, view.types, view.surfaces) = (manager, page.Boxes, page.Types, page.Surfaces);
        view.safe = view.Node.Filled("Safe").Box;
        view.scroll = view.safe.Node.Filled("Scroll").LoginScroll();
        Column(view.scroll.Content!.Node, view, page);
        view.contactSupport = LoginSupportSheet.Build(view);

        manager.googleLoginButton = view.google;
        // Handlers are given as a target and a method name. Sign-in goes to the manager and the
        // other buttons to the view; nameof makes the compiler catch a renamed method.
        view.google.Clicked.AddInScene(manager, nameof(manager.ContinueWithGoogle));
        view.help.Clicked.AddInScene(view, nameof(view.OpenHelp));
        view.terms.Clicked.AddInScene(view, nameof(view.OpenTerms));
        view.privacy.Clicked.AddInScene(view, nameof(view.OpenPrivacy));
    }

    /// <summary>
    /// Creates the blocks from top to bottom and stores them in the view. The local functions share
    /// its content and page, so what they write also ends up in the page's lists.
    /// </summary>
    static void Column(Node content, LoginPrototypeView view, PrototypePage page)
    {
        view.help = page.IconButton(content.Item("HelpButton"))
            .With(help => page.Filled(help, "Headset", 8, 8, 8, 8).LoginSign(LoginIcon.Kind.Headset, Gold));
        view.brand = Block("Brand", brand => view.prototypeLogo = LoginPrototypeLogo.Build(brand.Filled("Logo")));
        view.welcome = Block("Welcome", welcome =>
        {
            Say(page.Placed(welcome, "Title", 0, 6, 380, 42), "Welcome to LudoMivel", 29, 700, Color.White);
            Say(page.Placed(welcome, "Subtitle", 25, 54, 330, 62),
                "Sign in with Google to save your rewards, progress, and game history.", 15, 400, Muted)
                .Align = TextAlign.Top;
        });
        view.art = Block("Art", art => view.prototypeDice = art.Item("Dice")
            .Add<LoginPrototypeDiceGraphic>(dice => (dice.ReducedMotion, dice.TakesHits) = (true, false)));
        view.signin = Block("SignIn", card =>
        {
            page.Face(card, radius: 22);
            Say(page.Placed(card, "Title", 22, 20, 336, 28), "Ready to roll?", 18, 700, Gold);
            var google = page.Placed(card, "GoogleLoginButton", 22, 61, 336, 56);
            // This face is made directly and not through page.Face, so it has to be added to the
            // surfaces by hand.
            page.Surfaces.Add(google.LoginFace(14, "#FFFFFF", "#E9EEF5", "#FFFFFF"));
            view.google = google.Tappable();
            view.googleLabel = Say(google.Filled("Label"), "Continue with Google", 17, 600, Color.Black);
            Say(page.Placed(card, "Note", 22, 130, 336, 34), "Secure login. No password needed.", 13, 400, Muted);
        });
        view.bottom = Block("Bottom", bottom =>
        {
            Say(page.Placed(bottom, "Consent", 0, 2, 380, 22), "By continuing, you agree to our", 12, 400, Muted);
            var links = bottom.Item("Links");
            // The links have a box of their own, so they can be placed as one. Its parts fill the
            // width of the line above: 178 + 24 + 178 = 380.
            view.links = links.Box;
            view.terms = Link(page.Placed(links, "TermsButton", 0, 0, 178, 36), "Terms of Use", TextAlign.Right);
            Say(page.Placed(links, "Dot", 178, 0, 24, 36), "·", 13, 700, Muted);
            view.privacy =
                Link(page.Placed(links, "PrivacyButton", 202, 0, 178, 36), "Privacy Policy", TextAlign.Left);
        });
        // It comes with its words, which may be late ones.
        view.statusBox = content.Item("StatusBox").Hidden().Carrying<LateCover>().Box;
        page.Face(view.statusBox.Node, radius: 14).PrototypeRim = Gold.WithAlpha(0.7f);
        // The label starts empty inside a hidden box, so both the words and the box have to be set
        // before a message can be seen.
        view.status = Say(view.statusBox.Node.Item("Status"), "", 13, 400, Color.White);

        // The children are built at once, not later: Build uses view.google and the links as soon
        // as Column returns.
        Box Block(string name, Action<Node> children) => content.Item(name).Carrying<FadeGroup>().With(children).Box;

        // Markup is off, so a text with angle brackets shows them as they are.
        Label Say(Node node, string text, float size, int weight, Color color)
        {
            var label = page.Write(node, size, weight, color);
            (label.Text, label.Markup) = (text, false);
            return label;
        }

        // The label is written first because the button takes it as its target graphic. The clear
        // "Touch" area takes hits over the whole node, so a tap beside the letters counts too.
        Button Link(Node node, string text, TextAlign align)
        {
            Say(node, text, 13, 600, Gold).Align = align;
            return node.Add<Button>(button => button.TargetGraphic = node.Get<Label>())
                .With(link => link.Filled("Touch").Tint(Color.Clear, takesHits: true));
        }
    }
}
