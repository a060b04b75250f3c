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

    [Fact]
    public void Reading_before_it_lives_names_the_value()
    {
        var error = Assert.Throws<InvalidOperationException>(() => new Table().Turn.Value);
        Assert.Contains("Turn", error.Message);
    }
}
