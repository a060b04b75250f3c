namespace LudoMivel.Rooms;

/// <summary>A family of shared whole numbers, such as one for each seat.</summary>
public sealed class SharedInts(SharedObject owner, int start, int count, int first)
{
    public int this[int index]
    {
        get => owner.Number(At(index));
        set => owner.SetNumber(At(index), value);
    }

    int At(int index)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(index, first);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, first + count);
        return start + index - first;
    }
}
