/*
 * Builds a support centre of three pages and, separately, restyles the live ticket page. Build
 * puts the overview, form and list under one root with only the overview showing, lets Assistant,
 * Form and Rows fill them, and then adds the centre's controller to the SupportPanel above. Detail
 * starts from the page that TicketPages makes, hides its case block, adds a head, a reply card and
 * a banner, and adds the presentation last. On the ticket rows, GlyphSign keeps a drawn icon in
 * step with a glyph label.
 */
using static LudoMivel.Gallery.OlderLobby;
using static LudoMivel.Gallery.OlderSupportParts;
using Sign = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Gallery;

/// <summary>The support centre whose assistant folds away, with coloured rows and a ticket headed as a case.</summary>
static class CaseCentre
{
    /// <summary>
    /// Taken from the V4 detail class and not written out here, so the part names in Detail follow
    /// that class if its prefix changes.
    /// </summary>
    const string Prefix = LudoMivelSupportTicketDetailSystemV4.Prefix;

    public static void Build(Node frame)
    {
        var root = frame.Filled("SupportCenterV3Root");
        var home = Page(root, SupportPages.Overview, "Support Center", "SupportPanelBackButton");
        Assistant(home.Item("SupportCenterV3MivelBotCard").Column().Surface(SurfaceLook.Navy).Node.Item("Body"));
        Action(home, "SupportOpenTicketAction", "Open Ticket", SurfaceLook.GoldButton);
        Badge(Key(home, "SupportViewTicketsAction", "My tickets"));
        Form(Page(root, SupportPages.Form, "Open a ticket", "SupportOpenTicketBackToChatButton").Hidden(),
            SupportPages.Form + "Scroll");

        var list = Page(root, SupportPages.List, "My tickets", "SupportViewTicketsBackToChatButton").Hidden();
        var content = Scroll(list, SupportPages.List + "Scroll");
        // The Scroll name went to the view; the node that came back is its content, which gets a
        // name of its own here.
        content.Name = SupportPages.List + "Content";
        Rows(content.Item("Card").Surface(SurfaceLook.Navy).Node.Filled("Inner").Column().Padded(16)
            .Item("SupportTicketsListGrid").Column(12).Padded(top: 10, bottom: 10));
        // First throws if neither the root nor a node above it is called SupportPanel, so the
        // frame must already hang below one. The controller is added after the three pages are in
        // place.
        root.SelfAndAbove().First(node => node.Name == "SupportPanel").Add<LudoMivelAAASupportCenterV3Controller>();
    }

    /// <summary>Gives the live ticket page the older head, reply card and banner.</summary>
    public static void Detail(Node root)
    {
        var page = root.DesignPage();
        TicketPages.Detail(page);
        // The old case block is hidden but not removed, and Parent steps back up from it so that
        // the new head is hung beside it.
        var head = page.Child("Case")!.Hidden().Parent!.Topped("CaseV6", 96, down: 100, sides: 20).Slab().Node;
        Text("CaseTicketIdV6", 16, 12, 200, 12).Color = AppVisualPalette.GoldRim;
        Text("CaseSubjectV6", 16, 38, 358, 17).Color = Color.White;
        // The three columns start at x 16, 136 and 256. Each is 118 wide in a step of 120, which
        // leaves a gap of 2.
        foreach (var (i, name) in ((string[])["Category", "Created", "Updated"]).Index())
            Text($"Meta{name}V6", 16 + i * 120, 68, 118, 12);
        // Ends at 274 + 100 = 374, the same right edge as the subject line at 16 + 358. The corner
        // of 12 is half its height, and the dot is rounded the same way with 4 out of 8.
        var pill = head.Placed(Prefix + "CaseStatusPillV6", 274, 10, 100, 24).Tint(Color.Clear, corner: 12).Node;
        pill.Carrying<Outline>().Placed(Prefix + "CaseStatusDotV6", 10, 8, 8, 8).Tint(Color.White, corner: 4);
        pill.Filled(Prefix + "CaseStatusTextV6", left: 16).Write("", 12, Font.Bold, Color.White);

        var reply = page.Filled(Prefix + "ReplyCard");
        // Moves the existing reply head and input onto the new card, so that one node holds both.
        foreach (var part in page.EachNamed("ReplyHead", Prefix + "ReplyInput")) part.SetParent(reply);
        page.Footed(Prefix + "ReadOnlyBannerV6", 80, up: 80, sides: 20).Hidden().Slab().Node.Filled("Text")
            .Say("This ticket has been resolved by support.", 14, Font.SemiBold, Color.Hex("#58D68D"));
        root.Add<LudoMivelSupportTicketDetailPresentationV6>();

        // Adds the prefix itself, so callers pass only the rest of the name. The text starts empty
        // and muted; the ticket id and the subject override the colour after the call.
        Label Text(string name, float x, float y, float width, float size) => head
            .Placed(Prefix + name, x, y, width, 22).Say("", size, Font.Bold, AppVisualPalette.Muted, TextAlign.Left);
    }

    static void Assistant(Node body)
    {
        var header = body.Share(height: 1).Column().Item("SupportCenterV3MivelBotHeader").Column(6, Alignment.Left);
        header.Prose("Title", "", 32, Font.Bold, Color.White);
        Line(header, "Sub").Color = AppVisualPalette.GoldRim;
        Conversation(body, "SupportCenterV3QuickChips", chipsHeight: 60, rowHeight: 88);
    }

    static void Rows(Node grid)
    {
        // The styling below goes onto the row template, so it has to be finished before rows are
        // made from it.
        var row = LudoMivelAAASupportPanelUiFactory.EnsureTicketRowTemplate(grid)!;
        row.Get<Picture>()!.Color = Night;
        row.Add<Shadow>(glow => (glow.Color, glow.Distance) = (Color.White.WithAlpha(0.6f), new(0, -4)));
        row.Edged(AppVisualPalette.BlueRim, 2).Add<LudoMivelSupportTicketRowOpenDetailRelay>();
        row.Child("Status")!.Edged(Color.White, 2).Get<Picture>()!.Color = Night;
        // Must be a direct child of TicketIcon, since GlyphSign goes through its parent to find
        // the label called Icon.
        row.Child("TicketIcon")!.Filled("Sign", 6, 6, 6, 6).Sign(Sign.Support).Node.Add<GlyphSign>();
        grid.Carrying<LudoMivelSupportTicketListAutoHeight>().Add<LudoMivelSupportTicketRowStatusVisuals>();
    }

    /// <summary>We have no icon font: draws the nearest line icon in place of the glyph beside it.</summary>
    sealed class GlyphSign : Component
    {
        /// <summary>
        /// Runs on each update because the glyph's text and colour can change after the row is
        /// made. The label is switched off every time but still read, as it remains the source of
        /// both.
        /// </summary>
        protected override void OnUpdate()
        {
            var (glyph, icon) = (Node.Parent!.Child("Icon")!.Get<Label>()!, Get<LegalPrototypeIcon>()!);
            (glyph.Enabled, icon.Color) = (false, glyph.Color);
            // Check becomes Shield and Folder becomes Book; a glyph not listed, or an empty text,
            // falls back to the Support icon.
            icon.Shows = glyph.Text switch
            {
                LudoMivelSupportTicketRowStatusVisuals.Check => Sign.Shield,
                LudoMivelSupportTicketRowStatusVisuals.Cross => Sign.Failed,
                LudoMivelSupportTicketRowStatusVisuals.Clock => Sign.Clock,
                LudoMivelSupportTicketRowStatusVisuals.Folder => Sign.Book,
                _ => Sign.Support,
            };
        }
    }
}
