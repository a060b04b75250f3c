using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>A shadow to all four corners.</summary>
public sealed class Outline : Shadow
{
    static readonly Vector2[] Corners = [new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];

    internal override ReadOnlySpan<Vector2> Copies => Corners;
}
