namespace LudoMivel.Game;

/// <summary>The conversation with MivelBot, as copies of the two bubbles that the page holds ready.</summary>
public sealed class SupportChat(Node panel, LudoMivelAAASupportPanelBackendBinder backend)
{
    public static readonly (string Name, string Message)[] QuickChips =
    [
        ("SupportQuickChip_DepositIssue", "Deposit issue"), ("SupportQuickChip_WithdrawalIssue", "Withdrawal issue"),
        ("SupportQuickChip_MatchProblem", "Match problem"),
        ("SupportQuickChip_RewardNotReceived", "Reward not received"),
    ];

    // A reply to an earlier conversation has no place in this one.
    int conversation;

    public InputField? Input => panel.InputNamed("SupportChatInputField");

    Node? Content => panel.FindBelow("SupportChatMessagesScroll")?.Get<ScrollView>()?.Content?.Node;

    public void ResetChatContent()
    {
        conversation++;
        Content?.DropRows("SupportChatMessage_User_");
        Content?.DropRows("SupportChatMessage_Bot_");
        AppendChatMessage(BuildWelcomeMessage());
    }

    /// <summary>A chip is sent in English, whatever language the player read it in.</summary>
    public string AsShown(string message) => QuickChips.Where(chip => chip.Message == message)
        .Select(chip => panel.MaybeBelow(chip.Name)?.GetBelow<Label>(inactive: true)?.Shown)
        .FirstOrDefault() ?? message;

    public void Send(string message, Action suggestsTicket)
    {
        if (message.IsBlank()) return;
        if (backend.IsAiBusy)
        {
            // The question stays in the box until it can be answered.
            HomeLobby.Tell("Support is still replying.");
            return;
        }
        var row = AppendChatMessage(message, isUser: true);
        // A chip's words are ours, and are translated.
        row?.FindBelow("Body")?.Get<Label>()?.Verbatim = !QuickChips.Any(chip => chip.Message == message);
        Input?.Text = "";
        var (typing, askedIn) = (AppendChatMessage("Checking your account securely..."), conversation);
        backend.SendAiChat(message, (isAnswer, text) =>
        {
            if (askedIn != conversation) return;
            typing?.Hidden().Destroy();
            AppendChatMessage(text);
            if (!isAnswer || !backend.SuggestTicket) return;
            AppendChatMessage("Tap Open Ticket below if you want our team to review this.");
            suggestsTicket();
        });
    }

    static string BuildWelcomeMessage() =>
        $"Hi {LudoMivelSession.PlayerName.Or("there")}, I'm MivelBot. What do you need help with today?";

    Node? AppendChatMessage(string message, bool isUser = false)
    {
        var side = isUser ? "SupportChatMessage_User" : "SupportChatMessage_Bot";
        if (Content is not { } content || content.Child(side + "Template") is not { } template) return null;
        var row = template.Clone(content);
        (row.Name, row.Active) = ($"{side}_{Guid.NewGuid():N}", true);
        row.SetText("Body", LudoMivelSupportTextSanitizerV2.Clean(message));
        content.ShowEnd();
        return row;
    }
}
