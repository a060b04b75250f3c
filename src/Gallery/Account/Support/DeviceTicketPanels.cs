/*
 * Sets up two support screens, each on its own lobby. Launched hands a launcher the panel that
 * Template builds, and the launcher provides the instance when it is asked to show tickets.
 * Enforced builds its panel in place, moves the lobby into it, and adds the launcher, the
 * controller and the enforcer along with one sample ticket. Template makes three covers, for the
 * form, the list and the detail, and stores their parts in the fields of a single controller.
 */
using static LudoMivel.Gallery.OlderLobby;
using static LudoMivel.Gallery.OlderSupportParts;

namespace LudoMivel.Gallery;

/// <summary>The panel of the device's tickets, and the enforced views that took its buttons away.</summary>
static class DeviceTicketPanels
{
    public static void Launched()
    {
        // These names are those of the leaving buttons on the three covers in Template, so they
        // have to change together.
        var (frame, lobby) =
            OlderLobby.Build("OpenTicketBackButton", "TicketDetailBackButton", "TicketListBackButton");
        lobby.SetText("Title", "Support");
        Key(lobby, "OpenTicketButton", "Open Ticket");
        StartWith(Key(lobby, "TicketsKey", "My tickets"));
        var launcher = lobby.Add<LudoMivelSupportTicketPanelLauncher>(it => it.ticketPanelTemplate = Template());
        frame.Add<LudoMivelSupportTicketButtonRuntimeOverride>();
        Key(lobby, "FormButton", "The form that is switched off").Get<Button>()!.Calling(() =>
        {
            // Has to come first, because the next line reads the panel instance and relies on it
            // being there. Afterwards the list is switched off and the form switched on in that
            // instance.
            launcher.ViewTicketsPanel();
            var panel = launcher.ticketPanelInstance!;
            (panel.ticketListPanel!.Active, panel.openTicketPanel!.Active) = (false, true);
        });
    }

    public static void Enforced()
    {
        var (frame, lobby) = OlderLobby.Build("ViewTicketsBackButton");
        var panel = frame.Filled("SupportPanel");
        // From here on the lobby is a child of SupportPanel, beside the tickets page added below,
        // and it goes by the name SupportPanelView.
        lobby.SetParent(panel);
        lobby.Name = "SupportPanelView";
        lobby.SetText("Title", "Support");
        Key(lobby, "OpenTicketButton", "Open Ticket");
        Key(lobby, "ViewTicketsButton", "View Tickets");
        lobby.Add<LudoMivelSupportTicketLauncher>();

        var tickets = Cover(panel, "ViewTicketsPanel", "My tickets", "ViewTicketsBackButton");
        tickets.Child("Head")!.Hung("ViewTicketsCloseButton", Anchor.Right, default, new(68))
            .Button(SurfaceLook.Navy, "×");
        // Starts hidden and without text.
        Tile(panel.Footed("TicketToastRoot", 72, up: 40, sides: 40).Hidden(), "");
        // Kept in a variable because the sample ticket's tap shows its toast through this
        // controller.
        var panels = panel.Add<LudoMivelSupportTicketPanelsController>();
        panel.Add<LudoMivelSupportTicketRuntimeEnforcer>();

        var row = Card(tickets.Item("SampleTicket"));
        // The fields are filled before Bind, which is given the texts to show in them. The tuple
        // runs from left to right, so the title, id, status and time are also stacked in that
        // order.
        row.Add<LudoMivelSupportTicketItem>(it => (it.titleText, it.idText, it.statusText, it.timeText, it.openButton) =
                (Heading(row, "Title"), Line(row, "Id"), Line(row, "Status"), Line(row, "Time"), row.Tappable()))
            .Bind("LM-000", "A sample ticket", "Open", "1 Mar, 12:00", () => panels.ShowToast("LM-000 is a sample."));
    }

    static Node Template()
    {
        var root = Node.Template("SupportTicketPanel").Box.Stretch().Node;
        var panel = root.Add<LudoMivelSupportTicketPanelController>();

        // The variable is used again for the list and the detail below. Field reads it at the
        // moment of the call, so the four Field calls must come before it is reassigned.
        var page = Cover(root, "SupportOpenTicketPanel", "Open a ticket", "OpenTicketBackButton");
        (panel.categoryInput, panel.subjectInput, panel.messageInput, panel.matchIdInput) =
            (Field("Category"), Field("Subject"), Field("Details"), Field("Match"));
        panel.openFeedbackText = Line(page, "Feedback");
        Action(page, "SubmitTicketButton", "Submit ticket", SurfaceLook.GoldButton);

        page = Cover(root, "SupportTicketListPanel", "My tickets", "TicketListBackButton");
        panel.ticketCountText = Line(page, "Count");
        SayNotSent(page);
        // One node under two names: the controller keeps it as the part for an empty list, and the
        // lines below fill it.
        var empty = panel.emptyTicketsRoot = Card(page.Item("Empty"));
        Heading(empty, "Title", "No tickets yet");
        Action(empty, "CreateFirstTicketButton", "Create a ticket", SurfaceLook.GoldButton);
        // Reads from the inside out: the scroll's content is stored as ticketListContent, a row is
        // made in it, and the card on that row is stored as the item template.
        var row = panel.ticketItemTemplate = Card((panel.ticketListContent = Scroll(page, "Scroll")).Item("Row"));
        Heading(row, "Subject");
        Line(row, "Details", size: 19);
        Line(row, "Status").Color = AppVisualPalette.GoldRim;

        // Here the variable is the card inside the third cover and not the cover itself, so the
        // ticket's lines land on the card.
        page = Card(Cover(root, "SupportTicketDetailPanel", "Ticket", "TicketDetailBackButton").Item("Card"));
        (panel.ticketDetailIdText, panel.ticketDetailStatusText, panel.ticketDetailTitleText) =
            (Line(page, "Id"), Line(page, "Status"), Heading(page, "Subject"));
        (panel.ticketDetailMetaText, panel.ticketDetailBodyText, panel.ticketDetailReplyText) =
            (Line(page, "Meta", size: 19), Line(page, "Body"), Line(page, "Reply"));
        return root;

        // Field("Subject") makes SubjectInput, 64 high, and passes the same word on as the input's
        // text.
        InputField Field(string name) => Input(page.Item(name + "Input").FixedHeight(64), name);
    }
}
