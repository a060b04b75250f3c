namespace LudoMivel.Rooms;

/// <summary>A family of shared whole numbers, such as one for each seat.</summary>
public sealed class SharedInts(SharedObject owner, int start, int count, int first)
{
    Bounds bounds = Bounds.None;

    public int this[int index]
    {
        get => bounds.Read(owner.Number(At(index)));
        set => owner.SetNumber(At(index), value);
    }

    /// <summary>The least and the most that peers may believe of each.</summary>
    public SharedInts Within(int least, int most)
    {
        bounds = new(least, most);
        return this;
    }

    int At(int index)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(index, first);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, first + count);
        return start + index - first;
    }
}
