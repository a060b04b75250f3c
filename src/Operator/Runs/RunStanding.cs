namespace LudoMivel.Operator;

/// <summary>What a player is told of their place when a run ends; 0 attempts for not known.</summary>
public sealed record RunStanding(int BestScore, int Rank, int AttemptsUsed = 0, int MaxAttempts = 0);
