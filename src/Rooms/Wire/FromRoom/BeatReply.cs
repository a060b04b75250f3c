using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>The answer to a beat, with the room's time.</summary>
[MessagePackObject]
public sealed record BeatReply([property: Key(0)] long SentAt, [property: Key(1)] long RoomTime) : RoomMessage;
