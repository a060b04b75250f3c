namespace LudoMivel.Game;

/// <summary>
/// The first scene's controller: checks session, device and launch gate side by side while the splash plays, then
/// opens the first real scene. Only the gate's explicit verdict keeps a player out; every failure lets them in.
/// </summary>
public sealed partial class SplashManager : Component
{
    public enum SavedSessionValidationResult { NotChecked, Valid, Invalid, Unavailable }

    const float ShortestHold = 0.05f, LongestFastHold = 0.08f;

    public SplashSettings Settings { get; set; } = new();
    public SplashParts Parts { get; set; } = new();

    // All there from the start on.
    public SplashLook Look { get; private set; } = null!;
    public SessionCheck Session { get; private set; } = null!;
    public DeviceCheck Device { get; private set; } = null!;
    public LaunchGate Gate { get; private set; } = null!;
    public StartupRoute Routing { get; private set; } = null!;
    public LoadingBar Bar { get; private set; } = null!;

    SignInWait? signInWait;
    bool homeLoadStarted, waitsForDeviceCheck;
    double startedAt;

    public bool HasRouted { get; private set; }

    /// <summary>Real seconds on show. The time that the program took to get here does not count.</summary>
    public float Elapsed => (float)(App.Clock.RealTime - startedAt);

    /// <summary>Leaves when gate and route allow it, else starts the wait that is missing. Safe to repeat.</summary>
    public void Route()
    {
        if (HasRouted || Gate.IsBlocked) return;
        if (!Gate.IsChecked)
        {
            if (!Gate.InProgress) Run(Gate.RouteAfterLaunchGate());
        }
        else if (Device.IsComplete) Leave(Routing.Destination());
        else if (!waitsForDeviceCheck) Run(RouteAfterDeviceCheck());
    }

    protected override void OnStart()
    {
        startedAt = App.Clock.RealTime;
        Settings = Settings.ApplyFastStartupTiming();
        Look = BarLook.DetectHtmlSplashV3() ? new BarLook(this) : OlderLook();
        Session = new(Settings, Look);
        (Device, Gate, Routing, Bar, signInWait) = (new(this), new(this), new(this), new(this), new(this));

        LudoMivelHomeSceneAsyncLoader.LogConservativeBuildMarker("SplashStart");
        if (LudoMivelHomeSceneAsyncLoader.ShouldUseSynchronousHomeLoad) LudoMivelHomeSceneAsyncLoader.CancelPreload();
        if (Parts.VersionText is { Node.IsActive: true } version)
            version.Text = "v" + LudoMivelBackendConfig.Load().appVersion;
        Look.Prepare();
        Look.ResolveBrandIndexFromCache();

        if (SignInWait.IsAuthFlowBusy)
        {
            Log.Info("[Splash] Auth busy on start - waiting.");
            signInWait.StartAuthWait();
            return;
        }
        Device.StartDeviceCheckIfNeeded();
        LWAnalytics.TrackScreen(SceneNames.Splash);
        Gate.RunLaunchGateParallel();
        Run(Look.PlaySequence() ?? PlayHtmlSplashV3Sequence());
    }

    protected override void OnUpdate()
    {
        if (!HasRouted) Look.Drive();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused && !HasRouted && SignInWait.IsAuthFlowBusy) signInWait?.StartAuthWait();
    }

    IEnumerator PlayHtmlSplashV3Sequence()
    {
        var art = OlderSequence;
        var minimum = Settings.MinimumVisualTime(art?.MinimumSplashTime, Look.UsesLoadingDots);
        var bar = Run(Bar.RunLoadingBar());
        while (!bar.Done || Elapsed < minimum)
        {
            if (Elapsed > Settings.AbsoluteLimit && Device.IsComplete)
            {
                bar.Stop();
                FailOpen();
                break;
            }
            yield return null;
        }
        if (!Gate.Pass()) yield break;
        var hold = art is null ? Settings.HoldAfterLoad : Math.Max(art.HoldAtOneHundred, ShortestHold);
        yield return Wait.RealSeconds(Settings.FastStartupMode ? Math.Min(hold, LongestFastHold) : hold);
        Route();
    }

    void FailOpen()
    {
        Log.Warning($"[Splash] Absolute timeout ({Settings.AbsoluteLimit:0.0}s). Fail-open routing.");
        Routing.FinalizeFromCache();
        Gate.ResolveLaunchGate(allowed: true);
        LudoMivelAppStartupProgress.SetSceneLoadProgress(1);
    }

    IEnumerator RouteAfterDeviceCheck()
    {
        waitsForDeviceCheck = true;
        Device.StartDeviceCheckIfNeeded();
        while (!Device.IsComplete) yield return null;
        waitsForDeviceCheck = false;
        Routing.FinalizeFromCache();
        Route();
    }

    void Leave(string scene)
    {
        HasRouted = true;
        Look.Finish();
        AudioManager.Instance?.PlayLoadingComplete();
        Log.Info($"[Splash] Routing to scene: {scene}");
        if (LudoMivelHomeSceneAsyncLoader.IsHomeScene(scene))
        {
            LoadHomeSceneFromSplash(scene);
            return;
        }
        LudoMivelHomeSceneAsyncLoader.CancelPreload();
        App.Scenes.Load(scene);
    }

    void LoadHomeSceneFromSplash(string scene)
    {
        if (homeLoadStarted) return;
        homeLoadStarted = true;
        Parts.LoadingGroup?.Alpha = 1;
        LudoMivelHomeSceneAsyncLoader.Load(this, scene, Look.HandOver(), success => HasRouted = success);
    }
}
