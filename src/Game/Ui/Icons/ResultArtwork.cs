/*
 * Paints the result kinds of ActivityPrototypeIcon, which calls Draw when its table has no line
 * drawing. A glow with sparkles goes down first and the figure on top, so a missing picture leaves
 * the glow alone. Kinds without a case here draw nothing.
 */
using SkiaSharp;
using static LudoMivel.Game.ActivityPrototypeIcon;

namespace LudoMivel.Game;

/// <summary>The pictures of results on the icons' grid: MrMivel in a glow with a ring of sparkles.</summary>
static class ResultArtwork
{
    const int Sparkles = 40, GlowSteps = 24;
    const float Floor = 23.5f, Height = 23;

    public static void Draw(IconPen pen, Kind kind, Color color)
    {
        if (PoseFor(kind) is { } pose)
        {
            DrawGlow(pen, color);
            // One scale serves the poses, with Cup, the tallest, at the full 23. Victory becomes
            // 23 * 481 / 492, about 22.5 high and 19.7 wide, and the poses all stand on the same
            // floor at 23.5.
            var height = Height * pose.Height / ResultPose.Cup.Height;
            var width = height * pose.Ratio;
            var place = SKRect.Create(12 - width / 2, Floor - height, width, height);
            if (ResultPose.Picture is { } poses) pen.Show(poses, pose.Part, place);
        }
        else if (kind == Kind.PracticeDefeat)
        {
            // This kind has no pose and shows a separate picture in a square of 16.
            DrawGlow(pen, color);
            if (App.Resources.Texture("Brand/mivelHappy") is { } winner)
                pen.Show(winner, new SKRect(4, 3.5f, 20, 19.5f));
        }
    }

    static ResultPose? PoseFor(Kind kind) => kind switch
    {
        Kind.PracticeVictory => ResultPose.Victory,
        Kind.MatchDefeat => ResultPose.Defeat,
        Kind.PracticeDraw => ResultPose.Draw,
        Kind.MatchRefund => ResultPose.Refund,
        Kind.CupRun => ResultPose.Cup,
        _ => null,
    };

    /// <summary>Discs over each other, so many that no edge shows.</summary>
    static void DrawGlow(IconPen pen, Color color)
    {
        // Radii shrink from 10.8 to about 3.3. The rim lies under one faint disc and the middle
        // under all 24, so the glow grows denser inwards.
        for (var i = 0; i < GlowSteps; i++)
            pen.Disc(12, 12, 10.8f - 7.8f * i / GlowSteps, color.WithAlpha(0.33f / GlowSteps));
        for (var i = 0; i < Sparkles; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sparkles);
            // Sparkles stand 9 degrees apart; each tenth is large, which puts the four large ones
            // at right, bottom, left and top.
            var isLarge = i % 10 == 0;
            pen.Disc(12 + 10 * cos, 12 + 10 * sin, isLarge ? 0.23f : 0.085f, color.WithAlpha(isLarge ? 0.72f : 0.3f));
        }
    }
}
