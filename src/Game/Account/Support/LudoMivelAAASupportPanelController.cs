/*
 * Ties the support chat, ticket form, ticket list and Back to the backend binder on the same
 * object. OnWake builds chat and rows and wires the buttons, and has to run before most other
 * methods; OnEnable then shows the overview and delivers a waiting message. Page changes go
 * through Show, which asks the support centre first and the older panel if that has no such page.
 * The binder's StateChanged leads to ShowState, which redraws the rows and the send button.
 */
namespace LudoMivel.Game;

/// <summary>The spine of support: the chat, the ticket form, the list of tickets, and Back.</summary>
[Single, Needs(typeof(LudoMivelAAASupportPanelBackendBinder))]
public sealed partial class LudoMivelAAASupportPanelController : Component, ISupportPanel, ILudoMivelAAAPanelBackHandler
{
    /// <summary>
    /// Null until OnWake, in spite of the type. EnsurePanelReady and ClearRelatedContext can be
    /// called earlier and check for it.
    /// </summary>
    SupportChat chat = null!;
    TicketRows rows = null!;
    (string Message, bool SendImmediately)? pending;
    /// <summary>
    /// The last text put into the form by the chat, kept to tell it from what the player typed.
    /// </summary>
    string prefilled = "";

    public string PrototypeTopic { get; private set; } = SupportPrototypeLayout.Topics[0].Key;

    public bool HasPrototypeLayout => Centre?.prototype is not null;

    LudoMivelAAASupportPanelBackendBinder Backend => Get<LudoMivelAAASupportPanelBackendBinder>()!;

    LudoMivelAAASupportCenterV3Controller? Centre => Get<LudoMivelAAASupportCenterV3Controller>();

    public void Prepare(bool refresh) => EnsurePanelReady(resetChat: refresh);

    public void EnsurePanelReady(bool resetChat)
    {
        // Before OnWake there is nothing to ready; OnEnable makes the same call once there is.
        if (chat is null) return;
        older?.EnsureInteractiveCanvas();
        Show(SupportPages.Overview);
        if (resetChat) chat.ResetChatContent();
    }

    public void OpenWithMessage(string message, bool sendImmediately)
    {
        PrepareOpenMessage(message, sendImmediately);
        // The chat is cleared only when no message waits. If the panel is not active yet, the
        // message stays in pending and OnEnable delivers it.
        EnsurePanelReady(resetChat: pending is null);
        FlushPendingOpenMessage();
    }

    /// <summary>Keeps a message for the chat box until the panel is up.</summary>
    public void PrepareOpenMessage(string message, bool sendImmediately) =>
        pending = message.IsBlank() ? null : (message.Trim(), sendImmediately);

    public void FlushPendingOpenMessage()
    {
        if (pending is not var (message, sendImmediately) || !IsActiveAndEnabled) return;
        // Emptied before the message is used, so the next enabling does not deliver it again.
        pending = null;
        OpenPrototypeBot();
        chat.Input?.Text = message;
        if (sendImmediately) SendChatMessage();
    }

    public void SetRelatedContext(int matchId, int depositId, int withdrawalId) =>
        Backend.SetRelatedContext(matchId, depositId, withdrawalId);

    /// <summary>A question that was not sent goes with what it was about.</summary>
    public void ClearRelatedContext()
    {
        Backend.ClearRelatedContext();
        // Support may be opened for the first time, and then has no chat yet.
        chat?.Input?.Text = "";
    }

    public void RefreshTickets() => Backend.RefreshTickets();

    public void OpenPrototypeBot() => Show(SupportPages.Overview, bot: true);

    public void OpenTicketPanel() => Show(SupportPages.Form);

    public void OpenTicket(int ticketId)
    {
        RefreshTickets();
        Show(SupportPages.List);
        // An id of 0 or less stops at the list, which is how the tickets buttons use it.
        if (ticketId > 0) NotifyTicketOpened(ticketId);
    }

    /// <summary>Support has answered.</summary>
    public void Follow(int ticketId)
    {
        RefreshTickets();
        // Get and not GetOrAdd: if no detail page was ever made, refreshing the list is enough.
        Get<LudoMivelSupportTicketDetailSystemV4>()?.Follow(ticketId);
    }

    public void NotifyTicketOpened(int ticketId) =>
        Node.GetOrAdd<LudoMivelSupportTicketDetailSystemV4>().Open(ticketId);

    public void SendChatMessage() => chat.Send(chat.Input?.Text ?? "", PrefillOpenTicketFromLastMessage);

    /// <summary>Never over what the player has written there.</summary>
    public void PrefillOpenTicketFromLastMessage()
    {
        // Replaces the box only when it is blank or still holds the last prefill. After "My game
        // froze", a later "It froze again" takes its place, but once the player edits the text it
        // is left alone.
        if (Field("Message") is { } box && (box.Text.IsBlank() || box.Text == prefilled))
            box.Text = prefilled = chat.AsShown(Backend.LastUserMessage);
    }

