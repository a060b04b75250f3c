namespace LudoMivel.Engine;

/// <summary>One player's app among several in one test.</summary>
public sealed class PlayerApp
{
    readonly PlayerContext context;
    readonly Func<SynchronizationContext> mainThread;
    readonly Action<double> frame;

    internal PlayerApp(string name, string folder)
    {
        Name = name;
        Folder = folder;
        context = PlayerContext.Take();
        mainThread = context.Own<Func<SynchronizationContext>>(MainThread);
        frame = context.Own<Action<double>>(Step);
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

    /// <summary>An app that is off gets no frames.</summary>
    public bool IsOn { get; set; } = true;

    internal void Frame(double seconds) => Inside(() =>
    {
        frame(seconds);
        return null;
    });

    internal void Leave() => context.GiveBack();

    static void Step(double seconds)
    {
        App.Clock.Advance(seconds);
        App.Frame.Step();
    }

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
