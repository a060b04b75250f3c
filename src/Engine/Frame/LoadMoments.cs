namespace LudoMivel.Engine;

/// <summary>The app's hooks for the moments of its start, each run once, and for every scene load.</summary>
public sealed record LoadMoments(
    IReadOnlyList<Action> Registration,
    IReadOnlyList<Action> BeforeFirstScene,
    IReadOnlyList<Action> AfterFirstScene,
    IReadOnlyList<Action<Scene, SceneMode>> OnSceneLoaded)
{
    public static readonly LoadMoments None = new([], [], [], []);
}
