namespace LudoMivel.Engine;

/// <summary>An object of a scene: a name, a rectangle, components and children.</summary>
public sealed partial class Node : Entity
{
    internal readonly List<Node> ChildList = [];
    internal readonly List<Component> ComponentList = [];
    string name;
    bool activeSelf = true;

    /// <summary>A new object below <paramref name="parent"/>, else at the root of the active scene.</summary>
    public Node(string name, Node? parent = null)
        : this(name, parent.OrNull() is { } p ? p.Scene : App.Scenes.ForNewNodes)
    {
        if (parent == null) Scene!.RootList.Add(this);
        else
        {
            Parent = parent;
            parent.ChildList.Add(this);
            IsActive = parent.IsActive;
        }
        Scene?.Index.Add(this);
        if (Parent is not null) Life.ChildrenChanged(Parent);
    }

    Node(string name, Scene? scene)
    {
        this.name = name;
        Scene = scene;
        IsActive = true;
        Box = new Box(this);
    }

    /// <summary>An object that belongs to no scene: never found, never awake, there to be cloned.</summary>
    public static Node Template(string name) => new(name, (Scene?)null);

    public Box Box { get; }

    public Scene? Scene { get; private set; }

    public Node? Parent { get; private set; }

    public string Name
    {
        get => name;
        set
        {
            if (name == value) return;
            var index = IsDestroyed ? null : Scene?.Index;
            index?.RemoveName(this);
            name = value;
            index?.AddName(this);
            Revise();
        }
    }

    /// <summary>The object's own flag.</summary>
    public bool Active
    {
        get => activeSelf;
        set
        {
            if (activeSelf == value || IsDestroyed) return;
            activeSelf = value;
            Life.ActiveChanged(this);
        }
    }

    /// <summary>Active itself and below active objects only.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>Active in a scene that is awake, so its components run.</summary>
    internal bool IsLive => IsActive && !IsDestroyed && Scene is { IsAwake: true };

    public NodeList Children => new(ChildList);

    public int ChildCount => ChildList.Count;

    public IReadOnlyList<Component> Components => ComponentList;

    public Node Root => Parent is null ? this : Parent.Root;

    public string FullPath => Parent is null ? name : $"{Parent.FullPath}/{name}";

    public bool IsBelow(Node? ancestor)
    {
        for (Node? n = this; n is not null; n = n.Parent)
            if (ReferenceEquals(n, ancestor)) return true;
        return false;
    }

    public void Destroy() => Life.Destroy(this);

    public void DestroyNow() => Life.DestroyNow(this);

    /// <summary>Keeps this object, taken out to the root, when scenes change.</summary>
    public void KeepAcrossLoads()
    {
        SetParent(null);
        MoveTo(App.Scenes.Kept);
    }

    /// <summary>Moves a root object, with all below it, into another scene.</summary>
    public void MoveTo(Scene scene)
    {
        if (IsDestroyed || Parent is not null || ReferenceEquals(Scene, scene)) return;
        Scene?.RootList.Remove(this);
        ChangeScene(scene);
        scene.RootList.Add(this);
        Life.SceneChanged(this);
    }

    void ChangeScene(Scene? scene)
    {
        Scene?.Index.Remove(this);
        Scene = scene;
        scene?.Index.Add(this);
        foreach (var child in ChildList) child.ChangeScene(scene);
    }

    public override string ToString() => FullPath;
}
