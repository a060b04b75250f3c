using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>A laid out text made ready for the canvas: for each line one piece per colour, and its pictures.</summary>
internal sealed class TextDrawing
{
    private static readonly SKPaint Fill = new() { IsAntialias = true };
    private static readonly SKPaint Stroke = new()
    {
        IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round,
    };

    private readonly ShapedText text;
    private readonly TextStyle style;
    private readonly float size;
    private readonly List<Piece> pieces = [];
    private readonly List<ushort> ids = [];
    private readonly List<SKPoint> points = [];
    private (TextGradient Gradient, SKColorF Tint) shaded;
    private SKMaskFilter? softness;

    public TextDrawing(ShapedText text, in TextStyle style, float size, ReadOnlySpan<TextLine> lines)
    {
        this.text = text;
        this.style = style;
        this.size = size;
        foreach (var line in lines) Add(line);
    }

    public void Draw(SKCanvas canvas, in TextInk ink)
    {
        if (ink.Look is { } look) DrawLook(canvas, ink.Color.Alpha, look);
        if (ink.Gradient is { } gradient) Shade(gradient, ink.Color);
        foreach (var piece in pieces)
        {
            var color = piece.Color is { } own && !ink.IgnoreTagColors ? Faded(own, ink.Color.Alpha) : ink.Color;
            if (piece.Picture is { } picture)
            {
                picture.Draw(canvas, piece.Box, color);
                continue;
            }
            Fill.ColorF = color;
            Fill.Shader = ink.Gradient is null || (piece.Color is not null && !ink.IgnoreTagColors) ? null : piece.Shader;
            piece.Put(canvas, Fill);
        }
        Fill.Shader = null;
    }

    private void DrawLook(SKCanvas canvas, float alpha, TextLook look)
    {
        if (look.ShadowColor.Alpha > 0)
        {
            canvas.Save();
            canvas.Translate(look.ShadowOffset.X * size, -look.ShadowOffset.Y * size);
            Stroke.ColorF = look.ShadowColor.WithAlpha(look.ShadowColor.Alpha * alpha);
            Stroke.StrokeWidth = look.OutlineWidth * size * 2;
            if (look.ShadowSoftness > 0)
                Stroke.MaskFilter = softness ??= SKMaskFilter.CreateBlur(SKBlurStyle.Normal, look.ShadowSoftness * size);
            PutAll(canvas);
            Stroke.MaskFilter = null;
            canvas.Restore();
        }
        if (look.OutlineWidth <= 0 || look.OutlineColor.Alpha <= 0) return;
        Stroke.ColorF = look.OutlineColor.WithAlpha(look.OutlineColor.Alpha * alpha);
        Stroke.StrokeWidth = look.OutlineWidth * size * 2;
        PutAll(canvas);
    }

    private void PutAll(SKCanvas canvas)
    {
        foreach (var piece in pieces) piece.Put(canvas, Stroke);
    }

    private void Shade(TextGradient gradient, SKColorF tint)
    {
        tint = tint.WithAlpha(1);
        if (shaded == (gradient, tint)) return;
        shaded = (gradient, tint);
        foreach (var piece in pieces)
        {
            piece.Shader?.Dispose();
            piece.Shader = gradient.Over(piece.Box, tint);
        }
    }

    private static SKColorF Faded(SKColor color, float alpha)
    {
        SKColorF full = color;
        return full.WithAlpha(full.Alpha * alpha);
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
            var middle = line.Baseline - face.CapHeight * own / 2;
            var half = InlinePicture.Height * own / 2;
            var box = new SKRect(start, middle - half, start + picture.Width * own, middle + half);
            pieces.Add(new Piece { Picture = picture, Color = mark.Color, Box = box });
        }
        if ((style.Style | mark.Style).HasFlag(FontStyle.Underline))
        {
            var top = line.Baseline + face.UnderlineTop * own;
            underlines.Add(new SKRect(start, top, x, top + face.UnderlineThickness * own));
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

    private void AddPiece(SKTextBlobBuilder builder, TextLine line, SKColor? color, float from, float to, List<SKRect> underlines)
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

        public SKColor? Color { get; init; }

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
