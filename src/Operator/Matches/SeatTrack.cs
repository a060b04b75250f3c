namespace LudoMivel.Operator;

/// <summary>One seat's tokens, followed through its reported moves.</summary>
sealed class SeatTrack
{
    readonly int[] steps = [1, 1, 1, 1];
    readonly ILookup<int, TurnEvent> turns;

    /// <summary>Turns count as lost only as far as another seat has played: a leap in numbers buys none.</summary>
    readonly int othersTurns;

    /// <summary>How far the moves that never came could have carried tokens, less what is put down to them.</summary>
    int lostSteps;
    int lastTurn;

    public SeatTrack(int seat, List<TurnEvent> events)
    {
        turns = events.Where(e => e.SeatNo == seat && !e.IsQuit).ToLookup(e => e.TurnNo);
        othersTurns = events.Where(e => e.SeatNo != seat).Select(e => e.TurnNo).DefaultIfEmpty().Max();
    }

    public IReadOnlyList<int> Steps => steps;
    public int Moves { get; private set; }

    /// <summary>Its moves that handed the turn on.</summary>
    public int Rounds { get; private set; }

    public int LastChange { get; private set; }

    /// <summary>In the order of its turns. False, and no token moves, when the move cannot have been.</summary>
    public bool TryMove(TurnEvent move, int order)
    {
        Moves++;
        for (var turn = lastTurn + 1; turn < move.TurnNo && turn <= othersTurns; turn++) lostSteps += Reach(turn);
        lastTurn = move.TurnNo;

        // A token further back than we knew was captured by a move that is missing; nobody gains by saying so.
        var leap = Math.Max(0, move.FromStep - steps[move.TokenIndex]);
        if (leap > lostSteps || Reach(move.TurnNo) < move.DiceValue) return false;
        lostSteps -= leap;
        (steps[move.TokenIndex], LastChange) = (move.ToStep, order);
        if (!move.WinsAnotherTurn) Rounds++;
        return true;
    }

    public void SendBack(int token, int order) => (steps[token], LastChange) = (1, order);

    /// <summary>The longest move that a turn can have held.</summary>
    int Reach(int turn) => turns[turn].Any(e => e.ActionType == "skip") ? 0
        : turns[turn].FirstOrDefault(e => e.ActionType == "roll")?.DiceValue ?? 6;
}
