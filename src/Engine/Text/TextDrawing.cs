using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>A laid out text made ready for the canvas: for each line one piece per colour, and its pictures.</summary>
internal sealed class TextDrawing
{
    private static readonly SKPaint Fill = new() { IsAntialias = true };
    private static readonly SKPaint Stroke = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private readonly ShapedText text;
    private readonly TextStyle style;
    private readonly float size;
    private readonly List<Piece> pieces = [];
    private readonly List<ushort> ids = [];
    private readonly List<SKPoint> points = [];
    private (TextGradient Gradient, Color Tint) shaded;
    private SKMaskFilter? softness;

    public TextDrawing(ShapedText text, in TextStyle style, float size, ReadOnlySpan<TextLine> lines)
    {
        this.text = text;
        this.style = style;
        this.size = size;
        foreach (var line in lines) Add(line);
    }

    public void Draw(SKCanvas canvas, in TextColors colors, in Ink ink)
    {
        if (ink.Kind != InkKind.Own)
        {
            DrawSilhouette(canvas, ink.Of(colors.Color), colors.Look?.OutlineWidth ?? 0);
            return;
        }
        if (colors.Look is { } look) DrawLook(canvas, look, colors.Color.A * ink.Color.A);
        var plain = ink.Of(colors.Color);
        if (colors.Gradient is { } gradient) Shade(gradient, plain.WithAlpha(1));
        foreach (var piece in pieces)
        {
            var tagged = piece.Color is not null && !colors.IgnoreTags;
            var color = tagged ? ink.Of(piece.Color!.Value * Color.White.WithAlpha(colors.Color.A)) : plain;
            Fill.ColorF = color;
            Fill.Shader = tagged || colors.Gradient is null ? null : piece.Shader;
            piece.Put(canvas, Fill);
            piece.Picture?.Draw(canvas, piece.Box, color);
        }
        Fill.Shader = null;
    }

    private void DrawLook(SKCanvas canvas, TextLook look, float alpha)
    {
        if (look.ShadowColor.A > 0)
        {
            canvas.Save();
            canvas.Translate(look.ShadowOffset.X * size, -look.ShadowOffset.Y * size);
            if (look.ShadowSoftness > 0)
                Stroke.MaskFilter = softness ??= SKMaskFilter.CreateBlur(SKBlurStyle.Normal, look.ShadowSoftness * size);
            DrawSilhouette(canvas, look.ShadowColor.WithAlpha(look.ShadowColor.A * alpha), look.OutlineWidth);
            Stroke.MaskFilter = null;
            canvas.Restore();
        }
        if (look.OutlineWidth > 0 && look.OutlineColor.A > 0)
            DrawSilhouette(canvas, look.OutlineColor.WithAlpha(look.OutlineColor.A * alpha), look.OutlineWidth);
    }

    /// <summary>Everything in one colour, made fatter by an outline as wide as a part of the size.</summary>
    private void DrawSilhouette(SKCanvas canvas, Color color, float outline)
    {
        Stroke.ColorF = color;
        Stroke.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        Stroke.StrokeWidth = outline * size * 2;
        foreach (var piece in pieces)
        {
            piece.Put(canvas, Stroke);
            piece.Picture?.Draw(canvas, piece.Box, color, silhouette: true);
        }
    }

    private void Shade(TextGradient gradient, Color tint)
    {
        if (shaded == (gradient, tint)) return;
        shaded = (gradient, tint);
        foreach (var piece in pieces)
        {
            piece.Shader?.Dispose();
            piece.Shader = gradient.Over(piece.Box, tint);
        }
    }

    private void Add(TextLine line)
    {
        var breaker = new LineBreaker(text, style, size);
        var x = line.X;
        for (var i = line.First; i < line.End;)
        {
            var color = text.Runs[text.Glyphs[i].Run].Mark.Color;
            using var builder = new SKTextBlobBuilder();
            var (from, underlines) = (x, new List<SKRect>());
            var letters = false;
            while (i < line.End && text.Runs[text.Glyphs[i].Run].Mark.Color == color)
                letters |= AddRun(builder, line, breaker, underlines, ref i, ref x);
            if (letters || underlines.Count > 0) AddPiece(builder, line, color, from, x, underlines);
        }
        if (line.Dots) AddDots(line, x);
    }

    private bool AddRun(
        SKTextBlobBuilder builder, TextLine line, LineBreaker breaker, List<SKRect> underlines, ref int i, ref float x)
    {
        var index = text.Glyphs[i].Run;
        var (face, mark, picture) = text.Runs[index];
        var own = mark.SizeIn(size);
        var start = x;
        ids.Clear();
        points.Clear();
        for (; i < line.End && text.Glyphs[i].Run == index; i++)
        {
            var glyph = text.Glyphs[i];
            if (glyph.Id != 0)
            {
                ids.Add(glyph.Id);
                points.Add(new SKPoint(x + glyph.X * own, line.Baseline + glyph.Y * own));
            }
            x += breaker.Advance(i, i + 1 < line.End);
        }
        if (picture is not null)
        {
            var height = picture.Height * own;
            var top = line.Baseline - picture.Rise * height;
            var box = new SKRect(start, top, start + picture.Width * own, top + height);
            pieces.Add(new Piece { Picture = picture, Color = mark.Color, Box = box });
        }
        if ((style.Style | mark.Style).HasFlag(FontStyle.Underline))
        {
            var under = line.Baseline + face.UnderlineTop * own;
            underlines.Add(new SKRect(start, under, x, under + face.UnderlineThickness * own));
        }
        if (ids.Count == 0) return false;
        using var font = face.AtSize(own);
        builder.AddPositionedRun(ids.ToArray(), font, points.ToArray());
        return true;
    }

    private void AddDots(TextLine line, float x)
    {
        var (face, mark, _) = text.Runs[line.End > line.First ? text.Glyphs[line.End - 1].Run : 0];
        using var builder = new SKTextBlobBuilder();
        using var font = face.AtSize(mark.SizeIn(size));
        builder.AddPositionedRun([face.Sign('…').Id], font, [new SKPoint(x, line.Baseline)]);
        AddPiece(builder, line, mark.Color, line.X, line.X + line.Width, []);
    }

    private void AddPiece(SKTextBlobBuilder builder, TextLine line, Color? color, float from, float to, List<SKRect> underlines)
    {
        var top = line.Baseline - text.Runs[text.Glyphs.Length > 0 ? text.Glyphs[line.First].Run : 0].Face.CapHeight * size;
        pieces.Add(new Piece
        {
            Blob = builder.Build(),
            Color = color,
            Underlines = [.. underlines],
            Box = new SKRect(from, top, to, line.Baseline),
        });
    }

    private sealed class Piece
    {
        public SKTextBlob? Blob { get; init; }

        public InlinePicture? Picture { get; init; }

        public Color? Color { get; init; }

        public SKRect[] Underlines { get; init; } = [];

        public SKRect Box { get; init; }

        public SKShader? Shader { get; set; }

        public void Put(SKCanvas canvas, SKPaint paint)
        {
            if (Blob is not null) canvas.DrawText(Blob, 0, 0, paint);
            foreach (var underline in Underlines) canvas.DrawRect(underline, paint);
        }
    }
}
