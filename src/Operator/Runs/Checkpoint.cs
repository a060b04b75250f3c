using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>The board of a run after one of its moves.</summary>
public sealed record Checkpoint(int MoveNumber, int StateVersion, int ScoreSoFar, JsonObject? Snapshot)
{
    /// <summary>The version of the move it belongs to: the checkpoint follows it by one.</summary>
    public int MoveVersion => StateVersion - 1;

    public int[] Steps => Snapshot?["token_steps"] is JsonArray steps ? Json.Read<int[]>(steps) : [];

    /// <summary>Whether it follows from the reported moves.</summary>
    public bool Shows(RunBoard board) =>
        board.Moves == MoveNumber && board.Score == ScoreSoFar && board.Steps.SequenceEqual(Steps);
}
