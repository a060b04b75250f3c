namespace LudoMivel.Engine;

/// <summary>
/// The fields of one graphic that were written since it was last looked at, with the values they had. Layers of a
/// screen write over each other in every frame; what ends as it began has not changed.
/// </summary>
sealed class Writes
{
    const int Most = 24;

    class Write(nint field)
    {
        public readonly nint Field = field;
        public bool IsOpen, Differs;
    }

    sealed class Write<T>(nint field) : Write(field)
    {
        public T Before = default!;
    }

    readonly List<Write> writes = [];

    /// <summary>False when there is no room to note it.</summary>
    public bool Note<T>(nint field, T before, T after)
    {
        if (Of<T>(field) is not { } write) return false;
        if (!write.IsOpen) (write.IsOpen, write.Before) = (true, before);
        write.Differs = !EqualityComparer<T>.Default.Equals(write.Before, after);
        return true;
    }

    /// <summary>Tells whether any field has another value than it had, and begins anew.</summary>
    public bool Close()
    {
        var differs = false;
        foreach (var write in writes)
        {
            differs |= write.Differs;
            write.IsOpen = write.Differs = false;
        }
        return differs;
    }

    Write<T>? Of<T>(nint field)
    {
        foreach (var write in writes)
            if (write.Field == field) return write as Write<T>;
        if (writes.Count == Most) return null;
        var added = new Write<T>(field);
        writes.Add(added);
        return added;
    }
}
