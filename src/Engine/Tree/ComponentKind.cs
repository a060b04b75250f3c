using System.Collections.Concurrent;
using System.Reflection;

namespace LudoMivel.Engine;

/// <summary>
/// What the engine knows of one component class: its order, its rules and which callbacks it overrides.
/// </summary>
internal sealed class ComponentKind
{
    // Computer players make their matches on threads of their own.
    static readonly ConcurrentDictionary<Type, ComponentKind> Known = [];

    // The runtime forgets a type's name when memory runs short, and makes it anew.
    public readonly string Name;
    public readonly int Order;
    public readonly Type[] Needs;

    /// <summary>The class and its bases below <see cref="Component"/>: the names it is found by.</summary>
    public readonly Type[] Family;
    public readonly Type[] Singles;
    public readonly bool Updates, LateUpdates, Starts, HearsSize, HearsParent, HearsChildren, HearsApp, IsDrawn;

    ComponentKind(Type type)
    {
        Name = type.Name;
        Order = type.GetCustomAttribute<OrderAttribute>()?.Order ?? 0;
        Needs = [.. type.GetCustomAttributes<NeedsAttribute>().Select(n => n.Component)];
        var family = new List<Type>();
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType) family.Add(t);
        Family = [.. family];
        Singles = [.. family.Where(t => t.IsDefined(typeof(SingleAttribute), false))];
        Updates = Overrides(type, nameof(Component.OnUpdate));
        LateUpdates = Overrides(type, nameof(Component.OnLateUpdate));
        IsDrawn = typeof(IDrawn).IsAssignableFrom(type);
        Starts = Overrides(type, nameof(Component.OnStart));
        HearsSize = Overrides(type, nameof(Component.OnResized));
        HearsParent = Overrides(type, nameof(Component.OnParentChanged));
        HearsChildren = Overrides(type, nameof(Component.OnChildrenChanged));
        HearsApp = Overrides(type, nameof(Component.OnAppFocus)) || Overrides(type, nameof(Component.OnAppPause))
            || Overrides(type, nameof(Component.OnAppQuit));
    }

    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, static type => new(type));

    static bool Overrides(Type type, string callback) =>
        type.GetMethod(callback, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType
            != typeof(Component);
}
