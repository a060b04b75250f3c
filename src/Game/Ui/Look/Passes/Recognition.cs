namespace LudoMivel.Game;

/// <summary>How the passes know what they find: by the names of objects and of classes.</summary>
static class Recognition
{
    public static bool HoldsExactly(this string name, ReadOnlySpan<string> words)
    {
        foreach (var word in words)
            if (name.Contains(word)) return true;
        return false;
    }

    public static bool StartsWithAny(
        this string name, ReadOnlySpan<string> words, StringComparison comparison = StringComparison.Ordinal)
    {
        foreach (var word in words)
            if (name.StartsWith(word, comparison)) return true;
        return false;
    }

    public static bool IsClass(this Component component, string[] classNames) =>
        Array.IndexOf(classNames, component.ClassName) >= 0;

    public static bool CarriesClass(this Node node, string[] classNames)
    {
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i].IsClass(classNames)) return true;
        return false;
    }

    /// <summary>The nearest object of a name, here or above.</summary>
    public static Node? MaybeAbove(this Node node, string name) =>
        node.Name == name ? node : node.Parent?.MaybeAbove(name);
}
