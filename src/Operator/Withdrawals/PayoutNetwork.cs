namespace LudoMivel.Operator;

/// <summary>A mobile network, a bank or a chain.</summary>
public sealed record PayoutNetwork(string Code, string Name);
