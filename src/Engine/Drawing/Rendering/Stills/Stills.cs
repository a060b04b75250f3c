using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Keeps the pixels of graphics that are drawn again and again in one look, within a budget.</summary>
sealed class Stills
{
    /// <summary>In drawings: how long a look must last to be kept, and how long an unused still is.</summary>
    const int Settled = 3, Forgotten = 600, ForgottenWhenFull = 20;

    /// <summary>In screenfuls of pixels.</summary>
    const int Budget = 24, Largest = 2;

    /// <summary>A large graphic on the move gets enough stills for scrolling, not for every way across.</summary>
    const int Small = 64 * 64, MostWhileMoving = 12;

    readonly Dictionary<StillKey, Still> kept = [];
    long screen, weight, madeNow;
    int now;
    bool wanted;

    public void Reset(SKRectI target, bool areWanted)
    {
        Drop(usedBefore: int.MaxValue);
        (screen, wanted) = (PixelGrid.Area(target), areWanted);
    }

    public void Begin(int drawing)
    {
        (now, madeNow) = (drawing, 0);
        if (now % ForgottenWhenFull != 0) return;
        if (IsFull) Drop(now - ForgottenWhenFull);
        // With room to spare all stay: slides that take turns come back after a long while.
        else if (now % Forgotten == 0 && weight > Budget / 2 * screen) Drop(now - Forgotten);
    }

    /// <summary>Leaves in the use a still that shows the item, or none if the item is better drawn afresh.</summary>
    public void Fetch(in DrawItem item, ref StillUse use)
    {
        if (use.Still is { IsDisposed: true }) use.Still = null;
        if (use.Still is null && wanted && StillPlace.Suits(item))
        {
            var place = StillPlace.Of(item);
            var key = StillKey.Of(item, place.Beyond, out use.Alpha);
            use.At = place.Pixel;
            if (!kept.TryGetValue(key, out use.Still) && IsWorthMaking(item, use))
            {
                kept[key] = use.Still = new Still(item, place, key.Look.Ink);
                weight += use.Still.Weight;
                madeNow += PixelGrid.Area(item.Extent);
                use.Made++;
            }
        }
        use.Still?.UsedAt = now;
    }

    bool IsFull => weight > Budget * screen;

    bool IsWorthMaking(in DrawItem item, in StillUse use)
    {
        var pixels = PixelGrid.Area(item.Extent);
        // No more than a screenful in one drawing, so that no frame is late for it.
        if (IsFull || madeNow >= screen || pixels > Largest * screen) return false;
        if (now - use.LookChangedAt < Settled) return false;
        return pixels <= Small || use.Made < MostWhileMoving || now - use.ChangedAt >= Settled;
    }

    void Drop(int usedBefore)
    {
        foreach (var (key, still) in kept)
        {
            if (still.UsedAt >= usedBefore) continue;
            kept.Remove(key);
            weight -= still.Weight;
            still.Dispose();
        }
    }
}
