/*
 * Runs a scripted support chat: a message or a chosen category is matched against keyword rules,
 * and Exchange adds the question and its reply as two bubbles. Prepare runs before each reset and
 * exchange; it finds missing references, wires the buttons and readies the scroll window. Bubbles
 * draws the chat from this component's public fields, while Overlay has the ticket form and list.
 * The category, the match id and a pending first message are kept between calls, and the next
 * reset spends the pending message.
 */
using static LudoMivel.Game.Legacy.ScriptedReplies;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// A MivelBot that answers by keywords, with tickets that stay on the device.
/// <see cref="LudoMivelAAASupportPanelController"/> replaced it; shown in "Legacy.Support.Scripted".
/// </summary>
public sealed class LudoMivelAISupportPanelController : Component
{
    /// <summary>
    /// Tickets are filed under this key, so a changed key would no longer lead to those already on
    /// a device.
    /// </summary>
    public const string TicketsPrefsKey = "LudoMivel.LocalSupportTickets.v1";

    // Whatever a scene leaves empty is found by its name, or built.
    [MayBeEmpty] public Button? backButton, closeButton, sendButton, openTicketButton, viewTicketButton;
    [MayBeEmpty] public Button? paymentIssuesButton, matchProblemButton, accountHelpButton, refundRequestButton;
    [MayBeEmpty] public Box? chatContent, answerBoxViewport, ticketOverlayContent;
    [MayBeEmpty] public Node? answerBoxTemplate, ticketOverlayRoot;
    [MayBeEmpty] public InputField? messageInput, ticketSubjectInput, ticketMessageInput, ticketMatchIdInput;
    [MayBeEmpty] public ScrollView? chatScrollRect;
    [MayBeEmpty] public Label? ticketOverlayTitle;
    public float answerBoxHeight = 500, answerBoxWidth = 900, answerBoxElasticity = 0.18f;
    public float answerBoxContentTopPadding = 24, answerBoxContentSidePadding = 24, chatBubbleSpacing = 38;
    public bool answerBoxUseElasticScroll = true, closePanelInsteadOfBack = true, rebuildChatOnOpen = true;

    /// <summary>
    /// The match id is kept as text, empty for none, and is handed to the ticket form along with
    /// the category.
    /// </summary>
    string selectedTicketCategory = General, relatedMatchId = "", pendingInitialMessage = "";
    (Button? Button, Action Tapped)[] wired = [];

    /// <summary>
    /// Made on first use, since a field initialiser could not pass this.
    /// </summary>
    ScriptedBubbles Bubbles => field ??= new(this);

    ScriptedTicketOverlay Overlay => field ??= new(this);

    public void OpenPanel()
    {
        // Being enabled resets the chat too, and would use the message up.
        var message = pendingInitialMessage;
        Node.ShowOnTop();
        pendingInitialMessage = message;
        ResetPanelForOpen();
    }

    public void ClosePanel()
    {
        Overlay.Hide();
        Node.Active = false;
    }

    public void ResetPanelForOpen()
    {
        Prepare();
        Bubbles.Clear();
        Bubbles.Add(Greeting);
        // An empty message adds nothing, so the chat then holds the greeting alone. It is emptied
        // afterwards, or the next reset would ask it again.
        Answer(pendingInitialMessage, isTyped: false);
        pendingInitialMessage = "";
    }

    /// <summary>
    /// 7 becomes "7", while 0 and negative numbers clear the match.
    /// </summary>
    public void SetRelatedMatchId(int matchId) => relatedMatchId = matchId >= 1 ? $"{matchId}" : "";

    public void SetInitialMessage(string? message) => pendingInitialMessage = message.Or("");

    public void ClearRelatedContext() => relatedMatchId = pendingInitialMessage = "";

    public void SetCategory(string? category)
    {
        selectedTicketCategory = category = category.Or(General);
        var topic = Chosen.Matching(category);
        Exchange(topic?.Question ?? $"I need help with {category}.", topic?.ChosenReply ?? $"Thanks. I selected "
            + $"{category} as your support category. Tell me more, or tap Open Ticket to send it to support.");
    }

    public void SetSupportTopic(string? topic) => SetCategory(topic);

    public void ViewTicketsPanel() => Overlay.ShowList();

    public void OpenTicketPanel() => Overlay.Hide();

    public void SubmitTicket()
    {
        // An empty subject falls back to the category and an empty message to a stock line. The
        // match id is read from its input, not from relatedMatchId.
        TicketRecord ticket = new()
        {
            id = DeviceTickets.NewId("yyMMddHHmmss"),
            category = selectedTicketCategory,
            subject = ticketSubjectInput.Typed.Or(selectedTicketCategory),
            message = ticketMessageInput.Typed.Or("No extra details provided."),
            matchId = ticketMatchIdInput.Typed,
            status = "Open",
            createdAt = DeviceTickets.Now("yyyy-MM-dd HH:mm"),
        };
        // Filed before the list is shown, so that the list can include it.
        DeviceTickets.File(TicketsPrefsKey, ticket);
        Bubbles.Add($"Ticket {ticket.id} has been created. {DeviceTickets.Saved}");
        Overlay.ShowList();
    }

    public float GetAnswerBoxHeight() => answerBoxHeight;

    public void SetAnswerBoxHeight(float height)
    {
        // Kept from 260 to 900, so 1200 becomes 900. Prepare resizes the window and leaves the
        // bubbles in place.
        answerBoxHeight = Math.Clamp(height, 260, 900);
        Prepare();
    }

