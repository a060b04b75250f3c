using LudoMivel.Rooms;

namespace LudoMivel.Game;

/// <summary>
/// Hears what happens to a session. Each notice names its runner: one that was closed here still sends a late "shut
/// down", with the reason <see cref="StopReason.ClosedHere"/>.
/// </summary>
public interface IRoomListener
{
    void PlayerJoined(RoomRunner runner, int player);

    void PlayerLeft(RoomRunner runner, int player);

    void ConnectedToServer(RoomRunner runner);

    /// <summary><see cref="StopReason.EndedByServer"/>: the server ended the connection and said why.</summary>
    void DisconnectedFromServer(RoomRunner runner, StopReason reason);

    void ShutDown(RoomRunner runner, StopReason reason);

    void ConnectFailed(RoomRunner runner, StopReason reason);
}
