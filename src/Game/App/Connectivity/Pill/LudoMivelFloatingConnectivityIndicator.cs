namespace LudoMivel.Game;

/// <summary>The app's one judge of connectivity, and the pill that shows it. It judges on while hidden.</summary>
[Single]
public sealed class LudoMivelFloatingConnectivityIndicator : Component
{
    public const string RootName = "LudoMivelRealtimeConnectivityPill";
    const double RefreshSeconds = 0.75;

    static readonly PerRun<LudoMivelFloatingConnectivityIndicator?> Live = new(() => null);

    readonly BackendProbe probe;
    PillLook? look;
    ConnectivitySignal? current;
    Reachability? lastReachability;
    double nextRefreshAt;
    bool applicationPaused;

    public LudoMivelFloatingConnectivityIndicator() => probe = new(RefreshNow);

    /// <summary>Counts only while <see cref="ShowOnlyOnScenes"/> is empty.</summary>
    public string[] HideOnScenes { get; set; } = [SceneNames.Splash];

    public string[] ShowOnlyOnScenes { get; set; } = [];

    /// <summary>The board has a network chip of its own.</summary>
    public bool HideOnGameplayClean { get; set; } = true;

    /// <summary>When off, the inner glow takes its size from the pill.</summary>
    public bool FullManualLayout { get; set; } = true;

    /// <summary>Empty for the root of the backend's host.</summary>
    public string ProbeAddress { get; set; } = "";

    /// <summary>False while there is no pill or it has not judged yet.</summary>
    public static bool TryGetCurrentSignal(out int bars, out Color color, out string state)
    {
        var signal = Live.Value.OrNull()?.current;
        (bars, color, state) = signal ?? ConnectivitySignal.Checking with
        {
            Bars = 0,
            Color = ConnectivitySignal.Offline,
        };
        return signal is not null;
    }

    public bool ShouldShowOnScene(Scene? scene)
    {
        if (scene is not { IsValid: true }) return false;
        if (HideOnGameplayClean && GameplayScene.Is(scene)) return false;
        return ShowOnlyOnScenes.Length > 0 ? IsIn(ShowOnlyOnScenes) : !IsIn(HideOnScenes);

        bool IsIn(string[] names) => scene.Name != "" && names.Any(name => name.Word() == scene.Name.Word());
    }

    protected override void OnWake()
    {
        if (Live.Value != null)
        {
            Node.Destroy();
            return;
        }
        if (PillParts.Below(Node) is not { } parts)
        {
            Log.Error($"[NetworkIndicator] Authored hierarchy is incomplete. Build {Node.FullPath} with ChromeScene.");
            Enabled = false;
            return;
        }
        (Live.Value, look) = (this, new PillLook(parts));
        if (!FullManualLayout)
            parts.Glow.Box.SizeDelta = Vector2.Max(parts.Body.Box.Size - new Vector2(8), Vector2.One);
        Node.KeepAcrossLoads();
        App.Scenes.Loaded += OnSceneLoaded;
        App.Scenes.ActiveChanged += OnActiveSceneChanged;
    }

    protected override void OnEnable()
    {
        ApplySceneVisibility(App.Scenes.Active);
        RefreshNow();
    }

    protected override void OnStart() => ApplySceneVisibility(App.Scenes.Active);

    protected override void OnUpdate()
    {
        if (look is null) return;
        if (App.Clock.RealTime >= nextRefreshAt) RefreshNow();
        probe.SendIfDue(ProbeAddress);
        look.Move(App.Clock.UnscaledStep);
    }

    protected override void OnAppPause(bool paused)
    {
        applicationPaused = paused;
        if (!paused) JudgeAfresh();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused && !applicationPaused) JudgeAfresh();
    }

    protected override void OnDisable() => look?.Rest();

    protected override void OnDestroy()
    {
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Scenes.ActiveChanged -= OnActiveSceneChanged;
    }

    void JudgeAfresh()
    {
        lastReachability = null;
        RefreshNow();
    }

    void RefreshNow()
    {
        if (look is null || IsDestroyed) return;
        nextRefreshAt = App.Clock.RealTime + RefreshSeconds;
        var reach = App.Device.Network.Reach;
        if (reach != lastReachability) probe.Forget();
        lastReachability = reach;
        current = ConnectivitySignal.Judge(reach, MatchLink.Current, probe.Reached);
        look.Show(current.Value, animated: IsActiveAndEnabled);
    }

    void OnSceneLoaded(Scene scene, SceneMode mode) => ApplySceneVisibility(App.Scenes.Active);

    void OnActiveSceneChanged(Scene? before, Scene now) => ApplySceneVisibility(now);

    void ApplySceneVisibility(Scene? scene) => look?.SetVisible(ShouldShowOnScene(scene));
}
