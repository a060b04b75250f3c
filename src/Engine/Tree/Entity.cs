namespace LudoMivel.Engine;

/// <summary>
/// What can be destroyed while others still refer to it. Compared with null, a destroyed one is missing.
/// </summary>
public abstract class Entity
{
    static int lastId;

    public int Id { get; } = Interlocked.Increment(ref lastId);

    public bool IsDestroyed { get; internal set; }

    public static bool operator ==(Entity? a, Entity? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(Entity? a, Entity? b) => !(a == b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => Id;
}
