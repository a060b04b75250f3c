namespace LudoMivel.Operator;

/// <summary>One side of a booking: positive comes in, negative goes out.</summary>
public readonly record struct Posting(Account Account, decimal Amount);
