using LudoMivel.Rooms;

namespace LudoMivel.Game;

/// <summary>
/// One session in a room. Add it to an object, name a listener, and await <see cref="StartRoom"/>; the scene's
/// <see cref="RoomObject"/> then comes to life. Destroying the runner leaves the room, which raises its last "shut
/// down". A runner serves one start.
/// </summary>
[Order(-1000)]
public sealed class RoomRunner : Component
{
    RoomClient? room;

    /// <summary>The way to the relay. Until the app names one, rooms reach no further than this process.</summary>
    public static IRoomNetwork Network { get; set; } = new MemoryNetwork(new AppTime());

    public IRoomListener? Listener { get; set; }

    /// <summary>True from a successful start until the room ends for this peer.</summary>
    public bool IsRunning => room is { IsRunning: true };

    /// <summary>False while a running session hears nothing from its relay.</summary>
    public bool IsConnectedToServer => room is { IsConnected: true };

    /// <summary>Whether this peer leads the room and holds its object.</summary>
    public bool IsLeader => room is { IsHolder: true };

    /// <summary>Whether the backend holds the room's object itself.</summary>
    public bool IsKept => room is { IsKept: true };

    /// <summary>0 before the room runs.</summary>
    public int LocalPlayer => room?.LocalPlayer ?? 0;

    /// <summary>The connected players, this one included.</summary>
    public IReadOnlyList<RoomPlayer> Players => room?.Players ?? [];

    public double RoundTripSeconds => room?.RoundTripSeconds ?? 0;

    /// <summary>Ends on the main thread, with Ok or the reason of the failure.</summary>
    public Task<StopReason> StartRoom(RoomStart start)
    {
        if (room != null) throw new InvalidOperationException("A runner serves one start.");
        room = new RoomClient(Network, Log.Warning);
        room.PlayerJoined += player => Listener?.PlayerJoined(this, player);
        room.PlayerLeft += player => Listener?.PlayerLeft(this, player);
        room.Connected += () => Listener?.ConnectedToServer(this);
        room.Disconnected += reason => Listener?.DisconnectedFromServer(this, reason);
        room.ShutDown += reason => Listener?.ShutDown(this, reason);
        room.ConnectFailed += reason => Listener?.ConnectFailed(this, reason);
        return room.Start(start, Find.First<RoomObject>(inactive: true)?.Shared);
    }

    protected override void OnUpdate() => room?.Pump();

    protected override void OnDestroy() => room?.Close();
}
