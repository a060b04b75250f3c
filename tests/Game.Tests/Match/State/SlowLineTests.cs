namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>Both players have a ping of two seconds.</summary>
public class SlowLineTests
{
    readonly MatchTable table = new(TestMatch.Facts(2, matchSeconds: 150));
    readonly MatchPeer holder, guest;

    public SlowLineTests()
    {
        (holder, guest) = (table.Join(2), table.Join(1));
        holder.Room.Lag = guest.Room.Lag = TimeSpan.FromSeconds(1);
    }

    [Fact]
    public void Who_looks_before_each_tap_misses_no_turn()
    {
        (holder.Player, guest.Player) = (new Onlooker(seconds: 2.5), new Onlooker(seconds: 2.5));
        table.RunUntil(() => guest.Signals == 1, atMost: 600);
        Assert.Equal((0, 0), (guest.Match.GetSkipCount(1), guest.Match.GetSkipCount(2)));
        Assert.True(guest.Match.GetMovesMade(1) > 5);
    }

    [Theory]
    [InlineData(11.8, 1, 0)]
    [InlineData(12.2, 0, 1)]
    public void A_tap_counts_by_its_own_moment(double at, int moves, int skips)
    {
        holder.IsAsleep = guest.IsAsleep = true;
        table.RunUntil(() => holder.Match.CurrentTurnSeat == 1, atMost: 20);
        var start = holder.Match.TurnDurationSeconds - holder.Match.TurnSecondsLeft;
        guest.Match.RPC_RequestRollForSeat(1);
        table.Run(at - start);
        guest.Match.RPC_RequestMoveToken(1, 0);
        table.Run(5);
        Assert.Equal((moves, skips), (holder.Match.GetMovesMade(1), holder.Match.GetSkipCount(1)));
    }

    /// <summary>Plays carefully, and taps only after a look at what has changed.</summary>
    sealed class Onlooker(double seconds) : ISeatPlayer
    {
        readonly CarefulPlayer mind = new();
        (int, int, int) seen;
        double since;

        public SeatAct Decide(LudoMatchState match, int seat)
        {
            var now = match.Shared.Room!.Tick / 50.0;
            if (seen != (seen = (match.CurrentTurnSeat, match.GetTurnsTaken(seat), match.DiceValue))) since = now;
            if (now - since < seconds) return new(SeatActKind.Wait);
            since = double.PositiveInfinity;
            return mind.Decide(match, seat);
        }
    }
}
