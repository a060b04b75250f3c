namespace LudoMivel.Game;

/// <summary>The rows, groups and bars of one canvas whose heights follow the phone's shape.</summary>
sealed class LayoutMetrics(Node canvas)
{
    readonly List<Node> laidOut = [];
    int searchedRevision = -1;

    /// <summary>Notes the heights of what is new; what was seen before keeps its first values.</summary>
    public void Discover()
    {
        if (searchedRevision != canvas.Revision)
        {
            laidOut.Clear();
            Search(canvas);
        }
        foreach (var node in laidOut)
            if (!IsLeftAlone(node)) AuthoredHeights.Note(node);
        searchedRevision = canvas.Revision;
    }

    public void Apply(float density)
    {
        foreach (var node in laidOut)
            if (node != null && !IsLeftAlone(node)) node.Get<AuthoredHeights>()?.Scale(density);
    }

    void Search(Node node)
    {
        if (node.Name == "HomeStack" && node.MaybeAbove("AAAHomeContent") is not null) return;
        if (node.Get<LayoutHint>() is not null || node.Get<LayoutGroup>() is not null) laidOut.Add(node);
        foreach (var child in node.Children)
            if (child.Get<Canvas>() is null) Search(child);
    }

    static bool IsLeftAlone(Node node) => ScreenOwners.Owns(node, Styling.Metrics);
}
