using System.Diagnostics;
using LudoMivel.Rooms;

namespace LudoMivel.Bench;

/// <summary>
/// Four players of one room. The last one calls the holder, who changes a value and tells everybody; the delay runs
/// until
/// the caller hears of it.
/// </summary>
sealed class LoadedRoom
{
    static readonly long Pause = Stopwatch.Frequency / RoomLoad.CallsPerSecond;

    readonly RoomClient[] players = new RoomClient[4];
    readonly RemoteCall<long> ask;
    long nextAt = Stopwatch.GetTimestamp() + Random.Shared.NextInt64(Pause);

    public LoadedRoom(string name, Uri address, TicketSigner tickets, Action<double> report)
    {
        var starts = new Task[players.Length];
        ask = null!;
        for (var i = 0; i < players.Length; i++)
        {
            var isCaller = i == players.Length - 1;
            var shared = new SharedObject();
            var played = shared.Int("Played");
            RemoteCall<long>? told = null;
            ask = shared.ToHolder<long>((sentAt, _) =>
            {
                played.Value++;
                told!.Send(sentAt);
            });
            told = shared.ToAll<long>((sentAt, _) =>
            {
                if (isCaller) report(Stopwatch.GetElapsedTime(sentAt).TotalMilliseconds);
            });
            players[i] = new RoomClient(new RelayNetwork(address));
            var start = new RoomStart { Room = name, Ticket = tickets.Issue(new($"{i}", name, Players: 4)) };
            starts[i] = players[i].Start(start, shared);
        }
        Started = Task.WhenAll(starts);
    }

    public Task Started { get; }

    public void Step(long now)
    {
        foreach (var player in players) player.Pump();
        if (!Started.IsCompleted || now < nextAt) return;
        nextAt += Pause;
        ask.Send(now);
    }
}
