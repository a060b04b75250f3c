namespace LudoMivel.Engine;

/// <summary>
/// Finds the first bearer of a name or class at or below an object. Few bearers are asked where they stand; for many
/// the subtree is walked, and the object remembers the answer of a long walk for as long as it must hold.
/// </summary>
internal static class FirstBearer
{
    const int LongWalk = 12;

    /// <summary>
    /// Holds while nothing changed below the object, and also while no bearer came, went or moved and no row of
    /// siblings above the one found was reordered.
    /// </summary>
    internal readonly record struct Answer(Node? Found, int Revision, int Version, int Reorders);

    public static Node? Below(Node top, Bearers? bearers)
    {
        if (bearers is null) return null;
        if (bearers.Count <= Bearers.Few) return Ask(top, bearers, activeOnly: false);
        if (top.Answers is { } answers && answers.TryGetValue(bearers, out var known) && Holds(known, top, bearers))
            return known.Found;
        var steps = 0;
        var found = Walk(top, bearers, activeOnly: false, ref steps);
        if (steps > LongWalk)
            (top.Answers ??= [])[bearers] = new(found, top.Revision, bearers.Version, Reorders(found, top));
        return found;
    }

    public static Node? ActiveBelow(Node top, Bearers? bearers)
    {
        var first = Below(top, bearers);
        if (first is null || first.IsActive) return first;
        var steps = 0;
        return bearers!.Count <= TreeOrder.WorthSorting
            ? Ask(top, bearers, activeOnly: true)
            : Walk(top, bearers, activeOnly: true, ref steps);
    }

    static bool Holds(in Answer answer, Node top, Bearers bearers) => answer.Revision == top.Revision
        || (answer.Version == bearers.Version && answer.Reorders == Reorders(answer.Found, top));

    static Node? Ask(Node top, Bearers bearers, bool activeOnly)
    {
        Node? first = null;
        foreach (var bearer in bearers.Living)
        {
            var node = bearers.NodeOf(bearer);
            if ((activeOnly && !node.IsActive) || !node.IsBelow(top)) continue;
            if (first is null || TreeOrder.Compare(node, first) < 0) first = node;
        }
        return first;
    }

    static Node? Walk(Node node, Bearers bearers, bool activeOnly, ref int steps)
    {
        steps++;
        if (activeOnly && !node.IsActive) return null;
        if (bearers.Include(node)) return node;
        foreach (var child in node.ChildList)
            if (Walk(child, bearers, activeOnly, ref steps) is { } found) return found;
        return null;
    }

    static int Reorders(Node? found, Node top)
    {
        var sum = 0;
        for (var n = found; n is not null && !ReferenceEquals(n, top); n = n.Parent) sum += n.Parent?.Reorders ?? 0;
        return sum;
    }
}
