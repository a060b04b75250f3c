namespace LudoMivel.Game;

/// <summary>Shows one view at a time, each copied from its template when it is first asked for.</summary>
public abstract class ViewManager<TView> : Component where TView : ManagedView
{
    readonly Dictionary<string, TView> templates = [], spawned = [];
    Routine? transition;
    int transitions;

    // On its way out, and no longer the current one.
    TView? leaving;

    public TView? Current { get => field.OrNull(); private set; }

    /// <summary>"Panel" or "Drawer", for the log.</summary>
    protected abstract string Noun { get; }

    protected abstract Box? Layer { get; }

    protected abstract IEnumerable<(string? Id, TView? Template)> Authored { get; }

    public void RebuildLookup()
    {
        templates.Clear();
        foreach (var (id, template) in Authored) Register(id, template);
    }

    public void CloseCurrent()
    {
        if (Current is not null) Begin(Close);
    }

    protected override void OnWake() => RebuildLookup();

    protected void Register(string? id, TView? template)
    {
        if (!string.IsNullOrWhiteSpace(id) && template != null) templates[id] = template;
    }

    protected TView? Spawn(string id)
    {
        if (spawned.GetValueOrDefault(id).OrNull() is { } known) return known;
        if (templates.GetValueOrDefault(id).OrNull() is not { } template) return null;
        var view = template.Node.Clone(Layer?.Node ?? Node).Get<TView>()!;
        (view.ViewId, view.Node.Active) = (id, false);
        return spawned[id] = view;
    }

    protected bool HasId([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] string? id)
    {
        if (!string.IsNullOrWhiteSpace(id)) return true;
        Log.Warning($"[{Noun}Manager] Open{Noun} called with empty id.");
        return false;
    }

    /// <summary>An unknown id changes nothing: what is shown stays.</summary>
    protected void Open(string id, object? payload)
    {
        if (Spawn(id) is { } view) Begin(turn => Open(view, payload, turn));
        else Log.Warning($"[{Noun}Manager] No {Noun.ToLowerInvariant()} registered for id: {id}");
    }

    protected virtual void Prepare(TView view, object? payload) => view.OnBeforeOpen(payload);

    protected abstract void TellOpened(string id);

    protected abstract void TellClosed(string id);

    /// <summary>A view has closed and none follows it.</summary>
    protected virtual void OnEmptied() { }

    // Whoever hears of a closing may ask for another view, also before the routine can be stopped: hence the turns.
    void Begin(Func<int, IEnumerator> steps)
    {
        var turn = ++transitions;
        Stop(transition);
        FinishLeaving();
        if (turn != transitions) return;
        var started = Run(steps(turn));
        if (turn == transitions) transition = started;
        else Stop(started);
    }

    IEnumerator Open(TView view, object? payload, int turn)
    {
        yield return SendAway();
        if (turn != transitions) yield break;
        Current = view;
        Prepare(view, payload);
        if (turn != transitions) yield break;
        yield return view.PlayOpen();
        if (turn == transitions) TellOpened(view.ViewId);
    }

    IEnumerator Close(int turn)
    {
        yield return SendAway();
        if (turn == transitions) OnEmptied();
    }

    IEnumerator SendAway()
    {
        if (Current is not { } view) yield break;
        (Current, leaving) = (null, view);
        yield return view.PlayClose();
        FinishLeaving();
    }

    void FinishLeaving()
    {
        if (leaving is not { } view) return;
        leaving = null;
        if (view != null && view.Node.Active) view.FinishClose();
        if (!string.IsNullOrWhiteSpace(view!.ViewId)) TellClosed(view.ViewId);
    }
}
