namespace LudoMivel.Operator;

/// <summary>One seat of a settlement report.</summary>
public sealed record ReportedSeat(int SeatNo, int Score, int SkipsUsed, bool Disconnected, int MovesMade)
{
    public bool IsOut => Disconnected || SkipsUsed > Seat.SkipsAllowed;
    public bool IsPossible => Score is >= 0 and <= Board.BestScore && MovesMade >= 0;
}
