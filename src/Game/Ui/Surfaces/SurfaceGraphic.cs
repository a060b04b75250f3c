using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Draws a rounded surface over its rectangle. The kinds differ in where their look comes from.</summary>
public abstract class SurfaceGraphic : Graphic
{
    readonly SurfaceDrawing drawing = new();

    protected abstract SurfaceLook Shown { get; }

    /// <summary>How far below its rectangle the surface lies, as when it is pressed.</summary>
    protected virtual float Drop => 0;

    /// <summary>Shadows reach out of the rectangle.</summary>
    protected override Rect Reach
    {
        get
        {
            var margin = new Vector2(SurfaceDrawing.Reach);
            return new Rect(Box.Rect.Min - margin, Box.Size + margin * 2);
        }
    }

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        canvas.Translate(0, Drop);
        drawing.Draw(canvas, Box.Size, Shown, ink);
    }
}
