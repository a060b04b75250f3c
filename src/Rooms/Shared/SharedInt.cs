namespace LudoMivel.Rooms;

/// <summary>A shared whole number; reads as an int, written through <see cref="Value"/>.</summary>
public sealed class SharedInt(SharedObject owner, int index)
{
    public int Value
    {
        get => owner.Number(index);
        set => owner.SetNumber(index, value);
    }

    public static implicit operator int(SharedInt number) => number.Value;

    public override string ToString() => Value.ToString();
}
