/*
 * Opens one ticket on the copied form, loads its conversation and sends replies. Open checks the
 * id and backend, builds the page on first use and passes on to Load, which shows what is already
 * known, asks for the detail and lets Render replace it. A sent reply reopens the ticket, and
 * Leave closes it before going elsewhere. Answers come back through callbacks, so each compares
 * the loadVersion it started with to the present one and leaves the page alone if the player has
 * moved on.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// One ticket on a copy of the new-ticket form. <see cref="LudoMivelSupportTicketDetailSystemV4"/> replaced it; shown
/// in "Legacy.Support.Cloned".
/// </summary>
[Single]
public sealed class LudoMivelSupportTicketDetailClonedPanelV21 : Component
{
    const int ReplyLimit = 500;
    const string Dot = "  •  ";

    ClonedTicketPage? page;
    ClonedConversation? conversation;
    int currentTicketId, loadVersion;
    /// <summary>
    /// busy covers loading as well as sending; readOnly follows the status of the ticket last
    /// rendered.
    /// </summary>
    bool busy, readOnly;

    public bool IsOpen => page is { Root.IsActive: true } && currentTicketId > 0;

    LudoMivelAAASupportPanelBackendBinder? Backend => Get<LudoMivelAAASupportPanelBackendBinder>();

    LudoMivelAAASupportPanelController? Panel => Get<LudoMivelAAASupportPanelController>();

    public void Open(int ticketId)
    {
        if (ticketId < 1) HomeLobby.Tell("Invalid support ticket.");
        else if (Backend is not { } backend) HomeLobby.Tell("Support backend is unavailable.");
        else if ((page ??= Build()) is { } shown) Load(shown, backend, ticketId);
        else HomeLobby.Tell("Ticket Details template could not be created.");
    }

    public void BackToTickets() => Leave(() => Panel?.OpenTicket(0));

    /// <summary>
    /// Spaces become underscores so that "awaiting reply" and "awaiting_reply" both read "OPEN".
    /// </summary>
    static string StatusWord(string status) =>
        status.Word().Replace(' ', '_') is "awaiting_reply" or "loading" ? "OPEN" : TicketWording.Status(status);

    static ClonedTicketPage.Head Summary(SupportTicketView ticket)
    {
        var (reference, category, status) = (TicketWording.Reference(ticket.TicketRef, ticket.Id),
            TicketWording.Category(ticket.Category), StatusWord(ticket.StatusLabel));
        return new(reference, reference, ticket.Subject.Or("Support Ticket"), category + Dot + status,
            ticket.Subtitle.Or("Support is reviewing this ticket."), "", category, status);
    }

    ClonedTicketPage? Build()
    {
        if (Node.FirstBelow(SupportPages.Detail, "SupportFunctionalSubPanel_TicketDetail") is not { } root) return null;
        root.Hidden().MoveLast();
        ClonedTicketPage found = new(root);
        // Returning null leaves page unset, so the next Open tries to build again.
        if (!found.IsWhole) return null;
        conversation = new(found, Node);
        found.Dress();
        ClonedTicketPage.Claim(found.Back, BackToTickets);
        ClonedTicketPage.Claim(found.Close, BackToTickets);
        ClonedTicketPage.Claim(found.NewTicket, () => Leave(() => Panel?.OpenTicketPanel()));
        ClonedTicketPage.Claim(found.Reply, SubmitReply);
        found.ReplyBox!.Limit = ReplyLimit;
        // Listeners that came with the copied form are dropped. The new one reads page, which Open
        // assigns after Build returns, so nothing in this method may set it off.
        found.ReplyBox.Changed.RemoveAll();
        found.ReplyBox.Changed.Add(_ => ShowReplyState());
        return found;
    }

    void Load(ClonedTicketPage shown, LudoMivelAAASupportPanelBackendBinder backend, int ticketId)
    {
        (currentTicketId, busy, readOnly) = (ticketId, true, false);
        // If ticket 7 is opened and then ticket 9, the answer for 7 holds the older number and is
        // dropped, even if it arrives last.
        var asked = ++loadVersion;
        // ShowOnTop is the fallback for a missing controller or one that does not report the page
        // as shown.
        if (Get<LudoMivelAAASupportCenterV3Controller>()?.ShowPage(SupportPages.Detail) != true) shown.Root.ShowOnTop();
        conversation!.Clear();
        shown.ReplyBox!.SetSilently("");
        shown.Show(backend.TryGetTicket(ticketId) is { } known ? Summary(known) : new($"TICKET #{ticketId}",
            $"Ticket #{ticketId}", "Loading ticket...", "Fetching the latest conversation",
            "Fetching the latest support messages.", "Loading", "SUPPORT", "LOADING"));
        ShowReplyState();
        backend.GetTicketDetail(ticketId, (detail, whyNot) =>
        {
            if (asked != loadVersion) return;
            busy = false;
            if (detail is null) HomeLobby.Tell(whyNot);
            else Render(detail);
            ShowReplyState();
        });
    }

    void Render(SupportTicketDetailView detail)
    {
        if (detail.Id > 0) currentTicketId = detail.Id;
        var head = Summary(new(currentTicketId, detail.TicketRef, detail.Category, detail.Subject, "", detail.Status));
        // Takes the first stamp that is filled, in the order updated, last message, created.
        var time = TicketWording.Time(detail.UpdatedAt.Or(detail.LastMessageAt).Or(detail.CreatedAt));
        // The body repeats the latest message that has text, so a blank one at the end does not
        // empty it.
        var last = detail.Messages.LastOrDefault(message => !message.Message.IsBlank())?.Message;
        readOnly = head.IsResolved;
        page!.Show(head with
        {
            Sub = time == "" ? head.Sub : head.Sub + Dot + time,
            Body = LudoMivelSupportTextSanitizerV2.Clean(last).Or(ClonedConversation.NoMessages),
            Created = detail.CreatedAt.IsBlank() ? "" : "Created " + TicketWording.Date(detail.CreatedAt),
        });
        conversation!.Show(detail.Messages);
    }

    void SubmitReply()
    {
        if (busy || readOnly || !IsOpen) return;
        if (page!.ReplyBox.Typed is not { Length: > 0 } reply)
        {
            HomeLobby.Tell("Write a reply first.");
            return;
        }
        // The message spells out 500, so it has to change together with ReplyLimit.
        if (reply.Length > ReplyLimit)
        {
            HomeLobby.Tell("Reply must be 500 characters or less.");
            return;
        }

        var asked = loadVersion;
        busy = true;
        ShowReplyState();
        Backend!.ReplyToTicket(currentTicketId, reply, (isSent, text) =>
        {
            HomeLobby.Tell(text);
            // The result is told even after the player has left, but the page changes only while
            // the same load is on show. After success Open fetches the conversation again and
            // clears the box; after a failure the typed text stays for another try.
            if (asked != loadVersion || !IsOpen) return;
            busy = false;
            if (isSent) Open(currentTicketId);
            else ShowReplyState();
        });
    }

    /// <summary>
    /// State is cleared before onward runs, so IsOpen is already false and late answers are
    /// outdated when the next page opens.
    /// </summary>
    void Leave(Action onward)
    {
        (currentTicketId, busy, loadVersion) = (0, false, loadVersion + 1);
        page?.Root.Active = false;
        onward();
    }

    void ShowReplyState()
    {
        var (box, reply) = (page!.ReplyBox!, page.Reply!);
        box.Interactable = reply.Get<Button>()!.Interactable = !readOnly && !busy && currentTicketId > 0;
        // A resolved ticket takes precedence over a running request, so its hint never changes to
        // "Please wait...".
        var (hint, caption) = readOnly ? ("This ticket has been resolved by support.", "RESOLVED")
            : busy ? ("Please wait...", "PLEASE WAIT...")
            : ("Write a reply to the support team...", "REPLY");
        (box.Placeholder as Label)?.Text = hint;
        ClonedTicketPage.Say(reply.MaybeBelow("Label"), caption);
        page.Write("ReplyCounter", $"{box.Text.Length}/{ReplyLimit}");
    }
}
