/*
 * Walks each line's glyphs from left to right and gathers them into pieces of one colour. Add
 * splits a line where the colour changes, AddRun collects one run's glyphs and underlines,
 * AddLetters empties the glyphs into the blob builder, and AddPiece empties the underlines into a
 * finished piece. The list of pieces is not emptied, so a maker serves a single call of Make.
 */
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Turns the lines of a text into pieces for the canvas.</summary>
internal sealed class PieceMaker(ShapedText text, TextStyle style, float size)
{
    readonly LineBreaker breaker = new(text, style, size);
    readonly List<TextPiece> pieces = [];
    readonly List<ushort> letters = [];
    readonly List<SKPoint> points = [];
    readonly List<SKRect> underlines = [];

    public TextPiece[] Make(TextLine[] lines)
    {
        foreach (var line in lines) Add(line);
        return [.. pieces];
    }

    void Add(TextLine line)
    {
        var x = line.X;
        // AddRun moves i and x on by reference. It takes at least one glyph each time, because it
        // starts inside the run it looks up, so both loops end.
        for (var i = line.First; i < line.End;)
        {
            var color = RunAt(i).Mark.Color;
            var from = x;
            using var builder = new SKTextBlobBuilder();
            while (i < line.End && RunAt(i).Mark.Color == color) AddRun(builder, line, ref i, ref x);
            AddPiece(builder, line, color, from, x);
        }
        if (line.Dots) AddDots(line, x);
    }

    void AddRun(SKTextBlobBuilder builder, TextLine line, ref int i, ref float x)
    {
        var run = text.Glyphs[i].Run;
        var (face, mark, picture) = text.Runs[run];
        var own = mark.SizeIn(size);
        var from = x;
        for (; i < line.End && text.Glyphs[i].Run == run; i++)
        {
            var glyph = text.Glyphs[i];
            // Glyph 0 is not drawn but still takes its advance, so what follows it keeps its
            // distance.
            if (glyph.Id != 0)
            {
                letters.Add(glyph.Id);
                points.Add(new SKPoint(x + glyph.X * own, line.Baseline + glyph.Y * own));
            }
            x += breaker.Advance(i, i + 1 < line.End);
        }
        if (picture is not null) AddPicture(picture, line, mark, from);
        if ((style.Style | mark.Style).HasFlag(FontStyle.Underline))
        {
            var top = line.Baseline + face.UnderlineTop * own;
            underlines.Add(new SKRect(from, top, x, top + face.UnderlineThickness * own));
        }
        AddLetters(builder, face, own);
    }

    void AddPicture(InlinePicture picture, TextLine line, Mark mark, float x)
    {
        var own = mark.SizeIn(size);
        // Sizes are multiples of the mark's font size, and Rise is the share of the height above
        // the baseline: at size 20, Height 1.2 and Rise 0.75 give 24 units, 18 above and 6 below.
        var top = line.Baseline - picture.Rise * picture.Height * own;
        var box = new SKRect(x, top, x + picture.Width * own, top + picture.Height * own);
        pieces.Add(new TextPiece { Picture = picture, Color = mark.Color, Box = box });
    }

    void AddDots(TextLine line, float x)
    {
        // An empty line has no last glyph and falls back to the first run; Typesetter.DotsWidth
        // chooses the same way, so the measured dots are the drawn ones.
        var (face, mark, _) = text.Runs[line.End > line.First ? text.Glyphs[line.End - 1].Run : 0];
        letters.Add(face.Sign('…').Id);
        points.Add(new SKPoint(x, line.Baseline));
        using var builder = new SKTextBlobBuilder();
        AddLetters(builder, face, mark.SizeIn(size));
        AddPiece(builder, line, mark.Color, x, line.X + line.Width);
    }

    void AddLetters(SKTextBlobBuilder builder, FontFace face, float own)
    {
        if (letters.Count == 0) return;
        using var font = face.AtSize(own);
        builder.AddPositionedRun([.. letters], font, [.. points]);
        letters.Clear();
        points.Clear();
    }

    void AddPiece(SKTextBlobBuilder builder, TextLine line, Color? color, float from, float to)
    {
        var built = builder.Build();
        // Underlines alone still make a piece, as under glyphs that are not drawn.
        if (built is null && underlines.Count == 0) return;
        pieces.Add(new TextPiece
        {
            Letters = built,
            Underlines = [.. underlines],
            Color = color,
            Box = new SKRect(from, line.Baseline - text.Runs[0].Face.CapHeight * size, to, line.Baseline),
        });
        underlines.Clear();
    }

    TextRun RunAt(int glyph) => text.Runs[text.Glyphs[glyph].Run];
}
