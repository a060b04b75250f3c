namespace LudoMivel.Operator;

/// <summary>A seat's rank and prize.</summary>
public sealed record Place(int SeatNo, int Score, int Rank, bool IsWinner, decimal Prize);
