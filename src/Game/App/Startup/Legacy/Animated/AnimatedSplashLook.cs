using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>The pieces of the animated splash and how they move; each may be missing.</summary>
public sealed class AnimatedSplashLook
{
    const int ParticleCount = 28, OverlayOrder = 9000;
    const float Edge = 980;

    public FadeGroup? SceneGroup;
    public Box? BrandWrap, LogoStage, MivelMark, EnergyRingA, EnergyRingB, LightSweep, ParticleLayer;
    public Picture? ProgressFill, TransitionFlash;
    public Label? StatusText, PercentText;

    readonly List<Box> particles = [];
    readonly RestingPlaces rests = new();

    public void Fill(float progress)
    {
        ProgressFill?.Fill = Clamp01(progress);
        PercentText?.Text = Percent(progress);
    }

    public void Say(string status) => StatusText?.Text = status;

    public void Prepare()
    {
        Fill(0);
        Cover(alpha: 0);
        Arrive(0);
        SetAlpha(TransitionFlash, 0);
        TransitionFlash?.TakesHits = false;
        if (ParticleLayer is not null && particles.Count == 0) Scatter(ParticleLayer.Node);
    }

    public IEnumerator Enter() => Over(0.78f, Arrive);

    public void Drift()
    {
        var (t, step) = (RealNow, App.Clock.UnscaledStep);
        MivelMark?.Position = new(0, 7 * MathF.Sin(2.05f * t));
        MivelMark?.Turn = 1.2f * MathF.Sin(1.4f * t);
        LogoStage?.Scale = new(1 + 0.025f * MathF.Sin(2.2f * t));
        EnergyRingA?.Turn = -19 * t;
        EnergyRingB?.Turn = 12 * t;
        LightSweep?.Position = new(-820 + 1640 * Ease.InOut(0.17f * t % 1), 0);
        for (var i = 0; i < particles.Count; i++)
        {
            var speed = new Vector2(8 * MathF.Sin((0.03f * i + 0.7f) * t + i), 11 + 4 * (i % 5));
            var place = particles[i].Position + speed * step;
            particles[i].Position = place.Y > Edge ? place with { Y = -Edge } : place;
        }
    }

    /// <summary>Lets the splash lie over the next scene.</summary>
    public void Persist(Node root)
    {
        root.KeepAcrossLoads();
        if (root.GetBelow<Canvas>(inactive: true) is { } canvas)
            (canvas.Enabled, canvas.HasOwnOrder, canvas.Order) = (true, true, Math.Max(canvas.Order, OverlayOrder));
        Cover(alpha: 1);
    }

    public IEnumerator Exit(float seconds)
    {
        var scale = BrandWrap?.Scale ?? Vector2.One;
        return Over(seconds, share =>
        {
            SceneGroup?.Alpha = 1 - Ease.InOut(share);
            BrandWrap?.Scale = Vector2.Lerp(scale, new(1.035f), Ease.InOut(share));
        });
    }

    void Cover(float alpha)
    {
        if (SceneGroup is { } group) (group.Alpha, group.Interactable, group.TakesHits) = (alpha, false, true);
    }

    void Arrive(float share)
    {
        var eased = EaseOutBack(share);
        SceneGroup?.Alpha = Clamp01(1.35f * share);
        rests.Shift(BrandWrap, 0, -22 * (1 - eased));
        BrandWrap?.Scale = new(0.84f + 0.16f * eased);
        LogoStage?.Scale = new(0.76f + 0.24f * eased);
    }

    void Scatter(Node layer)
    {
        var random = new Random(2207);
        for (var i = 0; i < ParticleCount; i++)
        {
            var size = 2 + 6 * random.NextSingle();
            var place = new Vector2(1040 * random.NextSingle() - 520, 1920 * random.NextSingle() - 960);
            particles.Add(layer.Hung($"AmbientParticle_{i}", Anchor.Middle, place, new(size))
                .Tint(new(1, 0.78f, 0.08f, 0.08f + 0.22f * random.NextSingle())).Box);
        }
    }
}
