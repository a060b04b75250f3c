namespace LudoMivel.Game;

/// <summary>Keeps a copy of a paid match with the backend.</summary>
public static class ClassicEliteReconnectSnapshotService
{
    /// <summary>The last copy, sent by the holder of an ended match.</summary>
    public static void QueueTerminalCheckpoint(LudoMatchState match) { }
}
