using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Draws all canvases of the loaded scenes, from the live values of their objects.</summary>
public sealed class Renderer
{
    readonly List<Canvas> layers = [];
    readonly List<Shadow> shadows = [];
    readonly MaskStack masks = new();
    SKCanvas target = null!;
    Matrix3x2 toTarget;

    /// <summary>Draws the whole screen over an area of the given size at the upper left of the canvas.</summary>
    public void Draw(SKCanvas canvas, float width, float height)
    {
        App.Frame.NeedsDrawing = false;
        target = canvas;
        var screen = App.Screen.Size;
        toTarget = new Matrix3x2(width / screen.X, 0, 0, -height / screen.Y, 0, height);
        canvas.Save();
        masks.Begin(canvas, new SKRect(0, 0, width, height));
        Layers.Collect(layers);
        foreach (var layer in layers)
        {
            masks.CloseAll();
            var above = layer.Node.Parent;
            Visit(layer.Node, above is null ? 1 : FadeGroup.AlphaAt(above), isLayer: true);
        }
        masks.CloseAll();
        canvas.Restore();
    }

    void Visit(Node node, float alpha, bool isLayer = false)
    {
        Graphic? graphic = null;
        ClipRect? clipRect = null;
        ClipShape? clipShape = null;
        var isRewritten = false;
        var firstShadow = shadows.Count;
        var parts = node.ComponentList;
        for (var i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            if (!part.Kind.IsDrawn || !part.Enabled && part is not Canvas) continue;
            switch (part)
            {
                case Graphic it: graphic = it; break;
                case Shadow it: shadows.Add(it); break;
                case VertexEffect: isRewritten = true; break;
                case FadeGroup it: alpha = it.IgnoresAbove ? it.Alpha : alpha * it.Alpha; break;
                case ClipRect it: clipRect = it; break;
                case ClipShape it: clipShape = it; break;
                case Canvas it when !it.Enabled || !isLayer && it.HasOwnOrder:
                    shadows.RemoveRange(firstShadow, shadows.Count - firstShadow);
                    return;
            }
        }
        if (graphic is not null && alpha > 0 && clipShape is not { ShowsGraphic: false })
        {
            graphic.Rewritten = isRewritten && graphic is not MeshGraphic ? graphic.Rewritten ?? MeshPicture.ImageOf(graphic) : null;
            Draw(graphic, alpha, firstShadow);
        }
        shadows.RemoveRange(firstShadow, shadows.Count - firstShadow);
        var depth = masks.Count;
        if (clipRect is not null) masks.Push(clipRect, Matrix(node.Box));
        if (clipShape is not null && graphic is not null) masks.Push(graphic, Matrix(node.Box));
        var children = node.ChildList;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active) Visit(children[i], alpha);
        masks.PopTo(depth);
    }

    void Draw(Graphic graphic, float alpha, int firstShadow)
    {
        var tint = graphic.Tint;
        var ink = new Ink(tint with { A = tint.A * alpha });
        if (ink.Color.A <= 0) return;
        var matrix = Matrix(graphic.Box);
        var reach = graphic.Reach;
        for (var i = firstShadow; i < shadows.Count; i++)
        {
            var distance = Vector2.Abs(shadows[i].Distance);
            reach = new Rect(reach.Min - distance, reach.Size + distance * 2);
        }
        if (!masks.Admits(graphic, matrix, reach)) return;
        Brush.Smooth = matrix.SkewX != 0 || matrix.SkewY != 0;
        DrawWithShadows(graphic, matrix, ink, firstShadow, shadows.Count - 1);
    }

    /// <summary>Every effect copies the graphic together with what the effects before it have made of it.</summary>
    void DrawWithShadows(Graphic graphic, in SKMatrix matrix, in Ink ink, int first, int last)
    {
        if (last < first)
        {
            target.SetMatrix(matrix);
            graphic.Paint(target, ink);
            return;
        }
        var shadow = shadows[last];
        if (shadow.Color.A > 0)
        {
            var shaded = ink.Shaded(shadow.Color, shadow.FollowsAlpha);
            foreach (var copy in shadow.Copies)
            {
                var offset = copy * shadow.Distance;
                DrawWithShadows(graphic, Moved(matrix, offset.X, -offset.Y), shaded, first, last - 1);
            }
        }
        DrawWithShadows(graphic, matrix, ink, first, last - 1);
    }

    static SKMatrix Moved(SKMatrix m, float x, float y)
    {
        m.TransX += x * m.ScaleX + y * m.SkewX;
        m.TransY += x * m.SkewY + y * m.ScaleY;
        return m;
    }

    /// <summary>From the upper left corner of a rectangle, y downwards, to the pixels of the target.</summary>
    SKMatrix Matrix(Box box)
    {
        var place = box.Place * toTarget;
        var rect = box.Rect;
        var corner = Vector2.Transform(new Vector2(rect.Min.X, rect.Min.Y + rect.Size.Y), place);
        return new SKMatrix(place.M11, -place.M21, corner.X, place.M12, -place.M22, corner.Y, 0, 0, 1);
    }
}
