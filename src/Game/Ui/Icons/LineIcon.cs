/*
 * Fits a square grid into the middle of the rectangle and lets the subclass draw on it with an
 * IconPen. If an enabled IconRelief sits beside the icon, the same drawing is made twice more
 * beforehand, as shadows. Subclasses therefore draw in grid units only, and their Draw may run
 * three times in one pass.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>An icon drawn in lines in its own colour, as large as its rectangle allows.</summary>
public abstract class LineIcon<TKind>(float grid, bool isUpwards = false, bool isEdged = false) : Graphic
    where TKind : struct, Enum
{
    public TKind Shows { get; set => Set(ref field, value); }

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        var size = Box.Size;
        // The shorter side decides: 48 by 72 on a grid of 24 gives a unit of 2, with 12 left free
        // above and below.
        var unit = Math.Min(size.X, size.Y) / grid;
        // Also guards the division by unit further down.
        if (unit <= 0) return;
        canvas.Translate(size.X / 2, size.Y / 2);
        canvas.Scale(unit, isUpwards ? -unit : unit);
        // The calls apply to a point in reverse: the grid's middle moves to zero, is scaled and
        // flipped there, and then goes to the rectangle's middle.
        canvas.Translate(-grid / 2, -grid / 2);
        // Only the icon's own pass gets a relief. The distance is in the rectangle's units and is
        // divided by unit to fit the scaled canvas: 3 becomes 1.5 at a unit of 2.
        if (ink.Kind == InkKind.Own && Get<IconRelief>() is { Enabled: true } relief)
            DrawRelief(canvas, ink, relief.Distance / unit);
        Draw(new IconPen(canvas, ink, isEdged));
    }

    protected abstract void Draw(IconPen pen);

    void DrawRelief(SKCanvas canvas, in Ink ink, float distance)
    {
        // On an upward grid, down is a negative y.
        var down = isUpwards ? -distance : distance;
        canvas.Translate(distance, down);
        Draw(new IconPen(canvas, IconRelief.Deep(ink), isEdged));
        // Half the way back for the nearer shadow; the second half step ends at the start, so the
        // icon itself is not shifted.
        canvas.Translate(-distance / 2, -down / 2);
        Draw(new IconPen(canvas, IconRelief.Near(ink), isEdged));
        canvas.Translate(-distance / 2, -down / 2);
    }
}
