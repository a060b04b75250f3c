/*
 * Works out one density from the phone's shape and applies it to the canvas: first the scaler,
 * then the safe area, then the row and bar heights, then the layout. Start waits for the scene to
 * settle and makes the first full refresh, which sets initialized. From then on OnLateUpdate
 * applies everything again after a resize or a change of shape, and looks for new rows and checks
 * the safe area at intervals. An installer may set the two switches earlier through
 * ConfigureForInstaller.
 */
namespace LudoMivel.Game;

/// <summary>Adapts a canvas to the phone: its scale, its safe area, and the heights of its rows and bars.</summary>
[Single, Order(9000), Needs(typeof(CanvasScaler))]
public sealed class LudoMivelResponsiveCanvas : Component
{
    /// <summary>
    /// In seconds of unscaled time, so a paused game does not stop the checks.
    /// </summary>
    const double DiscoveryPause = 1, SafeAreaIntegrityInterval = 0.35;

    Routine? starting;
    PhoneShape applied;
    double nextDiscovery, nextIntegrity;
    bool initialized, dirty;

    public bool ApplySafeArea { get; set; } = true;
    public bool AdaptLayoutMetrics { get; set; } = true;

    /// <summary>Reached on the widest screens, and the next on the tallest.</summary>
    public float MinimumDensity { get; set; } = 0.9f;
    public float MaximumDensity { get; set; } = 1.1f;
    public float DensityStrength { get; set; } = 1;
    public bool LogChanges { get; set; }

    public float CurrentDensity { get; private set; } = 1;

    public float CurrentCanvasMatch => Get<CanvasScaler>()!.Match;

    public LudoMivelResponsiveSizeClass SizeClass => CurrentDensity switch
    {
        < 0.975f => LudoMivelResponsiveSizeClass.Compact,
        > 1.035f => LudoMivelResponsiveSizeClass.Tall,
        _ => LudoMivelResponsiveSizeClass.Standard,
    };

    SafeTargets Targets => field ??= new(Node);

    LayoutMetrics Metrics => field ??= new(Node);

    /// <summary>
    /// The switches are stored in any case; the rest needs a running app and an active component.
    /// The full layout waits for the next late update after initialization.
    /// </summary>
    public void ConfigureForInstaller(bool manageSafeArea, bool manageLayout)
    {
        (ApplySafeArea, AdaptLayoutMetrics) = (manageSafeArea, manageLayout);
        if (!App.IsRunning || !IsActiveAndEnabled) return;
        Discover();
        dirty = true;
    }

    public void RefreshRuntimeNow()
    {
        // Heights must be noted before ApplyNow scales them, or new rows would be passed over.
        Discover();
        initialized = true;
        ApplyNow(rebuild: true);
    }

    public void ApplyNow(bool rebuild)
    {
        applied = PhoneShape.Now;
        SetScaler();
        // With limits 0.9 and 1.1 and strength 1, a tallness of 0.5 gives 1 + 0.5 * 0.1 = 1.05,
        // which is Tall, and -0.5 gives 0.95, which is Compact. Strength 0 keeps the density at 1.
        var furthest = applied.Tallness >= 0 ? MaximumDensity : MinimumDensity;
        CurrentDensity = 1 + MathF.Abs(applied.Tallness) * (furthest - 1) * Math.Clamp(DensityStrength, 0, 1);
        if (ApplySafeArea) Targets.Apply();
        if (AdaptLayoutMetrics) Metrics.Apply(CurrentDensity);
        // Comes after the new heights, so that the layout is settled with them.
        if (rebuild) Layout.Settle();
        if (LogChanges)
            Log.Info(FormattableString.Invariant($"[ResponsiveUI] {Node.Name} class={SizeClass} ")
                + FormattableString.Invariant($"density={CurrentDensity:0.000} match={CurrentCanvasMatch:0.000} ")
                + FormattableString.Invariant($"screen={applied.Size.X}x{applied.Size.Y} safe={applied.Safe}"));
    }

    protected override void OnWake() => SetScaler();

    protected override void OnEnable() => starting = Run(Start());

    protected override void OnDisable() => Stop(starting);

    protected override void OnResized() => dirty = true;

    protected override void OnLateUpdate()
    {
        if (!initialized) return;
        var now = App.Clock.UnscaledTime;
        if (AdaptLayoutMetrics && now >= nextDiscovery)
        {
            nextDiscovery = now + DiscoveryPause;
            Metrics.Discover();
        }
        // Applied again even when the shape is unchanged, since other code may have moved the
        // targets meanwhile.
        if (ApplySafeArea && now >= nextIntegrity)
        {
            nextIntegrity = now + SafeAreaIntegrityInterval;
            Targets.DiscoverIfNone();
            Targets.Apply();
        }
        if (!dirty && applied == PhoneShape.Now) return;
        // Cleared first, so that a resize raised during ApplyNow is kept for the next late update.
        dirty = false;
        ApplyNow(rebuild: true);
    }

    /// <summary>Two frames on, the scene's own start-up has laid out what it lays out.</summary>
    IEnumerator Start()
    {
        yield return null;
        yield return null;
        Layout.Settle();
        if (ApplySafeArea) Targets.Discover();
        RefreshRuntimeNow();
        yield return Wait.EndOfFrame;
        // Once more at the end of the frame, for what was laid out after the refresh.
        ApplyNow(rebuild: true);
    }

    void Discover()
    {
        SetScaler();
        if (AdaptLayoutMetrics) Metrics.Discover();
        if (!ApplySafeArea) return;
        Targets.DiscoverIfNone();
        // At once, so that no first frame lies under the notch.
        Targets.Apply();
    }

    void SetScaler()
    {
        var scaler = Get<CanvasScaler>()!;
        scaler.Reference = PhoneShape.Reference;
        // FitWholePage sets Match itself, and only on enabling or a screen change, so a value
        // written here would stay.
        if (Get<FitWholePage>() is null) scaler.Match = PhoneShape.Now.Match;
    }
}
