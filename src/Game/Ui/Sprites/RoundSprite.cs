using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>A white rectangle with round corners. Stretched, it is drawn anew and stays smooth.</summary>
sealed class RoundSprite(float radius) : Sprite(Paint(radius), new Border(MathF.Ceiling(radius)))
{
    static readonly SKPaint Filling = new() { IsAntialias = true };

    protected override void DrawSliced(SKCanvas canvas, Vector2 size, float thinness, bool middle, Color color)
    {
        var corner = Math.Min(radius / thinness, Math.Min(size.X, size.Y) / 2);
        Filling.ColorF = color;
        canvas.Save();
        if (!middle)
            canvas.ClipRect(new SKRect(corner, corner, size.X - corner, size.Y - corner), SKClipOperation.Difference);
        canvas.DrawRoundRect(0, 0, size.X, size.Y, corner, corner, Filling);
        canvas.Restore();
    }

    /// <summary>For pictures that show it whole.</summary>
    static Texture Paint(float radius)
    {
        var side = (int)MathF.Ceiling(radius) * 2 + 2;
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        Filling.ColorF = Color.White;
        surface.Canvas.DrawRoundRect(0, 0, side, side, radius, radius, Filling);
        return new Texture(surface.Snapshot(), $"Round{radius:0.##}");
    }
}
