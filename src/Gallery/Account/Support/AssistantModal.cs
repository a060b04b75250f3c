/*
 * Builds a lobby with a floating support key and three help keys, and a modal with one tab for
 * asking and one for tickets. Build makes the root, the dimmer and the keys; Card fills the modal
 * and creates the LudoWyvornSupportTicketTabs, whose ticket fields Tickets then sets. The help
 * keys are made last because each is given the finished root and its panel component.
 */
using static LudoMivel.Gallery.OlderLobby;
using static LudoMivel.Gallery.OlderSupportParts;

namespace LudoMivel.Gallery;

/// <summary>The assistant of one question, with its tabs, its badge and its help buttons.</summary>
static class AssistantModal
{
    public static void Build()
    {
        // Both names belong to buttons made further down, in Tickets and in Card, so a rename has
        // to be made in both places.
        var (frame, lobby) = OlderLobby.Build("BackToListButton", "AiSupportCloseButton");
        var floating = Key(lobby, "AiSupportFloatingButton", "Support").Carrying<LudoWyvornSupportUnreadBadge>();
        // The corner of 18 is half the height of 36, which gives the badge round ends. Its count
        // starts empty.
        floating.Hung("UnreadBadge", Anchor.Right, new(-16, 0), new(48, 36)).Tint(Color.Hex("#C8404F"), corner: 18)
            .Node.Filled("Count").Write("", 20, Font.Bold, Color.White);
        StartWith(floating);

        var root = frame.Filled("AISupportPanelRoot").Carrying<LudoWyvornSupportBrandText>();
        // The component sits on the root; the visible card is the separate child called
        // AiSupportPanel.
        var panel = root.Add<LudoWyvornAiSupportPanel>();
        var dimmer = root.Filled("Dimmer", top: -40).Tint(Color.Black.WithAlpha(0.6f)).Node.Tappable();
        Card(root.Filled("AiSupportPanel", 20, 90, 20, 90).Column(12).Padded(24));
        frame.Add<LudoWyvornAiSupportAccessController>(access => access.dimmerButton = dimmer);

        // GetValues sorts by value and the range takes indexes 1, 2 and 3, so the first type gets
        // no key. Renumbering the enum changes which keys appear, and with fewer than four values
        // the range throws. A type named Match gives MatchHelpButton.
        foreach (var type in Enum.GetValues<SupportContextType>()[1..4])
            Key(lobby, $"{type}HelpButton", "Help").Add<LudoWyvornAiSupportContextButton>(help =>
            {
                (help.contextType, help.initialMessage) = (type, "");
                help.relatedMatchId = type == SupportContextType.Match ? 42 : 0;
                help.SetSupportReferences(root, panel);
            });
    }

    static void Card(Node card)
    {
        card.Tint(Color.Hex("#140D2E"), corner: 22, takesHits: true);
        card.Prose("TitleText", "", 34, Font.Bold, Color.White);
        Line(card, "SubtitleText", size: 20);
        card.Hung("AiSupportCloseButton", Anchor.TopRight, new(-16), new(56)).Loose().Button(SurfaceLook.Navy, "×");
        // Goes on the card's parent, next to the assistant component, so the card must already
        // hang below a node.
        var tabs = card.Parent!.Add<LudoWyvornSupportTicketTabs>();
        var strip = Strip(card, "Tabs", 64);
        tabs.askAiTabButton = Tile(strip.Item("AskTab").Share(1), "Ask AI").Tappable();
        tabs.myTicketsTabButton = Tile(strip.Item("TicketsTab").Share(1), "My Tickets").Tappable();

        var ask = card.Item("Ask").Share(height: 1).Column(12);
        Line(OlderLobby.Card(ask.Item("AnswerCard").Share(height: 1)), "AnswerText", size: 24);
        Line(ask, "StatusText", size: 19);
        Input(ask.Item("MessageInput").FixedHeight(72), "Tell us what happened");
        Action(ask, "SendButton", "Send", SurfaceLook.GoldButton);
        Key(ask, "CreateTicketButton", "Create a ticket");
        // The whole Ask column is handed over as one object, so a part added inside it belongs to
        // that tab, while the title, the tabs and the closing hint stay outside.
        tabs.askObjectsToShowWhenAsk = [ask];

        // The inner assignment stores the new page as ticketsContentRoot and passes the same node
        // on to be filled.
        Tickets(tabs, tabs.ticketsContentRoot = card.Item("Tickets").Share(height: 1).Column(12));
        Line(card, "CloseHintText", size: 17).Align = TextAlign.Center;
    }

    static void Tickets(LudoWyvornSupportTicketTabs tabs, Node page)
    {
        tabs.ticketsStatusText = Line(page, "TicketsStatus", size: 19);
        tabs.ticketListContent = Scroll(page, "List");
        tabs.refreshTicketsButton = Key(page, "RefreshButton", "Refresh").Get<Button>();

        // Lies inside the tickets page and starts 34 down, which leaves a strip at the top for the
        // status line. The tint on the next line has the card's own colour and takes hits, so the
        // list behind is neither seen nor tapped.
        var detail = tabs.ticketDetailRoot = page.Filled("Detail", top: 34).Loose().Column(12);
        detail.Tint(Color.Hex("#140D2E"), takesHits: true);
        tabs.ticketDetailTitleText = Line(detail, "DetailTitle", size: 24);
        tabs.ticketMessagesText = Line(Scroll(detail, "Messages"), "MessagesText");
        tabs.replyInput = Input(detail.Item("ReplyInput").FixedHeight(72), "Write a reply");
        // Back and Reply each take a share of 1, so they split this strip evenly.
        var actions = Strip(detail, "Actions", 72);
        tabs.backToListButton = Key(actions, "BackToListButton", "Back").Share(1).Get<Button>();
        tabs.replyButton = Action(actions, "ReplyButton", "Reply", SurfaceLook.GoldButton).Share(1).Get<Button>();
    }
}
