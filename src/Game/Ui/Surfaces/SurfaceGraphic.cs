using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Draws a rounded surface over its rectangle. The kinds differ in where their look comes from.</summary>
public abstract class SurfaceGraphic : Graphic
{
    readonly SurfaceDrawing drawing = new();

    /// <summary>How much a frame above enlarges it, so that its rim and shadows stay as fine as elsewhere.</summary>
    public float Enlarged { get; set => Set(ref field, value); } = 1;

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
        canvas.Scale(1 / Enlarged);
        var look = Shown;
        drawing.Draw(canvas, Box.Size * Enlarged, look with { Radius = look.Radius * Enlarged }, ink);
    }
}
