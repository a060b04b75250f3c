namespace LudoMivel.Game;

/// <summary>Answers Back for a whole scene from an object of its own, which nothing fades or hides.</summary>
sealed class BackListener : Component
{
    /// <summary>One of a name in each scene; it goes with the scene.</summary>
    public static void Ensure(Scene scene, string name, int rank, Func<bool> answer)
    {
        if (scene.Roots.FirstOrDefault(root => root.Name == name) is not { } node)
        {
            node = new Node(name);
            node.MoveTo(scene);
        }
        App.Back.Add(node.GetOrAdd<BackListener>(), rank, answer);
    }

    protected override void OnDestroy() => App.Back.Remove(this);
}
