using System.Runtime.InteropServices;

namespace LudoMivel.Engine;

/// <summary>The order in which a depth-first walk meets objects and components, told without walking.</summary>
internal static class TreeOrder
{
    /// <summary>Up to so many are quicker sorted than collected on a walk.</summary>
    public const int WorthSorting = 48;

    public static int Compare(Node a, Node b)
    {
        int depthA = Depth(a), depthB = Depth(b);
        for (var depth = depthA; depth > depthB; depth--) a = a.Parent!;
        for (var depth = depthB; depth > depthA; depth--) b = b.Parent!;
        if (ReferenceEquals(a, b)) return depthA - depthB;
        while (!ReferenceEquals(a.Parent, b.Parent)) (a, b) = (a.Parent!, b.Parent!);
        return a.SiblingIndex - b.SiblingIndex;
    }

    /// <summary>Sorts the end of a list, which holds components of one scene.</summary>
    public static void Sort<T>(List<T> components, int from) where T : class =>
        CollectionsMarshal.AsSpan(components)[from..]
            .Sort(static (a, b) => Compare((Component)(object)a, (Component)(object)b));

    static int Compare(Component a, Component b) => ReferenceEquals(a.Node, b.Node)
        ? a.Node.ComponentList.IndexOf(a) - a.Node.ComponentList.IndexOf(b)
        : Compare(a.Node, b.Node);

    static int Depth(Node node)
    {
        var depth = 0;
        for (var n = node.Parent; n is not null; n = n.Parent) depth++;
        return depth;
    }
}
