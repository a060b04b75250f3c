namespace LudoMivel.Engine;

/// <summary>Finds who handles a notice and tells them.</summary>
static class Handlers
{
    static readonly Stack<List<Component>> Spare = new();

    /// <summary>The nearest object, here or above, that has a live handler of this kind.</summary>
    public static Node? Nearest<T>(Node? from) where T : class
    {
        for (var node = from; node is not null; node = node.Parent)
            if (node.IsActive && Has<T>(node)) return node;
        return null;
    }

    /// <summary>Tells every live handler on an object; one that fails stops no other.</summary>
    public static void Tell<T, TNews>(Node? node, TNews news, Action<T, TNews> tell) where T : class
    {
        if (node is not { IsActive: true }) return;
        var hearers = Spare.Count > 0 ? Spare.Pop() : [];
        foreach (var component in node.ComponentList)
            if (component is T) hearers.Add(component);
        foreach (var component in hearers)
        {
            if (!component.IsActiveAndEnabled) continue;
            try
            {
                tell((T)(object)component, news);
            }
            catch (Exception error)
            {
                Log.Error($"[{component.GetType().Name}] {typeof(T).Name} failed at {node.FullPath}: {error}");
            }
        }
        hearers.Clear();
        Spare.Push(hearers);
    }

    public static bool Has<T>(Node node) where T : class
    {
        foreach (var component in node.ComponentList)
            if (component is T && component.Enabled) return true;
        return false;
    }
}
