/*
 * Drives components through waking, enabling, disabling and destruction as their node, parent or
 * scene changes. A change to a tree typically gathers the affected components into a borrowed
 * list, sorts it by SortKey and walks it, so callbacks follow that key and not tree order. Two
 * flags on a component record what it has been through: Woken brackets OnWake and OnDestroy, Live
 * brackets OnEnable and OnDisable. While the app runs, Destroy only queues in Marked, and
 * DestroyMarked carries the queue out.
 */
namespace LudoMivel.Engine;

/// <summary>Wakes, enables, disables and destroys components when their object or scene changes.</summary>
internal static class Life
{
    static readonly Stack<List<Component>> Spare = new();
    static readonly Comparison<Component> ByOrder = (a, b) => a.SortKey.CompareTo(b.SortKey);

    /// <summary>Marked to be destroyed when the frame ends.</summary>
    public static readonly List<Entity> Marked = [];

    /// <summary>
    /// Expects the component to be in its node's list already. On a node that is not live it stays
    /// unwoken until ActiveChanged, SceneChanged or the scene's Wake reaches it.
    /// </summary>
    public static void Added(Component component)
    {
        component.Node.Revise();
        component.OnAdded();
        component.Node.Repaint();
        Layout.Added(component);
        if (!component.Node.IsLive) return;
        Wake(component);
        Refresh(component);
    }

    public static void ActiveChanged(Node node)
    {
        node.Touch();
        if (node.Parent is not null) Layout.Mark(node.Parent);
        // With an inactive parent, setting Active to true still gives false here, which equals
        // IsActive, so no callback runs.
        var active = node.Active && (node.Parent is null || node.Parent.IsActive);
        if (active == node.IsActive) return;
        App.Changed();
        var touched = Borrow();
        // The whole subtree gets its new IsActive before the first callback, so no callback sees
        // it half switched.
        Spread(node, active, touched);
        touched.Sort(ByOrder);
        if (active) WakeAll(touched);
        else SleepAll(touched);
        Return(touched);
    }

    /// <summary>Wakes and enables a whole scene before anything in it starts.</summary>
    public static void Wake(Scene scene)
    {
        App.Changed();
        var all = Borrow();
        // Inactive nodes are left out by default; their components wake when the node is first
        // switched on.
        foreach (var root in scene.RootList) root.CollectBelow(all);
        all.Sort(ByOrder);
        WakeAll(all);
        Return(all);
    }

    public static void SceneChanged(Node node)
    {
        node.Touch();
        if (!node.IsLive) return;
        var all = Borrow();
        node.CollectBelow(all);
        all.Sort(ByOrder);
        WakeAll(all);
        Return(all);
    }

    /// <summary>
    /// Callbacks for waking or switching come first, so a component woken by the move hears
    /// OnParentChanged too.
    /// </summary>
    public static void ParentChanged(Node node)
    {
        node.Revise();
        App.Changed();
        var active = node.Active && (node.Parent is null || node.Parent.IsActive);
        if (active != node.IsActive) ActiveChanged(node);
        else SceneChanged(node);
        TellParentChanged(node);
    }

    static void TellParentChanged(Node node)
    {
        // Counting by index lets a callback add components or children, where a foreach would
        // throw.
        for (var i = 0; i < node.ComponentList.Count; i++)
        {
            var c = node.ComponentList[i];
            if (c.Live && c.Kind.HearsParent) Guard(c, nameof(c.OnParentChanged), static it => it.OnParentChanged());
        }
        for (var i = 0; i < node.ChildList.Count; i++) TellParentChanged(node.ChildList[i]);
    }

    public static void ChildrenChanged(Node node)
    {
        node.Revise();
        node.Touch();
        Layout.Mark(node);
        for (var i = 0; i < node.ComponentList.Count; i++)
        {
            var c = node.ComponentList[i];
            if (c.Live && c.Kind.HearsChildren)
                Guard(c, nameof(c.OnChildrenChanged), static it => it.OnChildrenChanged());
        }
    }

    /// <summary>Enables or disables a woken component when its switches say so.</summary>
    public static void Refresh(Component component)
    {
        var live = component is { Woken: true, Enabled: true, IsDestroyed: false } && component.Node.IsLive;
        if (live == component.Live) return;
        // Set before the callback, so a nested Refresh that finds the same state returns at once.
        component.Live = live;
        App.Frame.Track(component, live);
        if (live) Guard(component, nameof(component.OnEnable), static it => it.OnEnable());
        else Guard(component, nameof(component.OnDisable), static it => it.OnDisable());
    }

    public static void Destroy(Entity entity)
    {
        if (entity.IsDestroyed) return;
        // IsDestroyed stays false until the queue is worked off. An entity queued twice does no
        // harm, as DestroyNow skips it the second time.
        if (App.IsRunning) Marked.Add(entity);
        else DestroyNow(entity);
    }

