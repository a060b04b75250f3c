/*
 * Captures a running four-seat match and applies the snapshot in new rooms. Saved plays a match
 * for six seconds and returns what its holder captured; the tests alter that snapshot, apply it
 * and look at what was taken over. All tables of a test share the same facts, so a refusal comes
 * from the altered snapshot.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public class SavedMatchTests
{
    readonly RepliedMatch facts = TestMatch.Facts(4, matchSeconds: 40);

    [Fact]
    public void A_saved_match_goes_on_in_a_fresh_room()
    {
        var saved = Saved();
        // A value of its own, so the comparison below shows that it survives the round trip.
        saved.recovery_generation = 3;
        facts.IsResumed = true;
        var fresh = new MatchTable(facts);
        var ada = fresh.Join(4);
        fresh.Run(5);
        // A resumed match does not start by itself in five seconds; it gets its state from the
        // snapshot.
        Assert.Equal(0, ada.Match.MatchStarted);

        Assert.True(ada.Match.ApplyClassicEliteReconnectSnapshot(saved));
        var again = ada.Match.CaptureClassicEliteReconnectSnapshot()!;
        // Readiness is not carried over, as players must report again. It is evened out here so
        // that all the rest can be compared as text.
        Assert.Equal([0, 0, 0, 0], again.seat_ready);
        saved.seat_ready = again.seat_ready;
        Assert.Equal(Json.Write(saved), Json.Write(again));
        // Seat 1 has a negative number until its player registers in this room.
        Assert.Equal(-1001, ada.Match.GetSeatNetworkPlayerId(1));

        // Ada already sits on seat 4; the others bring the seats back to life.
        foreach (var seat in (int[])[1, 2, 3]) fresh.Join(seat);
        fresh.Run(1);
        Assert.True(Enumerable.Range(1, 4).All(ada.Match.IsValidActiveSeat));
        fresh.RunUntil(() => ada.Signals == 1, atMost: 60);
        Assert.True(ada.Match.GetMovesMade(3) > saved.seat_moves_made[2]);
    }

    [Fact]
    public void Only_the_very_same_match_is_restored()
    {
        var saved = Json.Write(Saved());
        // Every change is made to a newly read copy, so each must be refused on its own. The
        // lengths 15 and 17 lie on either side of 16, four tokens for each of four seats.
        foreach (var spoil in (Action<ClassicEliteReconnectSnapshot>[])
        [
            each => each.match_id++,
            each => each.match_ref = each.match_ref.ToUpperInvariant(),
            each => each.room_name += " ",
            each => each.token_steps = new int[15],
            each => each.token_scores = new int[17],
            each => each.seat_names = [],
            each => each.seat_user_ids[2] = "999",
        ])
        {
            var spoilt = Json.Read<ClassicEliteReconnectSnapshot>(saved)!;
            spoil(spoilt);
            var table = new MatchTable(facts);
            table.Join(1);
            Assert.False(table.Held.ApplyClassicEliteReconnectSnapshot(spoilt));
            Assert.Equal(0, table.Held.MatchStarted);
        }
    }

    [Fact]
    public void A_seat_that_is_out_stays_out()
    {
        var saved = Saved();
        // More skips than the three that put a seat out: they are read back as 3, and joining
        // again does not revive the seat.
        saved.seat_skips[1] = 7;
        var table = new MatchTable(facts);
        table.Join(1);
        Assert.True(table.Held.ApplyClassicEliteReconnectSnapshot(saved));
        table.Join(2);
        table.Run(1);
        Assert.Equal(3, table.Held.GetSkipCount(2));
        Assert.True(table.Held.IsSeatDisconnected(2));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_saved_flag_is_true_only_when_it_is_one(int flag, bool isTrue)
    {
        var saved = Saved();
        // One flag goes into three fields, and 2 must read as false in each.
        saved.match_started = saved.match_ended = saved.seat_disconnected[1] = flag;
        var match = new MatchTable(facts).Join(1).Match;
        Assert.True(match.ApplyClassicEliteReconnectSnapshot(saved));
        Assert.Equal((isTrue, isTrue, isTrue),
            (match.MatchStarted == 1, match.MatchEnded == 1, match.IsSeatDisconnected(2)));
    }

    ClassicEliteReconnectSnapshot Saved()
    {
        var table = new MatchTable(facts);
        for (var seat = 1; seat <= 4; seat++) table.Join(seat);
        table.Run(6);
        return table.Held.CaptureClassicEliteReconnectSnapshot()!;
    }
}
