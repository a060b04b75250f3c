using System.Collections.Concurrent;
using System.Diagnostics;
using LudoMivel.Rooms;

namespace LudoMivel.Bench;

/// <summary>Rooms full of players who play by themselves.</summary>
sealed class RoomLoad(Uri address, TicketSigner tickets)
{
    public const int CallsPerSecond = 10;
    const int Threads = 4;

    readonly ConcurrentBag<double> delays = [];
    readonly List<LoadedRoom>[] rooms = [.. Enumerable.Range(0, Threads).Select(_ => new List<LoadedRoom>())];
    int count;
    bool running;

    public async Task Grow(int wanted)
    {
        if (!running)
        {
            running = true;
            foreach (var share in rooms) new Thread(() => Play(share)) { IsBackground = true }.Start();
        }
        while (count < wanted)
        {
            var starting = new List<Task>();
            for (var batch = 0; batch < 25 && count < wanted; batch++, count++)
            {
                var room = new LoadedRoom($"room {count}", address, tickets, delays.Add);
                lock (rooms[count % Threads]) rooms[count % Threads].Add(room);
                starting.Add(room.Started);
            }
            await Task.WhenAll(starting);
            await Task.Yield(); // A start ends inside a pump, on the thread that plays.
        }
    }

    public async Task<double[]> Measure(TimeSpan time)
    {
        await Task.Delay(2000);
        delays.Clear();
        await Task.Delay(time);
        return [.. delays];
    }

    static void Play(List<LoadedRoom> share)
    {
        while (true)
        {
            lock (share)
                foreach (var room in share)
                    room.Step(Stopwatch.GetTimestamp());
            Thread.Sleep(1);
        }
    }
}
