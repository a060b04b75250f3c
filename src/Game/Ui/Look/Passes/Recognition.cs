namespace LudoMivel.Game;

/// <summary>How the passes know what they find: by the names of objects and of classes.</summary>
static class Recognition
{
    /// <summary>In any case.</summary>
    public static bool HasAnyWord(this string name, params ReadOnlySpan<string> words) =>
        name.HasAny(words, StringComparison.OrdinalIgnoreCase);

    public static bool HasAny(
        this string name, ReadOnlySpan<string> words, StringComparison comparison = StringComparison.Ordinal)
    {
        foreach (var word in words)
            if (name.Contains(word, comparison)) return true;
        return false;
    }

    public static bool StartsWithAny(
        this string name, ReadOnlySpan<string> words, StringComparison comparison = StringComparison.Ordinal)
    {
        foreach (var word in words)
            if (name.StartsWith(word, comparison)) return true;
        return false;
    }

    public static bool EndsWithAny(this string name, ReadOnlySpan<string> words)
    {
        foreach (var word in words)
            if (name.EndsWith(word, StringComparison.Ordinal)) return true;
        return false;
    }

    public static bool IsClass(this Component component, string[] classNames) =>
        Array.IndexOf(classNames, component.GetType().Name) >= 0;

    public static bool CarriesClass(this Node node, string[] classNames)
    {
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i].IsClass(classNames)) return true;
        return false;
    }

    /// <summary>Unlike <see cref="Node.Child(string)"/>, finding none is no miss of the scene.</summary>
    public static Node? OptionalChild(this Node node, string name)
    {
        foreach (var child in node.Children)
            if (child.Name == name) return child;
        return null;
    }

    /// <summary>Unlike <see cref="Node.FindBelow"/>, finding none is no miss of the scene.</summary>
    public static Node? OptionalBelow(this Node node, string name)
    {
        if (node.Name == name) return node;
        foreach (var child in node.Children)
            if (child.OptionalBelow(name) is { } found) return found;
        return null;
    }

    /// <summary>The nearest object of a name, here or above.</summary>
    public static Node? OptionalAbove(this Node node, string name) =>
        node.Name == name ? node : node.Parent?.OptionalAbove(name);
}
