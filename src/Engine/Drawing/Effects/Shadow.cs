using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// Draws a copy of the graphic beside it, in one colour and behind it. Several work one on the other.
/// </summary>
public class Shadow : Component, IDrawn
{
    static readonly Vector2[] Once = [Vector2.One];

    public Color Color { get; set => Set(ref field, value); } = new(0, 0, 0, 0.5f);

    /// <summary>To the right and up.</summary>
    public Vector2 Distance { get; set => Set(ref field, value); } = new(1, -1);

    /// <summary>
    /// Fades with the graphic's own colour; without it the copy shows even when the graphic does not.
    /// </summary>
    public bool FollowsAlpha { get; set => Set(ref field, value); } = true;

    /// <summary>Where the copies lie, in distances.</summary>
    internal virtual ReadOnlySpan<Vector2> Copies => Once;

    internal int Stamp => HashCode.Combine(Color, Distance, FollowsAlpha, Copies.Length);

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Node?.Touch();
    }
}
