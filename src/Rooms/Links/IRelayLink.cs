using LudoMivel.Rooms.Wire;

namespace LudoMivel.Rooms;

/// <summary>One peer's connection to its relay.</summary>
public interface IRelayLink
{
    /// <summary>Never blocks; messages arrive in the order sent.</summary>
    void Send(PeerMessage message);

    void Close();
}
