using System.Runtime.InteropServices;

namespace LudoMivel.Engine;

/// <summary>The objects of one scene by name and its components by class.</summary>
internal sealed class TreeIndex
{
    readonly Dictionary<string, NameBearers> names = [];
    readonly Dictionary<Type, ClassBearers> classes = [];

    public Dictionary<Type, ClassBearers>.ValueCollection Classes => classes.Values;

    /// <summary>Interfaces and <see cref="Component"/> itself are not listed; they are found by walking.</summary>
    public static bool Lists<T>() => Listed<T>.Yes;

    public Bearers? Named(string name) => names.TryGetValue(name, out var bearers) ? bearers : null;

    public Bearers? Typed(Type type) => classes.TryGetValue(type, out var bearers) ? bearers : null;

    public void Add(Node node)
    {
        AddName(node);
        foreach (var component in node.ComponentList) Add(component);
    }

    public void AddName(Node node) =>
        (CollectionsMarshal.GetValueRefOrAddDefault(names, node.Name, out _) ??= new(node.Name)).Add(node);

    public void Add(Component component)
    {
        foreach (var type in component.Kind.Family)
            (CollectionsMarshal.GetValueRefOrAddDefault(classes, type, out _) ??= new(type)).Add(component);
    }

    /// <summary>Takes out an object that lives on elsewhere.</summary>
    public void Remove(Node node)
    {
        RemoveName(node);
        foreach (var component in node.ComponentList)
            foreach (var type in component.Kind.Family) Typed(type)?.Remove(component);
    }

    public void RemoveName(Node node) => Named(node.Name)?.Remove(node);

    /// <summary>An object, with all below it, got another parent in this scene.</summary>
    public void Moved(Node node)
    {
        Named(node.Name)?.OneMoved();
        foreach (var component in node.ComponentList)
            foreach (var type in component.Kind.Family) Typed(type)?.OneMoved();
        foreach (var child in node.ChildList) Moved(child);
    }

    public void Destroyed(Node node)
    {
        if (Named(node.Name) is not { } bearers) return;
        bearers.OneDestroyed();
        // Rows named after their record would else pile up for as long as the scene lives.
        if (bearers.Count <= 0 && bearers.Living.Count == 0) names.Remove(node.Name);
    }

    public void Destroyed(Component component)
    {
        foreach (var type in component.Kind.Family) Typed(type)?.OneDestroyed();
    }

    static class Listed<T>
    {
        public static readonly bool Yes = typeof(T).IsSubclassOf(typeof(Component));
    }
}
