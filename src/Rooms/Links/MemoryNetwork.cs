using LudoMivel.Rooms.Wire;
using Microsoft.Extensions.Logging.Abstractions;

namespace LudoMivel.Rooms;

/// <summary>
/// A relay in this process, for playing alone and for tests. The user is taken from the start as it stands.
/// </summary>
public sealed class MemoryNetwork(TimeProvider time) : IRoomNetwork
{
    public TimeProvider Time => time;

    public Relay Relay { get; } = new(time, new RelayLimits(), NullLogger<Relay>.Instance);

    public IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver)
    {
        var link = new MemoryLink(Relay, deliver);
        if (!start.SinglePlayer && Relay.IsRefused(start.Transport)) deliver(new Lost(StopReason.Error));
        else link.Join(request, start.UserId);
        return link;
    }
}
