/*
 * Builds two settings overlays as bare nodes: a logout card and a linked browsers screen. Each
 * method makes its nodes, adds the component that runs them, registers with the back handling and
 * ends in Begin, which opens the overlay and adds a row to open it again. Logout leaves its nodes
 * to be found by name, while Browsers also hands the screen direct references to its parts. Lines
 * and Key make the plain texts and buttons.
 */
namespace LudoMivel.Gallery;

/// <summary>The logout card and the browsers' screen, bare: their presentation finds, places and paints them.</summary>
static class OlderOverlays
{
    public static void Logout(Node panel)
    {
        var overlay = panel.Filled("SettingsLogoutConfirmPanel");
        // The colours and sizes here are plain placeholders for the presentation to paint over;
        // the names are what it needs.
        var card = overlay.Item("Card").Tint(Color.Black, takesHits: true).Node;
        Text(card, "Eyebrow", "YOUR ACCOUNT");
        Text(card, "Title", "Log out?");
        Text(card, "Body", "Your balance and your progress stay with your account.");
        var buttons = card.Item("Buttons");
        Text(buttons.Item("CancelButton").Tappable().Node, "Label", "Cancel");
        Text(buttons.Item("LogoutButton").Tappable().Node, "Label", "Log out");
        overlay.Filled("Scrim").Tappable();

        var flow = panel.Add<LudoMivelAAASettingsLogoutFlow>();
        App.Back.Add(flow, BackRanks.UtilityScene, flow.TryHandleBack);
        Begin(panel, "Log out", flow.Begin);

        static void Text(Node parent, string name, string text) =>
            parent.Item(name).Write(text, 30, Font.Bold, Color.White);
    }

    public static void Browsers(Node panel)
    {
        var screen = panel.Add<LudoMivelLinkedBrowsersPreview>();
        // The root is both kept by the screen and hidden, so nothing shows until Open is called.
        var root = screen.overlay = panel.Filled("LinkedBrowsersV51Screen").Hidden();
        root.Tint(Color.Black, takesHits: true);
        var header = root.Item("Header");
        var (close, help) = (Key(header, "‹"), Key(header, "?"));
        header.Item("Titles").With(titles => Lines(titles, "Linked browsers", "SECURE WEB ACCESS"));
        var content = root.Item("Scroll").Scrolling();
        // The root is hidden at this point, so inactive nodes must be searched too.
        screen.mainScroll = content.GetAbove<ScrollView>(inactive: true)!;

        var card = Card("PLAY ON YOUR BROWSER", "Scan the website QR code, then approve this browser.");
        // Lines answers the last label it made, which here is the only one. It needs at least one
        // text, since taking the last of none would throw.
        screen.connectionStatus = Lines(card.Item("ConnectionStatus"), "CHECKING CONNECTION...");
        screen.feedback = Lines(card, "");

        card = Card("LINK A NEW BROWSER", "Open this page on your computer:",
            Sites.Current.web + LudoMivelBrowserQrScanner.LinkPath);
        var scan = Key(card, "SCAN QR CODE");
        Lines(card, "Or enter a pairing code");
        var field = card.Item("PairingCodeInput").High(110).Tint(Color.Black, takesHits: true).Node;
        // The input field needs its parts before use: the hint, an empty label for what is typed,
        // and the field's own box as the viewport.
        screen.browserCode = field.Add<InputField>(input => (input.Placeholder, input.Label, input.Viewport) =
            (Lines(field, "Enter the code from your browser"), Lines(field, ""), field.Box));
        var review = Key(card, "REVIEW CONNECTION");

        // The variable and the screen share this card, so the details and choices added below
        // belong to the decision panel.
        card = screen.decisionPanel = Card("REVIEW THIS BROWSER");
        screen.reviewDetails = card.TextLine("", 26, 110, Color.White);
        var choices = card.Item("Choices").Row(20);
        var (approve, deny) = (Key(choices, "APPROVE"), Key(choices, "DENY"));
        foreach (var choice in choices.Children) choice.Share(1);
        screen.sessionRows = Card("YOUR LINKED BROWSERS").Item("Sessions").Column(10);

        var footer = root.Item("FixedFooter");
        Lines(footer, "Access stays in your control.").Align = TextAlign.Center;
        // Gathers the seven buttons of the screen in one list; the refresh button is made right
        // here, in the footer.
        screen.authoredActions = [close, help, scan, review, approve, deny, Key(footer, "REFRESH BROWSERS")];
        App.Back.Add(screen, BackRanks.UtilityScene, () =>
        {
            // Read before Close, which would change it. The answer tells the back handling whether
            // there was a screen to close, so a press on an already closed screen answers false.
            var wasOpen = screen.IsOpen;
            screen.Close();
            return wasOpen;
        });
        Begin(panel, "Linked browsers", screen.Open);

        Node Card(params string[] lines) => content.Item("RoundedCard").Column().With(made => Lines(made, lines));
    }

    /// <summary>Opens the overlay now, and by a row under it again.</summary>
    static void Begin(Node panel, string caption, Action open)
    {
        var row = OlderSettingsWords.Captioned(panel.Topped("OpenRow", 124, down: 120, sides: 32), caption);
        // Moved to the front of its siblings, the row is drawn first and the overlay covers it.
        row.Get<Button>()!.Calling(open).Node.MoveFirst();
        panel.Add<Opener>(it => it.Show = _ => it.Run(OpenWhenFound()));

        IEnumerator OpenWhenFound()
        {
            // The watcher is started first and given two frames to find the new nodes, and only
            // then is the overlay opened.
            SettingsOverlayDiscovery.StartWatcher();
            yield return Frames.Pass(2);
            open();
        }
    }

    /// <summary>Answers the last of them.</summary>
    static PlainLabel Lines(Node parent, params string[] texts) =>
        texts.Select(text => parent.TextLine(text, 26, 44, Color.White)).ToArray()[^1];

    /// <summary>
    /// The node is named after its caption, as in Button_APPROVE, so changing a caption changes the
    /// name as well.
    /// </summary>
    static Button Key(Node parent, string caption)
    {
        var button = parent.Item("Button_" + caption).High(110).Tappable();
        button.Node.TextLine(caption, 25, -1, Color.White, bold: true, TextAlign.Center).Box.Stretch();
        return button;
    }
}
