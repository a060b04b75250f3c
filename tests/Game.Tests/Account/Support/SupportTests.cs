/*
 * Covers the present support pages and MivelBot from the home screen, with the operator's tickets
 * and wallets behind them. Open signs in, calls OpenSupport and waits for the start page. Tests
 * then switch faults, hold requests or change the clock's zone to reach states that are otherwise
 * hard to catch. The last ones need no screen and check the times, references and texts on their
 * own.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class SupportTests : IDisposable
{
    const string Detail = LudoMivelSupportTicketDetailSystemV4.Prefix;

    readonly WholeApp app = new();

    Tickets Tickets => app.Get<Tickets>();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_ticket_with_a_picture_is_sent_once_answered_and_closed()
    {
        Open();
        var file = Path.Combine(TestFolder.Create(), "proof.png");
        File.WriteAllBytes(file, Snapshot.Take(200).ToPng());
        ((PhotoPickerStandIn)App.Device.Photos).Next = new(file);
        Hand.Tap("Open a ticket");
        // Sent blank first; the form must complain and stay open for the steps that follow.
        Hand.Tap("Submit ticket");
        Hand.WaitFor("Add a short subject.");
        Hand.Tap("SupportTopicButton");
        Hand.Tap("SupportTicketOption_Game");
        Hand.Fill("SupportOpenTicketSubjectInput", "Wrong score");
        Hand.Fill("SupportOpenTicketMessageInput", "I had **more** points");
        Hand.Tap("ADD SCREENSHOT");
        Hand.WaitFor("SCREENSHOT ADDED");

        // The player sees a failure and submits again. That must not open a second ticket, which
        // the refusal for id 2 below proves.
        app.Http.Fault = HttpFault.LostReply;
        Hand.Tap("Submit ticket");
        Hand.WaitFor("Could not submit ticket.", 90);
        app.Http.Fault = HttpFault.None;
        // Holds back the list of tickets, so that the loading note is sure to be seen before the
        // answer replaces it.
        app.Transport.Holds = request => request.Url.Contains("my-tickets");
        Hand.Tap("Submit ticket");
        Hand.WaitFor("Loading tickets...");
        app.Transport.Release();
        Hand.WaitFor("SupportTicketRow_1");
        Assert.Throws<Refusal>(() => Tickets.WithId(2));
        Assert.True(Tickets.WithId(1) is { Category: "game", Picture.Length: > 0 });

        Tickets.Answer(1, "Which match was it?");
        Hand.Tap("SupportTicketRow_1");
        Hand.WaitFor("Which match was it?");
        // The stars typed around "more" must not be shown.
        Assert.True(Hand.Sees("I had more points") && Hand.Sees("AWAITING REPLY"));
        Hand.Fill(Detail + "ReplyInput", "The last one");
        Hand.Tap("REPLY");
        Hand.WaitFor("IN REVIEW");

        Hand.Wait(1);
        // Closed while the player still has the reply box. The reply must be turned down and the
        // page change to its resolved state.
        Tickets.Close(1);
        Hand.Fill(Detail + "ReplyInput", "Or the one before");
        Hand.Tap("REPLY");
        Hand.WaitFor("TICKET RESOLVED");
        Hand.Back();
        Hand.WaitFor("RESOLVED");
        Hand.Tap("SupportTicketRow_1");
        Hand.WaitFor("TICKET RESOLVED");
        Assert.False(Hand.Sees("REPLY"));

        // One Back each for the ticket, the list and the support page.
        for (var back = 0; back < 3; back++) Hand.Back();
        Assert.False(SettingsQuickCache.IsVisible);
        Directory.Delete(Path.GetDirectoryName(file)!, recursive: true);
    }

    [Fact]
    public void A_reply_that_ends_late_does_not_open_its_ticket_over_a_new_one()
    {
        Open();
        Tickets.Open(app.Player, "general", "Hello", "First", 0);
        LudoMivelWebSupportCenterLauncher.OpenTicket(1);
        Hand.WaitFor("First");
        Hand.Fill(Detail + "ReplyInput", "Second");
        var page = Find.First<LudoMivelSupportTicketDetailSystemV4>()!;
        page.SubmitReply();
        // Called without a pause after the reply, so that its answer arrives when the new form is
        // already open.
        page.OpenNewTicket();
        Hand.WaitFor("Reply sent.");
        Assert.True(Hand.Sees("Submit ticket"));
    }

    [Fact]
    public void MivelBot_answers_from_the_player_s_bookings_and_the_chat_outlasts_a_look_at_the_tickets()
    {
        Open();
        app.Get<Wallets>().Give(new("deposit", "1", "Deposit"), app.Player, 250);
        // The line break and the double blank must each become one blank before the question
        // reaches the ticket form.
        LudoMivelMivelBotBridge.OpenSupportWithContext(new("Where is\nmy  deposit?"));
        Hand.Wait(0.5);
        Hand.Tap("Send");
        Hand.WaitFor("Tap Open Ticket below if you want our team to review this.");
        Hand.Tap("Open Ticket");
        Assert.Contains(Find.All<InputField>(), field => field.Text == "Where is my deposit?");

        Hand.Back();
        Hand.Tap("My tickets");
        Hand.WaitFor("No support tickets yet.");
        Hand.Back();
        Hand.Tap("Ask MivelBot");
        Assert.Contains(Find.All<Label>(), label => label.Text.StartsWith("Your latest deposit was D 250 on 01 Mar 2026"));
    }

    [Fact]
    public void Enter_sends_a_question_and_the_next_can_be_typed_at_once()
    {
        Open();
        Hand.Tap("Ask MivelBot");
        Hand.Fill("SupportChatInputField", "One");
        Hand.Press(Key.Enter);
        // Typed without choosing the field again, so the field must have kept the focus after
        // Enter.
        Hand.Type("Two");
        Hand.Press(Key.Enter);
        Assert.True(Hand.Sees("One") && Hand.Sees("Two"));
    }

    [Fact]
    public void What_support_says_is_told_by_the_player_s_own_clock_and_opens_in_sight()
    {
        Open();
        // The clock stands at noon on 1 March in UTC, which is 01:00 on 2 March at thirteen hours
        // ahead, so the deposit below must be dated 02 Mar.
        App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Auckland", TimeSpan.FromHours(13), null, null);
        // Found among the hidden labels too, because the answer is still folded.
        var answer = Find.All<Label>(inactive: true).Find(label => label.Text.StartsWith("Responsible Play lets you"))!;
        Hand.Tap("How do I limit my play?");
        var scroll = answer.Node.GetAbove<ScrollView>()!;
        // The lower edge of the unfolded answer may not lie below that of the scroll view.
        Assert.True(answer.Box.BoundsIn(scroll.Box).Min.Y >= scroll.Box.Rect.Min.Y);

        app.Get<Wallets>().Give(new("deposit", "1", "Deposit"), app.Player, 250);
        Hand.Tap("Ask MivelBot");
        Hand.Tap("Deposit issue");
        Hand.WaitUntil(() => Find.All<Label>()
            .Exists(label => label.Text.StartsWith("Your latest deposit was D 250 on 02 Mar 2026.")));
    }

    [Fact]
    public void MivelBot_has_an_answer_without_a_backend()
    {
        Open();
        LudoMivelMivelBotBridge.OpenSupportWithContext(new("My DEPOSIT is missing"));
        Hand.Wait(0.5);
        // Without a client there is nobody to ask, so the answer must come from the app itself.
        // DEPOSIT in capitals must still be recognised.
        foreach (var client in Find.All<LudoMivelBackendClient>(inactive: true)) client.Destroy();
        Hand.Tap("Send");
        Hand.WaitFor("For deposit issues, check if your payment reference is correct. "
            + "If money left your account, open a ticket with proof.");
    }

    [Fact]
    public void MivelBot_answers_about_the_record_that_was_asked_about()
    {
        Open();
        app.Get<Wallets>().Give(new("deposit", "DEP-3FA9C0", "Card"), app.Player, 111);
        app.Get<Wallets>().Give(new("deposit", "DEP-77AB12", "Card"), app.Player, 222);
        // Names the older of the two deposits, so an answer built from the latest one would say D
        // 222 and fail.
        LudoMivelMivelBotBridge.OpenSupportWithContext(new("History: Deposit | +D 111 | Ref: DEP-3FA9C0 | Card"));
        Hand.Wait(0.5);
        Hand.Tap("Send");
        Hand.WaitUntil(() => Find.All<Label>().Exists(label =>
            label.Text.StartsWith("Deposit (DEP-3FA9C0): D 111, 01 Mar 2026.")));
    }

    [Fact]
    public void The_chat_fills_the_ticket_form_but_never_writes_over_the_player_s_words()
    {
        Open();
        // The form takes the latest chip as long as the player has typed nothing, so the second
        // call replaces the first text. Once there are typed words, a third chip leaves them
        // alone.
        Assert.Equal("Deposit issue", FormAfter("Deposit issue"));
        Assert.Equal("Match problem", FormAfter("Match problem"));
        Hand.Fill("SupportOpenTicketMessageInput", "My own words");
        Assert.Equal("My own words", FormAfter("Deposit issue"));

        static string FormAfter(string chip)
        {
            LudoMivelAAAHomeController.Instance!.OpenSupport();
            Hand.Wait(0.5);
            Hand.Tap("Ask MivelBot");
            Hand.Tap(chip);
            Hand.WaitFor("Tap Open Ticket below if you want our team to review this.");
            Hand.Tap("Open Ticket");
            return Find.Active("SupportOpenTicketMessageInput")!.GetBelow<InputField>()!.Text;
        }
    }

    [Fact]
    public void A_ticket_that_cannot_be_loaded_says_so_in_place_of_loading()
    {
        Open();
        Tickets.Open(app.Player, "general", "Hello", "First", 0);
        // The connection is cut before the ticket is opened, so its first load fails; once it is
        // back, opening the row must load it afresh.
        app.Http.Fault = HttpFault.NoConnection;
        LudoMivelWebSupportCenterLauncher.OpenTicket(1);
        Hand.WaitUntil(() => Hand.Sees("SYSTEM") && Hand.Sees("Could not load this ticket."), 60);
        Assert.False(Hand.Sees("Loading ticket...") || Hand.Sees("LOADING"));
        app.Http.Fault = HttpFault.None;
        Hand.Back();
        Hand.Tap("SupportTicketRow_1");
        Hand.WaitFor("Fetching support conversation...");
        Hand.WaitFor("First");
    }

    [Fact]
    public void In_French_a_chip_reaches_the_ticket_form_as_the_player_read_it()
    {
        app.SignIn("Amie", language: "fr");
        app.Open(SceneNames.Home);
        Hand.Wait(1);
        // Taps by node name, since the visible texts are French here.
        foreach (var tap in "ReferenceSupport SupportAssistantButton SupportQuickChip_DepositIssue".Split())
        {
            Hand.Tap(tap);
            Hand.Wait(0.6);
        }
        Hand.Tap("SupportOpenTicketAction");
        Assert.Contains(Find.All<InputField>(), field => field.Text == "Problème de dépôt");
    }

    [Fact]
    public void A_message_s_time_is_the_player_s_own_and_has_its_French()
    {
        App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Lagos", TimeSpan.FromHours(1), null, null);
        // The stored time is read as UTC: 14:07 becomes 15:07 at one hour ahead, and the French
        // wording is then made from the result.
        Assert.Equal("5 févr.  •  15:07",
            LudoMivelFrenchText.TranslateText(TicketWording.Time("2025-02-05 14:07:00")));
    }

    /// <summary>
    /// "#12" is fully told by its number, so the message stays as it was. A reference that says
    /// more is added to the message, "DEP #77" is no match and sends 0, and 99999999999 is too
    /// large for an int, so it also sends 0 and stays in the text.
    /// </summary>
    [Theory]
    [InlineData("#12", 12, "M")]
    [InlineData("Match 1234 / deposit 77", 1234, "M\nRef: Match 1234 / deposit 77")]
    [InlineData("DEP #77", 0, "M\nRef: DEP #77")]
    [InlineData("99999999999", 0, "M\nRef: 99999999999")]
    public void Only_a_match_s_number_is_sent_as_one_and_no_reference_is_lost(string reference, int match, string text)
    {
        var sent = new TicketDraft("", "S", "M", reference).ToJson();
        Assert.Equal((match, text), ((int)JsonScan.Number(sent, "related_match_id")!, JsonScan.Text(sent, "message")));
    }

    /// <summary>
    /// A lone carriage return counts as a line break. Bullets go but a leading -- stays. In a table
    /// the ruling line and the empty row are dropped, while the row with -- and 123 is kept because
    /// it holds a value.
    /// </summary>
    [Theory]
    [InlineData("a\r\n**b**\r`c`", "a\nb\nc")]
    [InlineData("• one\n\n→ two\n-- three\n✅ four ❌", "one\ntwo\n-- three\nfour")]
    [InlineData("★★★ top 🐲", "*** top MivelBot")]
    [InlineData("| Field | Value |\n|:--|--:|\n| -- | 123 |\n| |", "Field  -  Value\n--  -  123")]
    public void Texts_become_plain_lines(string written, string shown) =>
        Assert.Equal(shown, LudoMivelSupportTextSanitizerV2.Clean(written));

    void Open()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        LudoMivelAAAHomeController.Instance!.OpenSupport();
        Hand.WaitFor("How can we help?");
        Hand.Wait(0.5);
    }
}
