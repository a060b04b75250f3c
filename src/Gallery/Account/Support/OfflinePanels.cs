/*
 * Builds three support panels, each hidden at first behind a lobby that Home makes with a Support
 * key and a binder of the given type. Responsive and Bare both go through Chat, which fills the
 * fields of an OfflineChatPanel with topic chips, a conversation, questions and two overlays.
 * Prototype fills a controller of its own with three views under tabs. Bubbles, questions and
 * tickets are made once as hidden items under the panel's root and handed to the controllers as
 * prefabs, next to the scroll contents meant for them.
 */
using static LudoMivel.Gallery.OlderLobby;
using static LudoMivel.Gallery.OlderSupportParts;

namespace LudoMivel.Gallery;

/// <summary>The three support panels that know no backend.</summary>
static class OfflinePanels
{
    public static void Responsive()
    {
        var (root, lobby) = Home<LudoMivelAISupportPanelResponsiveHomeBinder>();
        var panel = Chat(root.Add<LudoMivelAISupportPanelResponsiveController>());
        // The overlay is read when the key is pressed, by which time Chat has set it.
        FormKey(lobby, () => panel.openTicketOverlay!.Active = true);
    }

    public static void Bare()
    {
        var (root, lobby) = Home<LudoMivelSupportPrefabHomeBinder>();
        var panel = Chat(root.Carrying<OnlyALook>().Add<LudoMivelSupportPrefabController>());
        // Relies on Home having made NavSupport directly under the lobby. This panel gets no key
        // for the form, unlike the other two.
        lobby.Child("NavSupport")!.Get<Button>()!.Calling(panel.ShowInstant);
    }

    public static void Prototype()
    {
        var (root, lobby) = Home<LudoMivelSupportPanelPrototypeHomeBinder>();
        var panel = root.Add<LudoMivelSupportPanelPrototypeController>();
        var page = Cover(root, "Page", "Support", "BackButton");
        var tabs = Strip(page, "Tabs", 64);
        (panel.backButton, panel.faqTabButton, panel.openTicketTabButton, panel.viewTicketsTabButton) =
            (Leave(page), Chip(tabs, "Questions"), Chip(tabs, "Open Ticket"), Chip(tabs, "My Tickets"));

        // The inner assignment keeps the view for switching tabs, and the outer one keeps the
        // scroll content that the questions go into.
        panel.faqContentRoot = Scroll(panel.faqView = View("FaqView"), "Scroll");
        panel.faqItemPrefab = Question(root.Item("FaqItem").Hidden());

        var form = panel.openTicketView = View("OpenTicketView");
        panel.categoryDropdown = form.DropDownField("Category", "Payment", "Match", "Account");
        (panel.subjectInput, panel.messageInput, panel.formStatusText, panel.submitButton) = Form(form);

        var list = panel.viewTicketsView = View("TicketsView");
        SayNotSent(list);
        panel.emptyTicketsText = Line(list, "Empty", "No tickets on this device.");
        (panel.ticketContentRoot, panel.ticketItemPrefab) =
            (Scroll(list, "Scroll"), Ticket(root, "Category", "Status", "Date", "Message"));
        panel.refreshButton = Key(list, "RefreshButton", "Refresh").Get<Button>();

        var contact = Strip(page, "Contact", 72);
        (panel.whatsappButton, panel.emailButton) = (Chip(contact, "WhatsApp"), Chip(contact, "E-mail"));
        // Does by hand what a switch of tab would: hides the questions and shows the form. The
        // submit button is enabled and wired here, when the form is shown, and not when it is
        // built.
        FormKey(lobby, () =>
        {
            (panel.faqView.Active, form.Active, panel.submitButton.Interactable) = (false, true, true);
            panel.submitButton.Calling(panel.SubmitTicket);
        });

        // Each view asks for the same share of the height left by the tabs and the contact strip,
        // so a single visible view gets all of it.
        Node View(string name) => page.Item(name).Share(height: 1).Column(12);
    }

    /// <summary>
    /// The binder is put on the lobby before the key is made. The panel comes back hidden and
    /// inside a layer of its own, ready for its controller.
    /// </summary>
    static (Node Panel, Node Lobby) Home<TBinder>() where TBinder : Component, new()
    {
        var (frame, lobby) = OlderLobby.Build("OverlayCloseButton", "BackButton");
        StartWith(Key(lobby.Carrying<TBinder>(), "NavSupport", "Support"));
        return (frame.Filled("PanelLayer").Filled("SupportPanel").Hidden(), lobby);
    }

    /// <summary>
    /// The tap on NavSupport comes before showForm, so that the panel is opened first and changed
    /// second.
    /// </summary>
    static void FormKey(Node lobby, Action showForm) => Key(lobby, "FormButton", "The form that is switched off")
        .Get<Button>()!.Calling(() => Tap(lobby.Child("NavSupport")!)).Calling(showForm);

