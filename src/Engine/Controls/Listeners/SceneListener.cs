namespace LudoMivel.Engine;

/// <summary>A listener that the scene names: an operation of a component.</summary>
public sealed class SceneListener(Component? target, string operation, object? argument = null)
{
    /// <summary>Missing once it was destroyed.</summary>
    public Component? Target => target.OrNull();

    public string Operation { get; } = operation;

    /// <summary>What the operation is given in place of the notice's own value.</summary>
    public object? Argument { get; } = argument;

    public bool Enabled { get; set; } = true;

    internal void Hear(object? value)
    {
        if (!Enabled || Target is not { } hearer) return;
        if (Find(hearer, Argument ?? value) is { } action) Life.Guard(hearer, Operation, action);
        else Log.Error($"[Controls] {hearer} has no fitting operation {Operation}");
    }

    internal SceneListener CloneFor(CloneMap map) => new(map.Of(Target), Operation, Argument) { Enabled = Enabled };

    Action? Find(Component hearer, object? value) =>
        (value is null ? null : Engine.Operation.Find(hearer, Operation, value))
        ?? (Argument is null ? Engine.Operation.Find(hearer, Operation) : null);
}
