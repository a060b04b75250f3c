namespace LudoMivel.Game;

/// <summary>A run that ends early, as far as the device knows it.</summary>
public readonly record struct QuitContext(int EventId, int EntryId, int RunId, string RunToken, int CheckpointMove)
{
    public bool HasIdentity => EventId > 0 && EntryId > 0 && RunId > 0 && !RunToken.IsBlank();
    public bool HasActiveRun => EventId > 0 && RunId > 0;
    public bool HasConfirmedCheckpoint => CheckpointMove > 0;
}
