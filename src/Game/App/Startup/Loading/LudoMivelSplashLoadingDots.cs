/*
 * Moves a pulse of size, colour and glow from dot to dot, its position worked out from the clock
 * in each update. RebuildCache gathers the parts and resting size of each dot, and waking,
 * enabling and Play all go through it. Later steps touch only what was gathered, so a change to
 * Dots shows only after another rebuild. Stop returns the dots to rest, and Hide also switches the
 * node off.
 */
namespace LudoMivel.Game;

/// <summary>A few dots that light up one after another while the start works.</summary>
public sealed class LudoMivelSplashLoadingDots : Component
{
    public static readonly Color BrandDotFill = Color.Hex("#FFD600"), BrandGlow = new(1, 0.96f, 0.72f, 0.4f);

    /// <summary>
    /// ShortestLoop keeps the remainder in OnUpdate from dividing by zero when LoopDuration is 0.
    /// </summary>
    const float ShortestLoop = 0.2f, Paling = 0.35f, GlowGrowth = 0.38f;

    static readonly Color Lit = new(1, 0.98f, 0.85f);

    /// <summary>In lighting order; left empty, "LoadingDot_1" to "LoadingDot_3".</summary>
    [MayBeEmpty] public List<Node> Dots = [];

    public float LoopDuration = 0.9f, PeakScale = 1.42f;
    public float DimAlpha = 0.36f, BrightAlpha = 1, GlowDimAlpha = 0.2f, GlowBrightAlpha = 0.72f;
    public bool UseUnscaledTime = true, PlayOnEnable = true;

    DotCache[] cache = [];
    bool playing;

    public void Play()
    {
        RebuildCache();
        Node.Active = true;
        // Set after activation, because OnEnable may run there and overwrite it with PlayOnEnable.
        playing = true;
    }

    public void Show() => Play();

    public void Stop()
    {
        playing = false;
        ApplyIdle();
    }

    public void Hide()
    {
        Stop();
        Node.Active = false;
    }

    /// <summary>Also paints the dots in the brand's colours, whatever the scene gave them.</summary>
    public void RebuildCache()
    {
        // At rest first, or a dot caught in its pulse would keep that size.
        ApplyIdle();
        if (Dots.Count == 0)
            Dots = [.. Enumerable.Range(1, 3).Select(number => $"LoadingDot_{number}")
                .Select(name => Node.Nearest(name)).OfType<Node>()];
        // Empty entries drop out here, so the pulse spends no turn on them.
        cache = [.. Dots.Where(dot => dot != null).Select(Gather)];
        ApplyIdle();
    }

    public void ApplyIdle()
    {
        foreach (var dot in cache) ApplyDot(dot, 0);
    }

    protected override void OnWake() => RebuildCache();

    protected override void OnEnable()
    {
        RebuildCache();
        playing = PlayOnEnable;
    }

    protected override void OnDisable() => Stop();

    protected override void OnUpdate()
    {
        if (!playing) return;
        var loop = Math.Max(LoopDuration, ShortestLoop);
        // With three dots and a loop of 0.9 s, 0.45 s gives 1.5: the second dot, half way through
        // its turn and at its brightest.
        var turn = (float)((UseUnscaledTime ? App.Clock.RealTime : App.Clock.Time) % loop / loop) * cache.Length;
        // The sine is 0 at both ends of a turn, so the light passes on without a jump.
        var bell = MathF.Sin(MathF.PI * (turn % 1));
        for (var i = 0; i < cache.Length; i++) ApplyDot(cache[i], i == (int)turn ? bell * bell : 0);
    }

    static DotCache Gather(Node root)
    {
        var core = (root.MaybeChild("Core") ?? root.MaybeChild("LoadingDotCore") ?? root).Get<Picture>();
        var glow = (root.MaybeChild("Glow") ?? root.MaybeChild("LoadingDotGlow"))?.Get<Picture>();
        if (core is not null) return new(root, root.Box.Scale, core, glow);
        // Without a picture at the expected place, names decide: the first one lacking "Glow"
        // becomes the core.
        var pictures = root.AllBelow<Picture>(inactive: true);
        return new(root, root.Box.Scale, pictures.Find(picture => !IsGlow(picture)), glow ?? pictures.Find(IsGlow));
    }

    static bool IsGlow(Picture picture) => picture.Node.Name.Contains("Glow", StringComparison.OrdinalIgnoreCase);

    void ApplyDot(DotCache dot, float intensity)
    {
        // Scales from the stored resting size, not the current one, so pulses do not add up.
        dot.Root.OrNull()?.Box.Scale = dot.BaseScale * float.Lerp(1, PeakScale, intensity);
        dot.Core.OrNull()?.Color =
            BrandDotFill.Blend(Lit, Paling * intensity).WithAlpha(float.Lerp(DimAlpha, BrightAlpha, intensity));
        if (dot.Glow.OrNull() is not { } glow) return;
        glow.Color = BrandGlow.WithAlpha(float.Lerp(GlowDimAlpha, GlowBrightAlpha, intensity));
        glow.Box.Scale = new Vector2(1 + GlowGrowth * intensity);
    }

    readonly record struct DotCache(Node Root, Vector2 BaseScale, Picture? Core, Picture? Glow);
}
