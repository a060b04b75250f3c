/*
 * Holds one paint whose shader is rebuilt only when the look or the ink differs from the last
 * draw; otherwise a draw is just a comparison and a rectangle.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Fills a rectangle with a gradient and keeps its colours until they change.</summary>
public sealed class GradientDrawing
{
    readonly SKPaint paint = new() { IsDither = true };
    (GradientLook Look, Ink Ink)? drawnFor;

    public void Draw(SKCanvas canvas, Vector2 size, in GradientLook look, in Ink ink)
    {
        // Starts out null, so the first draw builds the shader.
        if (drawnFor != (look, ink))
        {
            drawnFor = (look, ink);
            paint.Shader?.Dispose();
            paint.Shader = SKShader.CreateLinearGradient(
                new SKPoint(look.From.X, look.From.Y), new SKPoint(look.To.X, look.To.Y),
                [ink.Of(look.First), ink.Of(look.Middle), ink.Of(look.Last)],
                [0, Math.Clamp(look.MiddleAt, 0, 1), 1], SKShaderTileMode.Clamp);
        }
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    }
}
