namespace LudoMivel.Engine;

public sealed partial class Node
{
    int lastPlace;

    /// <summary>How often the children were put in another order.</summary>
    internal int Reorders { get; private set; }

    /// <summary>
    /// Hangs this object below another, last in order; its local values stay, or its place on the screen.
    /// </summary>
    public void SetParent(Node? parent, bool keepPlace = false)
    {
        if (parent is { IsDestroyed: true }) parent = null;
        if (IsDestroyed || ReferenceEquals(Parent, parent)) return;
        if (parent is not null && parent.IsBelow(this))
        {
            Log.Warning($"[Tree] {FullPath} cannot hang below itself");
            return;
        }
        var place = keepPlace ? Box.Place : default;
        var old = Parent;
        (old is null ? Scene?.RootList : old.ChildList)?.Remove(this);
        Parent = parent;
        var scene = parent is null ? Scene ?? App.Scenes.ForNewNodes : parent.Scene;
        if (!ReferenceEquals(scene, Scene)) ChangeScene(scene);
        else scene?.Index.Moved(this);
        (parent is null ? scene!.RootList : parent.ChildList).Add(this);
        Box.MarkSize();
        if (keepPlace) Box.Place = place;
        // Before the old parent's components are told, which may look below the new one.
        parent?.Revise();
        if (old is not null) Life.ChildrenChanged(old);
        if (parent is not null) Life.ChildrenChanged(parent);
        Life.ParentChanged(this);
    }

    /// <summary>The place among the siblings; setting it removes first and inserts then.</summary>
    public int SiblingIndex
    {
        get
        {
            if (IsDestroyed) return -1;
            var siblings = Siblings;
            if (lastPlace < siblings.Count && ReferenceEquals(siblings[lastPlace], this)) return lastPlace;
            for (var i = 0; i < siblings.Count; i++) siblings[i].lastPlace = i;
            return lastPlace;
        }
        set
        {
            if (IsDestroyed) return;
            var siblings = Siblings;
            var from = siblings.IndexOf(this);
            var to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from == to) return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            App.Changed();
            if (Parent is null) return;
            Parent.Reorders++;
            Life.ChildrenChanged(Parent);
        }
    }

    /// <summary>Drawn below its siblings.</summary>
    public void MoveFirst() => SiblingIndex = 0;

    /// <summary>Drawn over its siblings.</summary>
    public void MoveLast()
    {
        var siblings = Siblings;
        if (!IsDestroyed && !ReferenceEquals(siblings[^1], this)) SiblingIndex = siblings.Count - 1;
    }

    /// <summary>Takes the object out of its place for good.</summary>
    internal void Detach() => (Parent is null ? Scene?.RootList : Parent.ChildList)?.Remove(this);

    List<Node> Siblings => Parent is null ? Scene!.RootList : Parent.ChildList;
}
