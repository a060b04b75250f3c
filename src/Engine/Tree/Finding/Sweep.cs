using System.Collections;
using System.Runtime.CompilerServices;

namespace LudoMivel.Engine;

/// <summary>
/// What a look-up finds, for a <c>foreach</c> that allocates nothing. It looks when the loop begins, so the loop may
/// change the tree: what it adds is not met, and what it destroys at once is left out.
/// </summary>
public readonly struct Sweep<T> : IEnumerable<T> where T : class
{
    readonly Action<List<Entity>, object?, bool> collect;
    readonly object? subject;
    readonly bool inactive;

    internal Sweep(object? subject, bool inactive, Action<List<Entity>, object?, bool> collect) =>
        (this.subject, this.inactive, this.collect) = (subject, inactive, collect);

    public Enumerator GetEnumerator()
    {
        var found = SpareLists.Borrow();
        collect(found, subject, inactive);
        return new Enumerator(found);
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator : IEnumerator<T>
    {
        List<Entity>? found;
        Entity? current;
        int next;

        internal Enumerator(List<Entity> found) => this.found = found;

        public readonly T Current => Unsafe.As<T>(current!);

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (found is not null && next < found.Count)
            {
                current = found[next++];
                if (!current.IsDestroyed) return true;
            }
            return false;
        }

        public void Reset() => next = 0;

        public void Dispose()
        {
            if (found is not null) SpareLists.Return(found);
            found = null;
        }
    }
}
