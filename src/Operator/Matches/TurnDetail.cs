namespace LudoMivel.Operator;

/// <summary>What else happened in a reported turn.</summary>
public sealed record TurnDetail(bool Killed, bool Finished, int SkipCount);
