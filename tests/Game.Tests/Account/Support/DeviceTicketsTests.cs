/*
 * Checks the older support screens that keep their tickets in the device's settings instead of
 * sending them. Open restarts the app, registers the gallery's scenes and enters the one named by
 * the look, so a second Open within a test is the restart that stored tickets must outlast. The
 * tests act through taps, then compare the labels on screen with the raw text under each screen's
 * own settings key.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class DeviceTicketsTests : IDisposable
{
    readonly WholeApp app = new();

    /// <summary>
    /// Evaluated anew each time it is read, so it follows the chat as it grows or is cleared.
    /// </summary>
    static IEnumerable<string> Bubbles =>
        Find.Any("AnswerBoxScrollContent")!.AllBelow<Label>().Select(text => text.Text);

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Each row names a screen, its controls, and the key and shape of what it stores. In the
    /// shape, ? stands for one character and * for any run, so LM-260301-1200?? fits whatever two
    /// characters end the id. A null list means that the tickets show without a further tap.
    /// </summary>
    [Theory]
    [InlineData("Scripted", "TicketSubjectInput", "TicketMessageInput", "SubmitTicketButton", "ViewTicketCardBorder",
        "LudoMivel.LocalSupportTickets.v1", """{"tickets":[{"id":"LM-2603011200??","category":"Match Problem","""
        + "\"subject\":\"<b>Lost\",\"message\":\"It froze\",\"matchId\":\"42\",\"status\":\"Open\",*")]
    [InlineData("TicketPanel", "SubjectInput", "DetailsInput", "SubmitTicketButton", null,
        "LudoMivel.SupportTicket.0.id", "LM-260301-1200??")]
    [InlineData("Responsive", "SubjectInput", "MessageInput", "SubmitButton", "My Tickets",
        "LUDOMIVEL_AI_SUPPORT_TICKETS_V2", """{"tickets":[{"id":"LM-20260301-1200??","subject":"<b>Lost",*""")]
    [InlineData("Prototype", "SubjectInput", "MessageInput", "SubmitButton", "My Tickets",
        "LUDOMIVEL_SUPPORT_TICKETS_LOCAL_V2", """{"tickets":[{"id":"LM-20260301-1200??","category":"Payment",*""")]
    public void A_ticket_stays_on_the_device_and_outlasts_a_restart(
        string look, string subject, string message, string submit, string? list, string key, string stored)
    {
        Open(look);
        Hand.Back();
        Hand.Tap("FormButton");
        Hand.Fill(subject, "<b>Lost");
        Hand.Fill(message, "It froze");
        Hand.Tap(submit);
        Assert.Contains(Find.All<Label>(), label => label.Text.EndsWith("Saved on this device. Not sent to support."));

        // Restarts the app; from here on the ticket can only come from the settings.
        Open(look);
        if (list is not null) Hand.Tap(list);
        var text = App.Settings.GetText(key);
        Assert.True(System.IO.Enumeration.FileSystemName.MatchesSimpleExpression(stored, text), text);
        // Typed tags must show as typed. A label that reads markup therefore holds <<b></b>b>Lost,
        // where the empty pair breaks the tag apart; a plain label holds <b>Lost unchanged.
        Assert.Contains(Find.All<Label>(), label => label.Text.StartsWith(label.Markup ? "<<b></b>b>Lost" : "<b>Lost"));
        Assert.DoesNotContain(app.Transport.Requests, request => request.Url.Contains("support/"));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void A_store_that_cannot_be_read_is_put_aside()
    {
        Open("Scripted");
        // Broken after the screen has opened, so it is met when the list is read. The list must
        // show as empty, and the text must be kept under the key with .unreadable added.
        App.Settings.SetText(LudoMivelAISupportPanelController.TicketsPrefsKey, "{broken");
        Hand.Tap("ViewTicketCardBorder");
        Assert.True(Hand.Sees("NoTicketsCard"));
        Assert.Equal("{broken", App.Settings.GetText("LudoMivel.LocalSupportTickets.v1.unreadable"));
    }

    /// <summary>
    /// The order of the rules decides, not the order of the words: "A refund for my game" gets the
    /// refund answer, and "match PAYMENT" the one on deposits although match comes first. Case is
    /// ignored, and "Hello" meets no rule and gets the general answer.
    /// </summary>
    [Theory]
    [InlineData("Scripted", "MessageInputfield", "A refund for my game", "Refund requests are reviewed within")]
    [InlineData("Scripted", "MessageInputfield", "WALLET", "For payment issues")]
    [InlineData("Scripted", "MessageInputfield", "Hello", "Thanks. I can help")]
    [InlineData("Responsive", "ChatInput", "match PAYMENT", "For deposit issues")]
    [InlineData("Responsive", "ChatInput", "login", "For account help")]
    public void The_first_rule_with_a_word_of_the_question_answers(string look, string box, string asked, string reply)
    {
        Open(look);
        Hand.Fill(box, asked);
        Hand.Tap("SendButton");
        Assert.Contains(Find.All<Label>(), label => label.Text.StartsWith(reply));
    }

    [Theory]
    [InlineData("Scripted", "MessageInputfield", "MatchProblemCardBorder", "J'ai eu un problème pendant un match.")]
    [InlineData("Responsive", "ChatInput", "MatchChip", "Problème de match")]
    public void In_French_a_card_speaks_French_and_typed_words_stay(string look, string box, string card, string said)
    {
        Open(look);
        LudoMivelOnboardingPrefs.SetLanguage("fr");
        Hand.Fill(box, "Victory");
        Hand.Tap("SendButton");
        Hand.Tap(card);
        var bubbles = Find.All<Label>().Where(label => label.Node.Parent!.Name.EndsWith("Bubble"));
        // Compares what is shown, not the text behind it: the card's words must be in French while
        // the typed "Victory" stays. Other bubbles, such as replies, are allowed.
        Assert.Superset(new HashSet<string> { "Victory", said }, bubbles.Select(label => label.Shown).ToHashSet());
    }

    [Fact]
    public void Opening_for_a_match_shows_its_question_once_and_Back_leaves_one_layer_at_a_time()
    {
        Open("Scripted");
        Hand.Tap("ViewTicketCardBorder");
        Hand.Back();
        Assert.True(Hand.Sees("SendButton"));
        Hand.Back();
        Hand.Tap("MatchButton");
        // Greeting, question and answer, known by their first seven characters; a shorter text
        // would throw here.
        Assert.Equal(["Hi! I'm", "My matc", "For mat"], Bubbles.Select(text => text[..7]));

        Hand.Tap("CloseButton");
        Hand.Tap("BoundButton");
        Hand.Tap("CategoryButton");
        // Without the greeting and the last answer just one question may be left, so neither the
        // earlier chat nor a repeated question is there.
        Assert.Equal(["I need help with Rewards."], Bubbles.Skip(1).SkipLast(1));
    }

    [Fact]
    public void The_enforcer_takes_the_buttons_from_the_launcher_and_removes_the_old_form()
    {
        Open("Enforced");
        // Planted under the old form's name, so that Enforce has something to remove.
        var old = new Node("OpenTicketPanel");
        Hand.Tap("ViewTicketsButton");
        Find.First<LudoMivelSupportTicketRuntimeEnforcer>()!.Enforce();
        Hand.Tap("SampleTicket");
        Hand.Wait(1.5);
        // A destroyed node compares equal to null although the variable still refers to it. The
        // toast must be there after 1.5 seconds and gone after 2.1.
        Assert.True(old == null && Hand.Sees("TicketToastRoot"));
        Hand.Wait(0.6);
        Assert.False(Hand.Sees("TicketToastRoot"));
        Hand.Back();
        Assert.False(Find.Active("OpenTicketButton")!.Get<Button>()!.Interactable);
        Assert.False(Find.First<LudoMivelSupportTicketLauncher>()!.Enabled);
    }

    [Fact]
    public void The_prototype_unfolds_a_question_and_hands_over_to_mail()
    {
        Open("Prototype");
        Hand.Tap("FAQ_My_withdrawal_is_pending");
        Assert.Equal("Withdrawals", Find.Active("AnswerText")!.Get<Label>()!.Text.Split()[0]);
        Hand.Tap("E-mail");
        // The whole address is compared, since blanks and line breaks must be escaped as %20 and
        // %0A, and it must have been opened only once.
        Assert.Equal(
            "mailto:support@ludomivel.example?subject=LudoMivel%20Support%20Request"
            + "&body=Hello%20Corvanel%20Support%2C%0A%0APlayer%20Name%3A%0ACountry%3A%0AIssue%3A%0A",
            Assert.Single(((BrowserStandIn)App.Device.Browser).Opened));
    }

    [Fact]
    public void The_launched_panel_refuses_a_blank_form_and_lists_the_newest_ticket_first()
    {
        Open("TicketPanel");
        // Claims one stored ticket without writing any of its fields. The list must then fall back
        // on "Support Ticket" and LM-000 for it, and put the new ticket before it.
        App.Settings.SetInt("LudoMivel.SupportTicket.Count", 1);
        Hand.Back();
        Hand.Tap("FormButton");
        Hand.Tap("SubmitTicketButton");
        Assert.True(Hand.Sees("Add a short subject."));
        // The subject is checked before the details, so filling it in alone brings up the second
        // complaint.
        Hand.Fill("SubjectInput", "Lost");
        Hand.Tap("SubmitTicketButton");
        Assert.True(Hand.Sees("Describe the issue before submitting."));
        Hand.Fill("DetailsInput", "It froze");
        Hand.Tap("SubmitTicketButton");
        Assert.Equal(["Lost", "Support Ticket"], Find.Active("SupportTicketListPanel")!.AllBelow<Label>()
            .Where(label => label.Node.Name == "Subject").Select(label => label.Text));
        Hand.Tap("TicketItem_LM-000");
        Hand.Back();
        Hand.Back();
        Assert.True(Hand.Sees("TicketsKey"));
    }

    void Open(string look)
    {
        app.Restart();
        // Done after the restart and before opening, because the scene is found by its registered
        // name.
        App.Scenes.Register(SupportGallery.Entries);
        app.Open("Legacy.Support." + look);
        Hand.Wait(0.4);
    }
}
