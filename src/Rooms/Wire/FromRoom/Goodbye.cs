using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>The relay ends the connection and says why.</summary>
[MessagePackObject]
public sealed record Goodbye([property: Key(0)] StopReason Reason, [property: Key(1)] string Text) : RoomMessage;
