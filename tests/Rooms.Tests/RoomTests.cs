namespace LudoMivel.Rooms.Tests;

public class RoomTests
{
    readonly RoomTrial trial = new();

    [Fact]
    public void Peers_share_values_calls_and_the_clock()
    {
        var (a, b, c) = (new Table(), new Table(), new Table());
        var ada = trial.Join("t", "ada", a.Shared);
        a.Names[1] = "Ada the Great";
        a.Clock.Start(10);
        var ben = trial.Join("t", "ben", b.Shared);
        ben.Lag = TimeSpan.FromMilliseconds(80);
        b.Play.Send((2, 6));
        b.Play.Send((2, 1));
        trial.Run(1);
        var cyd = trial.Join("t", "cyd", c.Shared);
        trial.Run(3);

        Assert.Equal([1, 2, 3], new[] { ada, ben, cyd }.Select(peer => peer.LocalPlayer));
        Assert.Equal(["2:6 by 2ben", "2:1 by 2ben"], a.Played);
        Assert.Empty(b.Played);
        Assert.Equal(["2:6#1", "2:1#2"], a.Seen);
        Assert.Equal(a.Seen, b.Seen);
        Assert.Equal(("Ada the ", 7), (c.Names[1], c.Scores[2]));
        Assert.InRange(b.Clock.Target - ben.Tick - (a.Clock.Target - ada.Tick), -2, 2);
        Assert.InRange(ben.RoundTripSeconds, 0.16, 0.2);
        Assert.Throws<InvalidOperationException>(() => b.Turn.Value = 1);
        Assert.Equal((0, 0), (b.Ticks, c.Ticks));
    }
}
