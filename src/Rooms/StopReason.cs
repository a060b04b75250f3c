namespace LudoMivel.Rooms;

/// <summary>Why a start failed or a room ended for this peer. Callers may compare the names as text.</summary>
public enum StopReason
{
    Ok,

    /// <summary>The relay could not be reached, or not on this transport.</summary>
    Error,

    /// <summary>Nothing was heard from the relay for too long.</summary>
    Timeout,

    /// <summary>The connection broke without a word.</summary>
    SocketClosed,

    /// <summary>The relay ended the connection and said why, see <see cref="RoomClient.ServerMessage"/>.</summary>
    EndedByServer,

    /// <summary>This peer closed the room itself.</summary>
    ClosedHere,

    TicketRefused,
    RoomFull,

    /// <summary>The room plays another scene, or its shared object is declared differently.</summary>
    WrongScene,
}
