namespace LudoMivel.Game;

/// <summary>Tells a waiting splash that a scene has something to draw.</summary>
public sealed class LudoMivelSceneReadySignal : Component
{
    const float ShortestWatch = 0.25f;

    static readonly PerRun<HashSet<string>> ReadyScenes = new(() => []);
    static readonly PerRun<Action<string>?> listeners = new(() => null);
    static readonly PerRun<bool> subscribed = new(() => false);

    [MayBeEmpty] public Canvas? MainCanvas;
    [MayBeEmpty] public Camera? MainCamera;
    public float TimeoutSeconds = 5;

    /// <summary>With the scene's name, each time it becomes ready.</summary>
    public static event Action<string> SceneReady
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    bool HasRenderableContent => Draws(MainCanvas) || Draws(MainCamera)
        || Draws(Node.GetBelow<Canvas>(inactive: true)) || Draws(Node.GetBelow<Camera>(inactive: true));

    public static void Bootstrap()
    {
        if (subscribed.Value) return;
        subscribed.Value = true;
        ReadyScenes.Value.Clear();
        App.Scenes.Loaded += Watch;
    }

    /// <summary>For a scene that knows by itself when it is ready.</summary>
    public static void MarkReadyNow(string? sceneName) => MarkReady(sceneName);

    public static void MarkReady(string? sceneName)
    {
        if (sceneName.Or("") is { Length: > 0 } name && ReadyScenes.Value.Add(name)) listeners.Value?.Invoke(name);
    }

    public static bool IsReady(string? sceneName) => ReadyScenes.Value.Contains(sceneName.Or(""));

    public static void ResetScene(string? sceneName) => ReadyScenes.Value.Remove(sceneName.Or(""));

    protected override void OnStart()
    {
        if (Node.Scene is { IsValid: true } scene && !IsSplash(scene)) Run(AwaitContent(scene));
    }

    IEnumerator AwaitContent(Scene scene)
    {
        yield return null;
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        var end = App.Clock.RealTime + Math.Max(TimeoutSeconds, ShortestWatch);
        while (!HasRenderableContent && App.Clock.RealTime < end) yield return null;
        if (HasRenderableContent || scene.Roots.Any(root => root.Active)) MarkReady(scene.Name);
    }

    static void Watch(Scene scene, SceneMode mode)
    {
        if (scene is not { IsValid: true, IsLoaded: true } || IsSplash(scene)
            || scene.Roots.Any(Holds<LudoMivelSceneReadySignal>)) return;
        var carrier = scene.Roots.FirstOrDefault(root => Holds<Canvas>(root) || Holds<Camera>(root));
        (carrier ?? scene.Roots.FirstOrDefault())?.Add<LudoMivelSceneReadySignal>();
    }

    static bool Holds<T>(Node root) where T : Component => root.GetBelow<T>(inactive: true) is not null;

    static bool Draws(Component? component) => component is { IsActiveAndEnabled: true };

    static bool IsSplash(Scene scene) => scene.Name.Contains("Splash", StringComparison.OrdinalIgnoreCase);
}
