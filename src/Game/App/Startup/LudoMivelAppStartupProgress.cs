namespace LudoMivel.Game;

/// <summary>How far the app has come on its way to the first real scene.</summary>
public static class LudoMivelAppStartupProgress
{
    public const float WeightRoute = 0.18f, WeightLaunchGate = 0.12f, WeightSceneLoad = 0.7f;

    /// <summary>From here on, a progress counts as whole.</summary>
    public const float Whole = 0.995f;

    static readonly PerRun<Steps> steps = new(() => default);

    public static bool IsRouteReady => steps.Value.Route;
    public static bool IsLaunchGateReady => steps.Value.Gate;
    public static bool TargetsHomeScene => steps.Value.Home;
    public static float SceneLoadProgress => steps.Value.Load;

    public static bool IsStartupComplete =>
        IsRouteReady && IsLaunchGateReady && (!TargetsHomeScene || SceneLoadProgress >= Whole);

    public static void Reset() => steps.Value = default;

    public static void SetRouteReady(bool homeSceneTarget) => steps.Value =
        steps.Value with { Route = true, Home = homeSceneTarget, Load = homeSceneTarget ? SceneLoadProgress : 0 };

    public static void SetLaunchGateReady() => steps.Value = steps.Value with { Gate = true };

    /// <summary>From 0 to 1; counts only while the start leads home.</summary>
    public static void SetSceneLoadProgress(float normalizedProgress)
    {
        if (TargetsHomeScene) steps.Value = steps.Value with { Load = Math.Clamp(normalizedProgress, 0, 1) };
    }

    public static float GetAggregateProgress()
    {
        var load = TargetsHomeScene ? WeightSceneLoad : 0;
        var done = (IsRouteReady ? WeightRoute : 0) + (IsLaunchGateReady ? WeightLaunchGate : 0)
            + load * SceneLoadProgress;
        return Math.Clamp(done / (WeightRoute + WeightLaunchGate + load), 0, 1);
    }

    readonly record struct Steps(bool Route, bool Gate, bool Home, float Load);
}
