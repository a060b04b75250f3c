namespace LudoMivel.Engine;

/// <summary>A scene that can be loaded: its name and the builder of its objects.</summary>
public sealed record SceneEntry(string Name, Action<Scene> Build);
