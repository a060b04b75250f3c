using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>The object changed hands. Carries the whole state, which also sets a former holder right.</summary>
[MessagePackObject]
public sealed record NewHolder(
    [property: Key(0)] int Player,
    [property: Key(1)] int Term,
    [property: Key(2)] int Served,
    [property: Key(3)] StateBlock State) : RoomMessage;
