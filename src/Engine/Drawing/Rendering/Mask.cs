using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>One rectangle or shape that what is drawn below it must keep inside.</summary>
/// <param name="Above">The mask around this one, or −1.</param>
/// <param name="Shape">The graphic that gives the shape; without one it is the rectangle.</param>
/// <param name="Bounds">What can be seen through it and all masks around it.</param>
readonly record struct Mask(
    int Above, SKMatrix Matrix, Vector2 Size, Vector2 Softness, Graphic? Shape, SKRectI Bounds, int Stamp)
{
    static readonly Ink Solid = new(Color.White, InkKind.Flat);
    static readonly SKPaint Keep = new() { BlendMode = SKBlendMode.DstIn };
    static readonly SKPaint Rising = new()
    {
        BlendMode = SKBlendMode.DstIn,
        Shader = SKShader.CreateLinearGradient(
            default, new SKPoint(1, 0), [SKColors.Transparent, SKColors.White], SKShaderTileMode.Clamp),
    };

    SKRect Area => new(0, 0, Size.X, Size.Y);

    bool IsLayer => Shape is not null || Softness != Vector2.Zero;

    public void Open(SKCanvas canvas)
    {
        canvas.Save();
        canvas.SetMatrix(Matrix);
        canvas.ClipRect(Area, SKClipOperation.Intersect, antialias: Matrix.SkewX != 0 || Matrix.SkewY != 0);
        if (IsLayer) canvas.SaveLayer(Area, null);
    }

    public void Close(SKCanvas canvas)
    {
        if (IsLayer)
        {
            canvas.SetMatrix(Matrix);
            if (Shape is null) Soften(canvas);
            else
            {
                canvas.SaveLayer(Area, Keep);
                Shape.Draw(canvas, Solid);
                canvas.Restore();
            }
            canvas.Restore();
        }
        canvas.Restore();
    }

    void Soften(SKCanvas canvas)
    {
        var (x, y) = (Math.Min(Softness.X, Size.X / 2), Math.Min(Softness.Y, Size.Y / 2));
        if (x > 0)
        {
            Fade(canvas, new SKMatrix(x, 0, 0, 0, Size.Y, 0, 0, 0, 1));
            Fade(canvas, new SKMatrix(-x, 0, Size.X, 0, Size.Y, 0, 0, 0, 1));
        }
        if (y <= 0) return;
        Fade(canvas, new SKMatrix(0, Size.X, 0, y, 0, 0, 0, 0, 1));
        Fade(canvas, new SKMatrix(0, Size.X, 0, -y, 0, Size.Y, 0, 0, 1));
    }

    /// <summary>Fades a strip along an edge; the matrix lays a unit square over it, from the edge inwards.</summary>
    void Fade(SKCanvas canvas, SKMatrix strip)
    {
        canvas.SetMatrix(SKMatrix.Concat(Matrix, strip));
        canvas.DrawRect(0, 0, 1, 1, Rising);
    }
}
