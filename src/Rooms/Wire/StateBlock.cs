using MessagePack;

namespace LudoMivel.Rooms.Wire;

/// <summary>All values of a shared object.</summary>
[MessagePackObject]
public sealed record StateBlock([property: Key(0)] int[] Numbers, [property: Key(1)] string[] Texts)
{
    public StateBlock Copy() => new([.. Numbers], [.. Texts]);
}
