using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>The pixels of a target, and where rectangles of the screen fall among them.</summary>
sealed class PixelGrid(int width, int height, Vector2 units)
{
    readonly Matrix3x2 fromScreen = new(width / units.X, 0, 0, -height / units.Y, 0, height);

    public SKRectI Whole { get; } = new(0, 0, width, height);

    public Vector2 Units => units;

    /// <summary>From the upper left corner of a rectangle, y downwards, to pixels.</summary>
    public Matrix3x2 Matrix(Box box)
    {
        var place = box.Place * fromScreen;
        var rect = box.Rect;
        var corner = Vector2.Transform(new Vector2(rect.Min.X, rect.Min.Y + rect.Size.Y), place);
        return new Matrix3x2(place.M11, place.M12, -place.M21, -place.M22, corner.X, corner.Y);
    }

    public static Vector4 Axes(in Matrix3x2 matrix) => new(matrix.M11, matrix.M12, matrix.M21, matrix.M22);

    public static bool IsTurned(in Matrix3x2 matrix) => matrix.M12 != 0 || matrix.M21 != 0;

    /// <summary>Thinner than a pixel: with hard edges it would vanish between two rows of them.</summary>
    public static bool IsHairline(in Matrix3x2 matrix, Vector2 size) =>
        MathF.Abs(size.X * matrix.M11) < 1 || MathF.Abs(size.Y * matrix.M22) < 1;

    public static SKMatrix ForCanvas(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    /// <summary>The pixels that a part of a box can touch, smooth edges included.</summary>
    public static SKRectI Cover(in Matrix3x2 matrix, Rect box, Rect part)
    {
        var half = part.Size / 2;
        var fromCorner = new Vector2(part.Min.X + half.X - box.Min.X, box.Min.Y + box.Size.Y - part.Min.Y - half.Y);
        var middle = Vector2.Transform(fromCorner, matrix);
        var wide = half.X * MathF.Abs(matrix.M11) + half.Y * MathF.Abs(matrix.M21) + 1;
        var high = half.X * MathF.Abs(matrix.M12) + half.Y * MathF.Abs(matrix.M22) + 1;
        return new SKRectI(
            Pixel(middle.X - wide), Pixel(middle.Y - high), Pixel(middle.X + wide) + 1, Pixel(middle.Y + high) + 1);
    }

    /// <summary>The pixels that an upright rectangle surely fills; none for one that is turned or mirrored.</summary>
    public static SKRectI Filled(in Matrix3x2 matrix, Vector2 size)
    {
        const float doubt = 0.01f;
        if (IsTurned(matrix) || matrix.M11 <= 0 || matrix.M22 <= 0) return default;
        var (from, to) = (matrix.Translation, Vector2.Transform(size, matrix));
        var filled = new SKRectI(Pixel(from.X + 0.5f + doubt), Pixel(from.Y + 0.5f + doubt),
            Pixel(to.X + 0.5f - doubt), Pixel(to.Y + 0.5f - doubt));
        return filled is { Width: > 0, Height: > 0 } ? filled : default;
    }

    /// <summary>The rectangle around two, of which either may be empty.</summary>
    public static SKRectI Join(SKRectI a, SKRectI b) => a.Width <= 0 ? b : b.Width <= 0 ? a : SKRectI.Union(a, b);

    public static long Area(SKRectI rect) => (long)rect.Width * rect.Height;

    public static int Pixel(float at) => (int)MathF.Floor(Math.Clamp(at, -1e6f, 1e6f));
}
