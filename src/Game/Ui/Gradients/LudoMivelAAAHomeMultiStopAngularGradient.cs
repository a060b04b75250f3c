using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Fills its rectangle with three colours in any direction, whatever its own colour is.</summary>
public sealed class LudoMivelAAAHomeMultiStopAngularGradient : Graphic
{
    readonly GradientDrawing drawing = new();

    public Color Color0 { get; set => Set(ref field, value); } = new(1, 0.89f, 0.31f);

    public Color Color1 { get; set => Set(ref field, value); } = new(0.973f, 0.71f, 0.184f);

    public Color Color2 { get; set => Set(ref field, value); } = new(1, 0.482f, 0.196f);

    /// <summary>Where the middle colour lies, 0 to 1.</summary>
    public float Stop1 { get; set => Set(ref field, value); } = 0.49f;

    /// <summary>0 runs upwards, 90 to the right.</summary>
    public float AngleDegrees { get; set => Set(ref field, value); } = 128;

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        var size = Box.Size;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(AngleDegrees));
        var reach = new Vector2(sin, -cos) * (MathF.Abs(sin) * size.X + MathF.Abs(cos) * size.Y) / 2;
        var look = new GradientLook(size / 2 - reach, size / 2 + reach, Color0, Color1, Color2, Stop1);
        drawing.Draw(canvas, size, look, ink);
    }
}
