/*
 * Cuts off the holder ninety times and checks that a die, once seen for a turn, never changes.
 * Join and Play feed See from two sides, the roll events and the readable state of each peer, and
 * both share one record keyed by seat and turn. The holder is either dropped and replaced, or
 * silenced by a huge lag and then let back in.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The line of whoever holds the match is pulled, again and again, at every moment of a turn.</summary>
public class PulledLineTests
{
    static readonly TimeSpan Normal = TimeSpan.FromMilliseconds(60), Silent = TimeSpan.FromHours(1);

    readonly MatchTable table = new(TestMatch.Facts(2, matchSeconds: 3600));
    readonly List<MatchPeer> peers = [];
    readonly Dictionary<(int Seat, int Turn), int> seen = [];

    [Theory]
    [InlineData(1, false)]
    [InlineData(3.5, false)]
    [InlineData(0.5, true)]
    public void Nobody_sees_a_roll_or_a_move_that_does_not_stand(double seconds, bool breaks)
    {
        Join(1);
        Join(2);
        foreach (var peer in peers) table.Follow(peer);
        table.RunUntil(() => peers[0].Match.MatchStarted == 1, atMost: 10);
        for (var moment = 0; moment < 90; moment++)
        {
            // Shifts the cut by 0.02 s each time, from 0 to 0.58 s, and goes through that range
            // three times.
            Play(moment % 30 / 50.0);
            var holder = table.Holder;
            if (breaks)
            {
                table.DropHolder();
                peers.Remove(holder);
            }
            else holder.Room.Lag = Silent;
            Play(seconds);
            // The newcomer takes the seat that the remaining peer does not have: 1 % 2 + 1 = 2,
            // and 2 % 2 + 1 = 1.
            if (breaks) Join(peers[0].Match.GetSeatForNetworkPlayerId(peers[0].Room.LocalPlayer) % 2 + 1);
            else holder.Room.Lag = Normal;
            Play(0.5);
        }
        Assert.True(seen.Count > 90);
    }

    void Join(int seat)
    {
        var peer = table.Join(seat);
        peer.Room.Lag = Normal;
        peer.Match.Rolled += roll => See(roll.Seat, roll.TurnNo, roll.DiceValue);
        peers.Add(peer);
    }

    void Play(double seconds)
    {
        for (var left = seconds * 50; left > 0; left--)
        {
            table.Run(0.02);
            // The count covers finished turns only, so the running one is one more, as in the roll
            // event.
            foreach (var match in peers.Select(peer => peer.Match))
                if (match is { CanReadNetworkedState: true, DiceValue: > 0 and var die, CurrentTurnSeat: var seat })
                    See(seat, match.GetTurnsTaken(seat) + 1, die);
        }
    }

    void See(int seat, int turn, int die) => Assert.True(seen.TryAdd((seat, turn), die) || seen[(seat, turn)] == die,
        $"Turn {turn} of seat {seat}: a {seen[(seat, turn)]} has become a {die}.");
}
