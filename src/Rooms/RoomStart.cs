namespace LudoMivel.Rooms;

/// <summary>What a peer asks for when it starts.</summary>
public sealed record RoomStart
{
    public const string Tcp = "Tcp", Udp = "Udp", WebSocketSecure = "WebSocketSecure";

    public required string Room { get; init; }

    /// <summary>Plays alone in this process, without a relay or a ticket.</summary>
    public bool SinglePlayer { get; init; }

    /// <summary>The scene in which the shared object lies; all peers of a room play the same one.</summary>
    public int Scene { get; init; }

    /// <summary>How many players the room takes, 1 to 4. The ticket decides; without one, the first peer.</summary>
    public int Players { get; init; } = 2;

    /// <summary>Only used within one process; a relay on the net takes the user from the ticket.</summary>
    public string UserId { get; init; } = "";

    /// <summary>Issued by the backend for this user and this room.</summary>
    public string Ticket { get; init; } = "";

    public string Transport { get; init; } = Tcp;

    /// <summary>Lets the connection take another route when the transport is not to be had.</summary>
    public bool TransportFallback { get; init; } = true;

    /// <summary>How long the room outlives its last player; the longest wish of its players counts.</summary>
    public TimeSpan KeepEmptyRoom { get; init; } = TimeSpan.FromSeconds(120);
}
