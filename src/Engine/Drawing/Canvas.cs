namespace LudoMivel.Engine;

/// <summary>
/// A layer of the screen. One below no other fills the screen; one inside another is drawn with it unless it has an
/// order of its own. Switched off, it hides what is on it and lets pointers through, while everything keeps running.
/// </summary>
[Single]
public sealed class Canvas : Component
{
    /// <summary>Higher ones are drawn over lower ones, equal ones in the order of the tree.</summary>
    public int Order { get; set => Set(ref field, value); }

    /// <summary>Gives a canvas inside another its own place in the order of all canvases.</summary>
    public bool HasOwnOrder { get; set => Set(ref field, value); }

    /// <summary>Pixels of a sprite of the usual 100 pixels per unit that make one unit here.</summary>
    public float PixelsPerUnit { get; set => Set(ref field, value); } = 100;

    /// <summary>Not inside another canvas.</summary>
    public bool IsRoot => Node.Parent?.GetAbove<Canvas>(inactive: true) is null;

    /// <summary>The outermost canvas that this one lies in, or itself.</summary>
    public Canvas Root
    {
        get
        {
            var root = this;
            for (var n = Node.Parent; n is not null; n = n.Parent) root = n.Get<Canvas>() ?? root;
            return root;
        }
    }

    internal static float PixelsPerUnitAt(Node node) => node.GetAbove<Canvas>(inactive: true)?.Root.PixelsPerUnit ?? 100;

    static void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        App.Changed();
    }
}
