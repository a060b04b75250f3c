using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Draws a surface and keeps the drawing until its size, look or ink changes.</summary>
public sealed class SurfaceDrawing
{
    const float RimWidth = 3;
    const float BevelWidth = 2;
    const float ShadowDrop = 5;
    const float MostLift = 14;
    const int SoftLayers = 4, Shades = 64;

    /// <summary>How far a surface and its shadow may reach out of the rectangle.</summary>
    public const float Reach = MostLift + ShadowDrop + SoftLayers * 2.5f + 1;

    readonly record struct Recording(Vector2 Size, SurfaceLook Look, Ink Ink, SKPicture? Picture)
    {
        public bool Shows(Vector2 size, in SurfaceLook look, in Ink ink) =>
            Picture is not null && Size == size && Look == look && Ink == ink;
    }

    // Two, as a surface that masks is drawn in turns in its colours and as the mask's shape.
    Recording latest, earlier;

    public void Draw(SKCanvas canvas, Vector2 size, in SurfaceLook look, in Ink ink)
    {
        if (size.X <= 0 || size.Y <= 0) return;
        if (!latest.Shows(size, look, ink)) (latest, earlier) = (earlier, latest);
        if (!latest.Shows(size, look, ink))
        {
            latest.Picture?.Dispose();
            using var recorder = new SKPictureRecorder();
            var rect = new SKRect(0, 0, size.X, size.Y);
            Render(recorder.BeginRecording(Grown(rect, Reach)), rect, look, ink);
            latest = new Recording(size, look, ink, recorder.EndRecording());
        }
        canvas.DrawPicture(latest.Picture);
    }

    /// <summary>Draws one surface into a rectangle; y goes downwards.</summary>
    public static void Render(SKCanvas canvas, SKRect rect, in SurfaceLook look, in Ink ink)
    {
        var (top, bottom, depth, radius) = (look.Top, look.Bottom, look.Depth, look.Radius);
        var raised = depth > 0 && top.A > 0.1f;
        if (raised)
        {
            var lift = Math.Min(0.06f * rect.Height, MostLift) * depth;
            for (var layer = 0; layer < SoftLayers; layer++)
            {
                var spread = (SoftLayers - layer) * 2.5f;
                var soft = Color.Black.WithAlpha((0.025f + 0.014f * layer) * depth);
                Fill(canvas, Grown(Moved(rect, lift + ShadowDrop), spread), radius + spread, soft, soft, ink);
            }
            var side = Moved(rect, lift);
            Fill(canvas, side, radius, bottom.Blend(Color.Black, 0.25f), bottom.Blend(Color.Black, 0.6f), ink);
            side.Inflate(-BevelWidth, 0);
            Band(canvas, side, radius - BevelWidth, BevelWidth,
                Color.White.WithAlpha(0.04f * depth), Color.Black.WithAlpha(0.45f * depth), ink);
        }
        else if (depth <= 0 && look.Shadow > 0)
        {
            var soft = Color.Black.WithAlpha(0.14f * look.Shadow);
            Fill(canvas, Moved(rect, ShadowDrop), radius, soft, soft, ink);
        }

        Fill(canvas, rect, radius, top, bottom, ink);
        if (raised)
            Band(canvas, Grown(rect, -RimWidth), radius - RimWidth, BevelWidth,
                Color.White.WithAlpha(0.14f * depth), Color.Black.WithAlpha(0.36f * depth), ink);
        if (look.Rim.A > 0) Band(canvas, rect, radius, RimWidth, look.Rim, look.Rim, ink);
    }

    static void Fill(SKCanvas canvas, SKRect rect, float radius, Color top, Color bottom, in Ink ink)
    {
        using var paint = Paint(rect, top, bottom, ink);
        using var shape = Rounded(rect, radius);
        canvas.DrawRoundRect(shape, paint);
    }

    static void Band(SKCanvas canvas, SKRect rect, float radius, float width, Color top, Color bottom, in Ink ink)
    {
        using var paint = Paint(rect, top, bottom, ink);
        using var outer = Rounded(rect, radius);
        using var inner = Rounded(Grown(rect, -width), radius - width);
        canvas.DrawRoundRectDifference(outer, inner, paint);
    }

    static SKPaint Paint(SKRect rect, Color top, Color bottom, in Ink ink)
    {
        var paint = new SKPaint { IsAntialias = true, ColorF = ink.Of(top) };
        if (top == bottom) return paint;
        using var shader = Strip(rect, ink.Of(top), ink.Of(bottom));
        paint.Shader = shader;
        paint.ColorF = Color.White;
        return paint;
    }

    /// <summary>A gradient as a strip of pixels, which is drawn several times faster without a graphics card.</summary>
    static SKShader Strip(SKRect rect, Color top, Color bottom)
    {
        using var strip = new SKBitmap(1, Shades);
        for (var i = 0; i < Shades; i++) strip.SetPixel(0, i, top.Blend(bottom, (i + 0.5f) / Shades));
        strip.SetImmutable();
        using var image = SKImage.FromBitmap(strip);
        var place = new SKMatrix(1, 0, 0, 0, rect.Height / Shades, rect.Top, 0, 0, 1);
        var smoothly = new SKSamplingOptions(SKFilterMode.Linear);
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, smoothly, place);
    }

    static SKRoundRect Rounded(SKRect rect, float radius) =>
        new(rect, Math.Clamp(radius, 0, Math.Max(0, Math.Min(rect.Width, rect.Height) / 2)));

    static SKRect Moved(SKRect rect, float down)
    {
        rect.Offset(0, down);
        return rect;
    }

    static SKRect Grown(SKRect rect, float by)
    {
        rect.Inflate(by, by);
        return rect;
    }
}
