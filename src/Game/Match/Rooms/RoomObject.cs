using LudoMivel.Rooms;

namespace LudoMivel.Game;

/// <summary>
/// The object of a scene that the players of a room share. Derived classes declare their values and calls on
/// <see cref="Shared"/> in the constructor; it lives from <see cref="OnSpawned"/> to <see cref="OnDespawned"/>.
/// </summary>
public abstract class RoomObject : Component
{
    protected RoomObject()
    {
        Shared.Spawned += OnSpawned;
        Shared.Despawned += OnDespawned;
        Shared.Ticked += OnTick;
    }

    public SharedObject Shared { get; } = new();

    public bool IsValid => Shared.IsValid && !IsDestroyed;

    /// <summary>Whether this peer holds the object and may write it.</summary>
    public bool IsHolder => Shared.IsHolder;

    protected virtual void OnSpawned() { }

    protected virtual void OnDespawned() { }

    /// <summary>Once for each tick of the room's clock, on the holder only.</summary>
    protected virtual void OnTick() { }
}
