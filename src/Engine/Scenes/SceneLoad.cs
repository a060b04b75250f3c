namespace LudoMivel.Engine;

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad : IWait
{
    internal SceneLoad(SceneEntry entry, SceneMode mode, bool background)
    {
        Entry = entry;
        Mode = mode;
        Background = background;
    }

    internal SceneEntry Entry { get; }

    internal bool Background { get; }

    internal Scene? Built { get; set; }
    internal double NotBefore { get; init; }

    public SceneMode Mode { get; }

    /// <summary>0 to 1; exactly 0.9 while held.</summary>
    public float Progress { get; internal set; }

    /// <summary>While false, the scene is prepared and does not appear. A held load stands in no other's way.</summary>
    public bool MayAppear { get; set; } = true;

    public bool IsCancelled { get; private set; }

    /// <summary>The scene could not be built whole; a held load knows it before the scene appears.</summary>
    public bool IsBroken => (Scene ?? Built) is { IsBroken: true };

    public bool Done { get; internal set; }

    /// <summary>The scene, once it has appeared.</summary>
    public Scene? Scene { get; internal set; }

    public event Action<Scene>? Completed;

    public void Cancel()
    {
        if (Done) return;
        IsCancelled = Done = true;
    }

    internal void Complete(Scene scene)
    {
        Scene = scene;
        Progress = 1;
        Done = true;
        Completed?.Invoke(scene);
    }
}
