namespace LudoMivel.Game;

static class SceneParts
{
    /// <summary>The first object of a name in this one's scene; it need not be there.</summary>
    public static Node? InScene(this Node node, string name)
    {
        if (node.Scene is not { } scene) return null;
        foreach (var root in scene.Roots)
            if (root.MaybeBelow(name) is { } found) return found;
        return null;
    }
}
