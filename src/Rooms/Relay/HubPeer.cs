using System.Threading.Channels;
using LudoMivel.Rooms.Wire;
using Microsoft.AspNetCore.SignalR;

namespace LudoMivel.Rooms;

/// <summary>A peer on the net: its queue of messages, and how fast it may speak.</summary>
sealed class HubPeer(HubCallerContext connection, RelayLimits limits, TimeProvider time) : IRelayPeer
{
    const int LongestQueue = 2048;

    readonly Channel<byte[]> queue =
        Channel.CreateBounded<byte[]>(new BoundedChannelOptions(LongestQueue) { SingleReader = true });
    double turns = limits.MessagesPerSecond;
    long turnsAt = time.GetTimestamp();

    /// <summary>Set once it has joined.</summary>
    public Member? Member;

    public ChannelReader<byte[]> Messages => queue.Reader;

    public void Deliver(Packet packet)
    {
        if (!queue.Writer.TryWrite(packet.Bytes)) connection.Abort();
    }

    public void Refuse(StopReason reason)
    {
        Deliver(new(new Goodbye(reason, "")));
        Close();
    }

    /// <summary>Ends the stream behind what is queued; the peer hangs up when it has read it.</summary>
    public void Close()
    {
        queue.Writer.TryComplete();
        _ = HangUpLater();
    }

    /// <summary>How long the next message has to wait.</summary>
    public TimeSpan TakeTurn()
    {
        var now = time.GetTimestamp();
        turns = Math.Min(limits.MessagesPerSecond,
            turns + time.GetElapsedTime(turnsAt, now).TotalSeconds * limits.MessagesPerSecond) - 1;
        turnsAt = now;
        return turns >= 0 ? TimeSpan.Zero : TimeSpan.FromSeconds(-turns / limits.MessagesPerSecond);
    }

    async Task HangUpLater()
    {
        await Task.Delay(TimeSpan.FromSeconds(3));
        connection.Abort();
    }
}
