/*
 * Paints diamond sparks as a pure function of the time since the celebration began, so no spark
 * keeps any state between frames. A rise of Celebrates stamps the start time, OnUpdate asks for a
 * new picture each frame while IsOn holds, and Draw works out every spark's place, size and colour
 * afresh. Places and sizes are scattered by fractional parts of index multiples instead of random
 * numbers, which lets the same spark be found again in the next frame.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Fireworks behind a result, while they celebrate: bursts, or sparks that drift down both sides.</summary>
public sealed class ResultColourFireworks : Graphic
{
    /// <summary>
    /// A burst outlives the pause before the next one, so at most two are seen together.
    /// </summary>
    const float BurstPause = 0.75f, BurstSeconds = 1.12f, Golden = 0.618034f;
    const int BurstSparks = 24, DriftingSparks = 32;

    static readonly Color[]
        bright = Of("#FFD166", "#6FE0FF", "#FF8BCA", "#B79BFF", "#89F0B7", "#FFF1B8"),
        warm = Of("#FFCC39", "#FFEEBE", "#69BEE7", "#F4B541", "#FFF8E1", "#D19C3B");

    static readonly SKPaint Light = new() { IsAntialias = true };

    double began;
    bool isAway;

    public ResultColourFireworks() => TakesHits = false;

    public bool Celebrates
    {
        get;
        set
        {
            // Only the step from false to true restarts the clock. The page sets this at each
            // paint, and a repeated true must not throw the bursts back to the start.
            if (!field && value) began = App.Clock.UnscaledTime;
            Set(ref field, value);
        }
    }

    /// <summary>Bursts all over the upper half, in place of drifting sparks.</summary>
    public bool Bursts { get; set; }

    public bool ReducedMotion { get; set; }

    protected override Rect Reach => IsOn ? base.Reach : default;

    bool IsOn => Celebrates && !ReducedMotion && !isAway;

    protected override void OnUpdate()
    {
        if (IsOn) Redraw();
    }

    protected override void OnAppFocus(bool focused) => Pause(!focused);

    protected override void OnAppPause(bool paused) => Pause(paused);

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        if (!IsOn) return;
        var time = (float)(App.Clock.UnscaledTime - began);
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, Box.Width, Box.Height));
        if (Bursts) DrawBursts(canvas, ink, time);
        else DrawDrifting(canvas, ink, time);
        canvas.Restore();
    }

    void Pause(bool away)
    {
        // OnUpdate stops asking for redraws once IsOn is false, so this redraw is what takes the
        // last sparks off the screen.
        isAway = away;
        Redraw();
    }

    void DrawBursts(SKCanvas canvas, in Ink ink, float time)
    {
        var unit = Box.Width / ActivityPrototypeLayout.PrototypeWidth;
        var last = (int)(time / BurstPause);
        for (var burst = Math.Max(last - 2, 0); burst <= last; burst++)
        {
            var age = time - BurstPause * burst;
            if (age > BurstSeconds) continue;
            var center = Box.Size * new Vector2(
                0.12f + 0.76f * Part(Golden * burst + 0.21f), 0.13f + 0.34f * Part(0.381966f * burst + 0.11f));
            // The sum of a speed that loses one percent each sixtieth of a second, in closed form:
            // at age 1.12 it is about 49. The drop grows with the square of the age, to about 56
            // by then, so sparks end up falling.
            var travel = (1 - MathF.Pow(0.99f, 60 * age)) / 0.01f;
            var drop = 0.0125f * 3600 * age * age;
            for (var i = 0; i < BurstSparks; i++)
            {
                var (sin, cos) = MathF.SinCos(0.43f * burst + MathF.Tau * i / BurstSparks);
                // It scatters them; a step near a quarter would draw a wheel of hooked arms.
                var way = travel * (1.1f + 2.5f * Part(0.2f * burst + Golden * i));
                var at = center + unit * new Vector2(way * cos, drop - way * sin);
                var color = bright[(burst + i) % bright.Length].WithAlpha(1 - age / BurstSeconds);
                Draw(canvas, ink, at, unit * (1.5f + 1.5f * Part(0.46f * i)), color);
            }
        }
    }

    void DrawDrifting(SKCanvas canvas, in Ink ink, float time)
    {
        for (var i = 0; i < DriftingSparks; i++)
        {
            // The way runs from 0 to 1 in 6.25 seconds and then jumps back. The sine in the alpha
            // is zero at both ends, which hides the jump.
            var (own, way) = (Part(Golden * i), Part(0.16f * time + 0.137f * i));
            var x = (i % 2 == 0 ? 0.06f : 0.73f) + 0.21f * own + 0.012f * MathF.Sin(0.8f * time + 1.7f * i);
            Draw(canvas, ink, Box.Size * new Vector2(x, 0.2f + 0.33f * way), Box.Width / 1080 * (2 + 2.8f * own),
                warm[i % warm.Length].WithAlpha(0.72f * MathF.Sin(MathF.PI * way)));
        }
    }

    /// <summary>A diamond.</summary>
    static void Draw(SKCanvas canvas, in Ink ink, Vector2 at, float size, Color color)
    {
        Light.ColorF = ink.Of(color);
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.RotateDegrees(45);
        // Size is the distance from the centre to a corner: for 2 the half side is about 1.41, and
        // turning the square by 45 degrees puts its corners 2 away.
        var half = size / MathF.Sqrt(2);
        canvas.DrawRect(-half, -half, 2 * half, 2 * half, Light);
        canvas.Restore();
    }

    static float Part(float value) => value - MathF.Floor(value);

    static Color[] Of(params string[] colors) => Array.ConvertAll(colors, Color.Hex);
}
