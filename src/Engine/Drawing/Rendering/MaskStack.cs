using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>The masks around the object being drawn. One is put on the canvas only when something inside it is drawn.</summary>
sealed class MaskStack
{
    readonly List<Mask> masks = [];
    SKCanvas canvas = null!;
    SKRect everything;
    int open;

    public int Count => masks.Count;

    public void Begin(SKCanvas target, SKRect area)
    {
        canvas = target;
        everything = area;
        masks.Clear();
        open = 0;
    }

    public void Push(ClipRect clip, in SKMatrix matrix) => Push(clip.Box, clip.Softness, null, matrix);

    public void Push(Graphic shape, in SKMatrix matrix) => Push(shape.Box, default, shape.IsPlain ? null : shape, matrix);

    public void PopTo(int depth)
    {
        while (open > depth) masks[--open].Close(canvas);
        masks.RemoveRange(depth, masks.Count - depth);
    }

    public void CloseAll() => PopTo(0);

    /// <summary>Prepares the canvas for a graphic; false when nothing of it can be seen.</summary>
    public bool Admits(Graphic graphic, in SKMatrix matrix, Rect reach)
    {
        var wanted = graphic.IsMasked ? masks.Count : 0;
        var area = wanted > 0 ? masks[wanted - 1].Visible : everything;
        if (!area.IntersectsWith(Mask.Cover(matrix, graphic.Box.Rect, reach))) return false;
        while (open > wanted) masks[--open].Close(canvas);
        while (open < wanted) masks[open++].Open(canvas);
        return true;
    }

    void Push(Box box, System.Numerics.Vector2 softness, Graphic? shape, in SKMatrix matrix)
    {
        var visible = masks.Count > 0 ? masks[^1].Visible : everything;
        var cover = Mask.Cover(matrix, box.Rect, box.Rect);
        visible = visible.IntersectsWith(cover) ? SKRect.Intersect(visible, cover) : SKRect.Empty;
        masks.Add(new Mask(matrix, box.Size, softness, shape, visible));
    }
}