    public void SetChatBubbleSpacing(float spacing)
    {
        // Spacing counts only while a bubble is being placed, so the chat starts over, and what
        // was said in it is dropped.
        chatBubbleSpacing = Math.Clamp(spacing, 8, 90);
        ResetPanelForOpen();
    }

    public void SetAnswerBoxElasticScroll(bool elastic)
    {
        // Prepare sets the scrolling anew, and the conversation stays.
        answerBoxUseElasticScroll = elastic;
        Prepare();
    }

    public void EditorAutoHookAndPreview()
    {
        (answerBoxHeight, pendingInitialMessage) = (500, "");
        ResetPanelForOpen();
    }

    /// <summary>The chat's own card for it is switched off; only the gallery leads here.</summary>
    internal void ShowTicketForm(string details) => Overlay.ShowForm(selectedTicketCategory, details, relatedMatchId);

    protected override void OnWake() => Prepare();

    protected override void OnEnable()
    {
        // Without the rebuild, the old bubbles and a pending message survive closing and opening.
        if (rebuildChatOnOpen) ResetPanelForOpen();
        else Prepare();
    }

    protected override void OnDestroy()
    {
        // Takes off the very delegates kept in wired; a lambda written again here would be a
        // different one, and would remove nothing.
        foreach (var (button, tapped) in wired) button?.Clicked.Remove(tapped);
    }

    void Prepare()
    {
        // Finding comes before wiring, which happens once, so the buttons must exist by the first
        // call. The window is set up on each call, which is how changed sizes take hold.
        Resolve();
        if (wired is []) Wire();
        Bubbles.SetUp();
    }

    void Resolve()
    {
        foreach (var text in Node.EachBelow<Label>(inactive: true)) text.Text = Clean(text.Text);
        // Both sections have a "PaymentCardBorder", the payment topic in one and the ticket opener
        // in the other, so each is searched on its own.
        var (quick, ticket) = (Node.Called("QuickAction"), Node.Called("Ticket"));
        backButton ??= Node.Called<Button>("BackButton");
        closeButton ??= Node.Called<Button>("CloseButton");
        sendButton ??= Node.Called<Button>("SendButton");
        paymentIssuesButton ??= quick?.Called<Button>("PaymentCardBorder");
        matchProblemButton ??= quick?.Called<Button>("MatchProblemCardBorder");
        accountHelpButton ??= quick?.Called<Button>("AccountHelpCardBorde");
        refundRequestButton ??= quick?.Called<Button>("RefundRequestCardBorder");
        openTicketButton ??= ticket?.Called<Button>("PaymentCardBorder");
        viewTicketButton ??= ticket?.Called<Button>("ViewTicketCardBorder");
        chatContent ??= Node.Called("AnswerBoxScrollContent")?.Box;
        answerBoxTemplate ??= Node.Called("AnswerBox");
        // Where the scene names no viewport, the answer box itself becomes the window.
        answerBoxViewport ??= answerBoxTemplate?.Box;
        messageInput ??= Node.Called("MessageInputfield")?.GetBelow<InputField>(inactive: true);
        // Needs chatContent from above, as the search climbs from there.
        chatScrollRect ??= chatContent?.Node.GetAbove<ScrollView>(inactive: true);
    }

    void Wire()
    {
        wired =
        [
            (backButton, GoBack), (closeButton, ClosePanel), (sendButton, Send), (viewTicketButton, ViewTicketsPanel),
            (paymentIssuesButton, () => SetCategory(Payment.Category)),
            (matchProblemButton, () => SetCategory(Match.Category)),
            (accountHelpButton, () => SetCategory(Account.Category)),
            (refundRequestButton, () => SetCategory(Refund.Category)),
        ];
        foreach (var (button, tapped) in wired) button?.Clicked.Add(tapped);
        // Left out of the list above: it loses its listeners and can't be tapped.
        openTicketButton.SwitchOff();
    }

    void GoBack()
    {
        // Back puts the overlay away first, and closes the panel only when none is shown and the
        // setting allows it.
        if (Overlay.IsShown) Overlay.Hide();
        else if (closePanelInsteadOfBack) ClosePanel();
    }

    void Send()
    {
        // A missing input reads as empty text and ends here, so messageInput can't be null below.
        if (messageInput.Typed is not { Length: > 0 } message) return;
        messageInput!.Text = "";
        Answer(message, isTyped: true);
    }

    void Answer(string message, bool isTyped)
    {
        if (message == "") return;
        // A match also moves the category for the next ticket; without one the category stays, and
        // the reply is Otherwise.
        var topic = Typed.Matching(message);
        selectedTicketCategory = topic?.Category ?? selectedTicketCategory;
        Exchange(message, topic?.TypedReply ?? Otherwise, isTyped);
    }

    void Exchange(string question, string reply, bool isTyped = false)
    {
        // The question goes in before the reply, since bubbles stack in the order they are added.
        Prepare();
        Bubbles.Add(question, isPlayer: true, isTyped);
        Bubbles.Add(reply);
    }

    /// <summary>A ticket as it is stored.</summary>
    public sealed class TicketRecord
    {
        /// <summary>
        /// Each is text, the match id too, and starts empty rather than null.
        /// </summary>
        public string id = "", category = "", subject = "", message = "", matchId = "", status = "", createdAt = "";
    }
}
