using static LudoMivel.Game.Chance;

namespace LudoMivel.Game;

/// <summary>Celebrates a result as its mood asks. It takes no taps.</summary>
[Needs(typeof(SparkLayer))]
public sealed class LudoMivelAAAResultMoodFx : Component
{
    /// <summary>Lets a small burst come out from behind the picture in the middle of a page's sky.</summary>
    const float AroundPicture = 2;

    static readonly SparkKind Chip = new(SparkKind.Flung, SparkKind.After(0.48f)) { Fall = 55 };

    Routine? sequence;

    /// <summary>Where a page has room for the show. Without one it plays over everything on the screen.</summary>
    [MayBeEmpty]
    public SparkLayer? Sky { get; set; }

    SparkLayer Layer => Sky ?? Get<SparkLayer>()!;

    public void Play(LudoMivelAAAResultPresentationMood mood, Color accent)
    {
        Stop();
        if (Authoring.Scene is not null || !IsActiveAndEnabled) return;
        Node.MoveLast();
        Log.Info($"[DynamicResultV1.2] FX Play mood={mood}");
        switch (mood)
        {
            case LudoMivelAAAResultPresentationMood.Victory:
                sequence = Run(VictorySequence(accent));
                break;
            case LudoMivelAAAResultPresentationMood.RunnerUp:
                sequence = Run(Burst(accent, 0.76f, 12, 120));
                break;
            case LudoMivelAAAResultPresentationMood.TournamentSubmitted:
                sequence = Run(Burst(accent, 0.71f, 8, 90));
                break;
            case LudoMivelAAAResultPresentationMood.TournamentRankUp:
                sequence = Run(Burst(accent, 0.73f, 14, 150));
                break;
        }
    }

    public void Stop()
    {
        sequence?.Stop();
        sequence = null;
        Layer.Clear();
    }

    protected override void OnWake()
    {
        var canvas = Node.GetOrAdd<Canvas>();
        (canvas.HasOwnOrder, canvas.Order) = (true, CanvasOrders.Result);
    }

    protected override void OnDisable() => Stop();

    /// <summary>Three rockets that belong together, then one from either side until it is stopped.</summary>
    IEnumerator VictorySequence(Color accent)
    {
        yield return Wait.RealSeconds(0.12f);
        Launch(0.18f, 0.86f, 30, 290, 0, withRing: false);
        yield return Wait.RealSeconds(0.42f);
        Launch(0.82f, 0.84f, 30, 290, 1, withRing: true);
        yield return Wait.RealSeconds(0.46f);
        Launch(0.5f, 0.91f, 34, 320, 2, withRing: false);
        yield return Wait.RealSeconds(1.05f);
        for (var i = 0; ; i++)
        {
            var x = Random.Shared.Next(2) == 0 ? Between(0.13f, 0.34f) : Between(0.66f, 0.87f);
            var count = Random.Shared.Next(20, 29);
            Launch(x, Between(0.72f, 0.92f), count, Between(225, 305), 3 + i, withRing: i % 2 == 0);
            yield return Wait.RealSeconds(Between(1, 1.45f));
        }

        void Launch(float x, float y, int count, float radius, int colors, bool withRing) =>
            VictoryRocket.Launch(Layer, Place(x, y), count, radius, VictoryColors.Set(colors, accent), withRing);
    }

    /// <summary>A small burst in the middle, this far up.</summary>
    IEnumerator Burst(Color accent, float height, int count, float radius)
    {
        // The page gives its sky a size at the end of this frame.
        yield return Wait.EndOfFrame;
        if (Sky is not null) radius *= AroundPicture;
        var center = Place(0.5f, height);
        for (var i = 0; i < count; i++)
        {
            var angle = float.DegreesToRadians(360f / count * i + Between(-6, 6));
            var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;
            var width = Between(15, 27);
            var size = new Vector2(width, width * Between(1.15f, 2.15f));
            var color = accent.Blend(Color.White, Between(0.05f, 0.55f)).WithAlpha(0.98f);
            Layer.Add(new(Chip, center, center + way, size, color, 1.55f) { Turn = Between(0, 180), Spin = 372 });
        }
    }

    Vector2 Place(float x, float y) => new Vector2(x - 0.5f, y - 0.5f) * Layer.Box.Size;
}
