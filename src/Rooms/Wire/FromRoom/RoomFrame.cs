using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>What the holder did in a frame. It comes back to the holder too, which shows it only then.</summary>
[MessagePackObject]
public sealed record RoomFrame(
    [property: Key(0)] RoomPlayer From,
    [property: Key(1)] StateChange Change,
    [property: Key(2)] CallData[] Calls) : RoomMessage;
