/*
 * Holds the scene's references for a support panel and does two things with them, revealing the
 * panel and closing it. Both act on panelRoot, or on the component's own node where the scene
 * leaves that empty.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The parts of the support panel that chats without a backend, whichever controller it carries.</summary>
public abstract class OfflineChatPanel : Component
{
    [MayBeEmpty] public Node? panelRoot, chatContentRoot, faqRoot, ticketsRoot, openTicketOverlay, viewTicketsOverlay;
    [MayBeEmpty] public Node? botBubblePrefab, userBubblePrefab, faqItemPrefab, ticketItemPrefab;
    [MayBeEmpty] public FadeGroup? canvasGroup;
    [MayBeEmpty] public Button? backButton, closeButton, paymentButton, matchButton, accountButton, refundButton;
    [MayBeEmpty] public Button? sendButton, openTicketButton, viewTicketsButton, submitTicketButton;
    [MayBeEmpty] public Button? openTicketCloseButton, viewTicketsCloseButton;
    [MayBeEmpty] public InputField? chatInput, ticketSubjectInput, ticketMessageInput;
    [MayBeEmpty] public Label? ticketStatusText, noTicketsText;

    public virtual void ShowInstant() => OfflineSupport.Reveal(panelRoot ?? Node, canvasGroup ?? Get<FadeGroup>());

    public void Close() => (panelRoot ?? Node).Active = false;

    /// <summary>
    /// Each enabling replaces what the two buttons did, so closings never pile up, and listeners
    /// that the scene gave them are dropped.
    /// </summary>
    protected override void OnEnable()
    {
        backButton.Only(Close);
        closeButton.Only(Close);
    }
}
