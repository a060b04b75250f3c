namespace LudoMivel.Operator;

/// <summary>The end of a match as one player's program saw it. Prizes it names are not even read.</summary>
public sealed record SettlementReport(int MatchId, IReadOnlyList<ReportedSeat>? Players)
{
    public ReportedSeat? Seat(int no) => Players?.FirstOrDefault(p => p?.SeatNo == no);
}

public sealed record ReportedSeat(int SeatNo, int Score, int SkipsUsed, bool Disconnected, int MovesMade)
{
    public bool IsOut => Disconnected || SkipsUsed > 2;
}