    public static void DestroyNow(Entity entity)
    {
        if (entity.IsDestroyed) return;
        App.Changed();
        if (entity is Node node) DestroyNode(node);
        else if (entity is Component component) DestroyComponent(component);
        else entity.IsDestroyed = true;
    }

    public static void DestroyMarked()
    {
        // The count is read anew each round, so whatever a callback marks meanwhile is destroyed
        // in this same pass.
        for (var i = 0; i < Marked.Count; i++) DestroyNow(Marked[i]);
        Marked.Clear();
    }

    static void DestroyNode(Node node)
    {
        var all = Borrow();
        // Inactive components are included because those woken earlier are still owed OnDestroy.
        node.CollectBelow(all, inactive: true);
        all.Sort(ByOrder);
        foreach (var c in all) End(c);
        Return(all);
        // Only after the callbacks, which thus still find the node in its tree. Detach leaves
        // Parent set, so it can be read below.
        node.Detach();
        Bury(node);
        if (node.Parent is { IsDestroyed: false } parent) ChildrenChanged(parent);
    }

    static void DestroyComponent(Component component)
    {
        End(component);
        // A callback in End may have destroyed this component already; going on would count it
        // twice in the index.
        if (component.IsDestroyed) return;
        component.Node.ComponentList.Remove(component);
        component.Node.Repaint();
        component.Node.Revise();
        component.IsDestroyed = true;
        component.Node.Scene?.Index.Destroyed(component);
        Layout.Removed(component);
    }

    static void End(Component component)
    {
        component.StopAllRoutines();
        if (component.Live)
        {
            component.Live = false;
            App.Frame.Track(component, false);
            Guard(component, nameof(component.OnDisable), static it => it.OnDisable());
        }
        if (!component.Woken) return;
        // Cleared before the callback, so destroying the component again from OnDestroy does not
        // repeat it. One that never woke gets no OnDestroy.
        component.Woken = false;
        Guard(component, nameof(component.OnDestroy), static it => it.OnDestroy());
    }

    /// <summary>
    /// Flags a subtree as destroyed, children first, without callbacks. The early return keeps the
    /// index from counting a node twice.
    /// </summary>
    public static void Bury(Node node)
    {
        if (node.IsDestroyed) return;
        foreach (var child in node.ChildList) Bury(child);
        foreach (var component in node.ComponentList)
        {
            component.IsDestroyed = true;
            node.Scene?.Index.Destroyed(component);
        }
        node.IsDestroyed = true;
        node.Answers = null;
        node.Scene?.Index.Destroyed(node);
        node.IsActive = false;
    }

    public static void Guard(Component component, string callback, Action action) =>
        Guard(component, callback, _ => action());

    /// <summary>
    /// An exception is logged and goes no further, so the remaining components still get their
    /// turn. Flags set beforehand stay: a component whose OnWake threw counts as woken and is not
    /// tried again.
    /// </summary>
    public static void Guard(Component component, string callback, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception error)
        {
            Log.Error($"[{component.GetType().Name}] {callback} failed at {component.Node.FullPath}: {error}");
        }
    }

    static void Wake(Component component)
    {
        if (component.Woken || component.IsDestroyed) return;
        component.Woken = true;
        Guard(component, nameof(component.OnWake), static it => it.OnWake());
    }

    static void WakeAll(List<Component> components)
    {
        // Two passes, so each OnWake here precedes the first OnEnable of the list. IsLive is asked
        // per component because an earlier OnWake may have switched its node off.
        foreach (var c in components)
            if (c.Node.IsLive) Wake(c);
        foreach (var c in components) Refresh(c);
    }

    static void SleepAll(List<Component> components)
    {
        foreach (var c in components)
        {
            // An earlier OnDisable may have switched this node on again; its components then keep
            // running.
            if (c.Node.IsActive) continue;
            c.StopAllRoutines();
            Refresh(c);
        }
    }

    static void Spread(Node node, bool active, List<Component> touched)
    {
        node.IsActive = active;
        Layout.Queue(node);
        touched.AddRange(node.ComponentList);
        // A child whose own flag is off is inactive either way, so its subtree is skipped. With A
        // above B above C and B off, switching A touches A alone.
        foreach (var child in node.ChildList)
            if (child.Active) Spread(child, active, touched);
    }

    /// <summary>
    /// A callback can start another change while a list is being walked; that change pops or
    /// creates a different list.
    /// </summary>
    static List<Component> Borrow() => Spare.Count > 0 ? Spare.Pop() : [];

    static void Return(List<Component> list)
    {
        list.Clear();
        Spare.Push(list);
    }
}
