using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>A match as the players in its room saw it last.</summary>
/// <param name="Seats">Seat 1 first.</param>
/// <param name="IsPlayedOn">It has not ended, and somebody is in the room.</param>
public sealed record RoomBoard(IReadOnlyList<RoomBoard.Row> Seats, bool HasEnded, bool IsPlayedOn)
{
    /// <param name="Since">When the seat came to its score.</param>
    public sealed record Row(FinishedSeat State, DateTimeOffset Since);

    public Row this[Seat seat] => Seats[seat.No - 1];

    public bool HasBegun => Seats.Any(seat => seat.State.Turns > 0);
}
