/*
 * Exercises the older assistant panel, from a question to a ticket, its answer and the unread
 * badge, and what it says when the server fails. The constructor signs in and opens the scene for
 * each test. Tests replace app.Transport.Answer to script replies, and otherwise talk to the
 * operator.
 */
using LudoMivel.Game.Legacy;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class OlderAssistantTests : IDisposable
{
    readonly WholeApp app = new();

    public OlderAssistantTests()
    {
        app.SignIn("Amie");
        App.Scenes.Register(SupportGallery.Entries);
        app.Open("Legacy.Support.Assistant");
        Hand.Wait(0.3);
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_question_becomes_a_ticket_whose_answer_is_unread_until_it_is_opened()
    {
        Hand.Back();
        Tap("MatchHelpButton");
        Tap("SendButton");
        Assert.Equal("AI reply received | game", Text("StatusText"));
        Tap("CreateTicketButton");
        Assert.Equal("Ticket created: LM-1001", Text("StatusText"));
        // The last request sent must carry the match number along, with the deposit and withdrawal
        // ids at zero.
        Assert.Contains("related_match_id=42&related_deposit_id=0&related_withdrawal_id=0&create_ticket=1",
            System.Text.Encoding.UTF8.GetString(app.Transport.Requests[^1].Body!.Content));

        var badge = Find.First<LudoWyvornSupportUnreadBadge>()!;
        app.Get<Tickets>().Answer(1, "Which one?");
        // The badge is not told of the answer; it has to ask again by itself as the clock moves
        // on.
        app.Skip(TimeSpan.FromSeconds(60));
        Hand.WaitUntil(() => badge.CurrentUnreadCount() == 1);

        Tap("My Tickets");
        Tap("TicketRow");
        Hand.Fill("ReplyInput", "The last");
        Tap("ReplyButton");
        // (?s) lets the dots run over line breaks, so this checks the order of the three messages
        // and that the new reply ends the text.
        Assert.Matches("(?s)You.*Support Team.*Which one.*You.*The last$", Text("MessagesText"));
        badge.RefreshNow();
        Hand.WaitUntil(() => badge.CurrentUnreadCount() == 0);
        Assert.Empty(app.Errors);
    }

    /// <summary>
    /// The last two rows fail with status 200, so the body decides. The server's message becomes
    /// the answer and its code the status line.
    /// </summary>
    [Theory]
    [InlineData(404, "", "Support is not available from", "Support request failed: 404")]
    [InlineData(502, "", "Support is temporarily", "Support request failed: 502")]
    [InlineData(200, "<html>", "Support returned an invalid", "Invalid server response.")]
    [InlineData(200, """{"success":false,"message":"No.","code":"BUSY"}""", "No.", "BUSY")]
    public void A_failure_is_said_and_not_repeated(int status, string body, string answer, string line)
    {
        app.Transport.Answer = _ => new(status, body);
        Hand.Fill("MessageInput", "Help");
        Tap("CreateTicketButton");
        Assert.StartsWith(answer, Text("AnswerText"));
        Assert.Equal(line, Text("StatusText"));
        // A second request to this address would mean that the failure was retried.
        Assert.Single(app.Transport.Requests, request => request.Url.EndsWith("ai-support.php"));
    }

    [Fact]
    public void Closing_during_a_request_leaves_the_tabs_usable()
    {
        // A null answer leaves the request open while the panel is closed; the usual answers are
        // put back before the panel is opened again.
        app.Transport.Answer = _ => null;
        Tap("My Tickets");
        Tap("AiSupportCloseButton");
        app.Transport.Answer = app.Http.Answer;
        Tap("AiSupportFloatingButton");
        Tap("Refresh");
        Assert.StartsWith("No support tickets yet.", Text("TicketsStatus"));
    }

    [Fact]
    public void No_token_outlives_its_session()
    {
        LudoWyvornAiSupportAuth.SetToken("borrowed");
        Assert.Equal("borrowed", LudoWyvornAiSupportAuth.GetToken());
        AuthService.ClearAuthState();
        // Left under another key after the session was cleared. Neither this nor the borrowed
        // token may be used, so the question ends in the sign-in notice.
        App.Settings.SetText("jwt", "left over");
        Hand.Fill("MessageInput", "Help");
        Tap("SendButton");
        Assert.StartsWith("For your account security", Text("AnswerText"));
    }

    static string Text(string name) => Find.Any("AiSupportPanel")!.FindBelow(name)!.Get<Label>()!.Text;

    static void Tap(string what)
    {
        Hand.Tap(what);
        Hand.Wait(0.3);
    }
}
