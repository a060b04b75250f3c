namespace LudoMivel.Engine;

/// <summary>Live components in their order; may change while it is being gone through.</summary>
internal sealed class UpdateList(Action<Component> call, string callback)
{
    static readonly Comparison<Component> ByOrder = (a, b) => a.SortKey.CompareTo(b.SortKey);
    readonly List<Component?> items = [];
    readonly List<Component> added = [];
    bool holes;

    public void Add(Component component) => added.Add(component);

    public void Remove(Component component)
    {
        if (added.Remove(component)) return;
        var at = items.IndexOf(component);
        if (at < 0) return;
        items[at] = null;
        holes = true;
    }

    /// <summary>Calls every component that was there when the round began and still is.</summary>
    public void Go()
    {
        Settle();
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } component) continue;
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

    void Settle()
    {
        if (holes) items.RemoveAll(static item => item is null);
        holes = false;
        if (added.Count == 0) return;
        items.AddRange(added);
        added.Clear();
        items.Sort(ByOrder!);
    }
}
