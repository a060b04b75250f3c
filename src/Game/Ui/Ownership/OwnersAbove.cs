namespace LudoMivel.Game;

/// <summary>The owners at and above one object, nearest first, kept until its tree changes.</summary>
sealed class OwnersAbove(Node node)
{
    readonly List<IScreenOwner> owners = [];
    Node? root;
    int revision;

    public List<IScreenOwner> Current
    {
        get
        {
            // Taking the object out of its tree, or hanging the tree into another, revises the old root too.
            if (root is null || root.Revision != revision) Search();
            return owners;
        }
    }

    public IScreenOwner? Of(ScreenKind screen)
    {
        foreach (var owner in Current)
            if (owner.Screen == screen) return owner;
        return null;
    }

    public bool Own(Styling styling)
    {
        foreach (var owner in Current)
            if (ScreenOwners.Does(owner.Screen, styling) && owner.Owns(node, styling)) return true;
        return false;
    }

    void Search()
    {
        owners.Clear();
        for (var above = node; above is not null; above = above.Parent)
        {
            (root, revision) = (above, above.Revision);
            for (var i = 0; i < above.Components.Count; i++)
                if (above.Components[i] is IScreenOwner owner) owners.Add(owner);
        }
    }
}
