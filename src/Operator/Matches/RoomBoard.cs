using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>A match's board, as far as a settlement needs it.</summary>
/// <param name="Seats">Seat 1 first.</param>
/// <param name="IsTimeUp">The match clock has run out, and at most one last turn is left for each.</param>
public sealed record RoomBoard(IReadOnlyList<RoomBoard.Row> Seats, bool HasEnded, bool IsTimeUp)
{
    /// <param name="Since">When the seat came to its score.</param>
    public sealed record Row(FinishedSeat State, DateTimeOffset Since);

    public Row this[Seat seat] => Seats[seat.No - 1];

    /// <param name="before">The same match's board a moment ago.</param>
    public static RoomBoard Of(LudoMatchState match, int seats, RoomBoard? before, DateTimeOffset now) => new(
        [.. Enumerable.Range(1, seats).Select(no =>
        {
            var seat = FinishedSeat.Of(match, no);
            return new Row(seat, before?.Seats[no - 1] is { } old && old.State.Total == seat.Total ? old.Since : now);
        })], match.MatchEnded == 1, match.IsMatchExpiredPendingEnd);

    /// <summary>Played or missed, by all seats together.</summary>
    public int Turns => Seats.Sum(seat => seat.State.Turns);

    public bool HasBegun => Turns > 0;

    /// <summary>Whoever is behind cannot undo this by staying away: a last turn runs out without its player.</summary>
    public bool IsDecided => HasEnded || IsTimeUp;
}
