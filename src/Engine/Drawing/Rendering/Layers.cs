namespace LudoMivel.Engine;

/// <summary>The canvases that are drawn apart from each other, in their order on the screen.</summary>
static class Layers
{
    static readonly Comparison<Canvas> FromBelow = Compare;

    public static void Collect(List<Canvas> layers)
    {
        layers.Clear();
        Find.Collect(layers);
        for (var i = layers.Count - 1; i >= 0; i--)
            if (layers[i] is not { IsLayer: true, Node.IsOnCanvas: true }) layers.RemoveAt(i);
        layers.Sort(FromBelow);
    }

    /// <summary>Whether an object is drawn before another one, which may then lie over it.</summary>
    public static bool IsBelow(Node node, Node other)
    {
        if (Of(node) is not { } layer || Of(other) is not { } above) return false;
        if (layer != above) return Compare(layer, above) < 0;
        return TreeOrder.Compare(node, other) < 0 && !other.IsBelow(node);
    }

    static Canvas? Of(Node node)
    {
        for (Node? n = node; n is not null; n = n.Parent)
            if (n.Get<Canvas>() is { IsLayer: true } layer) return layer;
        return null;
    }

    static int Compare(Canvas a, Canvas b)
    {
        if (a.Order != b.Order) return a.Order.CompareTo(b.Order);
        if (ReferenceEquals(a, b)) return 0;
        if (!ReferenceEquals(a.Node.Scene, b.Node.Scene))
        {
            var scenes = App.Scenes.Searched;
            return scenes.IndexOf(a.Node.Scene!).CompareTo(scenes.IndexOf(b.Node.Scene!));
        }
        return TreeOrder.Compare(a.Node, b.Node);
    }
}
