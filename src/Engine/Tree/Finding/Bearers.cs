namespace LudoMivel.Engine;

/// <summary>One entry of a scene's index: all that bear one name, or all of one class, oldest first.</summary>
internal abstract class Bearers
{
    /// <summary>Up to so many are quicker asked one by one than met on a walk.</summary>
    public const int Few = 8;

    readonly List<Entity> items = [];
    int destroyed;

    /// <summary>Rises whenever one comes, goes or gets other ancestors.</summary>
    public int Version { get; private set; }

    public int Count => items.Count - destroyed;

    /// <summary>The destroyed are swept out together, so that clearing a long list stays cheap.</summary>
    public List<Entity> Living
    {
        get
        {
            if (destroyed > 0) Sweep();
            return items;
        }
    }

    public abstract Node NodeOf(Entity bearer);

    public abstract bool Include(Node node);

    public void Add(Entity bearer)
    {
        if (destroyed > items.Count / 2) Sweep();
        items.Add(bearer);
        Version++;
    }

    public void Remove(Entity bearer)
    {
        // From the end: mostly it is a fresh copy that gets its own name.
        var at = items.LastIndexOf(bearer);
        if (at >= 0) items.RemoveAt(at);
        Version++;
    }

    public void OneMoved() => Version++;

    public void OneDestroyed()
    {
        destroyed++;
        Version++;
    }

    void Sweep()
    {
        items.RemoveAll(static item => item.IsDestroyed);
        destroyed = 0;
    }
}
