namespace LudoMivel.Engine;

public sealed partial class Node
{
    /// <summary>What long look-ups from here have found.</summary>
    internal Dictionary<Bearers, FirstBearer.Answer>? Answers;

    /// <summary>A direct child by name.</summary>
    public Node? Child(string childName) => MaybeChild(childName) ?? Miss(childName);

    /// <summary>The same for a part that need not be there: its absence is not noted as a missed name.</summary>
    public Node? MaybeChild(string childName)
    {
        foreach (var child in ChildList)
            if (child.name == childName) return child;
        return null;
    }

    public Node Child(int index) => ChildList[index];

    /// <summary>A path of direct children: "A/B/C".</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            Node? next = null;
            foreach (var child in node.ChildList)
            {
                if (!path.AsSpan(part).SequenceEqual(child.name)) continue;
                next = child;
                break;
            }
            if (next is null)
            {
                Scene?.Missed(path);
                return null;
            }
            node = next;
        }
        return node;
    }

    /// <summary>The first object of a name here or below, depth first in child order, inactive ones included.</summary>
    public Node? FindBelow(string wanted) => MaybeBelow(wanted) ?? Miss(wanted);

    /// <summary>The same for a part that need not be there.</summary>
    public Node? MaybeBelow(string wanted)
    {
        if (name == wanted) return this;
        return Scene is null ? WalkBelow(wanted) : FirstBearer.Below(this, Scene.Index.Named(wanted));
    }

    /// <summary>The same without the subtrees whose root's name ends in a given text.</summary>
    public Node? FindBelowSkipping(string wanted, string skippedEnding)
    {
        if (name == wanted) return this;
        if (Scene is null) return WalkBelow(wanted, skippedEnding);
        var first = FirstBearer.Below(this, Scene.Index.Named(wanted));
        for (var n = first; n is not null && !ReferenceEquals(n, this); n = n.Parent)
            if (n.name.EndsWith(skippedEnding, StringComparison.Ordinal)) return WalkBelow(wanted, skippedEnding);
        return first;
    }

    /// <summary>All objects here and below, depth first, this one first.</summary>
    public Sweep<Node> SelfAndBelow(bool inactive = true) =>
        new(this, inactive, static (into, top, inactive) => Gather.Nodes(into, (Node)top!, inactive));

    /// <summary>The first component of this type here or below, depth first.</summary>
    public T? GetBelow<T>(bool inactive = false) where T : class
    {
        if (!inactive && !IsActive) return null;
        if (Get<T>() is { } here) return here;
        if (Scene is not null && TreeIndex.Lists<T>())
        {
            var bearers = Scene.Index.Typed(typeof(T));
            return (inactive ? FirstBearer.Below(this, bearers) : FirstBearer.ActiveBelow(this, bearers))?.Get<T>();
        }
        foreach (var child in ChildList)
            if (child.GetBelow<T>(inactive) is { } found) return found;
        return null;
    }

    /// <summary>All components of this type here and below, depth first; a loop over them allocates nothing.</summary>
    public Sweep<T> EachBelow<T>(bool inactive = false) where T : class =>
        new(this, inactive, static (into, top, inactive) => Gather.Below<T, Entity>(into, (Node)top!, inactive));

    /// <summary>The same as a list to keep.</summary>
    public List<T> AllBelow<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, inactive);
        return found;
    }

    /// <summary>The same into a list of the caller's.</summary>
    public void CollectBelow<T>(List<T> into, bool inactive = false) where T : class =>
        Gather.Below<T, T>(into, this, inactive);

    Node? Miss(string wanted)
    {
        Scene?.Missed(wanted);
        return null;
    }

    Node? WalkBelow(string wanted, string? skippedEnding = null)
    {
        foreach (var child in ChildList)
        {
            if (skippedEnding is not null && child.name.EndsWith(skippedEnding, StringComparison.Ordinal)) continue;
            if ((child.name == wanted ? child : child.WalkBelow(wanted, skippedEnding)) is { } found) return found;
        }
        return null;
    }
}
