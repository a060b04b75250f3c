/*
 * Paints one laid out text in layers: the shadow, then the outline, then the letters and pictures,
 * so that each layer covers the one before. Ink of a kind other than its own skips the layers and
 * leaves one flat shape. Both paints are static and shared by all texts, so a shader or mask
 * filter set on them is cleared again after use, or it would show in the next text.
 */
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Draws the pieces of a text: what lies around the letters first, then the letters and pictures.</summary>
internal sealed class TextDrawing(TextPiece[] pieces, float size)
{
    /// <summary>Smoothed edges make dark letters look thinner than light ones. This part of the size evens it out.</summary>
    const float Fattening = 0.025f, Dark = 0.3f;

    static readonly SKPaint Fill = new() { IsAntialias = true };
    static readonly SKPaint Stroke = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>
    /// Keyed by softness times size, so one softness at two sizes makes two filters.
    /// </summary>
    static readonly BoundedCache<float, SKMaskFilter> Soft =
        new(64, sigma => SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma));

    public void Draw(SKCanvas canvas, in TextColors colors, in Ink ink)
    {
        if (ink.Kind != InkKind.Own)
        {
            // The outline's width still counts, so the shape is as fat as the outlined letters.
            DrawSilhouette(canvas, ink.Of(colors.Color), colors.Look?.OutlineWidth ?? 0);
            return;
        }
        if (colors.Look is { } look) DrawLook(canvas, look, colors.Color.A * ink.Color.A);
        var plain = ink.Of(colors.Color);
        foreach (var piece in pieces)
        {
            var tagged = piece.Color is not null && !colors.IgnoreTags;
            // A tag's colour replaces the text's own but takes over its alpha, so tagged words
            // fade with the rest.
            var color = tagged ? ink.Of(piece.Color!.Value * Color.White.WithAlpha(colors.Color.A)) : plain;
            Fill.ColorF = color;
            // All three channels must lie below the limit: 0.2, 0.2, 0.2 is dark, 0.1, 0.1, 0.5 is
            // not.
            var isDark = color is { R: < Dark, G: < Dark, B: < Dark };
            Fill.Style = isDark ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            Fill.StrokeWidth = Fattening * size;
            // The paint's own colour brings the alpha, so the tint goes in opaque, and a fading
            // text keeps using the same shader.
            Fill.Shader = tagged ? null : colors.Gradient?.Over(piece.Box, plain.WithAlpha(1));
            piece.Draw(canvas, Fill);
            piece.Picture?.Draw(canvas, piece.Box, color);
        }
        Fill.Shader = null;
    }

    void DrawLook(SKCanvas canvas, TextLook look, float alpha)
    {
        if (look.ShadowColor.A > 0)
        {
            canvas.Save();
            canvas.Translate(look.ShadowOffset.X * size, -look.ShadowOffset.Y * size);
            if (look.ShadowSoftness > 0) Stroke.MaskFilter = Soft[look.ShadowSoftness * size];
            DrawSilhouette(canvas, look.ShadowColor.WithAlpha(look.ShadowColor.A * alpha), look.OutlineWidth);
            // The outline uses this paint next and must stay sharp.
            Stroke.MaskFilter = null;
            canvas.Restore();
        }
        if (look.OutlineWidth > 0 && look.OutlineColor.A > 0)
            DrawSilhouette(canvas, look.OutlineColor.WithAlpha(look.OutlineColor.A * alpha), look.OutlineWidth);
    }

    /// <summary>Everything in one colour, made fatter by an outline as wide as a part of the size.</summary>
    void DrawSilhouette(SKCanvas canvas, Color color, float outline)
    {
        Stroke.ColorF = color;
        Stroke.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        // Half of a stroke falls inside the letter, hence the doubling: 0.1 at size 40 gives a
        // stroke of 8, of which 4 stand outside.
        Stroke.StrokeWidth = outline * size * 2;
        foreach (var piece in pieces)
        {
            piece.Draw(canvas, Stroke);
            piece.Picture?.Draw(canvas, piece.Box, color, silhouette: true);
        }
    }
}
