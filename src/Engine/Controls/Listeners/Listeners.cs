namespace LudoMivel.Engine;

/// <summary>Listeners of a notice that says no more than that something happened.</summary>
public sealed class Listeners : ListenerList<Action>
{
    public void Raise() => Tell<object?>(null, static (handler, _) => handler());
}
