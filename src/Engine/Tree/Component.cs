using System.Collections;

namespace LudoMivel.Engine;

/// <summary>A piece of behaviour on an object.</summary>
public abstract class Component : Entity
{
    internal readonly ComponentKind Kind;
    internal readonly long SortKey;
    internal bool Woken, Live, Started;
    internal System.Numerics.Vector2 HeardSize = new(float.NaN);
    internal List<Routine>? Routines;
    bool enabled = true;

    protected Component()
    {
        Kind = ComponentKind.Of(GetType());
        SortKey = ((long)Kind.Order << 32) | (uint)Id;
    }

    /// <summary>The name of its class; asking for it allocates nothing.</summary>
    public string ClassName => Kind.Name;

    /// <summary>The object this component sits on.</summary>
    public Node Node { get; internal set; } = null!;

    public Box Box => Node.Box;

    /// <summary>The component's own switch; routines go on when it is off.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Layout.Reconsider(Node);
            Life.Refresh(this);
            Node?.Repaint();
        }
    }

    /// <summary>Switched on, on an object that is active in the tree.</summary>
    public bool IsActiveAndEnabled => enabled && !IsDestroyed && Node.IsActive;

    /// <summary>On its object now, also while authoring.</summary>
    internal virtual void OnAdded() { }

    /// <summary>Once, when the object is first active, also when this component is switched off.</summary>
    protected internal virtual void OnWake() { }
    protected internal virtual void OnEnable() { }

    /// <summary>Before the first update.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }

    /// <summary>After all updates and routines of the frame.</summary>
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDisable() { }

    /// <summary>Only for a component that woke.</summary>
    protected internal virtual void OnDestroy() { }
    protected internal virtual void OnAppFocus(bool focused) { }

    /// <summary>Minimised or the machine asleep; losing the focus is no pause.</summary>
    protected internal virtual void OnAppPause(bool paused) { }
    protected internal virtual void OnAppQuit() { }
    protected internal virtual void OnResized() { }
    protected internal virtual void OnParentChanged() { }
    protected internal virtual void OnChildrenChanged() { }

    /// <summary>
    /// Starts a routine; its first step runs inside this call. On an inactive object nothing happens.
    /// </summary>
    public Routine Run(IEnumerator steps) => Routine.Start(this, steps);

    public void Stop(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (Routines == null) return;
        foreach (var routine in Routines.ToArray()) routine.Stop();
    }

    /// <summary>Removes this component at the end of the frame; while authoring at once.</summary>
    public void Destroy() => Life.Destroy(this);

    public void DestroyNow() => Life.DestroyNow(this);

    public T? Get<T>() where T : class => Node.Get<T>();

    public override string ToString() => $"{ClassName} on {(Node is null ? "nothing" : Node.FullPath)}";
}
