using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Has a graphic draw itself, over its shadows.</summary>
static class Painter
{
    public static void Paint(SKCanvas canvas, in DrawItem item, in Matrix3x2 matrix, in Ink ink)
    {
        var graphic = item.Graphic!;
        Brush.Smooth = PixelGrid.IsTurned(matrix) || PixelGrid.IsHairline(matrix, graphic.Box.Size);
        Paint(canvas, graphic, matrix, ink, item.Look.Shadows == 0 ? 0 : graphic.Node.ComponentList.Count);
    }

    /// <summary>Every effect copies the graphic together with what the effects before it have made of it.</summary>
    /// <param name="parts">How many of the object's components may still be effects.</param>
    static void Paint(SKCanvas canvas, Graphic graphic, in Matrix3x2 matrix, in Ink ink, int parts)
    {
        while (--parts >= 0)
        {
            if (graphic.Node.ComponentList[parts] is not Shadow { Enabled: true, Color.A: > 0 } shadow) continue;
            var shaded = ink.Shaded(shadow.Color, shadow.FollowsAlpha);
            foreach (var copy in shadow.Copies)
            {
                var offset = copy * shadow.Distance;
                var moved = matrix with { Translation = Vector2.Transform(offset with { Y = -offset.Y }, matrix) };
                Paint(canvas, graphic, moved, shaded, parts);
            }
        }
        canvas.SetMatrix(PixelGrid.ForCanvas(matrix));
        graphic.Paint(canvas, ink);
    }
}
