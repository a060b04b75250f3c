namespace LudoMivel.Game;

/// <summary>
/// The value that each seat's dice shows. The match forgets a roll at once when it is used or of no use, and never
/// tells of a third six; the players want to see them all the same.
/// </summary>
sealed class LastRolls
{
    const double AfterRoll = 1.4, AfterMove = 0.9;

    readonly (int Value, double Until)[] rolls = new (int, double)[5];

    // The seat that has two sixes and rolls again, and its turns without a move before that roll.
    (int Seat, int Idle) atRisk;

    /// <summary>0 for a dice at rest.</summary>
    public int Of(int seat) => App.Clock.RealTime < rolls[seat].Until ? rolls[seat].Value : 0;

    public void Note(int seat, int value)
    {
        atRisk = default;
        rolls[seat] = (value, App.Clock.RealTime + AfterRoll);
    }

    public void Forget(int seat) => rolls[seat] = default;

    /// <summary>Looks at the match; names the seat whose turn has just ended with a third six, or 0.</summary>
    public int Follow(LudoMatchState match)
    {
        var (before, seat) = (atRisk, match.CurrentTurnSeat);
        if (match.DiceValue > 0) rolls[seat] = (match.DiceValue, App.Clock.RealTime + AfterMove);
        atRisk = match.DiceValue == 0 && match.GetSeatConsecutiveSixCount(seat) == LudoMatchState.SixesAllowed
            ? (seat, IdleTurns(match, seat))
            : default;
        return IdleTurns(match, before.Seat) > before.Idle ? before.Seat : 0;
    }

    static int IdleTurns(LudoMatchState match, int seat) =>
        match.GetTurnsTaken(seat) - match.GetMovesMade(seat) - match.GetSkipCount(seat);
}
