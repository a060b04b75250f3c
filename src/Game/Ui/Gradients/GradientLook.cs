namespace LudoMivel.Game;

/// <summary>Three colours along a line, y downwards; the middle one lies at a share of the way.</summary>
public readonly record struct GradientLook(
    Vector2 From, Vector2 To, Color First, Color Middle, Color Last, float MiddleAt = 0.5f)
{
    public static GradientLook Down(Vector2 size, Color top, Color bottom) =>
        new(default, new Vector2(0, size.Y), top, top.Blend(bottom, 0.5f), bottom);
}
