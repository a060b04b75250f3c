using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Draws sparks and forgets each when its life is over. Empty it costs nothing.</summary>
public sealed class SparkLayer : Graphic
{
    const int Most = 384;
    static readonly SKPaint Light = new() { IsAntialias = true };

    readonly Spark[] sparks = new Spark[Most];
    readonly float[] ages = new float[Most];
    Rect reach;

    public SparkLayer() => TakesHits = false;

    /// <summary>Stands still with the game; otherwise it runs on real time.</summary>
    public bool FollowsGameTime { get; set; }

    public int Count { get; private set; }

    /// <summary>Around the sparks that show, which saves drawing the whole layer anew.</summary>
    protected override Rect Reach => reach;

    /// <summary>A layer that is full leaves it out.</summary>
    public void Add(in Spark spark)
    {
        if (Count == Most) return;
        (sparks[Count], ages[Count]) = (spark, -spark.Delay);
        Count++;
    }

    public void Clear()
    {
        if (Count == 0) return;
        Count = 0;
        Redraw();
    }

    protected override void OnUpdate()
    {
        if (Count == 0) return;
        var seconds = FollowsGameTime ? App.Clock.Step : App.Clock.UnscaledStep;
        var left = 0;
        for (var i = 0; i < Count; i++)
        {
            var age = ages[i] + seconds;
            if (age >= sparks[i].Seconds) continue;
            (sparks[left], ages[left]) = (sparks[i], age);
            left++;
        }
        Count = left;
        Measure();
        Redraw();
    }

    protected override void OnDisable() => Clear();

    void Measure()
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (var i = 0; i < Count; i++)
        {
            if (ages[i] < 0) continue;
            ref readonly var spark = ref sparks[i];
            var at = spark.At(ages[i] / spark.Seconds);
            var size = new Vector2(spark.Size.Length() * Math.Max(spark.Kind.ScaleFrom, spark.Kind.ScaleTo));
            (min, max) = (Vector2.Min(min, at - size), Vector2.Max(max, at + size));
        }
        reach = min.X > max.X ? default : new Rect(Box.Rect.Center + min, max - min);
    }

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        canvas.Translate(Box.Width / 2, Box.Height / 2);
        for (var i = 0; i < Count; i++)
        {
            if (ages[i] < 0) continue;
            ref readonly var spark = ref sparks[i];
            var life = ages[i] / spark.Seconds;
            var (at, kind) = (spark.At(life), spark.Kind);
            var size = spark.Size * float.Lerp(kind.ScaleFrom, kind.ScaleTo, life);
            Light.ColorF = ink.Of(spark.Color.WithAlpha(spark.Color.A * kind.Fade(life)));
            canvas.Save();
            canvas.Translate(at.X, -at.Y);
            canvas.RotateDegrees(-spark.Turn - spark.Spin * life);
            var round = Math.Min(size.X, size.Y) / 2;
            canvas.DrawRoundRect(-size.X / 2, -size.Y / 2, size.X, size.Y, round, round, Light);
            canvas.Restore();
        }
    }
}
