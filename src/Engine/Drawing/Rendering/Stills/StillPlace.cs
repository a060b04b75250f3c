using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>
/// Where a graphic stands that may be kept as a still: a whole pixel and some eighths. So a few stills serve all its
/// places, while slow motion stays smooth.
/// </summary>
readonly record struct StillPlace(SKPointI Pixel, Vector2 Beyond)
{
    const float Steps = 8, Margin = 1 / 128f;

    /// <summary>Plain rectangles, texts and meshes are drawn as fast as their picture would be.</summary>
    public static bool Suits(in DrawItem item) =>
        item.Graphic is { Rewritten: null, IsPlain: false } and not (TextGraphic or MeshGraphic);

    public static StillPlace Of(in DrawItem item)
    {
        var (matrix, size) = (item.Matrix, item.Look.Box.Size);
        var pixel = new SKPointI(PixelGrid.Pixel(matrix.M31 + 0.5f), PixelGrid.Pixel(matrix.M32 + 0.5f));
        return new(pixel, new Vector2(
            Step(matrix.M31 - pixel.X, size.X * matrix.M11), Step(matrix.M32 - pixel.Y, size.Y * matrix.M22)));
    }

    /// <summary>Drawn afresh it stands where its still would, so that nothing jumps when one is made.</summary>
    public static Matrix3x2 Matrix(in DrawItem item)
    {
        if (!Suits(item)) return item.Matrix;
        var place = Of(item);
        return item.Matrix with { Translation = new Vector2(place.Pixel.X, place.Pixel.Y) + place.Beyond };
    }

    /// <summary>The nearest step that leaves both edges on their pixels: neighbours that touch show no seam.</summary>
    static float Step(float beyond, float length)
    {
        var far = MathF.Floor(beyond + length + 0.5f) - length;
        var (least, most) = (Math.Max(-0.5f, far - 0.5f) + Margin, Math.Min(0.5f, far + 0.5f) - Margin);
        return least < most ? Math.Clamp(MathF.Round(beyond * Steps) / Steps, least, most) : beyond;
    }
}
