/*
 * Builds one shared login page and finishes it in one of three ways, while the token entry is left
 * to TokenLogin. Login lays out the labels, the Google button and the terms, then Hooked, Bridged
 * or Reference adds the components that run it and fills in their references. These steps find the
 * shared parts by node name, so Login must run first and its names must stay in step with the
 * lookups.
 */
using static LudoMivel.Gallery.OlderStartWords;

namespace LudoMivel.Gallery;

/// <summary>The older logins. Each signs in through the operator's page and leads on into the app.</summary>
public static class OlderLogins
{
    public const string Hookup = "Legacy.Login.Hookup";

    public static readonly SceneEntry[] Entries =
    [
        new(Hookup, _ => Hooked(Login())),
        new("Legacy.Login.Bridge", _ => Bridged(Login())),
        new("Legacy.Login.Reference", _ => Reference(Login())),
        new("Legacy.Login.Token", _ => TokenLogin.Build()),
    ];

    static Node Login()
    {
        var page = Page("OlderLoginCanvas").Carrying<HostedAuthLoginManager>()
            .Carrying<LudoMivelVerifiedLoginAccountChangeRuntimeV2_1>();
        GoogleAuthManager.Carry();
        page.Filled("LoginAreaScroll").Filled("Viewport").Tint(Color.Clear).With(area =>
        {
            Glow(area.Centred("Glow", 1100, 1100, up: 420), Gold.WithAlpha(0.16f));
            area.Centred("Badge", 280, 280, up: 420).Show("Brand/appIcon").Node.Add<LudoMivelLoginBadgePulse>();
            Heading(area.Centred("Title", 960, 100, up: 150), "Welcome to LudoMivel", 68);
            Line(area.Centred("Message", 900, 130, up: 20), "", 38);
            Pill(area.Centred("GoogleLoginButton", 900, 140, up: -330), "Continue with Google", true, "ButtonText", 44);
            Line(area.Centred("Note", 900, 50, up: -450), "Secure login. No password needed.", 32);
            Line(area.Centred("StatusText", 900, 130, up: -560), "", 34).Color = Gold;
        });
        // The panel is a column, so Hooked can add its help button as a further item without
        // placing it.
        var terms = page.Footed("LoginBottomPanel", 120, up: 60, sides: 50).Column().Item("TermsText");
        // The handler is added first because it supplies the very text that the label shows.
        var legal = Line(terms, terms.Add<TermsPrivacyLinkHandler>().displayText, 30);
        legal.Markup = true;
        return page;
    }

    static void Hooked(Node page)
    {
        new Node("LoginManager").Add<LoginManager>();
        Pill(page.Placed("BackButton", 50, 70, 110, 110), "‹", size: 64);
        Pill(page.FindBelow("LoginBottomPanel")!.Item("HelpButton"), "Need help?");
        Chips(page, "MarketNameText", "LanguageNameText");
        // The toast starts hidden; the hookup below gets its label, not the toast node.
        var toast = page.Footed("LoginToast", 150, up: 380, sides: 50).Hidden().Tint(Plate, 28).Node;
        page.Add<LudoMivelLoginDynamicText>(texts =>
            (texts.welcomeTitleText, texts.welcomeMessageText, texts.continueButtonText, texts.secureNoteText) =
            (Text(page, "Title"), Text(page, "Message"), Text(page, "ButtonText"), Text(page, "Note")));
        page.Add<LoginReferenceView>().status = Text(page, "StatusText");
        page.Add<LudoMivelLoginSceneHookup>(hookup => (hookup.previousSceneName, hookup.toastText) =
            (FirstOnboarding.Language, Heading(toast.Filled("ToastText", 30, 10, 30, 10), "", 32)));
    }

    static void Bridged(Node page)
    {
        // No LoginManager is made here: the click goes to a GoogleLoginButton on the button's own
        // node.
        var button = page.FindBelow("GoogleLoginButton")!;
        button.Get<Button>()!.Clicked
            .AddInScene(button.Add<GoogleLoginButton>(), nameof(GoogleLoginButton.OnGoogleLoginClicked));
        Chips(page, "CountryText", "LanguageText");
        // The cover takes hits, so while it shows, taps do not reach the controls under it.
        var overlay = page.Filled("LoadingOverlay").Tint(Night.WithAlpha(0.9f), takesHits: true).Node;
        page.Add<LudoWyvornLoginSceneAAABridge>(bridge =>
        {
            (bridge.loadingOverlay, bridge.statusText) = (overlay, Text(page, "Message"));
            bridge.loadingText = Heading(overlay.Centred("LoadingText", 900, 160), "", 44);
            bridge.controlGoogleButtonText = bridge.controlStatusText = bridge.controlCountryLanguageText = true;
        });
    }

    static void Reference(Node page)
    {
        var manager = new Node("LoginManager").Add<LoginManager>();
        // The manager lives on a node of its own outside the page, so it needs the button handed
        // over.
        manager.googleLoginButton = page.FindBelow("GoogleLoginButton")!.Get<Button>()!;
        manager.googleLoginButton.Clicked.AddInScene(manager, nameof(manager.ContinueWithGoogle));
        page.Add<LoginReferenceView>(view => (view.safeArea, view.googleLabel, view.status) =
            (page.Child("LoginAreaScroll")!.Box, Text(page, "ButtonText"), Text(page, "StatusText")));
    }

    /// <summary>
    /// The offsets suit exactly two names: centres at -190 and 190 with a width of 350 leave a gap
    /// of 30 around the middle. A third would land at 570 and unbalance the row. Both boxes are
    /// called Chip, so only the label inside carries the name to look up.
    /// </summary>
    static void Chips(Node page, params string[] names)
    {
        foreach (var (i, name) in names.Index())
            Heading(page.FindBelow("Viewport")!.Hung("Chip", Anchor.Middle, new(380 * i - 190, -150), new(350, 84))
                .Tint(Plate, 42).Node.Filled(name, 16, 0, 16), "", 34).Color = Gold;
    }

    /// <summary>
    /// A missing node fails here at once, but a node without a label passes null on, since the mark
    /// only quiets the compiler.
    /// </summary>
    static Label Text(Node page, string name) => page.FindBelow(name)!.Get<Label>()!;
}
