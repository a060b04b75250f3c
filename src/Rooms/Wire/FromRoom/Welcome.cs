using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>The room as a peer finds it on joining.</summary>
[MessagePackObject]
public sealed record Welcome(
    [property: Key(0)] int Player,
    [property: Key(1)] RoomPlayer[] Players,
    [property: Key(2)] long RoomTime,
    [property: Key(3)] NewHolder Holder) : RoomMessage;
