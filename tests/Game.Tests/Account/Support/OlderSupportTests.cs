/*
 * Runs the older support panels, each look being another layout over the same controller, against
 * the operator's ticket service. Tests open, answer and close tickets directly in that service and
 * then check rows, counters and the detail page, or call the panel and its factory themselves.
 * Ticket numbers start at 1 in each test, so rows can be named by number. Text searches below the
 * panel's node, and Tap adds a pause for the page to settle.
 */
using LudoMivel.Game.Legacy;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class OlderSupportTests : IDisposable
{
    readonly WholeApp app = new();

    Tickets Tickets => app.Get<Tickets>();

    static LudoMivelAAASupportPanelController Panel => Find.First<LudoMivelAAASupportPanelController>()!;

    public void Dispose() => app.Dispose();

    [Theory, InlineData("Pages"), InlineData("Sheets"), InlineData("Centre")]
    public void A_question_becomes_a_ticket_and_Back_leaves_one_layer_at_a_time(string look)
    {
        Open(look);
        Hand.Tap("SupportQuickChip_DepositIssue");
        Hand.WaitFor("Tap Open Ticket below if you want our team to review this.");
        Tap("SupportOpenTicketAction");
        Hand.Tap("SupportTicketOption_Reward");
        // Choosing one topic marks that one alone as ON; the others keep their arrow.
        Assert.Equal([">", ">", "ON", ">", ">"], SupportPrototypeLayout.Topics.Select(it => Text(it.Key, "Value")));
        Hand.Fill("SupportOpenTicketSubjectInputField", "No bonus");
        Tap("Submit ticket");
        Assert.True(Tickets.WithId(1) is { Category: "reward", Subject: "No bonus" });

        Tap("SupportTicketRow_1");
        Hand.WaitFor("YOUR REPLY");
        // First Back goes from the ticket to the list, the next from the list to the chat.
        foreach (var sight in (string[])["SupportTicketRow_1", "SupportChatSendButton"])
        {
            Hand.Back();
            Hand.Wait(0.5);
            Assert.True(Hand.Sees(sight), sight);
        }
        // With the list gone, the panel must report that it has no layer left to close, so that
        // Back can be handled elsewhere.
        Assert.False(Hand.Sees("SupportTicketRow_1") || Panel.TryHandleBack());
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_dashboard_counts_all_rows_and_keeps_its_filter_over_a_refresh()
    {
        Open("Centre");
        // Makes tickets 1 to 4. With 2 answered and 3 closed, two are open, one waits and one is
        // resolved, and the waiting filter shows only row 2.
        foreach (var subject in "ABCD") Tickets.Open(app.Player, "general", $"{subject}", "Text", 0);
        Tickets.Answer(2, "Which?");
        Tickets.Close(3);
        Tap("SupportViewTicketsAction");
        Tap("SupportTicketsFilterWaitingV6");
        Assert.Equal(("2 1 1", "2"), Dashboard());

        // Ticket 4 moves from open to waiting, giving 1, 2 and 1. The filter still holds, so rows
        // 2 and 4 show as "24", while the badge counts all four.
        Tickets.Answer(4, "When?");
        Panel.RefreshTickets();
        Hand.Wait(0.5);
        Assert.Equal(("1 2 1", "24"), Dashboard());
        Assert.Equal("4", Text("SupportCenterV3TicketBadge", "Label"));
    }

    [Fact]
    public void The_factory_makes_what_is_missing_once_and_leaves_the_live_screen_alone()
    {
        Open("Pages");
        var grid = Panel.Node.FindBelow("SupportTicketsListGrid")!;
        // Hidden nodes are counted too, since a duplicate could be made inactive and go unseen.
        var count = Panel.Node.SelfAndBelow(inactive: true).Count();
        Panel.RefreshRuntimeInteractions();
        Assert.Equal(count, Panel.Node.SelfAndBelow(inactive: true).Count());

        var broken = grid.Child("SupportTicketRowTemplate")!;
        // Renaming the icon leaves the template incomplete. The factory must make another and set
        // the broken one aside under a legacy name.
        broken.Child("TicketIcon")!.Name = "Other";
        Assert.NotEqual(broken, LudoMivelAAASupportPanelUiFactory.EnsureTicketRowTemplate(grid));
        Assert.Equal("SupportTicketRowLegacy", broken.Name);

        // A panel with the live screen's name; polishing must not add a layout hint to its
        // templates.
        var live = new Node("SupportPanel").Hidden();
        SupportCentre.Build(live);
        LudoMivelAAASupportPanelUiFactory.PolishSupportRuntimeUi(live);
        Assert.Null(live.FindBelow("SupportChatMessage_UserTemplate")!.Get<LayoutHint>());
    }

    [Fact]
    public void The_assistant_unfolds_and_rows_and_case_take_their_status()
    {
        Open("Case");
        var card = Find.Active("SupportCenterV3MivelBotCard")!.Box;
        // The card is 150 high when folded and 820 when unfolded, and the send button is in sight
        // only in the second state.
        Assert.True(card.Height == 150 && !Hand.Sees("SupportChatSendButton"));
        Tap("SupportCenterV3MivelBotHeader");
        Assert.True(card.Height == 820 && Hand.Sees("SupportChatSendButton"));

        foreach (var subject in "AB") Tickets.Open(app.Player, "gift-card_issue", $"{subject}", "Text", 0);
        Tickets.Close(2);
        Tap("SupportViewTicketsAction");
        Assert.Equal(["\uF017", "\uF058"], [Text("SupportTicketRow_1", "Icon"), Text("SupportTicketRow_2", "Icon")]);
        // With two tickets listed the card must be 292 high, so its height follows its rows.
        Assert.Equal(10 + 114 + 12 + 114 + 10 + 32, Find.Active("Card")!.Box.Height);

        var row = Find.Active("SupportTicketRow_2")!;
        Assert.Equal(Color.Hex("#35C76F"), row.Child("Status")!.Get<Outline>()!.Color);

        // Drops the row's own click handlers, so that only the relay, set to ticket 2, can open
        // the detail page.
        row.Get<Button>()!.Clicked = new();
        row.Get<LudoMivelSupportTicketRowOpenDetailRelay>()!.Configure(null, 2);
        Tap("SupportTicketRow_2");
        string[] names = ["CaseTicketId", "MetaCategory", "MetaCreated", "CaseStatusText"];
        // Hyphen and underscore both become blanks: "gift-card_issue" is shown as GIFT CARD ISSUE.
        Assert.Equal(["#LM-1002", "GIFT CARD ISSUE", "01 Mar • 12:00 PM", "RESOLVED"],
            names.Select(name => Text("CaseV6", $"SupportTicketDetail{name}V6")));
        Assert.True(Hand.Sees("SupportTicketDetailReadOnlyBannerV6") && !Hand.Sees("SupportTicketDetailReplyInput"));
    }

    [Fact]
    public void The_cloned_page_sends_a_reply_and_locks_once_the_ticket_is_resolved()
    {
        const string Older = "SupportTicketDetailV21";
        Open("Cloned");
        Tickets.Open(app.Player, "game", "Frozen", "Text", 0);
        Tap("SupportViewTicketsAction");
        Tap("SupportTicketRow_1");
        Hand.Fill(Older + "ReplyInput", "Match 7");
        Tap(Older + "ReplyButton");
        // Message 1 is the text the ticket was opened with, so the reply is number 2.
        Assert.Equal(["YOU", "Match 7"], [Text(Older + "Message_2", "Who"), Text(Older + "Message_2", "Body")]);

        // Closed at the operator while its page is open; going back and opening the row again
        // brings the new status in.
        Tickets.Close(1);
        Hand.Back();
        Hand.Wait(0.5);
        Tap("SupportTicketRow_1");
        Assert.Equal("RESOLVED", Text(Older + "ReplyButton", "Label"));
        Assert.False(Find.Active(Older + "ReplyInput")!.Get<InputField>()!.Interactable);
        Assert.Empty(app.Errors);
    }

    static string Text(string part, string name) => Panel.Node.FindBelow(part)!.FindBelow(name)!.Get<Label>()!.Text;

    /// <summary>
    /// Gives the three counters as shown and the ids of the visible rows run together; it looks at
    /// ids 1 to 4 only.
    /// </summary>
    static (string Counts, string Shown) Dashboard() => (
        string.Join(' ', "Open Waiting Resolved".Split().Select(it => Text(it, $"SupportTicketsSummary{it}ValueV6"))),
        string.Concat(Enumerable.Range(1, 4).Where(id => Hand.Sees($"SupportTicketRow_{id}"))));

    static void Tap(string what)
    {
        Hand.Tap(what);
        Hand.Wait(0.5);
    }

    void Open(string look)
    {
        app.SignIn("Amie");
        App.Scenes.Register(SupportGallery.Entries);
        app.Open("Legacy.Support." + look);
        Hand.Wait(0.3);
    }
}
