namespace LudoMivel.Game;

/// <summary>Words that look for a part which need not be there; hidden ones count.</summary>
static class LookUps
{
    extension(Node node)
    {
        public Label? FirstText => node.GetBelow<Label>(inactive: true);

        /// <summary>Its child "Label", or else its first text.</summary>
        public Label? OwnLabel => node.MaybeChild("Label")?.Get<Label>() ?? node.FirstText;

        public T? Maybe<T>(string name) where T : class => node.MaybeBelow(name)?.Get<T>();

        /// <summary>A direct child before a deeper one.</summary>
        public Node? Nearest(string name) => node.MaybeChild(name) ?? node.MaybeBelow(name);

        /// <summary>The first object of each name, where there is one.</summary>
        public IEnumerable<Node> EachNamed(params string[] names) => names.Select(node.MaybeBelow).OfType<Node>();

        /// <summary>The text of the object of this name, or of the one at a path below it.</summary>
        public Label? TextAt(string name, params ReadOnlySpan<string> path)
        {
            var found = node.MaybeBelow(name);
            foreach (var step in path) found = found?.MaybeBelow(step);
            return found?.GetBelow<Label>(inactive: true);
        }
    }

    /// <summary>Follows a path of direct children: "A/B/C".</summary>
    public static Node? MaybeAt(this Node? node, string path) =>
        path.Split('/').Aggregate(node, (parent, name) => parent?.MaybeChild(name));

    public static bool IsUnder(this Label text, params string[] names) =>
        text.Node.SelfAndAbove().Any(above => names.Contains(above.Name));

    /// <summary>Every object of these names here and below, but for backup copies.</summary>
    public static List<Node> AllNamed(this Node root, params string[] names)
    {
        List<Node> found = [];
        Visit(root);
        return found;

        void Visit(Node node)
        {
            if (node.Name.EndsWith("_SceneBackup", StringComparison.Ordinal)) return;
            if (names.Contains(node.Name)) found.Add(node);
            foreach (var child in node.Children) Visit(child);
        }
    }

    /// <summary>The first object of a name in this one's scene; it need not be there.</summary>
    public static Node? InScene(this Node node, string name)
    {
        if (node.Scene is not { } scene) return null;
        foreach (var root in scene.Roots)
            if (root.MaybeBelow(name) is { } found) return found;
        return null;
    }

    public static List<T> AllIn<T>(this Scene scene) where T : class
    {
        var found = new List<T>();
        foreach (var root in scene.Roots) root.CollectBelow(found, inactive: true);
        return found;
    }

    public static T? FirstIn<T>(this Scene scene) where T : class
    {
        foreach (var root in scene.Roots)
            if (root.GetBelow<T>(inactive: true) is { } found) return found;
        return null;
    }
}
