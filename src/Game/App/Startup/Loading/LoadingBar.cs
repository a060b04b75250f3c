/*
 * Runs the wait at the start as a coroutine and turns the state of the work into what the bar
 * shows. RealAppLoading chooses between two loops: one polls route, gate and home scene in each
 * frame and draws the larger of real progress and an eased floor; the other fills over a set time,
 * then waits for a route and after it for the gate. Timeouts keep a slow step from holding up
 * either loop. Both share the stage last shown, so a text is set only when its stage changes.
 */
using static LudoMivel.Game.LudoMivelAppStartupProgress;

namespace LudoMivel.Game;

/// <summary>Follows the work of the start to its end, and stops waiting for what takes too long.</summary>
public sealed class LoadingBar(SplashManager splash)
{
    /// <summary>
    /// Time alone stops short of the last stage at 0.92, so "READY" needs real progress.
    /// </summary>
    const float CosmeticCeiling = 0.88f;

    /// <summary>
    /// Must ascend from 0, because the look-up walks down from the end and takes the first stage
    /// already reached.
    /// </summary>
    static readonly (float From, string Key, string Fallback)[] Stages =
    [
        (0, "splash.loading_preparing_arena", "LOADING"),
        (0.22f, "common.loading", "LOADING"),
        (0.48f, "common.loading", "LOADING"),
        (0.72f, "common.loading", "LOADING"),
        (0.92f, "splash.loading_enter_arena", "READY"),
    ];

    /// <summary>
    /// No stage yet, so the first ShowStage always writes its text.
    /// </summary>
    int stage = -1;
    float? homeWaitSince;

    SplashSettings Settings => splash.Settings;
    SplashLook Look => splash.Look;

    public static int ProgressToLoadingMessageIndex(float progress)
    {
        // For 0.5 the walk passes 0.92 and 0.72 and stops at 0.48, giving index 2; below 0 it ends
        // at index 0.
        var index = Stages.Length - 1;
        while (index > 0 && progress < Stages[index].From) index--;
        return index;
    }

    public IEnumerator RunLoadingBar() => Settings.RealAppLoading ? RunRealAppLoadingBar() : RunTimedLoadingBar();

    IEnumerator RunRealAppLoadingBar()
    {
        Reset();
        var start = splash.Elapsed;
        var minimum = !Settings.FastStartupMode ? 1.4f : Look.UsesLoadingDots ? 0.35f : 0.85f;
        var cosmetic = Settings.CosmeticDuration(otherwise: Settings.FastStartupMode ? 2.2f : 3);
        while (true)
        {
            var shown = splash.Elapsed - start;
            // The gate comes before home, whose own wait begins only once the gate is ready.
            FollowRoute(shown);
            FollowGate(shown);
            FollowHome(shown);
            // The work moves in a few large steps; the floor keeps the bar moving between them.
            var floor = CosmeticCeiling * Ease.InOut(Math.Min(shown / cosmetic, 1));
            var bar = IsStartupComplete ? 1 : Math.Max(GetAggregateProgress(), floor);
            Look.SetLoadingProgress(bar);
            ShowStage(ProgressToLoadingMessageIndex(bar));
            // Work that ends early leaves the bar full until the minimum time has passed.
            if (IsStartupComplete && shown >= minimum) break;
            yield return null;
        }
        Look.ShowLoaded();
    }

    IEnumerator RunTimedLoadingBar()
    {
        // The lower limit keeps the divisions below valid when the setting is zero.
        var duration = Math.Max(Settings.LoadingDuration, 0.1f);
        for (var elapsed = 0f; elapsed < duration && splash.Routing.Target is null; elapsed += App.Clock.Step)
        {
            Look.SetLoadingProgress(Math.Max(elapsed / duration, LudoMivelHomeSceneAsyncLoader.GetLoadProgress()));
            // Stages take equal fifths of the time here, whatever their From says: half way gives
            // 2.5, so index 2.
            ShowStage((int)(elapsed / duration * Stages.Length));
            yield return null;
        }
        Look.ShowLoaded();
        Look.SetLoadingText("common.loading", "Loading...");
        // Counts anew from the full bar, so the time spent filling it does not use up the route's
        // timeout.
        for (var start = splash.Elapsed; splash.Routing.Target is null;)
        {
            TimeOutRoute(splash.Elapsed - start);
            yield return null;
        }
        for (var start = splash.Elapsed; !splash.Gate.IsResolved;)
        {
            FollowGate(splash.Elapsed - start);
            yield return null;
        }
    }

    void TimeOutRoute(float waited)
    {
        // However long the wait, the cache is not used before the device step is complete.
        if (!splash.Device.IsComplete || waited < Settings.RouteReadyTimeoutSeconds) return;
        Log.Warning("[Splash] Route timeout. Fallback.");
        splash.Routing.FinalizeFromCache();
    }

    void FollowRoute(float waited)
    {
        var route = splash.Routing;
        if (route.Target is null) TimeOutRoute(waited);
        // Looks again, since the timeout above may just have settled the route.
        if (route.Target is null) return;
        SetRouteReady(route.TargetsHome);
        if (ShouldPreloadHomeSceneDuringSplash(route)) LudoMivelHomeSceneAsyncLoader.BeginPreload(route.Target);
    }

    static bool ShouldPreloadHomeSceneDuringSplash(StartupRoute route) => route.TargetsHome
        && route.CanEnterHomeOrProfileWithSessionTrust && !LudoMivelHomeSceneAsyncLoader.ShouldDeferHomeScenePreload;

    void FollowGate(float waited)
    {
        if (!splash.Gate.IsResolved && waited >= Settings.LaunchGateTimeoutSeconds)
        {
            Log.Warning("[Splash] Launch gate timeout. Failing open and continuing.");
            splash.Gate.ResolveLaunchGate(allowed: true);
        }
        if (splash.Gate.IsResolved) SetLaunchGateReady();
    }

    /// <summary>A preload that stalls is left to the home loader, which finishes it after the splash.</summary>
    void FollowHome(float now)
    {
        if (!TargetsHomeScene || SceneLoadProgress >= Whole) return;
        // Time spent at the gate does not count against the home scene; until the gate is ready
        // this stays null, and the comparison below is false.
        if (IsLaunchGateReady) homeWaitSince ??= now;
        var timedOut = now - homeWaitSince >= Settings.HomeSceneReadyTimeoutSeconds;
        if (timedOut) Log.Warning($"[SplashProgress] home preload timeout at normalized={SceneLoadProgress:0.00}");
        SetSceneLoadProgress(timedOut || LudoMivelHomeSceneAsyncLoader.ShouldUseSynchronousHomeLoad
            ? 1
            : LudoMivelHomeSceneAsyncLoader.GetLoadProgress());
    }

    void ShowStage(int index)
    {
        if (index == stage) return;
        var (_, key, fallback) = Stages[stage = Math.Min(index, Stages.Length - 1)];
        Look.SetLoadingText(key, fallback);
    }
}
