namespace LudoMivel.Game;

/// <summary>The parts of a screen that come in one after the other, each from a little below its place.</summary>
sealed class Entrance(Component owner)
{
    sealed record ItemState(Box Rect, FadeGroup Group, Vector2 Position, Vector2 Scale, int Turn);

    /// <summary>Where a part sets out from, how long it takes, and how long after the one before it.</summary>
    public sealed record Motion(
        Vector2 Offset, float StartScale, float Seconds, float Stagger, Func<float, float> Curve,
        bool LocksTouch = false);

    readonly List<ItemState> items = [];
    bool isUnderWay;

    /// <summary>Parts in motion are put at rest first, or each replay would leave them a little lower.</summary>
    public void Take(IEnumerable<Box?> parts)
    {
        owner.StopAllRoutines();
        if (isUnderWay) items.ForEach(item => Show(item, Vector2.Zero, 1, 1));
        isUnderWay = false;
        items.Clear();
        // Groups have not placed the parts of a screen that was shown in this frame.
        Layout.Settle();
        foreach (var (turn, part) in parts.Index())
            if (part.OrNull() is { } box)
                items.Add(new ItemState(box, box.Node.GetOrAdd<FadeGroup>(), box.Position, box.Scale, turn));
    }

    public void Play(Motion motion, float delay = 0)
    {
        if (!owner.Node.IsActive) return;
        isUnderWay = true;
        foreach (var item in items)
        {
            Show(item, motion.Offset, motion.StartScale, 0);
            if (motion.LocksTouch) item.Group.SetTouchable(false);
            owner.Run(Enter(item, motion, delay + motion.Stagger * item.Turn, item == items[^1]));
        }
    }

    IEnumerator Enter(ItemState item, Motion motion, float delay, bool isLast)
    {
        yield return Wait.RealSeconds(delay);
        yield return UIEase.Tween(item.Group, motion.Seconds,
            share => Show(item, motion.Offset * (1 - share), float.Lerp(motion.StartScale, 1, share), share),
            motion.Curve);
        if (motion.LocksTouch) item.Group.SetTouchable(true);
        if (isLast) isUnderWay = false;
    }

    static void Show(ItemState item, Vector2 offset, float scale, float alpha) =>
        (item.Rect.Position, item.Rect.Scale, item.Group.Alpha) = (item.Position + offset, item.Scale * scale, alpha);
}
