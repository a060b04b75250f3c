/*
 * Gives StartVerdict replies made of a status and a body, and checks what the launcher should do
 * next: go live, ask again, go home or show the result. OfPoll is checked with its reason,
 * OfPlayerReady by its way alone. The cases are the best description of which field outweighs
 * which, so a changed rule should show up here as a changed or added row.
 */
using static LudoMivel.Game.StartVerdict.Way;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>What the backend may say of a match before it begins, and what follows.</summary>
public sealed class StartVerdictTests
{
    /// <summary>
    /// Has no outer braces, so that a case can add fields. By itself it yields HomeUnconfirmed; it
    /// takes 'reconnectable' as well to be Live.
    /// </summary>
    const string Running = "'success':true,'started':true,'lifecycle_state':'live'";
    const string Counting = "'success':true,'lifecycle_state':'prestart_countdown'";

    /// <summary>
    /// Turns single quotes into double ones to keep the cases readable, so a body cannot contain an
    /// apostrophe in its text.
    /// </summary>
    static SessionReply Reply(int status, string body) =>
        new(MatchmakingResponse.Read(body.Replace('\'', '"')), status);

    /// <summary>
    /// A server error or a body cut short asks again, even when its fields say the match is live.
    /// Having started decides between the two endings: match_ended alone goes home, with 'started'
    /// it leads to the result. A 404 without readable JSON counts as ended after the start, but
    /// with 'success' it asks again. Codes are trimmed and lower-cased for the reason, so ' Late '
    /// ends up as "late".
    /// </summary>
    [Theory]
    [InlineData(200, $"{{{Running},'reconnectable':true}}", Live, "")]
    [InlineData(200, $"{{{Counting}}}", AskAgain, "")]
    [InlineData(0, "", AskAgain, "")]
    [InlineData(500, "<html>", AskAgain, "")]
    [InlineData(401, "{'code':'AUTH_SESSION_REVOKED'}", AskAgain, "")]
    [InlineData(200, $"{{{Running},'reconnectable':true,'da", AskAgain, "")]
    [InlineData(500, $"{{{Running},'reconnectable':true}}", AskAgain, "")]
    [InlineData(404, "{'success':true}", AskAgain, "")]
    [InlineData(409, "{'cancelled':true,'code':' Late '}", HomeCancelled, "backend_prestart_terminal_late")]
    [InlineData(200, "{'success':true,'settlement_status':'refunded'}", HomeCancelled, "backend_prestart_terminal_")]
    [InlineData(200, "{'code':'queue_canceled'}", HomeCancelled, "backend_session_terminal_queue_canceled")]
    [InlineData(200, "{'code':'match_ended'}", HomeCancelled, "backend_session_terminal_match_ended")]
    [InlineData(410, "{}", HomeCancelled, "backend_session_terminal_")]
    [InlineData(200, $"{{{Counting},'next_action':'return_home'}}", HomeCancelled, "backend_next_action_return_home_")]
    [InlineData(200, "{'code':'MATCH_ENDED','started':true}", Result,
        "backend_session_terminal_after_start_match_ended")]
    [InlineData(200, "{'code':'match_refunded','started':true}", Result,
        "backend_session_terminal_after_start_match_refunded")]
    [InlineData(404, "Not found", Result, "backend_session_terminal_after_start_")]
    [InlineData(200, $"{{{Running}}}", HomeUnconfirmed, "unsupported_backend_session_lifecycle_live")]
    [InlineData(200, $"{{{Counting},'terminal':true}}", HomeUnconfirmed,
        "unsupported_backend_session_lifecycle_prestart_countdown")]
    [InlineData(200, $"{{{Counting},'data':{{'shared_mode':true,'mode':'duel'}}}}", HomeUnconfirmed,
        "authoritative_payload_incomplete_backend_start_poll")]
    public void The_answer_to_a_poll(int status, string body, StartVerdict.Way next, string reason) =>
        Assert.Equal(new(next, reason), StartVerdict.OfPoll(Reply(status, body)));

    /// <summary>
    /// A cancellation counts here if the reply also reports success; without that the launcher asks
    /// again. A blocked state before the start sends the player home, but one after the start does
    /// not.
    /// </summary>
    [Theory]
    [InlineData($"{{{Running},'reconnectable':true}}", Live)]
    [InlineData($"{{{Counting}}}", AskAgain)]
    [InlineData("{'success':false,'cancelled':true}", AskAgain)]
    [InlineData("{'success':true,'cancelled':true}", HomeCancelled)]
    [InlineData("{'success':true,'lifecycle_state':'prestart_blocked'}", HomeCancelled)]
    [InlineData("{'success':true,'lifecycle_state':'live_blocked','started':true}", AskAgain)]
    public void The_answer_to_being_ready(string body, StartVerdict.Way next) =>
        Assert.Equal(next, StartVerdict.OfPlayerReady(Reply(200, body)).Next);
}
