namespace LudoMivel.Engine;

/// <summary>Distances kept free inside a rectangle's edges.</summary>
public readonly record struct Margins(float Left, float Top, float Right, float Bottom)
{
    public float Width => Left + Right;

    public float Height => Top + Bottom;
}
