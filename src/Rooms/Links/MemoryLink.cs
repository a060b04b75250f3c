/*
 * Joins a peer to the relay by direct calls, with no queue or packing: what the peer sends runs in
 * the room on the caller's thread, and what the room tells goes straight to the callback.
 */
using LudoMivel.Rooms.Wire;

namespace LudoMivel.Rooms;

/// <summary>Both ends of a connection within one process.</summary>
sealed class MemoryLink(Relay relay, Action<RoomMessage> deliver) : IRelayLink, IRelayPeer
{
    Member? member;
    bool closed;

    public void Join(JoinRequest request, RoomTicket ticket)
    {
        var answer = relay.Join(request, ticket, this, out member);
        if (answer != StopReason.Ok) deliver(new Goodbye(answer, ""));
    }

    public void Send(PeerMessage message)
    {
        if (closed) return;
        member?.Room.Receive(member, message);
    }

    void IRelayLink.Close()
    {
        // Set before leaving, so nothing more is delivered, not even a loss.
        closed = true;
        member?.Room.Leave(member);
    }

    void IRelayPeer.Deliver(Packet packet)
    {
        if (!closed) deliver(packet.Message);
    }

    void IRelayPeer.Close()
    {
        if (closed) return;
        closed = true;
        deliver(new Lost(StopReason.SocketClosed));
    }
}
