namespace LudoMivel.Operator;

/// <summary>One score run of a contest, "local_cup" or "global_combat".</summary>
public sealed record SoloRun(
    int Id, int PlayerId, string Contest, int EventId, int EntryId, string Token, int AllowedMoves, RunState State,
    int Score, DateTimeOffset CreatedAt, DateTimeOffset? EndedAt, string Checkpoint, DateTimeOffset? CheckpointAt);
