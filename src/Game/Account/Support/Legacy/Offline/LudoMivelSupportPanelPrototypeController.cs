/*
 * Switches one support panel between questions, a ticket form and the device's tickets, and offers
 * WhatsApp and mail as ways to write. Show keeps at most one of the three views active.
 * SubmitTicket files under StorageKey through DeviceTickets, and ListTickets fills the rows from
 * the same key. OnWake builds the questions; OnEnable wires the buttons, shows the panel at the
 * questions and lists the tickets. Tickets stay on the device.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Six questions, the device's tickets and two ways to write, without a backend.
/// <see cref="LudoMivelAAASupportPanelController"/> replaced it; shown in "Legacy.Support.Prototype".
/// </summary>
[Single]
public sealed class LudoMivelSupportPanelPrototypeController : Component
{
    /// <summary>
    /// Separate from the key of the responsive panel, so neither panel lists the other's tickets.
    /// </summary>
    public const string StorageKey = "LUDOMIVEL_SUPPORT_TICKETS_LOCAL_V2";

    /// <summary>
    /// Both are constants, so whatever is inserted into the body must itself be a constant string.
    /// </summary>
    const string MailSubject = "LudoMivel Support Request",
        MailBody = $"Hello {SettingsFacts.Company} Support,\n\nPlayer Name:\nCountry:\nIssue:\n";

    static readonly (string, string)[] Questions =
    [
        ("How do I buy Wyvorn Coins?", "Tap the Coin Wallet card on Home to open Mivel Shop, then choose a coin "
            + "package available in your country."),
        ("My deposit is not credited", "Wait a few minutes for verification. If it remains pending, open a ticket and "
            + "include the amount, payment reference, and screenshot."),
        ("My withdrawal is pending", "Withdrawals can require review. Check Wallet History first. If delayed, open a "
            + "ticket with your payout details and request time."),
        ("Match result looks wrong", "Open a ticket with the match mode, entry fee, time, and screenshot if available. "
            + "Support will check the match logs."),
        ("Daily bonus is missing", "If already claimed, the card can show Refer & Earn. If it never appears, open a "
            + "ticket with your player name."),
        ("Account or login problem", "Open a ticket with your Google account email, player name, and device type. "
            + "Never share your password or OTP."),
    ];

    [MayBeEmpty] public Node? panelRoot, faqView, openTicketView, viewTicketsView;
    [MayBeEmpty] public Node? faqContentRoot, faqItemPrefab, ticketContentRoot, ticketItemPrefab;
    [MayBeEmpty] public FadeGroup? panelCanvasGroup;
    [MayBeEmpty] public Button? backButton, faqTabButton, openTicketTabButton, viewTicketsTabButton;
    [MayBeEmpty] public Button? submitButton, refreshButton, whatsappButton, emailButton;
    [MayBeEmpty] public DropDown? categoryDropdown;
    [MayBeEmpty] public InputField? subjectInput, messageInput;
    [MayBeEmpty] public Label? formStatusText, emptyTicketsText;
    /// <summary>
    /// The defaults come from the current site when the component is made; both are public and can
    /// be set to something else.
    /// </summary>
    public string whatsappUrl = $"https://{Sites.Current.whatsApp}/", supportEmail = "support@" + Sites.Current.web;

    public void ShowPanel()
    {
        OfflineSupport.Reveal(panelRoot ?? Node, panelCanvasGroup);
        Node.MoveLast();
    }

    /// <summary>
    /// Falls back on this node just as ShowPanel does, so both act on the same root. If it is this
    /// node, activating it again runs OnEnable and returns to the questions.
    /// </summary>
    public void ClosePanel() => (panelRoot ?? Node).Active = false;

    public void ShowFaq() => Show(faqView);

    /// <summary>New tickets are switched off.</summary>
    public void ShowOpenTicket()
    {
        // Leads to the questions instead of the form, and clears the status of an earlier attempt.
        ShowFaq();
        formStatusText?.Text = "";
    }

    public void ShowTickets()
    {
        // Listed on each visit, which is also how the refresh button works: it calls this same
        // method.
        ListTickets();
        Show(viewTicketsView);
    }

    public void SubmitTicket()
    {
        var (subject, message) = (subjectInput.Typed, messageInput.Typed);
        // With both fields blank only the subject is asked for. The return leaves the typed text
        // and the stored tickets untouched.
        if (subject == "" || message == "")
        {
            formStatusText?.Text = subject == "" ? "Please enter a subject." : "Please describe the issue.";
            return;
        }
        // The category is the text of the chosen option. No dropdown, an empty list or an index
        // outside it gives "General", since ElementAtOrDefault yields null there.
        Ticket ticket = new()
        {
            id = OfflineSupport.NewId, subject = subject, message = message, status = "Open", date = OfflineSupport.Now,
            category = categoryDropdown?.Options.ElementAtOrDefault(categoryDropdown.Value)?.Text ?? "General",
        };
        DeviceTickets.File(StorageKey, ticket);
        // Neither input can be missing here, as both gave text that passed the check above.
        subjectInput!.Text = messageInput!.Text = "";
        formStatusText?.Text = $"Ticket opened: {ticket.id}\n{DeviceTickets.Saved}";
        // Reads the store again, so the new ticket is listed first, and leaves the form for the
        // list.
        ShowTickets();
    }

    protected override void OnWake()
    {
        // An assigned group is kept; otherwise the node's own is used or added, so that ShowPanel
        // has one to pass on.
        panelCanvasGroup ??= Node.GetOrAdd<FadeGroup>();
        OfflineSupport.BuildQuestions(faqContentRoot, faqItemPrefab, Questions, closed: "⌄", open: "⌃");
    }

    protected override void OnEnable()
    {
        backButton.Only(ClosePanel);
        faqTabButton.Only(ShowFaq);
        openTicketTabButton.SwitchOff();
        viewTicketsTabButton.Only(ShowTickets);
        refreshButton.Only(ShowTickets);
        // Switched off together with the form's tab, so no button wired here leads to
        // SubmitTicket.
        submitButton.SwitchOff();
        // The address is read at the press, so a change to the field after wiring still counts;
        // the mail button does the same with its own.
        whatsappButton.Only(() => App.Device.Browser.Open(whatsappUrl));
        emailButton.Only(() => App.Device.Browser.WriteMail(new(supportEmail, MailSubject, MailBody)));
        ShowPanel();
        ShowFaq();
        // Fills the list while the questions are in front, so it does not depend on a visit to the
        // tickets tab.
        ListTickets();
    }

    /// <summary>
    /// Passing null closes all views: with no questions view assigned, ShowFaq still hides the
    /// other two.
    /// </summary>
    void Show(Node? shown)
    {
        foreach (var view in (Node?[])[faqView, openTicketView, viewTicketsView]) view?.Active = view == shown;
    }

    void ListTickets() => OfflineSupport.ListTickets<Ticket>(
        StorageKey, ticketContentRoot, ticketItemPrefab, emptyTicketsText, (item, ticket) =>
        {
            // Names the row after its ticket, so rows can be told apart in the node tree.
            item.Name = "Ticket_" + ticket.id;
            OfflineSupport.Fill(item, ("Id", ticket.id), ("Subject", ticket.subject), ("Category", ticket.category),
                ("Status", ticket.status), ("Date", ticket.date), ("Message", ticket.message));
        });

    /// <summary>
    /// The stored form of a ticket, kept as JSON under StorageKey. Unlike the responsive panel's
    /// ticket it has a category, and its time is in "date" rather than "createdAt".
    /// </summary>
    sealed class Ticket
    {
        public string id = "", category = "", subject = "", message = "", status = "", date = "";
    }
}
