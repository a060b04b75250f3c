using Microsoft.Extensions.Logging.Abstractions;

namespace LudoMivel.Rooms;

/// <summary>
/// Several peers in one process, on a clock that the test turns:
/// <code>
/// var trial = new RoomTrial();
/// var ada = trial.Join("table", "ada", adasMatch.Shared);
/// var ben = trial.Join("table", "ben", bensMatch.Shared);
/// trial.Run(seconds: 3);
/// trial.Relay.DropHolder("table");
/// </code>
/// </summary>
public sealed class RoomTrial
{
    static readonly TimeSpan Frame = TimeSpan.FromSeconds(1.0 / RoomClock.TicksPerSecond);
    static readonly TimeSpan SweepEvery = TimeSpan.FromSeconds(1);

    readonly List<RoomClient> clients = [];
    long sweptAt;

    public RoomTrial() => Network = new MemoryNetwork(Clock);

    /// <summary>One whose peers need tickets.</summary>
    public RoomTrial(TestClock clock, TicketSigner tickets)
    {
        Clock = clock;
        Network = new MemoryNetwork(clock, new(clock, new(), NullLogger<Relay>.Instance), tickets);
    }

    public TestClock Clock { get; } = new();

    public MemoryNetwork Network { get; }

    /// <summary>Has the switches: refuse a transport, cut off a player, drop the holder, empty a room.</summary>
    public Relay Relay => Network.Relay;

    public RoomClient Join(string room, string userId, SharedObject? shared = null, int players = 4) =>
        Start(new RoomStart { Room = room, UserId = userId, Players = players }, shared);

    public RoomClient PlayAlone(SharedObject? shared = null) =>
        Start(new RoomStart { Room = "alone", SinglePlayer = true, Players = 1 }, shared);

    public RoomClient Start(RoomStart start, SharedObject? shared = null)
    {
        var client = new RoomClient(Network);
        clients.Add(client);
        client.Start(start, shared);
        Settle();
        return client;
    }

    /// <summary>Turns the clock, tick by tick, with a pump of every peer at each.</summary>
    public void Run(double seconds)
    {
        for (var left = (int)Math.Ceiling(seconds * RoomClock.TicksPerSecond); left > 0; left--)
        {
            Clock.Turn(Frame);
            foreach (var client in clients.ToArray()) client.Pump();
            if (Clock.GetElapsedTime(sweptAt) < SweepEvery) continue;
            sweptAt = Clock.GetTimestamp();
            Relay.Sweep();
        }
    }

    /// <summary>Lets messages go round without time passing.</summary>
    public void Settle()
    {
        for (var round = 0; round < 3; round++)
            foreach (var client in clients.ToArray())
                client.Pump();
    }
}
