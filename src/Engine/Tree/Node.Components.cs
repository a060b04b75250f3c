namespace LudoMivel.Engine;

public sealed partial class Node
{
    /// <summary>
    /// Adds a component; <paramref name="setUp"/> sets its fields before it wakes, which happens in this call.
    /// </summary>
    public T Add<T>(Action<T>? setUp = null) where T : Component, new() => (T)Add(new T(), c => setUp?.Invoke((T)c));

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!, null);

    Component Add(Component component, Action<Component>? setUp)
    {
        foreach (var single in component.Kind.Singles)
        {
            var there = ComponentList.Find(single.IsInstanceOfType);
            if (there is null) continue;
            Log.Warning($"[Tree] {FullPath} already has a {single.Name}");
            if (component.GetType().IsInstanceOfType(there)) return there;
            throw new InvalidOperationException($"{FullPath} can hold only one {single.Name}");
        }
        foreach (var needed in component.Kind.Needs)
            if (!ComponentList.Exists(needed.IsInstanceOfType)) Add(needed);
        component.Node = this;
        setUp?.Invoke(component);
        ComponentList.Add(component);
        Scene?.Index.Add(component);
        Life.Added(component);
        return component;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of this type here, switched off or not.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in ComponentList)
            if (component is T found) return found;
        return null;
    }

    /// <summary>The first of just this type, not of one derived from it: a plain shadow and no outline.</summary>
    public T? GetExact<T>() where T : Component
    {
        foreach (var component in ComponentList)
            if (component.GetType() == typeof(T)) return (T)component;
        return null;
    }

    public Component? Get(Type type) => ComponentList.Find(type.IsInstanceOfType);

    /// <summary>All components of this type here.</summary>
    public Sweep<T> All<T>() where T : class => new(this, inactive: true, static (into, node, _) =>
    {
        foreach (var component in ((Node)node!).ComponentList)
            if (component is T) into.Add(component);
    });

    /// <summary>The nearest one here or above.</summary>
    public T? GetAbove<T>(bool inactive = false) where T : class
    {
        for (var n = this; n is not null; n = n.Parent)
            if ((inactive || n.IsActive) && n.Get<T>() is { } found) return found;
        return null;
    }
}