    /// <summary>
    /// Takes the base type so that two different controllers can share one layout, and returns the
    /// same panel so that the call can be chained.
    /// </summary>
    static OfflineChatPanel Chat(OfflineChatPanel panel)
    {
        var (root, page) = (panel.Node, Cover(panel.Node, "Page", "AI Support", "BackButton"));
        var cards = Strip(page, "Cards", 72);
        (panel.backButton, panel.paymentButton, panel.matchButton, panel.accountButton, panel.refundButton) =
            (Leave(page), Chip(cards, "Payment"), Chip(cards, "Match"), Chip(cards, "Account"), Chip(cards, "Refund"));
        panel.chatContentRoot = Scroll(page, "Chat");
        (panel.botBubblePrefab, panel.userBubblePrefab) = (Bubble(root, isUser: false), Bubble(root, isUser: true));
        var typing = Strip(page, "Typing", 72);
        // Takes the width that the send button, fixed at 130, leaves free in the strip.
        panel.chatInput = Input(typing.Item("ChatInput").Share(1), "Type your question");
        panel.sendButton = Action(typing, "SendButton", "Send", SurfaceLook.GoldButton).Wide(130).Get<Button>();
        (panel.faqRoot, panel.faqItemPrefab) = (Scroll(page, "Questions"), Question(root.Item("FaqItem").Hidden()));
        var tickets = Strip(page, "Tickets", 72);
        (panel.openTicketButton, panel.viewTicketsButton) = (Chip(tickets, "Open Ticket"), Chip(tickets, "My Tickets"));

        // Both overlays hang under the root and not in the page, so they cover the whole chat and
        // not just a slot in its column. They start hidden.
        var form = panel.openTicketOverlay = Cover(root, "Form", "Open a ticket", "OverlayCloseButton", "×").Hidden();
        (panel.ticketSubjectInput, panel.ticketMessageInput, panel.ticketStatusText, panel.submitTicketButton) =
            Form(form);
        var list = panel.viewTicketsOverlay = Cover(root, "List", "My tickets", "OverlayCloseButton", "×").Hidden();
        SayNotSent(list);
        panel.noTicketsText = Line(list, "Empty", "No tickets on this device.");
        (panel.ticketsRoot, panel.ticketItemPrefab) =
            (Scroll(list, "Scroll"), Ticket(root, "Status", "Date", "Message"));
        (panel.openTicketCloseButton, panel.viewTicketsCloseButton) = (Leave(form), Leave(list));
        return panel;
    }

    /// <summary>
    /// Takes the first button below the page. That is the leaving button because Cover makes the
    /// head before anything else is added; a button placed ahead of it would be taken instead.
    /// Inactive ones must count, since the overlays are already hidden when this is called.
    /// </summary>
    static Button? Leave(Node page) => page.GetBelow<Button>(inactive: true);

    /// <summary>
    /// The caption also makes the name, so "Refund" gives RefundChip, and equal shares give the
    /// chips of a strip equal widths.
    /// </summary>
    static Button Chip(Node strip, string caption) => Tile(strip.Item(caption + "Chip").Share(1), caption).Tappable();

    /// <summary>
    /// The parts are stacked in the order of the tuple, and callers take them by position. Swapping
    /// the two inputs would still compile but would put the subject where the message belongs.
    /// </summary>
    static (InputField, InputField, Label, Button) Form(Node page) => (
        Input(page.Item("SubjectInput").FixedHeight(64), "Subject"),
        Input(page.Item("MessageInput").FixedHeight(64), "Tell us what happened"), Line(page, "FormStatus"),
        Action(page, "SubmitButton", "Submit ticket", SurfaceLook.GoldButton).Get<Button>()!);

    /// <summary>
    /// The free 120 on one side pushes the bubble to the other: the user's to the right with gold
    /// text, the bot's to the left with white.
    /// </summary>
    static Node Bubble(Node root, bool isUser)
    {
        var row = root.Item(isUser ? "UserBubble" : "BotBubble").Hidden().Column()
            .Padded(left: isUser ? 120 : 0, right: isUser ? 0 : 120);
        Line(Card(row.Item("Bubble")), "Text").Color = isUser ? AppVisualPalette.GoldRim : Color.White;
        return row;
    }

    /// <summary>
    /// The id and the subject are made for every ticket; the rest come from the caller, so "Status"
    /// gives TicketStatusText. The prototype asks for a Category line that the chat panels leave
    /// out.
    /// </summary>
    static Node Ticket(Node root, params string[] lines)
    {
        var item = Card(root.Item("TicketItem").Hidden());
        Line(item, "TicketIdText", size: 18).Color = AppVisualPalette.GoldRim;
        Heading(item, "TicketSubjectText");
        foreach (var line in lines) Line(item, $"Ticket{line}Text", size: 20);
        return item;
    }
}
