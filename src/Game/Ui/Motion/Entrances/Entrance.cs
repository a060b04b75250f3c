namespace LudoMivel.Game;

/// <summary>The parts of a screen that come in one after the other, each from a little below its place.</summary>
sealed class Entrance(Component owner)
{
    sealed class ItemState(Box rect, int turn)
    {
        readonly Vector2 restScale = rect.Scale;
        Vector2 rest = rect.Position, written = rect.Position;

        public FadeGroup Group { get; } = rect.Node.GetOrAdd<FadeGroup>();

        public int Turn => turn;

        public void Show(Vector2 offset, float scale, float alpha)
        {
            // A group may place the part anew while it is on its way; that is then where it rests.
            if (rect.Position != written) rest = rect.Position;
            (rect.Position, rect.Scale, Group.Alpha) = (rest + offset, restScale * scale, alpha);
            written = rect.Position;
        }
    }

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
        if (isUnderWay) items.ForEach(item => item.Show(Vector2.Zero, 1, 1));
        isUnderWay = false;
        items.Clear();
        foreach (var (turn, part) in parts.Index())
            if (part.OrNull() is { } box) items.Add(new ItemState(box, turn));
    }

    public void Play(Motion motion, float delay = 0)
    {
        if (!owner.Node.IsActive) return;
        isUnderWay = true;
        foreach (var item in items)
        {
            item.Show(motion.Offset, motion.StartScale, 0);
            if (motion.LocksTouch) item.Group.SetTouchable(false);
            owner.Run(Enter(item, motion, delay + motion.Stagger * item.Turn, item == items[^1]));
        }
    }

    IEnumerator Enter(ItemState item, Motion motion, float delay, bool isLast)
    {
        yield return Wait.RealSeconds(delay);
        yield return UIEase.Tween(item.Group, motion.Seconds,
            share => item.Show(motion.Offset * (1 - share), float.Lerp(motion.StartScale, 1, share), share),
            motion.Curve);
        if (motion.LocksTouch) item.Group.SetTouchable(true);
        if (isLast) isUnderWay = false;
    }
}
