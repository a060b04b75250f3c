namespace LudoMivel.Engine;

/// <summary>
/// One entry of an index. Destroyed members are swept out together, so that clearing a long list stays cheap.
/// </summary>
internal sealed class IndexList<T> where T : Entity
{
    readonly List<T> items = [];
    int sweptAt;

    /// <param name="destroyed">How many members of the whole index were ever destroyed.</param>
    public List<T> Living(int destroyed)
    {
        if (sweptAt != destroyed) items.RemoveAll(static item => item.IsDestroyed);
        sweptAt = destroyed;
        return items;
    }

    public void Add(T item, int destroyed)
    {
        if (destroyed - sweptAt > items.Count) Living(destroyed);
        items.Add(item);
    }

    public void Remove(T item) => items.Remove(item);
}
