using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The small pictures of results: a figure in a glow with a ring of sparkles, on the icons' grid.</summary>
static class ResultArtwork
{
    const int Sparkles = 40;
    static readonly Color Night = Color.Hex("#0F1D30"), Snow = Color.Hex("#F0F5FC");

    static readonly SKPath Handles = New
        .Line(7.5f, 7, 4.8f, 7, 5.3f, 10, 8.8f, 12).Line(16.5f, 7, 19.2f, 7, 18.7f, 10, 15.2f, 12)
        .Line(12, 12, 12, 16.6f).Line(9, 17, 15, 17).Line(7.8f, 18.6f, 16.2f, 18.6f);
    static readonly SKPath Bowl = MakeBowl();
    static readonly SKPath Equal = New.Line(7, 10, 17, 10).Line(7, 14, 17, 14);
    static readonly SKPath Star = New.Shape(
        12, 5.5f, 13.7f, 10.3f, 18.5f, 12, 13.7f, 13.7f, 12, 18.5f, 10.3f, 13.7f, 5.5f, 12, 10.3f, 10.3f);

    static IconPath New => new();

    public static void Draw(IconPen pen, ActivityPrototypeIcon.Kind kind, Color color)
    {
        if (kind is not (ActivityPrototypeIcon.Kind.PracticeVictory or ActivityPrototypeIcon.Kind.PracticeDefeat
            or ActivityPrototypeIcon.Kind.PracticeDraw or ActivityPrototypeIcon.Kind.MatchDefeat)) return;
        DrawGlow(pen, color);
        switch (kind)
        {
            case ActivityPrototypeIcon.Kind.PracticeVictory:
                pen.Line(Handles, LineDrawings.LineWidth, color);
                pen.Fill(Bowl, Color.Hex("#F2B84B"));
                break;
            case ActivityPrototypeIcon.Kind.PracticeDefeat: DrawFace(pen); break;
            case ActivityPrototypeIcon.Kind.PracticeDraw: pen.Line(Equal, LineDrawings.LineWidth, color); break;
            case ActivityPrototypeIcon.Kind.MatchDefeat: pen.Line(Star, LineDrawings.LineWidth, color); break;
        }
    }

    static void DrawGlow(IconPen pen, Color color)
    {
        for (var i = 0; i < 6; i++) pen.Disc(12, 12, 10.8f - 1.3f * i, color.WithAlpha(0.055f));
        for (var i = 0; i < Sparkles; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sparkles);
            var isLarge = i % 10 == 0;
            pen.Disc(12 + 10 * cos, 12 + 10 * sin, isLarge ? 0.23f : 0.085f, color.WithAlpha(isLarge ? 0.72f : 0.3f));
        }
    }

    static void DrawFace(IconPen pen)
    {
        pen.Disc(7.2f, 8.6f, 2.4f, Night);
        pen.Disc(16.8f, 8.6f, 2.4f, Night);
        pen.Disc(12, 12.6f, 6.3f, Snow, 0.8f);
        pen.Disc(9.5f, 12, 1.7f, Night);
        pen.Disc(14.5f, 12, 1.7f, Night);
        pen.Disc(9.5f, 11.65f, 0.46f, Color.White);
        pen.Disc(14.5f, 11.65f, 0.46f, Color.White);
        pen.Disc(12, 14.2f, 0.85f, Night, 0.65f);
    }

    static SKPath MakeBowl()
    {
        const int Rows = 12;
        var outline = new float[(Rows + 1) * 4];
        for (var row = 0; row <= Rows; row++)
        {
            var t = (float)row / Rows;
            var (half, y) = (4.8f - 4.1f * t * t, 5.8f + 8.3f * t);
            var (left, right) = (row * 2, outline.Length - row * 2 - 2);
            (outline[left], outline[left + 1]) = (12 - half, y);
            (outline[right], outline[right + 1]) = (12 + half, y);
        }
        return New.Shape(outline);
    }
}
