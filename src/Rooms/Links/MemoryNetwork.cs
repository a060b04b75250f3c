using LudoMivel.Rooms.Wire;
using Microsoft.Extensions.Logging.Abstractions;

namespace LudoMivel.Rooms;

/// <summary>The way to a relay in this process: for playing alone, for the relay's own host, and for tests.</summary>
/// <param name="tickets">Checks the peers' tickets; without it, every start is believed as it stands.</param>
public sealed class MemoryNetwork(TimeProvider time, Relay relay, TicketSigner? tickets) : IRoomNetwork
{
    /// <summary>With a relay of its own.</summary>
    public MemoryNetwork(TimeProvider time) : this(time, new(time, new(), NullLogger<Relay>.Instance), null) { }

    public TimeProvider Time => time;

    public Relay Relay => relay;

    public IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver)
    {
        var link = new MemoryLink(relay, deliver);
        var ticket = tickets is null
            ? new(start.UserId, request.Room, request.Players, request.Scene)
            : tickets.Check(request.Ticket, request.Room);
        if (!start.SinglePlayer && relay.IsRefused(start.Transport)) deliver(new Lost(StopReason.Error));
        else if (ticket is null) deliver(new Goodbye(StopReason.TicketRefused, ""));
        else link.Join(request, ticket);
        return link;
    }
}
