namespace LudoMivel.Rooms.Tests;

public class SharedObjectTests
{
    [Fact]
    public void Alone_the_peer_holds_the_object_and_runs_its_clock()
    {
        var trial = new RoomTrial();
        var table = new Table();
        var room = trial.PlayAlone(table.Shared);

        table.Turn.Value = 3;
        table.Clock.Start(2);
        table.Play.Send((2, 5));
        trial.Run(1.5);
        Assert.Equal((76, 101), (room.Tick, table.Clock.Target));
        Assert.Equal((1, false), (table.Clock.WholeSecondsLeft, table.Clock.HasExpired));
        trial.Run(0.5);

        Assert.True(room.IsHolder && room.RoundTripSeconds > 0);
        Assert.True(table.Clock.HasExpired);
        Assert.Equal(["2:5 by 1 local"], table.Played);
        Assert.Equal(2 * RoomClock.TicksPerSecond, table.Ticks);
    }

    [Fact]
    public void A_quiet_frame_allocates_nothing()
    {
        var trial = new RoomTrial();
        var table = new Table();
        var room = trial.PlayAlone(table.Shared);
        trial.Run(1.5);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 20; frame++)
        {
            trial.Clock.Turn(TimeSpan.FromMilliseconds(20));
            room.Pump();
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>Else a lost line would undo what its player has seen.</summary>
    [Fact]
    public void A_holder_sees_what_it_did_for_others_no_sooner_than_the_relay_has_it()
    {
        var trial = new RoomTrial();
        var (a, b) = (new Table(), new Table());
        var ada = trial.Join("t", "ada", a.Shared);
        trial.Join("t", "ben", b.Shared);
        b.Play.Send((2, 6));
        ada.Work();
        Assert.Equal((1, 0, 0), (a.Played.Count, a.Scores[2], a.Seen.Count));
        ada.Lag = TimeSpan.FromSeconds(1);
        trial.Run(1.5);
        Assert.Equal((0, 6), (a.Scores[2], b.Scores[2]));
        trial.Run(1);
        Assert.Equal((6, 1), (a.Scores[2], a.Seen.Count));
    }

    [Fact]
    public void A_number_beyond_its_bounds_counts_as_nothing()
    {
        var trial = new RoomTrial();
        var (a, b) = (new Table(), new Table());
        trial.Join("t", "ada", a.Shared);
        trial.Join("t", "ben", b.Shared);
        b.Turn.Within(1, 4);
        b.Scores.Within(0, 4);
        foreach (var (written, read) in new[] { (4, 4), (5, 0), (-1, 0), (int.MaxValue, 0), (1, 1) })
        {
            a.Turn.Value = a.Scores[4] = written;
            trial.Run(0.1);
            Assert.Equal((read, read), (b.Turn, b.Scores[4]));
        }
    }

    [Fact]
    public void Reading_before_it_lives_names_the_value()
    {
        var error = Assert.Throws<InvalidOperationException>(() => new Table().Turn.Value);
        Assert.Contains("Turn", error.Message);
    }
}
