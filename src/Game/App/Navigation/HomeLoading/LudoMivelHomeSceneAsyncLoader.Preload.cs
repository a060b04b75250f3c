namespace LudoMivel.Game;

// Home prepared behind the splash, on devices that can bear it.
public static partial class LudoMivelHomeSceneAsyncLoader
{
    static readonly PerRun<SceneLoad?> preload = new(() => null);
    static readonly PerRun<bool> startupMarkerLogged = new(() => false);

    static IHardware Hardware => App.Device.Hardware;

    static string Memory => $"ramMb={Hardware.MemoryMegabytes}";

    static string Width => $"arch32={!Environment.Is64BitProcess}";

    public static float GetLoadProgress() => NormalizeProgress(preload.Value?.Progress ?? 0);

    public static bool IsPreloadReady(string? sceneName) =>
        NormalizeSceneName(sceneName) == DefaultSceneName && preload.Value?.Progress >= ActivationProgress;

    /// <summary>Prepares home and holds it back. May be called every frame.</summary>
    public static void BeginPreload(string? sceneName)
    {
        var name = NormalizeSceneName(sceneName);
        if (!IsHomeScene(name)) return;
        if (ShouldDeferHomeScenePreload)
        {
            GiveUpPreload("BeginPreload-skip");
            Log.Info($"{Tag} Preload skipped — conservative device (model={Hardware.Model} {Memory} {Width})");
        }
        else if (preload.Value is { Done: false }) return;
        else if (IsLoadInProgress(name)) Log.Info($"{Tag} Preload skipped — HomeScene load already active.");
        else if (!App.Scenes.CanLoad(name)) Log.Warning($"{Tag} Preload skipped — scene not in build: {name}");
        else if ((preload.Value = BeginHeld(name)) is null) Log.Error($"{Tag} Preload failed to start: {name}");
        else
        {
            Log.Info($"{Tag} Preloading {name}");
            Log.Info("[SplashPreload] Home preload started");
        }
    }

    /// <summary>What was prepared is thrown away.</summary>
    public static void CancelPreload()
    {
        if (TakePreload(DefaultSceneName) is not { } held) return;
        Log.Info("[HomeLoader] Cancelling in-flight HomeScene preload handle "
            + $"scene={DefaultSceneName} progress={held.Progress:0.00}");
        held.Cancel();
    }

    /// <summary>Hands the held preload of this scene over to a load.</summary>
    public static SceneLoad? ConsumePreload(string? sceneName)
    {
        if (ShouldUseSynchronousHomeLoad) CancelPreload();
        return TakePreload(NormalizeSceneName(sceneName));
    }

    public static void LogStartupBuildMarker() => LogConservativeBuildMarker("startup");

    /// <summary>Tells which way this device loads: a weak one every time, any other once.</summary>
    public static void LogConservativeBuildMarker(string reason)
    {
        if (ShouldUseSynchronousHomeLoad)
            Log.Info($"[HomeLoader] build=CONSERVATIVE skip-async reason={reason} model={Hardware.Model} "
                + $"manufacturer={Hardware.Maker} {Memory} {Width}");
        else if (!startupMarkerLogged.Value)
            Log.Info($"[HomeLoader] build=STANDARD async-ok reason={reason} model={Hardware.Model} {Memory}");
        startupMarkerLogged.Value = true;
    }

    internal static void GiveUpPreload(string reason)
    {
        CancelPreload();
        LogConservativeBuildMarker(reason);
    }

    internal static SceneLoad? BeginHeld(string name)
    {
        var load = App.Scenes.LoadInBackground(name);
        load?.MayAppear = false;
        return load;
    }

    static SceneLoad? TakePreload(string name)
    {
        if (!IsHomeScene(name)) return null;
        var held = preload.Value;
        preload.Value = null;
        return held;
    }
}
