/*
 * Builds the linked browsers page in code and keeps it fitted to the safe area. Build makes a
 * hidden root with a header and a scrolling column of cards, and stores the parts that change
 * later in fields of the preview it is given. The buttons call methods of that same preview, so
 * this class holds no browser state. Its component keeps two boxes, which OnLateUpdate sizes once
 * the page is running.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The linked browsers as they build themselves where no page was authored; shown in "Legacy.Settings.Browsers".
/// </summary>
sealed class BuiltBrowsersScreen : Component, IScreenOwner
{
    const float WidestPage = 800;

    Box safeFrame = null!, pageFrame = null!;

    public ScreenKind Screen => ScreenKind.Settings;

    /// <summary>
    /// Needs a preview whose node is in a scene, as the new root is moved there. The root is
    /// returned hidden, so the caller decides when it shows.
    /// </summary>
    public static Node Build(LudoMivelLinkedBrowsersPreview screen)
    {
        var root = new Node("LinkedBrowsersV5Screen").Hidden().Layered(CanvasOrders.Route);
        root.MoveTo(screen.Node.Scene!);
        root.Get<CanvasScaler>()!.Reference = new(720, 1280);
        // The background takes hits over the full canvas so that taps don't reach what lies
        // beneath; the artwork above it takes none.
        root.Filled("Background").Tint(NavyBottom, takesHits: true);
        // Without artwork the plain tint remains. The 1f makes the division a floating-point one:
        // 1080 by 1920 gives 0.5625.
        if (FullPhoneBackgroundSettings.Load("LudoMivelFullPhoneBackground")?.Artwork is { } artwork)
            root.Filled("OriginalBackgroundArtwork")
                .Add<TexturePicture>(picture => (picture.Texture, picture.TakesHits) = (artwork, false)).Node
                .Add<KeepAspect>(it => (it.Mode, it.Ratio) =
                    (AspectMode.EnvelopeParent, 1f * artwork.Width / artwork.Height));
        // Both horizontal anchors are 0.5, so the page is centred but has no width of its own
        // until OnLateUpdate sets it.
        var page = root.Filled("SafeArea").Between("Page", 0.5f, 0, 0.5f, 1);
        root.Add<BuiltBrowsersScreen>(fit => (fit.safeFrame, fit.pageFrame) = (page.Box.Parent!, page.Box));
        Header(screen, page.Topped("Header", 106).Row(18).Padded(24, 12, 24, 16));

        // The top inset equals the header's height of 106; change one with the other, or they
        // overlap or leave a gap.
        var content = page.Filled("Scroll", top: 106).Scrolling(18).Padded(24, 30, 24, 10);
        // The search must include inactive nodes because the root is still hidden while it is
        // built.
        screen.mainScroll = content.GetAbove<ScrollView>(inactive: true)!;
        screen.mainScroll.Movement = ScrollMovement.Clamped;
        var card = Card(content, "Introduction");
        card.TextLine("Play on your browser", 34, 44, Text, bold: true);
        card.TextLine("Scan the website QR code, then approve this browser.", 23, 62, Muted);
        screen.connectionStatus = card.TextLine("CHECKING CONNECTION...", 17, 25, GoldRim, bold: true);
        (screen.feedback = content.TextLine("", 22, -1, GoldRim)).Node.Hidden();
        NewBrowser(screen, Card(content, "LinkNewBrowser"));

        // Starts hidden, and nothing in this class shows it: the preview gets the node and has to
        // reveal it when a browser is up for review.
        card = screen.decisionPanel = Card(content, "InspectedBrowserDecisionOnly").Hidden();
        card.TextLine("Review this browser", 28, 40, GoldRim, bold: true);
        screen.reviewDetails = card.TextLine("", 23, -1, Text, align: TextAlign.TopLeft);
        card.LineButton("Approve this browser", 26, 80, screen.ApproveInspected, gold: true);
        card.LineButton("Deny request", 24, 68, screen.DenyCode);
        content.Item("LinkedDevicesSectionGap").High(14);

        // The preview receives the Sessions column with a placeholder line already in it, so code
        // that fills in rows has that line to deal with.
        card = Card(content, "LinkedDevices");
        card.TextLine("Your linked browsers", 28, 38, Text, bold: true);
        card.TextLine("Manage browsers connected to your account.", 22, 58, Muted);
        (screen.sessionRows = card.Item("Sessions").Column(10))
            .TextLine("Linked browsers will appear here.", 23, 48, Muted);
        card.LineButton("Refresh browsers", 22, 64, screen.RefreshBrowsers);
        content.TextLine("Access stays in your control. Disconnect a browser here at any time.", 18, 52, Muted,
            align: TextAlign.Center);
        return root;
    }

    public bool StyleText(Label text) => true;

    /// <summary>
    /// Runs each frame so that a rotation or resize is followed. The safe frame comes first because
    /// the page's width is read from it: 720 gives 720, while 1024 is held to 800.
    /// </summary>
    protected override void OnLateUpdate()
    {
        ActivityPrototypeLayout.Safe(safeFrame);
        pageFrame.SetWidth(Math.Min(safeFrame.Width, WidestPage));
    }

    static Node Card(Node content, string name)
    {
        var card = content.Item(name).Column(10).Padded(24, 22, 24, 22);
        card.Surface(new(NavyTop, NavyBottom, BlueRim, 28, 1));
        return card;
    }

    static void Header(LudoMivelLinkedBrowsersPreview screen, Node header)
    {
        // The header's 106 less its padding of 12 and 16 leaves 78, enough for the titles' 42 + 2
        // + 26 = 70; the buttons ask for 64 and aren't stretched to the row.
        header.Get<RowGroup>()!.ExpandHeight = false;
        header.LineButton("‹", 42, 64, screen.Close).Node.Wide(64, 64);
        var titles = header.Item("Titles").Column(2).Share(1);
        titles.TextLine("Linked browsers", 33, 42, Text, bold: true);
        titles.TextLine("SECURE WEB ACCESS", 17, 26, GoldRim, bold: true);
        header.LineButton("?", 26, 64, screen.ShowHelp).Node.Wide(64, 64);
    }

    static void NewBrowser(LudoMivelLinkedBrowsersPreview screen, Node card)
    {
        card.TextLine("Link a new browser", 28, 38, Text, bold: true);
        card.TextLine("01  OPEN ON YOUR COMPUTER", 17, 26, GoldRim, bold: true);
        // The path is the scanner's own constant, so the address shown here can't drift from the
        // one the scanner uses.
        card.TextLine(Sites.Current.web + LudoMivelBrowserQrScanner.LinkPath, 23, 34, Muted);
        card.TextLine("02  SCAN WITH THIS PHONE", 17, 26, GoldRim, bold: true);
        card.LineButton("Scan QR code", 28, 84, screen.ScanQr, gold: true);
        card.TextLine("Review the browser before you approve.", 19, 30, Muted, align: TextAlign.Center);
        card.TextLine("—  OR ENTER A PAIRING CODE  —", 16, 32, Muted, bold: true, TextAlign.Center);
        var field = card.Item("PairingCodeInput").High(76);
        field.Surface(new(NavyBottom, NavyBottom, BlueRim, 24), takesHits: true);
        // Hint and typed text lie over each other with the same insets of 20, so the first typed
        // letter appears where the hint began.
        var (hint, typed) =
            (field.TextLine("Enter the code from your browser", 22, -1, Muted), field.TextLine("", 25, -1, Text));
        hint.Box.Stretch(20, 0, 20);
        typed.Box.Stretch(20, 0, 20);
        (typed.Font, typed.Verbatim) = (Font.Bold, true);
        // The length limit comes from the link client, so a change of code length there reaches
        // this field too.
        screen.browserCode = field.Add<InputField>(input =>
        {
            (input.Placeholder, input.Label, input.CaretColor, input.Viewport) = (hint, typed, GoldRim, field.Box);
            (input.Accepts, input.Limit) = (FieldKind.LettersAndDigits, LudoMivelBrowserLinkClientV6.CodeLength);
        });
        card.LineButton("Review connection", 24, 72, screen.ReviewCode);
    }
}
