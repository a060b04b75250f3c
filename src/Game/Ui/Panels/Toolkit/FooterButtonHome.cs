namespace LudoMivel.Game;

/// <summary>Where a button stood before it moved into the footer, so that it can go back there.</summary>
[Single]
sealed class FooterButtonHome : Component
{
    readonly List<Node> emptied = [];

    public Node? Parent { get => field.OrNull(); private set; }

    public int Index { get; private set; }

    /// <summary>What is left empty is switched off, so that the page has no hole.</summary>
    public void LeaveFor(Node footer, Node? content)
    {
        (Parent, Index) = (Node.Parent, Node.SiblingIndex);
        Node.SetParent(footer);
        for (var left = Parent; left is { ChildCount: 0, Active: true } && left != content; left = left.Parent)
        {
            left.Active = false;
            emptied.Add(left);
        }
    }

    public void ReopenWhatItEmptied()
    {
        foreach (var node in emptied) node.Active = true;
        emptied.Clear();
    }
}
