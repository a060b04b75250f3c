namespace LudoMivel.Game;

/// <summary>A component that pays an entry and waits for opponents.</summary>
public interface IMatchQueue
{
    QueueKind Kind { get; }

    /// <summary>Whether the player has picked an entry; home never picks one for them.</summary>
    bool HasSelectedEntry => false;

    /// <summary>The seats are locked, or the board is on its way.</summary>
    bool IsTooLateToCancel => false;

    void StartSelectedEntry() { }

    void CancelActiveMatchmaking();

    /// <summary>The same for a player who has gone back: only a match brings the sheet up again.</summary>
    void Leave();
}
