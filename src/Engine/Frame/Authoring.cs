namespace LudoMivel.Engine;

/// <summary>While a scene is being built: the app is not running, nothing wakes, removal is immediate.</summary>
public static class Authoring
{
    /// <summary>The scene under construction.</summary>
    public static Scene? Scene { get; private set; }

    internal static void Build(Scene scene, Action<Scene> build)
    {
        var outer = Scene;
        Scene = scene;
        try
        {
            build(scene);
        }
        finally
        {
            Scene = outer;
        }
    }
}
