using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>A match as the players in its room saw it last.</summary>
/// <param name="Seats">Seat 1 first.</param>
/// <param name="IsTimeUp">The match clock has run out, and at most one last turn is left for each.</param>
public sealed record RoomBoard(IReadOnlyList<RoomBoard.Row> Seats, bool HasEnded, bool IsTimeUp)
{
    /// <param name="Since">When the seat came to its score.</param>
    public sealed record Row(FinishedSeat State, DateTimeOffset Since);

    public Row this[Seat seat] => Seats[seat.No - 1];

    /// <summary>Played or missed, by all seats together.</summary>
    public int Turns => Seats.Sum(seat => seat.State.Turns);

    public bool HasBegun => Turns > 0;

    /// <summary>Whoever is behind cannot undo this by staying away: a last turn runs out without its player.</summary>
    public bool IsDecided => HasEnded || IsTimeUp;
}
