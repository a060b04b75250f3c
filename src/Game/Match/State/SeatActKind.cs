namespace LudoMivel.Game;

/// <summary>What a seat can do next.</summary>
public enum SeatActKind { Wait, Roll, Move }
