namespace LudoMivel.Game;

/// <summary>A turn that ran out of time. The action is 1 before the roll and 2 after it.</summary>
public readonly record struct SkipEvent(
    int Seat, int TurnNo, int ActionNo, int DiceValue, int SkipCount, int Score,
    long StateVersionBefore, long StateVersionAfter);
