namespace LudoMivel.Game;

/// <summary>The spine of support: the chat, the ticket form, the list of tickets, and Back.</summary>
[Single, Needs(typeof(LudoMivelAAASupportPanelBackendBinder))]
public sealed partial class LudoMivelAAASupportPanelController : Component, ISupportPanel, ILudoMivelAAAPanelBackHandler
{
    SupportChat chat = null!;
    TicketRows rows = null!;

    public string PrototypeTopic { get; private set; } = SupportPrototypeLayout.Topics[0].Key;

    public bool HasPrototypeLayout => Centre?.prototype is not null;

    LudoMivelAAASupportPanelBackendBinder Backend => Get<LudoMivelAAASupportPanelBackendBinder>()!;

    LudoMivelAAASupportCenterV3Controller? Centre => Get<LudoMivelAAASupportCenterV3Controller>();

    public void Prepare(bool refresh) => EnsurePanelReady(resetChat: refresh);

    public void EnsurePanelReady(bool resetChat)
    {
        Centre?.ShowPage(SupportPages.Overview);
        if (resetChat) chat.ResetChatContent();
    }

    public void OpenWithMessage(string message, bool sendImmediately)
    {
        OpenPrototypeBot();
        chat.Input?.Text = message.Trim();
        if (sendImmediately) SendChatMessage();
    }

    public void SetRelatedContext(int matchId, int depositId, int withdrawalId) =>
        Backend.SetRelatedContext(matchId, depositId, withdrawalId);

    public void ClearRelatedContext() => Backend.ClearRelatedContext();

    public void RefreshTickets() => Backend.RefreshTickets();

    public void OpenPrototypeBot() => Centre?.OpenPrototypeBot();

    public void OpenTicketPanel() => Centre?.ShowPage(SupportPages.Form);

    public void OpenTicket(int ticketId)
    {
        RefreshTickets();
        Centre?.ShowPage(SupportPages.List);
        if (ticketId > 0) NotifyTicketOpened(ticketId);
    }

    public void NotifyTicketOpened(int ticketId) => Node.GetOrAdd<LudoMivelSupportTicketDetailSystemV4>().Open(ticketId);

    public void SendChatMessage() => chat.Send(chat.Input?.Text ?? "", PrefillOpenTicketFromLastMessage);

    public void PrefillOpenTicketFromLastMessage() => Field("Message")?.Text = Backend.LastUserMessage;

    public void SubmitTicket()
    {
        var picture = Node.GetOrAdd<LudoMivelSupportScreenshotSelection>();
        var (subject, message, reference) = (Field("Subject"), Field("Message"), Field("Reference"));
        var draft = new TicketDraft(PrototypeTopic, subject?.Text ?? "", message?.Text ?? "", reference?.Text ?? "");
        Backend.SubmitTicket(draft with { Jpeg = picture.JpegBytes, Size = picture.Size }, (isSent, text) =>
        {
            AccountWords.Toast(text);
            if (!isSent) return;
            foreach (var field in (InputField?[])[subject, message, reference]) field?.Text = "";
            picture.Clear();
            if (Centre?.IsPageActive(SupportPages.Form) != false) OpenTicket(0);
        });
    }

    public bool TryHandleBack()
    {
        if (Centre?.prototype is { topicPicker.Active: true } layout) layout.topicPicker.Active = false;
        else if (Get<LudoMivelSupportTicketDetailSystemV4>() is { IsOpen: true } detail) detail.BackToTickets();
        else return Centre?.TryHandleBack() == true;
        return true;
    }

    public void ClosePanel()
    {
        if (TryHandleBack()) return;
        if (HasPrototypeLayout) NativeSupportRoute.Close(this);
        else if (LudoMivelAAAHomeController.Instance is { } home) home.CloseTopPanel();
        else Node.Active = false;
    }

    protected override void OnWake()
    {
        (chat, rows) = (new(Node, Backend), new(Node, NotifyTicketOpened));
        Node.GetOrAdd<LudoMivelSupportOpenTicketInteractionGuardV31>();
        Node.BindAll(ClosePanel, "SupportPanelBackButton");
        Node.BindAll(SendChatMessage, "SupportChatSendButton");
        Node.BindAll(OpenTicketPanel, "SupportOpenTicketAction", "SupportViewTicketsNewButton");
        Node.BindAll(() => OpenTicket(0),
            "SupportViewTicketsAction", "SupportPanelTicketsButton", "SupportCenterV3LatestViewButton");
        Node.BindAll(OpenPrototypeBot, "SupportOpenTicketBackToChatButton", "SupportViewTicketsBackToChatButton");
        chat.Input?.Submitted.Add(_ => SendChatMessage());
        foreach (var (name, message) in SupportChat.QuickChips)
            Node.BindAll(() => chat.Send(message, PrefillOpenTicketFromLastMessage), name);
        foreach (var (key, _) in SupportPrototypeLayout.Topics) Node.BindAll(() => SelectTicketOption(key), key);
        SelectTicketOption(PrototypeTopic);
        Backend.StateChanged += ShowState;
    }

    protected override void OnEnable()
    {
        EnsurePanelReady(resetChat: true);
        ShowState();
    }

    InputField? Field(string name) => Node.InputNamed($"SupportOpenTicket{name}Input");

    void SelectTicketOption(string name)
    {
        PrototypeTopic = name;
        Centre?.prototype?.ShowTopic(name);
    }

    void ShowState()
    {
        Node.FindBelow("SupportChatSendButton")?.Get<Button>()?.Interactable = !Backend.IsBusy;
        rows.Show(Backend.Tickets, Backend.EmptyText);
    }
}
