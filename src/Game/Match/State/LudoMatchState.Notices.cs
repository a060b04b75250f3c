namespace LudoMivel.Game;

// The holder's notices. It may be a changed program, so each counts as far as the shared state bears it out.
public sealed partial class LudoMatchState
{
    /// <summary>Before this not even the holder's log tells the roll: it might still be undone.</summary>
    void TakeRoll(RollEvent roll)
    {
        if (!HasReached(roll.Seat, roll.TurnNo) || !IsDie(roll.DiceValue)) return;
        Log.Info($"LudoMatchState: Seat {roll.Seat} rolled {roll.DiceValue}");
        Rolled?.Invoke(roll);
    }

    void TakeMove(MoveEvent move)
    {
        if (HasReached(move.Seat, move.TurnNo) && IsDie(move.DiceValue) && IsToken(move.Seat, move.TokenIndex)
            && move is { FromStep: >= 0, ToStep: <= FINISH_STEP } && move.ToStep - move.FromStep == move.DiceValue)
            Moved?.Invoke(move);
    }

    /// <summary>The last one puts a player out, so the seat must have missed that many turns.</summary>
    void TakeSkip(SkipEvent skip)
    {
        if (HasReached(skip.Seat, skip.TurnNo) && skip.SkipCount <= GetSkipCount(skip.Seat)) Skipped?.Invoke(skip);
    }

    void TakeRemoval(int seat)
    {
        if (IsSeatSkippedOut(seat) && IsSeatDisconnected(seat)) SeatRemoved?.Invoke(seat);
    }

    void TakeEnd()
    {
        if (data.MatchEnded == 1) Ended?.Invoke();
    }

    void TakeEndSignal()
    {
        if (data.MatchEnded != 1) return;
        popupEndSignalReceived = true;
        EndSignalled?.Invoke();
    }

    /// <summary>The state comes before its notices, and may be some turns ahead of them.</summary>
    bool HasReached(int seat, int turn) => IsSeatPartOfCurrentMode(seat) && turn >= 1 && turn <= TurnNumber(seat);

    static bool IsDie(int value) => value is >= 1 and <= 6;
}
