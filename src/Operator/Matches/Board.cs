namespace LudoMivel.Operator;

/// <summary>What the reported moves of a match add up to.</summary>
public sealed class Board
{
    public const int Finish = 57;
    const int LastTrackStep = 51;
    static readonly int[] Offsets = [0, 0, 26, 39, 13];

    readonly int[][] steps = [.. Enumerable.Range(0, 5).Select(_ => new[] { 1, 1, 1, 1 })];
    readonly int[] moves = new int[5];

    public Board(IEnumerable<TurnEvent> events)
    {
        // A move that had to be sent again was made before the first later move of its seat.
        var arrived = events.Where(e => e.IsMove).ToList();
        int Place(TurnEvent move) => arrived.FindIndex(e => e.SeatNo == move.SeatNo && e.TurnNo >= move.TurnNo);
        foreach (var move in arrived.OrderBy(Place).ThenBy(move => move.TurnNo)) Apply(move);
    }

    public int Moves(int seat) => moves[seat];

    public bool IsHome(int seat) => steps[seat].All(step => step == Finish);

    /// <summary>Every step counts one; a finished token counts double.</summary>
    public int Score(int seat) => steps[seat].Sum(step => step == Finish ? 2 * (Finish - 1) : step - 1);

    /// <summary>Whether a move is one that the rules allow.</summary>
    public static bool IsPossible(TurnEvent move) =>
        move is { DiceValue: >= 1 and <= 6, TokenIndex: >= 0 and <= 3, FromStep: >= 1, ToStep: <= Finish }
        && move.ToStep == move.FromStep + move.DiceValue
        && move.ScoreDelta == (move.HasFinished ? move.DiceValue + Finish - 1 : move.DiceValue)
        && move.ScoreAfter == move.ScoreBefore + move.ScoreDelta;

    void Apply(TurnEvent move)
    {
        moves[move.SeatNo]++;
        steps[move.SeatNo][move.TokenIndex] = move.ToStep;
        if (!move.HasKilled) return;

        for (var seat = 1; seat <= 4; seat++)
        {
            var hit = steps[seat].Index().Where(t => Cell(seat, t.Item) == Cell(move.SeatNo, move.ToStep)).ToArray();
            if (seat != move.SeatNo && hit.Length == 1) steps[seat][hit[0].Index] = 1;
        }
    }

    static int Cell(int seat, int step) => step <= LastTrackStep ? (step - 1 + Offsets[seat]) % 52 + 1 : -1;
}
