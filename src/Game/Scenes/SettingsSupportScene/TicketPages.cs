/*
 * Builds support's ticket pages: the form for a new ticket, the topic picker that serves it, the
 * list, and the detail page with its conversation and reply box. SupportCentre.Build calls each
 * method once with a node to fill. Form must run after the controller has its layout, because it
 * stores the topic caption there. Repeated content, such as list rows and message bubbles, is made
 * once as a hidden template to be copied.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.LudoMivelSupportTicketDetailSystemV4;
using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The objects of support's three pages on tickets: a new one, the list, and one with its replies.</summary>
public static class TicketPages
{
    public static void Form(LudoMivelAAASupportCenterV3Controller centre, Node page)
    {
        var layout = centre.prototype!;
        var card = page.PageBody(SupportPages.Form + "Scroll", bottom: 84).Item("FormCard").SlabColumn(7);
        var topic = Field("Topic", "SupportTopicButton", 46);
        topic.SlabButton("").Calling(centre.TogglePrototypeTopic);
        // The button was made with an empty caption, so its label is looked up and kept for the
        // chosen topic to be written into.
        layout.topicCaption = topic.GetBelow<Label>(inactive: true)!;
        layout.topicCaption.Align = TextAlign.Left;
        topic.Hung("Chevron", Anchor.Right, new(-14, 0), new(16)).Sign(Kind.Chevron);
        // The limits cap the typed text: 120 characters for the subject, 2000 for the message and
        // 80 for the reference.
        Field("Subject", "SupportOpenTicketSubjectInput", 46).SlabInput("In a few words").Limit = 120;
        Field("Message", "SupportOpenTicketMessageInput", 150).LinesInput("Tell us what happened").Limit = 2000;
        Field("Reference (optional)", "SupportOpenTicketReferenceInput", 46)
            .SlabInput("Match, deposit or withdrawal").Limit = 80;
        card.Item("Gap").High(4);
        card.Item(LudoMivelSupportScreenshotSelection.AttachButtonName).High(46).SlabButton("ADD SCREENSHOT", size: 14);
        page.Footed("SupportOpenTicketSubmitButton", 50, up: 22, sides: 20).SlabButton("Submit ticket", gold: true);

        // Adds a caption line and then an empty node of the given height, which the caller turns
        // into a button or an input. The calls above therefore set the order of the form.
        Node Field(string caption, string name, float height)
        {
            card.Item("Caption").High(24).Write(caption, 13, Font.SemiBold, Muted, TextAlign.BottomLeft);
            return card.Item(name).High(height);
        }
    }

    public static void TopicPicker(LudoMivelAAASupportCenterV3Controller centre, Node picker)
    {
        var sheet = picker.BottomSheet("TopicSheet", "Choose a topic", centre.ClosePrototypeTopic);
        // The key becomes the node's name and the caption is what the player reads, so a caption
        // can change without touching the key.
        foreach (var (key, caption) in SupportPrototypeLayout.Topics) sheet.Item(key).High(44).SlabButton(caption);
    }

    public static void List(Node page)
    {
        // The inset of 84 is the dock's 22 + 50 and 12 of air; the form uses the same number for
        // its submit button.
        var grid = page.PageBody(SupportPages.List + "Scroll", bottom: 84).Item("SupportTicketsListGrid").Column(10);
        // The empty state is an item of the same column as the rows, so it takes up room for as
        // long as it is shown.
        grid.Item("SupportTicketsEmptyState").High(185).Slab().Node
            .Filled("Body", 20, 20, 20, 20).Say("", 16, Font.SemiBold, Muted);
        // Hidden, with empty labels: each ticket's row is a copy with its status, title and second
        // line filled in.
        var row = grid.Item("SupportTicketRowTemplate").Hidden().SlabColumn(4);
        row.Tappable();
        row.Item("Status").Column().Prose("Label", "", 11, Font.Bold, Gold);
        var copy = row.Item("Copy").Column(4);
        copy.Prose("Title", "", 16, Font.SemiBold, White);
        copy.Prose("Sub", "", 13, Font.Regular, Muted);
        var dock = page.Footed("Dock", 50, up: 22, sides: 20).Row(8);
        dock.Item("SupportViewTicketsNewButton").Share(1).SlabButton("Open a ticket", gold: true);
        dock.Item("SupportCenterV3TicketsRefreshButton").Wide(50).IconSlab(Kind.Refresh);
    }

    public static void Detail(Node page)
    {
        var (title, subtitle) = page.PageHeader(Prefix + "BackButton", buttons: 1);
        (title.Text, subtitle.Text) = ("Ticket Details", "SUPPORT CASE");
        // Placed by hand in the room that buttons: 1 reserves. 366 + 44 = 410, which leaves the
        // usual margin of 20 on a page 430 wide.
        page.Placed(Prefix + "NewTicketButton", 366, DesignWords.HeaderKeyTop, 44, 44).SlabButton("+", size: 22);

        // The card is 430 - 2 × 20 = 390 wide, and the numbers below follow from that: the
        // right-hand labels end at 190 + 184 = 374, 16 short of the edge, just as the left-hand
        // ones begin at 16.
        var head = page.Topped("Case", 96, down: 100, sides: 20).Slab().Node;
        head.Placed(Prefix + "MetaText", 16, 12, 170, 18).Say("", 12, Font.Bold, Gold, TextAlign.Left);
        head.Placed(Prefix + "StatusValue", 190, 12, 184, 18).Say("", 12, Font.Bold, Gold, TextAlign.Right);
        head.Placed(Prefix + "SubjectValue", 16, 31, 358, 36).Say("", 17, Font.Bold, White, TextAlign.Left);
        head.Placed(Prefix + "Category", 16, 68, 170, 18).Say("", 12, Font.Regular, Muted, TextAlign.Left);
        head.Placed(Prefix + "CreatedText", 190, 68, 184, 18).Say("", 12, Font.Regular, Muted, TextAlign.Right);

        // The top inset is the case card's 100 + 96 and 8 of air. The bottom inset is the reply
        // heading's 166 + 18 and 10 of air.
        var list = page.Filled(Prefix + "ConversationScroll", bottom: 194, top: 204).Scrolling(12)
            .Padded(20, 10, 20, 6);
        list.Name = Prefix + "ConversationList";
        // The cast gives the collection expression a type, without which foreach cannot run over
        // it.
        foreach (var isUser in (bool[])[true, false])
        {
            var bubble = SupportCentre.Bubble(list, Prefix + (isUser ? "User" : "Support") + "BubbleTemplate", isUser);
            var ink = isUser ? Color.Hex("#5A4A1E") : Gold;
            // Bubble has already added the body, so the sender is moved to the front and the time
            // stays last: who, body, time.
            bubble.Prose("Who", "", 11, Font.Bold, ink).Node.MoveFirst();
            bubble.Prose("Time", "", 11, Font.Regular, isUser ? ink : Muted);
        }

        var labels = page.Footed("ReplyHead", 18, up: 166, sides: 22).Row(8);
        labels.Item(Prefix + "ReplyLabel").Write("", 12, Font.Bold, Gold);
        // Takes all the width left over, which pushes the counter to the right edge.
        labels.Item(Prefix + "ReplyOptional").Share(1).Write("", 12, Font.Regular, Muted, TextAlign.Left);
        labels.Item(Prefix + "ReplyCounter").Write("", 12, Font.Regular, Muted);
        // The strips are stacked from the bottom: the buttons end at 22 + 48 = 70, this field
        // reaches from 80 to 160, and the heading starts at 166.
        page.Footed(Prefix + "ReplyInput", 80, up: 80, sides: 20).LinesInput("");
        var actions = page.Footed("Actions", 48, up: 22, sides: 20).Row(10);
        actions.Item(Prefix + "CloseButton").Share(1).SlabButton("BACK");
        actions.Item(Prefix + "ReplyButton").Share(2).SlabButton("REPLY", gold: true);
    }
}
