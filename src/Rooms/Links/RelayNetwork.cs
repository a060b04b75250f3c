using LudoMivel.Rooms.Wire;

namespace LudoMivel.Rooms;

/// <summary>A relay on the net, by the address it was mapped to.</summary>
public sealed class RelayNetwork(Uri address, TimeProvider? time = null) : IRoomNetwork
{
    internal const string TransportField = "transport";

    public TimeProvider Time { get; } = time ?? TimeProvider.System;

    public IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver)
    {
        var link = new HubLink(address, start, deliver);
        _ = Task.Run(() => link.Run(request));
        return link;
    }
}
