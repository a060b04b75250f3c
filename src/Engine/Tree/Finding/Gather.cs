using System.Runtime.CompilerServices;

namespace LudoMivel.Engine;

/// <summary>Fills the lists of the look-ups that find many.</summary>
internal static class Gather
{
    public static void Nodes(List<Entity> into, Node top, bool inactive)
    {
        if (!inactive && !top.IsActive) return;
        into.Add(top);
        foreach (var child in top.ChildList) Nodes(into, child, inactive);
    }

    /// <summary>Components of a type at or below an object, depth first.</summary>
    public static void Below<T, TItem>(List<TItem> into, Node top, bool inactive) where T : class where TItem : class
    {
        // An object without children is done before the index could be asked.
        if (top.ChildCount == 0 || top.Scene is not { } scene || !TreeIndex.Lists<T>())
        {
            Walk<T, TItem>(into, top, inactive);
            return;
        }
        if (scene.Index.Typed(typeof(T)) is not { } bearers) return;
        if (bearers.Count > TreeOrder.WorthSorting)
        {
            Walk<T, TItem>(into, top, inactive);
            return;
        }
        var from = into.Count;
        foreach (var bearer in bearers.Living)
            if (bearers.NodeOf(bearer) is var node && (inactive || node.IsActive) && node.IsBelow(top))
                into.Add(Unsafe.As<TItem>(bearer));
        TreeOrder.Sort(into, from);
    }

    /// <summary>Components of a type in all scenes; those of a listed class oldest first, others depth first.</summary>
    public static void Everywhere<T>(List<Entity> into, bool inactive) where T : class
    {
        foreach (var scene in App.Scenes.Searched)
        {
            if (TreeIndex.Lists<T>()) Listed(into, scene.Index.Typed(typeof(T)), inactive);
            else foreach (var root in scene.RootList) Walk<T, Entity>(into, root, inactive);
        }
    }

    public static void Listed(List<Entity> into, Bearers? bearers, bool inactive)
    {
        if (bearers is null) return;
        if (inactive)
        {
            into.AddRange(bearers.Living);
            return;
        }
        foreach (var bearer in bearers.Living)
            if (bearers.NodeOf(bearer).IsActive) into.Add(bearer);
    }

    /// <summary>The test is put once to each class of the scene, not to each component.</summary>
    public static void ByClassName(List<Entity> into, Scene scene, Func<string, bool> matches, bool inactive)
    {
        var from = into.Count;
        foreach (var bearers in scene.Index.Classes)
        {
            if (bearers.Count == 0 || !matches(bearers.ClassName)) continue;
            foreach (var bearer in bearers.Living)
                if (bearer.GetType() == bearers.Class && (inactive || bearers.NodeOf(bearer).IsActive))
                    into.Add(bearer);
        }
        TreeOrder.Sort(into, from);
    }

    static void Walk<T, TItem>(List<TItem> into, Node node, bool inactive) where T : class where TItem : class
    {
        if (!inactive && !node.IsActive) return;
        foreach (var component in node.ComponentList)
            if (component is T) into.Add(Unsafe.As<TItem>(component));
        foreach (var child in node.ChildList) Walk<T, TItem>(into, child, inactive);
    }
}
