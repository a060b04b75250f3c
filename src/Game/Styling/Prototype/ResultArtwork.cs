/*
 * Draws the picture for a practice win, loss or draw and for a lost match, on a grid centred on
 * (12, 12). Draw picks the figure by kind and lays the glow first so that the figure ends up on
 * top. Paths and the metal paint are static and shared by all drawings, so they must not be
 * altered while drawing.
 */
using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The small pictures of results: a figure in a glow with a ring of sparkles, on the icons' grid.</summary>
static class ResultArtwork
{
    const int Sparkles = 40, GlowSteps = 24;

    static readonly SKPath Stand = New
        .Line(7.5f, 7, 4.8f, 7, 5.3f, 10, 8.8f, 12).Line(16.5f, 7, 19.2f, 7, 18.7f, 10, 15.2f, 12)
        .Line(12, 13, 12, 16.6f).Line(9, 17, 15, 17).Line(7.8f, 18.6f, 16.2f, 18.6f);
    static readonly SKPath Bowl = MakeBowl();
    static readonly SKPath Equal = New.Line(7, 10, 17, 10).Line(7, 14, 17, 14);
    static readonly SKPath Star = New.Shape(
        12, 5.5f, 13.7f, 10.3f, 18.5f, 12, 13.7f, 13.7f, 12, 18.5f, 10.3f, 13.7f, 5.5f, 12, 10.3f, 10.3f);
    static readonly SKPaint Metal = new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(new SKPoint(8, 5), new SKPoint(16, 13),
            [Color.Hex("#FFF1AB"), Color.Hex("#FAC74F"), Color.Hex("#A55C14")], [0, 0.45f, 1], SKShaderTileMode.Clamp),
    };

    /// <summary>
    /// A property and not a field: each use starts an empty path, so the figures above don't run
    /// into one another.
    /// </summary>
    static IconPath New => new();

    public static void Draw(IconPen pen, ActivityPrototypeIcon.Kind kind, Color color)
    {
        // Any other kind draws nothing, not even the glow.
        switch (kind)
        {
            case ActivityPrototypeIcon.Kind.PracticeVictory:
                DrawGlow(pen, color);
                pen.Line(Stand, LineDrawings.LineWidth, color);
                pen.Fill(Bowl, Metal);
                break;
            case ActivityPrototypeIcon.Kind.PracticeDefeat:
                DrawGlow(pen, color);
                // This picture keeps its own colours; the given colour reaches only the glow.
                // Without the picture the glow stands alone.
                if (App.Resources.Texture("Brand/mivelHappy") is { } winner) pen.Show(winner, new SKRect(4, 3.5f, 20, 19.5f));
                break;
            case ActivityPrototypeIcon.Kind.PracticeDraw:
                DrawGlow(pen, color);
                pen.Line(Equal, LineDrawings.LineWidth, color);
                break;
            case ActivityPrototypeIcon.Kind.MatchDefeat:
                DrawGlow(pen, color);
                pen.Line(Star, LineDrawings.LineWidth, color);
                break;
        }
    }

    /// <summary>Discs over each other, so many that no edge shows.</summary>
    static void DrawGlow(IconPen pen, Color color)
    {
        // Radii shrink from 10.8 to about 3.3, so the middle lies under all 24 discs and the rim
        // under one. At an alpha of 0.33 / 24 each, the middle builds up to roughly 0.28.
        for (var i = 0; i < GlowSteps; i++)
            pen.Disc(12, 12, 10.8f - 7.8f * i / GlowSteps, color.WithAlpha(0.33f / GlowSteps));
        for (var i = 0; i < Sparkles; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sparkles);
            // Sparkles stand 9 degrees apart, so every tenth, the large one, falls at the right,
            // bottom, left and top.
            var isLarge = i % 10 == 0;
            pen.Disc(12 + 10 * cos, 12 + 10 * sin, isLarge ? 0.23f : 0.085f, color.WithAlpha(isLarge ? 0.72f : 0.3f));
        }
    }

    static SKPath MakeBowl()
    {
        const int Rows = 12;
        // Two points of two numbers for each of 13 rows, 52 in all. Left points fill from the
        // front and right points from the back, so the outline runs down one side and up the other
        // without crossing.
        var outline = new float[(Rows + 1) * 4];
        for (var row = 0; row <= Rows; row++)
        {
            var t = (float)row / Rows;
            // The square keeps the bowl wide near the rim: half its width is 4.8 at the top, still
            // 3.775 halfway down and 0.7 at the foot.
            var (half, y) = (4.8f - 4.1f * t * t, 5.8f + 8.3f * t);
            var (left, right) = (row * 2, outline.Length - row * 2 - 2);
            (outline[left], outline[left + 1]) = (12 - half, y);
            (outline[right], outline[right + 1]) = (12 + half, y);
        }
        return New.Shape(outline);
    }
}
