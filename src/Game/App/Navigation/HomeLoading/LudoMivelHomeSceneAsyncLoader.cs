using System.Diagnostics.CodeAnalysis;

namespace LudoMivel.Game;

/// <summary>
/// The one road home. Requests that overlap become one load, which outlives the screens that asked for it.
/// </summary>
public static partial class LudoMivelHomeSceneAsyncLoader
{
    public const string DefaultSceneName = SceneNames.Home;

    /// <summary>Where a load waits while it is held back.</summary>
    public const float ActivationProgress = 0.9f;

    internal const string Tag = "[LudoMivelHomeSceneAsyncLoader]";

    /// <summary>The load being driven; one in visible steps has no operation.</summary>
    static readonly PerRun<(string Name, SceneLoad? Operation)?> active = new(() => null);

    /// <summary>Weak devices prepare nothing in the background.</summary>
    public static bool ShouldUseSynchronousHomeLoad => LudoMivelCrashReporter.ShouldUseConservativeNativeCrashHandlers;

    public static bool ShouldDeferHomeScenePreload => ShouldUseSynchronousHomeLoad;

    public static bool IsHomeScene(string? sceneName) => sceneName?.Trim() == DefaultSceneName;

    public static bool IsSceneAlreadyActive(string? sceneName) =>
        App.Scenes.Active?.Name == NormalizeSceneName(sceneName);

    public static bool IsLoadInProgress(string? sceneName) =>
        active.Value is { Operation: null or { Done: false } } load && load.Name == NormalizeSceneName(sceneName);

    public static float NormalizeProgress(float raw) => Math.Clamp(raw / ActivationProgress, 0, 1);

    /// <param name="host">Who asks; only for the log.</param>
    /// <param name="onComplete">Hears once whether the scene is there.</param>
    public static void Load(Component? host, string? sceneName, LudoMivelHomeSceneLoadUi ui = default,
        Action<bool>? onComplete = null)
    {
        var name = NormalizeSceneName(sceneName);
        if (IsSceneAlreadyActive(name))
        {
            Log.Info($"{Tag} Load skipped; scene already active: {name}");
            onComplete?.Invoke(true);
            return;
        }
        var inSteps = ShouldUseSynchronousHomeLoad;
        if (inSteps) GiveUpPreload("Load");
        Log.Info($"{Tag} Load requested scene={name} host={host?.GetType().Name ?? "(none)"} "
            + $"inProgress={IsLoadInProgress(active.Value?.Name)} mode={(inSteps ? "SYNC" : "ASYNC")}");
        Resident.Ensure<LudoMivelHomeSceneLoadRunner>(nameof(LudoMivelHomeSceneLoadRunner))
            .StartLoad(name, ui, onComplete);
    }

    /// <summary>Lets a held or driven load of the scene appear as soon as it can; false without one.</summary>
    public static bool TryForceActivatePendingHomeLoad(string? sceneName, string? reason)
    {
        var name = NormalizeSceneName(sceneName);
        var held = TakePreload(name);
        if (held is not null) TrackActiveLoad(held, name);
        if (!TryGetActiveLoad(name, out var load)) return false;
        Log.Warning($"{Tag} Force activating {(held is null ? "active HomeScene load" : "pending HomeScene preload")}. "
            + $"scene={name} progress={load.Progress:0.00} reason={reason}");
        return load.MayAppear = true;
    }

    public static void TrackActiveLoad(SceneLoad? operation, string? sceneName) =>
        active.Value = operation is null ? null : (NormalizeSceneName(sceneName), operation);

    public static void MarkSyncLoadInProgress(string? sceneName) =>
        active.Value = (NormalizeSceneName(sceneName), null);

    /// <summary>Forgets the load being driven: this one only, or whichever it is.</summary>
    public static void ClearActiveLoad(SceneLoad? operation = null)
    {
        if (operation is null || operation == active.Value?.Operation) active.Value = null;
    }

    public static bool TryGetActiveLoad(string? sceneName, [NotNullWhen(true)] out SceneLoad? operation)
    {
        operation = IsLoadInProgress(sceneName) ? active.Value?.Operation : null;
        return operation is not null;
    }

    static string NormalizeSceneName(string? sceneName) => sceneName.Or(DefaultSceneName);
}
