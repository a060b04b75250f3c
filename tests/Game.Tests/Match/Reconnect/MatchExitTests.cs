/*
 * Runs each way out of a paid match on a simulated phone and compares what is left in storage. The
 * theory puts match 77 on the board with a resume ticket, may add a waiting result and settlement
 * under a chosen id, takes one entry of Exits, kills the phone and reads Stored. The state sits
 * behind static classes, so each test case works on its own Phone and disposes it afterwards.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>What each way out of a paid match leaves stored.</summary>
public sealed class MatchExitTests : IDisposable
{
    readonly Phone phone = new();

    public void Dispose() => phone.Dispose();

    /// <summary>
    /// Keyed by name because InlineData takes only constants. The lambdas run when the test calls
    /// them, after match 77 has been set up.
    /// </summary>
    static readonly Dictionary<string, Action> Exits = new()
    {
        ["start failed"] = () => MatchExit.StartFailed.Take("77", "Refunded."),
        ["connection lost"] = () => MatchExit.ResumeThroughHome(Phone.Board, "77", 1, 200),
        ["seat removed"] = () => MatchExit.SeatRemoved.Take("77", "Removed."),
        ["result unseen"] = () => MatchExit.ResultUnseen.Take("77"),
        ["result seen"] = () => MatchExit.ResultSeen.Take("77"),
        ["signed out"] = () => MatchExit.SignedOut.Take("77"),
        ["start unconfirmed"] = () => MatchExit.StartUnconfirmed.Take("77"),
        ["new match"] = MatchExit.MakeRoomForNewMatch,
    };

    /// <summary>
    /// Lists the marks that are set, in this fixed order, with the nulls dropped by OfType. An
    /// expected string must keep the same order: a ticket and a result for 77 read "ticket
    /// result-77", and nothing set reads as an empty string.
    /// </summary>
    static string Stored => string.Join(' ', new[]
    {
        GameplayResumeState.HasPendingResume ? "ticket" : null,
        App.Settings.GetInt("LW_GAMEPLAY_RESUME_FAST_RECONNECT_ONCE") == 1 ? "fast" : null,
        GameplaySessionData.HasData ? "game" : null,
        PendingMatchResultState.HasPendingResult ? $"result-{PendingMatchResultState.PendingMatchId}" : null,
        PendingSettlementState.HasPendingSettlement ? $"settlement-{PendingSettlementState.PendingMatchId}" : null,
    }.OfType<string>());

    /// <summary>Match 77 is on the board; a result and a settlement may wait, for it or an older one.</summary>
    [Theory]
    [InlineData("start failed", "77", "")]
    [InlineData("start failed", "70", "result-70 settlement-70")]
    [InlineData("connection lost", "77", "ticket fast game result-77 settlement-77")]
    [InlineData("connection lost", "", "ticket fast game")]
    [InlineData("seat removed", "77", "settlement-77")]
    [InlineData("seat removed", "70", "result-70 settlement-70")]
    [InlineData("result unseen", "", "result-77")]
    [InlineData("result unseen", "77", "result-77 settlement-77")]
    [InlineData("result seen", "77", "")]
    [InlineData("result seen", "70", "result-70 settlement-70")]
    [InlineData("signed out", "77", "ticket result-77 settlement-77")]
    [InlineData("start unconfirmed", "", "ticket")]
    [InlineData("new match", "70", "")]
    public void Each_exit_leaves_what_the_player_still_needs(string exit, string unfinished, string left)
    {
        phone.Matched();
        GameplayResumeState.MarkPending(Phone.Board, "77", 1, 100);
        // With an empty id neither record waits beforehand, so the "result-77" expected of "result
        // unseen" must come from the exit itself.
        if (unfinished != "")
        {
            PendingMatchResultState.SetPending(unfinished);
            PendingSettlementState.SetPending(unfinished, "{}", "match/submit-settlement.php", "key");
        }
        Exits[exit]();
        phone.Kill();
        Assert.Equal(left, Stored);
        // The two exits that are handed a message and a home notice go together; the other exits
        // must leave no notice pending.
        Assert.Equal(exit is "start failed" or "seat removed", LeftMatchHomeNotice.HasPendingNotice);
    }

    [Fact]
    public void Leaving_an_older_match_keeps_the_way_into_the_running_one()
    {
        phone.Matched();
        GameplayResumeState.MarkPending(Phone.Board, "77", 1, 100);
        // The exit names 70 while the ticket belongs to 77, so clearing has to compare ids and not
        // wipe whatever is stored.
        MatchExit.ResultSeen.Take("70");
        Assert.Equal("ticket game", Stored);
    }
}
