/*
 * Builds the support panel: the help home and the chat, which share the overview page, and around
 * them the ticket pages from TicketPages. One SupportPrototypeLayout is created first and given to
 * the centre controller; the builders then fill it with the nodes that change later. Taps and
 * searches on the help home call the controller directly. Bubble makes the message templates for
 * the chat and for the ticket conversation alike.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The objects of the support panel: the help home and the chat. See <see cref="TicketPages"/>.</summary>
public static class SupportCentre
{
    const string Prefix = "SupportCenterV3";

    public static void Build(Node panel)
    {
        var layout = new SupportPrototypeLayout();
        panel.Carrying<LudoMivelAAASupportPanelController>();
        // The layout is attached before any page is built, because TicketPages.Form reads it back
        // through centre.prototype.
        var centre = panel.Add<LudoMivelAAASupportCenterV3Controller>(centre => centre.prototype = layout);
        var page = panel.Filled(Prefix + "Root").DesignPage();
        var overview = page.Filled(SupportPages.Overview);
        layout.homeRoot = overview.Filled("HelpHome");
        // homeRoot has to be set first, as the body is made inside it. The footer belongs to
        // homeRoot too, so it comes and goes with the help home.
        Home(centre, layout, layout.homeRoot.PageBody(Prefix + "OuterScroll", bottom: DesignWords.FooterHeight));
        layout.homeRoot.PageFooter("SupportFooter");
        Chat(layout.botRoot = overview.Filled("SupportChatPanel"));
        // The three ticket pages lie over the overview and start hidden; the overview itself does
        // not.
        TicketPages.Form(centre, page.Filled(SupportPages.Form).Hidden().Whooshing());
        TicketPages.List(page.Filled(SupportPages.List).Hidden().Whooshing());
        TicketPages.Detail(page.Filled(SupportPages.Detail).Hidden().Whooshing());
        (layout.heading, layout.subtitle) =
            (layout.header = page.Filled("Header")).PageHeader("SupportPanelBackButton");
        TicketPages.TopicPicker(centre, layout.topicPicker = page.Filled("TopicPicker"));
    }

    /// <summary>A hidden row to be copied: the player's stands to the right, in gold.</summary>
    public static Node Bubble(Node list, string name, bool isUser)
    {
        // The name and the hidden state belong to the outer row, but the method returns the inner
        // bubble, so callers can add lines to it. The 47 units of padding push the player's bubble
        // to the right and keep the other one off the right edge.
        var bubble = list.Item(name).Hidden().Column().Padded(isUser ? 47 : 0, 0, isUser ? 0 : 47)
            .Item("Bubble").Column(4).Padded(15, 13, 15, 12);
        // Gold is set for the player only, and the text colour follows: dark on gold, light on the
        // plain slab.
        bubble.Slab(14).Gold = isUser;
        bubble.Prose("Body", "", 15, Font.Regular, Color.Hex(isUser ? "#172333" : "#D9E5F1"));
        return bubble;
    }

    static void Home(LudoMivelAAASupportCenterV3Controller centre, SupportPrototypeLayout layout, Node body)
    {
        body.Item("Hero").HeroSlab("WE ARE HERE FOR YOU", "How can we help?",
            "Ask MivelBot at any time, or write to our team.", "Brand/mivelWelcome");
        body.Item("SupportAssistantButton").LinkRow(Kind.Support, "Ask MivelBot", "Instant answers about your account")
            .Calling(centre.OpenPrototypeBot);
        body.Item("SupportOpenTicketAction").LinkRow(Kind.Mail, "Open a ticket", "Our team looks into it");
        // The badge is made as "SupportCenterV3TicketBadge", and the node that CountBadge hands
        // back is then renamed, so the count is found under the second name.
        body.Item("SupportViewTicketsAction").LinkRow(Kind.Book, "My tickets", "Your requests and replies")
            .Node.CountBadge(Prefix + "TicketBadge").Node.Name = Prefix + "OpenTicketCountText";

        var latest = body.Item(Prefix + "LatestViewButton").SlabColumn(4);
        latest.Tappable();
        var head = latest.Item("LatestHead").High(16);
        head.Filled("Caption").Write("LATEST TICKET", 11, Font.Bold, Muted, TextAlign.Left);
        head.Filled(Prefix + "LatestStatusText").Write("", 11, Font.Bold, Gold, TextAlign.Right);
        latest.Prose(Prefix + "LatestTicketTitle", "", 15, Font.SemiBold, White);
        latest.Prose(Prefix + "LatestTicketBody", "", 13, Font.Regular, Muted);

        body.Prose("FaqHeading", "Common questions", 15, Font.Bold, Gold);
        // The search runs on each change of the field, with no button to press.
        body.Item("SupportSearch").High(46).SearchInput("Search for an answer")
            .Changed.Add(centre.SearchPrototypeArticles);
        var articles = body.Item("Articles").SlabColumn(0).Padded(18, 4, 18, 4);
        foreach (var (question, answer) in FrequentQuestions.All)
        {
            var row = articles.Item("Article").Column();
            // The right padding of 30 keeps long questions clear of the plus sign, which is 22
            // wide and stands outside the column's flow.
            var button = row.Item("QuestionButton").Column().Padded(0, 15, 30, 15).Tappable().Node;
            button.Prose("Question", question, 15, Font.SemiBold, White);
            button.Hung("Indicator", Anchor.Right, default, new(22)).Loose().Write("+", 22, Font.Bold, Gold);
            // The answer starts hidden beneath its question. The row holding both is stored, in
            // the order of FrequentQuestions.All.
            row.Item("Answer").Hidden().Column().Padded(bottom: 12).Prose("Body", answer, 14, Font.Regular, Muted);
            layout.articleRows.Add(row);
        }
        // Sits in the same card after the last article, so the message appears where the articles
        // would be.
        layout.searchEmpty = articles.Item("SearchEmpty").Hidden().High(70)
            .Say("No answer matches your search.", 14, Font.Regular, Muted).Node;
        body.Item(Prefix + "ResponsiblePlayButton")
            .LinkRow(Kind.Shield, "Responsible Play", "Limits, breaks and self-exclusion");
    }

    static void Chat(Node root)
    {
        // Two columns of 191 and a gap of 8 make 390, the page's 430 less 20 on each side. The
        // height of 84 holds two rows of 38 and one gap, so a fifth chip would not fit.
        var chips = root.Topped("QuickChips", 84, down: 100, sides: 20).Grid(new(191, 38), new(8), columns: 2);
        foreach (var (name, message) in SupportChat.QuickChips) chips.Item(name).SlabButton(message, size: 13);
        // The top inset is the chips' 100 + 84 and 10 of air. The bottom inset is the ticket
        // button's 82 + 40 and 8 of air, so a change to either strip has to be carried over here.
        var messages =
            root.Filled("SupportChatMessagesScroll", bottom: 130, top: 194).Scrolling(12).Padded(20, 10, 20, 6);
        // Both templates stay hidden in the list, and the copies made from them become the
        // messages.
        Bubble(messages, "SupportChatMessage_UserTemplate", isUser: true);
        Bubble(messages, "SupportChatMessage_BotTemplate", isUser: false);
        root.Footed("SupportOpenTicketAction", 40, up: 82, sides: 20).SlabButton("Open Ticket", size: 14);
        var dock = root.Footed("SupportChatInputRow", 50, up: 22, sides: 20).Row(8);
        // The field takes its limit from the bridge's constant, so the two cannot drift apart.
        dock.Item("SupportChatInputField").Share(1).SlabInput("Type your question").Limit =
            LudoMivelMivelBotBridge.SupportInputLimit;
        dock.Item("SupportChatSendButton").Wide(86).SlabButton("Send", gold: true);
    }
}
