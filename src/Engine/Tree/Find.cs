namespace LudoMivel.Engine;

/// <summary>Look-ups over all loaded scenes.</summary>
public static class Find
{
    /// <summary>The first active object of a name.</summary>
    public static Node? Active(string name) => First(name, activeOnly: true);

    /// <summary>Any object of a name, inactive ones included.</summary>
    public static Node? Any(string name) => First(name, activeOnly: false);

    /// <summary>Any object of a name in one scene, first in depth-first order.</summary>
    public static Node? In(Scene scene, string name)
    {
        Node? first = null;
        foreach (var node in scene.Index.Named(name) ?? [])
            if (first is null || TreeIndex.IsBefore(node, first)) first = node;
        if (first is null) scene.Missed(name);
        return first;
    }

    /// <summary>The first component of a type; inactive objects only when asked for.</summary>
    public static T? First<T>(bool inactive = false) where T : Component
    {
        foreach (var scene in App.Scenes.Searched)
            foreach (var component in scene.Index.Typed(typeof(T)))
                if (inactive || component.Node.IsActive) return (T)component;
        return null;
    }

    public static List<T> All<T>(bool inactive = false) where T : Component
    {
        var found = new List<T>();
        Collect(found, inactive);
        return found;
    }

    public static void Collect<T>(List<T> into, bool inactive = false) where T : Component
    {
        foreach (var scene in App.Scenes.Searched)
            foreach (var component in scene.Index.Typed(typeof(T)))
                if (inactive || component.Node.IsActive) into.Add((T)component);
    }

    /// <summary>Components whose class name satisfies a test, for rules that know classes as text.</summary>
    public static IEnumerable<Component> ByClassName(Func<string, bool> matches, bool inactive = false) =>
        from scene in App.Scenes.Searched.ToArray()
        from root in scene.Roots.ToArray()
        from node in root.SelfAndBelow()
        where inactive || node.IsActive
        from component in node.Components
        where matches(component.GetType().Name)
        select component;

    /// <summary>Hands a text to an operation of a named active object.</summary>
    public static bool Deliver(string objectName, string operation, string text)
    {
        if (Active(objectName) is not { } node) return false;
        foreach (var component in node.ComponentList.ToArray())
        {
            if (Operation.Find(component, operation, text) is not { } action) continue;
            Life.Guard(component, operation, action);
            return true;
        }
        return false;
    }

    static Node? First(string name, bool activeOnly)
    {
        foreach (var scene in App.Scenes.Searched)
            foreach (var node in scene.Index.Named(name) ?? None)
                if (!activeOnly || node.IsActive) return node;
        App.Scenes.Active?.Missed(name);
        return null;
    }

    static readonly List<Node> None = [];
}
