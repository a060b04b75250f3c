/*
 * Runs the whole start as one chain of routines: StartUp gets a scene name from the route, loads
 * that scene held back, waits in Hold, and lets HandOff show it and remove the splash. The bar is
 * at 0.85 at least once the route is known, creeps towards 0.99 during the load, and reaches 1
 * only when the new scene is ready. Other components add to the static task list, and Hold asks it
 * anew in each frame, so a task registered during the wait still counts.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// A whole start by itself: finds the first scene, loads it behind a splash that outlives the change, and fades away.
/// <see cref="SplashManager"/> replaced it; shown in "Legacy.Splash.Animated".
/// </summary>
public sealed class LudoMivelAnimatedSplashController : Component
{
    const float Routed = 0.85f, Ceiling = 0.99f, Held = 0.9f;

    static readonly PerRun<List<StartupTask>> tasks = new(() => []);

    public AnimatedSplashLook Look = new();

    /// <summary>Only its scenes, its two addresses and its network time-out count here.</summary>
    public SplashSettings Settings = new();

    public float MinimumVisibleSeconds = 1.6f, StartupTaskTimeoutSeconds = 25, ProgressCatchupSpeed = 2.2f;
    public float ExitDuration = 0.72f, ReadyHoldSeconds = 0.16f, SceneReadyTimeoutSeconds = 5;

    /// <summary>
    /// The first ends the drifting once the exit begins, so that the two do not move the look
    /// together. The second is a latch: after one time-out, no task holds the splash again.
    /// </summary>
    bool leaving, tasksTimedOut;

    public static IReadOnlyList<StartupTask> StartupTasks => tasks.Value;

    public float DisplayedProgress { get; private set; }

    public static void ClearStartupTasks() => tasks.Value.Clear();

    public static void RegisterStartupTask(string? label, float weight, Func<float>? progress = null,
        Func<bool>? isDone = null, Func<bool>? hasFailed = null, Func<string?>? error = null) =>
        tasks.Value.Add(new(label, weight, progress, isDone, hasFailed, error));

    protected override void OnStart()
    {
        Look.Prepare();
        Run(Look.Enter());
        Run(StartUp());
    }

    protected override void OnUpdate()
    {
        if (!leaving) Look.Drift();
    }

    static string StageOf(float loaded) => loaded switch
    {
        < 0.35f => "Loading game systems",
        < 0.75f => "Preparing the arena",
        < 1 => "Finalizing the scene",
        _ => "Arena ready",
    };

    IEnumerator StartUp()
    {
        var target = "";
        yield return new AnimatedSplashRoute(Settings, Raise).Resolve(scene => target = scene);
        // The route can name the home or login scene without testing it, so the test is made here.
        if (target.IsBlank() || !App.Scenes.CanLoad(target))
        {
            GiveUp("No valid destination scene could be resolved.", "Unable to open the game");
            yield break;
        }
        // Must come before the new scene may appear, or the splash would go with the old one.
        Look.Persist(Node.Root);
        Raise(Routed);
        LudoMivelSceneReadySignal.ResetScene(target);
        var load = App.Scenes.LoadInBackground(target);
        if (load is not null)
        {
            // Keeps the loaded scene back until HandOff allows it, so that tasks and the minimum
            // time can still hold the splash.
            load.MayAppear = false;
            yield return Hold(load);
        }
        if (load is null or { IsBroken: true } or { IsCancelled: true })
            GiveUp($"The scene {target} could not be loaded.", "Unable to load the next scene");
        else yield return HandOff(load, target);
    }

    IEnumerator Hold(SceneLoad load)
    {
        // The minimum time and the task time-out both count from here, not from the first frame of
        // the splash.
        var since = RealNow;
        while (!load.IsBroken && !load.IsCancelled)
        {
            var loaded = Clamp01(load.Progress / Held);
            var waited = RealNow - since;
            var open = OpenTask(waited);
            var most = ProgressCatchupSpeed * App.Clock.UnscaledStep;
            // Steps towards the goal by at most ProgressCatchupSpeed per second. With load
            // progress 0.45, loaded is 0.5 and the goal 0.85 + 0.07 = 0.92; a frame of 0.02 s
            // moves the bar by 0.044 at most.
            Show(DisplayedProgress + Math.Clamp(Routed + 0.14f * loaded - DisplayedProgress, -most, most));
            Look.Say(open?.Label ?? StageOf(loaded));
            // All three must hold: no open task, the load at its held mark, and the minimum time
            // over. A broken or cancelled load leaves through the loop's condition instead.
            if (open is null && load.Progress >= Held && waited >= MinimumVisibleSeconds) yield break;
            yield return null;
        }
    }

    /// <summary>The first task that still holds the splash.</summary>
    StartupTask? OpenTask(float waited)
    {
        if (tasksTimedOut) return null;
        // A failed task no longer holds the splash, so one broken service cannot block the start.
        var open = tasks.Value.Find(task => !task.IsDone && !task.HasFailed);
        if (open is null || waited < StartupTaskTimeoutSeconds) return open;
        tasksTimedOut = true;
        foreach (var task in tasks.Value.Where(task => !task.IsDone))
            Log.Warning($"[Splash] Startup task timed out: {task.Label}{(task.Error.IsBlank() ? "" : " — ")}"
                + task.Error);
        return null;
    }

    IEnumerator HandOff(SceneLoad load, string target)
    {
        Show(Ceiling);
        Look.Say("Opening arena");
        load.MayAppear = true;
        yield return load;
        if (load.Scene is { IsValid: true, IsLoaded: true } scene) App.Scenes.Active = scene;
        yield return AwaitReady(load.Scene, target);
        Look.Fill(DisplayedProgress = 1);
        Look.Say("Arena ready");
        yield return Wait.RealSeconds(Math.Clamp(ReadyHoldSeconds, 0.1f, 0.25f));
        // Set before the exit starts, since OnUpdate would otherwise go on drifting the look.
        leaving = true;
        yield return Look.Exit(ExitDuration);
        Node.Root.Destroy();
    }

    IEnumerator AwaitReady(Scene? scene, string target)
    {
        yield return null;
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        // Either the scene's own signal or one active root in the loaded scene is enough. When the
        // time runs out, the routine only logs and returns, so the splash still leaves.
        for (var end = RealNow + SceneReadyTimeoutSeconds; RealNow < end;)
        {
            if (LudoMivelSceneReadySignal.IsReady(target)
                || scene is { IsValid: true, IsLoaded: true } && scene.Roots.Any(root => root.Active)) yield break;
            yield return null;
        }
        Log.Warning("[SplashLoading] sceneReady=true timeoutFallback");
    }

    void Raise(float least) => Show(Math.Max(DisplayedProgress, least));

    /// <summary>
    /// The cap keeps 1 for HandOff, which sets it directly. Unlike Raise, this can also lower the
    /// bar.
    /// </summary>
    void Show(float progress) => Look.Fill(DisplayedProgress = Math.Min(progress, Ceiling));

    /// <summary>
    /// Leaves the splash on screen with the status text; the callers start nothing after it.
    /// </summary>
    void GiveUp(string error, string status)
    {
        Log.Error($"[Splash] {error}");
        Look.Say(status);
    }
}
