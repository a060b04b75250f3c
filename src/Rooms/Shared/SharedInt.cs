namespace LudoMivel.Rooms;

/// <summary>A shared whole number; reads as an int, written through <see cref="Value"/>.</summary>
public sealed class SharedInt(SharedObject owner, int index)
{
    Bounds bounds = Bounds.None;

    public int Value
    {
        get => bounds.Read(owner.Number(index));
        set => owner.SetNumber(index, value);
    }

    /// <summary>The least and the most that peers may believe of it.</summary>
    public SharedInt Within(int least, int most)
    {
        bounds = new(least, most);
        return this;
    }

    public static implicit operator int(SharedInt number) => number.Value;

    public override string ToString() => Value.ToString();
}
