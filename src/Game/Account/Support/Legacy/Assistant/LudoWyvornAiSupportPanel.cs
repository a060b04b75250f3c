using static LudoMivel.Game.Legacy.LudoWyvornAiSupportAuth;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// One question to the backend's assistant, and its one answer. <see cref="SupportChat"/> replaced it; shown in
/// "Legacy.Support.Assistant".
/// </summary>
public sealed class LudoWyvornAiSupportPanel : Component
{
    const string Expired = "Your session expired. Please log in again to contact support.";

    public string aiSupportUrl = "support/ai-support.php";
    [MayBeEmpty] public InputField? messageInput;
    [MayBeEmpty] public Label? answerText, statusText;
    [MayBeEmpty] public Button? sendButton, createTicketButton;
    public bool showCreateTicketButtonOnOpen = true;
    public int relatedMatchId, relatedDepositId, relatedWithdrawalId;

    bool isBusy;
    string lastMessage = "";
    Routine? activeRequest;

    public void ResetPanelForOpen()
    {
        Stop(activeRequest);
        lastMessage = "";
        SetInitialMessage("");
        Show("Hi! Tell me what happened and I'll check your account securely.",
            HasToken() ? "Ready." : "Support is available after login.", showCreateTicketButtonOnOpen);
    }

    public void SetInitialMessage(string? message)
    {
        AutoBindMissingReferences();
        messageInput?.Text = message.Or("");
        lastMessage = message.Or(lastMessage);
    }

    public void SetRelatedMatchId(int id) => relatedMatchId = Math.Max(0, id);

    public void SetRelatedDepositId(int id) => relatedDepositId = Math.Max(0, id);

    public void SetRelatedWithdrawalId(int id) => relatedWithdrawalId = Math.Max(0, id);

    public void ClearRelatedContext() => relatedMatchId = relatedDepositId = relatedWithdrawalId = 0;

    public void OpenForMatchIssue(int id) =>
        OpenFor(SetRelatedMatchId, id, "My match disconnected and I did not get my result.");

    public void OpenForDepositIssue(int id) =>
        OpenFor(SetRelatedDepositId, id, "My deposit is not showing in my wallet.");

    public void OpenForWithdrawalIssue(int id) => OpenFor(SetRelatedWithdrawalId, id, "My withdrawal is delayed.");

    public void OnSendClicked()
    {
        if (isBusy) return;
        if (messageInput.Typed == "") statusText?.Text = "Please type your message first.";
        else activeRequest = Run(SendAiMessage(lastMessage = messageInput.Typed, createTicket: false));
    }

    public void OnCreateTicketClicked()
    {
        if (isBusy) return;
        if (lastMessage.Or(messageInput.Typed) is not { Length: > 0 } message)
            statusText?.Text = "Please type your issue first.";
        else activeRequest = Run(SendAiMessage(message, createTicket: true));
    }

    protected override void OnWake() => ResetPanelForOpen();

    protected override void OnEnable()
    {
        AutoBindMissingReferences();
        sendButton?.Clicked.AddOnce(OnSendClicked);
        createTicketButton?.Clicked.AddOnce(OnCreateTicketClicked);
    }

    protected override void OnDestroy()
    {
        sendButton?.Clicked.Remove(OnSendClicked);
        createTicketButton?.Clicked.Remove(OnCreateTicketClicked);
    }

    static string Unreached(int status) => status switch
    {
        401 or 403 => Expired,
        404 => "Support is not available from this app build yet. Please create a ticket instead.",
        >= 500 => "Support is temporarily unavailable. Please try again shortly or create a ticket.",
        _ => "I could not reach support right now. Please check your connection and try again.",
    };

    void AutoBindMissingReferences()
    {
        messageInput ??= Node.Called<InputField>("MessageInput", "InputField", "ChatInput", "PromptInput");
        answerText ??= Node.Preferring<Label>("AnswerText", "Answer", "AnswerBox", "ResponseText", "AIAnswerText");
        statusText ??= Node.Preferring<Label>("StatusText", "Status", "StatusLabel");
        sendButton ??= Node.Preferring<Button>("SendButton", "Send", "SubmitButton");
        createTicketButton ??= Node.Preferring<Button>("CreateTicketButton", "TicketButton", "CreateTicket");
    }

    void OpenFor(Action<int> relate, int id, string question)
    {
        ResetPanelForOpen();
        relate(id);
        SetInitialMessage(question);
    }

    IEnumerator SendAiMessage(string message, bool createTicket)
    {
        if (!HasToken())
        {
            Show("For your account security, support is only available after login.", Expired, offersTicket: false);
            yield break;
        }
        if (createTicket) Show("Creating your support ticket...", "Creating support ticket...", false, busy: true);
        else Show("Checking your account securely...", "AI Support is checking...", false, busy: true);
        KeyValuePair<string, string>[] fields =
        [
            new("message", message), new("related_match_id", $"{relatedMatchId}"),
            new("related_deposit_id", $"{relatedDepositId}"), new("related_withdrawal_id", $"{relatedWithdrawalId}"),
            new("create_ticket", createTicket ? "1" : "0"), new("player_id", App.Settings.GetText("player_id")),
            new("country_code", App.Settings.GetText("country_code", "GM")), new("source", "app_ai_support_panel"),
        ];
        var call = DirectPost.Send(aiSupportUrl, HttpBody.Form(fields), timeout: 45, GetToken());
        yield return call;
        Log.Info($"[LudoWyvorn AI Support] HTTP {call.Status}");
        if (call.Success) Answered(Json.Read<AiChatResponse>(call.Text));
        else
        {
            Log.Warning($"[LudoWyvorn AI Support] Request failed. code={call.Status} error={call.Error}");
            Show(Unreached(call.Status), $"Support request failed: {call.Status}", showCreateTicketButtonOnOpen);
        }
    }

    void Answered(AiChatResponse? reply)
    {
        var offers = showCreateTicketButtonOnOpen;
        if (reply is null)
            Show("Support returned an invalid response. Please try again.", "Invalid server response.", offers);
        else if (!reply.success)
            Show(reply.message.Or("Support request failed."), reply.code.Or("Request failed."), offers);
        else
        {
            var answer = TicketWording.Answer(reply.answer)
                .Or("Support checked your request. Please create a ticket if you want the team to review it.");
            if (reply is { ticket_created: true, ticket: { } ticket })
                Show(answer, "Ticket created: " + ticket.ticket_ref, offersTicket: false);
            else
                Show(answer, reply.category.IsBlank() ? "AI reply received." : "AI reply received | " + reply.category,
                    offers || reply.suggest_ticket);
        }
    }

    void Show(string answer, string status, bool offersTicket, bool busy = false)
    {
        isBusy = busy;
        if (answerText is { } text) (text.Text, text.Markup) = (answer, false);
        statusText?.Text = status;
        sendButton?.Interactable = !busy;
        createTicketButton?.Interactable = !busy;
        createTicketButton?.Node.Active = offersTicket;
    }

    sealed record AiChatResponse(bool success, string? message, string? category, string? answer, bool suggest_ticket,
        bool ticket_created, AiTicketResponse? ticket, string? code);

    sealed record AiTicketResponse(string? ticket_ref);
}
