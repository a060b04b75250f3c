namespace LudoMivel.Game;

/// <summary>Finds home's objects by name and remembers them. Backup copies are never found.</summary>
public sealed class HomeObjects(Node root)
{
    readonly Dictionary<string, Node> cache = new(512);

    public HomePanelLoader? Loader => field = field.OrNull() ?? root.GetBelow<HomePanelLoader>(inactive: true)
        ?? Engine.Find.First<HomePanelLoader>(inactive: true);

    public static bool IsUnderSceneBackup(Node? node) =>
        node is not null && (IsBackup(node) || IsUnderSceneBackup(node.Parent));

    public static Node? FindDeepChildObject(Node? from, string name) => Search(from.OrNull(), name, shellOnly: false);

    public Node? Find(string name) =>
        (HomeNames.TryGetMigratedPanelId(name, out var id) ? Loader?.GetLoadedPanel(id) : null)
        ?? Cached(name, shellOnly: false);

    /// <summary>Never walks a panel, sheet or overlay, so the first frame stays short.</summary>
    public Node? FindStartupObject(string name) => Cached(name, shellOnly: true);

    public Node? FirstActive(string[] names) => names.Select(Find).FirstOrDefault(node => node is { Active: true });

    public void Write(string name, string text) => Find(name)?.Get<TextGraphic>()?.Text = text;

    public void PrimeObjectCache()
    {
        foreach (var node in root.SelfAndBelow())
            if (!IsUnderSceneBackup(node)) cache.TryAdd(node.Name, node);
    }

    static bool IsBackup(Node node) => node.Name.EndsWith("_SceneBackup", StringComparison.Ordinal);

    static Node? Search(Node? node, string name, bool shellOnly)
    {
        if (node is null || name == "" || (shellOnly && HomeNames.HiddenAtStart.Contains(node.Name))) return null;
        if (node.Name == name) return node;
        foreach (var child in node.Children)
            if (!IsBackup(child) && Search(child, name, shellOnly) is { } found) return found;
        return null;
    }

    Node? Cached(string name, bool shellOnly)
    {
        if (cache.TryGetValue(name, out var known) && !known.IsDestroyed && !IsUnderSceneBackup(known)) return known;
        return Search(root, name, shellOnly) is { } found ? cache[name] = found : null;
    }
}
