/*
 * Shows one support ticket as a page: a head, its conversation in bubbles and a reply box. Open
 * puts up a loading view, then whatever the ticket list already knows, and at last the backend's
 * detail, which Render writes. Follow and SubmitReply ask the backend again for the ticket on
 * show. Their answers come later, so each request remembers loadVersion and its answer is dropped
 * once Open or Leave has raised the number. ShowReplyState turns IsBusy and IsReadOnly into what
 * the reply box shows, and has to run after either changes.
 */
namespace LudoMivel.Game;

/// <summary>One ticket with its conversation, and the box in which the player replies.</summary>
[Single]
public sealed class LudoMivelSupportTicketDetailSystemV4 : Component
{
    public const string Prefix = "SupportTicketDetail";

    const string Row = Prefix + "V4Message_", ResolvedNotice = "This ticket has been resolved by support.";
    /// <summary>
    /// Serves both as the limit set on the box in OnWake and as the total in the counter, so the
    /// two agree.
    /// </summary>
    const int ReplyLimit = 500;

    // Counts the openings: an answer to an earlier one is dropped.
    int loadVersion;

    public int CurrentTicketId { get; private set; }

    /// <summary>
    /// Taken from the ticket's status by Render. Open resets it to false, so a ticket counts as
    /// open to replies until its detail has arrived.
    /// </summary>
    public bool IsReadOnly { get; private set; }

    public bool IsBusy { get; private set; }

    /// <summary>
    /// An active page is not enough: Leave sets the id to 0, and Open accepts ids from 1 upwards.
    /// </summary>
    public bool IsOpen => Page is { Active: true } && CurrentTicketId > 0;

    /// <summary>
    /// Looked up by name at each use. Without the page the other lookups give null and the writes
    /// do nothing.
    /// </summary>
    Node? Page => Node.FindBelow(SupportPages.Detail);

    InputField? ReplyBox => Page?.InputNamed(Prefix + "ReplyInput");

    LudoMivelAAASupportPanelBackendBinder Backend => Get<LudoMivelAAASupportPanelBackendBinder>()!;

    LudoMivelAAASupportPanelController Panel => Get<LudoMivelAAASupportPanelController>()!;

    ITicketPresentation? Presentation => Page?.Get<ITicketPresentation>();

    public void Open(int ticketId)
    {
        // A refused id changes nothing, so a ticket that is already on show stays as it was.
        if (ticketId < 1 || Page is not { } page)
        {
            HomeLobby.Tell("Invalid support ticket.");
            return;
        }
        (CurrentTicketId, IsBusy, IsReadOnly) = (ticketId, true, false);
        // Raised before the request goes out. When ticket 7 is opened and then ticket 9, the
        // answer for 7 finds a newer number and can't overwrite 9.
        var asked = ++loadVersion;
        // Without the controller, or when it doesn't show the page, the page is switched on
        // directly.
        if (Get<LudoMivelAAASupportCenterV3Controller>()?.ShowPage(SupportPages.Detail) != true) page.Active = true;
        ReplyBox?.SetSilently("");
        // Id 0 marks a line that is written here and doesn't come from the backend;
        // ShowConversation tells them apart by it.
        ShowConversation([new(0, "system", "Fetching support conversation...", "")]);
        ShowHead("", "Loading ticket...", "", "loading", "Loading...");
        Presentation?.ShowLoading(ticketId);
        if (Backend.TryGetTicket(ticketId) is { } known)
        {
            ShowHead(known.TicketRef, known.Subject, known.Category, known.StatusLabel, "");
            Presentation?.PresentSummary(known);
        }
        ShowReplyState();
        Backend.GetTicketDetail(ticketId, (detail, whyNot) =>
        {
            if (asked != loadVersion) return;
            // Cleared for a failure as well, so the player can still reply when the conversation
            // couldn't be read.
            IsBusy = false;
            if (detail is null) ShowFailure(whyNot);
            else Render(detail);
            ShowReplyState();
        });
    }

    /// <summary>Reads the ticket again, if it is the one on show. What the player is writing stays.</summary>
    public void Follow(int ticketId)
    {
        if (!IsOpen || CurrentTicketId != ticketId) return;
        // The number is read but not raised: following doesn't cancel a pending Open, while a
        // later Open or Leave cancels the following.
        var asked = loadVersion;
        Backend.GetTicketDetail(ticketId, (detail, _) =>
        {
            // A failed reading is passed over in silence, and what is on show stays.
            if (asked != loadVersion || detail is null) return;
            Render(detail);
            ShowReplyState();
        });
    }

    public void BackToTickets() => Leave(() => Panel.OpenTicket(0));

    public void OpenNewTicket() => Leave(Panel.OpenTicketPanel);

    public void SubmitReply()
    {
        // IsBusy is set before the reply is sent, so a second press can't send the same text
        // twice.
        if (IsBusy || IsReadOnly || ReplyBox is not { } box) return;
        if (box.Text.IsBlank())
        {
            HomeLobby.Tell("Write a reply first.");
            return;
        }
        var asked = loadVersion;
        IsBusy = true;
        ShowReplyState();
        Backend.ReplyToTicket(CurrentTicketId, box.Text, (isSent, text) =>
        {
            // Told before the version is checked, so the player hears how the reply ended even
            // after leaving the ticket.
            HomeLobby.Tell(text);
            if (asked != loadVersion || !IsOpen) return;
            IsBusy = false;
            if (isSent)
            {
                // Opening it again empties the box and fetches the conversation anew. After a
                // failure the box is left alone, so the text can be sent again.
                Open(CurrentTicketId);
                return;
            }
            ShowReplyState();
            // Support may have closed it meanwhile.
            Follow(CurrentTicketId);
        });
    }

