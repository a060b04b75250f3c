namespace LudoMivel.Engine;

public sealed partial class Node
{
    /// <summary>
    /// Another number whenever an object or component here or below was added, removed, moved or renamed. What was
    /// found by a search below holds as long as it stays the same.
    /// </summary>
    public int Revision { get; private set; }

    internal void Revise()
    {
        for (var node = this; node is not null; node = node.Parent) node.Revision++;
    }
}
