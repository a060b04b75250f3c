using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Draws all canvases of the loaded scenes.</summary>
public sealed class Renderer
{
    readonly Changes changes = new();
    readonly Stills stills = new();
    readonly List<DrawnNode> shown = [];
    DrawTree? tree;

    /// <summary>The parts of the canvas that the last drawing touched.</summary>
    public IReadOnlyList<SKRectI> Touched => changes.Areas;

    /// <summary>
    /// Draws the whole screen over an area of the given size at the upper left of the canvas. A canvas that still shows
    /// what this renderer drew last gets only what has changed since.
    /// </summary>
    public void Draw(SKCanvas target, int width, int height, bool showsLast = false)
    {
        changes.Clear();
        var whole = new SKRectI(0, 0, width, height);
        if (!showsLast || tree is null || tree.Grid.Whole != whole || tree.Grid.Units != App.Screen.Size)
        {
            tree = new DrawTree(new PixelGrid(width, height, App.Screen.Size), changes);
            // A graphics card scales and fills faster than it takes in new pictures.
            stills.Reset(whole, areWanted: target.Context is null);
            changes.Add(whole);
        }
        tree.Update();
        stills.Begin(tree.Age);
        for (var i = 0; i < changes.Areas.Count; i++)
            if (!Draw(target, changes.Areas[i])) changes.Areas.RemoveAt(i--);
    }

    /// <summary>False when all that changed there lies under something opaque.</summary>
    bool Draw(SKCanvas canvas, SKRectI area)
    {
        tree!.Collect(area, shown);
        var (isCovered, showsChange) = Overdraw.Remove(shown, area, tree.Grid.Whole, stills, tree.Age);
        if (isCovered && !showsChange && changes.AreInPlace) return false;
        canvas.Save();
        canvas.ClipRect(area);
        if (!isCovered) canvas.Clear(SKColors.Black);
        Mask? open = null;
        foreach (var drawn in shown)
        {
            ref readonly var item = ref drawn.Item;
            Mask.Switch(canvas, open, item.Mask, stills);
            open = item.Mask;
            if (drawn.Use.Still is null) Painter.Paint(canvas, item, StillPlace.Matrix(item), item.Look.Ink);
            else drawn.Use.Draw(canvas);
        }
        Mask.Switch(canvas, open, null, stills);
        canvas.Restore();
        return true;
    }
}
