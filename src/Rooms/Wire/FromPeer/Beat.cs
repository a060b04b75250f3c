using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>
/// Sent once a second: measures the round trip, sets the clock, and shows that the peer's frames go on.
/// </summary>
[MessagePackObject]
public sealed record Beat([property: Key(0)] long SentAt) : PeerMessage;
