using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>What is possible on a board, for moves that players report.</summary>
public static class Board
{
    public const int Finish = LudoMatchState.FINISH_STEP;

    /// <summary>Every step counts one; a finished token counts double.</summary>
    public const int BestScore = 4 * 2 * (Finish - 1);

    /// <summary>Whether a move is one that the rules allow somewhere.</summary>
    public static bool IsPossible(TurnEvent move) =>
        move is { DiceValue: >= 1 and <= 6, TokenIndex: >= 0 and <= 3, FromStep: >= 1 and < Finish, ToStep: <= Finish }
        && move is { ScoreBefore: >= 0 and <= BestScore, ScoreAfter: <= BestScore }
        && move.ToStep == move.FromStep + move.DiceValue
        && move.ScoreDelta == (move.HasFinished ? move.DiceValue + Finish - 1 : move.DiceValue)
        && move.ScoreAfter == move.ScoreBefore + move.ScoreDelta;
}
