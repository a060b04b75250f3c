using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>A player has joined.</summary>
[MessagePackObject]
public sealed record PlayerCame([property: Key(0)] RoomPlayer Player) : RoomMessage;
