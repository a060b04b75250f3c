/*
 * Fills a spark layer with rockets, bursts and rain for the shows that call it. Each method adds
 * all its sparks at once and leaves the timing to their delays, so nothing has to be updated
 * afterwards and clearing the layer ends everything. Callers match a burst's delay to the rocket's
 * flight themselves.
 */
using static LudoMivel.Game.Chance;

namespace LudoMivel.Game.Legacy;

/// <summary>The small fireworks over a result panel: a rocket's burst, and sparkles that sink.</summary>
static class PanelBurst
{
    public static readonly Color Gold = Color.Hex("#FFC240"), Cyan = Color.Hex("#37D2F6"), White = Color.Hex("#FAFCFF");

    static readonly SparkKind
        rocket = new(SparkKind.Rising, life => 1 - 0.28f * life),
        streak = new(Ease.Out, life => MathF.Pow(1 - life, 0.75f)) { Fall = 110, ScaleFrom = 1.1f, ScaleTo = 0.28f },
        flash = new(Ease.Evenly, SparkKind.AtOnce) { ScaleFrom = 0.5f, ScaleTo = 3.4f },
        sparkle = new(Ease.Evenly, SparkKind.AtOnce);

    /// <summary>It drops pieces of light on its way.</summary>
    public static void AddRocket(SparkLayer layer, Vector2 from, Vector2 to, Color color)
    {
        const float TrailPause = 0.025f;
        var rise = new Spark(rocket, from, to, new Vector2(7, 26), color, 0.48f);
        layer.Add(rise);
        // Each piece waits until the rocket passes its spot: at 0.3 seconds that is 0.3 / 0.48 =
        // 0.625 of the way. The flight leaves 19 pieces.
        for (var time = TrailPause; time < rise.Seconds; time += TrailPause)
        {
            var at = rise.At(time / rise.Seconds) + new Vector2(Between(-4, 4), Between(-12, -4));
            var size = new Vector2(Between(3, 5), Between(8, 14));
            layer.Add(new(sparkle, at, at - new Vector2(0, 22), size, color, 0.28f) { Delay = time });
        }
    }

    /// <summary>
    /// The count covers only the outer ring. Twelve inner sparks and one flash come on top, so 26
    /// makes 39.
    /// </summary>
    public static void Add(SparkLayer layer, Vector2 center, Color color, int count, float reach, float delay)
    {
        for (var i = 0; i < count; i++)
            Fling(MathF.Tau * i / count + Between(-0.07f, 0.07f), Between(0.62f, 1) * reach,
                new Vector2(Between(5, 8), Between(18, 28)), color, Between(0.75f, 1.1f));
        // These fill the middle at random angles, every third one white. The distance range runs
        // upwards only while the reach is above about 64.
        for (var i = 0; i < 12; i++)
            Fling(Between(0, MathF.Tau), Between(35, 0.55f * reach), new Vector2(Between(5, 9)),
                i % 3 == 0 ? White : color, Between(0.55f, 0.9f));
        layer.Add(new(flash, center, center, new Vector2(22), White, 0.22f) { Delay = delay });

        // Shares the burst's centre and delay. The turn lays the long side of a streak along its
        // way out.
        void Fling(float angle, float distance, Vector2 size, Color tone, float seconds)
        {
            var (sin, cos) = MathF.SinCos(angle);
            layer.Add(new(streak, center, center + new Vector2(cos, sin) * distance, size, tone, seconds)
            {
                Delay = delay, Turn = float.RadiansToDegrees(angle) - 90,
            });
        }
    }

    /// <summary>
    /// Sparkles start anywhere in a band 620 wide and 250 high above the layer's middle, and sink
    /// 30 to 55 while drifting a little sideways.
    /// </summary>
    public static void AddRain(SparkLayer layer, float delay)
    {
        for (var i = 0; i < 26; i++)
        {
            var at = new Vector2(Between(-310, 310), Between(220, 470));
            var drift = new Vector2(Between(-12, 12), Between(-55, -30));
            var color = i % 2 == 0 ? Gold : Cyan;
            layer.Add(new(sparkle, at, at + drift, new Vector2(Between(4, 7)), color, Between(0.8f, 1.35f))
            {
                Delay = delay,
            });
        }
    }
}
