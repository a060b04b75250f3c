/*
 * Flattens the live object tree into lists of items, masks and shadows that refer to each other by
 * index. Collect empties the lists and sets the projection and screen area that the other methods
 * read, then starts Visit on each layer. Visit hands alpha and the mask index down to the
 * children, while Add and AddMask work out pixel bounds and a stamp. A mask is listed before
 * whatever lies inside it, so an index points to an entry already there.
 */
using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Everything that can be seen, in the order of drawing, taken from the live values of the objects.</summary>
sealed class DrawList
{
    readonly List<Canvas> layers = [];
    Matrix3x2 toTarget;
    SKRectI screen;

    public List<DrawItem> Items { get; } = [];

    public List<Mask> Masks { get; } = [];

    public List<Shadow> Shadows { get; } = [];

    public void Collect(int width, int height)
    {
        Items.Clear();
        Masks.Clear();
        Shadows.Clear();
        var units = App.Screen.Size;
        // Turns y over, as units count upwards and pixels downwards: with 10 units on 1000 pixels,
        // y 0 lands on 1000 and y 10 on 0.
        toTarget = new Matrix3x2(width / units.X, 0, 0, -height / units.Y, 0, height);
        screen = new SKRectI(0, 0, width, height);
        Layers.Collect(layers);
        foreach (var layer in layers)
        {
            var above = layer.Node.Parent;
            Visit(layer.Node, above is null ? 1 : FadeGroup.AlphaAt(above), mask: -1, isLayer: true);
        }
    }

    void Visit(Node node, float alpha, int mask, bool isLayer = false)
    {
        Graphic? graphic = null;
        ClipRect? clipRect = null;
        ClipShape? clipShape = null;
        var isRewritten = false;
        // Marks where this node's shadows begin; Add must run before the children are visited, or
        // their shadows would be counted in.
        var firstShadow = Shadows.Count;
        var parts = node.ComponentList;
        for (var i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            // A disabled canvas gets through, so that the switch can end the visit for its whole
            // subtree.
            if (!part.Kind.IsDrawn || (!part.Enabled && part is not Canvas)) continue;
            switch (part)
            {
                case Graphic it: graphic = it; break;
                case Shadow it: Shadows.Add(it); break;
                case VertexEffect: isRewritten = true; break;
                case FadeGroup it: alpha = it.IgnoresAbove ? it.Alpha : alpha * it.Alpha; break;
                case ClipRect it: clipRect = it; break;
                case ClipShape it: clipShape = it; break;
                case Canvas it when !it.Enabled || (!isLayer && it.HasOwnOrder): return;
            }
        }
        if (graphic is not null && alpha > 0 && clipShape is not { ShowsGraphic: false })
        {
            var needsMesh = isRewritten && graphic is not MeshGraphic;
            graphic.Rewritten = needsMesh ? graphic.Rewritten ?? MeshPicture.ImageOf(graphic) : null;
            Add(graphic, alpha, graphic.IsMasked ? mask : -1, firstShadow);
        }
        // The masks come after the graphic, so they clip only the children. With both on one node,
        // the shape lies inside the rectangle.
        if (clipRect is not null) mask = AddMask(node.Box, mask, clipRect.Softness, null);
        if (clipShape is not null && graphic is not null)
            mask = AddMask(node.Box, mask, default, graphic.IsPlain ? null : graphic);
        var children = node.ChildList;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active) Visit(children[i], alpha, mask);
    }

    void Add(Graphic graphic, float alpha, int mask, int firstShadow)
    {
        var tint = graphic.Tint;
        var ink = new Ink(tint with { A = tint.A * alpha });
        if (ink.Color.A <= 0) return;
        var box = graphic.Box;
        var matrix = Matrix(box);
        var reach = graphic.Rewritten?.Bounds ?? graphic.Reach;
        var stamp = new HashCode();
        for (var i = firstShadow; i < Shadows.Count; i++)
        {
            var shadow = Shadows[i];
            var distance = Vector2.Abs(shadow.Distance);
            // Grows both sides whatever the sign: a distance of (3, -2) moves the minimum by (-3,
            // -2) and adds (6, 4) to the size.
            reach = new Rect(reach.Min - distance, reach.Size + distance * 2);
            stamp.Add(shadow.Stamp);
        }
        var bounds = Cover(matrix, box.Rect, reach);
        bounds = SKRectI.Intersect(bounds, mask < 0 ? screen : Masks[mask].Bounds);
        if (bounds.Width <= 0 || bounds.Height <= 0) return;
        // A mask's stamp takes in those of the masks around it, so a change in an outer one
        // reaches this item too.
        if (mask >= 0) stamp.Add(Masks[mask].Stamp);
        stamp.Add(graphic.Stamp);
        stamp.Add(box.Size);
        stamp.Add(ink);
        stamp.Add(matrix);
        var shadows = Shadows.Count - firstShadow;
        Items.Add(new DrawItem(graphic, matrix, ink, mask, firstShadow, shadows, bounds, stamp.ToHashCode()));
    }

    int AddMask(Box box, int above, Vector2 softness, Graphic? shape)
    {
        var matrix = Matrix(box);
        var bounds = Cover(matrix, box.Rect, box.Rect);
        bounds = SKRectI.Intersect(bounds, above < 0 ? screen : Masks[above].Bounds);
        var stamp = HashCode.Combine(above < 0 ? 0 : Masks[above].Stamp, matrix, box.Size, softness, shape?.Stamp);
        Masks.Add(new Mask(above, matrix, box.Size, softness, shape, bounds, stamp));
        return Masks.Count - 1;
    }

    /// <summary>From the upper left corner of a rectangle, y downwards, to the pixels of the target.</summary>
    SKMatrix Matrix(Box box)
    {
        var place = box.Place * toTarget;
        var rect = box.Rect;
        // The upper left corner becomes the origin, and the y column is negated below because the
        // box itself has y upwards.
        var corner = Vector2.Transform(new Vector2(rect.Min.X, rect.Min.Y + rect.Size.Y), place);
        return new SKMatrix(place.M11, -place.M21, corner.X, place.M12, -place.M22, corner.Y, 0, 0, 1);
    }

    /// <summary>The pixels that a part of a box can touch, smooth edges included.</summary>
    static SKRectI Cover(in SKMatrix matrix, Rect box, Rect part)
    {
        // Middle and half size with absolute factors give the upright rectangle around a turned
        // part. y counts from the top: in a box from 0 to 100, a part from 20 to 50 has its middle
        // at 65.
        var half = part.Size / 2;
        var x = part.Min.X + half.X - box.Min.X;
        var y = box.Min.Y + box.Size.Y - part.Min.Y - half.Y;
        var middleX = x * matrix.ScaleX + y * matrix.SkewX + matrix.TransX;
        var middleY = x * matrix.SkewY + y * matrix.ScaleY + matrix.TransY;
        var wide = half.X * MathF.Abs(matrix.ScaleX) + half.Y * MathF.Abs(matrix.SkewX) + 1;
        var high = half.X * MathF.Abs(matrix.SkewY) + half.Y * MathF.Abs(matrix.ScaleY) + 1;
        return new SKRectI(
            Pixel(middleX - wide), Pixel(middleY - high), Pixel(middleX + wide) + 1, Pixel(middleY + high) + 1);
    }

    /// <summary>
    /// Rounds down below zero too, -0.5 to -1; the clamp keeps huge values within the range of an
    /// int.
    /// </summary>
    static int Pixel(float at) => (int)MathF.Floor(Math.Clamp(at, -1e6f, 1e6f));
}
