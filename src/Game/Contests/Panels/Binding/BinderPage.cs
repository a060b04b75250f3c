namespace LudoMivel.Game;

/// <summary>
/// The parts that a binder writes: in its panel, its sheets and its contest's panels of home. Never anywhere else,
/// since the other contest's screen may be loaded too, with parts of the same names.
/// </summary>
sealed class BinderPage(ContestBinder binder)
{
    public CupKind Kind => binder.Kind;
    public BinderTraits Traits => binder.Traits;

    /// <summary>Such a panel keeps the colours that it was built with.</summary>
    public bool IsDesigned => Traits.IsDesigned(binder.Node);

    public IEnumerable<Node> All(string part) => Scopes()
        .SelectMany(scope => new[] { scope.MaybeBelow(Kind[part]), scope.MaybeBelow("Cup" + part) })
        .OfType<Node>().Distinct();

    public Node? First(string part) => All(part).FirstOrDefault();

    /// <param name="parts">With blanks between them.</param>
    public void Write(string parts, string text)
    {
        foreach (var node in parts.Split(' ').SelectMany(All)) SetText(node, text);
    }

    /// <summary>For the few objects of the panel whose names carry no prefix.</summary>
    public void WriteNamed(string name, string text) => SetText(binder.Node.MaybeBelow(name), text);

    public void WriteIn(Node row, string name, string text) => SetText(row.MaybeBelow(name), text);

    public void SetText(Node? node, string text) =>
        (Traits.WritesBelow ? node?.GetBelow<Label>(inactive: true) : node?.Get<Label>())?.Text = text;

    /// <summary>Shows as many of a list's ready-made rows as there are items, and hides the others.</summary>
    public static void FillRows<T>(Node list, string prefix, IReadOnlyList<T> items, Action<Node, T> fill)
    {
        foreach (var (at, row) in CollectHierarchyRows(list, prefix).Index())
        {
            row.Active = at < items.Count;
            if (row.Active) fill(row, items[at]);
        }
    }

    public static List<Node> CollectHierarchyRows(Node list, string prefix) =>
    [
        .. list.Children.Where(row =>
            row.Name.StartsWith(prefix, StringComparison.Ordinal)
            && !row.Name.EndsWith("Template", StringComparison.Ordinal)),
    ];

    List<Node> Scopes()
    {
        if (binder == null) return [];
        List<Node> scopes = [binder.Node];
        if (binder.Controller?.Sheets.Overlay is { } overlay) scopes.Add(overlay);
        if (LudoMivelAAAHomeController.Instance is { } home)
            scopes.AddRange(Kind.HomePanels.Select(id => home.Node.Root.MaybeBelow($"{id}Panel")).OfType<Node>());
        return scopes;
    }
}
