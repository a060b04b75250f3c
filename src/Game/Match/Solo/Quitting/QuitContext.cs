namespace LudoMivel.Game;

/// <summary>A run that ends early, as far as the device knows it. All of it is of that one run.</summary>
/// <param name="Mode">"local_cup" or "global_combat".</param>
/// <param name="UserId">The player whose run it is.</param>
public sealed record QuitContext(
    string Mode, string UserId, int EventId, int EntryId, int RunId, string RunToken, int LocalMovesMade)
{
    public bool HasActiveRun => EventId > 0 && RunId > 0;
    public bool HasIdentity => HasActiveRun && EntryId > 0 && !RunToken.IsBlank();

    /// <summary>The last move that the backend has confirmed; what came after it scores nothing.</summary>
    public int CheckpointMove =>
        LudoMivelSoloContestCheckpointState.GetLastConfirmedMove(Mode, EventId, EntryId, RunId);

    public int CheckpointScore =>
        LudoMivelSoloContestCheckpointState.GetLastConfirmedScore(Mode, EventId, EntryId, RunId);

    public bool HasConfirmedCheckpoint => CheckpointMove > 0;
    public int MovesMade => Math.Max(LocalMovesMade, CheckpointMove);

    internal bool IsOwn => UserId == AuthService.GetUserId();

    /// <summary>Without the token.</summary>
    public override string ToString() => $"{Mode} run {RunId}";
}
