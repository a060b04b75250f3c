/*
 * Checks who may take a seat, act for it, give it up or take it over. Most tests seat peers at a
 * MatchTable, send requests from one and read the outcome from another. Where only the requests
 * should count, they run the room through Trial, because MatchTable.Run would also let the peers
 * act.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public class SeatTests
{
    /// <summary>
    /// No players in the reply leaves the seats open, and a taken or unusable wish leads to seat 2.
    /// Otherwise the user decides: 102 gets seat 2 even when asking for 1 or 3, but asking for 9
    /// gets nothing. A result of 0 means no seat.
    /// </summary>
    [Theory]
    [InlineData(2, 2, "102", 2)]
    [InlineData(2, 1, "102", 2)]
    [InlineData(2, 3, "102", 2)]
    [InlineData(2, 1, "999", 0)]
    [InlineData(4, 9, "102", 0)]
    [InlineData(0, 2, "999", 2)]
    [InlineData(0, 1, "999", 2)]
    [InlineData(0, 4, "999", 2)]
    public void A_player_gets_the_backends_seat_or_a_free_one(int assigned, int asked, string user, int got)
    {
        var (table, ada, ben) = Seated(assigned, user);
        ben.Match.RPC_RegisterSeatPresence(asked, ben.Room.LocalPlayer, "Ben", user);
        table.Trial.Run(0.1);
        Assert.Equal(got, ada.Match.GetSeatForNetworkPlayerId(ben.Room.LocalPlayer));
    }

    [Fact]
    public void Nobody_speaks_for_another()
    {
        var table = new MatchTable(TestMatch.Facts(2));
        var ada = table.Join(1);
        var eve = table.Join(2);
        // Both sleep, so a change in the state could only come from Eve's requests.
        ada.IsAsleep = eve.IsAsleep = true;
        table.Run(5);
        var before = State(ada.Match);

        eve.Match.RPC_RequestRollForSeat(1);
        eve.Match.RPC_RequestQuitMatch(1, ada.Room.LocalPlayer);
        // Leaving out the player number must not help either.
        eve.Match.RPC_RequestQuitMatch(1, 0);
        eve.Match.RPC_ReportPlayerTemporarilyDisconnected(ada.Room.LocalPlayer);
        eve.Match.RPC_RegisterSeatPresence(1, ada.Room.LocalPlayer, "Eve", TestMatch.UserOn(1));
        // Even with her own number Eve cannot have the seat by naming its user.
        eve.Match.RPC_RegisterSeatPresence(1, eve.Room.LocalPlayer, "Eve", TestMatch.UserOn(1));
        eve.Match.RPC_RequestStartMatch();
        eve.Match.RPC_RequestStartArenaMatch();
        eve.Match.RPC_RequestResetMatch();
        table.Trial.Run(0.1);
        Assert.Equal(before, State(ada.Match));

        // Ada rolls first so that a move is due. A token may leave its start on any die, so the
        // refusal below is not owed to the roll.
        ada.Match.RPC_RequestRollForSeat(1);
        table.Trial.Run(0.02);
        Assert.NotEqual(0, ada.Match.DiceValue);
        eve.Match.RPC_RequestMoveToken(1, 0);
        table.Trial.Run(0.1);
        Assert.Equal(0, ada.Match.GetMovesMade(1));
    }

    [Fact]
    public void A_quit_forfeits_only_a_running_match()
    {
        var table = new MatchTable(TestMatch.Facts(2, matchSeconds: 100));
        var ada = table.Join(1);
        var ben = table.Join(2);
        table.Run(1);
        // The match has not started yet, so this quit must leave no trace.
        ben.Quit(2);
        table.RunUntil(() => ada.Match.MatchStarted == 1, atMost: 4);
        Assert.Equal(0, ada.Match.GetSkipCount(2));

        table.Run(1);
        var score = ada.Match.GetSeatTotalScore(1);
        ben.Quit(2);
        table.Run(0.1);
        Assert.Equal((1, 3, true), (ada.Match.MatchEnded, ada.Match.GetSkipCount(2), ada.Match.IsSeatDisconnected(2)));
        // A last move may still land in that tenth of a second, hence a range and not an exact
        // score.
        Assert.InRange(ada.Match.GetSeatTotalScore(1), score, score + 20);
        // After the end a quit no longer costs the winner anything.
        ada.Quit(1);
        table.Run(1);
        Assert.Equal((0, false), (ben.Match.GetSkipCount(1), ben.Match.IsSeatDisconnected(1)));
    }

    [Fact]
    public void A_players_new_connection_takes_the_seat_over()
    {
        var table = new MatchTable(TestMatch.Facts(2, matchSeconds: 100));
        var ada = table.Join(1);
        var old = table.Join(2);
        table.Run(6);
        old.IsAsleep = true;
        var moves = ada.Match.GetMovesMade(2);
        // Same user, new player number. The old peer keeps asking for the seat even while asleep,
        // as Act registers whenever another number holds it, yet the new one must keep it.
        var next = table.Join(2);
        table.Run(0.1);
        Assert.Equal(next.Room.LocalPlayer, ada.Match.GetSeatNetworkPlayerId(2));
        // The others now report the old number as gone, which must not mark the seat as away.
        old.Room.Close();
        table.Run(3);
        Assert.False(ada.Match.IsSeatDisconnected(2));
        Assert.True(ada.Match.GetMovesMade(2) > moves);
    }

    /// <summary>
    /// The lion takes two UTF-16 units after 31 digits. A cut at 32 would split it, so it is
    /// dropped whole.
    /// </summary>
    [Theory]
    [InlineData("Awa", "Awa")]
    [InlineData("", "Player 1")]
    [InlineData("1234567890123456789012345678901234567890", "12345678901234567890123456789012")]
    [InlineData("1234567890123456789012345678901🦁", "1234567890123456789012345678901")]
    public void A_seat_shows_32_characters_and_never_half_a_one(string name, string shown)
    {
        var reply = TestMatch.Reply(2);
        reply.players[0].display_name = name;
        var table = new MatchTable(new RepliedMatch(reply));
        // Only seat 2 joins, so the name of seat 1 comes from the reply and not from a
        // registration.
        table.Join(2);
        table.Run(0.1);
        Assert.Equal(shown, table.Held.GetSeatDisplayName(1));
    }

    /// <summary>
    /// Ada sits on seat 1 before Ben joins. Ben has no seats to act for, so he registers only when
    /// a test tells him to.
    /// </summary>
    static (MatchTable, MatchPeer, MatchPeer) Seated(int places, string user)
    {
        var reply = TestMatch.Reply(Math.Max(2, places));
        if (places == 0) reply.players = [];
        var table = new MatchTable(new RepliedMatch(reply));
        var ada = table.Join(1);
        table.Run(0.1);
        return (table, ada, table.Join(user));
    }

    /// <summary>
    /// Puts what a stranger might try to change into one text, so that a single comparison covers
    /// it.
    /// </summary>
    static string State(LudoMatchState match) => string.Join(' ',
        match.MatchStarted, match.CurrentTurnSeat, match.DiceValue, match.GetTurnsTaken(1),
        string.Join(',', Enumerable.Range(1, 4).Select(seat => (match.GetSeatNetworkPlayerId(seat),
            match.GetSeatDisplayName(seat), match.GetSkipCount(seat), match.IsSeatDisconnected(seat)))));
}
