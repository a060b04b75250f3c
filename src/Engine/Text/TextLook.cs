using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// What is drawn around the letters. Lengths are parts of the font's size; the shadow's offset goes right and up.
/// </summary>
public sealed record TextLook
{
    public static readonly TextLook Plain = new();

    public Color OutlineColor { get; init; }

    public float OutlineWidth { get; init; }

    public Color ShadowColor { get; init; }

    public Vector2 ShadowOffset { get; init; }

    public float ShadowSoftness { get; init; }
}
