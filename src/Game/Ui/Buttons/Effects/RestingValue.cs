namespace LudoMivel.Game;

/// <summary>The value behind an effect. One that the effect did not write is the new resting value.</summary>
struct RestingValue<T> where T : struct, IEquatable<T>
{
    T rest;
    T? shown;

    public T Behind(T current) => rest = shown?.Equals(current) == true ? rest : current;

    public T Show(T value)
    {
        shown = value;
        return value;
    }
}
