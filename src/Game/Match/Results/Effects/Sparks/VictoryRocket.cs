using static LudoMivel.Game.Chance;

namespace LudoMivel.Game;

/// <summary>A rocket that leaves a glowing trail and bursts into long sparks with a flash.</summary>
static class VictoryRocket
{
    const float Wobble = 5, TrailPause = 0.045f, RingRadius = 105;
    const int RingDashes = 12;

    static readonly SparkKind
        rocket = new(SparkKind.Rising, SparkKind.After(0.86f)) { Sway = Wobble, SwayTurns = 1.2f },
        trail = new(Ease.Evenly, SparkKind.AtOnce),
        streak = new(SparkKind.Flung, SparkKind.After(0.48f)) { Fall = 78 },
        flash = new(Ease.Evenly, SparkKind.AtOnce) { ScaleTo = 4.4f },
        dash = new(Ease.InOut, SparkKind.AtOnce);

    /// <summary>Everything at once; each spark waits for its moment.</summary>
    public static void Launch(SparkLayer layer, Vector2 target, int count, float radius, Color[] colors, bool withRing)
    {
        var lowest = -0.42f * layer.Box.Height;
        var start = new Vector2(target.X + Between(-28, 28), Math.Max(lowest, target.Y - Between(410, 590)));
        var head = colors[0].Blend(Color.White, 0.48f);
        var rise = new Spark(rocket, start, target, new Vector2(7, 32), head, Between(0.42f, 0.62f));
        layer.Add(rise);
        for (var time = TrailPause; time < rise.Seconds; time += TrailPause)
        {
            var (at, width) = (rise.At(time / rise.Seconds), Between(4, 8));
            var color = colors[0].Blend(Color.White, Between(0.35f, 0.72f)).WithAlpha(0.82f);
            var size = new Vector2(width, width * Between(1.4f, 2.1f));
            layer.Add(new(trail, at, at - new Vector2(0, 20), size, color, 0.34f) { Delay = time });
        }
        var core = colors[0].Blend(Color.White, 0.74f);
        layer.Add(new(flash, target, target, new Vector2(22), core, 0.22f) { Delay = rise.Seconds });
        if (withRing) AddRing(layer, target, colors[1].Blend(Color.White, 0.26f).WithAlpha(0.94f), rise.Seconds);
        Burst(layer, target, count, radius, colors, withRing, rise.Seconds);
    }

    static void Burst(
        SparkLayer layer, Vector2 center, int count, float radius, Color[] colors, bool isEven, float delay)
    {
        var seconds = Between(1.45f, 1.85f);
        for (var i = 0; i < count; i++)
        {
            var angle = 360f / count * i + (isEven ? Between(-2.2f, 2.2f) : Between(-6, 6));
            var reach = radius * (isEven ? Between(0.96f, 1.04f) : Between(0.72f, 1.22f));
            var color = colors[Random.Shared.Next(colors.Length)];
            if (Random.Shared.NextSingle() < 0.2f) color = color.Blend(Color.White, 0.72f);
            var width = Between(4.5f, 9);
            layer.Add(new(streak, center, center + Way(angle) * reach, new Vector2(width, width * Between(3.4f, 6.2f)),
                color.WithAlpha(0.98f), seconds)
            { Delay = delay, Turn = angle - 90 });
        }
    }

    static void AddRing(SparkLayer layer, Vector2 center, Color color, float delay)
    {
        for (var angle = 0f; angle < 360; angle += 360f / RingDashes)
            layer.Add(new(dash, center, center + Way(angle) * RingRadius, new Vector2(7, 14), color, 0.52f)
            {
                Delay = delay, Turn = angle - 90,
            });
    }

    static Vector2 Way(float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector2(cos, sin);
    }
}
