namespace LudoMivel.Engine;

/// <summary>Live components in their order; may change while it is being gone through.</summary>
internal sealed class UpdateList(Action<Component> call, string callback)
{
    // A removed component leaves its key behind, so that the list can still be searched by halves.
    readonly record struct Entry(long Key, Component? Component) : IComparable<Entry>
    {
        public int CompareTo(Entry other) => Key.CompareTo(other.Key);
    }

    readonly List<Entry> added = [];
    List<Entry> items = [], merged = [];
    bool holes;

    public void Add(Component component) => added.Add(new(component.SortKey, component));

    public void Remove(Component component)
    {
        var hole = new Entry(component.SortKey, null);
        var at = items.BinarySearch(hole);
        if (at < 0) return;
        items[at] = hole;
        holes = true;
    }

    /// <summary>Calls every component that was there when the round began and still is.</summary>
    public void Go()
    {
        if (holes || added.Count > 0) Merge();
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i].Component is not { } component) continue;
            try
            {
                call(component);
            }
            catch (Exception error)
            {
                Log.Error($"[{component.GetType().Name}] {callback} failed at {component.Node.FullPath}: {error}");
            }
        }
    }

    void Merge()
    {
        added.Sort();
        for (int i = 0, k = 0; i < items.Count || k < added.Count;)
        {
            var next = k == added.Count || (i < items.Count && items[i].Key <= added[k].Key) ? items[i++] : added[k++];
            // One that was switched on and off between two rounds is among the added, perhaps more than once.
            if (next.Component is { Live: true } && (merged.Count == 0 || merged[^1].Key != next.Key)) merged.Add(next);
        }
        (items, merged) = (merged, items);
        merged.Clear();
        added.Clear();
        holes = false;
    }
}
