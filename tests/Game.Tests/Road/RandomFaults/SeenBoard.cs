namespace LudoMivel.Game.Tests;

/// <summary>A match as the test saw it last on the relay, whatever the operator makes of it.</summary>
/// <param name="EndedAt">On the road's clock; none while it is played.</param>
sealed record SeenBoard(FinishedSeat[] Seats, double? EndedAt)
{
    public int Moves => Seats.Sum(seat => seat.Moves);
}
