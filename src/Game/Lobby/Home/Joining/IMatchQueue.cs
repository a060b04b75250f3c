namespace LudoMivel.Game;

/// <summary>A component that pays an entry and waits for opponents.</summary>
public interface IMatchQueue
{
    QueueKind Kind { get; }

    /// <summary>Whether the player has picked an entry; home never picks one for them.</summary>
    bool HasSelectedEntry => false;

    void StartSelectedEntry() { }

    void CancelActiveMatchmaking();
}
