namespace LudoMivel.Operator;

/// <summary>A reason why an account cannot be deleted yet, in words for its player.</summary>
public sealed record Blocker(string Code, string Message);
