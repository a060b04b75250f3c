using System.Collections;

namespace LudoMivel.Engine;

/// <summary>The children of an object in order; going through them allocates nothing.</summary>
public readonly struct NodeList(List<Node> items) : IReadOnlyList<Node>
{
    public int Count => items.Count;

    public Node this[int index] => items[index];

    public List<Node>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<Node> IEnumerable<Node>.GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();
}
