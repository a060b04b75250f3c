namespace LudoMivel.Engine;

public sealed partial class Node
{
    /// <summary>A copy of this object with all below it, last among the children of <paramref name="parent"/> or at the
    /// root of the active scene. References inside point to the copy's own parts. It wakes in this call.</summary>
    public Node Clone(Node? parent = null)
    {
        var map = new CloneMap();
        var copy = CopyBare(map);
        CopySettings(copy, map);
        copy.Hang(parent.OrNull());
        return copy;
    }

    Node CopyBare(CloneMap map)
    {
        var copy = new Node(name, (Scene?)null) { activeSelf = activeSelf, IsActive = false };
        copy.Box.CopyFrom(Box);
        map.Add(this, copy);
        foreach (var component in ComponentList)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            twin.Node = copy;
            copy.ComponentList.Add(twin);
            Layout.Added(twin);
            map.Add(component, twin);
        }
        foreach (var child in ChildList)
        {
            var below = child.CopyBare(map);
            below.Parent = copy;
            copy.ChildList.Add(below);
        }
        return copy;
    }

    void CopySettings(Node copy, CloneMap map)
    {
        for (var i = 0; i < ComponentList.Count; i++)
        {
            copy.ComponentList[i].Enabled = ComponentList[i].Enabled;
            SettingsCopier.Copy(ComponentList[i], copy.ComponentList[i], map);
        }
        for (var i = 0; i < ChildList.Count; i++) ChildList[i].CopySettings(copy.ChildList[i], map);
    }

    /// <summary>Gives a loose object its place and wakes it.</summary>
    void Hang(Node? parent)
    {
        Parent = parent;
        var scene = parent is null ? App.Scenes.ForNewNodes : parent.Scene;
        (parent?.ChildList ?? scene!.RootList).Add(this);
        ChangeScene(scene);
        if (parent is not null) Life.ChildrenChanged(parent);
        Life.ActiveChanged(this);
    }
}
