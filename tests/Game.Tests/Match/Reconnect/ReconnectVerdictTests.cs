/*
 * Feeds one backend reply to the three readers of ReconnectVerdict and compares the way each
 * chooses: the poll, the exhausted window and the missing match. They may differ on the same
 * reply, so every row names three results, in that order. A change to one reader should move only
 * its own column.
 */
using static LudoMivel.Game.ReconnectVerdict.Way;
using Way = LudoMivel.Game.ReconnectVerdict.Way;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>What the backend may say of a lost match, and what each of its three readers makes of it.</summary>
public sealed class ReconnectVerdictTests
{
    /// <summary>
    /// The least that counts as live for all three readers. Rows add to it to show what overrides
    /// it, such as 'terminal' or a status of 500.
    /// </summary>
    const string Running = "'success':true,'started':true,'lifecycle_state':'live','reconnectable':true";
    /// <summary>
    /// Left open on purpose: each row adds its own join_status and closes the brackets. The null
    /// entry and the departed player 6 come first, so a reader has to skip them and find the local
    /// player, 7.
    /// </summary>
    const string Rows = "'local_player_id':'7','players':[null,{'player_id':'6','join_status':'left'},{'player_id':'7'";

    /// <summary>
    /// In these interpolated strings three braces are one literal brace around a constant. For a
    /// 409 with 'match_refunded' the poll says Unknown although 'started' is true, while the other
    /// two say Over; a 404 splits them the same way. ' Kicked' and ' MATCH_ENDED ' show that blanks
    /// and case are ignored.
    /// </summary>
    [Theory]
    [InlineData(200, $"{{{Running}}}", Live, Live, Live)]
    [InlineData(200, $"{{{Running},'data':{{{Rows},'join_status':'joined'}}]}}}}", Live, Live, Live)]
    [InlineData(200, $"{{{Running},'data':{{{Rows},'join_status':' Kicked'}}]}}}}", Removed, Live, Live)]
    [InlineData(200, $"{{{Running},'data':{{'shared_mode':true,'mode':'duel'}}}}",
        Unconfirmed, Unconfirmed, Unconfirmed)]
    [InlineData(200, $"{{{Running},'terminal':true}}", Over, Unknown, Unknown)]
    [InlineData(200, "{'success':true}", Refused, Unknown, Unknown)]
    [InlineData(200, "{'success':true,'lifecycle_state':'prestart_countdown'}",
        Way.PreStart, Way.PreStart, Way.PreStart)]
    [InlineData(409, "{'cancelled':true}", Cancelled, Cancelled, Cancelled)]
    [InlineData(200, "{'code':'queue_canceled'}", Cancelled, Over, Cancelled)]
    [InlineData(200, "{'code':' MATCH_ENDED '}", Over, Over, Over)]
    [InlineData(409, "{'code':'match_not_active','started':true}", Over, Over, Over)]
    [InlineData(409, "{'code':'match_refunded','started':true}", Unknown, Over, Over)]
    [InlineData(403, "{'code':'player_disconnected_skips'}", RemovedForSkips, Over, Over)]
    [InlineData(200, "{'code':'busy'}", Unknown, Unknown, Unknown)]
    [InlineData(401, "", SignedOut, Unknown, Unknown)]
    [InlineData(404, "Not found", Unknown, Over, Over)]
    [InlineData(0, "", Unknown, Unknown, Unknown)]
    [InlineData(500, $"{{{Running}}}", Unknown, Unknown, Unknown)]
    [InlineData(200, $"{{{Running},'da", Unknown, Unknown, Unknown)]
    public void Only_a_clear_word_ends_a_match(int status, string body, Way poll, Way exhausted, Way missing)
    {
        // Rows use single quotes to stay readable and become JSON here, so no value in them may
        // contain an apostrophe.
        var reply = new SessionReply(MatchmakingResponse.Read(body.Replace('\'', '"')), status);
        Assert.Equal((poll, exhausted, missing), (ReconnectVerdict.OfPoll(reply).Next,
            ReconnectVerdict.OfExhaustedWindow(reply).Next, ReconnectVerdict.OfMissingMatch(reply).Next));
    }
}
