namespace LudoMivel.Engine;

/// <summary>Brings a row of drawn objects into the order of the real ones, matching them by identity.</summary>
sealed class SiblingMatcher(Changes changes)
{
    readonly Dictionary<Node, (DrawnNode Drawn, int Place)> before = [];

    /// <summary>False when the rows were alike already.</summary>
    public bool Match(List<DrawnNode> drawn, List<Node> nodes)
    {
        var same = 0;
        while (same < drawn.Count && same < nodes.Count && ReferenceEquals(drawn[same].Node, nodes[same])) same++;
        if (same == drawn.Count && same == nodes.Count) return false;
        for (var i = same; i < drawn.Count; i++) before[drawn[i].Node] = (drawn[i], i);
        drawn.RemoveRange(same, drawn.Count - same);
        var highest = 0;
        for (var i = same; i < nodes.Count; i++)
        {
            if (!before.Remove(nodes[i], out var old))
            {
                drawn.Add(new DrawnNode(nodes[i]));
                continue;
            }
            // It now lies over one that it lay under.
            if (old.Place < highest) changes.Add(old.Drawn.Bounds);
            highest = Math.Max(highest, old.Place);
            drawn.Add(old.Drawn);
        }
        foreach (var (gone, _) in before.Values) changes.Add(gone.Bounds);
        before.Clear();
        return true;
    }
}
