namespace LudoMivel.Game;

/// <summary>The contest run that a player plays alone, and the services that keep watch over it.</summary>
public interface ISoloContest
{
    bool HasGlobalCombatRun { get; }

    /// <summary>A cup run that is not over yet.</summary>
    bool HasLocalCupRun { get; }

    /// <summary>How many turns the player may use up.</summary>
    int TurnLimit { get; }

    /// <summary>The places of its rivals follow from it.</summary>
    int LocalCupRunId { get; }

    /// <summary>
    /// Throws a die, and places the rivals for throw 0. It brings the same whenever the run comes back to that throw, so
    /// that closing the app on a bad roll gives no better one.
    /// </summary>
    Random ChanceOf(int at);

    /// <summary>Whether the backend holds the player's last move, with which the next dice come.</summary>
    bool IsConfirmed(int move);

    /// <summary>What is still missing before the run may be played; empty when nothing is.</summary>
    string GetStartupGap(bool localCup);

    /// <summary>Why the player may not roll or move now; empty when nothing is in the way.</summary>
    string GetInputBlock();

    /// <summary>The run stands still until the backend is heard again.</summary>
    bool IsFrozen { get; }

    void ReportStartupFailure(string gap);
    void RecordLocalCupMoves(int made);
    void SaveCheckpoint(LudoMatchState match, int seat, int stateVersion);
}
