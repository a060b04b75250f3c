namespace LudoMivel.Game;

/// <summary>An accepted roll. The state versions order a seat's actions for the backend.</summary>
public readonly record struct RollEvent(
    int Seat, int TurnNo, int DiceValue, long StateVersionBefore, long StateVersionAfter);
