/*
 * Runs a support chat from fixed answers and keeps tickets on the device. Help cards and typed
 * questions both end in Exchange, which adds a question bubble and a reply bubble to the chat.
 * SubmitTicket files through DeviceTickets under TicketKey, and ListTickets reads the same key
 * back into rows. OnWake builds the questions, while OnEnable wires the buttons and returns the
 * panel to a state without overlays.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Quick help, four questions and the device's tickets, without a backend.
/// <see cref="LudoMivelAAASupportPanelController"/> replaced it; shown in "Legacy.Support.Responsive".
/// </summary>
[Single]
public sealed class LudoMivelAISupportPanelResponsiveController : OfflineChatPanel
{
    /// <summary>
    /// Tickets on the device live under this key; a changed key leaves them behind unlisted.
    /// </summary>
    public const string TicketKey = "LUDOMIVEL_AI_SUPPORT_TICKETS_V2";

    const string Otherwise = "I can help. Choose a quick help card or open a ticket if staff should review it.";

    static readonly (string, string)[] Questions =
    [
        ("How do I deposit Dalasi?", "Open Wallet, choose Deposit, select your available payment method, and follow "
            + "the instructions. If payment is not credited, open a ticket."),
        ("When do I receive my winnings?",
            "Match winnings are credited after settlement. If it does not appear, check History and open a ticket."),
        ("What if I disconnect mid-game?", "If the match already started, server logs decide settlement or refund. "
            + "Open a ticket if you think it is wrong."),
        ("How does the Ridero Var work?", "Join while the cup is upcoming or live. Tap Play when available. Your best "
            + "valid score is used for ranking."),
    ];

    // In the order of their buttons.
    static readonly (string Question, string Reply)[] Cards =
    [
        ("Payment Issue",
            "For deposit or withdrawal issues, open a ticket with the amount, reference, and screenshot."),
        ("Match Problem",
            "For disconnects or disputed results, open a ticket with the mode, entry fee, and time played."),
        ("Account Help", "For account access issues, include your player name, Google email, and device type."),
        ("Refund Request", "Refunds are checked from server logs. Open a ticket with your match or payment reference."),
    ];

    /// <summary>
    /// Groups of words looked for in a typed question. When none fits, SendChat answers with
    /// Otherwise.
    /// </summary>
    static readonly (string[] Words, string Reply)[] Replies =
    [
        (["deposit", "payment"],
            "For deposit issues, open a ticket with the amount, payment reference, and screenshot."),
        (["withdraw"], "For withdrawal issues, check Wallet History first. Open a ticket if it is delayed."),
        (["match", "disconnect"], "For match issues, open a ticket with match mode, entry fee, time, and screenshot."),
        (["refund"], "Refund requests are reviewed from logs. Open a ticket with the match or payment reference."),
        (["account", "login"], "For account help, include player name, Google email, and device type."),
    ];

    public override void ShowInstant()
    {
        base.ShowInstant();
        Node.MoveLast();
    }

    public void SendChat()
    {
        // Blank input ends here and adds no bubble. Text that gets past this came from an existing
        // input, which the next line relies on.
        if (chatInput.Typed is not { Length: > 0 } question) return;
        chatInput!.Text = "";
        Exchange(question, Replies.Matching(question) ?? Otherwise, isTyped: true);
    }

    public void HideTicketOverlays()
    {
        openTicketOverlay?.Active = false;
        viewTicketsOverlay?.Active = false;
    }

    /// <summary>New tickets are switched off.</summary>
    public void ShowOpenTicketOverlay()
    {
        // Only closes what is open and clears the old status; the ticket form is not brought up.
        HideTicketOverlays();
        ticketStatusText?.Text = "";
    }

    public void ShowViewTicketsOverlay()
    {
        // The list is rebuilt before the overlay appears, so a ticket filed a moment ago is in it.
        ListTickets();
        openTicketOverlay?.Active = false;
        viewTicketsOverlay?.Active = true;
    }

    public void SubmitTicket()
    {
        var (subject, message) = (ticketSubjectInput.Typed, ticketMessageInput.Typed);
        // The subject is checked first: with both fields blank the player is asked for the
        // subject. Nothing is filed or cleared, so what was typed stays.
        if (subject == "" || message == "")
        {
            ticketStatusText?.Text = subject == "" ? "Enter ticket subject." : "Describe the issue.";
            return;
        }
        Ticket ticket = new()
        {
            id = OfflineSupport.NewId, subject = subject, message = message, status = "Open",
            createdAt = OfflineSupport.Now,
        };
        // File puts the new ticket in front of the stored ones and saves the settings at once.
        DeviceTickets.File(TicketKey, ticket);
        // The fields are emptied only after filing, so the text is not given up before it has been
        // handed to the store.
        ticketSubjectInput!.Text = ticketMessageInput!.Text = "";
        ticketStatusText?.Text = $"Ticket opened: {ticket.id}\n{DeviceTickets.Saved}";
        ShowViewTicketsOverlay();
    }

    protected override void OnWake()
    {
        canvasGroup ??= Node.GetOrAdd<FadeGroup>();
        OfflineSupport.BuildQuestions(faqRoot, faqItemPrefab, Questions, closed: "v", open: "^");
        ListTickets();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // Buttons and cards are paired by position, so moving a card gives its reply to another
        // button. Zip stops at the shorter list: a fifth card without a fifth button would never
        // be reached.
        foreach (var (button, card) in new[] { paymentButton, matchButton, accountButton, refundButton }.Zip(Cards))
            button.Only(() => Exchange(card.Question, card.Reply));
        sendButton.Only(SendChat);
        openTicketButton.SwitchOff();
        viewTicketsButton.Only(ShowViewTicketsOverlay);
        openTicketCloseButton.Only(HideTicketOverlays);
        viewTicketsCloseButton.Only(HideTicketOverlays);
        submitTicketButton.Only(SubmitTicket);
        // Each activation shows the panel anew and closes an overlay left open last time.
        ShowInstant();
        HideTicketOverlays();
    }

    void ListTickets() => OfflineSupport.ListTickets<Ticket>(TicketKey, ticketsRoot, ticketItemPrefab, noTicketsText,
        (item, ticket) => OfflineSupport.Fill(item, ("Id", ticket.id), ("Subject", ticket.subject),
            ("Status", ticket.status), ("Date", ticket.createdAt), ("Message", ticket.message)));

    /// <summary>
    /// Without a chat root nothing is added, while a missing bubble prefab drops only its own
    /// bubble. The chat then moves to its end, where the new bubbles are.
    /// </summary>
    void Exchange(string question, string reply, bool isTyped = false)
    {
        if (chatContentRoot is not { } chat) return;
        // The question is shown without markup, so tags typed by a player appear as plain text.
        // Verbatim marks typed questions only, not those of the cards.
        if (userBubblePrefab?.ShownIn(chat).FirstText is { } asked)
            (asked.Text, asked.Markup, asked.Verbatim) = (question, false, isTyped);
        botBubblePrefab?.ShownIn(chat).FirstText?.Text = reply;
        chat.ShowEnd();
    }

    /// <summary>
    /// Written to the settings as JSON, so the field names belong to the stored form. A renamed
    /// field would come back empty from tickets saved before.
    /// </summary>
    sealed class Ticket
    {
        public string id = "", subject = "", message = "", status = "", createdAt = "";
    }
}
