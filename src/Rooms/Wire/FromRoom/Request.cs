using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>A call for the holder, numbered so that it is served once.</summary>
[MessagePackObject]
public sealed record Request(
    [property: Key(0)] int Number,
    [property: Key(1)] RoomPlayer From,
    [property: Key(2)] CallData Call,
    [property: Key(3)] int Tick) : RoomMessage;
