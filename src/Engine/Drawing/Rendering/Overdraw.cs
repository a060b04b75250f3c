using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Finds what need not be drawn because something opaque lies over it.</summary>
static class Overdraw
{
    /// <summary>
    /// Goes from the top down, takes out what is covered and fetches the stills of the rest. Tells whether the whole
    /// area is covered, so that it needs no clearing, and whether anything down to that cover changed in this drawing.
    /// </summary>
    public static (bool IsCovered, bool ShowsChange) Remove(
        List<DrawnNode> shown, SKRectI area, SKRectI whole, Stills stills, int drawing)
    {
        // A cover that has changed has the whole screen drawn.
        if (area == whole) App.Screen.Cover = null;
        SKRectI cover = default;
        var showsChange = false;
        var kept = shown.Count;
        for (var i = shown.Count - 1; i >= 0 && cover != area; i--)
        {
            var drawn = shown[i];
            showsChange |= drawn.Use.ChangedAt == drawing;
            if (cover.Contains(SKRectI.Intersect(drawn.Item.Bounds, area))) continue;
            shown[--kept] = drawn;
            stills.Fetch(drawn.Item, ref drawn.Use);
            if (PixelGrid.Area(drawn.Item.Bounds) <= PixelGrid.Area(cover)) continue;
            var opaque = Opaque(drawn);
            if (drawn.Item.Mask is { } mask) opaque = SKRectI.Intersect(opaque, mask.Untouched);
            if (opaque.Contains(whole)) App.Screen.Cover = drawn.Item.Graphic;
            opaque = SKRectI.Intersect(opaque, area);
            if (PixelGrid.Area(opaque) > PixelGrid.Area(cover)) cover = opaque;
        }
        shown.RemoveRange(0, kept);
        return (cover == area, showsChange);
    }

    static SKRectI Opaque(DrawnNode drawn)
    {
        ref readonly var item = ref drawn.Item;
        if (drawn.Use.Still is not null) return drawn.Use.Opaque;
        return item.Graphic is { IsOpaque: true, Rewritten: null } full && item.Look.Ink.Of(full.Color).A >= 1
            ? PixelGrid.Filled(item.Matrix, item.Look.Box.Size)
            : default;
    }
}
