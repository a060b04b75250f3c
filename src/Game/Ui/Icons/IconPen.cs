using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Draws an icon's pieces on its grid. The lines of an edged one end square.</summary>
public readonly struct IconPen(SKCanvas canvas, Ink ink, bool isEdged = false)
{
    static readonly SKPaint Round = new()
    {
        IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
    };
    static readonly SKPaint Edged = new() { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Miter };
    static readonly SKPaint Filling = new() { IsAntialias = true };

    public void Line(SKPath path, float width, Color color)
    {
        var lines = isEdged ? Edged : Round;
        lines.StrokeWidth = width;
        lines.ColorF = ink.Of(color);
        canvas.DrawPath(path, lines);
    }

    /// <summary>The same, moved along y.</summary>
    public void Line(SKPath path, float width, Color color, float by)
    {
        canvas.Translate(0, by);
        Line(path, width, color);
        canvas.Translate(0, -by);
    }

    public void Show(Texture picture, SKRect into) => picture.Draw(canvas, into, ink.Of(Color.White));

    /// <summary>A part of a picture, in shares of its size from the lower left corner.</summary>
    public void Show(Texture picture, Rect part, SKRect into)
    {
        var (width, height) = (into.Width / part.Width, into.Height / part.Height);
        canvas.Save();
        canvas.ClipRect(into);
        Show(picture, SKRect.Create(into.Left - part.X * width, into.Top - (1 - part.Max.Y) * height, width, height));
        canvas.Restore();
    }

    public void Disc(float x, float y, float radius, Color color, float aspect = 1) =>
        canvas.DrawOval(x, y, radius, radius * aspect, Filled(color));

    /// <summary>A filled rectangle between two corners.</summary>
    public void Box(float x, float y, float right, float top, Color color, float radius = 0) =>
        canvas.DrawRoundRect(new SKRect(x, Math.Min(y, top), right, Math.Max(y, top)), radius, radius, Filled(color));

    SKPaint Filled(Color color)
    {
        Filling.ColorF = ink.Of(color);
        return Filling;
    }
}
