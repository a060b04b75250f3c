using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>The parts of the screen where a frame differs from the one before: a few rectangles around them.</summary>
sealed class Changes
{
    const int Most = 6;

    public List<SKRectI> Areas { get; } = [];

    /// <summary>Nothing came, went or jumped: what changed is still there, and where it was.</summary>
    public bool AreInPlace { get; private set; }

    public void Clear()
    {
        Areas.Clear();
        AreInPlace = true;
    }

    public void Add(SKRectI area)
    {
        AreInPlace &= area.Width <= 0 || area.Height <= 0;
        Join(area);
    }

    /// <summary>A graphic looks different, or has moved.</summary>
    public void Add(SKRectI before, SKRectI now)
    {
        AreInPlace &= before.IntersectsWith(now);
        Join(before);
        Join(now);
    }

    /// <summary>Joins areas that overlap, and the two nearest ones when there are too many.</summary>
    void Join(SKRectI area)
    {
        if (area.Width <= 0 || area.Height <= 0) return;
        foreach (var known in Areas)
            if (known.Contains(area)) return;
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
        Join(area);
    }

    static long Growth(SKRectI area, SKRectI added) =>
        PixelGrid.Area(SKRectI.Union(area, added)) - PixelGrid.Area(area);
}
