namespace LudoMivel.Operator;

/// <summary>The end of a match as one player's program saw it. Prizes it names are not even read.</summary>
public sealed record SettlementReport(int MatchId, IReadOnlyList<ReportedSeat>? Players)
{
    public ReportedSeat? Seat(int no) => Players?.FirstOrDefault(p => p?.SeatNo == no);

    /// <summary>At most one row for each seat there can be.</summary>
    public SettlementReport Trimmed() =>
        this with { Players = [.. Enumerable.Range(1, 4).Select(Seat).OfType<ReportedSeat>()] };
}
