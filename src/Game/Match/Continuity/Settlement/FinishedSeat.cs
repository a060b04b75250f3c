/*
 * Copies one seat's final figures off the match through Of, so ranking, refund and payload code
 * work on fixed values.
 */
namespace LudoMivel.Game;

/// <summary>A seat at the end of its match.</summary>
public readonly record struct FinishedSeat(
    int Seat, string Name, int Total, int Skips, bool IsAway, int Turns, int Moves)
{
    public bool IsForfeited => Skips >= LudoMatchState.DISCONNECT_ON_SKIP_COUNT;
    public bool IsOut => IsAway || IsForfeited;
    /// <summary>
    /// A forfeited seat counts 0 even if its Total is 40.
    /// </summary>
    public int Score => IsForfeited ? 0 : Total;
    public bool HasMoved => Moves > 0;

    public static FinishedSeat Of(LudoMatchState match, int seat) => new(seat, match.GetSeatDisplayName(seat),
        match.GetSeatTotalScore(seat), match.GetSkipCount(seat), match.IsSeatDisconnected(seat),
        match.GetTurnsTaken(seat), match.GetMovesMade(seat));
}
