namespace LudoMivel.Game;

/// <summary>How much of its budget a Local Cup run has used.</summary>
public readonly record struct LocalCupSubmitBreakdown(
    int EntryId, int MovesMade, int MovesUsed, int TurnsTaken, int SkipsUsed, int AllowedMoves)
{
    public string ScoreBreakdownJson => Json.Write(new
    {
        turns_taken = TurnsTaken,
        raw_chargeable_turns = MovesUsed,
        moves_made = MovesMade,
        skips_used = SkipsUsed,
        allowed_moves = AllowedMoves,
        source = "local_cup_quit",
    });
}
