namespace LudoMivel.Rooms;

/// <summary>A short shared text; empty until written.</summary>
public sealed class SharedText(SharedObject owner, int index)
{
    public string Value
    {
        get => owner.TextAt(index);
        set => owner.SetText(index, value);
    }

    public static implicit operator string(SharedText text) => text.Value;

    public override string ToString() => Value;
}
