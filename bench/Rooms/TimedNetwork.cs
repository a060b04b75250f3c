using System.Collections.Concurrent;
using System.Diagnostics;
using LudoMivel.Rooms;
using LudoMivel.Rooms.Wire;

namespace LudoMivel.Bench;

/// <summary>The way to the operator's relay, and how long each call waits for the holder's answer.</summary>
sealed class TimedNetwork(Uri address, ConcurrentBag<double> waits) : IRoomNetwork
{
    readonly RelayNetwork relay = new(new Uri(address, RelaySetup.DefaultPath));

    public TimeProvider Time => relay.Time;

    public IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver)
    {
        var watch = new Watch(waits);
        return new Timed(relay.Join(request, start, message =>
        {
            if (message is RoomFrame) watch.Hear();
            deliver(message);
        }), watch);
    }

    sealed class Watch(ConcurrentBag<double> waits)
    {
        long askedAt;

        public void Ask() => Interlocked.CompareExchange(ref askedAt, Stopwatch.GetTimestamp(), 0);

        public void Hear()
        {
            if (Interlocked.Exchange(ref askedAt, 0) is not 0 and var since)
                waits.Add(Stopwatch.GetElapsedTime(since).TotalMilliseconds);
        }
    }

    sealed class Timed(IRelayLink link, Watch watch) : IRelayLink
    {
        public void Send(PeerMessage message)
        {
            if (message is AskHolder) watch.Ask();
            link.Send(message);
        }

        public void Close() => link.Close();
    }
}
