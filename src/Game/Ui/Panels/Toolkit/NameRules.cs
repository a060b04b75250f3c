namespace LudoMivel.Game;

/// <summary>Tests on the names by which the passes know what an object is for.</summary>
static class NameRules
{
    /// <summary>In any letter case.</summary>
    public static bool HoldsAny(this string name, params ReadOnlySpan<string> words)
    {
        foreach (var word in words)
            if (name.Contains(word, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }

    public static bool EndsInAny(this string name, params ReadOnlySpan<string> endings)
    {
        foreach (var ending in endings)
            if (name.EndsWith(ending, StringComparison.Ordinal)) return true;
        return false;
    }

    /// <summary>The object of the first of these names that there is here or below.</summary>
    public static Node? FirstBelow(this Node root, params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            if (root.MaybeBelow(name) is { } found) return found;
        return null;
    }

    public static IEnumerable<Node> SelfAndAbove(this Node node)
    {
        for (var above = node; above is not null; above = above.Parent) yield return above;
    }
}
