namespace LudoMivel.Engine;

/// <summary>Keeps what was asked for lately: when the young half is full, the half nobody asked for goes.</summary>
internal sealed class BoundedCache<TKey, TValue>(int half, Func<TKey, TValue> make) where TKey : notnull
{
    Dictionary<TKey, TValue> young = new(half), old = new(half);

    public TValue this[in TKey key]
    {
        get
        {
            if (young.TryGetValue(key, out var value)) return value;
            if (!old.TryGetValue(key, out value)) value = make(key);
            if (young.Count >= half)
            {
                (young, old) = (old, young);
                young.Clear();
            }
            young[key] = value;
            return value;
        }
    }

    public void Clear()
    {
        young.Clear();
        old.Clear();
    }
}
