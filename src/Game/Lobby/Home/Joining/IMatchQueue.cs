namespace LudoMivel.Game;

/// <summary>A component that pays an entry and waits for opponents.</summary>
public interface IMatchQueue
{
    QueueKind Kind { get; }

    /// <summary>Whether the player has picked an entry; home never picks one for them.</summary>
    bool HasSelectedEntry => false;

    /// <summary>The seats are locked, or the board is on its way.</summary>
    bool IsTooLateToCancel => false;

    /// <summary>Its join is on its way. Arriving late, it would take the place of a search begun since.</summary>
    bool IsJoining => false;

    void StartSelectedEntry() { }

    void CancelActiveMatchmaking();

    /// <summary>The same for a player who has gone back: only a match brings the sheet up again.</summary>
    void Leave();

    /// <summary>Before a join: what another queue has sent, for a player who has left it, arrives first.</summary>
    IEnumerator AwaitOthers()
    {
        while (Find.All<IMatchQueue>(inactive: true).Exists(queue => queue != this && queue.IsJoining))
            yield return Wait.RealSeconds(0.2f);
    }
}