    public void SubmitTicket()
    {
        var picture = Node.GetOrAdd<LudoMivelSupportScreenshotSelection>();
        var (subject, message, reference) = (Field("Subject"), Field("Message"), Field("Reference"));
        var draft = new TicketDraft(PrototypeTopic, subject?.Text ?? "", message?.Text ?? "", reference?.Text ?? "");
        // Size, picture and page are noted now because the answer may come later, when the player
        // has picked another picture or moved on.
        var (size, jpeg, wait) = ((picture.ImageWidth, picture.ImageHeight), picture.JpegBytes, PageWait.Begin());
        InputField?[] fields = [subject, message, reference];
        // The texts as sent, to compare with the form when the answer arrives. A missing field
        // gives null both times and so counts as unchanged.
        var sent = Array.ConvertAll(fields, field => field?.Text);
        Backend.SubmitTicket(draft with { Jpeg = jpeg, Size = size }, (isSent, text) =>
        {
            // The outcome is told in either case; what follows is only for a sent ticket whose
            // form still reads the same.
            HomeLobby.Tell(text);
            // Another ticket may have been begun since.
            if (!isSent || !fields.Select(field => field?.Text).SequenceEqual(sent)) return;
            foreach (var field in fields) field?.Text = "";
            // Compares the array itself and not its bytes, so a picture chosen since then is kept.
            if (picture.JpegBytes == jpeg) picture.Clear();
            // Goes to the list only if the player is still on the form. Without a centre there is
            // no prototype layout, so OnWake has made older and it is not null here.
            if (!wait.IsOver && (Centre?.IsPageActive(SupportPages.Form) ?? older!.IsShown(SupportPages.Form)))
                OpenTicket(0);
        });
    }

    public bool TryHandleBack()
    {
        // Closes the topmost thing first: the topic picker, then an open detail, then the cloned
        // page, and only then a page of the centre or the older panel. One call closes one of
        // them, and false means nothing was open.
        if (Centre?.prototype is { topicPicker.Active: true }) Centre.ClosePrototypeTopic();
        else if (Get<LudoMivelSupportTicketDetailSystemV4>() is { IsOpen: true } detail) detail.BackToTickets();
        else return CloseClonedPage() || Centre?.TryHandleBack() == true || older?.TryHandleBack() == true;
        return true;
    }

    public void ClosePanel()
    {
        // Back is used up by an open page, so the panel itself closes only from its overview.
        if (TryHandleBack()) return;
        if (HasPrototypeLayout) NativeSupportRoute.Close(this);
        else if (LudoMivelAAAHomeController.Instance is { } home) home.CloseTopPanel();
        else Node.Active = false;
    }

    protected override void OnWake()
    {
        // Made before anything is shown or selected, since Show and SelectTicketOption rely on it
        // when there is no prototype.
        if (!HasPrototypeLayout) older = new(this);
        (chat, rows) = (new(Node, Backend), new(Node, NotifyTicketOpened));
        Node.GetOrAdd<LudoMivelSupportOpenTicketInteractionGuardV31>();
        Node.BindAll(ClosePanel, "SupportPanelBackButton");
        Node.BindAll(SendChatMessage, "SupportChatSendButton");
        Node.BindAll(OpenTicketPanel, "SupportOpenTicketAction", "SupportViewTicketsNewButton");
        Node.BindAll(() => OpenTicket(0),
            "SupportViewTicketsAction", "SupportPanelTicketsButton", "SupportCenterV3LatestViewButton");
        Node.BindAll(OpenPrototypeBot, "SupportOpenTicketBackToChatButton", "SupportViewTicketsBackToChatButton");
        // Selects the box again after sending, so that the player can type on without tapping it.
        chat.Input?.Submitted.Add(_ =>
        {
            SendChatMessage();
            chat.Input?.Select();
        });
        foreach (var (name, message) in SupportChat.QuickChips)
            Node.BindAll(() => chat.Send(message, PrefillOpenTicketFromLastMessage), name);
        foreach (var (key, _) in SupportPrototypeLayout.Topics) Node.BindAll(() => SelectTicketOption(key), key);
        // Marks the first topic, so the form has a valid one even if the player never picks.
        SelectTicketOption(PrototypeTopic);
        Backend.StateChanged += ShowState;
    }

    protected override void OnEnable()
    {
        // A waiting message keeps the chat as it is, and is delivered in the next step.
        EnsurePanelReady(resetChat: pending is null);
        FlushPendingOpenMessage();
        ShowState();
        // The live panel's scene asks for the list itself.
        if (older is not null) RefreshTickets();
    }

    /// <summary>
    /// Accepts two layouts: for "Message", first an input field below
    /// "SupportOpenTicketMessageInputField", then one named "SupportOpenTicketMessageInput". Null
    /// if neither exists, which callers allow for.
    /// </summary>
    InputField? Field(string name) =>
        Node.MaybeBelow($"SupportOpenTicket{name}InputField")?.GetBelow<InputField>(inactive: true)
        ?? Node.InputNamed($"SupportOpenTicket{name}Input");

    void Show(string page, bool bot = false)
    {
        // A missing centre gives null and a missing page false; both hand over to the older panel.
        if (Centre?.ShowPage(page, bot) != true) older?.Show(page);
    }

    void SelectTicketOption(string name)
    {
        // Kept here as well as shown, since SubmitTicket puts this key into the draft.
        PrototypeTopic = name;
        Centre?.prototype?.ShowTopic(name);
        older?.ApplyTicketOptionVisuals(name);
    }

    void ShowState()
    {
        // Off while the backend is busy, so a second message cannot be sent by this button
        // meanwhile.
        Node.FindBelow("SupportChatSendButton")?.Get<Button>()?.Interactable = !Backend.IsBusy;
        rows.RebindTicketRows(Backend.Tickets, Backend.EmptyText);
    }
}
