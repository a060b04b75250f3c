namespace LudoMivel.Operator;

/// <summary>One score run of a contest, "local_cup" or "global_combat".</summary>
/// <param name="Dice">All its throws follow from it, so it is told to nobody. Empty where the token serves.</param>
public sealed record SoloRun(
    int Id, int PlayerId, string Contest, int EventId, int EntryId, string Token, int AllowedMoves, RunState State,
    int Score, DateTimeOffset CreatedAt, DateTimeOffset? EndedAt, string Checkpoint, DateTimeOffset? CheckpointAt,
    string Dice);
