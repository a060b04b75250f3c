namespace LudoMivel.Rooms;

/// <summary>The relay's end of a peer's connection. Neither operation blocks.</summary>
interface IRelayPeer
{
    void Deliver(Packet packet);

    void Close();
}
