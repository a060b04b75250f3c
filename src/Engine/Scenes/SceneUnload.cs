namespace LudoMivel.Engine;

/// <summary>A scene on its way out.</summary>
public sealed class SceneUnload(Scene scene) : IWait
{
    public Scene Scene { get; } = scene;

    public bool Done { get; internal set; }
}
