using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>The parts of the screen where a frame differs from the one before: a few rectangles around them.</summary>
sealed class Changes
{
    const int Most = 6;
    readonly List<(Graphic Graphic, SKRectI Bounds, int Stamp)> before = [];

    public List<SKRectI> Areas { get; } = [];

    /// <summary>Compares a frame with the last one it was given.</summary>
    public void Find(List<DrawItem> items)
    {
        Areas.Clear();
        var start = 0;
        while (start < items.Count && start < before.Count
            && ReferenceEquals(items[start].Graphic, before[start].Graphic))
            Compare(items[start], before[start++]);
        var end = 0;
        while (end < items.Count - start && end < before.Count - start
            && ReferenceEquals(items[^(end + 1)].Graphic, before[^(end + 1)].Graphic))
            Compare(items[^(end + 1)], before[^++end]);
        for (var i = start; i < items.Count - end; i++) Add(items[i].Bounds);
        for (var i = start; i < before.Count - end; i++) Add(before[i].Bounds);
        Remember(items);
    }

    /// <summary>Takes the whole screen as changed.</summary>
    public void Begin(List<DrawItem> items, SKRectI screen)
    {
        Areas.Clear();
        Areas.Add(screen);
        Remember(items);
    }

    void Remember(List<DrawItem> items)
    {
        before.Clear();
        foreach (var item in items) before.Add((item.Graphic, item.Bounds, item.Stamp));
    }

    void Compare(in DrawItem item, (Graphic Graphic, SKRectI Bounds, int Stamp) old)
    {
        if (item.Stamp == old.Stamp) return;
        Add(item.Bounds);
        if (item.Bounds != old.Bounds) Add(old.Bounds);
    }

    /// <summary>Joins areas that overlap, and the two nearest ones when there are too many.</summary>
    void Add(SKRectI area)
    {
        for (var i = 0; i < Areas.Count; i++)
        {
            if (!Areas[i].IntersectsWithInclusive(area)) continue;
            area.Union(Areas[i]);
            Areas.RemoveAt(i);
            i = -1;
        }
        Areas.Add(area);
        if (Areas.Count <= Most) return;
        Areas.RemoveAt(Areas.Count - 1);
        var nearest = 0;
        for (var i = 1; i < Areas.Count; i++)
            if (Growth(Areas[i], area) < Growth(Areas[nearest], area)) nearest = i;
        area.Union(Areas[nearest]);
        Areas.RemoveAt(nearest);
        Add(area);
    }

    static long Growth(SKRectI area, SKRectI added)
    {
        var joined = SKRectI.Union(area, added);
        return (long)joined.Width * joined.Height - (long)area.Width * area.Height;
    }
}
