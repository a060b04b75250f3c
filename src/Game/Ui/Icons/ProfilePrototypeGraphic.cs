/*
 * Draws either a line icon or an ornament, depending on Shows. The Draw that takes a canvas sorts
 * them: ornaments are drawn over the whole rectangle in its own units, while the others go through
 * LineIcon, which sets up the grid and calls the Draw that takes a pen. Ornaments therefore get
 * neither grid nor relief.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Line icons of the profile screens, and ornaments: rings, a dock's fading ground, dashes.</summary>
public sealed class ProfilePrototypeGraphic() : LineIcon<ProfilePrototypeGraphic.Shape>(LineDrawings.Grid)
{
    public enum Shape
    {
        /// <summary>
        /// The names in this row are keys of LineDrawings; those in the next have no drawing there.
        /// </summary>
        Back, Share, Shield, Mail, Phone, Globe, Copy, Person, Chevron,
        HeroRings, PlayerRings, Dock, DashedBorder, SummaryRings, HomeBalanceRings, HomeModeRings,
    }

    static readonly SKPath?[] Drawings = LineDrawings.For<Shape>();
    static readonly Color DockColor = Color.Hex("#07172B");
    /// <summary>
    /// Shared by the instances, so its colour is set anew before each use.
    /// </summary>
    static readonly SKPaint Dashes = new() { IsAntialias = true };

    readonly GradientDrawing dock = new();

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        var size = Box.Size;
        // Without this, a width of 0 would make the step 0 and the loop down the sides would never
        // end.
        if (size.X <= 0 || size.Y <= 0) return;
        if (Shows == Shape.Dock) DrawDock(canvas, size, ink);
        else if (Shows == Shape.DashedBorder) DrawDashes(canvas, size, ink);
        else if (CardRings.For(Shows) is { } rings) rings.Draw(canvas, size, ink);
        else base.Draw(canvas, ink);
    }

    protected override void Draw(IconPen pen)
    {
        // Null for an ornament or a value outside the table, and then nothing is drawn.
        if (Drawings.ElementAtOrDefault((int)Shows) is { } drawing) pen.Line(drawing, LineDrawings.LineWidth, Color);
    }

    /// <summary>Fades in over the upper quarter.</summary>
    void DrawDock(SKCanvas canvas, Vector2 size, in Ink ink)
    {
        var full = DockColor.WithAlpha(0.9f);
        var look = new GradientLook(default, new Vector2(0, size.Y), DockColor.WithAlpha(0), full, full, 0.25f);
        dock.Draw(canvas, size, look, ink);
    }

    /// <summary>Leaves the corners free.</summary>
    void DrawDashes(SKCanvas canvas, Vector2 size, in Ink ink)
    {
        // Sizes are set for a width of 342 and grow with it; there a dash is 3 long, its gap 3 and
        // a free corner 13.
        var unit = size.X / 342;
        var (corner, step, dash) = (13 * unit, 6 * unit, 3 * unit);
        Dashes.ColorF = ink.Of(Color);
        for (var x = corner; x < size.X - corner; x += step)
        {
            // Cuts the last dash at the corner. The sides do the same: at 342 by 100 the last one
            // starts at 85 and is cut to 2, since the corner begins at 87.
            var width = Math.Min(dash, size.X - corner - x);
            canvas.DrawRect(x, unit / 2, width, unit, Dashes);
            canvas.DrawRect(x, size.Y - unit * 1.5f, width, unit, Dashes);
        }
        for (var y = corner; y < size.Y - corner; y += step)
        {
            var height = Math.Min(dash, size.Y - corner - y);
            canvas.DrawRect(unit / 2, y, unit, height, Dashes);
            canvas.DrawRect(size.X - unit * 1.5f, y, unit, height, Dashes);
        }
    }
}
