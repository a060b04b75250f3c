using SkiaSharp;

namespace LudoMivel.Gallery;

/// <summary>The drawn signs of results: a figure in a glow with a ring of sparkles.</summary>
sealed class ResultSign() : LineIcon<ResultSign.Kind>(Grid)
{
    public enum Kind { Trophy, Face, Draw, Star }

    const int Grid = 24, Sparkles = 40, BowlRows = 48;
    const float LineWidth = 1.6f;

    static readonly Color Night = Color.Hex("#0F1D30"), Snow = Color.Hex("#F0F5FC");
    static readonly Color BowlTop = Color.Hex("#FDDC7D"), BowlFoot = Color.Hex("#BD741F");

    static readonly SKPath
        Handles = Path("M7.5 7H4.8L5.3 10L8.8 12M16.5 7H19.2L18.7 10L15.2 12M12 12V16.6M9 17H15M7.8 18.6H16.2"),
        Equal = Path("M7 10H17M7 14H17"),
        Star = Path("M12 5.5L13.7 10.3L18.5 12L13.7 13.7L12 18.5L10.3 13.7L5.5 12L10.3 10.3Z");

    protected override void Draw(IconPen pen)
    {
        DrawGlow(pen);
        if (Shows == Kind.Face) DrawFace(pen);
        else pen.Line(Shows switch { Kind.Trophy => Handles, Kind.Draw => Equal, _ => Star }, LineWidth, Color);
        if (Shows == Kind.Trophy) DrawBowl(pen);
    }

    static SKPath Path(string data) => SKPath.ParseSvgPathData(data);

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

    static void DrawBowl(IconPen pen)
    {
        const float Height = 8.3f / BowlRows;
        for (var row = 0; row < BowlRows; row++)
        {
            var depth = (float)row / BowlRows;
            var (half, y) = (4.8f - 4.1f * depth * depth, 5.8f + 8.3f * depth);
            pen.Box(12 - half, y, 12 + half, y + Height * 1.5f, BowlTop.Blend(BowlFoot, depth));
        }
    }

    void DrawGlow(IconPen pen)
    {
        for (var i = 0; i < 6; i++) pen.Disc(12, 12, 10.8f - 1.3f * i, Color.WithAlpha(0.055f));
        for (var i = 0; i < Sparkles; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sparkles);
            var isLarge = i % 10 == 0;
            pen.Disc(12 + 10 * cos, 12 + 10 * sin, isLarge ? 0.23f : 0.085f, Color.WithAlpha(isLarge ? 0.72f : 0.3f));
        }
    }
}