    protected override void OnWake()
    {
        Page?.BindAll(BackToTickets, Prefix + "BackButton", Prefix + "CloseButton");
        Page?.BindAll(OpenNewTicket, Prefix + "NewTicketButton");
        Page?.BindAll(SubmitReply, Prefix + "ReplyButton");
        ReplyBox?.Limit = ReplyLimit;
        // Keeps the counter in step with the typing.
        ReplyBox?.Changed.Add(_ => ShowReplyState());
    }

    /// <summary>
    /// Raising loadVersion discards the answers still on their way. The page is hidden before
    /// onward runs, so nothing that onward shows is hidden again.
    /// </summary>
    void Leave(Action onward)
    {
        (CurrentTicketId, IsBusy, loadVersion) = (0, false, loadVersion + 1);
        Page?.Active = false;
        onward();
    }

    void Render(SupportTicketDetailView detail)
    {
        IsReadOnly = TicketWording.IsResolved(detail.Status);
        var created = TicketWording.Date(detail.CreatedAt);
        ShowHead(detail.TicketRef, detail.Subject, detail.Category, detail.Status,
            created == "" ? "" : "Created " + created);
        Presentation?.PresentDetail(detail);

        var first = LudoMivelSupportTextSanitizerV2.Clean(detail.InitialMessage);
        var messages = detail.Messages.ToList();
        // The first message may also stand among the messages. It is put in front only if none has
        // the same cleaned text. Its id is -1, not 0, so that it still counts as the player's own
        // words.
        if (first != "" && !messages.Exists(entry => LudoMivelSupportTextSanitizerV2.Clean(entry.Message) == first))
            messages.Insert(0, new(-1, "player", first, detail.CreatedAt));
        ShowConversation(messages.Count > 0 ? messages : [new(0, "", "No additional messages yet.", "")]);
    }

    /// <summary>What the list knew of the ticket stays, and nothing says any more that it is loading.</summary>
    void ShowFailure(string whyNot)
    {
        HomeLobby.Tell(whyNot);
        // A ticket the list knows keeps the head that Open wrote. Otherwise the empty values fall
        // back to their defaults, such as "TICKET #12" and "OPEN", and replace the loading texts.
        if (Backend.TryGetTicket(CurrentTicketId) is null) ShowHead("", "", "", "", "");
        ShowConversation([new(0, "system", whyNot, "")]);
    }

    void ShowHead(string reference, string subject, string category, string status, string created)
    {
        Write("MetaText", TicketWording.Reference(reference, CurrentTicketId));
        // The loading subject is the app's own text; any other subject is marked verbatim.
        Write("SubjectValue", TicketWording.Subject(subject))?.Verbatim = status != "loading";
        Write("Category", TicketWording.Category(category));
        Write("CreatedText", created);
        Write("StatusValue", TicketWording.Status(status))?.Color =
            Color.Hex(TicketWording.IsResolved(status) ? "#58D68D" : "#FFF6D8");
    }

    void ShowConversation(List<SupportTicketMessageView> messages)
    {
        if (Part("ConversationList") is not { } list) return;
        // The templates' names don't begin with this prefix, so they outlast the clearing and can
        // be cloned again.
        list.DropRows(Row);
        foreach (var (index, entry) in messages.Index())
        {
            var who = TicketWording.Sender(entry.SenderType);
            // MivelBot and system lines use the support bubble too. Both templates must be on the
            // page.
            var row = Part(who == "YOU" ? "UserBubbleTemplate" : "SupportBubbleTemplate")!.Clone(list);
            (row.Name, row.Active) = (Row + index, true);
            row.SetText("Who", who);
            row.SetText("Body", LudoMivelSupportTextSanitizerV2.Clean(entry.Message))?.Verbatim =
                entry.Id != 0 && who != "SYSTEM";
            row.SetText("Time", TicketWording.Time(entry.CreatedAt))?.Node.Active = entry.CreatedAt != "";
        }
        list.ShowEnd();
    }

    /// <summary>
    /// Resolved outranks busy in the placeholder, and either of them locks the box. The button
    /// disappears only for a resolved ticket; while busy it stays, locked, and reads "PLEASE
    /// WAIT...".
    /// </summary>
    void ShowReplyState()
    {
        var (box, mayReply) = (ReplyBox, !IsReadOnly && !IsBusy);
        Write("ReplyLabel", IsReadOnly ? "TICKET RESOLVED" : "YOUR REPLY");
        Write("ReplyOptional", IsReadOnly ? "Closed to replies" : "Optional");
        Write("ReplyButton", IsBusy ? "PLEASE WAIT..." : "REPLY");
        Write("ReplyCounter", $"{box?.Text.Length}/{ReplyLimit}")?.Node.Active = !IsReadOnly;
        Part("ReplyButton")?.Active = !IsReadOnly;
        Part("ReplyButton")?.Get<Button>()?.Interactable = mayReply;
        box?.Interactable = mayReply;
        (box?.Placeholder as Label)?.Text =
            IsReadOnly ? ResolvedNotice : IsBusy ? "Please wait..." : "Write a reply to the support team...";
        Presentation?.SetReadOnlyState(IsReadOnly);
    }

    Node? Part(string name) => Page?.FindBelow(Prefix + name);

    Label? Write(string name, string text) => Page?.SetText(Prefix + name, text);
}
