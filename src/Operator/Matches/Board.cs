using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>
/// What the turn events of a match add up to. A move counts only from a step where its token stands, or where moves
/// that were lost on the way could have brought it.
/// </summary>
public sealed class Board
{
    public const int Finish = 57;
    public const int BestScore = 4 * 2 * (Finish - 1);

    /// <summary>The most rounds a match lasts in which nobody else moves: three skips, and two last turns.</summary>
    const int LonelyRounds = 5;

    readonly SeatTrack[] seats;

    /// <param name="events">In the order of their arrival.</param>
    public Board(IEnumerable<TurnEvent> events)
    {
        var arrived = events.ToList();
        seats = [.. Enumerable.Range(0, 5).Select(no => new SeatTrack(no, arrived))];
        foreach (var (order, move) in InOrderOfPlay(arrived.FindAll(e => e.IsMove)).Index())
            if (seats[move.SeatNo].TryMove(move, order + 1) && move.HasKilled) Capture(move, order + 1);
    }

    public int Moves(int seat) => seats[seat].Moves;

    /// <summary>Hiding its moves does not help a seat: had it made none, the match would be over early.</summary>
    public bool HasPlayed(int seat) => Moves(seat) > 0 || seats.Any(other => other.Rounds > LonelyRounds);

    public bool IsHome(int seat) => seats[seat].Steps.All(step => step == Finish);

    /// <summary>Every step counts one; a finished token counts double.</summary>
    public int Score(int seat) => seats[seat].Steps.Sum(step => step == Finish ? 2 * (Finish - 1) : step - 1);

    /// <summary>The number of the match's move that gave the seat its score.</summary>
    public int LastChange(int seat) => seats[seat].LastChange;

    /// <summary>Whether a move is one that the rules allow somewhere.</summary>
    public static bool IsPossible(TurnEvent move) =>
        move is { DiceValue: >= 1 and <= 6, TokenIndex: >= 0 and <= 3, FromStep: >= 1 and < Finish, ToStep: <= Finish }
        && move is { ScoreBefore: >= 0 and <= BestScore, ScoreAfter: <= BestScore }
        && move.ToStep == move.FromStep + move.DiceValue
        && move.ScoreDelta == (move.HasFinished ? move.DiceValue + Finish - 1 : move.DiceValue)
        && move.ScoreAfter == move.ScoreBefore + move.ScoreDelta;

    /// <summary>A move that had to be sent again was made before the first later move of its seat.</summary>
    static IEnumerable<TurnEvent> InOrderOfPlay(List<TurnEvent> arrived)
    {
        int[] earliest = [.. Enumerable.Repeat(int.MaxValue, 5)];
        var placed = new List<(TurnEvent Move, int Place)>();
        foreach (var (at, move) in arrived.Index().OrderByDescending(each => each.Item.TurnNo))
            placed.Add((move, earliest[move.SeatNo] = Math.Min(earliest[move.SeatNo], at)));
        return placed.OrderBy(each => each.Place).ThenBy(each => each.Move.TurnNo).Select(each => each.Move);
    }

    void Capture(TurnEvent move, int order)
    {
        var cell = Cell(move.SeatNo, move.ToStep);
        if (cell < 0 || LudoMatchState.IsSafeAbsoluteCell(cell)) return;
        for (var seat = 1; seat <= 4; seat++)
        {
            var hit = seats[seat].Steps.Index().Where(token => Cell(seat, token.Item) == cell).ToArray();
            if (seat != move.SeatNo && hit.Length == 1) seats[seat].SendBack(hit[0].Index, order);
        }
    }

    static int Cell(int seat, int step) => LudoMatchState.IsMainTrackStepForKill(step)
        ? LudoMatchState.ConvertSeatStepToAbsoluteMainTrackCell(seat, step)
        : -1;
}
