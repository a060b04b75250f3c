using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>
/// What a target shows, as a tree beside that of the objects. Bringing it up to date visits only what was touched.
/// </summary>
sealed class DrawTree(PixelGrid grid, Changes changes)
{
    readonly List<Canvas> canvases = [];
    readonly List<Node> tops = [];
    readonly List<DrawnNode> layers = [];

    /// <summary>Counts the drawings of all renderers; a touch bears the number of the one to come.</summary>
    public static long Next { get; private set; } = 1;

    public PixelGrid Grid => grid;

    public Changes Changes => changes;

    public SiblingMatcher Matcher { get; } = new(changes);

    /// <summary>How often this tree was brought up to date.</summary>
    public int Age { get; private set; }

    public void Update()
    {
        Next++;
        Age++;
        Layers.Collect(canvases);
        tops.Clear();
        foreach (var canvas in canvases) tops.Add(canvas.Node);
        Matcher.Match(layers, tops);
        foreach (var layer in layers)
        {
            var alpha = layer.Node.Parent is { } above ? FadeGroup.AlphaAt(above) : 1;
            layer.Update(this, alpha, mask: null, isStale: true, isLayer: true);
        }
    }

    /// <summary>Lists what shows in an area, in the order of drawing.</summary>
    public void Collect(SKRectI area, List<DrawnNode> into)
    {
        into.Clear();
        foreach (var layer in layers) layer.Collect(area, into);
    }
}
