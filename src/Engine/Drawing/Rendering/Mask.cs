using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>One rectangle or shape that what is drawn below it must keep inside.</summary>
sealed class Mask
{
    readonly record struct Form(
        Mask? Above, int AboveVersion, Matrix3x2 Matrix, Vector2 Size, Vector2 Softness, Graphic? Shape, int Stamp);

    static readonly Ink Solid = new(Color.White, InkKind.Flat);
    static readonly SKPaint Keep = new() { BlendMode = SKBlendMode.DstIn };
    static readonly SKPaint Rising = new()
    {
        BlendMode = SKBlendMode.DstIn,
        Shader = SKShader.CreateLinearGradient(
            default, new SKPoint(1, 0), [SKColors.Transparent, SKColors.White], SKShaderTileMode.Clamp),
    };

    Form form;
    DrawItem shapeItem;
    StillUse shapeUse;
    int depth;

    /// <summary>Another one whenever this mask or one around it has changed.</summary>
    public int Version { get; private set; }

    /// <summary>What can be seen through it and all masks around it.</summary>
    public SKRectI Bounds { get; private set; }

    /// <summary>Where it and all masks around it leave the pixels as they are drawn.</summary>
    public SKRectI Untouched { get; private set; }

    SKMatrix Matrix => PixelGrid.ForCanvas(form.Matrix);

    Vector2 Size => form.Size;

    SKRect Area => new(0, 0, Size.X, Size.Y);

    bool IsLayer => form.Shape is not null || form.Softness != Vector2.Zero;

    /// <param name="shape">The graphic that gives the shape; without one it is the rectangle.</param>
    public Mask Lay(Box box, Mask? above, Vector2 softness, Graphic? shape, DrawTree tree)
    {
        var grid = tree.Grid;
        var laid = new Form(above, above?.Version ?? 0, grid.Matrix(box), box.Size, softness, shape, shape?.Stamp ?? 0);
        if (laid == form && Version > 0) return this;
        form = laid;
        Version++;
        depth = (above?.depth ?? 0) + 1;
        var extent = PixelGrid.Cover(form.Matrix, box.Rect, box.Rect);
        Bounds = SKRectI.Intersect(extent, above?.Bounds ?? grid.Whole);
        var filled = IsLayer ? default : PixelGrid.Filled(form.Matrix, Size);
        Untouched = SKRectI.Intersect(filled, above?.Untouched ?? grid.Whole);
        var look = new ItemLook(form.Stamp, box.Rect, Solid, Shadows: 0, PixelGrid.Axes(form.Matrix));
        shapeUse.Changed(tree.Age, keepsLook: look == shapeItem.Look);
        shapeItem = new DrawItem(shape, look, form.Matrix, Mask: null, MaskVersion: 0, extent, Bounds);
        return this;
    }

    /// <summary>Closes the open masks that do not lie around the wanted one, and opens the missing ones.</summary>
    public static void Switch(SKCanvas canvas, Mask? open, Mask? wanted, Stills stills)
    {
        if (open == wanted) return;
        if (open is not null && open.depth >= (wanted?.depth ?? 0))
        {
            open.Close(canvas);
            Switch(canvas, open.form.Above, wanted, stills);
            return;
        }
        Switch(canvas, open, wanted!.form.Above, stills);
        wanted.Open(canvas, stills);
    }

    void Open(SKCanvas canvas, Stills stills)
    {
        canvas.Save();
        stills.Fetch(shapeItem, ref shapeUse);
        shapeUse.Still?.Clip(canvas, shapeUse.At);
        canvas.SetMatrix(Matrix);
        canvas.ClipRect(Area, SKClipOperation.Intersect, antialias: PixelGrid.IsTurned(form.Matrix));
        if (IsLayer) canvas.SaveLayer(Area, null);
    }

    void Close(SKCanvas canvas)
    {
        if (IsLayer)
        {
            canvas.SetMatrix(Matrix);
            if (form.Shape is null) Soften(canvas);
            else if (shapeUse.Still is { } still)
            {
                // Where the shape is opaque there is nothing to take away, and that is nearly all of a card.
                canvas.ResetMatrix();
                canvas.ClipRect(shapeUse.Opaque, SKClipOperation.Difference);
                still.Draw(canvas, shapeUse.At, Keep);
            }
            else
            {
                canvas.SaveLayer(Area, Keep);
                canvas.SetMatrix(PixelGrid.ForCanvas(StillPlace.Matrix(shapeItem)));
                Brush.Smooth = PixelGrid.IsTurned(form.Matrix);
                form.Shape.Draw(canvas, Solid);
                canvas.Restore();
            }
            canvas.Restore();
        }
        canvas.Restore();
    }

    void Soften(SKCanvas canvas)
    {
        var (x, y) = (Math.Min(form.Softness.X, Size.X / 2), Math.Min(form.Softness.Y, Size.Y / 2));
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
