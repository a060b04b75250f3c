using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>What the holder did in a frame.</summary>
[MessagePackObject]
public sealed record RoomFrame(
    [property: Key(0)] RoomPlayer From,
    [property: Key(1)] StateChange Change,
    [property: Key(2)] CallData[] Calls) : RoomMessage;
