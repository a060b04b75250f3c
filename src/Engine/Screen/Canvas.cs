using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// A layer of the screen. One below no other fills the screen; one inside another is drawn with it unless it has an
/// order of its own. Switched off, it hides what is on it and lets pointers through, while everything keeps running.
/// </summary>
[Single]
public sealed class Canvas : Component, IDrawn
{
    static readonly List<Canvas> Fitted = [];

    /// <summary>Higher ones are drawn over lower ones, equal ones in the order of the tree.</summary>
    public int Order { get; set => Set(ref field, value); }

    /// <summary>Gives a canvas inside another its own place in the order of all canvases, out of all masks.</summary>
    public bool HasOwnOrder { get; set => Set(ref field, value); }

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

    /// <summary>Screen units to one unit of the outermost canvas.</summary>
    public float ScaleFactor => Root.Get<CanvasScaler>() is { Enabled: true } scaler ? scaler.Scale : 1;

    /// <summary>Drawn apart from the canvas around it.</summary>
    internal bool IsLayer => HasOwnOrder || IsRoot;

    internal static void FitAll()
    {
        Fitted.Clear();
        Find.Collect(Fitted, inactive: true);
        foreach (var canvas in Fitted) canvas.Fit();
        Fitted.Clear();
    }

    /// <summary>
    /// Lays an outermost canvas over the screen, where it stays whatever is written to its rectangle.
    /// </summary>
    internal void Fit()
    {
        var box = Box;
        box.IsHeld = false;
        if (!IsRoot) return;
        var scale = ScaleFactor;
        box.AnchorMin = box.AnchorMax = box.Pivot = new Vector2(0.5f);
        box.SizeDelta = App.Screen.Size / scale;
        box.Place = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(App.Screen.Size / 2);
        box.IsHeld = true;
    }

    internal override void OnAdded() => Fit();

    protected internal override void OnEnable() => Fit();

    protected internal override void OnParentChanged() => Fit();

    protected internal override void OnDestroy() => Box.IsHeld = false;

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Node?.Touch();
    }
}
