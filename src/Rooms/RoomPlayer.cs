using MessagePack;

namespace LudoMivel.Rooms;

/// <summary>A connected player. Numbers go up from 1 and are never reused in a room.</summary>
[MessagePackObject]
public sealed record RoomPlayer([property: Key(0)] int Number, [property: Key(1)] string UserId);
