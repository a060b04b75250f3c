using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>A player has left.</summary>
[MessagePackObject]
public sealed record PlayerWent([property: Key(0)] int Player) : RoomMessage;
