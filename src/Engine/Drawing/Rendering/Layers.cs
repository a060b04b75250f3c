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
            if (!IsShown(layers[i])) layers.RemoveAt(i);
        layers.Sort(FromBelow);
    }

    static bool IsShown(Canvas canvas)
    {
        if (!canvas.IsLayer) return false;
        for (Node? n = canvas.Node; n is not null; n = n.Parent)
            if (n.Get<Canvas>() is { Enabled: false }) return false;
        return true;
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
