/*
 * Draws three discs in a row straight in the rectangle's own units, with no grid.
 */
using SkiaSharp;

namespace LudoMivel.Game.Legacy;

/// <summary>The three dots of a "more" button.</summary>
public sealed class MoreDotsGraphic : Graphic
{
    static readonly float[] Places = [0.24f, 0.5f, 0.76f];

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        var pen = new IconPen(canvas, ink);
        // The smaller limit wins: 120 by 28 gives min(10, 4) = 4. A radius of at most a twelfth of
        // the width keeps the dots apart, as their centres are 0.26 of it from each other.
        var radius = Math.Min(Box.Width / 12, Box.Height / 7);
        foreach (var place in Places) pen.Disc(place * Box.Width, Box.Height / 2, radius, Color);
    }
}
