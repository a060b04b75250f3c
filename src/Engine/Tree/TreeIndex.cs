/*
 * Answers lookups by name and by class without a walk through the scene's tree. An object is filed
 * under its name, and its components under each type of their Kind.Family, so one component can
 * stand in several lists. Destroying only raises a counter; adding and looking up hand that
 * counter to the list, which can tell from it that it has dead entries to drop.
 */
namespace LudoMivel.Engine;

/// <summary>The objects of one scene by name and its components by class.</summary>
internal sealed class TreeIndex
{
    /// <summary>
    /// One list shared by all indexes as the answer for a class without entries, so a caller must
    /// not add to it.
    /// </summary>
    static readonly List<Component> None = [];
    readonly Dictionary<string, IndexList<Node>> names = [];
    readonly Dictionary<Type, IndexList<Component>> types = [];
    int destroyed;

    public void Add(Node node)
    {
        AddName(node);
        foreach (var component in node.ComponentList) Add(component);
    }

    /// <summary>Takes out an object that lives on elsewhere.</summary>
    public void Remove(Node node)
    {
        RemoveName(node);
        foreach (var component in node.ComponentList)
            foreach (var type in component.Kind.Family)
                types.GetValueOrDefault(type)?.Remove(component);
    }

    /// <summary>An object or component was destroyed; the lists it stands in drop it when they are next used.</summary>
    public void Destroyed() => destroyed++;

    public void AddName(Node node)
    {
        if (!names.TryGetValue(node.Name, out var list)) names[node.Name] = list = new();
        list.Add(node, destroyed);
    }

    /// <summary>
    /// Looks up the list by the present name, so a rename must call this before the name changes
    /// and AddName after.
    /// </summary>
    public void RemoveName(Node node) => names.GetValueOrDefault(node.Name)?.Remove(node);

    public void Add(Component component)
    {
        foreach (var type in component.Kind.Family)
        {
            if (!types.TryGetValue(type, out var list)) types[type] = list = new();
            list.Add(component, destroyed);
        }
    }

    public List<Node>? Named(string name) => names.GetValueOrDefault(name)?.Living(destroyed);

    public List<Component> Typed(Type type) => types.GetValueOrDefault(type)?.Living(destroyed) ?? None;

    /// <summary>
    /// Null if no namesake lies below the top, which itself does not count.
    /// </summary>
    public Node? FirstBelow(Node top, string name)
    {
        if (Named(name) is not { } candidates) return null;
        Node? first = null;
        foreach (var candidate in candidates)
            if (!ReferenceEquals(candidate, top) && candidate.IsBelow(top)
                && (first is null || IsBefore(candidate, first)))
                first = candidate;
        return first;
    }

    /// <summary>Whether a depth-first walk meets <paramref name="a"/> before <paramref name="b"/>.</summary>
    public static bool IsBefore(Node a, Node b)
    {
        int depthA = Depth(a), depthB = Depth(b);
        Node x = a, y = b;
        for (; depthA > depthB; depthA--) x = x.Parent!;
        for (; depthB > depthA; depthB--) y = y.Parent!;
        // Equal here means that one lies above the other: depths 2 and 4 give true, as a parent is
        // met before its children.
        if (ReferenceEquals(x, y)) return Depth(a) < Depth(b);
        while (!ReferenceEquals(x.Parent, y.Parent)) (x, y) = (x.Parent!, y.Parent!);
        return x.SiblingIndex < y.SiblingIndex;
    }

    static int Depth(Node node)
    {
        var depth = 0;
        for (var n = node.Parent; n is not null; n = n.Parent) depth++;
        return depth;
    }
}
