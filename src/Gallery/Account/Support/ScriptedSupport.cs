/*
 * Builds one scene in which a scripted chat page lies over a lobby of buttons, each of which
 * reaches the chat by a different component or call. Build makes the frame and lobby, then the
 * chat controller and its page through Panel, and last the buttons, since some of them need the
 * controller or the access component. Panel creates the named nodes of the page and ties the
 * category and topic buttons to the same controller.
 */
using static LudoMivel.Gallery.OlderLobby;
using static LudoMivel.Gallery.OlderSupportParts;

namespace LudoMivel.Gallery;

/// <summary>The scripted chat, with every way into it.</summary>
static class ScriptedSupport
{
    /// <summary>
    /// The names identify the tiles as nodes and the captions are what the player reads; the
    /// spelling of a name is part of the lookup key.
    /// </summary>
    static readonly (string Name, string Caption)[] QuickActions =
    [
        ("PaymentCardBorder", "Payment Issues"), ("MatchProblemCardBorder", "Match Problem"),
        ("AccountHelpCardBorde", "Account Help"), ("RefundRequestCardBorder", "Refund Request"),
    ];

    public static void Build()
    {
        // Back tries the names in this order, so a ticket overlay that is shown is left before the
        // chat page.
        var (frame, lobby) = OlderLobby.Build("TicketOverlayCloseButton", "BackButton");
        var root = frame.Filled("AISupportPanelRoot");
        // The width equals that of the AnswerBox placed in Panel, so the two 610s change together.
        var chat = root.Add<LudoMivelAISupportPanelController>(it => it.answerBoxWidth = 610);
        Panel(Cover(root, "Page", "MivelBot", "BackButton"), chat);

        var access = frame.Add<LudoMivelAISupportAccessController>();
        StartWith(Key(lobby, "AiSupportFloatingButton", "Support"));
        Key(lobby, "BoundButton", "Help").Add<LudoMivelAISupportPanelHomeBinder>();
        Key(lobby, "OpenerButton", "Ask MivelBot").Add<LudoMivelSupportButtonOpener>(opener => opener.panel = chat);
        Key(lobby, "MatchButton", "Help with match 42").Get<Button>()!.Calling(() => access.OpenSupportForMatch(42));
        Key(lobby, "FormButton", "The form that is switched off").Get<Button>()!.Calling(() =>
        {
            access.OpenSupportForMatch(42);
            chat.ShowTicketForm("");
        });
    }

    static void Panel(Node page, LudoMivelAISupportPanelController chat)
    {
        // The child is there because Build leaves the page by "BackButton", for which Page names
        // the head plainly "Head".
        page.Child("Head")!.Hung("CloseButton", Anchor.Right, default, new(68)).Button(SurfaceLook.Navy, "×");
        var quick = Strip(page, "QuickAction", 84);
        foreach (var (name, caption) in QuickActions) Tile(quick.Item(name).Share(1), caption).Tappable();
        page.Item("Window").FixedHeight(500).Placed("AnswerBox", 0, 0, 610, 500)
            .Tint(Color.Black.WithAlpha(0.3f), takesHits: true).Node.Item("AnswerBoxScrollContent");
        var typing = Strip(page, "Typing", 72);
        Input(typing.Item("MessageInputfield").Share(1), "Type your question");
        Action(typing, "SendButton", "Send", SurfaceLook.GoldButton).Wide(130);
        var ticket = Strip(page, "Ticket", 72);
        // This name also stands in QuickActions, so only the parent strip tells the two tiles
        // apart.
        Tile(ticket.Item("PaymentCardBorder").Share(1), "Open Ticket").Tappable();
        Tile(ticket.Item("ViewTicketCardBorder").Share(1), "View Ticket").Tappable();

        var choices = Strip(page, "Choices", 60);
        Tile(choices.Item("CategoryButton").Share(1), "Rewards").Tappable().Node
            .Add<LudoMivelSupportCategoryButton>(it => (it.panel, it.category) = (chat, "Rewards"));
        Tile(choices.Item("TopicButton").Share(1), "A disputed result").Tappable().Node
            .Add<LudoMivelSupportTopicButton>(it => (it.panel, it.topic) = (chat, "A disputed result"));
        // Question has to run first, since it creates the three texts that are filled by name
        // here. The answer's root is the parent of its text, so the whole answer block is handed
        // over and not just the label. Index 3 is the fourth question, so the list needs at least
        // four.
        Question(page.Item("Question")).Add<LudoMivelFaqToggle>(it =>
        {
            var (question, answer) = FrequentQuestions.All[3];
            it.questionText = page.SetText("QuestionText", question);
            it.answerRoot = page.SetText("AnswerText", answer)!.Node.Parent;
            it.chevronText = page.SetText("ArrowText", "");
        });
    }
}
