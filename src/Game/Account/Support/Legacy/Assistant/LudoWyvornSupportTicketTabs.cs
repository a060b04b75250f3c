/*
 * Runs the tickets tab of the assistant: switches between the ask and ticket views, lists the
 * player's tickets, opens one and sends a reply. RefreshTickets, OpenTicket and SendReply each
 * hand Ask an Errand with the wording, a function that starts the call, and a callback for a
 * granted answer. Ask checks the token, holds isBusy during the call and reports failure. isBusy
 * lets one request run at a time, and currentTicketId ties a reply to the ticket chosen last.
 */
using static LudoMivel.Game.Legacy.LudoWyvornAiSupportAuth;
using static LudoMivel.Game.Legacy.OlderSupportWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The older assistant's second tab: the player's tickets on the backend, one of them, and a reply.
/// <see cref="LudoMivelSupportTicketDetailSystemV4"/> replaced it; shown in "Legacy.Support.Assistant".
/// </summary>
public sealed class LudoWyvornSupportTicketTabs : Component
{
    const float Timeout = 45;

    /// <summary>
    /// Purpose completes "Please log in again to ..." and also labels the log line, so it has to
    /// stay a bare verb phrase.
    /// </summary>
    static readonly Errand
        Listing = new("Loading your support tickets...", "view tickets", "Could not load tickets.",
            "Could not load tickets. Please check your connection."),
        Opening = new("Opening ticket...", "view this ticket", "Ticket not found.",
            "Could not open ticket. Please try again."),
        Replying = new("Sending reply...", "reply", "Reply failed.", "Could not send reply. Please try again.");

    public string myTicketsUrl = "support/my-tickets.php", getTicketUrl = "support/get-ticket.php",
        replyTicketUrl = "support/reply-ticket.php";
    [MayBeEmpty] public Button? askAiTabButton, myTicketsTabButton, refreshTicketsButton, replyButton, backToListButton;
    [MayBeEmpty] public Node?[] askObjectsToShowWhenAsk = [], askObjectsToHideOnlyOnTickets = [];
    [MayBeEmpty] public Node? ticketsContentRoot, ticketListContent, ticketRowPrefab, ticketDetailRoot;
    [MayBeEmpty] public Label? ticketsStatusText, ticketDetailTitleText, ticketMessagesText;
    [MayBeEmpty] public InputField? replyInput;
    public bool loadTicketsWhenOpened = true;

    /// <summary>
    /// ticketsLoaded turns true on a granted listing, so after a failed load the next visit to the
    /// tab tries again.
    /// </summary>
    bool ticketsLoaded, isBusy;
    /// <summary>
    /// Zero means that no ticket is chosen, and SendReply refuses to send for it.
    /// </summary>
    int currentTicketId;

    (Button? Button, Action Tapped)[] Buttons =>
    [
        (askAiTabButton, ShowAskAiTab), (myTicketsTabButton, ShowMyTicketsTab), (refreshTicketsButton, RefreshTickets),
        (replyButton, SendReply), (backToListButton, BackToTicketList),
    ];

    public void ShowAskAiTab() => ShowTab(tickets: false);

    public void ShowMyTicketsTab()
    {
        ShowTab(tickets: true);
        ticketDetailRoot?.Active = false;
        if (loadTicketsWhenOpened && !ticketsLoaded) RefreshTickets();
    }

    public void RefreshTickets()
    {
        if (isBusy) return;
        // The row prefab may itself lie in the list, so it is spared. Rows go before the request
        // is made, so a failed refresh leaves the list empty.
        ticketListContent?.DropChildren(but: ticketRowPrefab);
        Run(Ask(Listing, () => DirectPost.Get(myTicketsUrl + "?limit=20", Timeout, GetToken()), reply =>
        {
            ticketsLoaded = true;
            // OfType drops null entries, so the count below is of usable tickets received. The
            // query asks for 20, so the player may have more.
            var tickets = reply.tickets?.OfType<SupportReply.Ticket>().ToList() ?? [];
            Say(tickets.Count > 0 ? $"Your tickets: {tickets.Count}"
                : "No support tickets yet. Ask AI or create a ticket when you need help.");
            tickets.ForEach(CreateTicketRow);
        }));
    }

    protected override void OnWake()
    {
        foreach (var (button, tapped) in Buttons) button?.Clicked.AddOnce(tapped);
        ShowAskAiTab();
    }

    // A request ends with the modal, and must not leave it locked.
    protected override void OnDisable()
    {
        StopAllRoutines();
        SetBusy(false);
    }

    protected override void OnDestroy()
    {
        // Buttons makes new delegates on every read, but delegates for the same method and object
        // compare equal, so these match the ones that OnWake added.
        foreach (var (button, tapped) in Buttons) button?.Clicked.Remove(tapped);
    }

    static string Heading(SupportReply.Ticket ticket) =>
        $"<b>{Literal(ticket.ticket_ref)}</b>  <color=#FFE18A>{Literal(ticket.status.Or("open"))}</color>\n";

    static string Entry(SupportReply.Entry entry)
    {
        var sender = entry.sender_type.Word() switch
        {
            "player" => "You",
            "admin" => "Support Team",
            "ai" => "AI Support",
            "system" => "System",
            _ => "Support",
        };
        var time = entry.created_at.IsBlank() ? "" : $" <color=#9FA0C0>{Literal(entry.created_at)}</color>";
        // Write shows this with markup on, so the backend's stamp and message pass through Literal
        // before they join the tags written here. The sender is a fixed word and goes through
        // App.Wording instead.
        return $"<color=#FFE18A><b>{App.Wording.Shown(sender)}</b></color>{time}\n{Literal(entry.message)}";
    }

