namespace LudoMivel.Engine;

/// <summary>Listeners of a notice that brings a value along.</summary>
public sealed class Listeners<T> : ListenerList<Action<T>> where T : notnull
{
    public void Raise(T value) => Tell(value, static (handler, told) => handler(told));
}
