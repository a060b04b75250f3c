using LudoMivel.Rooms.Wire;

namespace LudoMivel.Rooms;

/// <summary>
/// The way to a relay: <see cref="RelayNetwork"/> over the net, <see cref="MemoryNetwork"/> in this process.
/// </summary>
public interface IRoomNetwork
{
    TimeProvider Time { get; }

    /// <summary>
    /// Begins to join. Everything that follows is delivered, on any thread: a welcome, a refusal, a loss.
    /// </summary>
    IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver);
}
