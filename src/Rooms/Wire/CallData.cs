using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>A remote call on its way, its arguments packed.</summary>
[MessagePackObject]
public sealed record CallData([property: Key(0)] int Id, [property: Key(1)] byte[] Arguments);
