namespace LudoMivel.Rooms;

/// <summary>A family of short shared texts.</summary>
public sealed class SharedTexts(SharedObject owner, int start, int count, int first)
{
    public string this[int index]
    {
        get => owner.TextAt(At(index));
        set => owner.SetText(At(index), value);
    }

    int At(int index)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(index, first);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, first + count);
        return start + index - first;
    }
}
