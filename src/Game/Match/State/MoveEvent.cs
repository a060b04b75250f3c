namespace LudoMivel.Game;

/// <summary>An accepted move of a token, with what it did to the seat's score.</summary>
public readonly record struct MoveEvent(
    int Seat, int TurnNo, int DiceValue, int TokenIndex, int FromStep, int ToStep,
    int ScoreBefore, int ScoreDelta, int ScoreAfter, bool Killed, bool Finished,
    long StateVersionBefore, long StateVersionAfter);
