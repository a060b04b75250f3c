namespace LudoMivel.Game;

/// <summary>How much of its budget a Local Cup run has used.</summary>
public readonly record struct LocalCupSubmitBreakdown(
    int EntryId, int MovesMade, int MovesUsed, int TurnsTaken, int SkipsUsed, int AllowedMoves)
{
    public string ScoreBreakdownJson =>
        Json.Write(new Fields(TurnsTaken, MovesUsed, MovesMade, SkipsUsed, AllowedMoves, "local_cup_quit"));

    /// <summary>From the run record, and from the board while the run is on it.</summary>
    internal static LocalCupSubmitBreakdown Resolve()
    {
        const int seat = LudoMatchState.BOTTOM_SEAT;
        var board = SoloRun.BoardOf(SoloRun.LocalCup);
        var allowed = LocalCupSessionData.AllowedMoves;
        var made = Math.Max(LocalCupSessionData.MovesMade, board?.GetMovesMade(seat) ?? 0);
        var turns = board?.GetTurnsTaken(seat) ?? 0;
        var charged = Math.Min(allowed, board?.GetSoloContestChargeableTurnsUsed() ?? 0);
        var most = Math.Max(made, Math.Max(charged, turns));
        var used = charged > 0 ? charged : Math.Min(allowed, made > 0 ? made : turns);
        return new(LocalCupSessionData.EntryId, most, used, turns, board?.GetSkipCount(seat) ?? 0, allowed);
    }

    sealed record Fields(
        int turns_taken, int raw_chargeable_turns, int moves_made, int skips_used, int allowed_moves, string source);
}