    static void PaintTab(Button? tab, bool isActive)
    {
        tab?.Get<Picture>()?.Color = isActive ? Color.Bytes(126, 58, 220) : Color.Bytes(32, 22, 68, 230);
        tab?.Node.FirstText?.Color = isActive ? Color.White : Color.Bytes(210, 205, 235);
    }

    static Node BuiltRow(Node row)
    {
        row.Box.SizeDelta = new(0, 108);
        row.Box.AskForRow(108).Node.Tint(Color.Bytes(32, 22, 68, 245));
        row.Filled("Label", 18, 10, 18, 10).Write("", 21, Font.Regular, Color.White, TextAlign.Left).Wrap = true;
        return row;
    }

    static void Write(Label? label, string text)
    {
        if (label is not null) (label.Text, label.Markup, label.Verbatim) = (text, true, true);
    }

    void ShowTab(bool tickets)
    {
        // Both arrays are handled alike, whatever their names suggest: shown on the ask tab and
        // hidden on the tickets tab.
        foreach (var part in askObjectsToShowWhenAsk.Concat(askObjectsToHideOnlyOnTickets)) part?.Active = !tickets;
        ticketsContentRoot?.Active = tickets;
        PaintTab(askAiTabButton, !tickets);
        PaintTab(myTicketsTabButton, tickets);
    }

    void CreateTicketRow(SupportReply.Ticket ticket)
    {
        if (ticketListContent is not { } list) return;
        var row = ticketRowPrefab?.ShownIn(list, $"TicketRow_{ticket.id}") ?? BuiltRow(list.Item("TicketRow"));
        Write(row.FirstText, $"{Heading(ticket)}{Literal(ticket.subject.Or("Support ticket"))}\n<color=#BEB9D8>"
            + $"{Literal(ticket.category.Or("other"))} | {Literal(ticket.last_message_at.Or(ticket.created_at ?? ""))}"
            + "</color>");
        (row.Get<Button>() ?? row.Tappable()).Only(() => OpenTicket(ticket.id));
    }

    void OpenTicket(int ticketId)
    {
        // The row buttons are not among Buttons, so SetBusy leaves them tappable; this test is
        // what ignores a tap on a row while a request runs.
        if (isBusy) return;
        currentTicketId = ticketId;
        Run(Ask(Opening, () => DirectPost.Get($"{getTicketUrl}?ticket_id={ticketId}", Timeout, GetToken()), reply =>
        {
            if (reply.ticket is { } ticket) ShowDetail(ticket);
            else Say(reply.message.Or(Opening.Refused));
        }));
    }

    void ShowDetail(SupportReply.Ticket ticket)
    {
        ticketDetailRoot?.Active = true;
        Write(ticketDetailTitleText, Heading(ticket) + Literal(ticket.subject));
        Write(ticketMessagesText,
            string.Join("\n\n", (ticket.messages ?? []).OfType<SupportReply.Entry>().Select(Entry))
                .Or(App.Wording.Shown("No messages yet.")));
        replyInput?.Text = "";
        Say("Ticket opened.");
    }

    void SendReply()
    {
        if (isBusy) return;
        // The record fixes the ticket id at the moment of sending, so the callback reopens the
        // ticket that was answered.
        var request = new ReplyTicketRequest(currentTicketId, replyInput.Typed);
        if (request.ticket_id < 1) Say("Open a ticket before replying.");
        else if (request.message == "") Say("Type a reply first.");
        else Run(Ask(Replying, () => DirectPost.Send(replyTicketUrl, HttpBody.Json(Json.Write(request)), Timeout,
            GetToken()), _ =>
        {
            replyInput?.Text = "";
            OpenTicket(request.ticket_id);
        }));
    }

    void BackToTicketList()
    {
        ticketDetailRoot?.Active = false;
        currentTicketId = 0;
        Say("Your tickets.");
    }

    /// <summary>
    /// The token is tested before send runs, because send reads the token itself, and before
    /// SetBusy, so an expired session leaves the buttons usable. The lock is released before
    /// granted is called: SendReply's callback calls OpenTicket, which would return at once if
    /// isBusy were still set.
    /// </summary>
    IEnumerator Ask(Errand errand, Func<HttpCall> send, Action<SupportReply> granted)
    {
        if (!HasToken())
        {
            Say($"Your session expired. Please log in again to {errand.Purpose}.");
            yield break;
        }
        Say(errand.Waiting);
        SetBusy(true);
        var call = send();
        yield return call;
        Log.Info($"[LudoWyvorn Tickets] {errand.Purpose}: HTTP {call.Status}");
        SetBusy(false);
        var reply = Json.Read<SupportReply>(call.Text);
        // A failed call shows Unreached whatever its body says. An answer that is null or not a
        // success shows the backend's message, or Refused when there is none.
        if (!call.Success) Say(errand.Unreached);
        else if (reply is { success: true }) granted(reply);
        else Say((reply?.message).Or(errand.Refused));
    }

    void SetBusy(bool busy)
    {
        isBusy = busy;
        foreach (var (button, _) in Buttons) button.OrNull()?.Interactable = !busy;
    }

    void Say(string status) => ticketsStatusText?.Text = status;

    /// <summary>What the status line says about one kind of request.</summary>
    sealed record Errand(string Waiting, string Purpose, string Refused, string Unreached);

    sealed record ReplyTicketRequest(int ticket_id, string message);
}
