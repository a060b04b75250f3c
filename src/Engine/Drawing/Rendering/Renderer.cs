using System.Runtime.InteropServices;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Draws all canvases of the loaded scenes.</summary>
public sealed class Renderer
{
    readonly DrawList list = new();
    readonly Changes changes = new();
    readonly List<int> open = [];
    SKCanvas canvas = null!;

    /// <summary>The parts of the canvas that the last drawing touched.</summary>
    public IReadOnlyList<SKRectI> Touched => changes.Areas;

    /// <summary>
    /// Draws the whole screen over an area of the given size at the upper left of the canvas. A canvas that still shows
    /// what this renderer drew last gets only what has changed since.
    /// </summary>
    public void Draw(SKCanvas target, int width, int height, bool showsLast = false)
    {
        canvas = target;
        list.Collect(width, height);
        if (showsLast) changes.Find(list.Items);
        else changes.Begin(list.Items, new SKRectI(0, 0, width, height));
        foreach (var area in changes.Areas) Draw(area);
    }

    void Draw(SKRectI area)
    {
        canvas.Save();
        canvas.ClipRect(area);
        canvas.Clear(SKColors.Black);
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(list.Items))
        {
            if (!item.Bounds.IntersectsWith(area)) continue;
            OpenMasks(item.Mask);
            Brush.Smooth = item.Matrix.SkewX != 0 || item.Matrix.SkewY != 0;
            Draw(item, item.Matrix, item.Ink, item.Shadows);
        }
        OpenMasks(-1);
        canvas.Restore();
    }

    /// <summary>Every effect copies the graphic together with what the effects before it have made of it.</summary>
    void Draw(in DrawItem item, in SKMatrix matrix, in Ink ink, int shadows)
    {
        if (shadows == 0)
        {
            canvas.SetMatrix(matrix);
            item.Graphic.Paint(canvas, ink);
            return;
        }
        var shadow = list.Shadows[item.FirstShadow + shadows - 1];
        if (shadow.Color.A > 0)
        {
            var shaded = ink.Shaded(shadow.Color, shadow.FollowsAlpha);
            foreach (var copy in shadow.Copies)
            {
                var offset = copy * shadow.Distance;
                Draw(item, Moved(matrix, offset.X, -offset.Y), shaded, shadows - 1);
            }
        }
        Draw(item, matrix, ink, shadows - 1);
    }

    /// <summary>Leaves those masks open that lie around the wanted one, and opens the missing ones.</summary>
    void OpenMasks(int wanted)
    {
        while (open.Count > 0 && !IsAround(open[^1], wanted))
        {
            list.Masks[open[^1]].Close(canvas);
            open.RemoveAt(open.Count - 1);
        }
        if (wanted >= 0 && (open.Count == 0 || open[^1] != wanted)) Open(wanted);
    }

    void Open(int mask)
    {
        var above = list.Masks[mask].Above;
        if (above >= 0 && (open.Count == 0 || open[^1] != above)) Open(above);
        list.Masks[mask].Open(canvas);
        open.Add(mask);
    }

    bool IsAround(int mask, int inner)
    {
        while (inner > mask) inner = list.Masks[inner].Above;
        return inner == mask;
    }

    static SKMatrix Moved(SKMatrix m, float x, float y)
    {
        m.TransX += x * m.ScaleX + y * m.SkewX;
        m.TransY += x * m.SkewY + y * m.ScaleY;
        return m;
    }
}
