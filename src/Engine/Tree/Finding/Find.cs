namespace LudoMivel.Engine;

/// <summary>Look-ups over all loaded scenes. Only <see cref="All"/> allocates.</summary>
public static class Find
{
    /// <summary>The first active object of a name.</summary>
    public static Node? Active(string name) => First(name, inactive: false);

    /// <summary>Any object of a name, inactive ones included.</summary>
    public static Node? Any(string name) => First(name, inactive: true);

    /// <summary>Any object of a name in one scene, first in depth-first order.</summary>
    public static Node? In(Scene scene, string name)
    {
        if (scene.Index.Named(name) is { } bearers)
            foreach (var root in scene.RootList)
                if (FirstBearer.Below(root, bearers) is { } found) return found;
        scene.Missed(name);
        return null;
    }

    /// <summary>The first component of a type; inactive objects only when asked for.</summary>
    public static T? First<T>(bool inactive = false) where T : Component
    {
        foreach (var scene in App.Scenes.Searched)
            if (Oldest(scene.Index.Typed(typeof(T)), inactive) is T found) return found;
        return null;
    }

    /// <summary>All components of a type, as a list to keep; a loop takes <see cref="Each"/>.</summary>
    public static List<T> All<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, inactive);
        return found;
    }

    public static void Collect<T>(List<T> into, bool inactive = false) where T : class
    {
        foreach (var component in Each<T>(inactive)) into.Add(component);
    }

    /// <summary>All components of a class or interface.</summary>
    public static Sweep<T> Each<T>(bool inactive = false) where T : class =>
        new(null, inactive, static (into, _, inactive) => Gather.Everywhere<T>(into, inactive));

    /// <summary>All objects, depth first.</summary>
    public static Sweep<Node> Nodes(bool inactive = false) => new(null, inactive, static (into, _, inactive) =>
    {
        foreach (var scene in App.Scenes.Searched)
            foreach (var root in scene.RootList) Gather.Nodes(into, root, inactive);
    });

    /// <summary>All objects of a name.</summary>
    public static Sweep<Node> Named(string name, bool inactive = false) =>
        new(name, inactive, static (into, name, inactive) =>
        {
            foreach (var scene in App.Scenes.Searched) Gather.Listed(into, scene.Index.Named((string)name!), inactive);
        });

    /// <summary>Components whose class name passes a test, depth first, for rules that know classes as text.</summary>
    public static Sweep<Component> ByClassName(Func<string, bool> matches, bool inactive = false) =>
        new(matches, inactive, static (into, matches, inactive) =>
        {
            foreach (var scene in App.Scenes.Searched)
                Gather.ByClassName(into, scene, (Func<string, bool>)matches!, inactive);
        });

    /// <summary>Hands a text to an operation of a named active object.</summary>
    public static bool Deliver(string objectName, string operation, string text)
    {
        if (Active(objectName) is not { } node) return false;
        foreach (var component in node.All<Component>())
        {
            if (Operation.Find(component, operation, text) is not { } action) continue;
            Life.Guard(component, operation, action);
            return true;
        }
        return false;
    }

    static Node? First(string name, bool inactive)
    {
        foreach (var scene in App.Scenes.Searched)
            if (Oldest(scene.Index.Named(name), inactive) is Node found) return found;
        App.Scenes.Active?.Missed(name);
        return null;
    }

    static Entity? Oldest(Bearers? bearers, bool inactive)
    {
        if (bearers is null) return null;
        foreach (var bearer in bearers.Living)
            if (inactive || bearers.NodeOf(bearer).IsActive) return bearer;
        return null;
    }
}
