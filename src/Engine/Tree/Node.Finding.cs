namespace LudoMivel.Engine;

public sealed partial class Node
{
    /// <summary>A direct child by name.</summary>
    public Node? Child(string childName)
    {
        foreach (var child in ChildList)
            if (child.name == childName) return child;
        Scene?.Missed(childName);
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
    public Node? FindBelow(string wanted)
    {
        if (name == wanted) return this;
        var found = Scene is null ? WalkBelow(wanted) : Scene.Index.FirstBelow(this, wanted);
        if (found is null) Scene?.Missed(wanted);
        return found;
    }

    /// <summary>The same without the subtrees whose root's name ends in a given text.</summary>
    public Node? FindBelowSkipping(string wanted, string skippedEnding)
    {
        if (name == wanted) return this;
        foreach (var child in ChildList)
            if (!child.name.EndsWith(skippedEnding, StringComparison.Ordinal)
                && child.FindBelowSkipping(wanted, skippedEnding) is { } found) return found;
        return null;
    }

    /// <summary>All objects here and below, depth first, this one first.</summary>
    public IEnumerable<Node> SelfAndBelow()
    {
        yield return this;
        foreach (var child in ChildList)
            foreach (var below in child.SelfAndBelow()) yield return below;
    }

    Node? WalkBelow(string wanted)
    {
        foreach (var child in ChildList)
            if ((child.name == wanted ? child : child.WalkBelow(wanted)) is { } found) return found;
        return null;
    }
}
