namespace LudoMivel.Engine;

/// <summary>
/// Who hears of a control's notice: first those the scene names, then those that code added, each in the order of
/// adding. A notice on its way reaches everybody who was there when it set out, whatever the handlers change.
/// </summary>
public abstract class ListenerList<THandler> : ICloned where THandler : Delegate
{
    SceneListener[] inScene = [];
    THandler[] added = [];

    /// <summary>They stay for the life of the control; each can be switched off.</summary>
    public IReadOnlyList<SceneListener> InScene => inScene;

    /// <summary>How many handlers were added by code.</summary>
    public int AddedCount => added.Length;

    /// <summary>Names an operation of a component, with a value for it if it takes one.</summary>
    public SceneListener AddInScene(Component target, string operation, object? argument = null)
    {
        var listener = new SceneListener(target, operation, argument);
        inScene = [.. inScene, listener];
        return listener;
    }

    public void Add(THandler handler) => added = [.. added, handler];

    /// <summary>Adds a handler last, and only there, however often it was added before.</summary>
    public void AddOnce(THandler handler)
    {
        Remove(handler);
        Add(handler);
    }

    /// <summary>Takes a handler away as often as it was added.</summary>
    public void Remove(THandler handler)
    {
        if (Array.IndexOf(added, handler) >= 0) added = Array.FindAll(added, other => !other.Equals(handler));
    }

    /// <summary>
    /// Takes away what code added. To silence the scene's listeners too, give the control a new list.
    /// </summary>
    public void RemoveAll() => added = [];

    /// <summary>The clone's own list, with the scene's listeners and none of those that code added.</summary>
    object ICloned.CloneFor(CloneMap map)
    {
        var copy = (ListenerList<THandler>)MemberwiseClone();
        copy.inScene = Array.ConvertAll(inScene, listener => listener.CloneFor(map));
        copy.added = [];
        return copy;
    }

    private protected void Tell<TValue>(TValue value, Action<THandler, TValue> call)
    {
        var handlers = added;
        foreach (var listener in inScene) listener.Hear(value);
        foreach (var handler in handlers)
        {
            try
            {
                call(handler, value);
            }
            catch (Exception error)
            {
                Log.Error($"[Controls] {handler.Method.DeclaringType?.Name}.{handler.Method.Name} failed: {error}");
            }
        }
    }
}
