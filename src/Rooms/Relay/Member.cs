using LudoMivel.Rooms.Wire;

namespace LudoMivel.Rooms;

/// <summary>A connected player as its room knows it.</summary>
sealed class Member(Room room, RoomPlayer player, IRelayPeer peer)
{
    public Room Room => room;
    public RoomPlayer Player => player;
    public int Number => player.Number;

    /// <summary>When its frames were last known to go on, in room time.</summary>
    public long HeardAt { get; set; }

    public void Tell(RoomMessage message) => peer.Deliver(new(message));

    public void Tell(Packet packet) => peer.Deliver(packet);

    public void Close() => peer.Close();
}
