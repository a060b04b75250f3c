namespace LudoMivel.Engine;

/// <summary>One player's app among several in one test.</summary>
public sealed class PlayerApp
{
    readonly PlayerContext context;
    readonly Func<SynchronizationContext> mainThread;
    readonly Action frame;

    internal PlayerApp(string name, string folder)
    {
        Name = name;
        Folder = folder;
        context = new PlayerContext(name);
        mainThread = context.Own<Func<SynchronizationContext>>(MainThread);
        frame = context.Own<Action>(Hand.Frame);
    }

    public string Name { get; }

    /// <summary>The player's data.</summary>
    public string Folder { get; }

    /// <summary>
    /// Runs a piece of the test inside this player's app: there <c>App</c>, <c>Hand</c> and all other statics are the
    /// player's. Numbers, texts and objects that are no part of the app may go in and out.
    /// </summary>
    public void Do(Action action) => Inside(() => new Errand(context).Run(action));

    public T Ask<T>(Func<T> question) => (T)Inside(() => new Errand(context).Run(question))!;

    internal void Frame() => Inside(() =>
    {
        frame();
        return null;
    });

    internal void Unload() => context.Unload();

    static SynchronizationContext MainThread() => App.MainThread;

    /// <summary>What is awaited meanwhile comes back to this player's frames.</summary>
    object? Inside(Func<object?> call)
    {
        var outside = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(mainThread());
        try
        {
            return call();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(outside);
        }
    }
}
