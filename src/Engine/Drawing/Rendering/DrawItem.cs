using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>One graphic in its place on the target. Equal items give equal pixels.</summary>
/// <param name="Matrix">From the upper left corner of its rectangle, y downwards, to the pixels of the target.</param>
/// <param name="Mask">The innermost mask around it.</param>
/// <param name="Extent">The pixels it can touch.</param>
/// <param name="Bounds">Those of them that lie on the target and inside its masks.</param>
readonly record struct DrawItem(
    Graphic? Graphic, ItemLook Look, Matrix3x2 Matrix, Mask? Mask, int MaskVersion, SKRectI Extent, SKRectI Bounds)
{
    /// <summary>The item of a graphic, or the empty one when nothing of it can be seen.</summary>
    public static DrawItem Of(Graphic graphic, in DrawnParts parts, float alpha, Mask? mask, PixelGrid grid)
    {
        var tint = graphic.Tint;
        var ink = new Ink(tint with { A = tint.A * alpha });
        if (ink.Color.A <= 0) return default;
        var needsMesh = parts.IsRewritten && graphic is not MeshGraphic;
        graphic.Rewritten = needsMesh ? graphic.Rewritten ?? MeshPicture.ImageOf(graphic) : null;
        var box = graphic.Box.Rect;
        var reach = graphic.Rewritten?.Bounds ?? graphic.Reach;
        reach = new Rect(reach.Min - parts.ShadowReach, reach.Size + parts.ShadowReach * 2);
        var matrix = grid.Matrix(graphic.Box);
        var extent = PixelGrid.Cover(matrix, box, reach);
        var bounds = SKRectI.Intersect(extent, mask?.Bounds ?? grid.Whole);
        if (bounds.Width <= 0 || bounds.Height <= 0) return default;
        var look = new ItemLook(graphic.Stamp, box, ink, parts.Shadows, PixelGrid.Axes(matrix));
        return new DrawItem(graphic, look, matrix, mask, mask?.Version ?? 0, extent, bounds);
    }
}
